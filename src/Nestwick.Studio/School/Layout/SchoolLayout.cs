using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nestwick.Studio;

/// <summary>Where everything stands in the school, as content/school/school.json has it: in drawing units, with y downwards.</summary>
/// <param name="Floor">The y of the line on which loose things come to rest.</param>
/// <param name="Sky">The drawing that stands still behind everything.</param>
/// <param name="Backdrops">The endless drawings between the sky and the rooms, farthest first.</param>
/// <param name="Outdoors">The room that the backdrops are centred on.</param>
/// <param name="WindowParallax">The share of the pan that the views through the windows stay behind.</param>
/// <param name="Stagings">The ways to begin.</param>
/// <param name="Friends">Where each of the child's own characters stands at the start.</param>
/// <param name="Stock">How many there are of each kind, and where they may go.</param>
/// <param name="Rooms">The rooms from left to right.</param>
internal sealed record SchoolLayout(
    float Floor, string Sky, BackdropLayout[] Backdrops, string Outdoors, float WindowParallax, StagingLayout[] Stagings,
    GuestLayout[] Friends, StockLayout Stock, RoomLayout[] Rooms)
{
    private static readonly JsonSerializerOptions s_Strict = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>The scene x of the school's left end; the first room's middle is at 0.</summary>
    public float Left => Scene(-Rooms[0].Width / 2f);

    /// <summary>The scene x of its right end.</summary>
    public float Right => Left + Scene(Rooms.Sum(room => room.Width));

    /// <summary>Reads the game's own layout.</summary>
    /// <exception cref="ContentException">The file has a word that means nothing here, or lacks one.</exception>
    public static SchoolLayout Read()
    {
        var file = BuildNotes.Get("SchoolFile");
        try
        {
            return JsonSerializer.Deserialize<SchoolLayout>(File.ReadAllText(file), s_Strict) ?? throw new JsonException("It is empty.");
        }
        catch (JsonException error)
        {
            throw new ContentException($"{file}({error.LineNumber + 1}): {error.Message}");
        }
    }

    /// <summary>A length of the layout in scene units.</summary>
    public static float Scene(float length) => length / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>A point of the layout in scene units, with y up.</summary>
    public static Vector2 Scene(float x, float y) => new(Scene(x), -Scene(y));

    /// <summary>The scene x of a room's middle.</summary>
    public float MiddleOf(RoomLayout room) =>
        Left + Scene(Rooms.TakeWhile(other => other != room).Sum(other => other.Width) + room.Width / 2f);

    /// <inheritdoc cref="MiddleOf(RoomLayout)"/>
    public float MiddleOf(string name) =>
        MiddleOf(Array.Find(Rooms, room => room.Name == name) ?? throw new ContentException($"The school has no room \"{name}\"."));
}

/// <summary>A drawing that repeats sideways and stays behind the pan by a share of it.</summary>
internal sealed record BackdropLayout(string Art, float Parallax);

/// <summary>A place on the floor of a room, some way from its middle.</summary>
internal sealed record GuestLayout(string Room, float X);

/// <summary>A way to begin: the view glides to a room, some way from its middle.</summary>
internal sealed record StagingLayout(string Name, string Room, float X = 0f);
