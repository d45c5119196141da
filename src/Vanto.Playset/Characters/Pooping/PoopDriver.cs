using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Utils.Collections;
using VantoPlayset.Utils.PropertyAttributes;
using VantoUtils;

namespace VantoPlayset.Pooping;

/// <summary>Has those who eat on the toilet poop a little later: after some foods always, otherwise every so many meals.</summary>
[Requires(typeof(MapPieceSpawner))]
public sealed class PoopDriver : Component
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal Socket? m_Socket;
    [Authored] internal Dropper? m_Dropper;
    [Authored] internal Floorer? m_Floorer;
    [Authored] internal PieceSKUList? m_PoopingPieceList;
    [Authored, Subclass(typeof(PieceSKU))] internal string? m_PoopSKU;
    [Authored] internal int m_Rarity;
    [Authored] internal float m_Delay;
    [Authored] internal float m_Force;
    [Authored] internal float m_MinAngle, m_MaxAngle;
    private readonly List<IPiece> m_Poops = [];
    private readonly List<IPiece> m_Pending = [];
    private readonly Dictionary<IPiece, int> m_PooperEatCounts = [];
    private MapPieceSpawner? m_Spawner;
    private Transform? m_Holder;

    /// <summary>The toilet: where one has to be to poop, and where poops end up.</summary>
    public Socket? Socket => m_Socket.OrNull();

    /// <summary>What makes poops fall.</summary>
    public Dropper? Dropper => m_Dropper.OrNull();

    /// <summary>What makes them land.</summary>
    public Floorer? Floorer => m_Floorer.OrNull();

    /// <summary>The kinds that poop.</summary>
    public PieceSKUList? PoopingPieceList => m_PoopingPieceList.OrNull();

    /// <summary>What knows the foods that have a poop of their own.</summary>
    public MapPieceSpawner? Spawner => this.Cached(ref m_Spawner);

    /// <summary>The poops that are falling.</summary>
    public IReadOnlyList<IPiece> Poops => m_Poops;

    /// <summary>Everybody's meals since their last poop.</summary>
    public IReadOnlyDictionary<IPiece, int> PooperEatCounts => m_PooperEatCounts;

    /// <summary>Counts a meal, and starts a poop on its way if one is due.</summary>
    public void OnDidEat(IEater mouth, IEdible edible)
    {
        if ((mouth as Component)?.GetInParents<IPiece>() is not { } pooper || PoopingPieceList?.Contains(pooper.SKU) != true) return;

        var meals = m_PooperEatCounts[pooper] = m_PooperEatCounts.GetValueOrDefault(pooper) + 1;
        if (!IsActiveAndEnabled || !IsOnToilet(pooper)) return;

        var poop = Spawner?.Spawn(edible as IPiece) ?? (meals >= m_Rarity ? PieceManager.Instance?.GetPiece(m_PoopSKU) : null);
        if (poop is null) return;

        Reserve(poop);
        StartRoutine(DropAfterDelay(poop, pooper));
    }

    protected override void OnFrame()
    {
        foreach (var poop in new Snapshot<IPiece>(m_Poops)) Fall(poop);
    }

    protected override void OnDisabled()
    {
        StopAllRoutines();
        foreach (var poop in new Snapshot<IPiece>(m_Pending)) PieceManager.Instance?.StashPiece(poop);
        m_Pending.Clear();
    }

    private bool IsOnToilet(IPiece pooper) => pooper.IsAlive() && Socket is { } socket && pooper.Socketable?.Root.Socket == socket;

    /// <summary>Left in its pool, the same piece would be handed to the next meal as well.</summary>
    private void Reserve(IPiece poop)
    {
        if (m_Holder is null)
        {
            m_Holder = new SceneObject("Pending Poops", Transform).Transform;
            m_Holder.Object.SetActive(false);
        }

        poop.Moveable?.SetParent(m_Holder);
        m_Pending.Add(poop);
    }

    private IEnumerator DropAfterDelay(IPiece poop, IPiece pooper)
    {
        var start = FrameClock.FixedTime;
        while (FrameClock.FixedTime - start < m_Delay) yield return null;

        m_Pending.Remove(poop);
        if (IsOnToilet(pooper)) Launch(poop, pooper);
        else PieceManager.Instance?.StashPiece(poop);
    }

    private void Launch(IPiece poop, IPiece pooper)
    {
        m_PooperEatCounts[pooper] = 0;
        if (Socket?.Layer is not { } bowl || poop is not { Moveable: { } body, Socketable.Layer: { } layer }) return;

        bowl.Insert(pooper.Socketable?.Root.Layer is { } sitter ? bowl.IndexOf(sitter) : 0, layer);
        body.Position = AlignableUtil.GetAnchor(pooper, typeof(ButtAnchor))?.Position ?? bowl.Transform.XY;
        body.Velocity = new Vector2(0f, -m_Force).Rotated(MathUtil.RandomSign() * Maths.Lerp(m_MinAngle, m_MaxAngle, Dice.Value));
        m_Poops.Add(poop);
        AudioUtil.PlayAudio(m_Audio);
    }

    private void Fall(IPiece poop)
    {
        if (!poop.IsAlive() || Socket is not { } socket || poop.Socketable is not { Socket: null, Layer: { } layer })
        {
            m_Poops.Remove(poop);
            return;
        }

        Dropper?.ApplyDropper(poop);
        Floorer?.ApplyFloorer(poop);
        if (!FloorableUtil.IsFloored(poop)) return;

        // Attaching brings it to the front, and it has to stay behind the sitter.
        var index = socket.Layer.IndexOf(layer);
        socket.Attach(poop);
        m_Poops.Remove(poop);
        if (socket.Contains(poop)) socket.Layer.Insert(index, layer);
    }
}
