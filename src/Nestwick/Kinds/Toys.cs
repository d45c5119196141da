using VantoPlayset.Pieces;

namespace Nestwick;

// Toys, balls and instruments. Saved scenes know a kind by its name: never rename one.
public sealed class ToyAppleMascot : PieceSKU;
public sealed class ToyBear : PieceSKU;
public sealed class ToyBoat : PieceSKU;
public sealed class ToyBunny : PieceSKU;
public sealed class ToyCar : PieceSKU;
public sealed class ToyCrayon : PieceSKU;
public sealed class ToyDuck : PieceSKU;
public sealed class ToyFireTruck : PieceSKU;
public sealed class ToyFrog : PieceSKU;
public sealed class ToyLion : PieceSKU;
public sealed class ToyPlane : PieceSKU;
public sealed class ToyRocket : PieceSKU;
public sealed class ToyOvin : PieceSKU;
public sealed class ToyTiger : PieceSKU;
public sealed class ToyTrain : PieceSKU;
public sealed class ToyTruck : PieceSKU;
public sealed class ToyWhale : PieceSKU;
public sealed class BallBaseball : PieceSKU;
public sealed class BallBasketball : PieceSKU;
public sealed class BallFootball : PieceSKU;
public sealed class BallSoccer : PieceSKU;
public sealed class BallTennis : PieceSKU;
public sealed class Bongos : PieceSKU;
public sealed class Drum : PieceSKU;
public sealed class MagicWand : PieceSKU;
public sealed class Slinky : PieceSKU;
public sealed class SprinklerOctopus : PieceSKU;
public sealed class Tambourine : PieceSKU;
public sealed class Trumpet : PieceSKU;
public sealed class Ukulele : PieceSKU;
public sealed class WhoopieCushion : PieceSKU;
public sealed class Xylophone : PieceSKU;
