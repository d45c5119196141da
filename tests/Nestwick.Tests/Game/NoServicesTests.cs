using System.IO;
using VantoApp.ContentDownloader;
using VantoApp.Project;

namespace Tests.Game;

public sealed class NoServicesTests : RoadTest
{
    [Fact]
    public void Without_settings_nothing_is_sent_or_noted_from_start_to_play_to_quit()
    {
        var witness = new SceneObject("Witness").Add<Witness>();
        witness.Object.KeepAcrossScenes();
        StartAndSkipIntro();
        Enter();
        Host.Press(new Vector2(640f, 150f)).DragTo(new(400f, 400f), 15).Release();
        Host.Step(5 * 60);
        Host.Minimise();
        Host.Restore();
        GoHome();

        var school = ContentDownloader.Instance!.GetContentDownloadItem(ProjectInfo.Instance!.ContentInfo[0]);
        Assert.Equal((ContentDownloadState.Complete, false), (school.State, school.IsRemovable));
        Assert.Empty(Directory.GetFiles(AppFolders.Shared).Concat(Directory.GetFiles(AppFolders.Data, "analytics*")));
        Host.Dispose();
        Assert.Equal(0, witness.SentAtTheEnd);
    }

    private sealed class Witness : Component
    {
        public int? SentAtTheEnd { get; private set; }

        protected override void OnDestroyed() => SentAtTheEnd = WebCall.SentCount;
    }
}
