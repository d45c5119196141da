/*
 * Runs whole upload passes of MomentsCache against a test service and checks what is sent, what
 * stays on disk and what is logged. A pass posts a moment's document, puts the files the reply
 * asks for, and then reports DONE or FAIL to the moment's own address; a moment that got through
 * leaves the cache. ServeWell sets up the replies of a healthy service, and tests replace single
 * routes to bring in a fault. Finish starts a pass and steps the frames until it is over.
 */
using System.IO;
using System.Text.Json;
using VantoMoments;
using VantoStore;
using static Tests.TestService;

namespace Tests.Capture;

public sealed class MomentUploadTests : MomentsTest
{
    /// <summary>
    /// Part of the query of each upload address. The tests search the logs for it, where it must
    /// not turn up.
    /// </summary>
    private const string Key = "signature=s3cret";

    private readonly TestService m_Service;
    private readonly TestAccounts m_Accounts;
    private readonly MomentsCache m_Cache;
    private int m_Passes;

    public MomentUploadTests()
    {
        m_Service = new(Host);
        m_Accounts = new(m_Service);
        m_Accounts.Add("parent@example.com", "password");
        var (access, refresh) = m_Accounts.Issue("parent@example.com");
        Adaptor.Tokens = new OwnTokens(m_Service.Address) { AccessToken = access, RefreshToken = refresh };
        (Adaptor.Address, Adaptor.IsConnectionOkForUpload) = (m_Service.Address, true);
        m_Cache = MomentsCache.Instance!;
        m_Cache.OnProcessingDidComplete += () => m_Passes++;
        ServeWell();
    }

    private List<TestRequest> Files => [.. m_Service.Requests.Where(request => request.Path.StartsWith("/files/"))];

    /// <summary>
    /// Cuts the bare word out of each report: {"result":"DONE"} without its first 11 and last 2
    /// characters is DONE.
    /// </summary>
    private string Results => string.Join(' ', m_Service.Requests
        .Where(request => request.Path == "/moments/m1").Select(request => request.Text[11..^2]));

    [Fact]
    public void A_captured_picture_reaches_the_service_past_a_spent_token_is_confirmed_and_leaves_no_secret_in_the_log()
    {
        MemoryContent.Packaged.Add(MomentImageCapturer.ResourcePath, SceneObject.Asleep("Capturer")).Author<MomentImageCapturer>();
        // The access token is refused from here on, which is why the requests below show a first
        // post, a refresh and a second post.
        m_Accounts.Expire();
        var document = "";
        MomentsCache.OnMomentWasCached += moment => document = moment.ToJson(pretty: false);

        MomentImageCapturer.Create(null).Capture(picture => Moment.Create().AddImage(picture).Save());
        // Saving does not send at once: these 55 frames pass without a request.
        Host.Step(55);
        Assert.Empty(m_Service.Requests);
        Finish();

        var requests = m_Service.Requests;
        Assert.Equal(["/moments", "/auth/token", "/moments", Files[0].Path, "/moments/m1"], requests.Select(request => request.Path));
        Assert.Equal((document, """{"result":"DONE"}"""), (requests[2].Text, requests[4].Text));
        Assert.All([requests[2], requests[4]], request => Assert.Contains("vanto-moments-api+json", request.Headers["Accept"]));
        Assert.Equal(($"?{Key}", "image/png"), (Files[0].Query, Files[0].Headers["Content-Type"]));
        // The address of a file carries its own signature, so the account's token must not go
        // along with it.
        Assert.DoesNotContain("Authorization", Files[0].Headers.Keys);
        // The last pixel of a 1280 by 720 picture, which shows that the file arrived whole and at
        // full size.
        Assert.Equal(Rgba32.White, PictureFiles.Decode(Files[0].Body)![1279, 719]);
        Assert.Empty(Cached);
        var log = string.Join('\n', [.. TakeInfos(), .. TakeWarnings()]);
        Assert.Contains($"==> '{m_Service.Address}/files/image-", log);
        Assert.All([Key, .. m_Accounts.Secrets], secret => Assert.DoesNotContain(secret, log));
    }

    [Theory]
    [InlineData("POST", "/moments", "500", "")]
    [InlineData("POST", "/moments", "401", "")]
    [InlineData("POST", "/moments", "cut", "")]
    [InlineData("POST", "/moments", "never", "")]
    [InlineData("POST", "/moments", "<html>", "")]
    [InlineData("POST", "/moments", "{}", "")]
    [InlineData("PUT", "/files/*", "403", "FAIL")]
    [InlineData("PUT", "/files/*", "cut", "FAIL")]
    [InlineData("PUT", "/files/*", "moved", "FAIL")]
    [InlineData("PUT", "/moments/*", "500", "DONE")]
    [InlineData("PUT", "/moments/*", "never", "DONE")]
    public void A_moment_that_is_cut_off_is_kept_and_goes_with_the_next_pass(string method, string path, string fault, string results)
    {
        // A number becomes an empty reply with that status, and any other text the body of an
        // otherwise good reply, such as {} without a moment id.
        m_Service.On(method, path, fault switch
        {
            "cut" => Cut(new byte[100]),
            "never" => m_Service.Never(),
            "moved" => Redirect("/elsewhere"),
            _ => int.TryParse(fault, out var status) ? Text("", status) : Text(fault),
        });
        Moment.Create().AddImage(Picture()).AddImage(Picture()).Save();
        Finish();

        Assert.DoesNotContain(Key, Assert.Single(TakeErrors()));
        // The report depends on the stage that failed: none if the post failed, FAIL if a file did
        // not arrive, DONE if only the report itself went wrong. The moment stays cached in each
        // case.
        Assert.Equal((1, results), (Cached.Length, Results));

        ServeWell();
        Finish();
        Assert.Equal((0, 2), (Cached.Length, m_Passes));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Going_offline_or_into_another_account_stops_a_pass_between_two_files(bool changesAccount)
    {
        Moment.Create().AddImage(Picture()).AddImage(Picture()).Save();
        Moment.Create().AddImage(Picture()).AddImage(Picture()).Save();
        // The change happens while the first file is being answered. The pass then sends neither
        // the second file nor a report: two requests in all, the post and that file, and both
        // moments stay.
        m_Service.On("PUT", "/files/*", (TestRequest _) =>
        {
            (Adaptor.AccountId, Adaptor.IsConnectionOkForUpload) = changesAccount ? ("neighbour", true) : ("family", false);
            return Text("");
        });

        Finish();

        Assert.Equal((2, 2), (m_Service.Requests.Count, Cached.Length));
    }

    [Fact]
    public void The_service_gets_no_file_from_outside_the_moments_folder()
    {
        Put("first/moment.json");
        Put("first/empty.png", bytes: 0);
        // Seen from the folder "first", "../secret.png" and the full path both lead to a file that
        // exists, so only the check of the name can stop them. Each of the seven names costs one
        // error, and the report is still DONE.
        string?[] names = ["../secret.png", Put("secret.png"), "..", "", null, "missing.png", "empty.png"];
        m_Service.On("POST", "/moments", Wanting(names));

        Finish();

        Assert.Equal((names.Length, 0, "DONE"), (TakeErrors().Count, Files.Count, Results));
    }

    [Fact]
    public void No_picture_travels_in_the_clear()
    {
        Put("first/moment.json");
        // The document itself is asked for because it exists inside the folder, which leaves the
        // plain http address as the only ground for refusal. SentCount would also notice a call to
        // a host other than the test service.
        m_Service.On("POST", "/moments", Wanting(["moment.json"], "http://files.example"));

        Finish();

        Assert.Equal((1, 2, "FAIL"), (TakeErrors().Count, WebCall.SentCount, Results));
    }

    [Fact]
    public void A_pass_takes_in_what_is_saved_meanwhile_drops_empty_documents_and_ends_in_spite_of_leftovers()
    {
        // One folder has no document and the other an empty one. The pass deletes the second,
        // leaves the first, and must not go round for ever because of it.
        Put("leftover/image.png");
        Put("empty/moment.json", bytes: 0);
        Finish();
        Assert.Equal(["leftover"], Cached);

        // This save also cleans away the moment that is under way.
        Moment.Create().AddImage(Picture()).Save();
        // No call to StartProcessingUpdate comes before this wait: after a save a pass begins by
        // itself.
        Host.StepUntil(() => Files.Count > 0);
        MomentsCache.Configuration.DefaultCacheSize = 1;
        Moment.Create().Save();
        Finish();

        // Two passes in all, the first Finish and the one that was under way. The moment saved in
        // the middle went with the latter, and starting again while it ran added none.
        Assert.Equal((0, 2, "DONE DONE"), (Cached.Length, m_Passes, Results));
    }

    [Fact]
    public void A_pass_that_fails_unexpectedly_ends_there_and_the_next_can_start()
    {
        Moment.Create().Save();
        Moment.Create().Save();
        var tokens = Adaptor.Tokens;
        Adaptor.Tokens = new BrokenTokens();
        Finish();
        // One error for two moments: the pass stops at the first. It still reports its completion,
        // as the count of 2 below shows.
        Assert.Single(TakeErrors());

        Adaptor.Tokens = tokens;
        Finish();
        Assert.Equal((0, 2), (Cached.Length, m_Passes));
    }

    public override void Dispose()
    {
        m_Service.Dispose();
        base.Dispose();
    }

    private void Finish()
    {
        m_Cache.StartProcessingUpdate();
        // The limit has to leave room for a call that gets no answer to time out.
        Host.StepUntil(() => !m_Cache.IsProcessing, limit: 2400);
    }

    private void ServeWell()
    {
        // Asks for all files the posted document lists. A request whose token belongs to no
        // account gets 401, which sets off the refresh.
        m_Service.On("POST", "/moments", request => m_Accounts.OwnerOf(request) is null
            ? Text("", 401)
            : Wanting((Moment.FromJson(request.Text).Assets ?? []).Select(asset => asset.filename)));
        m_Service.On("PUT", "/files/*", Text(""));
        m_Service.On("PUT", "/moments/*", request => Text("", m_Accounts.OwnerOf(request) is null ? 401 : 200));
    }

    private Reply Wanting(IEnumerable<string?> names, string? host = null)
    {
        host ??= m_Service.Address;
        var files = names.Select(name => new { filename = name, url = $"{host}/files/{Path.GetFileName(name)}?{Key}" });
        // The id is the same for each moment, so Results finds the reports of all of them under
        // one path.
        return Text(JsonSerializer.Serialize(new { moment_id = "m1", asset_upload_urls = files }), 201);
    }

    /// <summary>The real refresh, with tokens that need no settings of an app.</summary>
    private sealed class OwnTokens(string address) : AccountWebServerConfig(address, TestAccounts.ClientId)
    {
        public override string? RefreshToken { get; set; }
    }

    /// <summary>
    /// Throws from inside a pass, at a place where no web call has failed.
    /// </summary>
    private sealed class BrokenTokens() : AccountWebServerConfig("", "")
    {
        public override string? RefreshToken { get => throw new InvalidOperationException("Broken."); set { } }
    }
}
