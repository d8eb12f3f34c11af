namespace Client.Actor;

/// <summary>Draws the shadows below characters.</summary>
[Pending("actor")]
public static partial class ShadowModule
{
    public static void Show(bool show) { }
}
