using VantoCore.Depth;
using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>Makes the objects of a face: a mouth, and two eyes whose pupils move.</summary>
internal static class FaceSketch
{
    private const float TransitionSeconds = 0.2f;

    // A white is round above, so a pupil that used all of its box would leave it at the corners.
    private static readonly Vector2 s_PupilRange = new(0.9f, 0.6f);

    /// <summary>A face that shows the resting expression. It stands between its eyes, measured as the expressions are.</summary>
    public static Sketch Make(Expressions looks, out Face face)
    {
        var sketch = Thing("Face").At(looks.Middle).With<Layer>()
            .With(out face, it => (it.m_Transition, it.m_TransitionDuration) = (looks.Blinking, TransitionSeconds))
            .Holding(Part("Mouth", FacePartKey.Mouth, out _), Eye("EyeLeft", looks.LeftEye), Eye("EyeRight", looks.RightEye));
        return sketch.With<FaceExpressionPreviewer>(preview => (preview.Face, preview.Expression) = (preview.Get<Face>(), looks.Resting));
    }

    private static Sketch Eye(string name, Vector2 middle) => Part(name, FacePartKey.Eye, out var white).At(middle).With<Layer>()
        .Holding(Thing("Gaze").With<Layer>().Scaled(s_PupilRange.X, s_PupilRange.Y)
            .Holding(Part("Pupil", FacePartKey.Pupil, out var pupil).Scaled(1f / s_PupilRange.X, 1f / s_PupilRange.Y)))
        .With<Eye>(eye => (eye.m_Shape, eye.m_Pupil) = (white, pupil));

    private static Sketch Part(string name, FacePartKey key, out FacePart part) =>
        Thing(name).Now(item => MeshRenderer.AddTo(item, null)).With(out part, it => it.m_Key = key);
}
