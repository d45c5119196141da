using VantoLocalization;
using VantoPlatform;

namespace VantoApp;

/// <summary>The names of this game and of the others of its family, in the player's language.</summary>
public static class LocalizedAppName
{
    private static readonly Locale s_EnglishLocale = new("en");

    /// <summary>A constant's name, with blanks between its words, is the app's English name.</summary>
    private static readonly Dictionary<string, string> s_EnglishNames = typeof(AppCodes).GetFields().ToDictionary(
        code => $"{code.GetRawConstantValue()}",
        code => string.Concat(code.Name.Select(letter => char.IsUpper(letter) ? $" {letter}" : $"{letter}")).TrimStart());

    /// <summary>The running game's name; empty if the product information gives no code.</summary>
    public static string AppName => GetLocalizedAppNameByAppCode(AppCode);

    /// <summary>The running game's name in English.</summary>
    public static string EnglishAppName => GetLocalizedAppNameByAppCode(AppCode, s_EnglishLocale);

    private static string? AppCode => PlatformUtil.GetSettings<ProductInfo>()?.AppCode;

    /// <summary>The name of the app with a code; empty for none, and, with an error, for an unknown one.</summary>
    public static string GetLocalizedAppNameByAppCode(string? appCode, LanguageChoice languages = default)
    {
        if (string.IsNullOrEmpty(appCode)) return "";
        if (s_EnglishNames.TryGetValue(appCode, out var name))
            return LocalizationUtil.GetString($"{appCode}.AppName.Text", name, languages);

        Log.Error($"LocalizedAppName does not contain a translation for the appCode provided ({appCode})");
        return "";
    }

    /// <summary>The code of each app of the family, which is also the first word of its name's key.</summary>
    public static class AppCodes
    {
        public const string Aerlo = "Aerlo";
        public const string Beetrig = "Beetrig";
        public const string Bonnick = "Bonnick";
        public const string Boomlet = "Boomlet";
        public const string Botrix = "Botrix";
        public const string Buildro = "Buildro";
        public const string Capewin = "Capewin";
        public const string Carnova = "Carnova";
        public const string Chuffin = "Chuffin";
        public const string Chumlo = "Chumlo";
        public const string Cosmoblok = "cosmoblok";
        public const string Cottra = "Cottra";
        public const string Cradlin = "Cradlin";
        public const string CradlinFree = "CradlinFree";
        public const string Crumbit = "Crumbit";
        public const string Dwello = "dwello";
        public const string Finnow = "Finnow";
        public const string Fixlet = "Fixlet";
        public const string Flatwen = "Flatwen";
        public const string Furrowin = "Furrowin";
        public const string Gearlo = "Gearlo";
        public const string Glacivo = "Glacivo";
        public const string Glidewood = "Glidewood";
        public const string Grumblin = "Grumblin";
        public const string Hamlo = "Hamlo";
        public const string Hullow = "Hullow";
        public const string Medrick = "Medrick";
        public const string Melodok = "Melodok";
        public const string Menajo = "Menajo";
        public const string Munchley = "Munchley";
        public const string Nestwick = "Nestwick";
        public const string Parapop = "parapop";
        public const string Pixmoor = "Pixmoor";
        public const string Purrcup = "Purrcup";
        public const string Quillton = "Quillton";
        public const string Raptoon = "Raptoon";
        public const string Skyvel = "Skyvel";
        public const string Slidgen = "Slidgen";
        public const string Squeezo = "Squeezo";
        public const string Starvoy = "Starvoy";
        public const string Sunjaunt = "Sunjaunt";
        public const string Tentaro = "Tentaro";
        public const string Turrow = "Turrow";
        public const string Urbix = "Urbix";
        public const string Wayfarro = "Wayfarro";
        public const string Woofle = "Woofle";
        public const string Yapwick = "Yapwick";
    }
}
