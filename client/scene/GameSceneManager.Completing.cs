using PBProto;

namespace Client.Scene;

// The end of a scene change. The order of its steps is in StepOrder.
public sealed partial class GameSceneManager
{
    private const float AreaTipSeconds = 3;

    /// <summary>True when a tutorial cutscene is about to start. The loading screen stays open until then.</summary>
    public static bool s_CinemaPlaying;

    /// <summary>
    /// The objects that were hidden because of the last scene's row, and the id of that scene's root object. Only the id is stored, because a reference would
    /// keep the old scene in memory.
    /// </summary>
    private List<string> m_HiddenObjs = [];
    private int? m_HidingRootId;

    /// <summary>Called when the resource of the scene has been loaded.</summary>
    public void LoadSceneResComplete() => StepOrder.Run(EMoment.Loaded);

    /// <summary>Stops the player in a scene that begins with an automatic fight.</summary>
    public void ChangeSetting()
    {
        if (enterAutoFight && User is { IsAutoFight: false, m_MoveModule: { } move })
            move.OnStand();
    }

    public void ShowScreenAreaTip() => Events.PushEvent(ClientEventID.CE_ScreenAreaTip, isImmediately: true, timeLock: 0, curSceneName, AreaTipSeconds);

    /// <summary>Announces the end of the scene change. If the scripts name a tutorial cutscene, it is played first.</summary>
    public void PushLoadEndEvent()
    {
        int cutscene = 0;
        Guarded.Run("asking for the tutorial cutscene", () => cutscene = CallLuaMethodManager.GetXinShouCinema());
        if (cutscene > 0)
        {
            // This must be set before the call, because the cutscene may start or even end during the call.
            s_CinemaPlaying = true;
            if (CinemaManager.GetInstance().PlayCutscene(cutscene, null, StartCinemaBegin, ActionPushLoadEndEvent))
                return;
            s_CinemaPlaying = false;
        }
        ActionPushLoadEndEvent();
    }

    public void StartCinemaBegin()
    {
        s_CinemaPlaying = false;
        LoadingScreen?.CloseInternal(preload: true);
    }

    public void ActionPushLoadEndEvent()
    {
        Events.PushEvent(ClientEventID.CE_SceneLoadFinished, isImmediately: true, timeLock: 0, scene_id);
        Events.PushEventToLua(ClientEventID.CE_SceneLoadFinished, isImmediately: false, timeLock: 0, scene_id);

        // The loading screen is still open if the cutscene ended before it was shown.
        if (s_CinemaPlaying)
            StartCinemaBegin();

        if (User is not { } user)
            return;
        TurnCameraBehindUser();
        SetFightCamera(user, user.IsPVPOrPVE());
        user.m_MoveLimitModule?.UnLimit();
        user.m_UserController?.m_ForceMoveForwardSticking = false;
    }

    /// <summary>
    /// Tells the server that the client is ready. While a scene is being loaded, does nothing, because the server is told at the end of loading.
    /// </summary>
    internal void ReportReady()
    {
        if (!isLoadingState)
            SendReady();
    }

    /// <summary>
    /// Called when the current scene has been loaded again. If the server has meanwhile moved the player to a scene with the same resource, this also ends that
    /// scene change. The login screens may also have requested this scene meanwhile, and are then told that it is loaded.
    /// </summary>
    internal void CompleteReload()
    {
        if (m_RestingColliders != null)
        {
            OnResourceArrived(m_CurSceneRes);
            return;
        }
        StepOrder.Run(EMoment.Reloaded);
        if (m_IsLoginLoad && m_Callback != null)
            LoadLoginSceneResComplete();
    }

    private void SendReady()
    {
        EntityMsgHandler.SendSceneEnterReadyRequest();
        GiveUserToTriggers();
    }

    internal void PutUserOnGround()
    {
        if (!isLoadingState)
            User?.FixTeleportHeight();
    }

    internal void StartSceneSound()
    {
        PlayCurSceneBgMusic(reset: true, smooth: true);
        SetCurSceneAudioMixerSnapshot();
    }

    /// <summary>Several rows may use the same resource and hide different objects and effects of it.</summary>
    internal void HideObjectsOfRow()
    {
        var resources = SceneResManager.GetInstance();
        var hidden = ClientBlock?.disable_obj ?? [];
        if (resources.NodeLevelInfo?.InstanceId == m_HidingRootId)
            resources.DisableObjs([.. m_HiddenObjs.Except(hidden)], disable: false);
        resources.DisableObjs(hidden, disable: true);
        resources.NodeLevelInfo?.ShowFx(ClientBlock?.disable_fx_visiable ?? []);
        (m_HidingRootId, m_HiddenObjs) = (resources.NodeLevelInfo?.InstanceId, hidden);
    }

    internal static void ResumeUserTracking()
    {
        if (User is not { } user)
            return;
        user.m_EnableAutoTaskTrack = true;
        user.ClearClientArea();
    }
}
