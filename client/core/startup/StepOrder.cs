/*
 * Keeps one ordered table of actions, each tagged with the moments at which it takes part. Run
 * walks the table from top to bottom and invokes the rows whose moments overlap the one it was
 * given, so a row's position decides its turn and its flags decide its occasions. The rows reach
 * the managers when they run, through the small properties below the table, GetInstance or static
 * members. Each row goes through Guarded.Run by itself, so a later row must not count on an
 * earlier one having succeeded.
 */
using static Client.Core.EMoment;

namespace Client.Core;

/// <summary>
/// What ends and begins when the player leaves a place, arrives, returns to the login or is connected again. It stands here and nowhere
/// else: one list for all these moments, so that a step that one of them lacks is seen. A step that fails takes no other with it.
/// </summary>
public static class StepOrder
{
    /// <summary>
    /// The order of the rows is behaviour, so place a new one by what it needs and by what needs
    /// it. On ReturnLogin the player's action is dropped before the entities are removed, because
    /// that row reaches the player through EntityManager; on Reconnect the action is recorded
    /// before the player is stopped. Some steps stand twice because their turn differs:
    /// SameResource lights the scene before ready is reported, Loaded only after PushLoadEndEvent.
    /// Labels repeat too, as "telling the managers" does, so a label alone does not tell which row
    /// ran.
    /// </summary>
    private static readonly Step[] s_Steps =
    [
        // First the steps that still need the old entities. The building mode can also be begun during a load, so it is ended on arrival too.
        new(Notice | SameResource | Loaded | ReturnLogin | SwitchServer | Reconnect, "ending the building mode",
            () => HomelandBuildModeManager.GetInstance().EndBuildMode()),
        new(ReturnLogin, "ending the film", () => VideoMgr.instance?.GiveUp()),
        new(ReturnLogin | SwitchServer | Reconnect, "giving the player back to the triggers", () => Scenes.GiveUserToTriggers()),
        new(Notice, "taking the player from the triggers", () => Scenes.TakeUserFromTriggers()),

        // Leaving.
        new(Leave, "giving up a change that waits for its download", () => Scenes.GiveUpWaiting()),
        new(Leave, "taking the player out of its place", GameSceneManager.FreeUser),
        new(Leave, "freeing the camera", GameSceneManager.FreeCamera),
        new(Leave, "ending the missiles in hands", () => SkillFlyMgr.GetInstance().EndHeld()),
        new(Leave, "clearing the effects of the place", () => SceneDynamicFxManager.GetInstance().Clear()),
        new(Leave | ReturnLogin | SwitchServer | Reconnect, "ending the wait for the change", GameSceneManager.EndWait),
        new(LeaveScene | ReturnLogin | SwitchServer, "ending what scripts hold", CallHostFromLua.EndHolds),
        new(LeaveScene | ReturnLogin | SwitchServer, "closing the second view", () => CameraControl.instance?.SetViceCameraActive(false)),
        new(LeaveScene, "ending the player's lines", () => User?.ClearSkillLine()),
        new(LeaveScene, "ending the trail to the task", CallHostFromLua.StopTaskTrackPathFx),
        new(LeaveScene, "ending the missiles", () => SkillFlyMgr.GetInstance().EndFlights()),
        new(LeaveScene, "clearing the stages", () => SolenUISceneManager.GetInstance().ClearObj()),
        new(LeaveScene, "clearing the cutscene", () => CinemaManager.GetInstance().Clear()),
        new(LeaveScene | ReturnLogin, "giving up what the scene had yet to show", () => InterimTaskManager.GetInstance().Clear()),
        new(LeaveScene, "giving up the tutorial", () => Scenes.GiveUpTutorial()),
        new(LeaveScene | ReturnLogin | SwitchServer, "forgetting what was changed in the scene", () => SceneResManager.GetInstance().ForgetChanges()),
        new(LeaveScene, "pausing the task", () => User?.m_EnableAutoTaskTrack = false),

        // Arriving: the place first.
        new(Loaded | Reloaded | LoginScene, "ending the load", () => Scenes.EndLoading()),
        new(Loaded | Reloaded | SameResource, "showing the scene's sky", () => Scenes.ClearSceneSkyboxMat()),
        new(SameResource, "ending the weather of the last scene", () => Scenes.ClearWeatherAudio()),
        new(Loaded | SameResource, "starting the scene's sound", () => Scenes.StartSceneSound()),
        new(Loaded | SameResource, "applying the scene's rules", () => Scenes.ChangeSetting()),
        new(Loaded | LoginScene, "setting the camera", () => Scenes.InitCameraState(isForce: true)),
        new(SameScene | SameResource, "keeping the camera", () => Scenes.InitCameraState(isForce: false)),
        new(Resumed, "unlocking the camera", () => Scenes.UnlockCamera()),
        new(SameScene, "laying out the blocks anew", () => Scenes.LayOutBlocks()),
        new(Resumed, "asking for the blocks again", () => Scenes.AskForBlocksAgain()),
        new(SameScene | Resumed, "telling of the change", () => GameSceneManager.AnnounceStart(Scenes.scene_id)),
        new(SameResource, "telling that nothing loads", () => Scenes.TellOfShortWay()),
        new(SameResource, "unloading what the last scene used", () => ResourceManager.UnloadRes(EUnloadResType.EUnloadRes_Scene)),
        new(SameResource, "hiding the objects of the row", () => Scenes.HideObjectsOfRow()),
        new(SameResource, "lighting the scene", () => Scenes.RefreshSceneLighting()),

        // Everybody stands on the new ground before the server hears that the client is ready and sends more.
        new(SameScene | Resumed | SameResource | Loaded, "putting the player on the ground", () => Scenes.PutUserOnGround()),
        new(SameResource | Loaded, "resuming the task", GameSceneManager.ResumeUserTracking),
        new(Loaded | Reloaded, "finding what can be used", () => EntityManager.GetInstance().UpdateOperationEntityInteractInfos()),
        new(SameScene | Resumed | SameResource | Loaded, "following the scene's clock", () => Scenes.SyncServerCreateTime()),
        new(SameResource | Loaded | LoginScene, "showing the player's shadow", () => VarpZkUserShadow.Open(true)),
        new(SameScene | Resumed | SameResource | Loaded, "reporting ready", () => Scenes.ReportReady()),

        new(SameScene | Resumed, "placing the client's own entities", () => ClientEntityManager.GetInstance().OnChangeSceneNotify(Scenes.scene_id)),
        new(SameScene, "turning the camera", GameSceneManager.TurnCameraBehindUser),
        new(SameResource | Loaded, "telling that the scene stands", () => Scenes.PushLoadEndEvent()),
        new(Loaded, "showing the scene's name", () => Scenes.ShowScreenAreaTip()),

        // After the scripts have heard of the scene: a lighting or weather that they chose just now is kept.
        new(Loaded | Reloaded, "hiding the objects of the row", () => Scenes.HideObjectsOfRow()),
        new(Loaded | Reloaded, "changing its objects again", () => SceneResManager.GetInstance().RepeatChanges()),
        new(Loaded | Reloaded, "lighting the scene", () => Scenes.RefreshSceneLighting()),
        new(Loaded, "beginning with normal weather", () => Scenes.BeginWeather()),

        // A reload does not send CE_SceneLoadFinished, so what waits for that event is done here.
        new(Reloaded, "showing the homeland's grid", () => HomelandBuildModeManager.GetInstance().ShowGridAnew()),
        new(Reloaded, "playing what came during the load", () => InterimTaskManager.GetInstance().Complete(ClientEventID.CE_SceneLoadFinished)),

        // Back to the login.
        new(ReturnLogin, "leaving the server", LoginManager.LeaveServer),
        new(ReturnLogin, "forgetting the player's action", () => User?.AIController?.DropAiAction()),
        new(ReturnLogin, "removing the entities", () => EntityManager.GetInstance().RemoveAllEntity()),
        new(ReturnLogin, "removing the client's own entities", () => ClientEntityManager.GetInstance().DestoryAllEntity()),
        new(ReturnLogin, "dropping what was loaded ahead", () => PreloadResManager.GetInstance().Clear()),
        new(ReturnLogin, "letting go of the player", () => CameraControl.instance?.targetTrans = null),
        new(ReturnLogin, "letting go of the player's shadow", () => VarpZkUserShadow.SetTarget(null)),
        new(ReturnLogin, "ending the power saving", () => PowerSaving.GetInstance().OnReturnLogin()),
        new(ReturnLogin, "showing the interface", () => Panels.m_EnableActiveUIRoot = true),
        new(ReturnLogin, "forgetting who was faded", DelegateUtils.ReturnLogin),
        new(ReturnLogin, "clearing the sound", () => SoundManager.GetInstance().Clear()),
        new(ReturnLogin | SwitchServer, "clearing the managers", BaseManager.ClearAll),
        new(ReturnLogin, "telling the managers", BaseManager.ReturnLoginAll),
        new(ReturnLogin, "forgetting forced downloads", () => MiniClientManager.GetInstance().Clear()),
        new(ReturnLogin, "clearing the homeland", () => ChunkManager.instance.ReturnLogin()),
        new(ReturnLogin, "clearing the homeland's grid", () => HomelandBuildModeManager.GetInstance().ReturnLogin()),
        new(ReturnLogin, "telling the scripts", () => Util.Call("Game.ReturnLogin")),
        new(ReturnLogin, "counting triggers anew", () => DynamicTrigger.s_DynamicTriggerCount = 0),
        new(ReturnLogin, "resuming the reports", TAManager.TAInTracking),

        // Connecting again. The scripts do it, and the server answers later.
        new(Reconnect, "clearing the connection", () => NetManager.GetInstance().OnReConnect()),
        new(Reconnect, "putting the player's action aside", AIControllerManager.RecordCurUserAI),
        new(Reconnect, "telling the managers", BaseManager.ReConnectAll),
        new(Reconnect, "dropping the idle missiles", () => SkillFlyMgr.GetInstance().OnReConnect()),
        new(Reconnect, "stopping the player", () => User?.AIController?.Stop(EPathStopType.EPathStop_ReConnectServer)),
        new(Reconnect, "having the scripts connect", CallLuaMethodManager.OnTryConnectGameService),
        new(Reconnect, "ending the time to reconnect", () => NetManager.GetInstance().StopAutoReconnect()),
        new(Reconnect, "telling the scripts", () => Util.Call("Game.OnReConnect")),
        new(Rebuilt, "holding the new entity for the cutscene", () => CinemaManager.GetInstance().HoldNewUser()),
        new(Rebuilt, "expecting the player back in its place", () => Scenes.ExpectUserBack()),
        new(Rebuilt | SameScene | Resumed | SameResource, "showing at once who is there", () => ActorAssembleManager.GetInstance().RestoreAll()),
    ];

    /// <summary>
    /// When holds one or more moments joined with |, and What is the label given to Guarded.Run. Do
    /// takes no argument, so an action has to look up the scene, player or manager itself. The rows
    /// are built once, when the type is initialised, and serve all later runs; an action must
    /// therefore not hold on to anything that belongs to one scene or one player.
    /// </summary>
    private sealed record Step(EMoment When, string What, Action Do);

    /// <summary>
    /// Looked up at each use and not kept in a field, so that building the table does not ask for
    /// the manager; only a step that runs does. Rows such as GameSceneManager.FreeUser name static
    /// methods and need no instance here.
    /// </summary>
    private static GameSceneManager Scenes => GameSceneManager.GetInstance();

    /// <summary>
    /// Serves the ReturnLogin row that switches the interface on, and is likewise resolved only
    /// when that row runs.
    /// </summary>
    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    /// <summary>
    /// Can be null, so the rows use ?. and then do nothing: without a player,
    /// User?.m_EnableAutoTaskTrack = false assigns nothing and is no failure. It is read anew by
    /// each step, because ReturnLogin removes the entities partway through the list. A ReturnLogin
    /// step that needs the player belongs above that removal.
    /// </summary>
    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    /// <summary>
    /// Runs the steps one after the other before it returns, though work that a step sets going,
    /// such as connecting again through the scripts, can end later. The rows that name SameScene,
    /// for example, run in this order: keeping the camera, laying out the blocks, telling of the
    /// change, putting the player on the ground, following the clock, reporting ready, placing the
    /// client's own entities, turning the camera, showing who is there.
    /// </summary>
    public static void Run(EMoment moment)
    {
        // The test is for overlap, not equality: a row tagged SameScene | Resumed runs for either
        // moment, and just once if the given value holds both. A value with no bit set runs
        // nothing.
        foreach (var step in s_Steps)
            if ((step.When & moment) != 0)
                Guarded.Run(step.What, step.Do);
    }
}
