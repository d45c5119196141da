/*
 * Puts each step's icon in a holder on the wheel and reports a tap on it as the choice of that
 * step. AddViewOption builds the holder and wires its touches; SetStepViewDetail later removes the
 * icon or sets off its expansions, and so needs the holder to be in m_HolderMap already. OnTouchUp
 * plays the effects of a tap and raises DidSelectViewOption after a delay. Show unlocks the wheel
 * and Hide locks it, and the first Show that finds updated icons turns the wheel to one of them.
 */
using VantoAudio;
using VantoCore.Depth;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Utils;
using VantoPlayset.Looking;
using VantoTouch;

namespace VantoKinlo.Creator.Views;

/// <summary>The creator's home screen: a wheel with one icon for each step.</summary>
public sealed class HubStepView : SlidingStepView, IHubStepView
{
    private const float SelectionDelay = 0.2f;

    /// <summary>What carries an icon on the wheel.</summary>
    [Authored] public SceneObject? ViewOptionHolderTemplate;

    [Authored] internal WheelView? m_WheelView;
    [Authored] internal Camera? m_Camera;
    [Authored] internal Layer? m_ParticlesLayer;

    private readonly Dictionary<ICharacterCreatorStepView, ViewOptionHolderData> m_HolderMap = [];
    /// <summary>
    /// Newest first and without duplicates. Show reads the front entry, and Hide drops the icons
    /// that have no visible expansion left.
    /// </summary>
    private readonly List<ViewOptionHolderData> m_HubIconsWithExpandedContent = [];

    public event Action<ICharacterCreatorStepView>? DidSelectViewOption;

    /// <summary>Whether the wheel has had its one turn to an icon with something new.</summary>
    public bool HasIconBeenScrolledTo { get; private set; }

    /// <summary>The wheel.</summary>
    public WheelView Wheel => m_WheelView ?? throw new InvalidOperationException($"{this} has no wheel.");

    /// <summary>What carries a view's icon, if it has one.</summary>
    public SceneObject? HolderOf(ICharacterCreatorStepView view) => m_HolderMap.GetValueOrDefault(view)?.SceneObject;

    public void AddViewOption(ICharacterCreatorStepView view, SceneObject icon)
    {
        // Without a template a bare object will do, since ViewOptionHolderData adds the touch
        // parts and the look target that it does not find.
        var item = ViewOptionHolderTemplate?.Clone(Transform) ?? new("Holder", Transform);
        var holder = new ViewOptionHolderData(view, item, icon);
        var observer = holder.TouchAreaObserver;
        holder.TouchArea.Camera = m_Camera = m_Camera.OrNull() ?? Camera.Main;
        observer.TouchDownDelegate += (_, _) => holder.GrabbedLookTarget.Activate();
        observer.TouchCancelledDelegate += (_, _) => holder.GrabbedLookTarget.Deactivate();
        observer.TouchUpDelegate += (_, touch) => OnTouchUp(holder, touch);

        Cells.Put(icon, item.GetOrAdd<Layer>());
        m_HolderMap[view] = holder;
        Wheel.Add(item, isFillerElement: false);
    }

    public void SetStepViewDetail(ICharacterCreatorStepView? stepView, StepViewDetail detail)
    {
        if (stepView is null || stepView == this) return;
        var name = (stepView as Component)?.Object.Name;
        if (!m_HolderMap.TryGetValue(stepView, out var holder))
        {
            Log.Warning($"View does not exist in hub: {name}", stepView);
        }
        else if (detail.IsIconHidden)
        {
            // Being hidden wins over being updated. The view leaves the map too, so a later detail
            // for it ends in the warning above.
            Log.Info($"{name} has no content, removing it!");
            m_HolderMap.Remove(stepView);
            Wheel.Remove(holder.SceneObject);
            holder.SceneObject.Destroy();
        }
        else if (detail.IsUpdated)
        {
            Log.Info($"{name} has updated content!");
            foreach (var expansion in holder.ContentExpansions)
            {
                // The layer comes before Show, because HubIconSparkles moves its layers to that
                // target as it starts.
                if (m_ParticlesLayer.IsAlive()) expansion.SetLayer(m_ParticlesLayer);
                expansion.Show();
            }

            // An icon that is already listed keeps its place: updates to A, B and again A leave B
            // in front, and the wheel turns to B.
            if (!m_HubIconsWithExpandedContent.Contains(holder)) m_HubIconsWithExpandedContent.Insert(0, holder);
        }
    }

    public override void Show(bool animated)
    {
        Object.SetActive(true);
        if (!HasIconBeenScrolledTo && m_HubIconsWithExpandedContent is [var latest, ..])
        {
            // Set just when there is an icon to turn to, so a first visit with nothing new does
            // not use up the turn.
            HasIconBeenScrolledTo = true;
            Wheel.ScrollTo(latest.SceneObject, isAnimated: false);
        }

        Wheel.SetLock(isLocked: false);
        base.Show(animated);
    }

    public override void Hide(bool animated)
    {
        m_HubIconsWithExpandedContent.RemoveAll(holder => !holder.ContentExpansions.Exists(expansion => expansion.IsVisible));
        Wheel.SetLock(isLocked: true);
        base.Hide(animated);
    }

    private void OnTouchUp(ViewOptionHolderData holder, Touch touch)
    {
        // Comes before the tap test, since a touch that was no tap also ends here and must let go
        // of the look target.
        holder.GrabbedLookTarget.Deactivate();
        if (!touch.IsTap) return;

        foreach (var expansion in holder.ContentExpansions)
        {
            if (expansion.IsVisible) expansion.OnTouchUp(touch);
        }

        foreach (var animator in holder.Animators) animator.Play();
        holder.AudioSet.OrNull()?.Play(ViewOptionHolderData.TapAudio);
        StartRoutine(DidSelectViewOptionRoutine(holder));
    }

    private IEnumerator DidSelectViewOptionRoutine(ViewOptionHolderData holder)
    {
        // Gives the animation and sound from OnTouchUp 0.2 seconds before the creator answers the
        // event by hiding the hub.
        yield return Wait.Seconds(SelectionDelay);
        DidSelectViewOption?.Invoke(holder.View);
    }

    private sealed class ViewOptionHolderData(ICharacterCreatorStepView view, SceneObject holder, SceneObject icon)
    {
        public const string TapAudio = "Tap";

        public ICharacterCreatorStepView View => view;

        public SceneObject SceneObject { get; } = holder;

        public TouchArea TouchArea { get; } = holder.GetOrAddComponentInChildren<TouchArea>(includeInactive: false)!;

        public TouchAreaObserver TouchAreaObserver { get; } = holder.GetOrAddComponentInChildren<TouchAreaObserver>(false)!;

        public GrabbedLookTarget GrabbedLookTarget { get; } = holder.GetOrAdd<GrabbedLookTarget>();

        public AudioSet? AudioSet { get; } = holder.GetInChildren<AudioSet>();

        /// <summary>
        /// Collected once, when the holder is made, and with inactive parts, so an expansion that
        /// is switched off at that time can still be shown later.
        /// </summary>
        public List<IViewContentExpansion> ContentExpansions { get; } = icon.GetAllInChildren<IViewContentExpansion>(includeInactive: true);

        public List<ICurveAnimator> Animators { get; } = icon.GetAllInChildren<ICurveAnimator>(includeInactive: true);
    }
}
