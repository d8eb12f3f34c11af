namespace Sample.Server;

/// <summary>Where a role stood when it left the world.</summary>
public sealed record Whereabouts(int Scene, float X, float Y, float Z, float Angle);
