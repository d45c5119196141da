/*
 * Switches the texts under a view to ZeroGlyphFont at normal weight when the language needs the
 * system's font, and restores them when a later call finds that it does not. The saved styles live
 * in the instance, so both calls must go to the same one.
 */
using System.Text.RegularExpressions;
using VantoLocalization;

namespace VantoStore;

/// <summary>Leaves a view's texts to the system's fonts in languages that its own cannot write, and remembers how they looked.</summary>
internal sealed partial class FontSwap
{
    private readonly Dictionary<CanvasText, TextStyle> m_StyledTexts = [];

    [GeneratedRegex("^de|en|fr|ja|ru|zh|pt|es$")]
    private static partial Regex TranslatedLanguage { get; }

    public void Apply(SceneObject view)
    {
        var codes = Locale.Current.PreferredLanguages.Select(language => language.LanguageCode);
        if (codes.FirstOrDefault(TranslatedLanguage.IsMatch) is not { } code) return;

        var swaps = TextUtil.NeedsSystemFont(code);
        foreach (var text in view.GetAllInChildren<CanvasText>(includeInactive: true))
        {
            if (swaps)
            {
                // TryAdd keeps the first style; otherwise a second swap in a row would save
                // ZeroGlyphFont as the look to restore.
                m_StyledTexts.TryAdd(text, new(text.Font, text.Weight));
                (text.Font, text.Weight) = (ZeroGlyphFont.Instance, TextWeight.Normal);
            }
            else if (m_StyledTexts.Remove(text, out var style))
            {
                (text.Font, text.Weight) = style;
            }
        }
    }

    private readonly record struct TextStyle(TextFont? Font, TextWeight FontStyle);
}
