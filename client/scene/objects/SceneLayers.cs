using Engine.Physics;

namespace Client.Scene;

/// <summary>The default layer masks of placed objects, and the test against a mask.</summary>
internal static class SceneLayers
{
    /// <summary>The layer of the local player.</summary>
    public const int User = 1 << 29;

    /// <summary>The layer of the invisible collider that makes objects in the way of the camera transparent.</summary>
    public const int Probe = 1 << 20;

    public static bool IsOn(this Collider? collider, int mask) => collider.IsAlive() && (mask & LayerUtils.BitOf(collider.Owner.Layer)) != 0;
}
