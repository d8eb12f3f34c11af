using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>The player's route on a map, and the soft window that uncovers a picture.</summary>
public partial class PanelManager
{
    private const float RouteDepth = -0.1f;

    public static void ClearMapPath(WidgetAddress line) => line.Line?.SetPoints([]);

    /// <summary>Scales the ground into the map's plane. Without a route the line stays as it is.</summary>
    public static void DrawMapLinePath(WidgetAddress line, float rateX, float rateY, float offsetX, float offsetY)
    {
        if (line.Line is { } found && EntityManager.GetInstance().userEntity?.m_AIController?.GetAllPaths() is { } route && route.Length > 0)
            found.SetPoints([.. route.Select(point => new Vector3((point.X - offsetX) * rateX, (point.Z - offsetY) * rateY, RouteDepth))]);
    }

    /// <summary>The function is given 1 when the target comes into the window and 0 when it leaves.</summary>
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
