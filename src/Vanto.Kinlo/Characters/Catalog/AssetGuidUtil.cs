namespace VantoKinlo.Content;

/// <summary>Where an editor would keep ids equal to guids.</summary>
public static class AssetGuidUtil
{
    /// <summary>Does nothing: the studio gives each asset its id, and a running game must never change one.</summary>
    public static void UpdateGuid(Asset assetObject, string fieldName) { }
}
