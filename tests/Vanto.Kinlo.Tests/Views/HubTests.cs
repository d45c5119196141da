/*
 * Checks how the root view of the character creator moves between its hub and nine plain steps.
 * The constructor builds the hub with a wheel of icon holders, registers hub and steps with the
 * root, and writes their coming and going to m_Heard. A test opens the hub through OpenHub, which
 * also waits for it to arrive, and then taps where IconOf finds an icon. Results are read from
 * m_Heard, from CurrentView and from which objects are active.
 */
using VantoKinlo.Creator.Views;
using VantoPlayset.Looking;
using static VantoKinlo.Creator.Views.CharacterCreatorView;

namespace Tests.Views;

public sealed class HubTests : ViewTest
{
    private readonly CharacterCreatorView m_Root;
    private readonly HubStepView m_Hub;
    private readonly List<PlainItemStepView> m_Steps;
    private readonly List<string> m_Heard = [];

    public HubTests()
    {
        var flower = new SceneObject("Hub");
        flower.Add<LookTargetMap>();
        var holder = SceneObject.Asleep("Holder");
        var area = Area(holder, 0.6f, 0.6f);
        (area.Priority, area.PassTouchesThrough) = (1, true);
        m_Hub = flower.Author<HubStepView>(hub =>
        {
            (hub.m_WaypointMover, hub.m_WheelView) = (Mover(flower, -20f, 0f), Wheel(12, flower.Transform));
            hub.m_WheelView.m_AdvanceWheelOnTap = false;
            hub.ViewOptionHolderTemplate = holder;
        });

        var icon = SceneObject.Asleep("Icon").Add<HubIconSparkles>().Object;
        m_Steps = [.. Enumerable.Range(0, 9).Select(_ => View<PlainItemStepView>(slides: true))];
        // The hub is appended last and named apart, so the number in a note is the step's index in
        // m_Steps.
        foreach (var (index, view) in m_Steps.Append<StepViewBase>(m_Hub).Index())
        {
            var name = view == m_Hub ? "hub" : $"{index}";
            view.WillShow += _ => m_Heard.Add($"{name} comes");
            view.DidHide += _ => m_Heard.Add($"{name} gone");
        }

        // The hub is registered as an option too but without an icon, which is why the number of
        // icons equals the number of steps.
        m_Root = new SceneObject("Root").Author<CharacterCreatorView>(root => (root.m_HubStepView, root.m_ViewOptions) =
            (m_Hub, [new(m_Hub, null, PreviewSetting.Hub), .. m_Steps.Select(step => new ViewOptionData(step, icon, default))]));
    }

    /// <summary>
    /// A weak spring keeps the hub on its way out, so icon 2 can still be tapped three frames after
    /// icon 1. Step 1 may overlap with the leaving hub, but step 2 has to wait for "1 gone".
    /// </summary>
    [Fact]
    public void A_step_comes_while_the_hub_goes_but_waits_for_another_step_to_be_gone()
    {
        OpenHub();

        m_Hub.m_WaypointMover!.Spring = 0.05f;
        Tap(IconOf(1), thenFrames: 3);
        Tap(IconOf(2), thenFrames: 120);

        Assert.Equal(["hub comes", "1 comes", "1 gone", "2 comes"], m_Heard.Where(news => news != "hub gone"));
        // The hub's departure is left out of the sequence above and compared here by position. If
        // it were missing, LastIndexOf would give -1 and the check would fail.
        Assert.True(m_Heard.IndexOf("1 comes") < m_Heard.LastIndexOf("hub gone"));
        Assert.Same(m_Steps[2], m_Root.CurrentView);
        Assert.Equal([m_Steps[2]], m_Steps.Where(step => step.Object.ActiveSelf));
    }

    /// <summary>
    /// Steps 2, 4 and 6 are new, but 4 has its icon hidden and so gets no holder. The hub therefore
    /// opens with 6 at the front, at (2, 0). Tapping 6 ends its sparkle, and the one visible
    /// sparkle left belongs to step 2.
    /// </summary>
    [Fact]
    public void The_first_visit_opens_at_the_last_new_step_which_sparkles_until_it_is_tapped()
    {
        m_Root.SetStepViewDetail(m_Steps[2], new(IsUpdated: true, IsIconHidden: false));
        m_Root.SetStepViewDetail(m_Steps[6], new(IsUpdated: true, IsIconHidden: false));
        m_Root.SetStepViewDetail(m_Steps[4], new(IsUpdated: true, IsIconHidden: true));
        OpenHub();
        Assert.True(Vector2.Distance(new(2f, 0f), IconOf(6)) < 0.05f);

        Tap(IconOf(6), thenFrames: 60);

        Assert.Null(m_Hub.HolderOf(m_Steps[4]));
        Assert.Equal([m_Hub.HolderOf(m_Steps[2])!.Transform], Icons().Where(icon => icon.IsVisible).Select(icon => icon.Transform.Parent));
    }

    [Fact]
    public void An_icon_is_looked_at_while_it_is_held_and_opens_nothing_when_the_touch_is_cancelled()
    {
        OpenHub();
        var target = m_Hub.HolderOf(m_Steps[0])!.Get<GrabbedLookTarget>()!;

        var finger = Host.Press(Pixel(IconOf(0))).Hold(2);
        Assert.True(target.IsActive);
        finger.Cancel();
        Host.Step(60);

        Assert.False(target.IsActive);
        Assert.Same(m_Hub, m_Root.CurrentView);
    }

    /// <summary>
    /// Switching the root off and on must not add a second set of icons: nine are expected, not
    /// eighteen. Icons also counts inactive ones, so hidden leftovers would be found.
    /// </summary>
    [Fact]
    public void A_root_view_that_is_switched_off_and_on_has_each_icon_once_and_can_show_the_hub_again()
    {
        OpenHub();

        m_Root.Enabled = false;
        m_Root.Enabled = true;
        OpenHub();

        Assert.Equal(m_Steps.Count, Icons().Count);
        Assert.True(m_Hub.Object.ActiveSelf);
    }

    private List<HubIconSparkles> Icons() => m_Hub.Object.GetAllInChildren<HubIconSparkles>(includeInactive: true);

    /// <summary>
    /// Fails for a step whose icon is hidden, because such a step has no holder.
    /// </summary>
    private Vector2 IconOf(int step) => m_Hub.HolderOf(m_Steps[step])!.Transform.XY;

    private void OpenHub()
    {
        m_Root.ShowCharacterHub();
        Host.Step(60);
    }
}
