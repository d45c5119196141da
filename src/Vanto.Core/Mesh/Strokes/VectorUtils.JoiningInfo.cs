namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>A corner of a stroke, where one curve ends and the next one starts; "positive" is the side of the normal.</summary>
    public sealed class JoiningInfo
    {
        /// <summary>The corner on the centre line.</summary>
        public Vector2 JoinPos;

        /// <summary>The directions of the ending and of the starting curve.</summary>
        public Vector2 TanAtEnd, TanAtStart;

        /// <summary>The normals of the ending and of the starting curve.</summary>
        public Vector2 NormAtEnd, NormAtStart;

        /// <summary>Where the two edges of the starting curve's line begin.</summary>
        public Vector2 PosThicknessStart, NegThicknessStart;

        /// <summary>Where the two edges of the ending curve's line stop.</summary>
        public Vector2 PosThicknessEnd, NegThicknessEnd;

        /// <summary>Where the edges of either side would meet if they ran straight on.</summary>
        public Vector2 PosThicknessClosingPoint, NegThicknessClosingPoint;

        /// <summary>Whether the positive side is the outer one.</summary>
        public bool RoundPosThickness;

        /// <summary>Whether the line runs straight on or straight back, and so has no corner.</summary>
        public bool SimpleJoin;

        /// <summary>Where the inner edges cross.</summary>
        public Vector2 InnerCornerVertex;

        /// <summary>How far along the ending curve the inner edge is folded from, and along the starting one up to.</summary>
        public float InnerCornerDistToEnd, InnerCornerDistFromStart;

        /// <summary>Whether the inner edges are folded onto their crossing; those of short or bent curves overlap.</summary>
        public bool FoldsInnerSide;

        internal (Vector2 Positive, Vector2 Negative) Fold(Vector2 positive, Vector2 negative) =>
            !FoldsInnerSide ? (positive, negative) : RoundPosThickness ? (positive, InnerCornerVertex) : (InnerCornerVertex, negative);
    }
}
