using System.Globalization;
using System.Numerics;
using Engine.Physics;

namespace Client.Scene;

// Handles the events of objects in scenes. The objects only report what happens to them.
public sealed partial class GameSceneManager
{
    /// <summary>Seven hours. This is a multiple of all usual lengths of animations, such as 7, 16, 25, 45 or 60 seconds.</summary>
    private const int SecondsOfAllRounds = 25200;

    private const float LongestSyncDelay = 0.1f;

    /// <summary>The effects that dynamic triggers have started on the player, by the id of the trigger.</summary>
    private readonly Dictionary<int, AnimationFxSetData> m_DynamicTriggerData = [];

    /// <summary>The camera state before the player entered the first of the camera triggers.</summary>
    private string m_PreCameraStateName = "";

    /// <summary>
    /// The camera states of the triggers in which the player stands. The latest is shown, and leaving a trigger removes only its own.
    /// </summary>
    private readonly List<string> m_TriggerCameras = [];

    /// <summary>Seconds until the animations that follow the server's clock are synchronised again; 0 when they don't have to be.</summary>
    private float m_SyncServerCreateTime;

    /// <summary>
    /// How many seconds these animations are behind the server's clock. They go by the game's own, which loses time in a freeze and in slow motion.
    /// </summary>
    private float m_SyncDelay;

    /// <summary>The player's colliders that are switched off during a scene change; null at other times.</summary>
    private List<Collider>? m_RestingColliders;

    /// <summary>True from the server's message about a new scene until the scene has been loaded. Meanwhile there is no ground for the player.</summary>
    public bool IsUserBetweenPlaces => isLoadingState || m_RestingColliders != null;

    /// <summary>Sets all delegates by which objects in scenes report their events. This happens at start-up, before the first scene is loaded.</summary>
    private void InstallSceneObjectHandlers()
    {
        SceneTrigger.onTriggerEnter += OnSceneTriggerEnter;
        SceneTrigger.onTriggerExit += OnSceneTriggerExit;
        SceneTrigger.onTriggerMax += OnSceneTriggerMax;
        SceneObjCollision.isTrggerCollision += IsTriggerUserCollison;
        ViewCone.onSeeTargetDir += OnSeTargetDir;
        SceneTrigger.onPlayFxAction = OnSceneTriggerPlayFx;
        SceneTrigger.onReportServerAction = OnSceneTriggerReportServer;
        DynamicTrigger.s_OnTriggerEventHandler = OnDynamicTriggerEvent;
        SceneMultiSyncAnimator.s_OnGetSyncTimeEventHandler = OnGetSyncTimeEventHandler;
        AnimationPushClientEvent.PushClientEventAction = OnAnimationPushClientEvent;
        Zk_GlobalRipple.onRain = OnRain;
    }

    public void OnSceneTriggerEnter(int type, SceneObject? go, string arg)
    {
        if (type != (int)SceneTrigger.ETriggerType.Camera || !go.IsAlive())
            return;
        if (!IsTriggerCameraShown)
            m_PreCameraStateName = CameraControl.instance?.PlainStateName ?? "";
        m_TriggerCameras.Add(arg);
        ChangeCameraState(arg);
    }

    public void OnSceneTriggerExit(int type, SceneObject? go, string arg)
    {
        if (type != (int)SceneTrigger.ETriggerType.Camera || !go.IsAlive() || m_TriggerCameras.LastIndexOf(arg) is not (>= 0 and int left))
            return;
        var (isShown, shown) = (IsTriggerCameraShown, m_TriggerCameras[^1]);
        m_TriggerCameras.RemoveAt(left);
        string next = m_TriggerCameras is [.., var latest] ? latest : m_PreCameraStateName;
        if (isShown && next != shown)
            ChangeCameraState(next);
    }

    /// <summary>
    /// True when the current camera state is that of a trigger. False outside all such triggers, and when other code has changed the camera since.
    /// </summary>
    private bool IsTriggerCameraShown
        => m_TriggerCameras is [.., var latest] && CameraControl.instance is { } camera && camera.GetRealStateByName(latest) == camera.curCameraStateInfo;

    public void OnSceneTriggerPlayFx(string fxName, Vector3 pos, Vector3 rot)
        => ScreenPromptManager.GetInstance().PlaySceneFx(fxName, pos, rot, needQueue: false);

    public void OnSceneTriggerMax(int id) => CallLuaMethodManager.OnSceneTriggerMax(id);

    /// <summary>
    /// Reports a trigger to the server. During a scene change nothing is reported, because for the server the player is already in the new scene.
    /// </summary>
    public void OnSceneTriggerReportServer(string key, string value)
    {
        if (m_RestingColliders == null)
            EntityMsgHandler.SendSceneSetVarRequest(key, value);
    }

    /// <summary>
    /// Removes the player from all triggers at the beginning of a scene change. The old scene still exists for some frames, but the player already has a
    /// position in the new one.
    /// </summary>
    internal void TakeUserFromTriggers()
    {
        GiveUserToTriggers();
        m_RestingColliders = [];
        RestUserColliders();
        DynamicTrigger.s_TargetTrans = null;
    }

    /// <summary>
    /// Switches the colliders of the player's model off. This is also done for a model that is created while a scene is being loaded, such as the mount. It
    /// could already be in a trigger when the triggers become active, and its entering would never be noticed.
    /// </summary>
    private void RestUserColliders()
    {
        if (m_RestingColliders == null || (User?.curInstance ?? User?.m_EntityDisplay.ActorInstance) is not { } model)
            return;
        foreach (var collider in model.Owner.GetComponentsInChildren<Collider>())
        {
            if (!collider.Enabled)
                continue;
            collider.Enabled = false;
            m_RestingColliders.Add(collider);
        }
    }

    internal void GiveUserToTriggers()
    {
        if (m_RestingColliders == null)
            return;
        foreach (var collider in m_RestingColliders)
            collider.OrNull()?.Enabled = true;
        m_RestingColliders = null;

        // This must be the player's own model and not the mount, because the player may dismount.
        DynamicTrigger.s_TargetTrans = User?.m_EntityDisplay.ActorInstance?.trans;
    }

    public void OnAnimationPushClientEvent(SceneObject sender, string eventString) => Events.PushEventToLua(eventString);

    public void SendEvent(SceneObject? obj, string arg) => Events.PushEvent(ClientEventID.CE_SceneTrigger, isImmediately: true, timeLock: 0, arg);

    /// <summary>Returns whether the player is driving a kart, which can knock objects over, and its speed.</summary>
    public bool IsTriggerUserCollison(out float speed)
    {
        var move = User is { IsTankMoveActive: true } user ? user.m_MoveModule : null;
        speed = move?.moveSpeed ?? 0;
        return move != null;
    }

    public void OnDynamicTriggerEvent(int id, int eventType, bool active, int param)
    {
        if (User is not { } user)
            return;
        if (eventType == (int)DynamicTrigger.ETriggerEventType.ETriggerEvent_GuideRoll)
            Events.PushEvent(ClientEventID.CE_GuideSkillRoll, isImmediately: true, timeLock: 0, active);
        if (eventType != (int)DynamicTrigger.ETriggerEventType.ETriggerEvent_PlayFx)
            return;

        if (m_DynamicTriggerData.Remove(id, out var playing))
            foreach (int effect in playing.fxIDList ?? [])
                AttachedFxManager.GetInstance().DestoryAttachedFx(effect, 0);
        if (!active)
            return;
        var started = m_DynamicTriggerData[id] = new AnimationFxSetData();
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(user.m_EntityID, param, needRePlayAnim: false, started, isSkill: false,
            playSound: true, playAction: true, duration: 0, aniBeginTime: 0, check_level: false, campId: 0, EFxType.EFx_Count);
    }

    /// <summary>Decides whether a view cone sees the player, and tells the server whenever that changes.</summary>
    public void OnSeTargetDir(int m_OwnerId, Transform? tran, float viewAngle, float radius, int layerMask, ref bool inArea)
    {
        if (!tran.IsAlive())
            return;
        bool wasSeen = inArea;
        inArea = User is { } user && IsInSight(user.m_Pos, tran, viewAngle, radius, layerMask);
        if (inArea != wasSeen && tran.Owner.GetComponentInParent<ActorInstance>() is { } watcher)
            EntityMsgHandler.SendSceneSetVarRequest(inArea ? "view_cone_in" : "view_cone_out", watcher.entityID.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Returns for how many seconds this instance of the scene has existed. The value is the same for all players. After seven hours it starts again at 0,
    /// because a float that counts several days isn't exact enough for parts of a second.
    /// </summary>
    public float OnGetSyncTimeEventHandler() => (float)((TimeManager.cur_time_seconds - server_create_time) % SecondsOfAllRounds);

    public void SyncServerCreateTime()
    {
        m_SyncServerCreateTime = SettingMgr.GetInstance().scene_sync_animator_time;
        m_SyncDelay = 0;
        SceneMultiSyncAnimator.SyncAllAnimator(OnGetSyncTimeEventHandler());
    }

    private void CountDownToAnimatorSync(float deltaTime)
    {
        if (m_SyncServerCreateTime <= 0)
            return;
        m_SyncServerCreateTime -= deltaTime;
        m_SyncDelay += Time.UnscaledDelta - deltaTime;
        if (m_SyncServerCreateTime <= 0 || (MathF.Abs(m_SyncDelay) > LongestSyncDelay && TimeScale.Current == 1))
            SyncServerCreateTime();
    }

    private static bool IsInSight(Vector3 place, Transform eye, float viewAngle, float radius, int obstacles)
    {
        Vector3 away = place - eye.Position;
        if (Zk_Utils.fastApproxDeltaDistance(away.X, away.Z) >= radius)
            return false;
        Vector3 direction = away.Normalized();
        return Vector3.Dot(direction, eye.Forward) > MathF.Cos(Angles.ToRadians(viewAngle / 2))
            && !Cast.Ray(eye.Position, direction, out _, away.Length(), obstacles);
    }
}
