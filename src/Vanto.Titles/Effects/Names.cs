using Standalone.Title.Effect;
using VantoUtils;

// The shell's own effects, under the names that the titles' scenes know them by.
public sealed class CarnovaTitleController : Standalone.Branding.TitleAnimationController;

namespace Branding.Menajo { public sealed class RotateAndBob : BoatRock; }
namespace Buildro { public sealed class RotateAndBob : BoatRock; }
namespace Plowdin { public sealed class RotateAndBob : BoatRock; }
namespace Urbix { public sealed class RotateAndBob : BoatRock; }

namespace Branding.Glacivo { public sealed class Gradient : SkyGradient; }
namespace Branding.Menajo { public sealed class Gradient : SkyGradient; }
namespace Branding.Munchley { public sealed class Gradient : SkyGradient; }
namespace Branding.Nestwick { public sealed class Gradient : SkyGradient; }
namespace Branding.Parapop { public sealed class Gradient : SkyGradient; }
namespace Branding.Quillton { public sealed class Gradient : SkyGradient; }
namespace Branding.Tentaro { public sealed class Gradient : SkyGradient; }
namespace Branding.Woofle { public sealed class Gradient : SkyGradient; }
namespace Carnova.Project { public sealed class Gradient : SkyGradient; }

namespace Branding.Chuffin { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Branding.Menajo { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Branding.Slidgen { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Branding.Stackmoor.MeshAudio { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Branding.Sunjaunt { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Buildro { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Carnova.MeshAudio { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Plowdin { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Tentaro.MeshAudio { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
namespace Urbix { public sealed class MeshAudioAnimator : Standalone.Branding.MeshAudioAnimator; }
