namespace VantoDebug.Json;

// The names and the order of the fields are those of the JSON that the support service reads and writes.

/// <summary>The section "appInfo" of a bug report.</summary>
public struct DevUI
{
    public ProductInfo productInfo;
    public string dateTime;
    public SystemInfo systemInfo;
    public ConsoleMessage[] consoleMessages;

    /// <summary>The section at this moment.</summary>
    public static DevUI Create(VantoDebug.DevUI overlay) => new()
    {
        productInfo = ProductInfo.Default,
        dateTime = $"{FrameClock.UtcNow:u}",
        systemInfo = SystemInfo.Default,
        consoleMessages =
            [.. overlay.ConsoleMessages.Select(line => new ConsoleMessage { message = line.Message, logType = $"{line.LogType}" })],
    };
}

/// <summary>Which game a report comes from.</summary>
public struct ProductInfo
{
    public string productName, platform, bundleIdentifier, applicationVersion;

    /// <summary>This game.</summary>
    public static ProductInfo Default => new()
    {
        productName = AppFacts.ProductName,
        platform = DeviceFacts.Current.SystemKind,
        bundleIdentifier = AppFacts.Identifier,
        applicationVersion = AppFacts.Version,
    };
}

/// <summary>One line of the console in a report.</summary>
public struct ConsoleMessage
{
    public string message, logType;
}

/// <summary>The service's reply to a report; a status of 1 is success.</summary>
public struct ExportUploadResponse
{
    public int status;
    public string? errorTitle, errorDescription;
}
