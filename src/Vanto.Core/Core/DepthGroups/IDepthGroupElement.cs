namespace VantoUtils;

/// <summary>Something that a <see cref="VantoUtils.DepthGroup"/> can stack.</summary>
public interface IDepthGroupElement
{
    /// <summary>The group that holds the element, if any.</summary>
    DepthGroup? DepthGroup { get; set; }

    /// <summary>What the group moves.</summary>
    Transform Transform { get; }
}
