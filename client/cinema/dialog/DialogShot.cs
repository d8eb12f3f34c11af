using System.Numerics;

namespace Client.Cinema;

/// <summary>Where a dialog camera stands, its Euler angles and its orthographic size: relative to a speaker, or in the world.</summary>
public readonly record struct DialogShot(Vector3 Position, Vector3 Angles, float Size)
{
    private const float Distance = 3, SmallestScale = 0.01f, SizeWithoutSettings = 0.67f;

    public static float GetDefaultOrthoGraphicSize() => SettingMgr.GetInstance().dialog_camera?.camera_size ?? SizeWithoutSettings;

    /// <summary>Null when the sheet has no such row.</summary>
    public static DialogShot? OfRow(int cameraId)
        => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgDialogCameraSheet>(cameraId) is { } row
            ? new DialogShot(row.PosOffset, row.RotOffset, row.size)
            : null;

    /// <summary>Frames a model from straight in front of it. Null, with an error in the log, without the settings.</summary>
    public static DialogShot? CalculateDefaultDialogCamera(CfgDialogCameraDefault? settings, float modelHeight, float modelFlyHeight, float modelRadius,
        float instanceScale)
    {
        if (settings == null)
        {
            Log.Error("Calculate Dialog Camera ERROR");
            return null;
        }
        float height = (modelHeight - modelFlyHeight) * instanceScale;
        float scale = ScaleFor(height, settings);
        if (modelRadius * instanceScale is not 0 and var radius)
            height = Math.Max(height, 2 * radius);

        float share = 0.5f - settings.center_delta_height;
        float halfFrame = share == 0 ? 0 : height / share * 0.5f;
        var position = new Vector3(0, modelFlyHeight * instanceScale + (height - halfFrame) / scale, Distance / scale);
        return new DialogShot(position, new Vector3(0, -180, 0), halfFrame / scale);
    }

    /// <summary>This shot of a speaker, in the world.</summary>
    public DialogShot Around(Vector3 position, Quaternion rotation, Vector3 scale)
        => new(position + Vector3.Transform(Position * scale, rotation), Rotations.ToEuler(rotation * Rotations.FromEuler(Angles)), Size);

    private static float ScaleFor(float height, CfgDialogCameraDefault settings)
    {
        float least = settings.dynamic_min_scale, most = settings.dynamic_max_scale;
        float span = settings.dynamic_max_height - settings.dynamic_min_height;
        float scale = span == 0 ? 0 : Math.Max(least, Math.Min(most, float.Lerp(least, most, (height - settings.dynamic_min_height) / span)));
        return scale > 0 ? scale : Math.Max(SmallestScale, least);
    }
}
