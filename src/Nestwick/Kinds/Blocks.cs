using VantoPlayset.Pieces;

namespace Nestwick;

// Building blocks; the sand ones come in two shapes each. Saved scenes know a kind by its name: never rename one.
public sealed class Block1 : PieceSKU;
public sealed class Block2 : PieceSKU;
public sealed class Block3 : PieceSKU;
public sealed class BlockOne : PieceSKU;
public sealed class BlockTwo : PieceSKU;
public sealed class BlockThree : PieceSKU;
public sealed class BlockA : PieceSKU;
public sealed class BlockB : PieceSKU;
public sealed class BlockC : PieceSKU;
public sealed class BlockBell : PieceSKU;
public sealed class BlockCircle : PieceSKU;
public sealed class BlockHeart : PieceSKU;
public sealed class BlockMoon : PieceSKU;
public sealed class BlockSquare : PieceSKU;
public sealed class BlockStar : PieceSKU;
public sealed class BlockTriangle : PieceSKU;
public sealed class BlockChair1 : PieceSKU;
public sealed class BlockChair2 : PieceSKU;
public sealed class BlockLeft1 : PieceSKU;
public sealed class BlockLeft2 : PieceSKU;
public sealed class BlockLeft3 : PieceSKU;
public sealed class BlockRight1 : PieceSKU;
public sealed class BlockRight2 : PieceSKU;
public sealed class BlockRight3 : PieceSKU;
public sealed class BlockSand : PieceSKU;
public sealed class BlockSand2 : PieceSKU;
public sealed class BlockSandCone : PieceSKU;
public sealed class BlockSandCone2 : PieceSKU;
public sealed class BlockSandTop : PieceSKU;
public sealed class BlockSandTop2 : PieceSKU;
public sealed class BlockSandWindow : PieceSKU;
public sealed class BlockSandWindow2 : PieceSKU;
