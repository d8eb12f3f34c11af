/*
 * Hands out numbered places for portraits and turns a model's measures into the camera record that
 * Avatar applies. The calculation goes from an art row through scaled measures to one frame, a
 * height and its bottom, which feeds a perspective and an orthographic formula; both end in View.
 * The rule for the frame comes from the avatar_setting config, with s_DefaultFit as the last
 * resort. Calculated positions are relative to the model, because Avatar adds the model's own
 * position later. The Show methods pass their arguments on to a SolenUIAvatar.
 */
using System.Numerics;
using PBProto;

namespace Client.UI;

/// <summary>Gives each portrait a place for its model, and calculates where the portrait's camera must be. Angles are in degrees.</summary>
public sealed class AvatarManager : Singleton<AvatarManager>
{
    private const string mConfigName = "avatar_setting";
    private const int Free = -1;
    private const float OrthographicDistance = 3;

    /// <summary>
    /// Used when the config has no rule for the kind of model and the part shown, so that a camera
    /// can still be calculated.
    /// </summary>
    private static readonly CfgCalculateAvatarInfo s_DefaultFit = new()
    {
        dynamic_max_scale = 0.8f,
        dynamic_min_scale = 0.3f,
        dynamic_max_height = 1.6f,
        dynamic_min_height = 1,
        cameraFieldView = 45,
        camerarot = "0,25,0",
        center_delta_height = -0.45f,
    };

    /// <summary>
    /// The entry at i is i while that place is taken, and Free otherwise. The list doesn't shrink,
    /// so the numbers already given out stay valid.
    /// </summary>
    private readonly List<int> m_CurAvatarIndexList = [];
    private CfgAvatarConfig? mConfig;

    /// <summary>
    /// A null result isn't kept, so the config is asked for again at the next access.
    /// </summary>
    public CfgAvatarConfig? avatar_setting => mConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgAvatarConfig>(mConfigName);

    /// <summary>Takes the lowest free place.</summary>
    public int GetAvatarIndex()
    {
        // One free entry is ensured first, so the search below can't fail. With [0, -1, 2] the
        // result is 1; with [0, 1] the list grows and the result is 2.
        if (!m_CurAvatarIndexList.Contains(Free))
            m_CurAvatarIndexList.Add(Free);
        int index = m_CurAvatarIndexList.IndexOf(Free);
        return m_CurAvatarIndexList[index] = index;
    }

    public void RemoveAvatarIndex(int index)
    {
        // The cast turns a negative index into a very large number, so one comparison rejects both
        // ends of the range.
        if ((uint)index < m_CurAvatarIndexList.Count)
            m_CurAvatarIndexList[index] = Free;
    }

    /// <summary>The rule with this key, or else the first one for this kind of model and this part of it.</summary>
    public CfgCalculateAvatarInfo? GetCalculateAvatarInfo(int showType, int renderTargetType, string? key)
    {
        var rules = avatar_setting?.avatar_info.Find(info => info.show_type == showType && info.render_target_type == renderTargetType)?.calculate_info;
        // A null key matches a rule whose key is empty. The result is null only if there are no
        // rules for this pair at all.
        return rules?.Find(rule => rule.key == (key ?? "")) ?? rules?.FirstOrDefault();
    }

    public CfgAvatarInfo? CalculateAvatarInfo(int showType, ERenderTargetType renderTargetType, string? key, CfgCreatureArtSheet? artSheet)
        => CalculateAvatarInfo(showType, renderTargetType, artSheet?.scale ?? 1, key, artSheet?.avatar_control);

    public CfgAvatarInfo? CalculateAvatarInfo(int showType, ERenderTargetType renderTargetType, float scale, string? key, CfgAvatarControlInfo? control_info)
    {
        // A scale of 0 counts as unset. Only lengths are scaled; pitch and yaw are angles and stay
        // as they are.
        float by = scale == 0 ? 1 : scale;
        return control_info is not { } size ? null
            : CalculateAvatarInfo(showType, renderTargetType, size.height * by, size.radius * by, size.fly_height * by, size.head_height * by, key, size.pitch, size.yaw);
    }

    /// <summary>Calculates a camera record from the model's measures, which already include its scale. Null for a model without height.</summary>
    public CfgAvatarInfo? CalculateAvatarInfo(int showType, ERenderTargetType renderTargetType, float modelHeight, float modelRadius, float modelFlyHeight,
        float head_height, string? key, float pitch, float yaw)
    {
        if (modelHeight <= 0 || modelRadius < 0)
            return null;
        var fit = GetCalculateAvatarInfo(showType, (int)renderTargetType, key) ?? s_DefaultFit;
        // The head's frame is head_height tall and ends at the model's top: with a height of 1.8,
        // no fly height and a head of 0.3, it begins at 1.5. Other parts leave out the space below
        // a flying model and begin at its fly height.
        var (height, bottom) = renderTargetType == ERenderTargetType.EHeadRenderTarget
            ? (head_height, modelHeight + modelFlyHeight - head_height)
            : (modelHeight - modelFlyHeight, modelFlyHeight);
        float ratio = CameraFit.Closeness(height, fit.dynamic_min_height, fit.dynamic_max_height, fit.dynamic_min_scale, fit.dynamic_max_scale);
        var (cameraY, modelY) = (CfgUtils.Str2Vec3(fit.camerarot).Y, CfgUtils.Str2Vec3(fit.instancerot).Y);
        var deep = CalculatePerspectiveCameraInfo(fit.cameraFieldView, modelRadius, height, fit.center_delta_height, bottom, ratio, cameraY, modelY,
            yaw, pitch);
        var flat = CalculateOrthoGraphicCameraInfo(modelRadius, height, fit.center_delta_height, bottom, ratio, cameraY, modelY, yaw, pitch);
        // Only the fields for the requested part are filled, the same ones that Avatar later
        // selects by this target. The model's own pose stays unset, so the model isn't turned by a
        // calculated record.
        return renderTargetType switch
        {
            ERenderTargetType.EFullRenderTarget => new CfgAvatarInfo { fullPerspectiveCamera = deep, fullOrthoGraphicCamera = flat },
            ERenderTargetType.EHalfRenderTarget => new CfgAvatarInfo { halfPerspectiveCamera = deep, halfOrthoGraphicCamera = flat },
            ERenderTargetType.EHeadRenderTarget => new CfgAvatarInfo { headPerspectiveCamera = deep, headOrthoGraphicCamera = flat },
            _ => new CfgAvatarInfo(),
        };
    }

    public static CfgCameraRenderInfo CalculatePerspectiveCameraInfo(float cameraFieldView, float modelRadius, float height, float center_delta_height,
        float modelFlyHeight, float ratio, float cameraRotY, float instanceRotY, float yaw, float pitch)
    {
        var (extent, distance, radius) = CameraFit.Frame(cameraFieldView, modelRadius, height);
        // Dividing by the ratio moves the eye along with the distance: a ratio of 0.5 doubles
        // both. The fly height is added afterwards, since it is an offset and not part of the
        // frame.
        float eye = (extent - CameraFit.CenterOffset(extent, center_delta_height)) / ratio + modelFlyHeight;
        // The model isn't turned by the record, so its yaw is subtracted from the camera's
        // instead: 25 for the camera, 10 for the model and a yaw of 5 give 20.
        return View(cameraFieldView, distance / ratio, eye, cameraRotY - instanceRotY + yaw, pitch, radius);
    }

    public static CfgCameraRenderInfo CalculateOrthoGraphicCameraInfo(float modelRadius, float height, float center_delta_height, float modelFlyHeight,
        float ratio, float cameraRotY, float instanceRotY, float yaw, float pitch)
    {
        // A wide model is framed by its diameter: a height of 1.8 and a radius of 1.2 give 2.4.
        float extent = modelRadius == 0 ? height : Math.Max(height, 2 * modelRadius);
        float offset = CameraFit.CenterOffset(extent, center_delta_height);
        // The first argument becomes the camera's orthographic size, which sets how large the
        // model appears. The distance doesn't affect that in this projection; it only has to keep
        // the model between the clipping planes.
        return View(offset / ratio, OrthographicDistance / ratio, (extent - offset) / ratio + modelFlyHeight, cameraRotY - instanceRotY + yaw, pitch,
            radius: 0);
    }

    /// <summary>
    /// Without a panel nothing happens, and func isn't called either. The same holds for the Show
    /// methods below.
    /// </summary>
    public void ShowPlayerAvatar(SolenUIAvatar? avatar, EOccupationType occ, int genderType, int shenbing_id, int spec_id, int[]? fashion_id_list,
        int weapon_soul_id, int touxian_lv, Action? func)
        => avatar?.ShowPlayerAvatarEx(occ, genderType, camp: 0, shenbing_id, spec_id, fashion_id_list, weapon_soul_id, touxian_lv, occu_stage: 0,
            shuxing_ahow_id: 0, wingId: 0, func);

    public void ShowPlayerMechaAvatar(SolenUIAvatar? avatar, EOccupationType occ, int gender, int camp, int[]? fashion_id_list, int weapon_id, Action? func)
        => avatar?.ShowPlayerMechaAvatar(occ, gender, camp, fashion_id_list, weapon_id, func);

    public void ShowMountAvatar(SolenUIAvatar? avatar, int mount_id, int stageLv, Action? func) => avatar?.ShowMountAvatarEx(mount_id, stageLv, func);

    public void ShowPetAvatar(SolenUIAvatar? avatar, int pet_id, int skinIndex, Action? func) => avatar?.ShowAvatarByPetID(pet_id, skinIndex, func);

    public void ShowHeaddressAvatarEx(SolenUIAvatar? avatar, int headdress_id, int occ, Action? func)
        => avatar?.ShowHeaddressAvatarEx(headdress_id, occ, func);

    public void ShowShenbingAvatar(SolenUIAvatar? avatar, int shenbing_id, int spec_id, int occu, int weaponSoulId, Action? func)
        => avatar?.ShowShenbingAvatarEx(shenbing_id, spec_id, occu, gender: 1, camp: 0, weaponSoulId, func);

    public void ShowWingAvatar(SolenUIAvatar? avatar, int wing_id, Action? func) => avatar?.ShowWingAvatarEx(wing_id, func);

    /// <summary>
    /// Places the camera on a circle around the model's vertical axis and turns it back towards
    /// that axis. A turn of 0 puts it at +Z with a yaw of -180, a turn of 90 at +X with a yaw of
    /// -90.
    /// </summary>
    private static CfgCameraRenderInfo View(float param, float distance, float eye, float turn, float pitch, float radius) => new()
    {
        param = param,
        pos = CameraFit.Pitched(new Vector3(distance * CameraFit.Sin(turn), eye, distance * CameraFit.Cos(turn)), pitch, radius),
        rot = new Vector3(pitch, turn - 180, 0),
    };
}
