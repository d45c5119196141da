namespace VantoLayout;

/// <summary>Scales its object by a factor for the size of the device, then has it aligned again.</summary>
public sealed class Scale : LayoutComponent
{
    [Authored] internal Align? m_Align;
    [Authored] internal float[]? m_Factors;
    [Authored] internal ScalePreset m_Preset;
    [Authored] internal bool m_HalfScaleInPhonePortrait;

    /// <summary>The long and the short side of the largest phone.</summary>
    public static Vector2 PhoneSizeInInches => new(4.937656f, 2.6932669f);

    /// <summary>The long and the short side of a usual tablet.</summary>
    public static Vector2 TabletSizeInInches => new(7.757576f, 5.818182f);

    /// <summary>The long and the short side of this screen.</summary>
    public static Vector2 DeviceSizeInInches =>
        new Vector2(Math.Max(Display.Width, Display.Height), Math.Min(Display.Width, Display.Height)) / Display.Dpi;

    /// <summary>What this device counts as, by its short side.</summary>
    public static ScaleDevice Device => DeviceSizeInInches.Y <= PhoneSizeInInches.Y ? ScaleDevice.Phone : ScaleDevice.Tablet;

    /// <summary>What aligns the object after scaling, if anything does.</summary>
    public Align? Align => this.Cached(ref m_Align);

    /// <summary>Whether the object is half as large on a phone that is held upright.</summary>
    public bool HalfScaleInPhonePortrait => m_HalfScaleInPhonePortrait;

    /// <summary>The factor for this device; 1 unless there is exactly one for each <see cref="ScaleDevice"/>.</summary>
    public float Factor => m_Factors is [_, _, _] ? m_Factors[(int)Device] : 1f;

    public override void Apply()
    {
        var isHalved = m_HalfScaleInPhonePortrait && Device == ScaleDevice.Phone
            && Display.Orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
        Transform.LocalScale = new(isHalved ? 0.5f * Factor : Factor);
        Align?.Apply();
    }

    public override void Reset()
    {
        base.Reset();
        (m_Preset, m_Factors) = (ScalePreset.None, [1f, 1f, 1f]);
    }
}
