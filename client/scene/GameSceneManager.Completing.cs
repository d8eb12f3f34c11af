using PBProto;

namespace Client.Scene;

// The end of a scene change. The order of its steps stands in StepOrder.
public sealed partial class GameSceneManager
{
    private const float AreaTipSeconds = 3;

    /// <summary>A tutorial cutscene is about to begin, and the loading screen stays until it does.</summary>
    public static bool s_CinemaPlaying;

    /// <summary>What the last row has hidden, and the number of the root that it lies below: the root itself would be kept after its scene has gone.</summary>
    private List<string> m_HiddenObjs = [];
    private int? m_HidingRootId;

    /// <summary>The resource of the scene stands.</summary>
    public void LoadSceneResComplete() => StepOrder.Run(EMoment.Loaded);

    /// <summary>In a scene that begins with an automatic fight, the player doesn't run on as it did in the last one.</summary>
    public void ChangeSetting()
    {
        if (enterAutoFight && User is { IsAutoFight: false, m_MoveModule: { } move })
            move.OnStand();
    }

    public void ShowScreenAreaTip() => Events.PushEvent(ClientEventID.CE_ScreenAreaTip, isImmediately: true, timeLock: 0, curSceneName, AreaTipSeconds);

    /// <summary>Announces the end of the change: now, or after the tutorial cutscene that the scripts name.</summary>
    public void PushLoadEndEvent()
    {
        int cutscene = 0;
        Guarded.Run("asking for the tutorial cutscene", () => cutscene = CallLuaMethodManager.GetXinShouCinema());
        if (cutscene > 0)
        {
            // Raised first, for the cutscene may begin or even end within the call.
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

        // The cutscene ended without ever showing.
        if (s_CinemaPlaying)
            StartCinemaBegin();

        if (User is not { } user)
            return;
        TurnCameraBehindUser();
        SetFightCamera(user, user.IsPVPOrPVE());
        user.m_MoveLimitModule?.UnLimit();
        user.m_UserController?.m_ForceMoveForwardSticking = false;
    }

    /// <summary>A running load reports by itself, once the scene is there.</summary>
    internal void ReportReady()
    {
        if (!isLoadingState)
            SendReady();
    }

    /// <summary>When the server has moved the player meanwhile, to this scene or another on its resource, the player arrives with the reload.</summary>
    internal void CompleteReload()
    {
        if (m_RestingColliders == null)
            StepOrder.Run(EMoment.Reloaded);
        else
            OnResourceArrived(m_CurSceneRes);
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

    /// <summary>Rows that share a resource hide different objects and effects of it.</summary>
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
