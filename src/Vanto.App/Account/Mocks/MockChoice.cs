using System.Reflection;

namespace VantoStore;

/// <summary>Which preset a developer has picked for each mock, kept in <see cref="StorePrefs.MockPreset"/> as "Class=Preset;…".</summary>
public static class MockChoice
{
    /// <summary>The classes that a preset can be picked for, the model first. The mocks run while the model has one.</summary>
    public static IReadOnlyList<Type> Mocks { get; } =
    [
        typeof(MockAccountModel),
        typeof(MockAccountCreationOperation),
        typeof(MockAccountResetPasswordOperation),
        typeof(MockAccountContactUsOperation),
        typeof(MockAccountSignInOperation),
        typeof(MockAccountSignOutOperation),
        typeof(MockAccountFetchInfoOperastion),
        typeof(MockAccountChangePasswordOperation),
        typeof(MockAccountChangeEmailOperation),
    ];

    /// <summary>The names of a mock's presets.</summary>
    public static string[] PresetsOf(Type mock) => [.. Presets(mock).Select(preset => preset.Name)];

    /// <summary>The preset that is picked for a mock, if any.</summary>
    public static string? Get(Type mock) =>
        Picks().GetValueOrDefault(mock.Name) is var name && PresetsOf(mock).Contains(name) ? name : null;

    /// <summary>Picks a preset for a mock, or none.</summary>
    public static void Set(Type mock, string? preset)
    {
        var picks = Picks();
        if (preset is null) picks.Remove(mock.Name);
        else picks[mock.Name] = preset;
        StorePrefs.Instance.MockPreset = string.Join(';', picks.Select(pick => $"{pick.Key}={pick.Value}"));
    }

    /// <summary>A mock in its picked preset; an operation without one completes.</summary>
    internal static T Create<T>()
    {
        var name = Get(typeof(T)) ?? "Complete";
        return (T)Presets(typeof(T)).Single(preset => preset.Name == name).GetValue(null)!;
    }

    private static PropertyInfo[] Presets(Type mock) => mock.GetNestedType("Presets")?.GetProperties() ?? [];

    private static Dictionary<string, string> Picks()
    {
        Dictionary<string, string> picks = [];
        foreach (var pick in StorePrefs.Instance.MockPreset?.Split(';') ?? [])
        {
            if (pick.Split('=') is [var mock, var preset]) picks[mock] = preset;
        }

        return picks;
    }
}
