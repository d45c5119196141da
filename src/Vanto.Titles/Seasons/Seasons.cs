namespace Chumlo;

/// <summary>The dresses of Chumlo's scenes.</summary>
public enum Seasons { Normal = 0, ChineseNewYear = 1, Easter = 2 }
