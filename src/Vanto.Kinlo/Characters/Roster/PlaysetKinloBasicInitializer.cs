using VantoKinlo.Utils;
using VantoPlayset.Pieces;
using VantoPlayset.Utils.Renderer;
using VantoTouch;

namespace VantoKinlo.Playset;

/// <summary>Lets an assembled piece be touched, and know when it is seen.</summary>
public class PlaysetKinloBasicInitializer : Component, IKinloPlaysetPieceInitializer
{
    /// <summary>Gives the scene's main camera to those of the piece's own touch areas that have none.</summary>
    public static void SetupTouchAreas(Piece piece)
    {
        var camera = MainCameraOf(piece);
        foreach (var area in piece.Own<TouchArea, Piece>()) area.Camera ??= camera;
    }

    /// <summary>Has the piece watch the drawings that it has now.</summary>
    public static void SetupVisibilityObservers(Piece piece) =>
        piece.GetComponentInChildrenUntilAnother<CompoundVisibilityObserver, Piece>(includeInactive: true)?.CreateAndConnectObservers();

    public virtual void OnPlaysetPieceInitialize(Piece piece)
    {
        SetupTouchAreas(piece);
        SetupVisibilityObservers(piece);
    }

    // While a scene comes in, the one that it replaces still has a main camera too.
    private static Camera? MainCameraOf(Piece piece) => Camera.Main is { } main && main.Object.Scene == piece.Object.Scene
        ? main
        : piece.Transform.Root.Object.GetAllInChildren<Camera>().Find(camera => camera.IsMain) ?? Camera.Main;
}
