namespace VantoPlayset.Rigs;

/// <summary>Puts an expression's meshes on a face while that is being authored; in a running scene it does nothing.</summary>
public sealed class FaceExpressionPreviewer : Component
{
    [Authored] internal Face? m_Face;
    [Authored] internal FaceExpression? m_Expression;

    /// <summary>The face that shows the expression.</summary>
    public Face? Face
    {
        get => m_Face.OrNull();
        set
        {
            m_Face = value;
            Preview();
        }
    }

    /// <summary>The expression that is shown.</summary>
    public FaceExpression? Expression
    {
        get => m_Expression.OrNull();
        set
        {
            m_Expression = value;
            Preview();
        }
    }

    private void Preview()
    {
        if (Object.Scene is not null || Face is not { } face || Expression is not { } expression) return;
        foreach (var part in face.Object.GetAllInChildren<FacePart>()) part.Mesh = expression.GetMesh(part.Key);
    }
}
