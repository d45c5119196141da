using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;

namespace Nestwick.Benchmarks;

/// <summary>The least that draws a list of meshes: sorted and placed beforehand, then three driver calls for each.</summary>
internal sealed unsafe class BareLoop
{
    private const string VertexSource = """
        #version 330 core
        layout(location = 0) in vec3 corner;
        layout(location = 1) in vec4 color;
        uniform vec4 place;
        out vec4 shade;
        void main() { shade = color; gl_Position = vec4(corner.xy * place.xy + place.zw, 0.0, 1.0); }
        """;

    private const string PixelSource = """
        #version 330 core
        in vec4 shade;
        out vec4 pixel;
        void main() { pixel = shade; }
        """;

    private readonly GL m_Gl;
    private readonly uint m_Program;
    private readonly int m_Place;
    private readonly (uint Layout, uint Count, Vector4 Place)[] m_Draws;

    public BareLoop(Camera camera, IEnumerable<MeshRenderer> backToFront)
    {
        using var lease = GraphicsWindow.Use();
        m_Gl = GL.GetApi(name => SDL3.SDL_GL_GetProcAddress(name));
        m_Program = m_Gl.CreateProgram();
        foreach (var (type, source) in new[] { (ShaderType.VertexShader, VertexSource), (ShaderType.FragmentShader, PixelSource) })
        {
            var stage = m_Gl.CreateShader(type);
            m_Gl.ShaderSource(stage, source);
            m_Gl.CompileShader(stage);
            m_Gl.AttachShader(m_Program, stage);
        }

        m_Gl.LinkProgram(m_Program);
        m_Place = m_Gl.GetUniformLocation(m_Program, "place");
        if (m_Place < 0) throw new InvalidOperationException(m_Gl.GetProgramInfoLog(m_Program));

        var layout = (uint)m_Gl.GetInteger(GLEnum.VertexArrayBinding);
        m_Draws = [.. backToFront.Select(renderer => Upload(renderer.Mesh ?? new(), camera.SceneToClip * renderer.Transform.LocalToScene))];
        m_Gl.BindVertexArray(layout);
    }

    /// <summary>Draws into the bound target, and leaves the driver as the game's device remembers it.</summary>
    public void Draw()
    {
        var before = (Program: m_Gl.GetInteger(GLEnum.CurrentProgram), Layout: m_Gl.GetInteger(GLEnum.VertexArrayBinding));
        m_Gl.UseProgram(m_Program);
        foreach (var (layout, count, place) in m_Draws)
        {
            m_Gl.Uniform4(m_Place, place);
            m_Gl.BindVertexArray(layout);
            m_Gl.DrawElements(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, null);
        }

        m_Gl.UseProgram((uint)before.Program);
        m_Gl.BindVertexArray((uint)before.Layout);
    }

    private (uint, uint, Vector4) Upload(TriangleMesh mesh, Affine toClip)
    {
        var layout = m_Gl.GenVertexArray();
        m_Gl.BindVertexArray(layout);
        Fill(BufferTargetARB.ElementArrayBuffer, MemoryMarshal.AsBytes(mesh.Indices));
        Fill(BufferTargetARB.ArrayBuffer, MemoryMarshal.AsBytes(mesh.Positions));
        m_Gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 0, 0);
        Fill(BufferTargetARB.ArrayBuffer, MemoryMarshal.AsBytes(mesh.Colors));
        m_Gl.VertexAttribPointer(1, 4, VertexAttribPointerType.UnsignedByte, true, 0, 0);
        m_Gl.EnableVertexAttribArray(0);
        m_Gl.EnableVertexAttribArray(1);
        return (layout, (uint)mesh.Indices.Length, new(toClip.X.X, toClip.Y.Y, toClip.Origin.X, toClip.Origin.Y));
    }

    private void Fill(BufferTargetARB target, ReadOnlySpan<byte> bytes)
    {
        m_Gl.BindBuffer(target, m_Gl.GenBuffer());
        m_Gl.BufferData(target, bytes, BufferUsageARB.StaticDraw);
    }
}
