using VantoPlayset.Pieces;

namespace VantoKinlo.Pieces;

/// <summary>The base of the kinds that come with a stored character. No inventory knows them.</summary>
public class KinloPieceSKU : PieceSKU;

// The characters, one for each slot of the roster.
public sealed class KinloMember00 : KinloPieceSKU;
public sealed class KinloMember01 : KinloPieceSKU;
public sealed class KinloMember02 : KinloPieceSKU;
public sealed class KinloMember03 : KinloPieceSKU;
public sealed class KinloMember04 : KinloPieceSKU;

// What they sit in.
public sealed class WheelchairManual : KinloPieceSKU;
public sealed class WheelchairPowered : KinloPieceSKU;
public sealed class WheelchairSport : KinloPieceSKU;

// What they wear. A playset may have hats of the same names: only the full name tells them apart.
public sealed class HatBanana : KinloPieceSKU;
public sealed class HatBat : KinloPieceSKU;
public sealed class HatBeanie : KinloPieceSKU;
public sealed class HatBee : KinloPieceSKU;
public sealed class HatBoater : KinloPieceSKU;
public sealed class HatBurger : KinloPieceSKU;
public sealed class HatCat : KinloPieceSKU;
public sealed class HatChef : KinloPieceSKU;
public sealed class HatClown : KinloPieceSKU;
public sealed class HatCow : KinloPieceSKU;
public sealed class HatCrown : KinloPieceSKU;
public sealed class HatDragon : KinloPieceSKU;
public sealed class HatDrink : KinloPieceSKU;
public sealed class HatEasterBunny : KinloPieceSKU;
public sealed class HatEgg : KinloPieceSKU;
public sealed class HatElf : KinloPieceSKU;
public sealed class HatFairy : KinloPieceSKU;
public sealed class HatFishing : KinloPieceSKU;
public sealed class HatFlower : KinloPieceSKU;
public sealed class HatFrog : KinloPieceSKU;
public sealed class HatGardening : KinloPieceSKU;
public sealed class HatHard : KinloPieceSKU;
public sealed class HatHelmet : KinloPieceSKU;
public sealed class HatHotChocolate : KinloPieceSKU;
public sealed class HatHotDog : KinloPieceSKU;
public sealed class HatCuddletron : KinloPieceSKU;
public sealed class HatIceCream : KinloPieceSKU;
public sealed class HatKippah : KinloPieceSKU;
public sealed class HatKnight : KinloPieceSKU;
public sealed class HatLeprechaun : KinloPieceSKU;
public sealed class HatMummy : KinloPieceSKU;
public sealed class HatPilot : KinloPieceSKU;
public sealed class HatPirate : KinloPieceSKU;
public sealed class HatPrincess : KinloPieceSKU;
public sealed class HatPumpkin : KinloPieceSKU;
public sealed class HatRanger : KinloPieceSKU;
public sealed class HatReindeer : KinloPieceSKU;
public sealed class HatRibbon : KinloPieceSKU;
public sealed class HatSailor : KinloPieceSKU;
public sealed class HatSanta : KinloPieceSKU;
public sealed class HatSheep : KinloPieceSKU;
public sealed class HatSkeleton : KinloPieceSKU;
public sealed class HatSports : KinloPieceSKU;
public sealed class HatSun : KinloPieceSKU;
public sealed class HatTiger : KinloPieceSKU;
public sealed class HatToque : KinloPieceSKU;
public sealed class HatUmbrella : KinloPieceSKU;
public sealed class HatElo : KinloPieceSKU;
public sealed class HatUnicorn : KinloPieceSKU;
public sealed class HatVampire : KinloPieceSKU;
public sealed class HatWitch : KinloPieceSKU;
public sealed class HatWizard : KinloPieceSKU;
public sealed class HatZookeeper : KinloPieceSKU;
