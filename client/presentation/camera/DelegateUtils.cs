/*
 * Routes calls from the camera and the widgets to manager singletons by filling static delegate
 * fields, mostly with private handlers of this class. OnLateUpdate in CameraControl skips
 * delegates that are null, so before the assignments have run the camera still moves, but NPCs
 * don't fade and the pivot handler isn't called. The fading handlers keep static state between
 * frames, whereas the handlers below only forward their arguments.
 */
using Engine.Animation;

namespace Client.Presentation;

/// <summary>Sets the delegates by which the camera and the widgets call the game's managers, which they don't know. Called once, at start-up.</summary>
public static partial class DelegateUtils
{
    /// <summary>
    /// Plain assignment replaces whatever a field held, so a second call doesn't make any handler
    /// run twice.
    /// </summary>
    public static void InitAllDevelopDelegates()
    {
        YuloRepeatButton.PushVoiceEvent = OnPushRecordVoice_State;
        UIEmojiController.EmojiLoadFun = UIEmojiCLoadRes;
        UIEmojiController.EmojiAddCacheDelegate = UIEmojiAddCache;

        // Invoked last in OnLateUpdate, once the camera has been placed, because the fade depends
        // on its distance to the NPC in that frame.
        CameraControl.UpdateNPCAlphaAction = CameraControl_UpdateNPCAlpha;
        CameraControl.UpdateTargetAlphaAction = CameraControl_UpdateTargetAlpha;
        CameraControl.GetCameraAniAction = CameraControl_GetAnimationRes;
        CameraControl.LerpBreakAction = CameraControl_LerpBreak;
        CameraControl.OnTweenCompleteAction = CameraControl_TweenComplete;
        CameraControl.OnAngleChangeAction = CameraControl_AngleChange;
        // Invoked in OnLateUpdate before the camera follows and is placed, so those steps see the
        // pivot of the same frame.
        CameraControl.UpdateCameraPivotAction = CameraControl_UpdateCameraPivot;
        CameraControl.GetModifyCameraPriorityAction = CameraControl_GetModifyCameraPriority;

        ButtonScaleForClick.RefreshScaleAction = ButtonScaleForClick_RefreshScaleAction;
        RunTimeDelegate.PlaySoundAction = SoundManagerDelegate_PlaySound;
        RunTimeDelegate.CallLuaNoParamAction = Util.Call;
        RunTimeDelegate.UIFxController_PlayAction = UIFxController_Play;
        RunTimeDelegate.UIFxController_StopAction = UIFxController_Stop;
        YuloTextOnClick.OnClickTextEventAction = CallLuaMethodManager.OnClickTextEvent;

        UIVideoWidget.GetVolumeAction = UIVideoWidget_GetVolume;
        // Lowered volumes and a held snapshot both end when their object is disposed, so one
        // handler serves both recover delegates. It accepts null, which the mixer handler returns
        // when it holds nothing.
        UIVideoWidget.RecoverSoundAction = UIVideoWidget_Recover;
        UIVideoWidget.GetAudioMixer = UIVideoWidget_GetAudioMixer;
        UIVideoWidget.RecoverAudioMixer = UIVideoWidget_Recover;
    }

    private static void OnPushRecordVoice_State(bool state)
        => ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_RecordVoice_State, isImmediately: true, timeLock: 0, state);

    private static Routine? UIEmojiCLoadRes(string path, string name, DelegateDefine.PrefabResComplete callback)
        => PrefabResManager.GetInstance().LoadRes(path, name, callback, EAssetType.EAsset_Prefab);

    private static void UIEmojiAddCache(string path, string name, SceneObject? emoji)
        => PrefabResManager.GetInstance().AddCache(path, name, emoji, destroy: false);

    /// <summary>
    /// An asset of another type gives null instead of an exception.
    /// </summary>
    private static AnimationClip? CameraControl_GetAnimationRes(string name) => GameAnimResManager.GetInstance().GetAnimationRes(name) as AnimationClip;

    private static void CameraControl_LerpBreak() => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_LerpCamera_Break, isImmediately: true);

    private static void CameraControl_TweenComplete() => CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraTweenComplete);

    /// <summary>
    /// The values are passed by position, so the receiving script depends on this order.
    /// </summary>
    private static void CameraControl_AngleChange(int changing, float pitch, float yaw)
        => CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraAngleChange, changing, pitch, yaw);

    private static void CameraControl_UpdateCameraPivot(CameraControl? camera) => camera.OrNull()?.UpdateCameraPivot(force: false);

    /// <summary>
    /// The enum's number is the key: EModifyCameraPriority_Skill is looked up as 4, so renumbering
    /// the enum would select other settings.
    /// </summary>
    private static int CameraControl_GetModifyCameraPriority(EModifyCameraPriorityType type) => SettingMgr.GetInstance().GetModifyCameraPriority((int)type);

    private static void ButtonScaleForClick_RefreshScaleAction(ButtonScaleForClick? button) => button.OrNull()?.RefreshParam();

    private static void UIFxController_Play(UIFxController? effect) => effect.OrNull()?.Play(isClear: true, restart: true);

    private static void UIFxController_Stop(UIFxController? effect) => effect.OrNull()?.UnLoadFxRes();
}
