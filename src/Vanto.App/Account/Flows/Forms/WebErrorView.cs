using VantoPlatform;

namespace VantoStore;

/// <summary>Shows what the account service has said about input that it refused.</summary>
[ReferenceableView]
public class WebErrorView : ActionView
{
    private const string SampleAddress = "test@example.com", OneLetter = "a";

    /// <summary>The service's words; without any, those of the template stay.</summary>
    public string? ErrorMessageText { get; set; }

    public override int NumberOfPages => 3;

    /// <summary>Each page provokes one real refusal from the staging service, if the settings name one.</summary>
    public override IEnumerator ShowPage(int pageIndex)
    {
        if (pageIndex is 0 or 1 or 2 && ServiceSettings.Current.AccountOf(VantoPlatform.Environment.Staging) is
            { Address: [_, ..], ClientId: [_, ..] } staging)
        {
            // Its tokens live in memory: a request that the service accepts after all must not replace the parent's.
            var config = new SingleSignOnWebServerConfig(null, staging.ClientId, staging.Address, StoreEnvironment.Staging);
            yield return pageIndex == 2
                ? TakeMessageOf(new AccountSignInOperation(OneLetter, OneLetter, config))
                : TakeMessageOf(new AccountCreationOperation(pageIndex == 0 ? SampleAddress : "test", OneLetter, config));
        }

        Repaint();
    }

    protected override string? GetBodyText() => ErrorMessageText;

    /// <summary>Shows as much of a message as the card has room for.</summary>
    protected override void SetBodyText(string text)
    {
        base.SetBodyText(text);
        while (text.Length > 1 && BodyText is { } body && HeightOf(body) is var height && height > body.Area.Size.Y)
        {
            text = WebExcerpt.Of(text, (int)(text.Length * body.Area.Size.Y / height) - 1);
            base.SetBodyText(text);
        }
    }

    private static float HeightOf(CanvasText text) => text.LayOut(text.Text, text.Area.Size).Sum(line => line.Height);

    private IEnumerator TakeMessageOf<TError>(AccountTokenOperation<TError> operation) where TError : struct, Enum
    {
        yield return operation;
        ErrorMessageText = operation.ErrorResponseText;
    }
}
