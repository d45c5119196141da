using VantoPlayset.Pieces;

namespace Nestwick;

// Fruit, sweets and meals. Saved scenes know a kind by its name: never rename one.
public sealed class MuffinBlueberry : PieceSKU;
public sealed class MuffinChocolate : PieceSKU;
public sealed class MuffinStrawberry : PieceSKU;
public sealed class IcecreamConeChocolate : PieceSKU;
public sealed class IcecreamConeStrawberry : PieceSKU;
public sealed class IcecreamConeVanilla : PieceSKU;
public sealed class CupcakeChocolate : PieceSKU;
public sealed class CupcakeVanilla : PieceSKU;
public sealed class Apple : PieceSKU;
public sealed class AppleGreen : PieceSKU;
public sealed class AppleYellow : PieceSKU;
public sealed class Banana : PieceSKU;
public sealed class Blueberry : PieceSKU;
public sealed class Carrot : PieceSKU;
public sealed class Cereal : PieceSKU;
public sealed class Cheese : PieceSKU;
public sealed class ChocolateBar : PieceSKU;
public sealed class Coconut : PieceSKU;
public sealed class Cookie : PieceSKU;
public sealed class Crackers : PieceSKU;
public sealed class GummyWorms : PieceSKU;
public sealed class Mango : PieceSKU;
public sealed class Orange : PieceSKU;
public sealed class Pear : PieceSKU;
public sealed class Pineapple : PieceSKU;
public sealed class PizzaSlice : PieceSKU;
public sealed class Sandwich : PieceSKU;
public sealed class Strawberry : PieceSKU;
public sealed class Watermelon : PieceSKU;
public sealed class Yogurt : PieceSKU;
