namespace Client.UI;

/// <summary>Keeps a camera's picture at the shape of the design on squarer screens.</summary>
[Pending("ui/widgets")]
public sealed partial class CameraViewAdapt : Component
{
    /// <summary>Whether all of them do so.</summary>
    public static bool switchFlag { get; set; }
}
