using VantoKinlo.Storage;
using VantoUtils;

namespace VantoKinlo.Creator;

/// <summary>The creator's slots, the dates that it keeps among the preferences, and how it copies and drops its characters.</summary>
public static class CharacterCreatorUtil
{
    /// <summary>How many characters a child can have.</summary>
    public const int SlotCount = 5;

    /// <summary>Where the date of the last session is kept.</summary>
    public const string PrefKeyLastSessionDateTime = "VantoKinlo/Creator/LastSessionDateTime";

    /// <summary>Where the date of a slot's last moment is kept.</summary>
    public const string PrefKeyMomentLastSaveDateTimeFormat = "VantoKinlo/Moments/{0}/LastSaveDateTime";

    /// <summary>The first slot that holds nothing, not even a file that cannot be read; null if there is none.</summary>
    public static int? FindEmptySlot()
    {
        for (var slot = 0; slot < SlotCount; slot++)
        {
            var isEmpty = false;
            KinloCharacterStorage.Load(slot, result => isEmpty = result is { IsSuccessful: true, Character.Definition: null });
            if (isEmpty) return slot;
        }
        return null;
    }

    /// <summary>When the creator was last opened; the earliest date of all if never.</summary>
    public static DateTime GetLastSessionDateTime() => Read(PrefKeyLastSessionDateTime);

    /// <summary>Notes when the creator was opened.</summary>
    public static void SetLastSessionDateTime(DateTime dateTime) => Write(PrefKeyLastSessionDateTime, dateTime);

    /// <summary>Forgets that the creator was ever opened.</summary>
    public static void ClearLastSessionDateTime() => Preferences.Delete(PrefKeyLastSessionDateTime);

    /// <summary>The key of a slot's moment date.</summary>
    public static string GetMomentLastSaveDateTimeKey(int characterIndex) =>
        string.Format(PrefKeyMomentLastSaveDateTimeFormat, characterIndex);

    /// <summary>When a slot last had a moment; the earliest date of all if never.</summary>
    public static DateTime GetMomentLastSaveDateTime(int characterIndex) => Read(GetMomentLastSaveDateTimeKey(characterIndex));

    /// <summary>Notes that a slot had a moment just now.</summary>
    public static void UpdateMomentLastSaveDateTime(int characterIndex) =>
        Write(GetMomentLastSaveDateTimeKey(characterIndex), FrameClock.LocalNow);

    /// <summary>Forgets that a slot ever had a moment.</summary>
    public static void ClearMomentLastSaveDateTime(int characterIndex) => Preferences.Delete(GetMomentLastSaveDateTimeKey(characterIndex));

    /// <summary>A full copy of an object, under a parent or at the top level of the scene; null for a missing one.</summary>
    public static SceneObject? Duplicate(SceneObject? source, Transform? parent = null) => source.OrNull()?.Clone(parent);

    /// <summary>Destroys an object inside the call, so that no later search or copy of this frame finds it.</summary>
    public static void Destroy(SceneObject? sceneObject) => sceneObject.DestroyNow();

    private static DateTime Read(string key) => DateTimeUtil.ToDateTime(Preferences.GetText(key));

    private static void Write(string key, DateTime value) => Preferences.SetText(key, DateTimeUtil.ToString(value));
}
