/*
 * Presses the buttons of the Crash Test page and checks what each failure leaves behind. Failures
 * that the game survives are provoked in the test's own process and read from the error log. The
 * two that end a process run in a child: the test starts this same assembly as a program, Main
 * presses the button named by its argument, and the parent judges the exit code and the error
 * output.
 */
using System.Diagnostics;
using VantoDebug;

namespace Tests.DevTools;

public sealed class CrashTestTests : GameTest
{
    /// <summary>The entry of this assembly as a program: it presses one button of the page, for those that end the process.</summary>
    internal static void Main(string[] button)
    {
        using var host = new HeadlessHost();
        Crashes.Uncaught += exception => Console.Error.WriteLine($"Last words: {exception.GetType().Name}");
        OpenPage(host);
        host.Click(button[0]);
        // Gives a failure on another thread time to end the process. If none comes, Main returns
        // normally and the parent's check of the exit code fails.
        System.Threading.Thread.Sleep(TimeSpan.FromSeconds(20));
    }

    [Theory]
    [InlineData("Application Exception", nameof(ApplicationException))]
    [InlineData("Null Reference", nameof(NullReferenceException))]
    [InlineData("Float Divide By Zero", nameof(DivideByZeroException))]
    [InlineData("Integer Divide By Zero", nameof(DivideByZeroException))]
    [InlineData("Duplicates in Dictionary", nameof(ArgumentException))]
    [InlineData("Out of Range in Array", nameof(IndexOutOfRangeException))]
    [InlineData("Native Crash", nameof(EntryPointNotFoundException))]
    [InlineData("Custom", nameof(TimeoutException))]
    public void A_button_provokes_its_failure_and_the_page_lives_on(string button, string failure)
    {
        CrashTest.AddCrashTestItem("Custom", () => { });
        // The same name again replaces the first action: the TimeoutException must come, and the
        // page must show one button of that name.
        CrashTest.AddCrashTestItem("Custom", () => throw new TimeoutException());
        OpenPage(Host);

        Host.Click(button);

        Assert.StartsWith(failure, Assert.Single(TakeErrors()));
        Assert.Single(TestGui.Texts, button);
    }

    [Theory]
    [InlineData("Null Reference in Thread", "Last words: NullReferenceException")]
    [InlineData("Stack Overflow", "Stack overflow")]
    public void Two_buttons_end_the_process(string button, string lastWords)
    {
        var start = new ProcessStartInfo("dotnet", [GetType().Assembly.Location, button]) { RedirectStandardError = true };
        using var child = Process.Start(start)!;

        // Reading to the end comes before waiting, since a child that fills the pipe would
        // otherwise block while the parent waits for it.
        var errors = child.StandardError.ReadToEnd();
        child.WaitForExit();

        Assert.NotEqual(0, child.ExitCode);
        Assert.StartsWith(lastWords, errors);
    }

    private static void OpenPage(HeadlessHost host)
    {
        CrashLogger.Initialize();
        host.Step(2);
        DevUI.Instance.IsFullScreen = true;
        DevUI.Instance.ShowPage("Crash Test");
        host.Step();
    }
}
