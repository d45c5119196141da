using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using Nestwick.Desktop;
using Tests.Game;
using VantoDebug;
using VantoNavigation;
using VantoPlatform;
using VantoStore;
using VantoStore.Dev;

namespace Tests.Parents;

/// <summary>The real game with a real account service, worked as a parent works it. A test fails if it leaves a secret anywhere.</summary>
public abstract class ParentTest : RoadTest
{
    /// <summary>The account that the service has from the start.</summary>
    protected const string Email = "ada@example.com", Password = "open sesame";

    /// <summary>Frames that outlast a request's time-out.</summary>
    private const int Patience = 40 * 60;

    private readonly ConcurrentQueue<string> m_Log = [];
    private readonly AnalyticsRecorder m_Events = new();

    protected ParentTest()
    {
        Accounts = new(Service = new(Host));
        Accounts.Add(Email, Password);
        Log.Logged += Record;
    }

    protected static StandaloneStoreFacade Facade => Assert.IsType<StandaloneStoreFacade>(StandaloneStore.Facade);

    protected static IAccountModel Account => Facade.StoreModel!.Account;

    /// <summary>The uppermost view.</summary>
    protected static View? Top => Facade.RootViewController.CanvasRoot!.Object.GetAllInChildren<View>().LastOrDefault();

    /// <summary>All that can be read on it, a line for each text, with its tags.</summary>
    protected static string Words =>
        string.Join('\n', Top!.Object.GetAllInChildren<CanvasText>().Where(text => text.Enabled).Select(text => text.Text));

    protected TestService Service { get; }

    protected TestAccounts Accounts { get; }

    /// <summary>The paths that the service was asked for, with spaces between them.</summary>
    protected string Asked => string.Join(' ', Service.Requests.Select(request => request.Path));

    public override void Dispose()
    {
        try
        {
            AssertNothingSlipped();
        }
        finally
        {
            Log.Logged -= Record;
            Service.Dispose();
            base.Dispose();
        }
    }

    /// <summary>Opens a flow as the developers' page does.</summary>
    protected static void Open(string name) => StoreOpeners.All.Single(opener => opener.Name == name).Open(Facade);

    /// <summary>The properties of each event of a name so far, as "key=value key=value", with the service's address left out.</summary>
    protected List<string> EventsOf(string name) =>
        [.. m_Events.Where(line => line.Contains(name)).Select(line => line.Split(name)[1].Replace(Service.Address, "").Trim())];

    /// <summary>Starts the game: unless told otherwise in a bare scene, and with settings that name the service.</summary>
    protected void Start(bool hasServices = true, bool inSchool = false)
    {
        var service = new ServiceSettings.AccountService
        {
            Address = Service.Address,
            ClientId = TestAccounts.ClientId,
            ProductLine = TestAccounts.ProductLine,
        };
        ServiceSettings.Current = !hasServices ? new() : new()
        {
            Account = { [VantoPlatform.Environment.Production] = service },
            PassPhrase = new('p', 40),
            Salt = new('s', 40),
        };
        AppFacts.IsForDeveloper = true;
        Preferences.UseFile(Path.Combine(AppFolders.Data, "preferences.json"));
        StartUp.Begin(inSchool ? "Shell/Title" : "Shell/Error");
        Host.StepUntil(() => inSchool ? IsAtTitle : Navigator.IsReady);
        if (inSchool) Enter();
        Host.Step(30);
    }

    /// <summary>Has the account signed in, without a request.</summary>
    protected void SignIn()
    {
        var (access, refresh) = Accounts.Issue(Email);
        (Account.WebServerConfig.AccessToken, Account.WebServerConfig.RefreshToken) = (access, refresh);
        Account.UserEmailAddress = Email;
    }

    /// <summary>Waits until the flow rests, which has to be on a view of this type.</summary>
    protected T Await<T>() where T : View
    {
        Settle();
        return Assert.IsType<T>(Top, exactMatch: false);
    }

    /// <summary>Waits until the flow rests, by which the overlay has to be gone, and the game has to go on with its sound.</summary>
    protected void AwaitClosed()
    {
        Settle();
        Assert.Null(Top);
        Assert.True(Facade.IsReady);
        Assert.False(SceneNavigator.Instance?.CurrentSceneController is IPausableSceneController { IsPaused: true });
        Host.StepUntil(() => SoundListener.Volume == 1f);
    }

    protected void Tap(params CanvasPart?[] parts)
    {
        foreach (var part in parts) Host.Tap(PlaceOf(part));
    }

    /// <summary>Waits until the flow rests, and taps the button of the uppermost view that has this label or this object's name.</summary>
    protected void Tap(string label) => Tap(Await<View>().Object.GetAllInChildren<CanvasButton>()
        .Single(button => button.Object.Name == label || button.GetInChildren<CanvasText>()?.Text == label));

    /// <summary>Taps a field, and types over what it holds.</summary>
    protected void Fill(AbstractFormInput? input, string text)
    {
        Tap(input?.InputField);
        Host.Step();
        Host.Type(EditKey.SelectAll);
        Host.Type(EditKey.Backspace);
        Host.Type(text);
        Host.Step();
        Assert.Equal(text, input?.InputText);
    }

    /// <summary>Waits for the parental gate, and gives it a grown-up's year of birth.</summary>
    protected void PassGate()
    {
        var gate = Await<AgeVerificationParentalLockView>();
        Tap(gate.m_KeypadButton1, gate.m_KeypadButton9, gate.m_KeypadButton8, gate.m_KeypadButton0);
        Host.StepUntil(() => !gate.IsAlive());
    }

    /// <summary>A reply that takes some frames.</summary>
    protected TestService.Reply Late(int frames, TestService.Reply reply)
    {
        return context =>
        {
            var due = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            var left = frames;
            Host.FrameComing += Count;
            return Service.Held(due.Task, reply)(context);

            void Count()
            {
                if (--left > 0) return;
                Host.FrameComing -= Count;
                due.SetResult();
            }
        };
    }

    /// <summary>
    /// Mashes fingers and keys through a flow, which is opened again whenever it has closed, and then leaves it as a calm parent would.
    /// Now and then the fields get what will do, or no request would ever be made. Returns the types of the views that were seen.
    /// </summary>
    protected HashSet<Type> Mash(Action open, int seed, int frames = 4000)
    {
        var (dice, seen) = (new Random(seed), new HashSet<Type>());
        var fingers = new List<ScriptedPointer>();
        for (var frame = 0; frame < frames; frame++)
        {
            if (Facade.IsReady) open();
            if (Top is { } view)
            {
                seen.Add(view.GetType());
                Strike(view, dice, fingers);
            }

            Host.Step();
            foreach (var finger in fingers.FindAll(_ => dice.Next(3) == 0).Where(fingers.Remove)) finger.Release();
        }

        fingers.ForEach(finger => finger.Cancel());
        for (var tries = 0; tries < 12 && !Facade.IsReady; tries++) Leave();
        AwaitClosed();
        return seen;
    }

    /// <summary>Waits until the flow rests.</summary>
    protected void Settle()
    {
        Host.Step(2);
        Host.StepUntil(() => !Facade.CoordinatorRunner.IsBusy, Patience);
        Host.Step(2);
    }

    private void Strike(View view, Random dice, List<ScriptedPointer> fingers)
    {
        // Mostly not the ways out, which would end every visit at its first screen.
        var controls = view.Object.GetAllInChildren<CanvasControl>()
            .FindAll(control => control.Object.Name is not ("ButtonClose" or "ButtonBack") || dice.Next(5) == 0);
        if (dice.Next(3) == 0 && fingers.Count < 3)
        {
            var pick = controls.ElementAtOrDefault(dice.Next(controls.Count + 1));
            fingers.Add(Host.Press(pick is null ? new(dice.Next(1280), dice.Next(720)) : PlaceOf(pick)));
        }

        if (dice.Next(12) == 0)
            Host.Press(dice.Next(8) switch { 0 => KeyboardKey.Escape, < 3 => KeyboardKey.Tab, _ => KeyboardKey.Return });
        if (dice.Next(60) == 0) Host.Type("x");
        if (dice.Next(20) > 0) return;
        foreach (var input in view.Object.GetAllInChildren<AbstractFormInput>())
            input.InputField.Text = input switch { FormEmailInput => Email, FormPasswordInput => Password, _ => "Hello" };
    }

    /// <summary>Takes one step towards the way out: by closing or going back, else by the last of the buttons.</summary>
    protected virtual void Leave()
    {
        Settle();
        var buttons = Top?.Object.GetAllInChildren<CanvasButton>() ?? [];
        var way = buttons.Find(button => button.Object.Name == "ButtonClose") ?? buttons.Find(button => button.Object.Name == "ButtonBack");
        if (Top is AgeVerificationParentalLockView) Host.Press(KeyboardKey.Escape);
        else if ((way ?? buttons.LastOrDefault()) is { } button) Tap(button);
        Settle();
    }

    private void Record(string text, string stack, LogType type) => m_Log.Enqueue(text);

    private void AssertNothingSlipped()
    {
        Preferences.Save();
        var files = new[] { AppFolders.Data, AppFolders.Cache, AppFolders.Shared }.Where(Directory.Exists)
            .SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)).Select(File.ReadAllText);
        var reports = Service.Requests.Where(request => request.Path.EndsWith("contactus")).Select(request => request.Text);
        var told = string.Join('\n', [.. m_Log, .. m_Events, BugReporter.Instance.CreateBugReport().ToJsonString()]);
        var kept = string.Join('\n', [told, .. reports, .. files]);

        Assert.All(Accounts.Secrets, secret => Assert.DoesNotContain(secret, kept));
        Assert.DoesNotContain(Email, told);
    }
}
