using VantoPlayset.Pieces;

namespace Nestwick;

// What else lies about in house and garden. Saved scenes know a kind by its name: never rename one.
public sealed class PillowBlue : PieceSKU;
public sealed class PillowGreen : PieceSKU;
public sealed class PillowPurple : PieceSKU;
public sealed class PillowRed : PieceSKU;
public sealed class PillowYellow : PieceSKU;
public sealed class BookDogs : PieceSKU;
public sealed class BookFlowers : PieceSKU;
public sealed class BookIcecream : PieceSKU;
public sealed class ShellConchPink : PieceSKU;
public sealed class ShellScallopPurple : PieceSKU;
public sealed class ShellSharketeOrange : PieceSKU;
public sealed class TulipBlue : PieceSKU;
public sealed class TulipPurple : PieceSKU;
public sealed class TulipRed : PieceSKU;
public sealed class PlantTulip : PieceSKU;
public sealed class Acorn : PieceSKU;
public sealed class Basket : PieceSKU;
public sealed class Bone : PieceSKU;
public sealed class Firstaid : PieceSKU;
public sealed class GemBlue : PieceSKU;
public sealed class Lamp : PieceSKU;
public sealed class PoopGold : PieceSKU;
public sealed class Radio : PieceSKU;
public sealed class SoapBar : PieceSKU;
public sealed class Sunscreen : PieceSKU;
public sealed class TissueBox : PieceSKU;
public sealed class ToiletPaper : PieceSKU;
