using VantoNavigation;

namespace Nestwick.Studio;

/// <summary>The templates of the two transitions.</summary>
internal static class Transitions
{
    /// <summary>What a closed wipe looks like: paper, under the tint that every wipe has.</summary>
    public static Rgba WipeColor => ShellParts.Paper * Rgba.Parse("#fefefe");

    /// <summary>A fade through the intro's ink, so brief that a child who skips the intro does not wait for the title.</summary>
    public static Sketch Fade() => Thing("Fade").With<FadeTransition>(fade =>
        (fade.Duration, fade.Material) = (0.15f, new(Shader.FlatColor) { Color = ShellParts.Ink }));

    /// <summary>Every way in or home takes four of these, so each is brief. The sounds are made to its length.</summary>
    public static Sketch CircleWipe()
    {
        // The wipe sets the tint itself, so the paper has to come from another property.
        var paper = new Material(Shader.TwoColors);
        paper.Properties.SetColor(ShaderProperty.Id("_BottomColor"), ShellParts.Paper);
        paper.Properties.SetColor(ShaderProperty.Id("_TopColor"), ShellParts.Paper);

        return Thing("CircleWipe")
            .Holding(
                Thing("Camera").With(out Camera camera),
                Thing("Fill").At(0f, 0f, 1f).OnLayer(SceneTransition.StandardLayer).As(out var fill)
                    .Now(item => MeshRenderer.AddTo(item, null, paper)))
            .With<CircleWipeTransition>(wipe =>
            {
                camera.Order = wipe.CameraDepth;
                camera.LayerMask = 1 << wipe.Layer;
                camera.Clear = CameraClear.Keep;
                camera.Far = 3f;
                wipe.m_CameraTransform = camera.Transform;
                wipe.m_FillTransform = fill.Transform;
                wipe.Focus = new(0.5f);
                (wipe.AudioClipIn, wipe.AudioClipOut) = (SoundDesk.Clip("TransitionIn"), SoundDesk.Clip("TransitionOut"));
                wipe.Duration = 0.3f;
            });
    }
}
