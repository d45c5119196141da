/*
 * Builds one flat mesh for the curve, laid out point by point: four corners of the strip to the
 * next point, if there is one, then a disc's centre and rim. BuildTriangles and UpdateMeshVertices
 * walk the points in this same order, and VertexCount sums it, so a change to the layout must
 * reach all three.
 */
namespace VantoPlayset.Bezier;

/// <summary>Draws a curve in one colour as straight pieces with a disc on every sample, so that its joints and ends stay round.</summary>
public sealed class KnobAndTubeBezierRenderer : BezierRenderer
{
    [Authored] internal int m_KnobVertCount;

    /// <summary>The number of corners on the rim of each disc, at least 1.</summary>
    public int KnobVertCount => Math.Max(1, m_KnobVertCount);

    /// <summary>
    /// Each point takes a centre, its rim and four strip corners, less four as the last point
    /// starts no strip: 12 rim corners and 3 points give 17 * 3 - 4 = 47.
    /// </summary>
    public override int VertexCount => (KnobVertCount + 5) * Math.Max(2, CurvePoints.Length) - 4;

    protected override int[] BuildTriangles()
    {
        List<int> indices = [];
        var s = 0;
        for (var i = 0; i < CurvePoints.Length; i++)
        {
            if (i < CurvePoints.Length - 1)
            {
                indices.AddRange(s, s + 1, s + 2, s + 2, s + 1, s + 3);
                s += 4;
            }

            // The remainder joins the last rim corner to the first, which closes the disc.
            for (var k = 0; k < KnobVertCount; k++) indices.AddRange(s + 1 + k, s, s + 1 + (k + 1) % KnobVertCount);
            s += KnobVertCount + 1;
        }

        return [.. indices];
    }

    protected override void UpdateMeshVertices()
    {
        if (MeshVertices is not { } vertices) return;

        // The last point keeps the side of the strip before it; a lone point uses this one.
        var (side, next) = (Vector3.UnitY, 0);
        for (var i = 0; i < CurvePoints.Length; i++)
        {
            var (point, radius) = (CurvePoints[i], HalfWidthAt(i));
            if (i < CurvePoints.Length - 1)
            {
                var (end, endRadius) = (CurvePoints[i + 1], HalfWidthAt(i + 1));
                side = RightOf((end - point).Normalized());
                vertices[next++] = point + side * radius;
                vertices[next++] = point - side * radius;
                vertices[next++] = end + side * endRadius;
                vertices[next++] = end - side * endRadius;
            }

            vertices[next++] = point;
            // Starting the rim at the side's angle puts its first corner on the strip's edge.
            var start = MathF.Atan2(side.Y, side.X);
            for (var k = 0; k < KnobVertCount; k++)
            {
                var (sin, cos) = MathF.SinCos(start + k * MathF.Tau / KnobVertCount);
                vertices[next++] = point + new Vector3(cos, sin, 0f) * radius;
            }
        }
    }

    protected override void UpdateMeshColours() => MeshColours.AsSpan().Fill(ColourAt(0));

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_KnobVertCount = 12;
    }
}
