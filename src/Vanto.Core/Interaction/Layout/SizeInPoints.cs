namespace VantoLayout;

/// <summary>Scales its element to a height in points, which may differ between classes of device.</summary>
public sealed class SizeInPoints : ArtboardElement
{
    /// <summary>How many more points an element gets on a pad than on a phone.</summary>
    public const float DefaultPhoneToPadRatio = 1.584f;

    /// <summary>The scale at which an element is first measured on a pad.</summary>
    public const float DefaultPhoneToPadScale = 0.66f;

    /// <summary>How many more points an element gets on Android than on a phone.</summary>
    public const float DefaultPhoneToAndroidRatio = 2.14f;

    /// <summary>The height on one class of device.</summary>
    [Authored] public int HeightInPointsKindle, HeightInPointsPad, HeightInPointsPhone;

    /// <summary>Whether each class of device has a height of its own; otherwise all take the phone's.</summary>
    [Authored] public bool IsDeviceSpecific;

    [Authored] internal bool m_Initialized;

    private readonly List<Anchor> m_Anchors = [];

    /// <summary>The height in scene units.</summary>
    public float Height => Bounds.Size.Y;

    /// <summary>The height in the element's own space.</summary>
    public float HeightLocal => LocalBounds.Size.Y;

    /// <summary>The height on the screen, at least 1. An element without any height cannot be scaled to one and stays as it is.</summary>
    public float HeightInPoints
    {
        get => MathF.Max(1f, ScreenUtility.HeightInPoints * Height / ArtboardHeight);
        set
        {
            var scale = MathF.Max(1f, value) * ArtboardHeight / (ScreenUtility.HeightInPoints * HeightLocal);
            if (float.IsFinite(scale)) Transform.LocalScale = new(scale);
        }
    }

    public override void Apply()
    {
        if (!m_Initialized && Height > 0f) MeasureHeights();
        if (m_Initialized)
        {
            (HeightInPointsPad, HeightInPointsPhone) = (Math.Max(1, HeightInPointsPad), Math.Max(1, HeightInPointsPhone));
            HeightInPoints = IsDeviceSpecific
                ? ScreenUtility.ForDevice(HeightInPointsPhone, HeightInPointsPad, HeightInPointsKindle)
                : HeightInPointsPhone;
        }

        foreach (var anchor in Object.GetAllInChildren(into: m_Anchors)) anchor.Apply();
    }

    public override void Reset()
    {
        base.Reset();
        IsDeviceSpecific = true;
        m_Initialized = false;
        Transform.LocalScale = Vector3.One;
    }

    private void MeasureHeights()
    {
        var isPhone = ScreenUtility.IsPhone;
        Transform.LocalScale = new(isPhone ? 1f : DefaultPhoneToPadScale);
        var points = HeightInPoints;
        HeightInPointsPhone = Maths.RoundToInt(isPhone ? points : points / DefaultPhoneToPadRatio);
        HeightInPointsPad = Maths.RoundToInt(isPhone ? points * DefaultPhoneToPadRatio : points);
        HeightInPointsKindle = Maths.RoundToInt(HeightInPointsPhone * DefaultPhoneToAndroidRatio);
        m_Initialized = true;
    }
}
