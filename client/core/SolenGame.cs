using Engine.Rendering;
using Engine.Window;
using Zk.Lighting;

namespace Client.Core;

/// <summary>The running game: enters the login state and then drives what has no component of its own, frame by frame.</summary>
public sealed class SolenGame : Component
{
    private const int FrameRate = 30;

    /// <summary>Updated each frame, in this order.</summary>
    public static readonly List<SingleManager> managerList = [];

    public static SolenGame? Instance { get; private set; }

    /// <summary>
    /// Sets the frame rate of the player's graphics settings, which the scripts may already have applied while they started, or else the
    /// default.
    /// </summary>
    public static void SetFrameRate() => GameHost.TargetFrameRate = GraphicToggleSetting.instance?.s_frame_rate ?? FrameRate;

    public static void AndroidCheckServiceRuning() => Util.Call("Game.CheckRunningService");

    protected override void OnStarted()
    {
        Instance = this;
        UILoadingPanel.SetProgressOfLoad(1);
        ZkLightingAssets.LightingAssetsLoad_Fun = LightingAssetsResManager.GetInstance().LoadRes;
        ZkLightingAssets.LightingAssetsUnLoad_Fun = LightingAssetsResManager.GetInstance().UnLoadRes;
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Login);
        Chunk_VoxelRes.Init();
    }

    protected override void OnUpdate()
    {
        foreach (var manager in managerList)
            Guarded.Run("updating", manager, static one => one.DoUpdate(Time.Delta));
        ClientEventManager.GetInstance().Update();
        EntityManager.GetInstance().UpdateAllEntities(Time.Now, Time.Delta);
        BaseManager.UpdateAll(Time.Delta);
        ResourceManager.Update();
        FxManager.GetInstance().UpdateAllDisable();
        if (Input.WentDown(Key.Escape))
            OnEscape();
        PowerSaving.GetInstance().OnUpdate();
        InteractionPosition.Update();
    }

    protected override void OnFixedUpdate() => EntityManager.GetInstance().FixedUpdateAllEntity(Time.FixedNow, Time.Delta);

    protected override void OnLateUpdate() => EntityManager.GetInstance().LateUpdateAllEntities(Time.Now, Time.Delta);

    protected override void OnFocusChanged(bool focused)
    {
        Log.Info($"OnApplicationFocus {focused} --- {Time.Frame} {Time.Now} {Time.UnscaledNow}");
        if (focused)
        {
            ApplicationSetting.is_background = false;
            AndroidCheckServiceRuning();
            MsgHeartbeatManager.GetInstance().OnFocusCheckNet();
        }
        else
        {
            MsgHeartbeatManager.GetInstance().OnFocusLose();
            ApplicationSetting.is_background = true;
        }
        if (PowerSaving.IsPowerSaving)
            PowerSaving.GetInstance().LeavePowerSaving();
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_ApplicationFocus, isImmediately: true, 0, focused);
    }

    protected override void OnQuit()
    {
        ApplicationSetting.is_playing = false;
        PreloadResManager.GetInstance().OnQuit();
        NetManager.GetInstance().Clear();
        XmlCfgManager.GetInstance().Clear();
        SheetCfgManager.GetInstance().Clear();
        OperCfgManager.GetInstance().Clear();
        if (PowerSaving.IsPowerSaving)
            PowerSaving.GetInstance().LeavePowerSaving();
        if (ApplicationSetting.s_IsLuaReady)
            Guarded.Run("telling the scripts of the end", () => Util.Call("Game.OnApplicationQuit"));
        AppFacade.Instance.LuaManager?.Close();
        Shader.Globals.SetKeyword("_ROOMCLIP", false);
    }

    /// <summary>The back key closes the top panel; where none takes it, the scripts ask whether to quit.</summary>
    private static void OnEscape()
    {
        // The menu that this may open needs a cursor.
        CustomManager.GetInstance().customKeyInput?.ResetLockMouse();
        if (!ApplicationSetting.s_IsLuaReady || !PanelCoreManager.GetInstance().EscPopUI())
            CallLuaMethodManager.OnQuitGame();
    }
}
