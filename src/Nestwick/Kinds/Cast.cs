using VantoPlayset.Pieces;

namespace Nestwick;

// The characters. Saved scenes know a kind by its name: never rename one.
public sealed class Wilo : PieceSKU;
public sealed class Teb : PieceSKU;
public sealed class Brisa : PieceSKU;
public sealed class Orvo : PieceSKU;
public sealed class Pokopoko : PieceSKU;
public sealed class Bingle : PieceSKU;
public sealed class Tully : PieceSKU;
public sealed class Fenn : PieceSKU;
public sealed class Pashka : PieceSKU;
public sealed class Grobbo : PieceSKU;
public sealed class Lissu : PieceSKU;
public sealed class Noro : PieceSKU;
public sealed class Quib : PieceSKU;
public sealed class Barsk : PieceSKU;
public sealed class Tavi : PieceSKU;
public sealed class Vessa : PieceSKU;
public sealed class Pirro : PieceSKU;
public sealed class Ulmer : PieceSKU;
public sealed class Dorn : PieceSKU;
public sealed class Pumbo : PieceSKU;
public sealed class Garro : PieceSKU;
public sealed class Tobble : PieceSKU;
public sealed class Wrenna : PieceSKU;
public sealed class Kestle : PieceSKU;
public sealed class Mirla : PieceSKU;
public sealed class Ebbo : PieceSKU;
public sealed class Zorri : PieceSKU;
