using System.Globalization;
using System.IO;

namespace VantoMoments;

/// <summary>One remembered event of play with its pictures. Each builder changes this record and returns it.</summary>
/// <remarks>Its lists are replaced and never changed, so that a copy of the record is independent of the original.</remarks>
public struct Moment
{
    private const string DateFormat = "yyyy-MM-dd'T'HH:mm:ss.fff'Z'";

    /// <summary>What tells the moment from all others, and names its folder in the cache.</summary>
    public string? CacheId { get; set; }

    /// <summary>Who owns the moment; empty when nobody is signed in.</summary>
    public string? AccountId { get; set; }

    /// <summary>Who the moment is about.</summary>
    public IReadOnlyList<string>? UserIds { get; set; }

    /// <summary>When it was made, in UTC.</summary>
    public DateTime DateTime { get; set; }

    /// <summary>The product line of the app.</summary>
    public string? ProductLine { get; set; }

    /// <summary>The topic under which it was made.</summary>
    public string? TopicId { get; set; }

    /// <summary>The kind of activity.</summary>
    public string? ActivityType { get; set; }

    /// <summary>Which one of that kind it was.</summary>
    public string? ActivityId { get; set; }

    /// <summary>A message, if one was set.</summary>
    public string? Message { get; set; }

    /// <summary>Free pairs of name and value, in the order in which the names first came.</summary>
    public IReadOnlyDictionary<string, string>? Custom { get; private set; }

    /// <summary>The pictures that are not in the cache yet.</summary>
    public IReadOnlyList<Texture>? UnsavedImages { get; private set; }

    /// <summary>The videos that are not in the cache yet.</summary>
    public IReadOnlyList<VideoAsset>? UncopiedVideoAssets { get; private set; }

    /// <summary>The files in the moment's folder, in the order of their writing.</summary>
    public IReadOnlyList<JsonAsset>? Assets { get; private set; }

    /// <summary>A copy of <see cref="UnsavedImages"/>.</summary>
    public readonly List<Texture> Images => [.. UnsavedImages ?? []];

    /// <summary>A copy of <see cref="UncopiedVideoAssets"/>.</summary>
    public readonly List<VideoAsset> VideoAssets => [.. UncopiedVideoAssets ?? []];

    /// <summary>A moment of now, of whoever and whatever the adaptor reports.</summary>
    public static Moment Create() => new()
    {
        CacheId = Guid.NewGuid().ToString(),
        AccountId = MomentsAdaptor.GetCurrentAccountId(),
        UserIds = [MomentsAdaptor.GetCurrentUserId()],
        DateTime = FrameClock.UtcNow,
        ProductLine = MomentsAdaptor.GetProductLine(),
        TopicId = MomentsAdaptor.GetCurrentTopicId(),
        ActivityType = MomentsAdaptor.GetCurrentActivityType(),
        ActivityId = MomentsAdaptor.GetCurrentActivityId(),
    };

    /// <summary>The same, of a given activity.</summary>
    public static Moment Create(string? activityType, string? activityId) =>
        Create() with { ActivityType = activityType, ActivityId = activityId };

    /// <summary>The same, of a given topic and activity.</summary>
    public static Moment Create(string? topicId, string? activityType, string? activityId) =>
        Create(activityType, activityId) with { TopicId = topicId };

    /// <summary>Reads what <see cref="ToJson"/> wrote.</summary>
    /// <exception cref="FormatException">The text is not JSON, or holds no date.</exception>
    public static Moment FromJson(string text)
    {
        const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        var json = PlainJson.Read<Json>(text);
        var moment = new Moment
        {
            CacheId = json.cacheId,
            AccountId = json.accountId,
            UserIds = json.userIds,
            DateTime = DateTime.Parse(json.dateTime ?? "", CultureInfo.InvariantCulture, AsUtc),
            ProductLine = json.productLine,
            TopicId = json.topicId,
            ActivityType = json.activityType,
            ActivityId = json.activityId,
            Message = json.message,
        };
        foreach (var asset in json.assets ?? []) moment.AddAsset(asset);
        foreach (var pair in json.custom ?? []) moment.AddCustom(pair.name ?? "", pair.value ?? "");
        return moment;
    }

    /// <summary>The entry of a picture's file.</summary>
    public static JsonAsset CreateImageAsset(string assetPath, Texture image, IEnumerable<JsonCustom>? extraCustoms = null) => new()
    {
        filename = Path.GetFileName(assetPath),
        contentType = MomentsAdaptor.ContentTypeOf(assetPath, "image"),
        fileSize = SizeOf(assetPath),
        custom = [Number("width", image.Width), Number("height", image.Height), .. extraCustoms ?? []],
    };

    /// <summary>The entry of a video's file, under its whole path; what is not known of the video is left out.</summary>
    public static JsonAsset CreateVideoAsset(string videoPath, string? imagePath, float duration, int width, int height)
    {
        List<JsonCustom> custom = [];
        if (!string.IsNullOrEmpty(imagePath)) custom.Add(new("image", Path.GetFileName(imagePath)));
        if (width > 0) custom.Add(Number("width", width));
        if (height > 0) custom.Add(Number("height", height));
        if (duration > 0f) custom.Add(Number("duration", duration));
        return new()
        {
            filename = videoPath,
            contentType = MomentsAdaptor.ContentTypeOf(videoPath, "video"),
            fileSize = SizeOf(videoPath),
            custom = [.. custom],
        };
    }

    /// <summary>Adds a picture, which has to live until <see cref="Save"/>.</summary>
    public Moment AddImage(Texture image) => this = this with { UnsavedImages = [.. UnsavedImages ?? [], image] };

    /// <summary>Adds a video by its full path.</summary>
    public Moment AddVideo(string videoPath, Texture? posterImage, float duration, int width, int height)
    {
        var video = new VideoAsset
        {
            m_PosterFrame = posterImage,
            m_SourceVideoPath = videoPath,
            m_Duration = duration,
            m_Width = width,
            m_Height = height,
        };
        return this = this with { UncopiedVideoAssets = [.. UncopiedVideoAssets ?? [], video] };
    }

    /// <summary>Adds a pair, or gives the one of that name another value.</summary>
    public Moment AddCustom(string name, string value)
    {
        OrderedDictionary<string, string> custom = Custom is null ? [] : new(Custom);
        custom[name] = value;
        return this = this with { Custom = custom };
    }

    /// <summary>Sets the message.</summary>
    public Moment SetMessage(string? message) => this = this with { Message = message };

    /// <summary>Adds the entry of a file in the moment's folder.</summary>
    public Moment AddAsset(JsonAsset asset) => this = this with { Assets = [.. Assets ?? [], asset] };

    /// <summary>Notes that the cache has written a picture to a path.</summary>
    public void MarkImageAsSaved(Texture image, string assetPath)
    {
        var unsaved = Images;
        if (unsaved.Remove(image)) UnsavedImages = unsaved;
        AddAsset(CreateImageAsset(assetPath, image));
    }

    /// <summary>Notes that the cache has copied a video under a name, and written its poster to a path unless that is empty.</summary>
    public void MarkVideoAsCopied(VideoAsset sourceVideoAsset, string videoPath, string? imagePath)
    {
        var source = sourceVideoAsset;
        var video = CreateVideoAsset(source.m_SourceVideoPath ?? "", imagePath, source.m_Duration, source.m_Width, source.m_Height);
        AddAsset(video with { filename = Path.GetFileName(videoPath) });
        if (!string.IsNullOrEmpty(imagePath) && source.m_PosterFrame.IsAlive())
            AddAsset(CreateImageAsset(imagePath, source.m_PosterFrame, [new("video", videoPath)]));

        var uncopied = VideoAssets;
        var index = uncopied.FindIndex(entry => entry.m_SourceVideoPath == source.m_SourceVideoPath);
        if (index < 0) return;
        uncopied.RemoveAt(index);
        UncopiedVideoAssets = uncopied;
    }

    /// <summary>The document that is stored and uploaded, or an indented one for people.</summary>
    public readonly string ToJson(bool pretty) => PlainJson.Write(indented: pretty, record: new Json
    {
        cacheId = CacheId,
        accountId = AccountId,
        userIds = UserIds?.ToArray(),
        dateTime = DateTime.ToString(DateFormat, CultureInfo.InvariantCulture),
        productLine = ProductLine,
        topicId = TopicId,
        activityType = ActivityType,
        activityId = ActivityId,
        message = Message,
        assets = Assets?.ToArray(),
        custom = Custom?.Select(pair => new JsonCustom(pair.Key, pair.Value)).ToArray(),
    });

    /// <summary>Hands a copy to the cache, which may refuse it without a word.</summary>
    public readonly void Save() => MomentsCache.Save(this);

    private static long SizeOf(string path) => File.Exists(path) ? new FileInfo(path).Length : 0;

    private static JsonCustom Number(string name, IFormattable value) => new(name, value.ToString(null, CultureInfo.InvariantCulture));

    /// <summary>A video that waits to be copied into the cache.</summary>
    public struct VideoAsset
    {
        public Texture? m_PosterFrame;
        public string? m_SourceVideoPath;
        public float m_Duration;
        public int m_Width;
        public int m_Height;
    }

    /// <summary>The document of a moment.</summary>
    public struct Json
    {
        public string? cacheId;
        public string? accountId;
        public string[]? userIds;
        public string? dateTime;
        public string? productLine;
        public string? topicId;
        public string? activityType;
        public string? activityId;
        public string? message;
        public JsonAsset[]? assets;
        public JsonCustom[]? custom;
    }

    /// <summary>One file of a moment.</summary>
    public struct JsonAsset
    {
        public string? filename;
        public string? contentType;
        public long fileSize;
        public JsonCustom[]? custom;
    }

    /// <summary>A name and its value.</summary>
    public struct JsonCustom(string name, string value)
    {
        public string? name = name;
        public string? value = value;
    }
}
