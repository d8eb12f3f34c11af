using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>The player's path on a map, and the soft-edged hole through which a picture is seen.</summary>
public partial class PanelManager
{
    private const float RouteDepth = -0.1f;

    public static void ClearMapPath(WidgetAddress line) => line.Line?.SetPoints([]);

    /// <summary>Draws the player's path, scaled to the map. When there is no path, the line doesn't change.</summary>
    public static void DrawMapLinePath(WidgetAddress line, float rateX, float rateY, float offsetX, float offsetY)
    {
        if (line.Line is { } found && EntityManager.GetInstance().userEntity?.m_AIController?.GetAllPaths() is { } route && route.Length > 0)
            found.SetPoints([.. route.Select(point => new Vector3((point.X - offsetX) * rateX, (point.Z - offsetY) * rateY, RouteDepth))]);
    }

    /// <summary>The function is called with 1 when the target becomes visible in the hole and with 0 when it disappears.</summary>
    public static void SetDynamicSoftRectClipEvent(WidgetAddress clip, ScriptFunction? luafunc) =>
        clip.Carried<DynamicSoftRectClip>()?.SetShowTargetEvent(isInside => luafunc?.Call().With(isInside ? 1 : 0).Run());

    public static void SetDynamicSoftRectClipSize(WidgetAddress clip, float sizeX, float sizeY) =>
        clip.Carried<DynamicSoftRectClip>()?.SetClipSize(sizeX, sizeY);

    public static void SetDynamicSoftRectClipEnable(WidgetAddress clip, int enabled) => clip.Carried<DynamicSoftRectClip>()?.Enabled = enabled == 1;

    public static void SetDynamicSoftRectClipLock(WidgetAddress clip, int isLock) => clip.Carried<DynamicSoftRectClip>()?.isLock = isLock == 1;

    public static void SetDynamicSoftRectClipScaleRate(WidgetAddress clip, float scaleRate) => clip.Carried<DynamicSoftRectClip>()?.scaleRate = scaleRate;

    public static void SetDynamicSoftRectClipCenter(WidgetAddress clip, float centerX, float centerY) =>
        clip.Carried<DynamicSoftRectClip>()?.SetClipCenterOffset(centerX, centerY);
}
