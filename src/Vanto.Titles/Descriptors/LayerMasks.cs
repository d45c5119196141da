/*
 * Gives each listed title a layer class of its own, which ties a descriptor type to the packaged
 * resource that its table is read from. Passing LayerMask as TSelf makes every base a distinct
 * closed generic type, so static state in TitleLayers is separate for each title. Code inside a
 * title's namespace finds that title's LayerMask before one imported by a using directive outside
 * it. The classes are abstract, so they can't be instantiated themselves. Take the path from the
 * attribute and don't build it from the namespace: Nestwick reads "nestwick/ContentInfo" and
 * Purrcup reads "Template/ContentInfo".
 */
using VantoTitles;

// The paths are those of the titles' content, odd ones and their case included.

namespace Carnova { [DescriptorAt("Carnova/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Chuffin { [DescriptorAt("Chuffin/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace cosmoblok { [DescriptorAt("cosmoblok/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace dwello { [DescriptorAt("dwello/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Furrowin { [DescriptorAt("Furrowin/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Gearlo { [DescriptorAt("Gearlo/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Glacivo { [DescriptorAt("Glacivo/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Medrick { [DescriptorAt("Medrick/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Munchley { [DescriptorAt("Munchley/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Nestwick { [DescriptorAt("nestwick/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace parapop { [DescriptorAt("parapop/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Purrcup { [DescriptorAt("Template/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Quillton { [DescriptorAt("Quillton/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Raptoon { [DescriptorAt("Raptoon/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Skyvel { [DescriptorAt("Skyvel/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Sunjaunt { [DescriptorAt("Sunjaunt/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Tentaro { [DescriptorAt("Tentaro/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Turrow { [DescriptorAt("turrow/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Urbix { [DescriptorAt("Urbix/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace Woofle { [DescriptorAt("Woofle/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, ContentInfo>; }
namespace crumbit
{
    /// <summary>
    /// The descriptor type here is the general VantoApp.Content.ContentInfo, written in full
    /// because the using directive above doesn't import its namespace; a bare ContentInfo would be
    /// looked up in crumbit first. Only the type is shared: the path still names this title's own
    /// resource.
    /// </summary>
    [DescriptorAt("crumbit/ContentInfo")] public abstract class LayerMask : TitleLayers<LayerMask, VantoApp.Content.ContentInfo>;
}
