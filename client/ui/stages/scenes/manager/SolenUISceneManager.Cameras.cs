using System.Numerics;

namespace Client.UI;

// Chooses the row of the camera sheet for a model, and adapts it to the model's size.
public sealed partial class SolenUISceneManager
{
    private const float DesignAspect = 1920f / 1080;

    private string m_TempUIPanelName = "";

    /// <summary>Names the panel for which the next camera row is chosen, in place of the current panel.</summary>
    public void SetTempUIPanelName(string? name) => m_TempUIPanelName = name ?? "";

    /// <summary>Returns the row of the sheet itself, not a copy: callers must not change it.</summary>
    public CfgUISceneCameraInfo? GetCameraParams(ModleEntityType modleType, int cameraId, int occupation)
    {
        var rows = RowsOf(cameraId);
        if (rows is null or { Count: 1 })
            return rows?[0];
        string panelName = m_TempUIPanelName.Length > 0 ? m_TempUIPanelName : m_CurUIPanelName;
        m_TempUIPanelName = "";
        return Choose(rows, panelName, modleType, occupation);
    }

    public CfgUISceneCameraInfo? GetCameraDynamicParamByFigure(ModleEntityType modleType, int cameraId, int occupation, float scale)
    {
        if (GetCameraParams(modleType, cameraId, occupation) is not { } row)
            return null;
        var scaled = CopyOf(row);
        scaled.size *= scale;
        scaled.instancepos = Written(row.InstancePos with { Y = row.InstancePos.Y * scale });
        return scaled;
    }

    /// <summary>
    /// Returns a copy of the row with the camera placed so that the whole model is in the picture. Where no row is meant for the panel, the first
    /// one counts as it is.
    /// </summary>
    public CfgUISceneCameraInfo? GetCameraDynamicParam(ModleEntityType modleType, int cameraId, CfgAvatarControlInfo? controlInfo, float scale,
        string panelName)
    {
        if (controlInfo == null || RowsOf(cameraId) is not { } rows)
            return null;
        if (Choose(rows, panelName, modleType, occupation: null) is not { } row)
            return rows is [var first, ..] ? CopyOf(first) : null;
        float flyHeight = controlInfo.fly_height * scale;
        float height = controlInfo.height * scale - flyHeight;
        float zoom = CameraFit.Closeness(height, row.dynamic_min_height, row.dynamic_max_height, row.dynamic_min_scale, row.dynamic_max_scale);
        var (extent, distance, radius) = CameraFit.Frame(row.cameraview, controlInfo.radius * scale, height);

        float shift = row.center_delta_radius * extent * DesignAspect;
        float angle = controlInfo.yaw + row.CameraRot.Y - row.InstanceRot.Y;
        var (sin, cos) = (CameraFit.Sin(angle), CameraFit.Cos(angle));
        var place = new Vector3(distance * sin - shift * cos, extent - CameraFit.CenterOffset(extent, row.center_delta_height),
            shift * sin + distance * cos) / zoom;
        place.Y += flyHeight;

        var fitted = CopyOf(row);
        fitted.camerapos = Written(CameraFit.Pitched(place, controlInfo.pitch, radius));
        fitted.camerarot = Written(new Vector3(controlInfo.pitch, angle - 180, 0));
        return fitted;
    }

    public void ChangeCameraPosParam(string? panelName, int modleType, int ui_scene_id, int occupation)
        => Single?.SetInstancePos(Choose(RowsOf(ui_scene_id), panelName, (ModleEntityType)modleType, occupation));

    /// <summary>Places the local player's model as another panel wants it. The model gets the player's own body proportions back.</summary>
    public void SetSubPanelInstancePos(string? panelName)
    {
        if (string.IsNullOrEmpty(panelName) || ShowModels.User is not { } user || Stage is not { } stage || stage.GetEntityInstance() is not { } model)
            return;
        (model as CharacterInstance)?.SetFigureData(user.m_PBEntityData?.fashion_view?.figure_data);
        string current = m_CurUIPanelName;
        m_CurUIPanelName = panelName;
        var row = GetCameraDynamicParamByFigure(ModleEntityType.User, FigureCameraId, m_occupation, ShowModels.FigureScale(model));
        m_CurUIPanelName = current;
        stage.SetInstancePos(row);
    }

    public void RefreshUISceneCameraInfoByFigure()
    {
        if (Single is { entityObj: CharacterInstance model } stage)
            stage.SetInstancePos(GetCameraDynamicParamByFigure(m_CurEntityEnum, FigureCameraId, m_occupation, ShowModels.FigureScale(model)));
    }

    public void SetControllerBound(Vector3 center, float radius, float height)
    {
        if (Stage is { } stage)
            Chosen(stage)?.SetControllerBound(center, radius, height, skinWidth: 0);
    }

    public void ChangeCamera2Target(float distance, float minDis, float pivotHeightOffset, float distanceSpeed, float pivotSpeed)
    {
        var orbit = Single?.mainCamera?.GetComponent<CameraRotate>();
        orbit?.SetViewDistanceLimit(minDis, maxDis: 0);
        orbit?.Smooth2Target(distance, pivotHeightOffset, minPivotHeightOffset: 0, distanceSpeed, pivotSpeed);
    }

    private static List<CfgUISceneCameraInfo>? RowsOf(int cameraId) => ShowModels.Row<CfgUISceneCameraSheet>(cameraId)?.list;

    /// <param name="occupation">Null takes the rows of all.</param>
    private CfgUISceneCameraInfo? Choose(List<CfgUISceneCameraInfo>? rows, string? panelName, ModleEntityType kind, int? occupation)
        => rows?.Find(row => (row.ui_scene_bg.Length == 0 || row.ui_scene_bg == m_CurBgName) && row.panelName == panelName && row.modeltype == (int)kind
            && (occupation == null || row.occupation == 0 || row.occupation == occupation));

    private static CfgUISceneCameraInfo CopyOf(CfgUISceneCameraInfo row) => WireRecord.Decode<CfgUISceneCameraInfo>(row.Encode());

    private static string Written(Vector3 vector) => FormattableString.Invariant($"[{vector.X},{vector.Y},{vector.Z}]");
}
