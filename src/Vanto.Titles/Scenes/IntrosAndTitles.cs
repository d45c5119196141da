using VantoLocalization;
using VantoMesh;
using VantoTitles;

namespace Chumlo { public sealed class IntroSceneController : IntroToTitleSceneController; }
namespace Wayfarro { public sealed class IntroSceneController : IntroToTitleSceneController; }
namespace Bonnick { public sealed class TitleSceneController : VantoApp.TitleSceneController; }
namespace Bonnick { public sealed class LocalizedMeshAnimation : LocalizedResourceReference<MeshAnimation>; }
