/*
 * Compares flat-coloured SVG features that are easy to get wrong, such as fill rules, joins,
 * dashes, clips and references, with the output of rsvg-convert. A case name picks a body from the
 * table; the desk draws it onto a scene object once, and that drawing is photographed at three
 * zooms. At each zoom the reference is rendered anew from the same body, and pixels that its
 * neighbourhood does not explain fail the test.
 */
using System.Threading.Tasks;

namespace Tests.Drawings;

public sealed class TrickyFileTests : DeskTest
{
    /// <summary>
    /// One line that crosses itself into a five-pointed star. It winds twice round the middle, so
    /// the nonzero rule fills the middle while even-odd leaves it open; the same path therefore
    /// tests both rules.
    /// </summary>
    private const string Star = "M50 5 76 90 6 36 94 36 24 90Z";
    /// <summary>
    /// Holds attributes and not a whole element, so that an entry can add its own join, cap or
    /// limit. Without a stroke-linejoin the SVG default applies, which is a mitre.
    /// </summary>
    private const string Zigzag = "d='M12 80 30 20 50 70 70 25 88 60' fill='none' stroke='navy' stroke-width='9'";

    /// <summary>
    /// The keys become the names of the test cases, so a new entry is a new case. Bodies are
    /// written for a page of 100 by 100 units. Some refer to an id that is defined further down,
    /// like the clip path b and the symbol s, so the order of definition is tested as well.
    /// </summary>
    private static readonly Dictionary<string, string> s_Flat = new()
    {
        ["holes"] = "<path d='M5 5H95V95H5Z M20 20V80H80V20Z M35 35H65V65H35Z M40 40H60V60H40Z'/>",
        ["holes, even-odd"] = "<path fill-rule='evenodd' d='M5 5H95V95H5Z M20 20H80V80H20Z M50 30Q90 50 50 70Q10 50 50 30Z'/>",
        ["self-crossing"] = $"<path d='{Star}'/>",
        ["self-crossing, even-odd"] = $"<path fill-rule='evenodd' d='{Star}'/>",
        ["looping curves"] = "<path d='M10 80C140 0 -40 0 90 80S60 99 50 80Q40 60 30 80T10 80'/>",
        ["arcs"] = "<path d='M10 30a18 12 30 1 0 25 0z M60 30a18 12 -50 1 1 22 9z M10 75a2 3 0 0 1 30 0z M55 70A20 20 0 0 0 90 75z'/>",
        ["basic shapes"] = "<rect x='5' y='5' width='40' height='30' rx='12' ry='6'/><ellipse cx='72' cy='22' rx='22' ry='12' fill='teal'/>"
            + "<polygon points='5,90 25,50 45,90' fill='red'/>"
            + "<polyline points='55,90 75,50 95,90' fill='gold' stroke='blue' stroke-width='4'/>",
        ["transforms"] = "<g transform='rotate(20 50 50) skewX(15)'><rect transform='matrix(1 .2 0 -1 10 60)' width='40' height='40'/></g>",
        ["mitred joins"] = $"<path {Zigzag} stroke-linecap='square'/>",
        ["mitres over their limit"] = $"<path {Zigzag} stroke-miterlimit='2'/>",
        ["round joins"] = $"<path {Zigzag} stroke-linejoin='round' stroke-linecap='round'/>",
        ["bevelled joins"] = $"<path {Zigzag} stroke-linejoin='bevel'/>",
        ["closed strokes"] = "<g fill='gold' stroke='navy' stroke-width='6'><rect x='8' y='8' width='40' height='30'/>"
            + "<circle cx='65' cy='70' r='22'/></g>",
        ["a stroke that crosses itself"] = "<path d='M10 80C140 0 -40 0 90 80' fill='none' stroke='navy' stroke-width='7'/>",
        ["dashes"] = "<g fill='none' stroke='navy' stroke-width='5'><path d='M5 15H95' stroke-dasharray='12 4 3' stroke-dashoffset='5'/>"
            + "<path d='M8 50Q50 10 92 50' stroke-dasharray='9 11' stroke-linecap='round'/>"
            + "<path d='M10 62H60V90H10Z' stroke-dasharray='20 9'/></g>",
        ["opacity"] = "<circle cx='40' cy='40' r='30' fill='red'/>"
            + "<g opacity='.5'><circle cx='60' cy='60' r='30' fill='blue' fill-opacity='.8'/></g>"
            + "<path d='M5 90 90 10' stroke='green' stroke-width='8' stroke-opacity='.5'/>",
        ["clip paths"] = $"<clipPath id='a'><path d='{Star}'/></clipPath>"
            + "<g clip-path='url(#a)'><rect width='100' height='100' fill='gold'/>"
            + "<circle r='30' transform='translate(50 50)' clip-path='url(#b)'/></g>"
            + "<clipPath id='b' clipPathUnits='objectBoundingBox'><rect width='.5' height='1'/></clipPath>",
        ["a mask"] = "<mask id='m'><circle cx='50' cy='50' r='40' fill='white'/></mask><rect width='70' height='70' mask='url(#m)'/>",
        ["use"] = "<defs><g id='a'><circle r='12'/><rect width='16' height='16' fill='teal'/></g></defs>"
            + "<use xlink:href='#a' x='20' y='20' fill='red'/>"
            + "<use xlink:href='#s' x='45' y='40' width='50' height='40' fill='blue' stroke='gold' stroke-width='3'/>"
            + "<symbol id='s' viewBox='-20 -20 40 40'><use xlink:href='#a'/></symbol>",
        ["style sheets"] = "<style>rect { fill: teal } .a { fill: red; stroke: navy; stroke-width: 4 } #b { fill: gold }</style>"
            + "<rect x='8' y='8' width='30' height='30' fill='red'/><circle class='a' cx='70' cy='25' r='18'/>"
            + "<circle id='b' class='a' cx='25' cy='70' r='18'/><circle class='a' style='stroke: none' cx='70' cy='70' r='18'/>",
        ["patterns"] = "<pattern id='p' x='3' width='20' height='16' patternUnits='userSpaceOnUse' patternTransform='scale(1 1.5)'>"
            + "<circle cx='4' cy='8' r='6'/></pattern>"
            + "<pattern id='q' width='.5' height='25%' patternContentUnits='objectBoundingBox'>"
            + "<rect width='.25' height='.125' fill='red'/></pattern>"
            + "<circle cx='35' cy='35' r='30' fill='url(#p)' stroke='teal' stroke-width='3'/>"
            + "<rect x='56' y='56' width='40' height='40' fill='url(#q)'/>",
    };

    /// <summary>
    /// The page in scene units, at 72 SVG units to one. SVG counts downwards from the top left
    /// corner and the scene upwards, so the page hangs below the origin: it reaches from y = -1.389
    /// to 0.
    /// </summary>
    private static readonly Rect s_Area = new(0f, -100f / 72f, 100f / 72f, 100f / 72f);

    public static TheoryData<string> FlatFiles => [.. s_Flat.Keys];

    [RsvgTheory]
    [MemberData(nameof(FlatFiles))]
    public async Task A_tricky_file_looks_as_in_another_renderer(string name)
    {
        // Drawn once, outside the loop, so the same meshes have to hold at all three zooms. A
        // curve with too few corners may pass at 1x and show its facets at 4x.
        Draw("Tricky", s_Flat[name]).ShowOn(new SceneObject("Tricky"));

        foreach (var zoom in (int[])[1, 2, 4])
        {
            // The reference is rendered on another thread while the picture is taken, and is
            // awaited only in the comparison. Both must come out at 100 times the zoom in pixels,
            // or the size check fails.
            var reference = Rsvg.Render(Rsvg.Document(s_Flat[name], new Vector2(100f), zoom), Rgba32.White);
            var picture = PictureOf(s_Area, zoom, Rgba.White);

            // The slack is per channel and wide, since edges are smoothed differently. Where the
            // nine reference pixels run from 100 to 150, values from 52 to 198 pass.
            Assert.Empty(Rsvg.Strays(picture, await reference, slack: 48).Select(pixel => $"{pixel} at {zoom}x"));
        }
    }
}
