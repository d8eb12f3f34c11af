namespace Sample.Server;

/// <summary>The place where a character left the world.</summary>
public sealed record Whereabouts(int Scene, float X, float Y, float Z, float Angle);
