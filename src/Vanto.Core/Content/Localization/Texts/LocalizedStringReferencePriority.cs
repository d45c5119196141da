namespace VantoLocalization;

/// <summary>The usual priorities of string tables; lower ones are asked first.</summary>
public enum LocalizedStringReferencePriority
{
    Default = 0,
    Project = 100,
}
