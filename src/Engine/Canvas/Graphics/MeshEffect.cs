namespace Engine;

/// <summary>Rewrites the triangles of the graphic on its object after each population, whether it is switched on or not.</summary>
public abstract class MeshEffect : Component
{
    /// <summary>Changes the triangles that the graphic and the effects before this one have made.</summary>
    public abstract void ModifyMesh(VertexStream stream);

    protected override void OnCreated() => this.Get<CanvasGraphic>()?.MarkVerticesDirty();

    protected override void OnDestroyed() => this.Get<CanvasGraphic>()?.MarkVerticesDirty();
}
