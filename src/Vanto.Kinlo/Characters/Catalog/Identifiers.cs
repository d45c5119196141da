using VantoKinlo.Content;

namespace VantoKinlo.Identifiers;

/// <summary>An asset that stands for an id.</summary>
public class IdentifierInfo : Asset, IIdentifiable
{
    [Authored, AssetGuid] internal string? m_Identifier;

    public string? Identifier => m_Identifier;
}

/// <summary>Names a slot.</summary>
public sealed class SlotIdentifierInfo : IdentifierInfo;

/// <summary>Names a property.</summary>
public abstract class PropertyIdentifierInfo : IdentifierInfo;

/// <summary>Names a property of a whole character.</summary>
public sealed class CharacterPropertyIdentifierInfo : PropertyIdentifierInfo;

/// <summary>Names a property of a part.</summary>
public sealed class PartPropertyIdentifierInfo : PropertyIdentifierInfo;
