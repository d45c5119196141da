/*
 * Looks up the button's parts on first use and switches them with its state. Every change of state
 * passes through Become, which sets the state, the touch areas and the visible mesh together;
 * callers start the bounce afterwards. While the button is armed, a second touch area that reacts
 * anywhere brings the house back. A missing part throws as soon as it is asked for.
 */
using VantoLayout;
using VantoTouch;
using VantoUtils;

namespace VantoApp;

// The parts of the template, and which of them show and take touches in each state.
public sealed partial class HomeButton
{
    private Artboard? m_Artboard;
    private BounceScaleBehaviour? m_ConfirmMesh;
    private BounceScaleBehaviour? m_HomeMesh;
    private TouchArea? m_TouchArea;
    private TouchArea? m_DismissArea;

    private Artboard Artboard => m_Artboard ??= Part<Artboard>(Transform, "Artboard");

    private BounceScaleBehaviour ConfirmMesh => m_ConfirmMesh ??= Part<BounceScaleBehaviour>(Artboard.Transform, "Meshes/Confirm");

    private BounceScaleBehaviour HomeMesh => m_HomeMesh ??= Part<BounceScaleBehaviour>(Artboard.Transform, "Meshes/Home");

    private TouchArea TouchArea => m_TouchArea ??= First<TouchArea>();

    private TouchAreaObserver TouchAreaObserver => First<TouchAreaObserver>();

    private static T Part<T>(Transform parent, string path) where T : Component =>
        parent.Find(path)?.Object.Get<T>() ?? throw new InvalidOperationException($"\"{parent}/{path}\" needs a {typeof(T).Name}.");

    private T First<T>() where T : Component =>
        this.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"\"{Transform}\" needs a {typeof(T).Name}.");

    private TouchArea MakeDismissArea()
    {
        // Reading the priority first also caches the button's own touch area, before a second one
        // exists that the search in First could find instead.
        var priority = TouchArea.Priority - 1;
        var host = Artboard.Camera.Object;
        var area = host.Add<TouchArea>();
        (area.Enabled, area.TouchAnywhere, area.PassTouchesThrough, area.Priority) = (false, true, true, priority);
        host.Add<TouchAreaObserver>().TouchDownDelegate = (_, _) => Disarm();
        return area;
    }

    private void ShowHouse()
    {
        var amplitude = HomeMesh.AmplitudeInPercent;
        // Out of hiding the house bounces at 100 percent, otherwise at its own amplitude, which is
        // put back below. This test must come before Become overwrites the state.
        if (State == States.Hidden) HomeMesh.AmplitudeInPercent = 100f;
        Become(States.Showing, HomeMesh);
        HomeMesh.Trigger();
        HomeMesh.AmplitudeInPercent = amplitude;
    }

    private void Arm()
    {
        Become(States.Armed, ConfirmMesh);
        ConfirmMesh.Trigger();
        ArmedTimestamp = FrameClock.Time;
    }

    private void Disarm()
    {
        if (State == States.Armed) ShowHouse();
    }

    private void Fire(BounceScaleBehaviour face)
    {
        // The state changes before the action runs, so an action that calls Restore at once finds
        // Fired and gets the house back.
        Become(States.Fired, face);
        face.Trigger();
        if (Action is { } action) action();
        else Log.Warning("HomeButton fired with no Action assigned", this);
    }

    private void Become(States state, BounceScaleBehaviour? face)
    {
        State = state;
        TouchArea.Enabled = state is not (States.Hidden or States.Fired);
        m_DismissArea?.Enabled = state == States.Armed;
        ConfirmMesh.Object.SetActive(face == ConfirmMesh);
        HomeMesh.Object.SetActive(face == HomeMesh);
    }
}
