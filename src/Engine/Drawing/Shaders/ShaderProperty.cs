using System.Threading;

namespace Engine;

/// <summary>Turns the names of shader properties into numbers that are quick to compare and last as long as the process.</summary>
public static class ShaderProperty
{
    private static readonly Lock s_Gate = new();
    private static readonly Dictionary<string, int> s_Ids = [];
    private static readonly List<string> s_Names = [""];

    /// <summary>"_Color": the tint that every shader has.</summary>
    public static readonly int Color = Id("_Color");

    /// <summary>"_MainTex": the picture of the shaders that show one.</summary>
    public static readonly int MainTexture = Id("_MainTex");

    /// <summary>"_Ref": the stencil value that is written or asked for.</summary>
    public static readonly int StencilReference = Id("_Ref");

    /// <summary>"_ReadMask": the stencil bits that must equal those of the reference; with none, everything is drawn.</summary>
    public static readonly int StencilReadMask = Id("_ReadMask");

    /// <summary>"_WriteMask": the stencil bits that drawing sets to those of the reference, even where it is transparent.</summary>
    public static readonly int StencilWriteMask = Id("_WriteMask");

    /// <summary>The number of a name, never 0.</summary>
    public static int Id(string name)
    {
        lock (s_Gate)
        {
            if (s_Ids.TryGetValue(name, out var id)) return id;
            s_Names.Add(name);
            return s_Ids[name] = s_Names.Count - 1;
        }
    }

    /// <summary>The name behind a number.</summary>
    public static string NameOf(int id)
    {
        lock (s_Gate) return s_Names[id];
    }
}
