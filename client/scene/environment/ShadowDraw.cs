using System.Numerics;

namespace Client.Scene;

/// <summary>Draws the plain shadows of all entities at once.</summary>
[Pending("scene/environment")]
public sealed partial class ShadowDraw : Component
{
    public static ShadowDraw? instance => null;

    public static void Show(bool show) { }

    public int AddShadow(Vector3 position, float scale) => -1;

    public void RemoveShadow(int slot) { }

    public void UpdatePos(int slot, Vector3 position) { }

    public void Shrink() { }
}
