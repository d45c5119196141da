namespace VantoPlatform;

/// <summary>Which back end a build is meant for. The value is also the index into the multiplexer's list.</summary>
public enum Environment { Production, Staging, Development }
