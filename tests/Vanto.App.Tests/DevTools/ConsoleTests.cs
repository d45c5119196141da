/*
 * Checks the overlay's console: which messages it keeps, which of them become toasts, and how
 * message groups are stored in the preferences. DevUI.Instance takes over Log.Handler and passes
 * messages on, so the tests can compare what the console holds with what the log received.
 * Messages and toasts are looked at after the host has stepped.
 */
using System.Threading.Tasks;
using VantoDebug;
using static VantoDebug.DevUI.ConsoleMessageLevel;

namespace Tests.DevTools;

public sealed class ConsoleTests : GameTest
{
    private const string GroupsKey = "DevUI.ConsoleMessageGroups";

    [Fact]
    public void The_console_keeps_the_newest_messages_of_all_threads_and_passes_every_one_on()
    {
        var console = DevUI.Instance;

        Parallel.For(0, 600, i => Log.Info($"{i}"));
        Log.Info("  last\n");
        // The format asks for a second argument that is not there, so the raw format text is
        // expected instead of an exception.
        Log.Handler.LogFormat(LogType.Log, null, "{1} does not fit", 0);
        Host.Step();

        // 600 lines from the threads and two more make 602 passed on, of which the console keeps
        // 500.
        Assert.Equal((500, 602), (console.ConsoleMessages.Count, TakeInfos().Count));
        console.MaxConsoleMessages = 2;
        Host.Step();
        Assert.Equal(["last", "{1} does not fit"], console.ConsoleMessagesCopy().Select(message => message.Message));
    }

    [Theory]
    [InlineData(None, Errors, Warnings, false, true)]
    [InlineData(Messages, Errors, Errors, false, false)]
    [InlineData(Warnings, None, None, true, true)]
    [InlineData(Errors, Messages, Messages, true, false)]
    public void A_warning_is_a_toast_for_ten_seconds_if_any_of_its_groups_admits_it(
        DevUI.ConsoleMessageLevel ungrouped, DevUI.ConsoleMessageLevel a, DevUI.ConsoleMessageLevel b, bool isContextGone, bool toasts)
    {
        var console = DevUI.Instance;
        var context = console.AddConsoleMessageGroup("A");
        console.AddConsoleMessageGroup("B", context);
        // The groups stand in the order Ungrouped, DevUI, A, B. A living context is judged by A
        // and B alone, so row two shows no toast although Ungrouped admits messages; a destroyed
        // one falls back to Ungrouped, as in rows three and four.
        foreach (var (group, level) in console.ConsoleMessageGroups.Zip([ungrouped, None, a, b])) console.SetToastLevel(group, level);
        if (isContextGone) context.DestroyNow();

        Log.Warning("Mind the step", context);
        // At 60 frames a second, 590 frames are just under ten seconds and the 20 below pass them.
        Host.Step(590);
        Assert.Equal(toasts ? 1 : 0, console.ToastMessages.Count);

        Host.Step(20);
        Assert.Empty(console.ToastMessages);
    }

    [Fact]
    public void Groups_come_back_with_their_level_and_order_and_a_destroyed_overlay_leaves_the_log_as_it_was()
    {
        // The tuple is evaluated from left to right, so the handler is read before the overlay
        // installs its own.
        var (handler, first) = (Log.Handler, DevUI.Instance);
        first.AddConsoleMessageGroup("Moments", order: 3);
        first.SetToastLevel(first.ConsoleMessageGroups[2], Warnings);
        first.Object.DestroyNow();
        Assert.Same(handler, Log.Handler);

        // The new overlay finds Moments in the preferences, so its stored order 3 and level 3 win
        // over the -7 given here.
        DevUI.Instance.AddConsoleMessageGroup("Moments", order: -7);
        DevUI.Instance.AddConsoleMessageGroup("App", order: 3);

        Assert.Equal(
            """{"Groups":[{"m_Name":"Ungrouped","m_ToastLevel":0,"m_Order":-2147483648},"""
            + """{"m_Name":"DevUI","m_ToastLevel":0,"m_Order":-2147483647},"""
            + """{"m_Name":"App","m_ToastLevel":0,"m_Order":3},{"m_Name":"Moments","m_ToastLevel":3,"m_Order":3}]}""",
            Preferences.GetText(GroupsKey));
    }

    [Theory]
    [InlineData("not json")]
    [InlineData("{}")]
    [InlineData("""{"Groups":[null,{}]}""")]
    public void Damaged_stored_groups_are_ignored(string stored)
    {
        // The text must be stored before this test first asks for DevUI.Instance, or the groups
        // would already be made.
        Preferences.SetText(GroupsKey, stored);

        Assert.Equal(["Ungrouped", "DevUI"], DevUI.Instance.ConsoleMessageGroups.Select(group => group.m_Name));
    }
}
