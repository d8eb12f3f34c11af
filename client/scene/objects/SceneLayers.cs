using Engine.Physics;

namespace Client.Scene;

/// <summary>The masks of layers with which placed objects begin, and the test against them.</summary>
internal static class SceneLayers
{
    /// <summary>The local player.</summary>
    public const int User = 1 << 29;

    /// <summary>The probe that makes things in the way of the camera fade.</summary>
    public const int Probe = 1 << 20;

    public static bool IsOn(this Collider? collider, int mask) => collider.IsAlive() && (mask & LayerUtils.BitOf(collider.Owner.Layer)) != 0;
}
