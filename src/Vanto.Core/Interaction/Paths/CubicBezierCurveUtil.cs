using VantoUtils;

namespace VantoPaths;

/// <summary>Searches one cubic segment for the place nearest to a point, by halving; it may settle on a local minimum.</summary>
public static class CubicBezierCurveUtil
{
    /// <summary>The parameter of that place, from 0 to 1, to within a positive threshold.</summary>
    public static float GetClosestParam(Vector3 pos, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float paramThreshold) =>
        GetClosestParamRec(pos, p0, p1, p2, p3, 0f, 1f, paramThreshold);

    /// <summary>The parameter of that place between two others, to within a positive threshold.</summary>
    public static float GetClosestParamRec(
        Vector3 pos, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float beginT, float endT, float thresholdT)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(thresholdT);
        var mid = (beginT + endT) / 2f;

        // A threshold can be finer than floats are; then the halving has to stop when it no longer narrows anything.
        if (endT - beginT < thresholdT || !(beginT < mid && mid < endT)) return mid;
        return GapAt((beginT + mid) / 2f) < GapAt((mid + endT) / 2f)
            ? GetClosestParamRec(pos, p0, p1, p2, p3, beginT, mid, thresholdT)
            : GetClosestParamRec(pos, p0, p1, p2, p3, mid, endT, thresholdT);

        float GapAt(float t) => Vector3.DistanceSquared(pos, MathUtil.Bezier(p0, p1, p2, p3, t));
    }
}
