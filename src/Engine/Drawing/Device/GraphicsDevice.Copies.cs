/*
 * Creates, fills and deletes the OpenGL objects behind meshes and textures. An asset gets its copy
 * when it is first uploaded or bound, and BindTexture sends the contents again only while the
 * asset is stale. Released copies wait in a queue that any thread may fill, and DeleteAbandoned
 * empties it on the drawing thread. The names last bound are remembered to spare repeated binds,
 * so binding and deleting must both keep them true.
 */
using System.Buffers;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GraphicsDevice
{
    private uint m_Texture;

    /// <summary>Frees what released, destroyed and collected assets held on the card.</summary>
    public void DeleteAbandoned()
    {
        while (DeviceCopy.Abandoned.TryDequeue(out var copy))
        {
            // OpenGL ignores the name 0 in deletions, so a mesh's copy and a texture's copy can
            // take the same path.
            m_Gl.DeleteVertexArray(copy.Layout);
            m_Gl.DeleteBuffers([copy.Vertices, copy.Indices]);
            m_Gl.DeleteTexture(copy.Texture);
            m_Gl.DeleteFramebuffers([copy.Frame, copy.SampledFrame]);
            m_Gl.DeleteRenderbuffers([copy.SampledColors, copy.Stencil]);
            CopyCount--;

            // The driver hands the same names out again.
            if (m_Layout == copy.Layout) m_Layout = 0;
            // If texture 7 were deleted but still remembered, a new texture named 7 would look
            // bound already and BindTexture would skip it.
            if (m_Texture == copy.Texture) m_Texture = 0;
        }
    }

    private DeviceCopy NewCopy(GraphicsAsset asset)
    {
        CopyCount++;
        return asset.Copy = new();
    }

    private DeviceCopy Upload(TriangleMesh mesh)
    {
        // A mesh that is uploaded a second time is expected to keep changing. This must be read
        // before NewLayout, which sets the mesh's copy.
        var usage = mesh.Copy is null ? BufferUsageARB.StaticDraw : BufferUsageARB.DynamicDraw;
        var copy = mesh.Copy ?? NewLayout(mesh);
        (mesh.IsStale, copy.IndexCount) = (false, 0);
        // Four corners allow indices 0 to 3. Without corners that range would end at -1, so any
        // index at all is refused. The index count is already 0 here.
        if (mesh.VertexCount == 0 ? !mesh.Indices.IsEmpty : mesh.Indices.ContainsAnyExceptInRange(0, mesh.VertexCount - 1))
        {
            Log.Error($"{mesh} is not drawn: it has triangles that point past its {mesh.VertexCount} corners.", mesh);
            return copy;
        }

        // The rented array may be longer than asked for, so only the part that was filled is sent.
        var corners = ArrayPool<Corner>.Shared.Rent(mesh.VertexCount);
        var positions = mesh.Positions;
        var colors = mesh.Colors;
        var uvs = mesh.Uvs();
        var paints = mesh.Uvs(mesh.Uvs(2).IsEmpty ? 1 : 2);
        for (var i = 0; i < positions.Length; i++)
        {
            // Short channels are padded: missing coordinates and paint rows become 0, missing
            // colours white.
            var uv = new Vector3(i < uvs.Length ? uvs[i] : default, i < paints.Length ? paints[i].X : 0f);
            corners[i] = new(positions[i], i < colors.Length ? colors[i] : Rgba32.White, uv);
        }

        // The index buffer's binding belongs to the layout and comes back with it; the vertex
        // buffer's does not, so it is bound separately.
        BindLayout(copy.Layout);
        m_Gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Vertices);
        m_Gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, corners.AsSpan(0, positions.Length), usage);
        m_Gl.BufferData(BufferTargetARB.ElementArrayBuffer, mesh.Indices, usage);
        ArrayPool<Corner>.Shared.Return(corners);
        copy.IndexCount = mesh.Indices.Length;
        return copy;
    }

    private DeviceCopy NewLayout(TriangleMesh mesh)
    {
        var copy = NewCopy(mesh);
        BindLayout(copy.Layout = m_Gl.GenVertexArray());
        m_Gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Vertices = m_Gl.GenBuffer());
        m_Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, copy.Indices = m_Gl.GenBuffer());
        // Each pointer captures the vertex buffer bound at this moment. The offsets are 0, 12 and
        // 16 bytes, and a corner takes 28.
        m_Gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), 0);
        m_Gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Corner), sizeof(Vector3));
        m_Gl.VertexAttribPointer(2, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), sizeof(Vector3) + sizeof(Rgba32));
        for (var attribute = 0u; attribute < 3; attribute++) m_Gl.EnableVertexAttribArray(attribute);
        return copy;
    }

    private void BindTexture(Texture texture)
    {
        var copy = texture is RenderTarget target ? Resolve(target) : texture.Copy ?? NewCopy(texture);
        if (copy.Texture == 0) copy.Texture = m_Gl.GenTexture();
        if (copy.Texture != m_Texture) m_Gl.BindTexture(TextureTarget.Texture2D, m_Texture = copy.Texture);
        if (!texture.IsStale) return;

        texture.IsStale = false;
        var (filter, wrap) = (texture.IsSmooth ? GLEnum.Linear : GLEnum.Nearest, texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        m_Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        m_Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)filter);
        m_Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        m_Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        // A render target takes only the sampling settings, as its texels come from drawing.
        if (texture is not RenderTarget) Upload(texture);
    }

    private void Upload(Texture texture)
    {
        // Alpha is multiplied into a rented copy, which leaves the asset's own pixels as they were
        // set.
        var pixels = ArrayPool<Rgba32>.Shared.Rent(texture.Pixels.Length);
        texture.Pixels.CopyTo(pixels);
        if (!texture.IsPremultiplied && !texture.IsRaw) Alpha.MultiplyIn(pixels.AsSpan(0, texture.Pixels.Length));
        fixed (Rgba32* first = pixels) Store(texture, first);
        ArrayPool<Rgba32>.Shared.Return(pixels);
    }

    private void Store(Texture texture, Rgba32* pixels) => m_Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8,
        (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

    /// <summary>
    /// The order and size of these fields must match the attribute pointers in NewLayout; the z of
    /// Uv carries the paint's row.
    /// </summary>
    private readonly record struct Corner(Vector3 Position, Rgba32 Color, Vector3 Uv);
}
