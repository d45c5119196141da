using VantoKinlo.Content;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;

namespace VantoKinlo.Colors;

/// <summary>Holds a chosen swatch. Colours in it that stand for the character's own are resolved, and follow those.</summary>
public abstract class AbstractColorSwatchKinloProperty : KinloProperty<IColorSwatch>
{
    [Authored] internal ColorSwatchInfo? m_Swatch;

    // Authored for the sake of clones: no job comes after them to resolve it again.
    [Authored] private ColorSwatch? m_DynamicSwatch;
    private readonly Dictionary<string, IKinloCharacterProperty<IColorSwatch>> m_CharacterProperties = [];
    private KinloCharacter? m_Character;

    public override string? PropertyValue => m_Swatch.OrNull()?.Identifier;

    public override IColorSwatch? TypedValue => m_DynamicSwatch is { Colors.Length: > 0 } ? m_DynamicSwatch : m_Swatch.OrNull();

    /// <summary>The colours as they are drawn.</summary>
    public Rgba[]? Colors => TypedValue?.Colors;

    protected override void OnDestroyed()
    {
        foreach (var property in m_CharacterProperties.Values) property.TypedValueDidChange -= Reapply;
    }

    private protected override IEnumerator ApplyValue(string? value)
    {
        ColorSwatchInfo? swatch = null;
        if (!string.IsNullOrEmpty(value))
        {
            var load = new Completion<ColorSwatchInfo>(done => KinloAssetCatalog.Load(value, done));
            yield return load;
            if (!IsStillWanted(value)) yield break;
            swatch = load.Result;
            if (swatch is null) Log.Error($"Could not load swatch.  SwatchId:{value}, Property:{PropertyName}, Part:{Object.Name}", this);
        }
        Take(swatch);
    }

    private void Take(ColorSwatchInfo? swatch)
    {
        var resolved = swatch is null ? null : Resolve(swatch);
        if (swatch == m_Swatch && resolved is null && m_DynamicSwatch is null) return;
        (m_Swatch, m_DynamicSwatch) = (swatch, resolved);
        RaiseChange();
    }

    /// <summary>The swatch in the character's own colours; null if it has none that stand for one.</summary>
    private ColorSwatch? Resolve(ColorSwatchInfo swatch)
    {
        var (colors, isChanged) = (swatch.Colors, false);
        foreach (ref var color in colors.AsSpan())
        {
            if (!CharacterColorRemapUtil.TryGetColorRemapping(color, out var entry) || entry.PropertyName is not { } name) continue;
            if (FindCharacterProperty(name)?.TypedValue.ColorAt(entry.m_SwatchChannelIndex) is { } own) (color, isChanged) = (own, true);
        }
        return isChanged ? new(colors) : null;
    }

    private IKinloCharacterProperty<IColorSwatch>? FindCharacterProperty(string name)
    {
        if (m_CharacterProperties.GetValueOrDefault(name).OrNull() is { } known) return known;
        var found = this.CachedInParents(ref m_Character)?
            .GetComponentInChildren<IKinloCharacterProperty<IColorSwatch>>(includeInactive: true, each => each.PropertyName == name);

        // A record can give the character itself such a swatch, and properties that follow each other would never come to rest.
        if (found is null || Leads(found)) return null;
        found.TypedValueDidChange += Reapply;
        return m_CharacterProperties[name] = found;
    }

    private bool Leads(IKinloProperty other) =>
        other == this || (other is AbstractColorSwatchKinloProperty follower && follower.m_CharacterProperties.Values.Any(Leads));

    private void Reapply(IKinloProperty<IColorSwatch> changed)
    {
        // A part that never woke gets no destroyed callback.
        if (this.IsAlive()) Take(m_Swatch.OrNull());
        else changed.TypedValueDidChange -= Reapply;
    }
}
