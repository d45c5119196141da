/*
 * Checks what saving a moment leaves on disk: the document's exact text, the files beside it, and
 * which older moments have to go. Settings come from a packaged resource and from the adaptor, and
 * the tests vary both. Most tests save through the Moment chain and then look into the account's
 * folder, where each moment has a folder of its own named by its CacheId. The last test plants
 * files around that folder to show that an id cannot lead out of it.
 */
using System.Globalization;
using System.IO;
using VantoMoments;

namespace Tests.Capture;

public sealed class MomentsCacheTests : MomentsTest
{
    [Fact]
    public void A_moment_has_every_key_in_its_order_and_comes_back_in_UTC_and_its_copies_stay_as_they_were()
    {
        Host.SetClock(new(2024, 3, 5, 9, 5, 7, 42, DateTimeKind.Utc));
        var moment = (Moment.Create("paint", "paint-2") with { CacheId = "id" }).AddCustom("b", "1").AddCustom("a", "\"ö\"");
        var copy = moment;

        // Setting "b" again replaces its value at its old place, before "a", while the copy still
        // reads 1.
        var text = moment.AddCustom("b", "2").ToJson(pretty: false);

        // The text is broken over three lines for reading only; removing the line ends gives the
        // compact form.
        Assert.Equal("""
            {"cacheId":"id","accountId":"family","userIds":["child"],"dateTime":"2024-03-05T09:05:07.042Z","productLine":"school",
            "topicId":"garden","activityType":"paint","activityId":"paint-2","message":"","assets":[],
            "custom":[{"name":"b","value":"2"},{"name":"a","value":"\"ö\""}]}
            """.ReplaceLineEndings(""), text);
        var back = Moment.FromJson(text);
        Assert.Equal((text, DateTimeKind.Utc, "1"), (back.ToJson(pretty: false), back.DateTime.Kind, copy.Custom!["b"]));
        Assert.Throws<FormatException>(() => Moment.FromJson("{}"));
    }

    [Fact]
    public void Without_an_adaptor_each_question_warns_and_nothing_is_kept()
    {
        MomentsAdaptor.CreateMomentsAdaptorImpl = null;

        Moment.Create().AddImage(Picture()).Save();

        // The number is how often this one chain asks the missing adaptor, so it changes if a save
        // asks more or less often.
        Assert.Equal(6, TakeWarnings().Count);
        Assert.Null(MomentsCache.Instance);
        Assert.False(Directory.Exists(MomentsAdaptor.MomentsFolder));
    }

    [Fact]
    public void Pictures_and_videos_are_stored_once_beside_a_document_that_lists_them_in_any_culture()
    {
        var (film, gone) = (Put("../../Film.MP4", bytes: 7), Picture());
        var moment = Moment.Create().AddImage(gone).AddImage(Picture()).AddVideo(film, Picture(), 3.5f, 640, 0);
        moment.AddVideo($"{film}.missing", null, 1f, 1, 1);
        // Destroyed before the save, so this picture gets no file, and neither does the video
        // whose file is missing.
        gone.DestroyNow();
        List<Moment> told = [];
        MomentsCache.OnMomentWasCached += told.Add;
        var culture = CultureInfo.CurrentCulture;

        // The invariant culture with a decimal comma: a duration written by the current culture
        // would read 3,5 and not 3.5.
        CultureInfo.CurrentCulture = new("") { NumberFormat = { NumberDecimalSeparator = "," } };
        moment.Save();
        moment.Save();
        CultureInfo.CurrentCulture = culture;

        var folder = Path.Combine(AccountFolder, moment.CacheId!);
        Assert.Equal(Assert.Single(told).ToJson(pretty: false), File.ReadAllText(Path.Combine(folder, "moment.json")));
        var assets = told[0].Assets!;
        // The video and its preview name each other's file. The height of 0 is left out, and the
        // type is found although the extension is in capitals.
        Assert.Equal(
            [
                "image/png width=1 height=2", $"video/mp4 image={assets[2].filename} width=640 duration=3.5",
                $"image/png width=1 height=2 video={assets[1].filename}",
            ],
            assets.Select(asset => $"{asset.contentType} {string.Join(' ', asset.custom!.Select(pair => $"{pair.name}={pair.value}"))}"));
        Assert.All(assets, asset => Assert.Equal(new FileInfo(Path.Combine(folder, asset.filename!)).Length, asset.fileSize));
        // Three assets and the document make four files, also after the second save. The moment
        // still counts as many pictures as AddImage was given.
        Assert.Equal((4, 2), (Directory.GetFiles(folder).Length, moment.Images.Count));
    }

    /// <summary>
    /// Settings without "enabled" are ignored. Enabled ones of the adaptor override the packaged
    /// disableAllMoments, but their empty saveModifiers leave the packaged modifiers in force. A
    /// filter minds capitals, so "Garden" does not match the topic "garden", and a modifier without
    /// a filter applies at once.
    /// </summary>
    [Theory]
    [InlineData("""{"enabled":true,"disableAllMoments":true}""", null, "")]
    [InlineData("""{"disableAllMoments":true}""", null, "image moment video")]
    [InlineData("""{"enabled":true,"disableAllMoments":true}""", """{"enabled":true}""", "image moment video")]
    [InlineData("{}", """{"disableAllMoments":true}""", "image moment video")]
    [InlineData("{}", """{"enabled":true,"saveModifiers":[{"discardMoment":true}]}""", "")]
    [InlineData("{}", """{"enabled":true,"saveModifiers":[{"filter":{"topicId":"Garden"},"discardMoment":true}]}""", "image moment video")]
    [InlineData("{}", """{"enabled":true,"saveModifiers":[{"filter":{"activityType":"play"},"discardImages":true},{}]}""", "moment video")]
    [InlineData("""{"enabled":true,"saveModifiers":[{"discardVideos":true}]}""", """{"enabled":true,"saveModifiers":[]}""", "image moment")]
    public void The_packaged_settings_and_the_adaptors_decide_what_is_kept(string packaged, string? adaptors, string kept)
    {
        MemoryContent.Packaged.Add(MomentsCacheConfiguration.ResourcePath, new TextData { m_Text = packaged });
        Adaptor.Settings = adaptors is null ? null : new(PlainJson.Read<MomentsCacheConfiguration.Json>(adaptors));

        // The film lies directly in the account's folder. That makes the folder exist even if
        // nothing is kept, and the search below looks only into its subfolders.
        Moment.Create().AddImage(Picture()).AddVideo(Put("film.ogv"), null, 0f, 0, 0).Save();

        var files = Directory.GetDirectories(AccountFolder).SelectMany(Directory.GetFiles);
        // A name is cut at its first dash or dot, so "moment.json" counts as "moment".
        Assert.Equal(kept, string.Join(' ', files.Select(file => Path.GetFileName(file).Split('-', '.')[0]).Order()));
    }

    [Theory]
    [InlineData(180, true, "a b c new")]
    [InlineData(150, true, "a c new")]
    [InlineData(120, true, "a new")]
    [InlineData(0, false, "")]
    public void A_save_deletes_leftovers_and_the_oldest_moments_over_the_cap_or_all_of_a_user_who_wants_none(
        int cap, bool isWanted, string kept)
    {
        (MomentsCache.Configuration.DefaultCacheSize, MomentsAdaptor.HasUserRequestedMoments) = (cap, isWanted);
        // Each of a, b and c holds 60 bytes. Its newest file gives a moment its age, so a is 1 day
        // old and b goes first. At 180 all stay, so the new moment is not counted; at 150 b goes;
        // at 120 c goes too, although a and c are exactly 120. The leftover goes whatever the cap.
        Put("a/moment.json", 30, daysOld: 9);
        Put("a/image.png", 30, daysOld: 1);
        Put("b/moment.json", 60, daysOld: 3);
        Put("c/moment.json", 60, daysOld: 2);
        Put("leftover/image.png", 1000);

        (Moment.Create() with { CacheId = "new" }).Save();

        Assert.Equal(kept, string.Join(' ', Cached));
    }

    [Fact]
    public void Nothing_is_written_to_a_full_disk()
    {
        var film = Put("film.mp4");
        MomentsCache.IsDiskSpaceLow = _ => true;

        Moment.Create().AddImage(Picture()).AddVideo(film, Picture(), 0f, 0, 0).Save();

        // The film is a file and not a folder, so it does not show up here.
        Assert.Empty(Cached);
    }

    [Theory]
    [InlineData("")]
    [InlineData(".")]
    [InlineData("..")]
    [InlineData("../..")]
    [InlineData(@"..\..")]
    [InlineData("{data}")]
    [InlineData("a\0b")]
    public void An_id_that_is_no_plain_name_touches_no_file(string id)
    {
        // Attributes take only constants, so the full path of the data folder is filled in here.
        id = id.Replace("{data}", AppFolders.Data);
        // These lie where a bad id would lead. As an account, ".." would mean the folder two
        // levels above this one, where Other/moment.json looks like a moment of that account.
        Put("../../../Characters/friend.json");
        Put("../../../Other/moment.json");
        Put("../../Other/moment.json");
        Put("../neighbour/first/moment.json");
        var before = Everything();

        (Moment.Create() with { CacheId = id }).AddImage(Picture()).Save();
        (Adaptor.AccountId, Adaptor.IsConnectionOkForUpload) = (id, true);
        Moment.Create().AddImage(Picture()).Save();
        var cache = MomentsCache.Instance!;
        // The pass deletes what it finds instead of sending it, so a wrong folder would lose files
        // and show in the comparison.
        cache.DeleteMomentsWithoutUploading = true;
        cache.StartProcessingUpdate();
        Host.StepUntil(() => !cache.IsProcessing);

        Assert.Equal(before, Everything());

        static string[] Everything() => [.. Directory.GetFileSystemEntries(AppFolders.Data, "*", SearchOption.AllDirectories).Order()];
    }
}
