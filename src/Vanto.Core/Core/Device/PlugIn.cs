namespace VantoUtils;

/// <summary>Asks the device something that it may fail to tell.</summary>
internal static class PlugIn
{
    /// <summary>The answer, logged if there is a report for it; or, with an error in the log, a safe value.</summary>
    public static T Ask<T>(Func<T> question, T safeValue, string failure, Func<T, string>? report = null)
    {
        try
        {
            var answer = question();
            if (report is not null) Log.Info(report(answer));
            return answer;
        }
        catch (Exception exception)
        {
            Log.Error($"{failure} Reason: {exception.Message}");
            return safeValue;
        }
    }
}
