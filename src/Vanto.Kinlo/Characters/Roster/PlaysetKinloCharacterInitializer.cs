using VantoCore.Depth;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoKinlo.Playset;

/// <summary>Also connects the face and the mouth of an assembled character to what makes it react, look and eat.</summary>
public sealed class PlaysetKinloCharacterInitializer : PlaysetKinloBasicInitializer
{
    private const float MaxRise = 2f, RiseStep = 0.02f, Depth = 1000f;

    [Authored] internal RigBehaviourDriver? m_BehaviourDriver;
    [Authored] internal EatingMouthActivator? m_EatingMouthActivator;
    [Authored] internal Layer? m_FoodSplatLayer;
    [Authored] internal TriggerRigReaction? m_TriggerRigReaction;
    [Authored] internal LookTargetFocuser? m_LookTargetFocuser;
    [Authored] internal LookTargetDefocuser? m_LookTargetDefocuser;
    [Authored] internal KinloSlot? m_FaceSlot;
    [Authored] internal KinloSlot? m_HoodSlot;

    /// <summary>Who hears of what is eaten.</summary>
    public RigBehaviourDriver? BehaviourDriver => m_BehaviourDriver.OrNull();

    /// <summary>What opens the mouth to food.</summary>
    public EatingMouthActivator? EatingMouthActivator => m_EatingMouthActivator.OrNull();

    /// <summary>Where crumbs fly.</summary>
    public Layer? FoodSplatLayer => m_FoodSplatLayer.OrNull();

    /// <summary>What sets off its reactions.</summary>
    public TriggerRigReaction? TriggerRigReaction => m_TriggerRigReaction.OrNull();

    /// <summary>What makes it look at something.</summary>
    public LookTargetFocuser? LookTargetFocuser => m_LookTargetFocuser.OrNull();

    /// <summary>What makes it look away again.</summary>
    public LookTargetDefocuser? LookTargetDefocuser => m_LookTargetDefocuser.OrNull();

    /// <summary>The slot that the face comes into.</summary>
    public KinloSlot? FaceSlot => m_FaceSlot.OrNull();

    /// <summary>The slot of a hood that is higher than the head.</summary>
    public KinloSlot? HoodSlot => m_HoodSlot.OrNull();

    public override void OnPlaysetPieceInitialize(Piece piece)
    {
        base.OnPlaysetPieceInitialize(piece);
        SetFace(piece.GetInChildren<Face>(includeInactive: true));
        SetEatingMouth(piece.GetInChildren<EatingMouth>(includeInactive: true));
        RaiseTop(piece.Socket);

        // The hair under a hat can be touched as soon as that is taken off.
        foreach (var area in piece.Own<ColliderTouchArea, Piece>()) area.IsDirty = true;
    }

    /// <summary>Connects a face, if there is one.</summary>
    public void SetFace(Face? face)
    {
        if (!face.IsAlive()) return;
        TriggerRigReaction?.Face = face;
        LookTargetDefocuser?.Face = face;
        LookTargetFocuser?.Face = face;
    }

    /// <summary>Connects a mouth, if there is one.</summary>
    public void SetEatingMouth(EatingMouth? mouth)
    {
        if (!mouth.IsAlive()) return;
        (mouth.MessageDispatcher, mouth.SplatLayer) = (BehaviourDriver, FoodSplatLayer);
        EatingMouthActivator?.Mouth = mouth;
    }

    /// <summary>Connects the first face below it, on a developer's request.</summary>
    public void MenuSetFace() => SetFace(this.GetInChildren<Face>());

    /// <summary>Answers a part that has come on in the face's slot.</summary>
    public void OnPartEnabledInFaceSlot(KinloPart part, KinloSlot slot) => SetFace(part.GetInChildren<Face>());

    // What is put on the head would stand before a hood, and not on it. A child still brings a hat to where the head is.
    private void RaiseTop(Socket? socket)
    {
        if (socket?.Transform is not { } top || HoodSlot?.Object.GetAllInChildren<MeshHolder>(includeInactive: true) is not { } hood) return;
        var bare = top.XY.Y;
        for (var rise = 0f; rise < MaxRise && hood.Exists(IsBehind); rise += RiseStep) top.Position += new Vector3(0f, RiseStep, 0f);
        SocketSnapper.FindInstance(socket)?.ReachBelow += top.XY.Y - bare;

        bool IsBehind(MeshHolder drawn) =>
            drawn.Mesh?.IsHitBy(drawn.Transform.LocalToScene, new(top.XY.WithZ(-Depth), Vector3.UnitZ), 2f * Depth) ?? false;
    }

    protected override void OnAuthored()
    {
        m_BehaviourDriver = this.GetInChildren<RigBehaviourDriver>();
        m_EatingMouthActivator = this.GetInChildren<EatingMouthActivator>();
        m_TriggerRigReaction = this.GetInChildren<TriggerRigReaction>();
        m_LookTargetFocuser = this.GetInChildren<LookTargetFocuser>();
        m_LookTargetDefocuser = this.GetInChildren<LookTargetDefocuser>();
    }

    protected override void OnEnabled() => m_FaceSlot?.PartEnabledInSlot += OnPartEnabledInFaceSlot;

    protected override void OnDisabled() => m_FaceSlot?.PartEnabledInSlot -= OnPartEnabledInFaceSlot;
}
