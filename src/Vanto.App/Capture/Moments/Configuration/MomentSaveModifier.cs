namespace VantoMoments;

/// <summary>Drops some moments, or their pictures or videos, when they are saved.</summary>
public sealed class MomentSaveModifier
{
    /// <summary>Which moments are meant.</summary>
    public MomentFilter Filter { get; set; } = new();

    /// <summary>Whether they are not saved at all.</summary>
    public bool IsMomentDiscarded { get; set; }

    /// <summary>Whether they are saved without their pictures.</summary>
    public bool AreImagesDiscarded { get; set; }

    /// <summary>Whether they are saved without their videos.</summary>
    public bool AreVideosDiscarded { get; set; }

    /// <summary>Makes a modifier from its record.</summary>
    public static MomentSaveModifier Create(Json json) => new()
    {
        Filter = MomentFilter.Create(json.filter),
        IsMomentDiscarded = json.discardMoment,
        AreImagesDiscarded = json.discardImages,
        AreVideosDiscarded = json.discardVideos,
    };

    /// <summary>Whether a moment is meant.</summary>
    public bool Affects(Moment moment) => Filter.Includes(moment);

    /// <summary>Takes over what another modifier drops.</summary>
    public void Apply(MomentSaveModifier additionalMod)
    {
        IsMomentDiscarded = additionalMod.IsMomentDiscarded;
        AreImagesDiscarded = additionalMod.AreImagesDiscarded;
        AreVideosDiscarded = additionalMod.AreVideosDiscarded;
    }

    /// <summary>The modifier's record.</summary>
    public Json ToJson() => new()
    {
        filter = Filter.ToJson(),
        discardMoment = IsMomentDiscarded,
        discardImages = AreImagesDiscarded,
        discardVideos = AreVideosDiscarded,
    };

    /// <summary>That record as text.</summary>
    public string ToString(bool pretty) => PlainJson.Write(ToJson(), pretty);

    /// <summary>A modifier as it is stored.</summary>
    public struct Json
    {
        public MomentFilter.Json filter;
        public bool discardMoment;
        public bool discardImages;
        public bool discardVideos;
    }
}
