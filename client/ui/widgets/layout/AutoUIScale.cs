namespace Client.UI;

/// <summary>Fits the interface to the screen.</summary>
[Pending("ui/widgets")]
public sealed partial class AutoUIScale : Component
{
    /// <summary>How much squarer than the design the screen is; 1 at most when it is not.</summary>
    public static float s_HeightScale = 1;

    public static AutoUIScale? instance => null;

    public void SetScreenHeight(int target_height, bool check_fold) { }
}
