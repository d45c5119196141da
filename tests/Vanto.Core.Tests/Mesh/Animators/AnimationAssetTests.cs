/*
 * Checks the data side of mesh animations: looking up meshes, the version string, the bundle path,
 * named collections and marker angles. Apart from the marker, the assets come from Book, which
 * gives them no name.
 */
using VantoMesh;

namespace Tests.Animators;

public sealed class AnimationAssetTests : AnimatorTest
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(3, 0)]
    [InlineData(0, -1)]
    [InlineData(0, 2)]
    public void Outside_the_frames_and_layers_there_is_no_mesh(int frame, int layer) => Assert.Null(Book(3, 2).GetMesh(frame, layer));

    [Fact]
    public void Only_another_array_of_frames_clears_the_version()
    {
        var wave = Book(30, 2);
        wave.Name = "Wave";
        wave.ResetVersion();

        // The array is compared by reference: the same one keeps the version, and a copy with
        // equal contents clears it.
        wave.Frames = wave.Frames;
        Assert.Matches(@"^Wave_2_30_\d{14}$", wave.Version);

        wave.Frames = wave.Frames?.ToArray();
        Assert.Null(wave.Version);
    }

    [Fact]
    public void The_bundle_path_is_locked_by_its_first_use()
    {
        var (read, written) = (Book(), Book());
        // Reading fixes the path too, even when there is none yet.
        Assert.Null(read.AssetBundlePath);
        written.AssetBundlePath = "first";

        Assert.All([read, written], locked => Assert.Throws<InvalidOperationException>(() => locked.AssetBundlePath = "second"));
        Assert.Equal("first", written.AssetBundlePath);
    }

    [Fact]
    public void A_loaded_collection_has_no_gaps_or_repeats_and_a_name_means_its_first_bearer()
    {
        var (first, second) = (Book(), Book());

        var collection = new MeshAnimationCollection { m_Animations = [first, null, second, first] }.Copy();
        // Both books share one name, so only the first is listed. Clearing the dictionary that was
        // handed out must not lose the entry.
        collection.Dictionary.Clear();

        Assert.Equal([first, second], collection.Animations);
        Assert.Same(first, Assert.Single(collection.Dictionary).Value);
    }

    /// <summary>
    /// Both axes get the same skew, so -90 adds up to half a turn, while 45 and 135 add up to 90
    /// and 270. When flipped, the skew replaces the rotation of 7.
    /// </summary>
    [Theory]
    [InlineData(0f, false)]
    [InlineData(45f, false)]
    [InlineData(-90f, true)]
    [InlineData(135f, false)]
    public void A_marker_is_turned_over_by_about_half_a_turn_of_skew(float skew, bool isFlipped) => Assert.Equal(
        isFlipped ? new(180f, 0f, skew) : new Vector3(0f, 0f, 7f),
        new MarkerAnimationFrame { Rotation = 7f, Skew = new(skew) }.GetEulerAngles());
}
