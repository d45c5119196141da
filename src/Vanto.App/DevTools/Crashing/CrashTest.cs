using System.Runtime.InteropServices;
using System.Threading;

namespace VantoDebug;

/// <summary>The page "Crash Test": a button for each kind of failure, to try the crash reporting with.</summary>
public sealed class CrashTest : Component
{
    private static readonly PerRun<OrderedDictionary<string, CrashTestItem>> s_CustomCrashes = new(() => []);

    private static readonly CrashTestItem[] s_BuiltIn =
    [
        new("Application Exception", () => throw new ApplicationException("Crash test.")),
        new("Null Reference", ReadNothing),
        new("Float Divide By Zero", DivideFloat),
        new("Integer Divide By Zero", () => Debug.Log(1 / Zero)),
        new("Stack Overflow", () => Debug.Log(Endless)),
        new("Duplicates in Dictionary", () => _ = new Dictionary<string, string> { { "key1", "value1" }, { "key1", "value1" } }),
        new("Out of Range in Array", () => Debug.Log((new string[3])[10])),
        new("Null Reference in Thread", () => new Thread(ReadNothing).Start()),
        new("Native Crash", () => NativeLibrary.GetExport(NativeLibrary.GetMainProgramHandle(), "invalidMethod")),
    ];

    /// <summary>The buttons that other code has added, in the order in which their names first came.</summary>
    public static IReadOnlyDictionary<string, CrashTestItem> CustomCrashes => s_CustomCrashes.Value;

    // Properties, so that the compiler lets the mistakes pass.
    private static int Zero => 0;

    private static string Nothing => null!;

    private static int Endless => Endless + 1;

    /// <summary>Makes the object that owns the page.</summary>
    public static void Create()
    {
        var item = new SceneObject(nameof(CrashTest));
        item.KeepAcrossScenes();
        item.Add<CrashTest>();
    }

    /// <summary>Adds a button, or gives the one of that name another action; without a name or an action nothing happens.</summary>
    public static void AddCrashTestItem(string? name, Action? crashMethod)
    {
        if (!string.IsNullOrEmpty(name) && crashMethod is not null) s_CustomCrashes.Value[name] = new(name, crashMethod);
    }

    protected override void OnFirstFrame() => DevUI.AddPage("Crash Test", this, Draw, availableInRelease: true);

    private static void Draw(DevUI.DevUIPage page)
    {
        CrashTestItem? tapped = null;
        foreach (var item in s_BuiltIn.Concat(s_CustomCrashes.Value.Values))
        {
            if (GuiLayout.Button(item.Name, size: new(Width: 300f))) tapped = item;
        }

        tapped?.CrashMethod();
    }

    private static void ReadNothing() => Debug.Log(Nothing.Length);

    private static void DivideFloat()
    {
        Debug.Log(1f / Zero);
        throw new DivideByZeroException();
    }

    /// <summary>A button and the failure that it provokes.</summary>
    public readonly record struct CrashTestItem(string Name, Action CrashMethod);
}
