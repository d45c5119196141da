namespace VantoLocalization;

/// <summary>Tells which plural form a count takes; -1 if the language has no rule.</summary>
public delegate int PluralizationRule(float count);

/// <summary>May fill in the plural form at an index, and returns the forms.</summary>
public delegate string?[] PluralizationEmptyOrNotApplicableRule(string?[] values, int valueIndex);
