namespace VantoPlayset.Utils;

/// <summary>Finds places on a cubic curve.</summary>
public static class CubicBezierCurveUtil
{
    /// <summary>The parameter, from 0 to 1, of the curve's point that is closest to a position.</summary>
    public static float GetClosestParam(Vector3 pos, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float paramThreshold = 0.000001f) =>
        VantoPaths.CubicBezierCurveUtil.GetClosestParam(pos, p0, p1, p2, p3, paramThreshold);
}
