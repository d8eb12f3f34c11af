/*
 * Passes single choices straight on to the fields and managers that act on them, such as
 * EntityManager, FxManager and LogicUserAutoFightState. This class keeps no copy of them, so it
 * cannot apply them again by itself. Some flags are also written by the facade switches or by a
 * graphics level, and whichever call comes last wins. The two slot operations edit collections of
 * what auto-fight may not use.
 */
namespace Client.Core;

/// <summary>What shows in the world, how the camera behaves and what auto-fight may do.</summary>
public sealed partial class SystemSettingManager
{
    public static void SetPlayerCount(int count) => EntityManager.GetInstance().maxPlayerEntityCount = count;

    public static void SetCameraLock(bool camLock)
    {
        // Without a camera the choice is dropped, so it has to be sent again once there is one.
        if (CameraControl.instance is { } camera)
            camera.system_lock = camLock;
    }

    public static void SetCameraHalfLock(bool camLock)
    {
        if (CameraControl.instance is { } camera)
            camera.system_half_lock = camLock;
    }

    /// <summary>Keeps the camera from turning to the target when a skill is cast.</summary>
    public static void DisableTargetCamera(bool camera) => SkillMgr.GetInstance().s_DisableCameraFllow = camera;

    public static void DisableZhenping(bool disable) => CameraShake.s_DisableCameraShake = disable;

    /// <summary>
    /// Changes only the level in FxManager; s_fx_level and s_fx_special_level in
    /// SolenAdapterSetting keep theirs. A graphics level with effect settings overwrites all three.
    /// </summary>
    public static void SetFxLevel(int level) => FxManager.s_FxLevel = level;

    /// <summary>
    /// Caps the value at 1, so 1.5 is stored as 1 and 0.4 stays 0.4.
    /// </summary>
    public static void SetFxAlpha(int fxType, float alpha) => FxManager.m_FxAlphaInfoList[fxType] = Math.Min(alpha, 1);

    public static void DisablePlayerFx(bool disable) => FxManager.GetInstance().disablePlayerFx = disable;

    public static void DisableAllFx(bool disable) => FxManager.GetInstance().disableFx = disable;

    public static void DisableChibangFx(bool disable) => FxManager.GetInstance().disableChibangFx = disable;

    public static void DisableMountFx(bool disable) => FxManager.GetInstance().disableMountFx = disable;

    public static void DisableFashion(bool disable) => EntityManager.GetInstance().disableFashion = disable;

    /// <summary>
    /// The target flag says show, so the value is inverted. HideOthers writes the same flag.
    /// </summary>
    public static void DisableQiBao(bool disable) => EntityManager.GetInstance().showQiBao = !disable;

    public static void DisableHuoban(bool disable) => EntityManager.GetInstance().canShowPet = !disable;

    public static void SetAutoXp(bool auto) => LogicUserAutoFightState.s_autoXp = auto;

    public static void SetAutoSwitch(bool auto) => LogicUserAutoFightState.s_autoSwitch = auto;

    public static void SetAutoLongHou(bool auto) => LogicUserAutoFightState.s_autoLongHou = auto;

    public static void SetAutoFightInvalid(bool auto) => LogicUserAutoFightState.s_autoInvalid = auto;

    public static void SetAutoView(bool auto) => LogicUserAutoFightState.s_autoView = auto;

    public static void SetAutoRange(bool auto) => LogicUserAutoFightState.s_autoRange = auto;

    public static void SetAutoPet(bool auto) => LogicUserAutoFightState.s_autoPet = auto;

    public static void SetAutoQiBao(bool auto) => LogicUserAutoFightState.s_autoQiBao = auto;

    public static void SetAutoRangeDis(float dis) => LogicUserAutoFightState.s_autoRangeDis = dis;

    /// <summary>Lets auto-fight use a skill slot or keeps it from it.</summary>
    public static void SetAutoSlot(int slotId, bool auto)
    {
        if (auto)
            LogicUserAutoFightState.s_banAutoSlot.Remove(slotId);
        else
            LogicUserAutoFightState.s_banAutoSlot.Add(slotId);
    }

    /// <summary>The same for one kind of skill in a slot.</summary>
    public static void SetAutoSlotSkill(int slotId, int skillAutoType, bool auto)
    {
        var bans = LogicUserAutoFightState.s_banAutoSlotSkill;
        if (!bans.TryGetValue(slotId, out var banned))
        {
            // A slot without an entry has no banned kinds, so allowing one needs no entry. Banning
            // kind 1 in slot 2 creates the entry for 2; allowing it again removes the 1 but leaves
            // the entry in place.
            if (auto)
                return;
            bans[slotId] = banned = [];
        }
        if (auto)
            banned.Remove(skillAutoType);
        else
            banned.Add(skillAutoType);
    }

    public static void SetPcClickPath(bool auto) => KeyInput.s_PcClickPath = auto;
}
