/*
 * Turns a ring of items under a finger, lets it settle and reports the item that reaches the
 * selection. TakeHold and LetGo lock the signal as User or Self; while the wheel holds it,
 * UpdateControlView moves the spring, writes its angle to the signal in detents and derives
 * SelectedIndex from it. Without the lock the flow is reversed: LateUpdateView copies the signal's
 * angle into the spring. Either way LateUpdateView then turns the content. Items run against the
 * turn, so item 2 is selected at detent -2.
 */
using VantoAudio;
using VantoCore.Depth;
using VantoTouch;
using VantoUtils;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A wheel of items that follows a finger and settles on a detent. A <see cref="WheelController"/> above it runs it.</summary>
public sealed class WheelView : Component, ISignalView, IControlView
{
    /// <summary>The sound of a change of selection.</summary>
    public const string WheelTickAudio = "WheelTickAudio";

    /// <summary>How many items stand on the wheel at a time.</summary>
    public const int VisibleElementCount = 7;

    internal const float RotationOffset = 0.06f;
    private const float MinTapToScrollDelta = 0.2f;

    [Authored] internal Transform? m_ContentTransform;
    [Authored] internal MeshRenderer? m_WheelMesh;
    [Authored] internal Signal? m_Signal;
    [Authored] internal Layer? m_GarbageElementLayer;
    [Authored] internal bool m_DetentFlag = true;
    [Authored] internal int m_DetentCount;
    [Authored] internal float m_OffsetDegrees;
    [Authored] internal float m_TapEnvelopeDegrees = 15f;
    [Authored] internal float m_TapForceDegrees = 5f;
    [Authored] internal float m_MaxSwipePower = 25f;
    [Authored] internal bool m_AdvanceWheelOnTap = true;
    [Authored] internal float m_ElementOffset;

    private WheelRim? m_Rim;
    private WheelSpring m_Spring;
    private Touch? m_Touch;
    private TouchArea? m_TouchArea;
    private AudioSet? m_WheelTickAudioSet;
    private bool m_IsFirstTouch = true;
    private bool m_IsInitialized;

    public event Action<SceneObject?>? SelectionDidChange;

    public int SelectedIndex
    {
        get;
        set
        {
            if (field == value) return;
            // Stored before the lookup, so handlers already read the new selection; an index
            // without an item is kept but not reported.
            field = value;
            if (Rim.At(value) is not { } element) return;
            SelectionDidChange?.Invoke(element.SelectedElement);
            if (this.CachedInChildren(ref m_WheelTickAudioSet, true) is { IsActiveAndEnabled: true } sounds) sounds.Play(WheelTickAudio);
        }
    }

    public SceneObject? SelectedSceneObject => Rim.At(SelectedIndex)?.SelectedElement;

    /// <summary>Whether a finger is on the wheel.</summary>
    public bool HasTouch => m_Touch is not null;

    /// <summary>Whether the selection stands above or below the centre.</summary>
    public bool IsWheelOrientationVertical => m_OffsetDegrees is 90f or 270f;

    /// <summary>Whether the wheel moves its items out from the centre.</summary>
    public bool AreElementsOffset => m_ElementOffset != 0f;

    /// <summary>The radius of the disc, in scene units.</summary>
    public float Radius => (m_WheelMesh = m_WheelMesh.OrNull() ?? Content.Object.GetInChildren<MeshRenderer>())?.Bounds.Extents.X ?? 0f;

    /// <summary>
    /// 12 detents give 30 degrees; a count of 0 is taken as 1, which keeps divisions by this value
    /// finite.
    /// </summary>
    internal float DetentDegrees => 360f / Math.Max(m_DetentCount, 1);

    private WheelRim Rim => m_Rim ??= new(this, Content.Object.GetOrAdd<Layer>());

    private Signal Signal => this.CachedInChildren(ref m_Signal, includeInactive: true) ?? Object.Add<Signal>();

    private bool HoldsSignal => Signal.Context == this;

    private TouchArea? TouchArea => this.CachedInChildren(ref m_TouchArea, includeInactive: true);

    private Transform Content
    {
        get
        {
            if (m_ContentTransform.IsAlive()) return m_ContentTransform;
            Log.Warning("No content transform was serialized for this WheelView, unexpected results may occur", this);
            return m_ContentTransform = Transform;
        }
    }

    /// <summary>Where a detent lies on the rim of the disc.</summary>
    public Vector2 GetDetentPosition(int detent) => Vector2.UnitX.Rotated(detent * DetentDegrees) * Radius;

    /// <summary>Puts an item after the last one; selecting a filler means the real item that it repeats.</summary>
    public void Add(SceneObject item, bool isFillerElement)
    {
        Rim.Add(item, isFillerElement);
        UpdateLocalElements();
    }

    /// <summary>Takes an item off the wheel without destroying it.</summary>
    public void Remove(SceneObject? item)
    {
        if (Rim.IndexOf(item) is not (>= 0 and var index)) return;
        Rim.RemoveAt(index);
        UpdateLocalElements();
    }

    /// <summary>Sets all items aside for <see cref="DeleteStoredColorOptions"/> and turns back to the start.</summary>
    public void Clear()
    {
        Rim.Park(m_GarbageElementLayer.OrNull());
        (Signal.Index, Signal.Value) = (0, 0f);
        // Reset along with the signal: if that kept its old index, LateUpdateView would turn a
        // wheel without the lock back to it.
        m_Spring = default;
        Content.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Destroys what was set aside, at the end of the frame.</summary>
    public void DeleteStoredColorOptions()
    {
        // The routine needs an active component; on a disabled wheel the items stay set aside.
        if (IsActiveAndEnabled) StartRoutine(Rim.DestroyParkedAtEndOfFrame());
    }

    /// <summary>Aims at a detent.</summary>
    public void ScrollTo(int index)
    {
        SetupView();
        (Signal.Index, Signal.Value) = (index, 0f);
        // Moves only the target. Under this wheel's lock the spring swings there over later
        // updates; without it, LateUpdateView jumps straight to the signal's index.
        m_Spring.Target = index * DetentDegrees;
        UpdateLocalElements();
    }

    /// <summary>Turns to an item.</summary>
    public void ScrollTo(SceneObject? item, bool isAnimated)
    {
        if (Rim.IndexOf(item) is not (>= 0 and var index)) return;
        // At 30 degrees a detent, item 2 aims at -60, because the content turns backwards to bring
        // up later items.
        ScrollTo(-index);
        Signal.Lock(this, SignalType.Self);
        if (isAnimated) return;
        m_Spring.Value = m_Spring.Target;
        TurnContent();
    }

    public void SetSelectedObject(SceneObject? selectedObject, bool isAnimated)
    {
        if (Rim.IndexOf(selectedObject) is not (>= 0 and var index)) return;
        SelectedIndex = index;
        ScrollTo(selectedObject, isAnimated);
    }

    public void SetLock(bool isLocked)
    {
        CancelTouches();
        TouchArea?.Enabled = !isLocked;
    }

    public void CancelTouches()
    {
        if (m_Touch is not null) LetGo(m_Touch);
    }

    public void SetupView()
    {
        if (m_IsInitialized) return;
        // Set before the search, which therefore runs once: the observer must be below the wheel
        // by the first call.
        m_IsInitialized = true;
        if (this.GetInChildren<TouchAreaObserver>(includeInactive: true) is not { } observer) return;
        observer.TouchDownDelegate = observer.TouchEnterDelegate = (_, touch) => TakeHold(touch);
        observer.TouchUpDelegate = observer.TouchCancelledDelegate = (_, touch) => LetGo(touch);
    }

    public void UpdateView() => UpdateControlView();

    public void UpdateControlView()
    {
        SetupView();
        if (!HoldsSignal) return;

        // One update follows the finger by at most m_MaxSwipePower: a move of 40 degrees turns the
        // wheel 25 by default.
        if (Signal.Type == SignalType.User) m_Spring.Drag(Maths.Clamp(GetTouchTheta(), -m_MaxSwipePower, m_MaxSwipePower));
        else m_Spring.Settle(isPulled: m_DetentFlag);

        // Splits the angle into the nearest detent and a remainder: at 30 degrees a detent, -40
        // gives index -1 and value -0.33, and item 1 is selected.
        Signal.Index = Maths.RoundToInt(m_Spring.Value / DetentDegrees);
        SelectedIndex = Cells.WrapIndex(-Signal.Index, Rim.Count);
        Signal.Value = m_Spring.Value / DetentDegrees - Signal.Index;
        UpdateLocalElements();

        // Resting allows up to 1 degree off the target. Clearing the remainder before unlocking
        // lets LateUpdateView close that gap exactly.
        if (Signal.Type != SignalType.Self || !m_Spring.IsResting) return;
        if (m_DetentFlag) Signal.Value = 0f;
        Signal.Unlock();
    }

    public void LateUpdateView()
    {
        if (!HoldsSignal) m_Spring.Follow((Signal.Index + Signal.Value) * DetentDegrees);
        TurnContent();
    }

    // A wheel that is switched off under a finger never hears of that finger's end, and would refuse all later ones.
    protected override void OnDisabled() => CancelTouches();

    private void TurnContent() => Content.LocalRotation = Turns.AboutZ(m_OffsetDegrees + m_Spring.Value);

    private void UpdateLocalElements() => Rim.LayOut(SelectedIndex, -Signal.Index);

    private void TakeHold(Touch touch)
    {
        if (HasTouch) return;
        m_Touch = touch;
        Signal.Unlock();
        Signal.Lock(this, SignalType.User);
        // Drag builds the new angle from the target, so an unfinished swing must be dropped first:
        // at -40 heading for -60, a drag of 2 would otherwise jump to -58.
        m_Spring.Hold();
    }

    private void LetGo(Touch touch)
    {
        if (touch != m_Touch) return;
        if (HoldsSignal)
        {
            Signal.Unlock();
            Signal.Lock(this, SignalType.Self);
            m_Spring.Release(DetentDegrees);
            // Must follow Release, which would limit the tap's push and overwrite the target set
            // by ScrollTo. The wheel's first touch never advances it.
            if (touch.IsTap && !m_IsFirstTouch && m_AdvanceWheelOnTap && Cells.IsInPlace(this)) AdvanceWheelByTouch(touch);
        }

        (m_Touch, m_IsFirstTouch) = (null, false);
    }

    private void AdvanceWheelByTouch(Touch touch)
    {
        // The nearer to the detent, the stronger the push: 6 degrees off in an envelope of 15
        // gives 0.4, so 0.6 of a force of 5, that is 3, comes off the velocity.
        var offDetent = Maths.InverseLerp(0f, m_TapEnvelopeDegrees, MathF.Abs(m_Spring.Value - Signal.Index * DetentDegrees));
        m_Spring.Velocity -= (1f - offDetent) * m_TapForceDegrees;
        if (TouchArea?.Camera is not { } camera) return;

        var offset = camera.ScreenToScene(touch.Position).XY() - Transform.XY;
        var aside = IsWheelOrientationVertical ? offset.X : offset.Y;
        // A tap on the negative side steps to the previous item, on the other to the next; close
        // to the middle only the push remains. LetGo's Self lock animates the step.
        if (MathF.Abs(aside) > MinTapToScrollDelta) ScrollTo(Signal.Index + (aside < 0f ? 1 : -1));
    }

    private float GetTouchTheta()
    {
        if (m_Touch is null || TouchArea?.Camera is not { } camera) return 0f;
        return MathUtil.SignedAngle(OnWheel(m_Touch.PreviousPosition), OnWheel(m_Touch.Position));

        // Measured in the wheel's own space and flattened, so only the angle about Z counts.
        Vector3 OnWheel(Vector2 pixel) => Transform.PointToLocal(CameraUtils.ScreenToScenePoint(pixel, Transform, camera)).WithZ(0f);
    }
}
