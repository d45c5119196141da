using VantoPlayset.Pieces;

namespace Nestwick;

// What can be worn. Saved scenes know a kind by its name: never rename one.
public sealed class HatBeanie : PieceSKU;
public sealed class HatCaptain : PieceSKU;
public sealed class HatChef : PieceSKU;
public sealed class HatClown : PieceSKU;
public sealed class HatConstruction : PieceSKU;
public sealed class HatCowboy : PieceSKU;
public sealed class HatCrown : PieceSKU;
public sealed class HatInko : PieceSKU;
public sealed class HatRuddle : PieceSKU;
public sealed class HatKnight : PieceSKU;
public sealed class HatPirate : PieceSKU;
public sealed class HatPrincess : PieceSKU;
public sealed class HatTop : PieceSKU;
public sealed class HatToque : PieceSKU;
public sealed class HatWizard : PieceSKU;
public sealed class BackpackOrange : PieceSKU;
public sealed class BackpackPurple : PieceSKU;
public sealed class BackpackYellow : PieceSKU;
public sealed class Sock : PieceSKU;
