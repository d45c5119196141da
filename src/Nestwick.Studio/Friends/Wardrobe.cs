using VantoCore.Depth;
using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using static Nestwick.Studio.FriendBody;
using Cut = System.Collections.Generic.Dictionary<string, VantoKinlo.Content.PartInfo>;
using Kinds = VantoKinlo.Pieces;

namespace Nestwick.Studio;

/// <summary>All that a child's own character can be made of. Opening it puts every part, swatch and voice into the book.</summary>
/// <example><code>
/// var wardrobe = Wardrobe.Of(book);
/// foreach (var coat in wardrobe[Wear.Clothing]) Offer(coat.On(wardrobe.Small), coat.Palette);
/// </code></example>
internal sealed class Wardrobe
{
    /// <summary>What the name of a costume's hood, worn by itself, ends in.</summary>
    public const string HoodOnly = "Hood";

    private static readonly (string Name, Type Kind)[] s_Hats =
    [
        ("Wizard", typeof(Kinds.HatWizard)), ("Crown", typeof(Kinds.HatCrown)), ("Pirate", typeof(Kinds.HatPirate)),
        ("Beanie", typeof(Kinds.HatBeanie)), ("Chef", typeof(Kinds.HatChef)), ("Princess", typeof(Kinds.HatPrincess)),
        ("Cowboy", typeof(Kinds.HatRanger)), ("Captain", typeof(Kinds.HatSailor)), ("Clown", typeof(Kinds.HatClown)),
        ("Construction", typeof(Kinds.HatHard)), ("Knight", typeof(Kinds.HatKnight)), ("Top", typeof(Kinds.HatBoater)),
        ("Toque", typeof(Kinds.HatToque)), ("Cat", typeof(Kinds.HatCat)), ("Frog", typeof(Kinds.HatFrog)),
        ("Flower", typeof(Kinds.HatFlower)), ("Unicorn", typeof(Kinds.HatUnicorn)), ("Sun", typeof(Kinds.HatSun)),
        ("Sports", typeof(Kinds.HatSports)), ("Ribbon", typeof(Kinds.HatRibbon)), ("Helmet", typeof(Kinds.HatHelmet)),
        ("Kippah", typeof(Kinds.HatKippah)), ("EasterBunny", typeof(Kinds.HatEasterBunny)), ("Pumpkin", typeof(Kinds.HatPumpkin)),
        ("Reindeer", typeof(Kinds.HatReindeer)), ("Ruddle", typeof(Kinds.HatGardening)), ("Inko", typeof(Kinds.HatFishing)),
    ];

    private static readonly (string Name, Type Kind)[] s_Wheelchairs =
        [("Roamer", typeof(Kinds.WheelchairManual)), ("Racer", typeof(Kinds.WheelchairSport)), ("Rover", typeof(Kinds.WheelchairPowered))];

    private readonly Dictionary<Wear, List<Garment>> m_Garments = [];
    private readonly Dictionary<(PartInfo Part, PartInfo Body), PartInfo> m_Counterparts = [];
    private readonly Shelves m_Shelves;
    private readonly Tailor m_Tailor;

    private Wardrobe(Book book)
    {
        m_Shelves = new(book);
        Dyes = new(m_Shelves);
        Looks = new(Art("Eyes"), Art("Mouths").About(MouthBelowFace), new Voice("Small"));
        m_Tailor = new(m_Shelves, Dyes, Looks);
        Voices = [.. Words("Tiny Small Bird Middle Big Deep").Select(MakeVoice)];
        (Small, Tall) = (MakeBody("BodySmall"), MakeBody("BodyTall"));
        SlotIds = [.. Body("BodySmall", isPiece: false).Slots];
        HeadPeg = m_Tailor.HeadPeg;
        StockHeads();
        StockBodies();
        BaseTemplate = Thing("KinloCharacter").Inactive().With<Layer>().With<KinloCharacter>()
            .With<ColorSwatchKinloCharacterProperty>(it => (it.m_PropertyIdentifier, it.m_Swatch) = (Dyes.Skin, Dyes.Skins.Swatches?[1]))
            .With<ColorSwatchKinloCharacterProperty>(it => (it.m_PropertyIdentifier, it.m_Swatch) = (Dyes.Hair, Dyes.Hairs.Swatches?[2]))
            .With<VoiceKinloCharacterProperty>(it => (it.m_PropertyIdentifier, it.m_Voice) = (Voice, Voices[1]))
            .Build();
        book.AddResource("VantoKinlo/Factory/BaseCharacter", BaseTemplate);
    }

    /// <summary>The palettes, and the properties that name their swatches.</summary>
    public Dyes Dyes { get; }

    /// <summary>The expressions that all friends share.</summary>
    public Expressions Looks { get; }

    /// <summary>The property that names one of the <see cref="Voices"/>.</summary>
    public CharacterPropertyIdentifierInfo Voice { get; } = Shelves.Id<CharacterPropertyIdentifierInfo>("voice");

    public IReadOnlyList<VoiceInfo> Voices { get; }

    public PartInfo Small { get; }

    public PartInfo Tall { get; }

    public IReadOnlyList<PartInfo> Bodies => [Small, Tall];

    /// <inheritdoc cref="Tailor.HeadPeg"/>
    public PartInfo HeadPeg { get; }

    /// <summary>What a factory makes the root of each rig from.</summary>
    public SceneObject BaseTemplate { get; }

    /// <inheritdoc cref="Shelves.Pieces"/>
    public KinloRemapCatalogInfo PlaysetCatalog => m_Shelves.Pieces;

    /// <summary>Every part, the bodies too.</summary>
    public IEnumerable<PartInfo> Parts => m_Shelves.Parts;

    /// <summary>The ids of the slots that both bodies have.</summary>
    public IReadOnlyList<string> SlotIds { get; }

    /// <summary>The choices of a sort, in the order in which they are offered. Those of wheelchairs name the chair's own slot.</summary>
    public IReadOnlyList<Garment> this[Wear sort] => m_Garments[sort];

    /// <summary>One choice by its name.</summary>
    public Garment this[Wear sort, string name] =>
        m_Garments[sort].Find(garment => garment.Name == name) ?? throw new ContentException($"There is no {sort} \"{name}\".");

    /// <summary>The one wardrobe of a book.</summary>
    public static Wardrobe Of(Book book) => book.Once(nameof(Wardrobe), () => new Wardrobe(book));

    /// <summary>A slot by its id.</summary>
    public SlotIdentifierInfo Slot(string id) =>
        id == "seat" || SlotIds.Contains(id) ? m_Shelves.Slot(id) : throw new ContentException($"No body has a slot \"{id}\".");

    /// <summary>The slots that only choices of some sorts ever fill.</summary>
    public List<SlotIdentifierInfo> SlotsOf(params Wear[] sorts) =>
    [
        .. sorts.SelectMany(sort => this[sort]).SelectMany(garment => garment.On(Small))
            .Where(filling => filling.Part is not null).Select(filling => filling.Slot).Distinct(),
    ];

    /// <summary>What a part is on a body: itself, unless it is cut for the other one.</summary>
    public PartInfo Counterpart(PartInfo part, PartInfo body) => m_Counterparts.GetValueOrDefault((part, body), part);

    private static string[] Words(string text) => text.Split(' ');

    private static ColorPaletteInfo Only(ColorSwatchInfo swatch) => Dyes.Palette($"only {swatch.Identifier}", swatch);

    private FriendBody Body(string name, bool isPiece) => new(name, m_Shelves, Dyes, Looks, isPiece);

    private PartInfo MakeBody(string name) =>
        m_Shelves.Part(name, () => Body(name, isPiece: false).Plain(Voice), () => Body(name, isPiece: true).Piece(Voice));

    private VoiceInfo MakeVoice(string throat) => m_Shelves.Once(throat, "Voices", () => new VoiceInfo
    {
        m_Identifier = throat,
        m_VoiceReplacements = [.. Looks.Speaking.Select(expression => new VoiceInfo.VoiceReplacement
        {
            m_FaceExpression = expression,
            m_Voiceovers = Expressions.Voiceovers(expression.Name, new(throat)),
        })],
    });

    private void StockHeads()
    {
        var (cloths, plain) = (Dyes.Cloths, Dyes.Cloth("tomato"));
        foreach (var name in Words("Round Arch Pear Square Seed Wide"))
            Add(Wear.Head, name, "head ears face", _ => m_Tailor.Head($"Head{name}"));

        Add(Wear.Skin, Garment.None, "skin", _ => []);
        foreach (var name in Words("Freckles Cheeks Birthmark Stripes Spots"))
            Add(Wear.Skin, name, "skin", _ => m_Tailor.Whole($"Skin{name}", "skin"));

        // Hair ties are honey: the hair step has no wheel for them.
        foreach (var name in Words("Crop Poms Locs Cloud Braids Bob Quiff Bun Sprout Waves"))
        {
            Add(Wear.Hair, name, "hair-",
                _ => m_Tailor.InGroups($"Hair{name}", "hair", group => group, Dyes.Cloth("honey"), Dyes.ClothMarkers(isTurned: true)));
        }

        Add(Wear.Eyewear, Garment.None, "eyewear-", _ => []);
        foreach (var name in Words("Round Flower Sun Patch"))
            Add(Wear.Eyewear, name, "eyewear-", _ => m_Tailor.InGroups($"Eyewear{name}", "eyewear", group => group, plain), cloths);

        // A hood hides covering and hat, so choosing one of these, or none, takes it off.
        Add(Wear.Covering, Garment.None, "covering- hood-", _ => []);
        foreach (var name in Words("Headscarf Turban Sunhood Bandana"))
            Add(Wear.Covering, name, "covering- hood-",
                _ => m_Tailor.InGroups($"Covering{name}", "covering", group => group, plain), cloths);

        Add(Wear.Hat, Garment.None, "hat hood-", _ => []);
        foreach (var (name, kind) in s_Hats)
            Add(Wear.Hat, name, "hat hood-", _ => m_Tailor.Hat($"Hat{name}", kind), name == "Cat" ? Only(Dyes.LikeHair) : null);
    }

    private void StockBodies()
    {
        foreach (var name in Words("Cape Shirt Dungarees Dress Raincoat Jumper Pyjamas Sports Coat Smock"))
        {
            Add(Wear.Clothing, name, "wear- costume-",
                size => m_Tailor.InGroups($"Clothing{name}{size}", "wear", group => $"wear-{group}", Dyes.Cloth("tomato")), Dyes.Cloths);
        }

        Add(Wear.Footwear, Garment.None, "shoe- shoes-", _ => []);
        foreach (var (name, swatch) in Dyed("Sneakers tomato, Wellies honey, Skates blue, Slippers rose, Boots plum, Sandals lagoon rose"))
        {
            Add(Wear.Footwear, name, "shoe- shoes-",
                _ => m_Tailor.InGroups($"Footwear{name}", "shoes", group => group.Replace("leg", "shoe"), swatch), Only(swatch));
        }

        StockAccessories(Wear.Accessory, "accessory-back accessory-neck", "Wings rose, Scarf tomato honey, Medal blue, Satchel lagoon");
        StockAccessories(Wear.HandAccessory, "accessory-hand", "Balloon tomato, Kite tomato honey, Flower rose, Snail plum");

        Add(Wear.Costume, Garment.None, "costume- hood-", _ => []);
        foreach (var (name, color) in new[] { ("Bee", "honey"), ("Rocket", "blue"), ("Mushroom", "tomato"), ("Snowman", "lagoon") })
            StockCostume(name, color);

        var seat = Slot("seat");
        m_Garments[Wear.Wheelchair] = [new(Garment.None, _ => [new(seat, null)])];
        foreach (var (name, kind) in s_Wheelchairs)
        {
            var chair = m_Tailor.Wheelchair($"Wheelchair{name}", kind);
            m_Garments[Wear.Wheelchair].Add(new(name, _ => [new(seat, chair)], Dyes.Chairs));
        }
    }

    private void StockAccessories(Wear sort, string slots, string choices)
    {
        Add(sort, Garment.None, slots, _ => []);
        foreach (var (name, swatch) in Dyed(choices))
            Add(sort, name, slots,
                _ => m_Tailor.Whole($"Accessory{name}", $"accessory-{Art($"Accessory{name}").Text("at")}", swatch), Only(swatch));
    }

    // A costume is drawn in its real colours. Its main one serves as marker, and begins its palette.
    private void StockCostume(string name, string color)
    {
        var (palette, markers) = (Dyes.Costume(name, color), Dyes.Shades("cloth", color));
        var swatch = palette.Swatches![0]!;
        var hood = m_Tailor.InGroups($"Costume{name}Head", "hood", group => group.Replace("covering", "hood"), swatch, markers);
        Add(Wear.Costume, name, "costume- hood-", size =>
            new(hood.Concat(m_Tailor.InGroups($"Costume{name}{size}", "costume", group => $"costume-{group}", swatch, markers))), palette);
        Add(Wear.Costume, name + HoodOnly, "costume- hood-", _ => hood, palette);
    }

    /// <summary>Reads a list like "Sneakers tomato, Sandals lagoon rose": names, each with its cloth and perhaps another trim.</summary>
    private IEnumerable<(string Name, ColorSwatchInfo Swatch)> Dyed(string choices) =>
        choices.Split(", ").Select(Words).Select(words => (words[0], Dyes.Cloth(words[1], words.ElementAtOrDefault(2))));

    /// <param name="sort">Where it is offered.</param>
    /// <param name="name">What it is called there.</param>
    /// <param name="slots">The slots that it fills or empties; a word that ends in "-" stands for all that begin so.</param>
    /// <param name="cut">Its parts for a body, "Small" or "Tall".</param>
    /// <param name="palette">Its colours.</param>
    private void Add(Wear sort, string name, string slots, Func<string, Cut> cut, ColorPaletteInfo? palette = null)
    {
        var ids = SlotIds
            .Where(id => Words(slots).Any(word => word[^1] == '-' ? id.StartsWith(word, StringComparison.Ordinal) : id == word))
            .ToList();
        var (small, tall) = (cut("Small"), cut("Tall"));
        if (small.Keys.Except(ids).FirstOrDefault() is { } stray) throw new ContentException($"{sort} {name} has no slot \"{stray}\".");
        foreach (var (slot, part) in small) (m_Counterparts[(part, Tall)], m_Counterparts[(tall[slot], Small)]) = (tall[slot], part);

        m_Garments.TryAdd(sort, []);
        m_Garments[sort].Add(new(name, body => Fillings(body == Tall ? tall : small), palette));

        List<Garment.Filling> Fillings(Cut parts) => ids.ConvertAll(id => new Garment.Filling(Slot(id), parts.GetValueOrDefault(id)));
    }
}
