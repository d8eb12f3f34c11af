/*
 * Plays, stops and mixes sounds for scripts and starts visual effects on the screen, in the scene
 * or on characters. Sounds go to SoundManager, while effects are spread over ScreenPromptManager,
 * AnimationFxManager, AttachedFxManager and a client event. Effect methods that return ids give
 * the script what it needs to end those effects later, as DestoryAttachedFx does for attached
 * ones.
 */
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// Sounds and effects. Methods that play a sound return its play id, or -1 when nothing was played.
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// Together with SceneEffect, these are the type numbers that scripts pass to PlayEffect. Other
    /// numbers play nothing.
    /// </summary>
    private const int ScreenEffect = 0;
    private const int SceneEffect = 1;

    private static SoundManager Sounds => SoundManager.GetInstance();

    public static void PlaySound(int id) => Sounds.PlaySound(id);

    public static void PlaySound(int id, ScriptFunction? endFunc) => PlaySoundReturnUID(id, endFunc);

    public static int PlaySoundReturnUID(int id) => (int)Sounds.PlaySound(id);

    /// <summary>
    /// The delegate declares no parameters, so whatever the sound manager reports at the end is
    /// dropped and the script function is called without arguments. A null endFunc makes the end do
    /// nothing.
    /// </summary>
    public static int PlaySoundReturnUID(int id, ScriptFunction? endFunc) => (int)Sounds.PlaySound(id, playSoundEnd: delegate { endFunc?.Call().Run(); });

    public static void PlayEntitySound(int id, int entityID) => Sounds.PlaySound(id, ownerEntity: EntityOf(entityID));

    public static void PlayPosSound(int id, float posX, float posY, float posZ) => Sounds.PlaySound(id, pos: new(posX, posY, posZ));

    public static void StopSound(int id) => Sounds.StopSound(id);

    public static void StopSoundRecoverSceneMusic(int uid) => Sounds.StopSoundRecoverSceneMusic(uid);

    /// <summary>
    /// The number is cast without a check, so the script must pass a valid ESoundType value.
    /// </summary>
    public static void PauseSound(int soundType) => Sounds.PauseSound((ESoundType)soundType);

    public static void ContinuPlaySound(int soundType) => Sounds.ContinuPlaySound((ESoundType)soundType);

    public static void ChangeToAudioMixerSnapshot(string? name, float timeToReach) => Sounds.ChangeToAudioMixerSnapshot(name, timeToReach);

    public static void ChangeToDefaultAudioMixerSnapshot(float timeToReach)
    {
        // Without a current snapshot name nothing changes. A negative time selects the default
        // duration, so -1 gives s_DefChangeSnapshotTime, while 0 is passed on as 0.
        if (Scenes.cur_audio_snapshot is { Length: > 0 } name)
            Sounds.ChangeToAudioMixerSnapshot(name, timeToReach < 0 ? SoundManager.s_DefChangeSnapshotTime : timeToReach);
    }

    public static void SetShieldPlayerFootSteps(bool isShield) => UserEntity.isPhotoShieldFootstep = isShield;

    public static void PlayEffect(int type, string? effect, bool effect_queue, bool enable_setting)
    {
        // A scene effect is played without an owner entity and doesn't use enable_setting, which
        // matters just for the screen effect below.
        if (type == SceneEffect)
            ScreenPromptManager.GetInstance().PlaySceneFx(effect, entityID: 0, effect_queue);
        else if (type == ScreenEffect)
            PushNow(ClientEventID.CE_ScreenUIEffect, effect, effect_queue, enable_setting);
    }

    public static void PlayAnimationFxSet(int entity_id, int afx_id) => AnimationFxManager.GetInstance().PlayAnimationFxSetByID(entity_id, afx_id);

    public static int[]? PlayAnimationFxSetReturnFxID(int entity_id, int afx_id, int replay_ani)
    {
        // Passed into the manager to collect the ids of the effects it starts. It is read right
        // after the call, and the list may be null, in which case the script gets null.
        var started = new AnimationFxSetData();
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(entity_id, afx_id, needRePlayAnim: replay_ani == 1, started);
        return started.fxIDList?.ToArray();
    }

    /// <summary>
    /// The argument order is swapped here: scripts give the entity first, the manager takes the
    /// animation id first.
    /// </summary>
    public static int[]? AddFxByAnimationID4EntityByID(int entity_id, int afx_id)
        => AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(afx_id, entity_id)?.ToArray();

    public static void AddFxByAnimationID4EntityByID(int entity_id, int afx_id, int layer)
        => AttachedFxManager.GetInstance().AddFxByAnimationID4EntityByID(afx_id, entity_id, layer: layer);

    public static void DestoryAttachedFx(int[]? fxList)
    {
        // A null list counts as empty, so the result of AddFxByAnimationID4EntityByID can be
        // passed in unchecked.
        foreach (int id in fxList ?? [])
            AttachedFxManager.GetInstance().DestoryAttachedFx(id);
    }
}
