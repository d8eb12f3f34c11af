/*
 * Forwards script calls about the tutorial to the single GuideManager, which holds the state of
 * the current highlight. Scripts start with ShowGuide and end with CloseGuide, and the remaining
 * methods mostly ask about the target or its surroundings. Yes-or-no answers are turned into 1 or
 * 0.
 */
using Engine.UI;

namespace Client.Script;

/// <summary>The tutorial, which highlights parts of the interface.</summary>
public partial class PanelManager
{
    /// <summary>
    /// A null key is passed on as an empty string. The result is 1 whatever GuideManager does, so
    /// it doesn't tell whether a target was found.
    /// </summary>
    public static int ShowGuide(string? key_name, bool is_Mask = false, bool checkIsClone = true, int touch_type = 1, int clicknum = 0,
        string? alter_guide_target = "", int forceLayer = 0)
    {
        GuideManager.GetInstance().ShowTarget(key_name ?? "", is_Mask, checkIsClone, touch_type, clicknum, alter_guide_target, forceLayer);
        return 1;
    }

    public static int CloseGuide()
    {
        GuideManager.GetInstance().CancelTargetObj();
        return 1;
    }

    public static int CheckGuidePath(string? name) => GuideManager.GetInstance().CheckGuidePath(name) ? 1 : 0;

    public static float[]? GetGuideTargetPosition() => GuideManager.GetInstance().GetGuideTargetPosition();

    public static float[]? GetGuideTargetSize() => GuideManager.GetInstance().GetGuideTargetSize();

    public static void GetTargetUINodeScreenPos(string? node_name, out float posX, out float posY)
    {
        // Both the node and a living UI camera are needed for the conversion. Without either, the
        // result is (0, 0), which a caller can't tell from a real position there.
        var place = GuideManager.GetInstance().FindObj(node_name) is { } node && YuloCamera.uiCamera.IsAlive()
            ? RectTransform.ToScreenPoint(YuloCamera.uiCamera, node.Transform.Position)
            : default;
        (posX, posY) = (place.X, place.Y);
    }

    public static void PlayBgCyc() => GuideManager.GetInstance().PlayBgCyc();

    /// <summary>Returns 0 when there is no such object, 1 when it is visible in its scroll view and 2 when it is scrolled out of view.</summary>
    public static int CountGuideTargetIsInView(string? key_name) => GuideManager.GetInstance().CountGuideTargetIsInView(key_name);

    public static int CheckAniState(string? name) => GuideManager.GetInstance().CheckAniState(name) ? 1 : 0;
}
