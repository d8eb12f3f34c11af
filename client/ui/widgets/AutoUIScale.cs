namespace Client.UI;

/// <summary>Fits the interface to the screen.</summary>
[Pending("ui/widgets")]
public sealed partial class AutoUIScale : Component
{
    public static AutoUIScale? instance => null;

    public void SetScreenHeight(int target_height, bool check_fold) { }
}
