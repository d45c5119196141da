using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed unsafe partial class GraphicsDevice
{
    private readonly LinkedProgram?[] m_Programs = new LinkedProgram[Shader.Count];

    private LinkedProgram? m_Program;

    private void UseProgram(in Affine toClip, in Look look)
    {
        var shader = look.Shader;
        var program = m_Programs[shader.Index] ??= Link(shader);
        if (program != m_Program) m_Gl.UseProgram((m_Program = program).Name);

        // Nothing is tested by depth, so the z row of the placement is not needed, and one call carries all that every draw changes.
        var draw = stackalloc Vector4[4]
        {
            new(toClip.X.X, toClip.Y.X, toClip.Z.X, toClip.Origin.X),
            new(toClip.X.Y, toClip.Y.Y, toClip.Z.Y, toClip.Origin.Y),
            look.Color,
            new(look.IsPremultiplied ? 1f : 0f),
        };
        m_Gl.Uniform4(program.Draw, 4, (float*)draw);

        for (var i = 0; i < shader.Inputs.Length; i++)
        {
            var input = shader.Inputs[i];
            if (input.Kind != Shader.Kind.Texture) SetUniform(input, look.Find(input.Id), ref program.Uniforms[i]);
        }
    }

    private void SetUniform(Shader.Input input, PropertyValue? value, ref Uniform uniform)
    {
        ReadOnlySpan<Vector4> wanted = input.Kind == Shader.Kind.Vectors
            ? CollectionsMarshal.AsSpan(value?.Vectors)
            : [value?.Vector ?? input.Default];
        wanted = wanted[..Math.Min(wanted.Length, uniform.Values.Length)];
        if (wanted.SequenceEqual(uniform.Values.AsSpan(0, wanted.Length))) return;

        wanted.CopyTo(uniform.Values);
        if (input.Kind == Shader.Kind.Number) m_Gl.Uniform1(uniform.Location, wanted[0].X);
        else m_Gl.Uniform4(uniform.Location, (uint)wanted.Length, MemoryMarshal.Cast<Vector4, float>(wanted));
    }

    private LinkedProgram Link(Shader shader)
    {
        var program = m_Gl.CreateProgram();
        Attach(ShaderType.VertexShader, shader.VertexSource);
        Attach(ShaderType.FragmentShader, shader.PixelSource);
        m_Gl.LinkProgram(program);
        if (m_Gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw Refused(m_Gl.GetProgramInfoLog(program));

        // A fresh program's uniforms are 0, just like the fresh arrays that mirror them.
        var uniforms = Array.ConvertAll(shader.Inputs, input => new Uniform(
            m_Gl.GetUniformLocation(program, input.Name), new Vector4[input.Kind == Shader.Kind.Vectors ? Shader.MaxVectors : 1]));
        return new(program, m_Gl.GetUniformLocation(program, "draw"), uniforms);

        void Attach(ShaderType type, string source)
        {
            var stage = m_Gl.CreateShader(type);
            m_Gl.ShaderSource(stage, source);
            m_Gl.CompileShader(stage);
            if (m_Gl.GetShader(stage, ShaderParameterName.CompileStatus) == 0) throw Refused(m_Gl.GetShaderInfoLog(stage));
            m_Gl.AttachShader(program, stage);
            m_Gl.DeleteShader(stage);
        }

        GraphicsException Refused(string reason) => new($"The graphics driver refuses the shader \"{shader}\": {reason}");
    }

    private readonly record struct Uniform(int Location, Vector4[] Values);

    private sealed class LinkedProgram(uint name, int draw, Uniform[] uniforms)
    {
        public uint Name => name;
        public int Draw => draw;
        public Uniform[] Uniforms => uniforms;
    }
}
