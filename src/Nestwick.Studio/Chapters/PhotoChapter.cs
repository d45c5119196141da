using VantoPhoto.Presets;

namespace Nestwick.Studio;

/// <summary>What photos load by path: the title's name, as their logo.</summary>
internal static class PhotoChapter
{
    public static void Write(Book book)
    {
        book.AddResource(nameof(CameraRollPhotoPreset.LogoMesh), ShellParts.Ui("TitleName").Centered().Mesh);
        book.AddResource(nameof(CameraRollPhotoPreset.LogoMaterial), new Material(Shader.VertexColor));
    }
}
