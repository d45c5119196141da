namespace VantoPlayset.Core;

/// <summary>Knows the contact points of a piece, and moves the piece so that one of them lands on a place.</summary>
public sealed class Alignable : Component
{
    [Authored] internal Moveable? m_Moveable;

    private Dictionary<Type, AlignableAnchor>? m_Anchors;

    /// <summary>Raised before the piece is moved onto a point.</summary>
    public event Action<Alignable, AlignableAnchor, Vector2>? OnWillAlign;

    /// <summary>Raised after the piece was moved onto a point.</summary>
    public event Action<Alignable, AlignableAnchor, Vector2>? OnDidAlign;

    /// <summary>The body that is moved.</summary>
    public Moveable? Moveable => this.CachedInParents(ref m_Moveable);

    /// <summary>The anchors by their exact class, gathered once; of two of a class the first counts.</summary>
    public IReadOnlyDictionary<Type, AlignableAnchor> Anchors => m_Anchors ??=
        Object.GetAllInChildren<AlignableAnchor>().DistinctBy(anchor => anchor.GetType()).ToDictionary(anchor => anchor.GetType());

    /// <summary>Whether the piece has an anchor of exactly this class.</summary>
    public bool HasAnchor(Type? anchorType) => GetAnchor(anchorType) is not null;

    /// <inheritdoc cref="HasAnchor(Type)"/>
    public bool HasAnchor<T>() where T : AlignableAnchor => HasAnchor(typeof(T));

    /// <summary>The anchor of exactly this class, or null.</summary>
    public AlignableAnchor? GetAnchor(Type? anchorType) => anchorType is null ? null : Anchors.GetValueOrDefault(anchorType).OrNull();

    /// <inheritdoc cref="GetAnchor(Type)"/>
    public T? GetAnchor<T>() where T : AlignableAnchor => (T?)GetAnchor(typeof(T));

    /// <summary>Moves the piece so that the anchor lies on a point of the scene.</summary>
    public void AlignAnchorWithPoint(AlignableAnchor? anchor, Vector2 point)
    {
        if (!anchor.IsAlive() || Moveable is not { } moveable) return;
        OnWillAlign?.Invoke(this, anchor, point);
        moveable.Position += point - anchor.Position;
        OnDidAlign?.Invoke(this, anchor, point);
    }
}
