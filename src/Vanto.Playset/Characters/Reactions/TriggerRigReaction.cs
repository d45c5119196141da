using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoPlayset.Pieces;

/// <summary>Has a piece's rig answer a tap, and now and then being put somewhere or given something, but not too often.</summary>
public sealed class TriggerRigReaction : Component, IFaceReactionTrigger, ISerializeFace
{
    [Authored] internal Face? m_Face;
    [Authored] internal float m_BodyReactionInterval;
    [Authored] internal float m_SocketReactionProbability;

    private IRigBehaviourMessageDispatcher? m_MessageDispatcher;
    private IPiece? m_Piece;
    private bool m_WasCarried;

    /// <summary>The character's face; without one only the body reacts.</summary>
    public Face? Face { get => m_Face.OrNull(); set => m_Face = value; }

    /// <summary>The piece at or above the component.</summary>
    public IPiece? Piece => this.CachedInParents(ref m_Piece);

    /// <summary>The first dispatcher at or below the component.</summary>
    public IRigBehaviourMessageDispatcher? MessageDispatcher => this.CachedInChildren(ref m_MessageDispatcher);

    /// <summary>The fixed-step time at which the component was last enabled.</summary>
    public float TimeEnabled { get; set; }

    /// <summary>The time of the last reaction of either kind.</summary>
    public float TimeLastTriggered { get; set; }

    /// <summary>The seconds since the component was enabled.</summary>
    public float TimeSinceEnabled => FrameClock.FixedTime - TimeEnabled;

    /// <summary>The seconds since the last reaction.</summary>
    public float TimeSinceTriggered => FrameClock.FixedTime - TimeLastTriggered;

    /// <summary>Whether there is a rig to tell.</summary>
    public bool CanReceiveMessages => MessageDispatcher is not null;

    /// <summary>Whether there is a rig, and the last reaction is long enough ago.</summary>
    public bool CanTriggerBodyReaction => CanReceiveMessages && TimeSinceTriggered > m_BodyReactionInterval;

    /// <summary>Whether there is a face as well.</summary>
    public bool CanTriggerFaceReaction => CanTriggerBodyReaction && Face is not null;

    /// <summary>Rolls the dice for an attachment; one made as the piece is set up never counts.</summary>
    public bool CanTriggerSocketReaction => Dice.Value < m_SocketReactionProbability && TimeSinceEnabled > 0f;

    /// <summary>A piece's own trigger, never that of one that it carries.</summary>
    public static TriggerRigReaction? FindInstance(IPiece? piece) =>
        piece?.Socketable?.Object.GetAllInChildren<TriggerRigReaction>().Find(trigger => trigger.Piece == piece);

    public bool TriggerFaceReaction()
    {
        if (!CanTriggerFaceReaction) return false;

        // It watches what is brought, and makes faces while it is carried itself. Neither may keep it from being glad.
        var isCarried = m_WasCarried || Piece?.Grabbable?.Touch is { IsTap: false };
        var message = new TriggerFaceReactionMessage { EndsLook = true, EndsFace = isCarried };
        MessageDispatcher?.DispatchMessage(message);
        if (!message.Success) return false;
        TimeLastTriggered = FrameClock.FixedTime;
        m_WasCarried = false;
        return true;
    }

    /// <summary>Asks the body to react, if it may.</summary>
    public void TriggerBodyReaction()
    {
        if (!CanTriggerBodyReaction) return;
        MessageDispatcher?.DispatchMessage(new TriggerBodyReactionMessage());
        TimeLastTriggered = FrameClock.Time;
    }

    /// <summary>Asks for a face if the dice say so.</summary>
    public void TriggerSocketReaction()
    {
        if (CanTriggerSocketReaction) TriggerFaceReaction();
    }

    protected override void OnAuthored() => (m_BodyReactionInterval, m_SocketReactionProbability) = (0.35f, 0.2f);

    protected override void OnEnabled()
    {
        TimeEnabled = FrameClock.FixedTime;
        Piece?.Socket?.OnDidAttach += OnGiven;
        Piece?.Socketable?.OnDidAttach += OnPut;
        Piece?.Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        m_Piece?.Socket?.OnDidAttach -= OnGiven;
        m_Piece?.Socketable?.OnDidAttach -= OnPut;
        m_Piece?.Grabbable?.OnRelease -= OnRelease;
    }

    private void OnGiven(Socket socket, ISocketable thing) => TriggerSocketReaction();

    private void OnPut(Socket socket, Socketable self) => TriggerSocketReaction();

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        m_WasCarried = !touch.IsTap;
        if (touch.IsTap && !TriggerFaceReaction()) TriggerBodyReaction();
    }
}
