using VantoKinlo.Content;
using VantoKinlo.Pieces;
using VantoKinlo.Rigs;
using VantoKinlo.Storage;
using VantoKinlo.Utils;
using VantoPlayset.Pieces;

namespace VantoKinlo.Playset;

/// <summary>Assembles the stored characters, and turns each into a stack of pieces: wheelchair, character, hat.</summary>
public sealed class PlaysetKinloRoster : Component
{
    [Authored] internal PieceSKUList? m_Members;
    [Authored] internal KinloCharacterFactory? m_Factory;
    private readonly Dictionary<string, IPiece?> m_Pieces = [];
    private int m_LastAdmittedIn = -1;

    /// <summary>The kind of the character in each storage slot.</summary>
    public PieceSKUList? Members => m_Members.OrNull();

    /// <summary>What assembles them.</summary>
    public KinloCharacterFactory? Factory => m_Factory.OrNull();

    /// <summary>The lowest piece of each member that is done; null for one that is absent.</summary>
    public IReadOnlyDictionary<string, IPiece?> Pieces => m_Pieces;

    /// <summary>Called when all members are done.</summary>
    public Action<PlaysetKinloRoster>? DidAssemble { get; set; }

    /// <summary>The number of slots.</summary>
    public int Size => Members?.Count ?? 0;

    /// <summary>Whether all members are done, be they there or not.</summary>
    public bool IsAssembled => m_Pieces.Count == Size;

    /// <summary>Whether a kind is one of those that come with a stored character.</summary>
    public static bool IsKinloSKU(string? kind) => GameTypes.Find(kind)?.IsSubclassOf(typeof(KinloPieceSKU)) ?? false;

    /// <summary>Whether a kind is that of a member.</summary>
    public bool IsMemberSKU(string? kind) => Members?.Contains(kind) ?? false;

    /// <summary>Whether a kind is that of a member's hat or wheelchair.</summary>
    public bool IsAccessorySKU(string? kind) => IsKinloSKU(kind) && !IsMemberSKU(kind);

    /// <summary>The kind of the member in a slot; null if there is no such slot.</summary>
    public string? GetMemberSKUAt(int index) => index >= 0 && index < Size ? Members?.GetSKUAt(index) : null;

    /// <summary>The lowest piece of the member of a kind; null for one that is absent, and for any other kind.</summary>
    public IPiece? GetPiece(string? kind) => kind is null ? null : m_Pieces.GetValueOrDefault(kind).OrNull();

    /// <summary>Loads and assembles all members side by side, and calls back when the last is done.</summary>
    public void Assemble(Action<PlaysetKinloRoster>? completion)
    {
        if (Factory is null || Members is null) return;
        DidAssemble = completion;

        // The scene waits for this. Without the cache, every sleeve and every swatch of every member would cost frames of its own.
        KinloAssetCatalog.IsResourceCacheEnabled = true;
        for (var index = 0; index < Size; index++) KinloCharacterStorage.Load(index, OnLoaded);
    }

    private void OnLoaded(KinloStorageResult result)
    {
        var (index, definition) = result.Character;
        if (definition is null || Factory is not { } factory) AddPieceAt(null, index);
        else factory.Assemble(definition, (_, character) => StartRoutine(Admit(character, index)));
    }

    private IEnumerator Admit(KinloCharacter character, int index)
    {
        // The root stays behind with the colours and the voice, which the pieces go on reading: it has to last as long as they do.
        character.Transform.SetParent(Transform);

        // Waking is the dearest step, and all members tend to be finished in the same frame.
        while (m_LastAdmittedIn == FrameClock.Frame) yield return null;
        m_LastAdmittedIn = FrameClock.Frame;

        // Whatever is wrong with one character, the scene must not wait for it for ever.
        Piece? lowest = null;
        Guarded.Run(rig => lowest = InitPieces(rig, index), character);
        AddPieceAt(lowest, index);
    }

    private void AddPieceAt(IPiece? piece, int index)
    {
        if (GetMemberSKUAt(index) is { } kind) m_Pieces[kind] = piece;
        if (IsAssembled) DidAssemble?.Invoke(this);
    }

    private Piece? InitPieces(KinloCharacter character, int index)
    {
        var pieces = character.Object.GetAllInChildren<Piece>(includeInactive: true);
        foreach (var piece in pieces)
        {
            piece.SKU = GetIndexedSKU(piece.SKU, index);
            foreach (var initializer in piece.Own<IKinloPlaysetPieceInitializer, Piece>()) initializer.OnPlaysetPieceInitialize(piece);
        }

        // A hat under a hood is switched off. In the head's socket it would take the place, and hide all that is put on it.
        pieces.RemoveAll(piece => !piece.Object.ActiveSelf);

        // From the inside out, so that none wakes with another one's anchors and drawings among its own.
        foreach (var piece in Enumerable.Reverse(pieces)) Release(piece);

        // Gathered later, a wheelchair's anchors would include those of whoever sits in it, and the chair would jump after that one.
        foreach (var piece in pieces) _ = piece.Alignable?.Anchors;
        foreach (var (below, above) in pieces.Zip(pieces.Skip(1))) below.Socket?.Attach(above);
        return pieces.FirstOrDefault();
    }

    private void Release(Piece piece)
    {
        if (piece.Socketable?.Layer is { } layer)
        {
            layer.Parent?.DeregisterChild(layer);
            layer.Parent = null;
        }
        piece.Transform.SetParent(Transform.Root);
    }

    private string GetIndexedSKU(string kind, int index)
    {
        if (Object.GetAllInChildren<PieceSKUList>().Find(list => list.Contains(kind)) is not { } kinds) return kind;
        if (index >= 0 && index < kinds.Count) return kinds.GetSKUAt(index) ?? kind;
        Log.Warning($"Index {index} is out of range for the list {kinds}", this);
        return kind;
    }
}
