namespace Client.Script;

/// <summary>The tutorial, which points at parts of the interface.</summary>
public partial class PanelManager
{
    [Pending("ui/framework/guide")]
    public static int ShowGuide(string? key_name, bool is_Mask = false, bool checkIsClone = true, int touch_type = 1, int clicknum = 0, string? alter_guide_target = "", int forceLayer = 0) => 1;

    [Pending("ui/framework/guide")]
    public static int CloseGuide() => 1;

    [Pending("ui/framework/guide")]
    public static int CheckGuidePath(string? name) => 0;

    [Pending("ui/framework/guide")]
    public static float[]? GetGuideTargetPosition() => null;

    [Pending("ui/framework/guide")]
    public static float[]? GetGuideTargetSize() => null;

    [Pending("ui/framework/guide")]
    public static void GetTargetUINodeScreenPos(string? node_name, out float posX, out float posY) => posX = posY = 0;

    [Pending("ui/framework/guide")]
    public static void PlayBgCyc() { }

    /// <summary>0 without such an object, 1 when it lies in the view, 2 outside.</summary>
    [Pending("ui/framework/guide")]
    public static int CountGuideTargetIsInView(string? key_name) => 0;

    [Pending("ui/framework/guide")]
    public static int CheckAniState(string? name) => 0;
}
