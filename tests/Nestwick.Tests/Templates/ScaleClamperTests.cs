/*
 * Checks that ScaleClamper, run by its rig's update, replaces a part's scale with one inside the
 * given ranges.
 */
using Nestwick;
using VantoPlayset.Rigs;

namespace Tests.Templates;

public sealed class ScaleClamperTests : GameTest
{
    [Theory]
    [InlineData(0.8f, 3f, 0.8f, 1.5f)]
    [InlineData(2f, 1.2f, 1f, 1.2f)]
    [InlineData(2f, 0.1f, 1f, 0.5f)]
    public void Only_the_vertical_stretch_survives_and_only_within_its_range(float widest, float stretch, float width, float height)
    {
        var rig = new SceneObject("rig").Add<RigDriver>();
        var part = new SceneObject("part");
        part.Author<ScaleClamper>(it =>
        {
            (it.m_RigDriver, it.m_Transform) = (rig, part.Transform);
            (it.m_HorizontalRange, it.m_VerticalRange) = (new(0.5f, widest), new(0.5f, 1.5f));
        });
        // The 0.6 and the 4 are dropped. Width becomes 1 held within its range, so 0.8 if that is
        // the widest, and a stretch of 3 is cut to 1.5.
        part.Transform.LocalScale = new(0.6f, stretch, 4f);

        rig.UpdateRig();

        Assert.Equal(new(width, height, 1f), part.Transform.LocalScale);
    }
}
