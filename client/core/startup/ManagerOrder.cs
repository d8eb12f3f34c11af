using System.Runtime.CompilerServices;
using Client.Actor;
using Client.Cinema;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Homeland;
using Client.Movement;
using Client.Net;
using Client.Platform;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Client.UI;
using Client.Update;
using Solen.MsgHandle;

namespace Client.Core;

/// <summary>
/// The order in which the managers are made, initialised and updated. It stands here and nowhere else: a manager that is missing is
/// made on first use and runs after all others. Each entry is guarded by itself, so that one failure takes nothing else with it.
/// </summary>
public static class ManagerOrder
{
    /// <summary>Managers that are components. Of equal update order the earlier one runs first.</summary>
    public static readonly Func<Component>[] Components =
    [
        NetManager.GetInstance,
        ClientEventManager.GetInstance,
        ResourceProcessor.GetInstance,
        LoadingTaskManager.GetInstance,
        SimpleLoaderManager.GetInstance,
        SceneResManager.GetInstance,
        UIResManager.GetInstance,
        SpriteAtlasManager.GetInstance,
        PrefabResManager.GetInstance,
        PrefabSceneResManager.GetInstance,
        MatResManager.GetInstance,
        FxResManager.GetInstance,
        AudioResManager.GetInstance,
        LightingAssetsResManager.GetInstance,
        TAManager.GetInstance,
        ScreenshotManager.GetInstance,
        GuideManager.GetInstance,
        DialogLight.GetInstance,
        MoveTrackManager.GetInstance,
    ];

    /// <summary>Managers that register themselves and that the ones below build on.</summary>
    public static readonly Func<BaseManager>[] First =
    [
        NativeTime.GetInstance,
        UIAudioManager.GetInstance,
        DialogManager.GetInstance,
        CinemaManager.GetInstance,
        VoiceManager.GetInstance,
    ];

    /// <summary>The other managers that register themselves, in the order of their updates.</summary>
    public static readonly Func<BaseManager>[] Registered =
    [
        PrefsManager.GetInstance,
        StaticStringManager.GetInstance,
        StyleConfigManager.GetInstance,
        UIButtonScaleManager.GetInstance,
        SongshenManager.GetInstance,
        SystemSettingManager.GetInstance,
        LogicPowerSaving.GetInstance,
        MsgHeartbeatManager.GetInstance,
        GameSceneManager.GetInstance,
        PreloadResManager.GetInstance,
        SwitchLineManager.GetInstance,
        ActorManager.GetInstance,
        EntityManager.GetInstance,
        ClientEntityManager.GetInstance,
        BaitanEntityManager.GetInstance,
        LingqiManager.GetInstance,
        FlyManager.GetInstance,
        ForceFieldMgr.GetInstance,
        InertiaMgr.GetInstance,
        FightSettingConfigManager.GetInstance,
        SkillMgr.GetInstance,
        ClientZhanbaoManager.GetInstance,
        AnimationFxManager.GetInstance,
        AvatarManager.GetInstance,
        SkillLineMgr.GetInstance,
        EarlyWarningManager.GetInstance,
        SkillSlotMgr.GetInstance,
        UserTargetMgr.GetInstance,
        FxManager.GetInstance,
        AttachedFxManager.GetInstance,
        SceneDynamicFxManager.GetInstance,
        ScreenPromptManager.GetInstance,
        HeadInfoManager.GetInstance,
        CinemaResManager.GetInstance,
        UmengDataManager.GetInstance,
        PanelManager.GetInstance,
        NetManagerToLua.GetInstance,
        CallHostFromLua.GetInstance,
        EntityManagerToLua.GetInstance,
        AndroidPermissionManager.GetInstance,
    ];

    /// <summary>The managers that the game initialises and updates itself.</summary>
    public static readonly Func<SingleManager>[] Singles =
    [
        ComponentPoolManager.GetInstance,
        SoundManager.GetInstance,
        PanelCoreManager.GetInstance,
        CustomManager.GetInstance,
        NPCManager.GetInstance,
        ZhanbaoManager.GetInstance,
        LogicMgr.GetInstance,
        ActorAssembleManager.GetInstance,
        ClientStateMgr.GetInstance,
        SolenUISceneManager.GetInstance,
        CreateRoleManager.GetInstance,
        ScreenAdapterManager.GetInstance,
        WingInstanceManager.GetInstance,
        ShareManager.GetInstance,
        MiniClientManager.GetInstance,
        SkillFlyMgr.GetInstance,
        HomelandBuildModeManager.GetInstance,
    ];

    public static readonly Func<MsgHandlerBase>[] MessageHandlers =
    [
        New<LoginMsgHandler>,
        New<EntityMsgHandler>,
        New<FightMsgHandler>,
        New<HeartbeatMsgHandler>,
        New<PropsMsgHandler>,
        New<FlyMsgHandler>,
        New<ChunkMsgHandler>,
    ];

    public static void MakeComponents()
    {
        foreach (var make in Components)
            Guard(() => make(), NameOf(make));
    }

    public static void MakeFirst()
    {
        foreach (var make in First)
            Guard(() => make(), NameOf(make));
    }

    /// <summary>Makes the registered managers. Those that something asked for earlier take their place in the order too.</summary>
    public static void MakeRegistered()
    {
        List<BaseManager> ordered = [];
        foreach (var make in First.Concat(Registered))
            Guard(() => ordered.Add(make()), NameOf(make));

        var registry = BaseManager.s_ManagerList;
        ordered = [.. ordered.Intersect(registry), .. registry.Except(ordered)];
        registry.Clear();
        registry.AddRange(ordered);
    }

    public static void InitSingles()
    {
        foreach (var make in Singles)
            Guard(() => SolenGame.managerList.Add(make()), NameOf(make));
        foreach (var manager in SolenGame.managerList)
            if (!manager.isInited && !manager.isIniting)
            {
                manager.isIniting = true;
                Guard(manager.OnInit, manager.GetType().Name);
            }
    }

    public static void RegisterMessageHandlers()
    {
        foreach (var make in MessageHandlers)
            Guard(() => make().RegisterMsgHandler(), NameOf(make));
    }

    private static T New<T>() where T : MsgHandlerBase, new() => new();

    private static string NameOf(Delegate make) => make.Method.ReturnType.Name;

    /// <param name="what">Names the step in the log; its own code when left out.</param>
    internal static void Guard(Action step, [CallerArgumentExpression(nameof(step))] string what = "") => Guarded.Run($"starting up: {what}", step);
}
