using VantoPlayset.Pieces;

namespace Nestwick;

// Pictures to hang up; a wide one is torn into a left and a right half. Saved scenes know a kind by its name: never rename one.
public sealed class CanvasAnchor : PieceSKU;
public sealed class CanvasApple : PieceSKU;
public sealed class CanvasYelka : PieceSKU;
public sealed class CanvasAtom : PieceSKU;
public sealed class CanvasBanana : PieceSKU;
public sealed class CanvasBikeBlueLeft : PieceSKU;
public sealed class CanvasBikeBlueRight : PieceSKU;
public sealed class CanvasBikeRedLeft : PieceSKU;
public sealed class CanvasBikeRedRight : PieceSKU;
public sealed class CanvasBlank : PieceSKU;
public sealed class CanvasButterfly : PieceSKU;
public sealed class CanvasCrocodileLeft : PieceSKU;
public sealed class CanvasCrocodileRight : PieceSKU;
public sealed class CanvasDinoLeft : PieceSKU;
public sealed class CanvasDinoRight : PieceSKU;
public sealed class CanvasDogLeft : PieceSKU;
public sealed class CanvasDogRight : PieceSKU;
public sealed class CanvasFins : PieceSKU;
public sealed class CanvasFlower : PieceSKU;
public sealed class CanvasHotdogLeft : PieceSKU;
public sealed class CanvasHotdogRight : PieceSKU;
public sealed class CanvasIcecream : PieceSKU;
public sealed class CanvasPartycloud : PieceSKU;
public sealed class CanvasPoop : PieceSKU;
public sealed class CanvasRainbow : PieceSKU;
public sealed class CanvasRocketship : PieceSKU;
public sealed class CanvasSnake : PieceSKU;
public sealed class CanvasSun : PieceSKU;
