/*
 * Takes a cutscene from the request to playback. PlayCutscene checks the request, Begin holds the
 * player and starts loading, at once or after a delay, and OnLoadCutsceneComplete casts and
 * initialises what was loaded. OnUpdate then waits for the scene and the dependent resources
 * before ReallyPlayCutscene leads to StartPlayback. m_CutsceneStateType carries this from frame to
 * frame as WaitLoad, Loading, Wait and Playing. A set m_CurCfgCutsceneInfo marks the manager as
 * taken, and queued requests are tried only once it is null again.
 */
using System.Numerics;

namespace Client.Cinema;

// How a cutscene begins: from the request to the first picture.
public sealed partial class CinemaManager
{
    private const float GroundSearchHeight = 2;

    // What was asked for while another cutscene was playing or ending.
    private readonly Queue<Action> m_NextCutscenes = [];
    /// <summary>
    /// Seconds left in the WaitLoad state before loading starts.
    /// </summary>
    private float m_CinemaDelayLoadTime;
    /// <summary>
    /// Updates left until the loading panel closes; 0 means no closing is due.
    /// </summary>
    private int m_WaitCloseCinemaLoadingFrame;

    /// <param name="cutsceneStart">Called when the cutscene has loaded, before its actors are made.</param>
    /// <param name="cutsceneFinished">Called at the end, also after a failed load; never when the answer is false.</param>
    /// <returns>False when it can't be played or another one is playing. One that is asked for while another one is just ending is played after that.</returns>
    public bool PlayCutscene(int id, OnCutsceneStaEventHandler? cutsceneStart = null, OnCutsceneEventHandler? cutsceneStaPlay = null,
        OnCutsceneEventHandler? cutsceneFinished = null)
    {
        // An id without a row is not queued, so its caller hears false at once.
        if (m_IsEnding && GetCfgCutsceneInfo(id) != null)
        {
            m_NextCutscenes.Enqueue(() =>
            {
                // The caller was already told true, so if the later attempt is refused, its end
                // callback must still run here.
                if (!PlayCutscene(id, cutsceneStart, cutsceneStaPlay, cutsceneFinished))
                    cutsceneFinished?.Invoke();
            });
            return true;
        }
        // Comes before anything is stored, so that a refused request leaves the running cutscene's
        // id and callbacks alone.
        if (RefusesAnother())
            return false;
        if (GetCfgCutsceneInfo(id) is not { } row)
        {
            Log.Warning($"The tables have no cutscene {id}");
            return false;
        }
        string res = GetCutsceneResByOccu(row);
        // When this check fails, the id is still passed to ReportSeen, but no callback is called.
        if (!MiniClientResManager.GetInstance().CheckCutsceneBeforePlaying(res))
        {
            ReportSeen(id);
            return false;
        }

        // Ids and callbacks are set before Begin, because loading can complete or fail within that
        // call and already needs them.
        m_CurCutsceneID = m_LastCutsceneID = id;
        (onCutsceneStart, onCutsceneStaPlay, onCutsceneFinished) = (cutsceneStart, cutsceneStaPlay, cutsceneFinished);
        Begin(row, res);
        return true;
    }

    public bool PlayCinemaNotice(int id, string? param, OnCutsceneEventHandler? cutsceneFinished)
        => PlayCutscene(id, info => OnCinemaStartCallback(info, param), null, cutsceneFinished);

    /// <summary>Plays what the server asks for, after the present cutscene: the server waits to hear of each one's end.</summary>
    public void PlayCinemaNotice(int id, string? param)
    {
        // While 12 is current, a notice for 15 is queued. A repeated 12 goes straight to
        // PlayCutscene, which refuses it unless 12 is just ending, so it does not wait behind
        // itself.
        if (m_CurCfgCutsceneInfo == null || id == m_CurCutsceneID)
            PlayCinemaNotice(id, param, cutsceneFinished: null);
        else
            m_NextCutscenes.Enqueue(() => PlayCinemaNotice(id, param, cutsceneFinished: null));
    }

    public bool PlayBossShowCinema(int id, int entityID, OnCutsceneEventHandler? cutsceneFinished)
        => PlayCutscene(id, info => OnBossShowCinemaStartCallback(info, entityID), null, cutsceneFinished);

    /// <summary>Plays a template that has no row.</summary>
    public bool PlayCutsceneTest(string? res_name)
    {
        if (RefusesAnother())
            return false;
        // A row that holds only the resource lets the rest of the path run as usual. Id and
        // callbacks are not set here.
        Begin(new CfgCutsceneInfo { res = res_name ?? "" }, res_name ?? "");
        return true;
    }

    public void PlayLastCutscene()
    {
        if (m_LastCutsceneID > 0)
            PlayCutscene(m_LastCutsceneID);
    }

    public void PreloadCutscene(int id)
    {
        // An unknown id gives an empty resource name, which ends the preload on the next line.
        string res = GetCutsceneResByOccu(GetCfgCutsceneInfo(id));
        if (res.Length == 0 || !MiniClientResManager.GetInstance().CheckCutsceneRes(res, raisePriority: true))
            return;
        CinemaResManager.GetInstance().LoadCutsceneRes(res, (_, info) =>
        {
            // If the cutscene has meanwhile become the current one, OnLoadCutsceneComplete loads
            // its resources for real, so no preload is wanted.
            if (info != m_CurCutsceneInfo)
                info?.LoadDependRes(preload: true);
        });
    }

    private bool RefusesAnother()
    {
        // The row is set from Begin on, so a cutscene that is still delayed or loading refuses
        // others too.
        if (m_CurCfgCutsceneInfo == null)
            return false;
        Log.Warning($"当前已经在播放剧情：{(m_CurCutsceneID != 0 ? m_CurCutsceneID : m_CurCutsceneRes)}");
        return true;
    }

    private void Begin(CfgCutsceneInfo row, string res)
    {
        (m_CurCfgCutsceneInfo, m_CurCutsceneRes) = (row, res);
        // A hold that is still there is kept, not replaced, so that EndHaste can release it.
        m_Haste ??= Haste.Hold();
        HoldUser(isHeld: true);
        AIControllerManager.StopUserAndUserPetAI(EPathStopType.EPathStop_None);
        // Cancels a closing still due from the cutscene before, which would otherwise take away
        // this one's loading panel.
        m_WaitCloseCinemaLoadingFrame = 0;
        m_CinemaDelayLoadTime = SettingMgr.GetInstance().cinema_delay_load;
        // Only a row with a transition is delayed. Otherwise loading starts now, and the panel is
        // left out when everything is loaded within the call and the row does not ask for it.
        if (m_CinemaDelayLoadTime > 0 && row.transition)
            m_CutsceneStateType = ECutsceneStateType.ECutsceneState_WaitLoad;
        else if (StartLoadCinemaRes() && !row.show_loading && CurCutsceneInfo is { isLoaded: true })
            return;

        // The load may have failed within the call, and then nobody would close the panel.
        if (m_CurCfgCutsceneInfo != null)
            Panels.ShowUIPanel(PanelConst.Panel_CinemaLoading, active: true);
    }

    /// <summary>The player's entity was made anew while a cutscene plays.</summary>
    internal void HoldNewUser()
    {
        // The new entity has not received the state that Begin gave the old one.
        if (m_CurCfgCutsceneInfo != null)
            HoldUser(isHeld: true);
    }

    private static void HoldUser(bool isHeld)
    {
        if (User is not { } user)
            return;
        user.userGameState = isHeld ? UserEntity.UserGameState.PlayCutscene : UserEntity.UserGameState.Normal;
        user.m_EnableAutoTaskTrack = !isHeld;
    }

    private bool StartLoadCinemaRes()
    {
        // Set before the request, because the answer may come within the call and
        // OnLoadCutsceneComplete drops it in any other state.
        m_CutsceneStateType = ECutsceneStateType.ECutsceneState_Loading;
        return CinemaResManager.GetInstance().LoadCutsceneRes(m_CurCutsceneRes, OnLoadCutsceneComplete);
    }

    private void OnLoadCutsceneComplete(string key, CutsceneInfo? cutsceneInfo)
    {
        // The cutscene was given up while it loaded.
        if (m_CutsceneStateType != ECutsceneStateType.ECutsceneState_Loading || key != m_CurCutsceneRes)
            return;
        // Covers both a missing result and one that can't play; what was loaded is destroyed
        // before the failure is handled.
        if (cutsceneInfo is not { canPlay: true })
        {
            CinemaResManager.GetInstance().DestoryCutscene(cutsceneInfo?.Owner.Name);
            PlayCutsceneFail();
            return;
        }

        m_CurCutsceneInfo = cutsceneInfo;
        // Taken out of the field before it runs, so that it can't run a second time.
        var start = onCutsceneStart;
        onCutsceneStart = null;
        Guarded.Run("casting a cutscene", () => start?.Invoke(cutsceneInfo));
        // The callback may have ended this cutscene, and then nothing more may be set up for it.
        if (m_CurCutsceneInfo != cutsceneInfo)
            return;
        cutsceneInfo.Init(_ => CutsceneFinished(), _ => CutsceneFinished());
        EntityManager.GetInstance().ChangeAllInteractionPosState(active: false);
        // From here OnUpdate checks each frame whether playback can begin.
        m_CutsceneStateType = ECutsceneStateType.ECutsceneState_Wait;
        cutsceneInfo.LoadDependRes(preload: false);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Tries at most one queued request per update, and only when no cutscene holds the
        // manager.
        if (m_CurCfgCutsceneInfo == null && m_NextCutscenes.TryDequeue(out var next))
            Guarded.Run("playing the next cutscene", next);
        if (m_CutsceneStateType == ECutsceneStateType.ECutsceneState_WaitLoad)
        {
            // With 0.5 seconds left and frames of 0.2, loading starts on the third update.
            m_CinemaDelayLoadTime -= deltaTime;
            if (m_CinemaDelayLoadTime <= 0)
                StartLoadCinemaRes();
            return;
        }

        RecoverFromUnloading();
        // Runs before the start of playback below, so a setting of 2 closes the panel on the
        // second update after that start.
        if (m_WaitCloseCinemaLoadingFrame > 0 && --m_WaitCloseCinemaLoadingFrame == 0)
            ClosePanel(PanelConst.Panel_CinemaLoading);
        // A cutscene that has vanished passes this test as well, so that ReallyPlayCutscene can
        // fail it instead of waiting for ever.
        if (m_CutsceneStateType == ECutsceneStateType.ECutsceneState_Wait && !Scenes.isLoadingState && CurCutsceneInfo is not { isLoaded: false })
            ReallyPlayCutscene();

        if (IsPlayingCutscene(isReally: true))
            EntityManager.GetInstance().KeepUserOutOfCutscene();
    }

    // A change of scenes empties the cache of cutscenes without a word, and the player would be held for ever.
    private void RecoverFromUnloading()
    {
        // A load whose task is gone would never answer, so it is requested again.
        if (m_CutsceneStateType == ECutsceneStateType.ECutsceneState_Loading && !CinemaResManager.GetInstance().HasLoadingTask(m_CurCutsceneRes))
            StartLoadCinemaRes();
        else if (IsPlayingCutscene(isReally: true) && CurCutsceneInfo == null)
            PlayCutsceneFail();
    }

    public void ReallyPlayCutscene()
    {
        m_WaitCloseCinemaLoadingFrame = SettingMgr.GetInstance().close_cinemaloading_frame;
        if (m_WaitCloseCinemaLoadingFrame < 1)
            ClosePanel(PanelConst.Panel_CinemaLoading);

        // Without a cutscene this is a failure; in None or Loading it goes straight to the end;
        // one already playing is not started again.
        if (CurCutsceneInfo is not { } info)
            PlayCutsceneFail();
        else if (m_CutsceneStateType is ECutsceneStateType.ECutsceneState_None or ECutsceneStateType.ECutsceneState_Loading)
            CutsceneFinished();
        else if (m_CutsceneStateType != ECutsceneStateType.ECutsceneState_Playing)
            StartPlayback(info);
    }

    private void StartPlayback(CutsceneInfo info)
    {
        EndHaste();
        CallOnce(ref onCutsceneStaPlay);
        // The callback just called may have stopped or replaced the cutscene.
        if (CurCutsceneInfo != info)
            return;
        ActorLookAtUser.s_LookAtSwitch = false;
        info.Owner.SetActive(true);
        info.ClearPreloadFx();
        // An existing hold on the world is kept, so there is one to give back at the end.
        m_WorldHold ??= CameraControl.instance?.HideWorld(EWorldRest.Object, set_mainlight: false, needsLight: true);
        // The call is made even when the flag is already true; the flag only remembers that the
        // camera was blanked at some point.
        m_HasBlankedViceCamera |= CameraControl.instance?.SetViceCameraCullingMask(active: false) == true;
        if (info.m_SyncPlayerInfo)
            PlaceUser(info.m_SyncPlayerPos, info.m_SyncPlayerRotY);
        UserController.enableRaycast = false;
        EntityManager.GetInstance().ChangeAllShadowShowState(active: false, containUser: true);
        // Must precede info.PlayCutscene, or it would overwrite a pause or an end that happens in
        // the first moment.
        m_CutsceneStateType = ECutsceneStateType.ECutsceneState_Playing;
        SolenUISceneManager.GetInstance().SetTPCameraState();
        Record("ECutScene_StartPlay");

        // Comes last, because the cutscene's first moment may already pause or end it.
        info.PlayCutscene();
        // Carries out a skip noted before playback began. The flag is cleared either way, so it
        // can't reach the next cutscene.
        if (m_SkipsAtStart)
            SkipCurCutscene();
        m_SkipsAtStart = false;
    }

    private void EndHaste()
    {
        m_Haste?.Dispose();
        m_Haste = null;
    }

    private static void PlaceUser(Vector3 place, float yaw)
    {
        if (User is not { curInstance: not null } user)
            return;
        Ray ray = default;
        // Only the height is replaced by the computed one; X and Z stay as the cutscene gives
        // them.
        place.Y = Zk_Utils.ComputeUserPosHeight(place, ref ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false, out _, out _, out _, GroundSearchHeight);
        user.ForceResetPostion(place);
        user.rotation = Rotations.FromEuler(0, yaw, 0);
        // Follows the rotation, since the camera is turned to stand behind the player's new
        // facing.
        GameSceneManager.TurnCameraBehindUser();
        user.SendMoveReport(force: true);
    }

    private void OnLoadSceneFinished(ClientEvent clientEvent)
    {
        // Scene cinema id 0 means there is nothing to play.
        if (Scenes.cinema_id != 0)
            CallLuaMethodManager.OnLoadSceneFinishedPlayCinema(Scenes.cinema_id);
    }
}
