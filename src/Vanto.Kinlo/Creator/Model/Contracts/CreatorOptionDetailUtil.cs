namespace VantoKinlo.Creator;

/// <summary>Works on whole lists of option details.</summary>
public static class CreatorOptionDetailUtil
{
    /// <summary>Takes the mark "new" off every option, once the child has seen them.</summary>
    public static void ClearIsNew(CreatorOptionDetail[]? optionDetails)
    {
        foreach (ref var detail in optionDetails.AsSpan()) detail.IsNew = false;
    }
}
