using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The place on the easel, where a blank canvas becomes a picture that is not out yet.</summary>
internal static class EaselCanvas
{
    private const string Blank = "CanvasBlank";
    private const float PaintingSeconds = 0.7f;

    /// <summary>Lets a place paint.</summary>
    public static Sketch Painting(this Sketch place, Site school)
    {
        var pictures = PieceKinds.All.Select(kind => kind.Name).Where(name => name.StartsWith("Canvas", StringComparison.Ordinal));
        var splats = NamedEffects.Splat.Make(out var particles).At(Pixels(0f, -60f));
        return place.Holding(splats, Places.Kinds("Pictures", pictures.Except([Blank]), out var list))
            .With<SnappingForce>(force => force.m_ForceClamp = 0.05f)
            .With<PieceSKUMap>()
            .With<PieceSKUMapping>(it =>
            {
                it.m_InputSKU = PieceKinds.Get(Blank).Key;
                it.m_HasMultipleOutput = true;
                it.m_OutputList = list;
            })
            .With<MapPieceSpawner>()
            .With<MapPieceSpawnerDriver>(it =>
            {
                (it.m_Mass, it.m_SpringStiffness) = (1f, 0.1f);
                (it.m_SpringDamping, it.m_Delay) = (0.2f, PaintingSeconds);
                (it.m_InputAudio, it.m_OutputAudio) = (school.Sound("PaintSplat"), school.Sound("Magic"));
                it.m_Particles = particles;
            });
    }
}
