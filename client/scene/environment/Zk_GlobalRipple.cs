namespace Client.Scene;

/// <summary>Lets it rain while it is enabled.</summary>
[Pending("scene/environment")]
public sealed partial class Zk_GlobalRipple : Component
{
    public delegate void HandleRain(bool rain);
    public static HandleRain? onRain;
}
