namespace Client.Scene;

/// <summary>Turns the chosen model by dragging.</summary>
[Pending("scene")]
public static partial class SelectRotateModel
{
    public static void EnableSelectRotate(bool enable) { }
}
