using VantoPlatform;

namespace VantoCore.AssetBundles;

/// <summary>Makes the address of a bucket in the cloud.</summary>
public static class CloudContentDeliveryHostProvider
{
    /// <summary>What stands in the templates for the project, the bucket and the version of the interface.</summary>
    public const string ProjectIdAlias = "{PID}", BucketIdAlias = "{BID}", ClientApiVersionAlias = "{CAV}";

    /// <summary>That version.</summary>
    public const string ClientApiVersion = "v1";

    /// <summary>The template of the request, to which a bundle's path is appended.</summary>
    public const string ApiCall = "/client_api/{CAV}/buckets/{BID}/entry_by_path/content/?path=";

    /// <summary>The template of the base address, from the settings.</summary>
    public static string HostAddress => ServiceSettings.Current.CloudAddress;

    /// <summary>The address up to a bundle's path; null if either id is empty.</summary>
    public static string? GetRequestUrl(string? projectId, string? bucketId) =>
        string.IsNullOrEmpty(projectId) || string.IsNullOrEmpty(bucketId)
            ? null
            : HostAddress.Replace(ProjectIdAlias, projectId).TrimEnd('/')
                + ApiCall.Replace(ClientApiVersionAlias, ClientApiVersion).Replace(BucketIdAlias, bucketId);
}
