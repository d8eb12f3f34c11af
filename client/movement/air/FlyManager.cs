/*
 * Serves flight settings from a lazily loaded config, keeps per-scene flight permission, and
 * drives the fly dungeon. While the dungeon state is on, each update pushes the player's
 * controller along m_FlyDungeonDir and then calls the registered scenery handlers. Turning the
 * state off releases the steering, which also happens on Clear and whenever a scene finishes
 * loading. Changes to the open status and to the current scene's permission are announced as
 * client events.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>The tuning of flight, where the player may fly, and the fly dungeon, in which the player flies on by itself.</summary>
public sealed class FlyManager : Singleton<FlyManager>
{
    private const int FlyDungeonMapType = 13;

    /// <summary>
    /// Keyed by scene id; a scene without an entry counts as permitted.
    /// </summary>
    private readonly Dictionary<int, bool> m_FlyRight = [];
    private Action? sceneMoveDelegate;
    private CfgFlyConfig? m_FlyConfig;
    private bool m_IsOpen;
    private bool m_FlyDungeonState;

    public static bool IsInFlyDungeon => GameSceneManager.GetInstance().cur_map_type == FlyDungeonMapType;

    public Vector3 m_FlyDungeonDir { get; private set; }

    /// <summary>
    /// Loaded on first use and kept until ClearConfig. If the lookup gives null, the next access
    /// tries again, and the properties below answer their fallbacks meanwhile.
    /// </summary>
    public CfgFlyConfig? FlyConfig => m_FlyConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgFlyConfig>("fly_config");

    public int swim_fsm_id => FlyConfig?.swim_special_fsm ?? -1;
    public float DropMinHeight => FlyConfig?.drop_min_height ?? 0;
    public float HeadHeight => FlyConfig?.head_height ?? 0;
    public int FlySkillCDId => FlyConfig?.cd_id ?? 0;
    public float FlySkillCDTime => FlyConfig?.cd_time ?? 0;
    public float FlySkillRotation => FlyConfig?.rotation_time ?? 0;
    public int FlyAudio => FlyConfig?.fly_audio ?? 0;
    public int DropAudio => FlyConfig?.drop_audio ?? 0;
    public float FlySkillMotionBlur => FlyConfig?.fly_skill_motion_blur ?? 0;
    public float FlyGlidingMotionBlur => FlyConfig?.fly_gliding_motion_blur ?? 0;
    public float m_DownGroundTime => FlyConfig?.down_ground_time ?? 0;
    public float m_DownGroundHeight => FlyConfig?.down_ground_height ?? 0;
    public float m_AutoFlySkillDistance => FlyConfig?.auto_fly_skill_distance ?? 0;
    public float m_FlyUpSpeed => FlyConfig?.fly_up_speed ?? 0;
    public float m_FlySkillUseDelayTime => FlyConfig?.fly_skill_delay_time ?? 0;
    public float FlySkyPathDistance => FlyConfig?.fly_sky_path_distance ?? 0;
    public float FlyPathDisDelta => FlyConfig?.fly_path_distance_delta ?? 0;
    /// <summary>
    /// Falls back to 1, not 0, so steering still works at full strength without a config.
    /// </summary>
    public float FlyDungeonDirRate => FlyConfig?.fly_dungeon_dir_rate ?? 1;
    public string FlySkillEffect => FlyConfig?.fly_skill_effect_name ?? "";

    /// <summary>The player has learnt to fly.</summary>
    public bool IsOpen
    {
        get => m_IsOpen;
        set
        {
            if (m_IsOpen == value)
                return;

            m_IsOpen = value;
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_FlyOpenStatus_Change);
        }
    }

    private static UserController? Controller => EntityManager.GetInstance().userEntity?.m_UserController;

    public CfgFlyHudConfig? GetFlyIconConf() => GameSceneManager.GetInstance().is_swim ? FlyConfig?.swim_icon_cfg : FlyConfig?.fly_icon_cfg;

    public void SetFlyRight(int sceneID, bool state)
    {
        // Stored for whichever scene is named, but the event goes out only when that is the
        // current one.
        m_FlyRight[sceneID] = state;
        if (sceneID == GameSceneManager.GetInstance().scene_id)
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_FlyRightUpdate);
    }

    public bool GetCanFlyByFlyRight(int sceneID) => m_FlyRight.GetValueOrDefault(sceneID, true);

    public void ClearFlyRight() => m_FlyRight.Clear();

    public void OnFlyDungeonStateChange(bool state)
    {
        // Repeated calls with the same state do nothing, so endMove and OnFlyingMoveEnd run only
        // when an active flight is turned off.
        if (m_FlyDungeonState == state)
            return;

        m_FlyDungeonState = state;
        if (state)
        {
            // Each flight starts straight ahead along Z, without the steering left from the last
            // one.
            m_FlyDungeonDir = Vector3.UnitZ;
            return;
        }

        CustomManager.GetInstance().endMove(CustomManager.ESteering.FlyDungeon);
        Controller?.OnFlyingMoveEnd();
    }

    /// <summary>
    /// Steering is added to a constant forward unit and the sum is not normalised: with a rate of
    /// 0.5, dir (1, 0, 0) gives (0.5, 0, 1).
    /// </summary>
    public void OnFlyDungeonDirChange(Vector3 dir) => m_FlyDungeonDir = Vector3.UnitZ + dir * FlyDungeonDirRate;

    public void BlindFlyDungeonMoveHandler(Action handler) => sceneMoveDelegate += handler;

    /// <summary>
    /// Delegates compare by target and method, so passing the same method of the same object
    /// removes the earlier registration.
    /// </summary>
    public void UnBlindFlyDungeonMoveHandler(Action handler) => sceneMoveDelegate -= handler;

    public override void OnUpdate(float deltaTime) => UpdateFlyDungeon();

    public override void Clear()
    {
        OnFlyDungeonStateChange(state: false);
        // Sets the field, not IsOpen, so no CE_FlyOpenStatus_Change is pushed. Permissions and
        // config have their own clearing methods.
        m_IsOpen = false;
    }

    public override void ClearConfig() => m_FlyConfig = null;

    protected override void OnInit() => ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SceneLoadFinished, OnSceneLoadEnd);

    private void UpdateFlyDungeon()
    {
        // The state flag alone is not enough: the current map must also be a fly dungeon and the
        // player must have a controller.
        if (!m_FlyDungeonState || !IsInFlyDungeon || Controller is not { } controller)
            return;

        // The player flies on by itself, as if the stick were held.
        if (!controller.isJoystaickInput)
            CustomManager.GetInstance().beginMove(CustomManager.ESteering.FlyDungeon);
        controller.ActionMove(m_FlyDungeonDir);
        sceneMoveDelegate?.Invoke();
    }

    private void OnSceneLoadEnd(ClientEvent _)
    {
        // A state turned on before the load finishes is dropped here, so it must be set again
        // afterwards.
        OnFlyDungeonStateChange(state: false);
        CameraControl.instance?.SetCameraFarClipPlane(GameSceneManager.GetInstance().camera_far_clip_plane);
    }
}
