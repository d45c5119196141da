namespace VantoMoments;

/// <summary>Picks moments by topic and activity; an empty field matches every value.</summary>
public sealed class MomentFilter
{
    /// <summary>The topic that a moment must have.</summary>
    public string? TopicId { get; set; }

    /// <summary>The kind of activity that it must have.</summary>
    public string? ActivityType { get; set; }

    /// <summary>The activity that it must have.</summary>
    public string? ActivityId { get; set; }

    /// <summary>Makes a filter from its record.</summary>
    public static MomentFilter Create(Json json) =>
        new() { TopicId = json.topicId ?? "", ActivityType = json.activityType ?? "", ActivityId = json.activityId ?? "" };

    /// <summary>Whether a moment matches in all three fields.</summary>
    public bool Includes(Moment moment) =>
        Matches(TopicId, moment.TopicId) && Matches(ActivityType, moment.ActivityType) && Matches(ActivityId, moment.ActivityId);

    /// <summary>The filter's record.</summary>
    public Json ToJson() => new() { topicId = TopicId, activityType = ActivityType, activityId = ActivityId };

    /// <summary>That record as text.</summary>
    public string ToString(bool pretty) => PlainJson.Write(ToJson(), pretty);

    private static bool Matches(string? wanted, string? value) => string.IsNullOrEmpty(wanted) || wanted == value;

    /// <summary>A filter as it is stored.</summary>
    public struct Json
    {
        public string? topicId;
        public string? activityType;
        public string? activityId;
    }
}
