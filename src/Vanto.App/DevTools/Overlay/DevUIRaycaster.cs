namespace VantoDebug;

/// <summary>Keeps the presses on the overlay from the canvases under it, by being the frontmost thing that they hit.</summary>
public sealed class DevUIRaycaster : HitTester
{
    public override int Priority => 10_000_000;

    public override SceneObject? HitAt(Pointer pointer) =>
        pointer.IsDown && DevUI.Current?.HitTest(pointer.Position) is true ? Object : null;
}
