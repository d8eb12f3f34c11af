/*
 * Connects the items and clips of cutscenes to the rest of the game. OnInit puts the manager's
 * methods into static handler slots and registers two client events; the handlers then change
 * music, call the scripts or close panels. Text that the player must read pauses the cutscene
 * first, and PlayCutsceneAsideComplete or GoOnWithout later resumes, moves or stops it. Bubbles
 * and emojis share one list of actors, in which an actor's position is the number given to
 * scripts.
 */
using System.Numerics;

namespace Client.Cinema;

// What the items and clips of a cutscene ask of music, story panels and the actors' heads.
public sealed partial class CinemaManager
{
    /// <summary>
    /// Removing or reordering entries during a cutscene would make the numbers that scripts hold
    /// point to other actors.
    /// </summary>
    private readonly List<CutsceneActor> m_PlayHeadActorList = [];

    /// <summary>Where the cutscene goes on after the last narrator's text, in seconds, as the scripts were told.</summary>
    private float m_AsideTime;

    protected override void OnInit()
    {
        // The slots are assigned, not added to, so each has one receiver and a later assignment
        // replaces it.
        CutscenePlayer.m_OnReplaceUserHandler = CloneUserInstance;
        CutscenePlayer.m_OnChangeUserFashionHandler = ChangeUserInstanceFashion;
        InstallSequencerHooks();
        InstallTimelineHooks();
        Events.RegisterEvent(ClientEventID.CE_SceneLoadFinished, OnLoadSceneFinished);
        Events.RegisterEvent(ClientEventID.CE_CinemaQTE_End, OnCinemaQTEEnd);
    }

    private void InstallSequencerHooks()
    {
        PlaySceneBgMusic.onPlayBgMusicEventHandler = OnPlayBgMusicEvent;
        StopSceneBgMusic.onStopBgMusicEventHandler = OnStopBgMusicEvent;
        PlayAsideEvent.s_OnPlayAsideEventHandler = OnPlayAsideEvent;
        PlayDialogeEvent.s_OnPlayDialogeEventHandler = OnPlayDialogeEvent;
        PlayLetterEvent.s_OnPlayLetterEventHandler = OnPlayLetterEvent;
        PlayCaptionAction.s_OnPlayCaptionActionHandler = OnPlayCaptionEvent;
        PlayActorBubbleAction.s_OnPlayBubbleActionHandler = OnPlayActorBubbleEvent;
        PlayCinemaDialogAction.s_OnGetUserNameHandler = OnGetUserNameEvent;
        PlayScreenFxEvent.s_OnPlayScreenFxEventHandler = OnPlayScreenFxEvent;
        RemoveScreenFxEvent.s_OnRemoveScreenFxEventHandler = OnRemoveScreenFxEvent;
        PlayRawImageEvent.s_OnPlayRawImageEventHandler = OnPlayRawImageEvent;
        RemoveRawImageEvent.s_OnRemoveRawImageEventHandler = OnRemoveRawImageEvent;
        PlayCinemaLetterAction.s_OnGetUserNameHandler = OnGetUserNameEvent;
    }

    private void InstallTimelineHooks()
    {
        ZkPlaySceneMusicPlayable.onPlaySceneMusicEventHandler = OnPlaySceneMusicEvent;
        ZkStopSceneMusicPlayable.onStopSceneMusicEventHandler = OnStopSceneMusicEvent;
        ZkGlobalMixerBehaviour.s_OnGetUserNameHandler = OnGetUserNameEvent;
        ZkPlayScreenFxPlayable.s_OnPlayScreenFxHandler = OnPlayScreenFx;
        ZkGlobalMixerBehaviour.s_OnPlayAsideHandler = OnPlayAsideEvent;
        ZkEventPlayable.s_OnPlayEventHandler = OnPlayEvent;
        ZkActionPlayable.s_OnPlayActionHandler = OnPlayAction;
        BubblePlayable.s_OnPlayBubbleActionHandler = OnPlayActorBubbleEvent;
        ZkCaptionPlayable.s_OnPlayCaptionActionHandler = OnPlayCaptionEvent;
        EmojiPlayable.s_OnPlayEmojiActionHandler = OnPlayActorEmojiEvent;
    }

    /// <summary>
    /// Id 0 means back to the scene's own music. It is sent as the current music's id with active
    /// false, so that it passes the id check in OnPlaySceneMusicEvent.
    /// </summary>
    private void OnPlayBgMusicEvent(int id) => OnPlaySceneMusicEvent(id != 0 ? id : Scenes.curBgMusicID, active: id != 0);

    private void OnStopBgMusicEvent() => OnStopSceneMusicEvent(pause: true);

    private void OnPlaySceneMusicEvent(int id, bool active)
    {
        // The end of a clip counts only while its own music is still current: if clip 5 ends after
        // music 7 has taken over, 7 plays on.
        if (CurCutsceneInfo is not { } info || !active && id != Scenes.curBgMusicID)
            return;
        // True while the cutscene has replaced or silenced the scene's music, false once that
        // music is back.
        info.changeSceneBgMusic = active;
        if (active)
            Scenes.ChangeSceneBgMusic(id, reset: false);
        else
            Scenes.PlayCurSceneBgMusic(reset: false, smooth: true);
    }

    private void OnStopSceneMusicEvent(bool pause)
    {
        if (CurCutsceneInfo is not { } info)
            return;
        info.changeSceneBgMusic = pause;
        if (pause)
            Scenes.StopSceneBgMusic(reset: false);
        else
            Scenes.PlayCurSceneBgMusic(reset: false, smooth: true);
    }

    private void OnPlayAsideEvent(int aside_id, bool isTransition, float time)
    {
        // Pausing comes before the scripts are called. If they answered within the call, a later
        // pause would undo the answer.
        PauseCurCutscene();
        // Kept for GoOnWithout, which has to finish the aside itself when its panel can't be
        // loaded.
        m_AsideTime = time;
        if (CurCutsceneInfo != null)
            CallLuaMethodManager.PlayCutsceneAside(aside_id, isTransition, time);
    }

    /// <param name="time">Above 0: where the cutscene is put, still paused. Otherwise it goes on where it stands.</param>
    public void PlayCutsceneAsideComplete(float time)
    {
        if (CurCutsceneInfo is not { } info)
            return;
        // With a duration of 30, time 0 continues, 12 moves there, and 30 or more stops. Reaching
        // the end of either the timeline or the sequencer is enough; one that is missing compares
        // as false.
        if (time <= 0)
            ContinueCurCutscene();
        else if (time >= info.playableDirector?.Duration || time >= info.cutscene?.Duration)
            StopCurCutscene();
        else
            info.CutsceneScrubToTimeExtra(time);
    }

    /// <summary>A panel could not be loaded. If the cutscene waits for it, nobody else would end the pause.</summary>
    internal void GoOnWithout(string panel)
    {
        // A missing aside panel matters only during a pause, since otherwise nothing waits for it.
        bool isAside = panel == CutsceneInfo.AsidePanel && m_CutsceneStateType == ECutsceneStateType.ECutsceneState_Paused;
        if (isAside && m_AsideTime > 0)
            PlayCutsceneAsideComplete(m_AsideTime);
        // Also runs after the jump above, because scrubbing leaves the cutscene paused. A panel
        // from an event clip gets the same call, whether or not the cutscene is paused.
        if (isAside || m_EventOpenUINames.Contains(panel))
            ContinueCurCutscene();
    }

    private void OnPlayDialogeEvent(int id)
    {
        PauseCurCutscene();
        if (CurCutsceneInfo != null)
            CallLuaMethodManager.PlayCutsceneDialoge(id);
    }

    /// <summary>
    /// Only pauses; the letter's id is not passed on from here.
    /// </summary>
    private void OnPlayLetterEvent(int letter_id) => PauseCurCutscene();

    private void OnPlayCaptionEvent(int caption_id, bool active)
    {
        if (CurCutsceneInfo == null)
            return;
        // The scripts show the caption, but its end closes the panel directly, whatever the
        // caption's id.
        if (active)
            CallLuaMethodManager.PlayCutsceneCaption(caption_id);
        else
            ClosePanel(PanelConst.Panel_CinemaCaption);
    }

    private static string OnGetUserNameEvent() => User?.roleName ?? "";

    /// <summary>
    /// Null for a number outside the list, negative ones included.
    /// </summary>
    public CutsceneActor? GetPlayHeadActor(int index) => m_PlayHeadActorList.ElementAtOrDefault(index);

    private void OnPlayActorBubbleEvent(CutsceneActor? cutsceneActor, int bubble_id, Vector3 offset, float factor_rate, bool active)
    {
        // Taking away a bubble from an actor who was never listed gives -1 and stops here, so
        // scripts receive only valid numbers.
        if (HeadIndexOf(cutsceneActor, adds: active) is not (>= 0 and int index))
            return;
        if (active)
            CallLuaMethodManager.PlayCutsceneActorBubble(index, bubble_id, offset, factor_rate);
        else
            CallLuaMethodManager.RemoveCutsceneActorBubble(index, bubble_id);
    }

    private void OnPlayActorEmojiEvent(CutsceneActor? cutsceneActor, string emoji_name, Vector3 offset, float factor_rate, bool active)
    {
        if (HeadIndexOf(cutsceneActor, adds: active) is not (>= 0 and int index))
            return;
        if (active)
            CallLuaMethodManager.PlayCutsceneActorEmoji(index, emoji_name, offset, factor_rate);
        else
            CallLuaMethodManager.RemoveCutsceneActorEmoji(index, emoji_name);
    }

    /// <summary>The number by which scripts know an actor for the rest of the cutscene, or -1.</summary>
    private int HeadIndexOf(CutsceneActor? actor, bool adds)
    {
        if (!actor.IsAlive())
            return -1;
        // The first actor to show something gets 0, the next 1, and both keep their numbers when
        // they show something again. A removal passes adds as false and so never lengthens the
        // list.
        if (adds && !m_PlayHeadActorList.Contains(actor))
            m_PlayHeadActorList.Add(actor);
        return m_PlayHeadActorList.IndexOf(actor);
    }

    private static void OnPlayScreenFxEvent(string fxName) => TellScripts(ClientEventID.CE_CinemaScreenFx_Play, fxName);

    /// <summary>
    /// Removal is the same event as playing, sent without arguments.
    /// </summary>
    private static void OnRemoveScreenFxEvent() => TellScripts(ClientEventID.CE_CinemaScreenFx_Play);

    /// <summary>
    /// The chosen list becomes the whole argument list: one name to play, nothing to remove.
    /// </summary>
    private static void OnPlayScreenFx(string fxName, bool active) => TellScripts(ClientEventID.CE_CinemaScreenFx_Play, active ? [fxName] : []);

    private static void OnPlayRawImageEvent(string res_name, int depth) => TellScripts(ClientEventID.CE_CinemaRawImage_Play, res_name, depth);

    private static void OnRemoveRawImageEvent() => TellScripts(ClientEventID.CE_CinemaRawImage_Play);

    private static void TellScripts(int eventID, params object?[] args) => Events.PushEventToLua(eventID, isImmediately: true, timeLock: 0, args);
}
