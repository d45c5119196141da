/*
 * Pairs a name with the call that opens each flow, and offers the pairs in two ways. Install
 * stores one action per name in DeveloperLinks.Openers and then adds the page "Store", whose
 * buttons look their action up there, so a link and a button take the same path. The facade is
 * fetched only when an action runs.
 */
using VantoDebug;

namespace VantoStore.Dev;

/// <summary>The flows that nothing in a child's game opens, by name: for the page "Store", and for links like "dev/share".</summary>
public static class StoreOpeners
{
    private const string Context = "Developer";

    /// <summary>What opens each flow.</summary>
    public static IReadOnlyList<(string Name, Action<StandaloneStoreFacade> Open)> All { get; } =
    [
        ("sign-in", facade => facade.OpenAndGoToAccountSignIn(Context, null, null, null)),
        ("creation", facade => facade.OpenAndGoToAccountCreation(Context, null, null, null, null)),
        ("onboarding", facade => facade.OpenAndGoToOnBoarding(Context, null, null)),
        ("get-started", facade => facade.Open<AccountGetStartedCoordinator>(Context, flow => flow.CompleteAction = facade.CloseThen(null))),
        ("single-sign-on", facade => facade.Open<SingleSignOnTrial>(Context, flow => flow.CompleteAction = facade.CloseThen(null))),
        ("migration", facade => facade.Open<AccountMigrationCoordinator>(Context, flow =>
            flow.SkipAction = flow.CloseAction = flow.CompleteAction = facade.CloseThen(null))),
        ("share", facade => facade.OpenAndGoToSocialShare(Context, null, null)),
        ("update", facade => facade.OpenAndGoToAppUpdate(Context, null, null, null, showActivityIndicator: true)),
        ("contact", facade => facade.OpenAndGoToContactUs(Context, null)),
        ("forgot-password", facade =>
            facade.Open<AccountForgotPasswordCoordinator>(Context, flow => flow.BackAction = facade.CloseThen(null))),
        ("deletion", facade => facade.Open<AccountRequestDeletionCoordinator>(Context, flow =>
        {
            // Another parent may have signed in in another window, and the address outlasts a sign-out.
            Preferences.Refresh();
            var account = facade.StoreModel?.Account;
            // The pattern also fails when there is no model and so no account; the form then
            // starts without an address, as it does after a sign-out.
            flow.PrefilledEmail = account is { IsUserSignedIn: true } ? account.UserEmailAddress : null;
            flow.CloseAction = facade.CloseThen(null);
        })),
        ("sign-out", facade => facade.Open<AccountSignOutCoordinator>(Context, flow => flow.CompleteAction = facade.CloseThen(null))),
    ];

    /// <summary>Start-up hook: offers the flows, to developers only.</summary>
    public static void Install()
    {
        // Leaves before both registrations, so other users get neither the links nor the page,
        // whatever availableInRelease says below.
        if (!AppFacts.IsForDeveloper) return;
        foreach (var (name, open) in All)
        {
            // Assigning by key replaces an earlier entry of that name, and each pass of the loop
            // has its own "open" for the action to keep.
            DeveloperLinks.Openers[name] = () =>
            {
                // Reading Facade builds the overlay on first use, which is why it waits until
                // here. The openers need the concrete class, since Open and CloseThen are not on
                // the interface; with no facade, or another kind, nothing happens.
                if (StandaloneStore.Facade is StandaloneStoreFacade facade) open(facade);
            };
        }

        var page = new StorePage();
        DevUI.AddPage("Store", DevUI.Instance, page.Draw, page.DrawOver, silent: true, availableInRelease: true);
    }
}
