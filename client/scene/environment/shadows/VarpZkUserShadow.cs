namespace Client.Scene;

/// <summary>The player's own shadow map.</summary>
[Pending("scene/environment")]
public static partial class VarpZkUserShadow
{
    public static bool Enable { get; set; }

    public static void Open(bool open) { }

    public static void SetTarget(Transform? target) { }
}
