using VantoKinlo.Creator.Views.Controls;
using VantoTouch;
using static Nestwick.Studio.RoomParts;

namespace Nestwick.Studio;

/// <summary>The templates of tiles that are a drawing, and not a character.</summary>
internal static class Tiles
{
    /// <summary>A tile that shows a drawing of the dressing room, such as "TileBoots".</summary>
    public static SceneObject Flat(string drawing) => Shown(Dressing(drawing)).Build();

    /// <summary>The tile of a voice, such as "Tiny".</summary>
    public static SceneObject Voice(string voice)
    {
        var animal = Dressing($"Voice{voice}");
        return Shown(animal)
            .Touchable(null, IconPriority, 190f, 206f)
            .With<TouchAreaObserver>()
            .With<VoiceIcon>(icon => icon.m_Colour = Rgba.Parse(animal.Text("colour")))
            .Build();
    }
}
