using VantoPlayset.Pieces;

namespace Nestwick;

// Cups, each colour empty and full, and cartons. Saved scenes know a kind by its name: never rename one.
public sealed class CupBlueEmpty : PieceSKU;
public sealed class CupBlueFull : PieceSKU;
public sealed class CupGreenEmpty : PieceSKU;
public sealed class CupGreenFull : PieceSKU;
public sealed class CupOrangeEmpty : PieceSKU;
public sealed class CupOrangeFull : PieceSKU;
public sealed class CupPinkEmpty : PieceSKU;
public sealed class CupPinkFull : PieceSKU;
public sealed class CupRedEmpty : PieceSKU;
public sealed class CupRedFull : PieceSKU;
public sealed class AppleJuice : PieceSKU;
public sealed class CarrotJuice : PieceSKU;
public sealed class GrapeJuice : PieceSKU;
public sealed class OrangeJuice : PieceSKU;
public sealed class PearJuice : PieceSKU;
public sealed class PineappleJuice : PieceSKU;
public sealed class TomatoJuice : PieceSKU;
public sealed class Milk : PieceSKU;
public sealed class MilkChocolate : PieceSKU;
public sealed class MilkStrawberry : PieceSKU;
