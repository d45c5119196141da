using System.Runtime.CompilerServices;

namespace VantoVectorGraphics;

/// <summary>A <see cref="Matrix2D"/> wide enough to map the integer points of polygons without losing digits.</summary>
public struct Matrix2DDouble : IEquatable<Matrix2DDouble>
{
    /// <summary>The elements by row and column; the last column is the translation.</summary>
    public double m00, m10, m01, m11, m02, m12;

    /// <summary>Makes a matrix from where it sends the two axes and the origin.</summary>
    public Matrix2DDouble(Vector2Double column0, Vector2Double column1, Vector2Double column2)
    {
        m00 = column0.x;
        m10 = column0.y;
        m01 = column1.x;
        m11 = column1.y;
        m02 = column2.x;
        m12 = column2.y;
    }

    /// <summary>Makes a matrix from single-precision columns.</summary>
    public Matrix2DDouble(Vector2 column0, Vector2 column1, Vector2 column2)
        : this(new Vector2Double(column0.X, column0.Y), new(column1.X, column1.Y), new(column2.X, column2.Y)) { }

    /// <summary>The matrix that sends everything to the origin.</summary>
    public static Matrix2DDouble zero => default;

    /// <summary>The matrix that changes nothing.</summary>
    public static Matrix2DDouble identity => new() { m00 = 1, m11 = 1 };

    /// <summary>An element, counted column by column.</summary>
    public double this[int index]
    {
        readonly get => Element(ref Unsafe.AsRef(in this), index);
        set => Element(ref this, index) = value;
    }

    /// <summary>An element by row and column.</summary>
    public double this[int row, int column]
    {
        readonly get => this[row + 2 * column];
        set => this[row + 2 * column] = value;
    }

    /// <summary>Widens every element.</summary>
    public static implicit operator Matrix2DDouble(Matrix2D matrix) => new(matrix.GetColumn(0), matrix.GetColumn(1), matrix.GetColumn(2));

    /// <summary>Maps a point.</summary>
    public static Vector2Double operator *(Matrix2DDouble matrix, Vector2Double point) => matrix.MultiplyPoint(point);

    /// <summary>The mapping that applies the right matrix first, then the left.</summary>
    public static Matrix2DDouble operator *(Matrix2DDouble lhs, Matrix2DDouble rhs) =>
        new(lhs.MultiplyVector(rhs.GetColumn(0)), lhs.MultiplyVector(rhs.GetColumn(1)), lhs.MultiplyPoint(rhs.GetColumn(2)));

    /// <summary>Whether two matrices differ by no more than rounding explains; <see cref="Equals(Matrix2DDouble)"/> is exact.</summary>
    public static bool operator ==(Matrix2DDouble lhs, Matrix2DDouble rhs) =>
        lhs.GetColumn(0) == rhs.GetColumn(0) && lhs.GetColumn(1) == rhs.GetColumn(1) && lhs.GetColumn(2) == rhs.GetColumn(2);

    /// <summary>Whether two matrices differ by more than rounding explains.</summary>
    public static bool operator !=(Matrix2DDouble lhs, Matrix2DDouble rhs) => !(lhs == rhs);

    /// <summary>Stretches along the axes.</summary>
    public static Matrix2DDouble Scale(Vector2Double vector) => new() { m00 = vector.x, m11 = vector.y };

    /// <summary>Moves without turning.</summary>
    public static Matrix2DDouble Translate(Vector2Double vector) => identity with { m02 = vector.x, m12 = vector.y };

    /// <summary>Turns clockwise, seen with y up.</summary>
    public static Matrix2DDouble RotateLH(float angleRadians)
    {
        var (sin, cos) = Math.SinCos(angleRadians);
        return new() { m00 = cos, m10 = -sin, m01 = sin, m11 = cos };
    }

    /// <summary>Turns counter-clockwise, seen with y up.</summary>
    public static Matrix2DDouble RotateRH(float angleRadians) => RotateLH(-angleRadians);

    /// <summary>Slants the y axis towards x.</summary>
    public static Matrix2DDouble SkewX(float angleRadians) => identity with { m01 = Math.Tan(angleRadians) };

    /// <summary>Slants the x axis towards y.</summary>
    public static Matrix2DDouble SkewY(float angleRadians) => identity with { m10 = Math.Tan(angleRadians) };

    /// <summary>One of the three columns.</summary>
    public readonly Vector2Double GetColumn(int index) => index switch
    {
        0 => new(m00, m10),
        1 => new(m01, m11),
        2 => new(m02, m12),
        _ => throw new IndexOutOfRangeException("Invalid column index!"),
    };

    /// <summary>Replaces one of the three columns.</summary>
    public void SetColumn(int index, Vector2Double column) => (this[0, index], this[1, index]) = (column.x, column.y);

    /// <summary>Maps a position.</summary>
    public readonly Vector2Double MultiplyPoint(Vector2Double p) => new(m00 * p.x + m01 * p.y + m02, m10 * p.x + m11 * p.y + m12);

    /// <summary>Maps a direction, which no translation affects.</summary>
    public readonly Vector2Double MultiplyVector(Vector2Double v) => new(m00 * v.x + m01 * v.y, m10 * v.x + m11 * v.y);

    /// <summary>The mapping that undoes this one, or <see cref="zero"/> when none can.</summary>
    public readonly Matrix2DDouble Inverse()
    {
        var determinant = m00 * m11 - m01 * m10;
        if (determinant == 0) return zero;

        var r = 1 / determinant;
        var inverse = new Matrix2DDouble { m00 = r * m11, m10 = -r * m10, m01 = -r * m01, m11 = r * m00 };
        inverse.SetColumn(2, -inverse.MultiplyVector(GetColumn(2)));
        return inverse;
    }

    public readonly bool Equals(Matrix2DDouble other) =>
        (m00, m10, m01, m11, m02, m12).Equals((other.m00, other.m10, other.m01, other.m11, other.m02, other.m12));

    public override readonly bool Equals(object? other) => other is Matrix2DDouble matrix && Equals(matrix);

    public override readonly int GetHashCode() =>
        GetColumn(0).GetHashCode() ^ (GetColumn(1).GetHashCode() << 2) ^ (GetColumn(2).GetHashCode() >> 2);

    public override readonly string ToString() => ToString("F5");

    /// <summary>The two rows, a line each, with the numbers in a given format.</summary>
    public readonly string ToString(string format) =>
        $"{m00.ToString(format)}\t{m01.ToString(format)}\t{m02.ToString(format)}\n" +
        $"{m10.ToString(format)}\t{m11.ToString(format)}\t{m12.ToString(format)}\n";

    private static ref double Element(ref Matrix2DDouble matrix, int index)
    {
        if (index is < 0 or > 5) throw new IndexOutOfRangeException("Invalid matrix index!");
        return ref Unsafe.Add(ref matrix.m00, index);
    }
}
