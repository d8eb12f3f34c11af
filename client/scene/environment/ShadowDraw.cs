namespace Client.Scene;

/// <summary>Draws the plain shadows of all entities at once.</summary>
[Pending("scene/environment")]
public sealed partial class ShadowDraw : Component
{
    public static ShadowDraw? instance => null;

    public void Shrink() { }
}
