using Nestwick.Studio;
using VantoKinlo;
using VantoKinlo.Playset;
using VantoKinlo.Storage;
using VantoPlayset.Pieces;
using static VantoKinlo.KinloCharacterDefinition;

namespace Tests.Friends;

/// <summary>Makes records of friends from the game's own wardrobe, as the creator would.</summary>
internal static class Friend
{
    public static Wardrobe Wardrobe => field ??= Wardrobe.Of(new Book());

    /// <summary>Both bodies, a costume whose hood hides a hat, the longest cape, a wheelchair, hats, and five voices.</summary>
    public static KinloCharacterDefinition[] Five =>
    [
        Dressed("Small peach copper Tiny", "Head Round, Hair Bun, Clothing Dress 1, Footwear Wellies, Hat Cat"),
        Dressed("Tall umber raven Big", "Head Square, Hair Locs, Clothing Cape 3, Footwear Boots, Eyewear Round 0, HandAccessory Balloon"),
        Dressed("Small fern rose Bird", "Head Pear, Hair Bob, Clothing Shirt 0, Hat Crown, Costume Bee 0"),
        Dressed("Tall caramel straw Middle",
            "Head Seed, Hair Braids, Clothing Jumper 4, Footwear Sneakers, Hat Wizard, Wheelchair Racer 2"),
        Dressed("Small lilac silver Deep", "Head Wide, Hair Waves, Skin Freckles, Clothing Cape 7, Covering Turban 5, Accessory Wings"),
    ];

    /// <param name="who">Body, skin, hair colour and voice.</param>
    /// <param name="choices">Each a sort and a name, and perhaps the index of a colour. A wheelchair comes last.</param>
    public static KinloCharacterDefinition Dressed(string who, string choices)
    {
        var words = who.Split(' ');
        var record = KinloCharacterDefinitionUtil.CreateEmptyRigDefinition($"Body{words[0]}", null);
        record.Properties = new() { ["skin"] = $"skin.{words[1]}", ["hair"] = $"hair.{words[2]}", ["voice"] = words[3] };
        foreach (var choice in choices.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(choice => choice.Split(' ')))
        {
            var sort = Enum.Parse<Wear>(choice[0]);
            record.PutOn(sort, Wardrobe[sort, choice[1]], choice.Length > 2 ? int.Parse(choice[2]) : 0);
        }
        return record;
    }

    public static KinloCharacterDefinition Any(Random dice)
    {
        var (skin, hair) = (Pick(Wardrobe.Dyes.Skins.Swatches!)!.Identifier![5..], Pick(Wardrobe.Dyes.Hairs.Swatches!)!.Identifier![5..]);
        var record = Dressed($"{Pick(["Small", "Tall"])} {skin} {hair} {Pick(Wardrobe.Voices).Identifier}", "");
        foreach (var sort in Enum.GetValues<Wear>())
        {
            if (sort is Wear.Head or Wear.Hair or Wear.Clothing or Wear.Footwear || dice.Next(4) == 0)
                record.PutOn(sort, Pick(Wardrobe[sort]), dice.Next(9));
        }
        return record;

        T Pick<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];
    }

    public static void PutOn(this KinloCharacterDefinition record, Wear sort, Garment garment, int color = 0)
    {
        var body = Wardrobe.Bodies.First(rig => KinloCharacterDefinitionUtil.FindPart(record, rig.Identifier) is not null);
        Dictionary<string, string?> colors = garment.Palette?.Swatches is { } swatches
            ? new() { ["colors"] = swatches[color % swatches.Count]!.Identifier }
            : [];
        var slots = garment.On(body).Select(filling => new KinloSlotDefinition
        {
            Identifier = filling.Slot.Identifier,
            Part = new() { Identifier = filling.Part?.Identifier, Properties = colors },
        }).ToList();
        if (sort == Wear.Wheelchair)
            KinloCharacterDefinitionUtil.MountPart(record, body.Identifier, slots[0].Part?.Identifier, slots[0].Identifier, colors);
        else KinloCharacterDefinitionUtil.UpdateDefinition(KinloCharacterDefinitionUtil.FindPart(record, body.Identifier), slots);
    }

    /// <summary>The lowest piece of the friend in a slot: its wheelchair, if it has one.</summary>
    public static Piece? Lowest(int slot) =>
        World.FindFirst<PlaysetKinloRoster>() is { } roster ? (Piece?)roster.GetPiece(roster.GetMemberSKUAt(slot)) : null;

    /// <summary>The friend itself, wherever it is.</summary>
    public static Piece InSchool(int slot)
    {
        var roster = World.FindFirst<PlaysetKinloRoster>()!;
        return roster.Transform.Root.Object.GetAllInChildren<Piece>(true).Single(piece => piece.SKU == roster.GetMemberSKUAt(slot));
    }

    /// <summary>Whether a piece is a friend, or its hat or wheelchair.</summary>
    public static bool Brought(Piece piece) => PlaysetKinloRoster.IsKinloSKU(piece.SKU);

    /// <summary>The kinds of a stack, from the bottom up.</summary>
    public static string StackOn(IPiece? piece) =>
        piece is null ? "" : $"{GameTypes.Find(piece.SKU)!.Name} {StackOn(PieceUtil.GetChild(piece))}".TrimEnd();

    public static void Store(params KinloCharacterDefinition?[] records)
    {
        foreach (var (slot, record) in records.Index().Where(each => each.Item is not null))
            KinloCharacterStorage.Save(new(slot, record), null);
    }
}
