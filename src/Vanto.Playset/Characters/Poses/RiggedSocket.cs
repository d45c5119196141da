using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Turns a socket with the part that it is docked to, and makes that part longer and heavier the more it carries.</summary>
public sealed class RiggedSocket : Component
{
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal Stretchable? m_Stretchable;
    private Socket? m_Socket;
    private IAnchor? m_Anchor;
    private float m_RotatableLength, m_RotatableMass, m_StretchableMass;

    /// <summary>The nearest socket at or above the object.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    /// <summary>The anchor on the socket's object.</summary>
    public IAnchor? Anchor => Socket?.Cached(ref m_Anchor);

    /// <summary>The arm whose length and mass follow the load.</summary>
    public Rotatable? Rotatable => m_Rotatable.OrNull();

    /// <summary>The stretchable whose mass follows the load.</summary>
    public Stretchable? Stretchable => m_Stretchable.OrNull();

    /// <summary>The arm's length without a load.</summary>
    public float RotatableLength => Base(ref m_RotatableLength, Rotatable?.LocalLength);

    /// <summary>The arm's mass without a load.</summary>
    public float RotatableMass => Base(ref m_RotatableMass, Rotatable?.Mass);

    /// <summary>The stretchable's mass without a load.</summary>
    public float StretchableMass => Base(ref m_StretchableMass, Stretchable?.Mass);

    /// <summary>Keeps the arm's length for up to one piece, and all but doubles it for more.</summary>
    public void UpdateRotatableLength(int childCount) =>
        Rotatable?.LocalLength = RotatableLength * (2f - Maths.Clamp01(1f / MathF.Pow(childCount, 3f)));

    /// <summary>Gives the arm its own mass once more for each piece.</summary>
    public void UpdateRotatableMass(int childCount) => Rotatable?.Mass = RotatableMass * (childCount + 1);

    /// <summary>Gives the stretchable its own mass once more for each piece.</summary>
    public void UpdateStretchableMass(int childCount) => Stretchable?.Mass = StretchableMass * (childCount + 1);

    protected override void OnEnabled()
    {
        Anchor?.OnDidApplyAnchor += OnAnchorApplied;
        Socket?.OnDidAttachInChildren += OnContentChanged;
        Socket?.OnDidDetachInChildren += OnContentChanged;
    }

    protected override void OnDisabled()
    {
        m_Anchor?.OnDidApplyAnchor -= OnAnchorApplied;
        m_Socket?.OnDidAttachInChildren -= OnContentChanged;
        m_Socket?.OnDidDetachInChildren -= OnContentChanged;
    }

    private static float Base(ref float kept, float? now) => kept != 0f ? kept : kept = now ?? 0f;

    private void OnAnchorApplied(IAnchor anchor)
    {
        if (anchor.Dock is { } dock) Socket?.Transform.Rotation = dock.Transform.Rotation;
    }

    private void OnContentChanged(Socket where, ISocketable piece)
    {
        var count = Socket?.NestedChildCount ?? 0;
        UpdateRotatableLength(count);
        UpdateRotatableMass(count);
        UpdateStretchableMass(count);
    }
}
