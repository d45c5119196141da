namespace VantoMixpanelBinding;

/// <summary>The place for the names of the <see cref="FirebaseWrapper"/>'s events and parameters; this build tracks none.</summary>
public static class FirebaseEvents;
