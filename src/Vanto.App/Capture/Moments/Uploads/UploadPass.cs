/*
 * Sends the cached moments of the current account to the service one after another, and deletes
 * each once its upload is confirmed. Run scans the account's folder and walks Handle for each
 * complete moment, which leads to Upload and, file by file, to Put. They report back through
 * flags: a failure ends the whole pass, an interruption ends it without a confirmation, and a
 * deletion calls for another scan. The failure and interruption flags are not reset, so an
 * instance serves one run.
 */
using System.IO;
using VantoStore;

namespace VantoMoments;

/// <summary>One run through the moments of the account that is signed in: create, put each file, confirm, delete.</summary>
/// <remarks>Steps are walked, not yielded: a routine goes on after an inner iterator throws, and would confirm and delete.</remarks>
internal sealed class UploadPass(MomentsCache cache)
{
    // A dead line must not hold the pass for ever, and a slow one must get its file through.
    private const float SecondsForAnyFile = 60f, SlowestBytesPerSecond = 4096f;

    private string? m_AccountId;
    private bool m_HasFailed;
    private bool m_WasInterrupted;
    private bool m_HasDeleted;

    /// <summary>A sign-in meanwhile would send one family's pictures with the tokens of another.</summary>
    private bool MayGoOn => cache.CanDoProcessingNow && MomentsAdaptor.GetCurrentAccountId() == m_AccountId;

    public IEnumerator Run()
    {
        yield return Wait.Seconds(1f);
        // With two complete moments that upload well, the first scan deletes both, the second
        // finds nothing to delete, and the pass ends.
        while (cache.CanDoProcessingNow && !m_HasFailed)
        {
            (m_AccountId, m_HasDeleted) = (MomentsAdaptor.GetCurrentAccountId(), false);
            foreach (var folder in MomentFolder.AllIn(MomentsCache.GetAccountUploadFolder(m_AccountId)))
            {
                if (!MayGoOn || m_HasFailed) break;
                if (!folder.IsComplete) continue;
                foreach (var step in Handle(folder)) yield return step;
                if (m_WasInterrupted) yield break;
            }

            // What is left are leftovers and unreadable moments, which another scan would not change either.
            if (!m_HasDeleted && !m_HasFailed) yield break;
            yield return null;
        }
    }

    private static void Tell(string message) => Log.Info(message, DebugContext.Moments);

    /// <summary>
    /// Null means unreadable, and Handle then leaves the folder alone; an empty array means an
    /// empty file, for which it deletes the moment. Exceptions that are not file errors pass
    /// through and end the run.
    /// </summary>
    private static byte[]? Read(MomentFolder folder)
    {
        try
        {
            return File.ReadAllBytes(folder.JsonPath);
        }
        catch (Exception failure) when (failure.IsFileError())
        {
            DebugContext.LogFailure($"Exception while reading Moment for upload: {folder.JsonPath}", failure);
            return null;
        }
    }

    private IEnumerable Handle(MomentFolder folder)
    {
        if (cache.DeleteMomentsWithoutUploading)
        {
            Tell($"Deleting moment without uploading: '{folder}'");
            Delete(folder);
            yield break;
        }

        if (Read(folder) is not { } document) yield break;
        if (document.Length == 0)
        {
            Log.Warning($"Read empty Moment file; deleting Moment: {folder.JsonPath}", DebugContext.Moments);
            Delete(folder);
        }
        else if (MomentsAdaptor.GetCurrentWebServerConfig() is not { } config) Fail("No web server config found");
        else
        {
            foreach (var step in Upload(folder, document, config)) yield return step;
        }
    }

    private IEnumerable Upload(MomentFolder folder, byte[] document, IAccountWebServerConfig config)
    {
        var creation = new MomentUploadOperation(document, config);
        yield return creation;
        // Without a completed creation there is no moment to confirm, so the folder is kept and
        // the pass ends.
        if (creation.State != AccountOperationState.Complete)
        {
            Fail($"Error when uploading Moment: {creation.Error}");
            yield break;
        }

        // If the service asks for no files, the loop is skipped and the moment is confirmed as a
        // success.
        foreach (var asset in creation.AssetUploadInfos)
        {
            // Asked again before each file, since the account or the connection may have changed
            // during the last wait. Leaving here also skips the confirmation.
            m_WasInterrupted = !MayGoOn;
            if (m_WasInterrupted) yield break;
            foreach (var step in Put(folder, asset)) yield return step;
            // Leaves only the loop: the service is still told of the failure, with success false.
            if (m_HasFailed) break;
        }

        var confirmation = new MomentUploadCompleteOperation(creation.MomentId, success: !m_HasFailed, config);
        yield return confirmation;
        if (confirmation.State != AccountOperationState.Complete) Fail($"{confirmation.Error}");
        else if (!confirmation.Success) Tell($"Unsuccessful upload; leaving moment {folder}");
        else
        {
            Tell($"Successfully uploaded moment {folder}");
            Delete(folder);
        }
    }

    private IEnumerable Put(MomentFolder folder, MomentUploadOperation.AssetUploadInfo asset)
    {
        var (path, file) = (folder.PathOf(asset.Filename), folder.Find(asset.Filename));
        // A missing or empty file is logged without calling Fail, so the remaining files still go
        // up and the moment can be confirmed and deleted.
        if (file is not { Length: > 0 })
        {
            var problem = file is null ? "Could not find requested file to upload" : "Requested file to upload is empty";
            Log.Error($"{problem}: '{path}'", DebugContext.Moments);
            yield break;
        }

        // The time limit grows with the file: 409,600 bytes get 60 + 409600 / 4096 = 160 seconds.
        // A file whose extension is not in ContentTypes is sent as "image".
        using var request = new WebCall(asset.Url ?? "", "PUT")
        {
            Headers = { ["Content-Type"] = MomentsAdaptor.ContentTypeOf(path, "image") },
            Body = WebBody.FromFile(path),
            TimeoutSeconds = SecondsForAnyFile + file.Length / SlowestBytesPerSecond,
        };
        Tell($"Starting upload: '{path}' ==> '{AccountLog.WithoutQuery(asset.Url)}'");
        yield return request.Send();

        // A redirect is not followed, so the file has not arrived then either.
        if (AccountWebServerConfig.IsRequestSuccessful(request)) Tell($"Upload complete: {path}");
        else Fail(request.Error ?? $"HTTP {request.StatusCode}");
    }

    private void Delete(MomentFolder folder)
    {
        folder.Delete();
        // Set once the deletion has returned; without it Run would take the scan for fruitless and
        // stop.
        m_HasDeleted = true;
    }

    private void Fail(string message)
    {
        Log.Error(message, DebugContext.Moments);
        m_HasFailed = true;
    }
}
