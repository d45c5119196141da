using System.Globalization;

namespace VantoNotifications;

/// <summary>A reminder for the system to show at some time. Its fields are stored by their names and in their order.</summary>
public sealed class VantoNotification
{
    /// <summary>Its identity, and the name of its campaign.</summary>
    public string ID = "";

    /// <summary>The same as a number, for systems that want one.</summary>
    public int IDNumber;

    /// <summary>The message.</summary>
    public string BodyText = "";

    /// <summary>The picture and the sound that go with it, if any.</summary>
    public string ImageFile = "", SoundFile = "";

    /// <summary>The stored form of <see cref="ScheduledTime"/>.</summary>
    public string m_ScheduledTimeInvariantString = "";

    /// <summary>The stored form of <see cref="GetExtraData"/>.</summary>
    public List<string> m_Keys = [], m_Values = [];

    /// <summary>Makes a reminder.</summary>
    public VantoNotification(string id, DateTime date, string bodyText, Dictionary<string, string>? extraData = null)
    {
        ID = id;
        IDNumber = GetDeterministicHashCode(id);
        BodyText = bodyText;
        m_ScheduledTimeInvariantString = date.ToString("o", CultureInfo.InvariantCulture);
        if (extraData is not null) (m_Keys, m_Values) = ([.. extraData.Keys], [.. extraData.Values]);
    }

    private VantoNotification() { }

    /// <summary>When it is due; the earliest date of all if the stored text is none. Setting it stores local time.</summary>
    public DateTime ScheduledTime
    {
        get => DateTime.TryParse(m_ScheduledTimeInvariantString, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time)
            ? time
            : DateTime.MinValue;
        set => m_ScheduledTimeInvariantString = Local(value).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>That time, to be read by people.</summary>
    public string ScheduledTimeString => ScheduledTime.ToString("dd-MM-yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    internal bool IsPast => Local(ScheduledTime) < FrameClock.LocalNow;

    /// <summary>A hash of a text that is the same in every run.</summary>
    public static int GetDeterministicHashCode(string value)
    {
        int even = (5381 << 16) + 5381, odd = even;
        for (var i = 0; i < value.Length; i++)
        {
            ref var hash = ref i % 2 == 0 ? ref even : ref odd;
            hash = unchecked(hash * 33) ^ value[i];
        }

        return unchecked(even + odd * 1566083941);
    }

    /// <summary>The data that came with it; null, with an error, if keys and values do not pair up.</summary>
    public Dictionary<string, string>? GetExtraData()
    {
        if (m_Keys.Count == m_Values.Count) return m_Keys.Zip(m_Values).DistinctBy(pair => pair.First).ToDictionary();
        Log.Error($"[VantoNotification] incorrect number of keys ({m_Keys.Count}) and values ({m_Values.Count})");
        return null;
    }

    private static DateTime Local(DateTime time) => time.Kind == DateTimeKind.Utc ? time.ToLocalTime() : time;
}
