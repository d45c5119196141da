using System.Runtime.CompilerServices;

namespace VantoVectorGraphics;

/// <summary>An affine mapping of the plane: the transform of vector scenes.</summary>
public struct Matrix2D : IEquatable<Matrix2D>
{
    /// <summary>The elements by row and column; the last column is the translation.</summary>
    public float m00, m10, m01, m11, m02, m12;

    /// <summary>Makes a matrix from where it sends the two axes and the origin.</summary>
    public Matrix2D(Vector2 column0, Vector2 column1, Vector2 column2)
    {
        m00 = column0.X;
        m10 = column0.Y;
        m01 = column1.X;
        m11 = column1.Y;
        m02 = column2.X;
        m12 = column2.Y;
    }

    /// <summary>The matrix that sends everything to the origin.</summary>
    public static Matrix2D zero => default;

    /// <summary>The matrix that changes nothing.</summary>
    public static Matrix2D identity => new() { m00 = 1, m11 = 1 };

    /// <summary>An element, counted column by column.</summary>
    public float this[int index]
    {
        readonly get => Element(ref Unsafe.AsRef(in this), index);
        set => Element(ref this, index) = value;
    }

    /// <summary>An element by row and column.</summary>
    public float this[int row, int column]
    {
        readonly get => this[row + 2 * column];
        set => this[row + 2 * column] = value;
    }

    /// <summary>Maps a point.</summary>
    public static Vector2 operator *(Matrix2D matrix, Vector2 point) => matrix.MultiplyPoint(point);

    /// <summary>The mapping that applies the right matrix first, then the left.</summary>
    public static Matrix2D operator *(Matrix2D lhs, Matrix2D rhs) =>
        new(lhs.MultiplyVector(rhs.GetColumn(0)), lhs.MultiplyVector(rhs.GetColumn(1)), lhs.MultiplyPoint(rhs.GetColumn(2)));

    /// <summary>Whether two matrices differ by no more than rounding explains; <see cref="Equals(Matrix2D)"/> is exact.</summary>
    public static bool operator ==(Matrix2D lhs, Matrix2D rhs) =>
        lhs.GetColumn(0).IsNear(rhs.GetColumn(0)) && lhs.GetColumn(1).IsNear(rhs.GetColumn(1)) && lhs.GetColumn(2).IsNear(rhs.GetColumn(2));

    /// <summary>Whether two matrices differ by more than rounding explains.</summary>
    public static bool operator !=(Matrix2D lhs, Matrix2D rhs) => !(lhs == rhs);

    /// <summary>Stretches along the axes.</summary>
    public static Matrix2D Scale(Vector2 vector) => new() { m00 = vector.X, m11 = vector.Y };

    /// <summary>Moves without turning.</summary>
    public static Matrix2D Translate(Vector2 vector) => identity with { m02 = vector.X, m12 = vector.Y };

    /// <summary>Turns clockwise, seen with y up.</summary>
    public static Matrix2D RotateLH(float angleRadians)
    {
        var (sin, cos) = MathF.SinCos(angleRadians);
        return new() { m00 = cos, m10 = -sin, m01 = sin, m11 = cos };
    }

    /// <summary>Turns counter-clockwise, seen with y up.</summary>
    public static Matrix2D RotateRH(float angleRadians) => RotateLH(-angleRadians);

    /// <summary>Slants the y axis towards x.</summary>
    public static Matrix2D SkewX(float angleRadians) => identity with { m01 = MathF.Tan(angleRadians) };

    /// <summary>Slants the x axis towards y.</summary>
    public static Matrix2D SkewY(float angleRadians) => identity with { m10 = MathF.Tan(angleRadians) };

    /// <summary>One of the three columns.</summary>
    public readonly Vector2 GetColumn(int index) => index switch
    {
        0 => new(m00, m10),
        1 => new(m01, m11),
        2 => new(m02, m12),
        _ => throw new IndexOutOfRangeException("Invalid column index!"),
    };

    /// <summary>Replaces one of the three columns.</summary>
    public void SetColumn(int index, Vector2 column) => (this[0, index], this[1, index]) = (column.X, column.Y);

    /// <summary>One of the two rows.</summary>
    public readonly Vector3 GetRow(int index) => index switch
    {
        0 => new(m00, m01, m02),
        1 => new(m10, m11, m12),
        _ => throw new IndexOutOfRangeException("Invalid row index!"),
    };

    /// <summary>Replaces one of the two rows.</summary>
    public void SetRow(int index, Vector3 row)
    {
        this[index, 0] = row.X;
        this[index, 1] = row.Y;
        this[index, 2] = row.Z;
    }

    /// <summary>Maps a position.</summary>
    public readonly Vector2 MultiplyPoint(Vector2 p) => new(m00 * p.X + m01 * p.Y + m02, m10 * p.X + m11 * p.Y + m12);

    /// <summary>Maps a direction, which no translation affects.</summary>
    public readonly Vector2 MultiplyVector(Vector2 v) => new(m00 * v.X + m01 * v.Y, m10 * v.X + m11 * v.Y);

    /// <summary>The mapping that undoes this one, or <see cref="zero"/> when none can.</summary>
    public readonly Matrix2D Inverse()
    {
        var determinant = m00 * m11 - m01 * m10;
        if (Maths.Approximately(determinant, 0f)) return zero;

        var r = 1 / determinant;
        var inverse = new Matrix2D { m00 = r * m11, m10 = -r * m10, m01 = -r * m01, m11 = r * m00 };
        inverse.SetColumn(2, -inverse.MultiplyVector(GetColumn(2)));
        return inverse;
    }

    public readonly bool Equals(Matrix2D other) =>
        (m00, m10, m01, m11, m02, m12).Equals((other.m00, other.m10, other.m01, other.m11, other.m02, other.m12));

    public override readonly bool Equals(object? other) => other is Matrix2D matrix && Equals(matrix);

    public override readonly int GetHashCode() =>
        GetColumn(0).GetHashCode() ^ (GetColumn(1).GetHashCode() << 2) ^ (GetColumn(2).GetHashCode() >> 2);

    public override readonly string ToString() => ToString("F5");

    /// <summary>The two rows, a line each, with the numbers in a given format.</summary>
    public readonly string ToString(string format) =>
        $"{m00.ToString(format)}\t{m01.ToString(format)}\t{m02.ToString(format)}\n" +
        $"{m10.ToString(format)}\t{m11.ToString(format)}\t{m12.ToString(format)}\n";

    private static ref float Element(ref Matrix2D matrix, int index)
    {
        if (index is < 0 or > 5) throw new IndexOutOfRangeException("Invalid matrix index!");
        return ref Unsafe.Add(ref matrix.m00, index);
    }

    /// <summary>Takes the unit square onto a rectangle.</summary>
    internal static Matrix2D Spanning(Rect bounds) => Translate(bounds.Min) * Scale(bounds.Size);
}
