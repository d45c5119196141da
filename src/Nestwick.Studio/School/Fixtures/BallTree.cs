namespace Nestwick.Studio.Fixtures;

/// <summary>The crown of the big tree, in which balls grow.</summary>
internal sealed class BallTree : Fixture
{
    protected override void Make()
    {
        Root.Holding(Places());
    }
}
