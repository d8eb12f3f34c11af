/*
 * Steers the current cutscene and takes it down. Pause, continue, replay and skip go through
 * Enter, which yields a cutscene only once it has begun. Finish and failure run inside End, which
 * turns away a second end while one is under way; Clear does not use it. When a loaded cutscene is
 * taken down, its data is reset first, then the world is restored, then the resources are
 * released. RestoreWorld reads m_CurCutsceneInfo, so it has to run before ClearCutsceneRes sets
 * that to null.
 */
using System.Globalization;

namespace Client.Cinema;

// Steering a cutscene, and its three ways out: the finish, a failure, and being cleared away.
public sealed partial class CinemaManager
{
    private const string AnalyticsEvent = "cutscene_trial";

    private static readonly string[] s_CinemaPanels =
    [
        PanelConst.Panel_CinemaDialog, PanelConst.Panel_CinemaCaption, CutsceneInfo.AsidePanel, PanelConst.Panel_CinemaHead,
        PanelConst.Panel_CinemaLetter, PanelConst.Panel_CinemaTitle,
    ];

    private bool m_IsEnding;

    // Somebody skipped the cutscene before it had begun. That may lead only to its next stage, which is known when it begins.
    private bool m_SkipsAtStart;

    public void PauseCurCutscene() => Enter(ECutsceneStateType.ECutsceneState_Paused)?.PauseCutscene();

    public void ContinueCurCutscene() => Enter(ECutsceneStateType.ECutsceneState_Playing)?.PlayCutscene();

    public void ReplayCurCutscene() => Enter(ECutsceneStateType.ECutsceneState_Playing)?.ReplayCurCutscene();

    public void StopCurCutscene()
    {
        if (m_CurCfgCutsceneInfo == null)
            return;
        Record("ECutScene_SkipPlay");
        // A cutscene that has begun is stopped through its own info. One still loading has nothing
        // to stop, so it is finished directly.
        if (IsPlayingCutscene(isReally: true))
            CurCutsceneInfo?.StopCutscene();
        else
            CutsceneFinished();
    }

    public void SkipCurCutscene()
    {
        if (m_CurCfgCutsceneInfo == null)
            return;
        if (!IsPlayingCutscene(isReally: true))
        {
            m_SkipsAtStart = true;
            return;
        }
        Record("ECutScene_SkipPlay");

        // Panels that the skipped part has opened would cover the next one.
        foreach (string name in (string[])[CutsceneInfo.AsidePanel, .. m_EventOpenUINames])
            ClosePanel(name);
        // Enter also sets the state to playing, so a paused cutscene does not stay marked as
        // paused after the skip.
        Enter(ECutsceneStateType.ECutsceneState_Playing)?.SkipCutscene();
    }

    /// <summary>The cutscene to steer. One that has not begun can't be steered: it would play, or stand still, behind the loading panel.</summary>
    private CutsceneInfo? Enter(ECutsceneStateType state)
    {
        if (!IsPlayingCutscene(isReally: true) || CurCutsceneInfo is not { } info)
            return null;
        m_CutsceneStateType = state;
        return info;
    }

    private void Record(string eventType)
        => UmengDataManager.OnEvent(AnalyticsEvent, ["cutscene_id", "event_type"], [m_CurCutsceneID, eventType]);

    internal static void ReportSeen(int id) => EntityMsgHandler.SendSceneSetVarRequest("cinema", id.ToString(CultureInfo.InvariantCulture));

    private void CutsceneFinished() => End(FinishCutscene);

    // The callbacks in these steps may ask for the next cutscene, or for this end once more.
    private void End(Action steps)
    {
        // If a finish callback calls StopCurCutscene, the nested end returns here and the steps
        // are not run twice.
        if (m_IsEnding)
            return;
        m_IsEnding = true;
        try
        {
            steps();
        }
        finally
        {
            // Reset even when a step throws; otherwise every later end would be turned away.
            m_IsEnding = false;
        }
    }

    private void FinishCutscene()
    {
        // Read before ClearCutsceneData resets the state. It tells at the end whether the loading
        // panel is still to be closed.
        bool hadBegun = IsPlayingCutscene(isReally: true);
        // Local copies keep the reports and the ending on this cutscene, whatever the callback
        // below does to the fields.
        var (id, row) = (m_CurCutsceneID, m_CurCfgCutsceneInfo);
        UmengDataManager.OnEvent(AnalyticsEvent, ["cutscene_id", "event_type", "user_qte_times"], [id, "ECutScene_StopPlay", 0]);
        ReportSeen(id);
        CallOnce(ref onCutsceneFinished);
        EntityMsgHandler.SendCinemaPlayFinishRequest(id);
        if (row != null)
            Guarded.Run("the end of a cutscene", () => ApplyEnding(row));
        ClearCutsceneData();
        RestoreWorld();
        Scenes.SyncServerCreateTime();
        ClearCutsceneRes();
        if (!hadBegun)
            ClosePanel(PanelConst.Panel_CinemaLoading);
    }

    private static void ApplyEnding(CfgCutsceneInfo row)
    {
        Guarded.Run("telling the scripts of the end of a cutscene", row, static row => CallLuaMethodManager.OnPlayCinemaFinished(row.id, row.say_id));
        if (row.teleport_scene > 0 && !Scenes.isLoadingState)
            UILoadingPanel.s_Instance.OrNull()?.ShowTransition(row.teleport_scene);
        // Hiding comes before showing, so an index in both lists ends up enabled: hide 3 and 4,
        // show 4, and just 3 stays disabled.
        foreach (int index in row.end_hide_obj_index)
            SceneResManager.GetInstance().DisableObjs(index, "", disable: true);
        foreach (int index in row.end_show_obj_index)
            SceneResManager.GetInstance().DisableObjs(index, "", disable: false);
        if (row.finish_event.Length > 0)
            Events.PushEventToLua(row.finish_event);
    }

    /// <summary>
    /// Undoes what the cutscene changed in the world. The list, the hold and the camera flag are
    /// reset as they are released, so a second run does not release them again.
    /// </summary>
    private void RestoreWorld()
    {
        ActorLookAtUser.s_LookAtSwitch = true;
        EntityManager.GetInstance().ChangeAllShadowShowState(active: true, containUser: true);
        EntityManager.GetInstance().ChangeAllInteractionPosState(active: true);
        foreach (string name in m_ChangeSceneMultiSyncAnimList)
            SceneMultiSyncAnimator.SetAnimatorEnabled(name, enabled: true);
        m_ChangeSceneMultiSyncAnimList.Clear();
        m_WorldHold?.Dispose();
        m_WorldHold = null;
        if (m_HasBlankedViceCamera)
            CameraControl.instance?.SetViceCameraCullingMask(active: true);
        m_HasBlankedViceCamera = false;
        SolenUISceneManager.GetInstance().SetTPCameraState();
        UserController.enableRaycast = true;
        if (m_CurCutsceneInfo is { changeSceneBgMusic: true })
            Scenes.PlayCurSceneBgMusic(reset: false, smooth: true);
    }

    private void PlayCutsceneFail() => End(GiveUpCutscene);

    private void GiveUpCutscene()
    {
        // Callers waiting for the finish are told of a failure too, so they don't wait for a
        // cutscene that won't play.
        CallOnce(ref onCutsceneFinished);
        ClearCutsceneData();
        ClosePanel(PanelConst.Panel_CinemaLoading);

        // Somebody destroyed the cutscene after it had loaded.
        if (m_CurCutsceneInfo == null)
            return;
        RestoreWorld();
        ClearCutsceneRes();
    }

    /// <summary>
    /// Leaves onCutsceneFinished alone: finish and failure call it beforehand, and Clear drops it
    /// itself.
    /// </summary>
    private void ClearCutsceneData()
    {
        m_CutsceneStateType = ECutsceneStateType.ECutsceneState_None;
        (m_CurCutsceneID, m_CurCfgCutsceneInfo, m_CurCutsceneRes, m_SkipsAtStart) = (0, null, "", false);
        (onCutsceneStart, onCutsceneStaPlay) = (null, null);
        EndHaste();
        HoldUser(isHeld: false);
    }

    private void ClearCutsceneRes()
    {
        var info = CurCutsceneInfo;
        // Emptied before the info is cleared, so that code run by that clearing no longer finds
        // this cutscene as the current one.
        m_CurCutsceneInfo = null;
        info?.Clear();
        CinemaResManager.GetInstance().DestoryCutscene(info?.Owner.Name);
        foreach (var voice in m_CurPlayVoiceInfoList)
            voice.Dispose();
        m_CurPlayVoiceInfoList.Clear();
        m_PlayHeadActorList.Clear();
        EntityManager.GetInstance().ResetSceneTimeScale();

        // The names are copied into a new array, so a panel that changes m_EventOpenUINames while
        // closing does not disturb the loop.
        foreach (string name in (string[])[PanelConst.Panel_Cinema, .. s_CinemaPanels, .. m_EventOpenUINames, m_QTEOpenUIName])
            ClosePanel(name);
        m_EventOpenUINames.Clear();
        (m_CurActionPlayable, m_QTEOpenUIName) = (null, "");
    }

    /// <summary>Gives the current cutscene up without telling anybody.</summary>
    public override void Clear()
    {
        // Read first, because ClearCutsceneData sets the row to null.
        bool wasCurrent = m_CurCfgCutsceneInfo != null;
        ClearCutsceneData();
        if (wasCurrent)
        {
            RestoreWorld();
            ClearCutsceneRes();
        }
        // The loading panel may outlast its cutscene while frames are counted down to its closing,
        // so that case closes it as well.
        if (wasCurrent || m_WaitCloseCinemaLoadingFrame > 0)
            ClosePanel(PanelConst.Panel_CinemaLoading);
        // Dropped without being called, and the queued cutscenes go too, so nothing follows from
        // the one given up.
        onCutsceneFinished = null;
        m_NextCutscenes.Clear();
        (m_WaitCloseCinemaLoadingFrame, m_CinemaDelayLoadTime) = (0, 0);
    }
}
