/*
 * Forwards calls from scripts to the component of the active stage. Stage, Single and Multi ask
 * Active for the component on every use, so a call always reaches the stage that is active at that
 * moment. When the stage or the component is missing, the null-conditional call is skipped:
 * nothing is queued, no error is raised, and methods with a result return a default. Callers
 * therefore have to wait until the stage is shown, for example for CE_UISceneLoad_End.
 */
using System.Numerics;
using Engine.Scripting;

namespace Client.UI;

// The operations that scripts perform on the current stage. Each does nothing when the stage is of a kind that lacks the operation.
public sealed partial class SolenUISceneManager
{
    /// <summary>
    /// The common base, used for operations that do not depend on how many models a stage holds. Do
    /// not keep the result: after a change of stage it would still point to the old one.
    /// </summary>
    private UISceneBase? Stage => Active<UISceneBase>();

    /// <summary>
    /// For stages with one main model. Null on a stage for several models, so the operations
    /// without an index do nothing there.
    /// </summary>
    private UISceneBg? Single => Active<UISceneBg>();

    /// <summary>
    /// For stages with slots. Its operations take an index first, which tells the stage which model
    /// is meant.
    /// </summary>
    private UIMultipleSceneBg? Multi => Active<UIMultipleSceneBg>();

    /// <summary>
    /// Hands out the component itself instead of forwarding calls, so the caller must check for
    /// null, which it gets on other stages or when none is active.
    /// </summary>
    public UIWardrobeSceneBg? GetWardrobeScene() => GetActiveUIScene()?.GetComponent<UIWardrobeSceneBg>();

    /// <summary>
    /// Also used by LoadedWeaponCallBack to start a weapon's clip once the weapon has loaded.
    /// </summary>
    public void PlayInstanceAnim(string? anim) => Single?.PlayInstanceAnim(anim);

    public void PlayInstanceSimpleAnim(string? anim) => Single?.PlayInstanceSimpleAni(anim);

    public void ShowInstanceAnim(int animFsmID) => Single?.ShowInstanceAnim(animFsmID);

    public void ClearInstanceSimpleAniFsm() => Single?.ClearInstanceSimpleAniFsm();

    public void ShowInstanceVizovaAnim(int animFsmID, string? animName) => Single?.ShowInstanceVizovaAnim(animFsmID, animName);

    public void PlayInstanceDieEffect(float elapsedTime, float delay, float duration, bool reverse)
        => Single?.PlayInstanceDieEffect(elapsedTime, delay, duration, reverse);

    public void SetPlayerMountId(int mount_id, int stage_lv, Vector3 localPos) => Single?.SetPlayerMountId(mount_id, stage_lv, localPos);

    public void SetPlayerMountAni(string? ani) => Single?.SetPlayerMountAni(ani);

    public void SetWingFsmAndAfx(int animFsmID, int afxId) => Single?.SetWingFsmAndAfx(animFsmID, afxId);

    public void SetModelRotateActive(bool active) => Single?.SetModelRotateActive(active);

    public void PlayAddFxByAnimationID4ActorByID(int fxID, bool play_audio) => Single?.PlayAddFxByAnimationID4ActorByID(fxID, play_audio);

    public void RemoveFxByRuntimeIDByID(int fxId) => Single?.RemoveFxByRuntimeIDByID(fxId);

    public void SetInstancePartBoneScale(int partIndex, float partScale) => Single?.SetInstancePartBoneScale(partIndex, partScale);

    public void ShowActiveEffect(string? effect) => Single?.ShowActiveEffect(effect);

    public void SetInstanceTween(float x, float y, float z, float euler_x, float euler_y, float euler_z, float duration)
        => Single?.SetInstanceTween(x, y, z, euler_x, euler_y, euler_z, duration);

    public void SetSceneInstanceParam(float x, float y, float z, float euler_x, float euler_y, float euler_z)
        => Single?.SetSceneInstanceParam(x, y, z, euler_x, euler_y, euler_z);

    public void ShowModelRotate(string? euler) => Single?.ShowModelRotate(euler);

    public void PlaySpecialCameraEffect(int id) => Single?.PlaySpecialCameraEffect(id);

    public void ChangeUISceneEntityMaterial(string? matName) => Single?.ChangeUISceneEntityMaterial(matName);

    public void ClearUISceneEntityMaterial() => Single?.ClearUISceneEntityMaterial(destroy: false);

    /// <summary>
    /// Returns 0 when there is no single-model stage, so a caller cannot take 0 as proof that a
    /// sound is playing.
    /// </summary>
    public int PlayAudioByAnimationID(int fxID) => Single?.PlayAudioByAnimationID(fxID) ?? 0;

    /// <summary>
    /// Translates the id into the fx_id of its row before passing it on. Id 0 and ids without a row
    /// are ignored, and the present effect stays. The model is not rebuilt, unlike with a Jianpo
    /// request through CreateModel, which takes its effect from m_CurAttachFxId.
    /// </summary>
    public void OnlySetJianpoEffect(int id)
    {
        if (id != 0 && ShowModels.Row<CfgJianpoSheet>(id) is { } row)
            Single?.OnlySetJianpoEffect(row.fx_id);
    }

    /// <summary>
    /// Without a stage for several models the result is (0, 0, 0), which looks the same as a real
    /// position at the origin.
    /// </summary>
    public Vector3 GetMultiInstanceScreenPos(int index) => Multi?.GetGameObjectScreenPosByIndex(index) ?? default;

    public void PlayMultiInstanceDieEffect(int index, float elapsedTime, float delay, float duration, bool reverse)
        => Multi?.PlayInstanceDieEffectByIndex(index, elapsedTime, delay, duration, reverse);

    public void PlayMultiInstanceAnim(int index, string? anim) => Multi?.PlayInstanceAnimByIndex(index, anim);

    public void PlayMultiInstanceSimpleAnim(int index, string? anim) => Multi?.PlayInstanceSimpleAnimByIndex(index, anim);

    public void ShowMultiInstanceAnim(int index, int animFsmID) => Multi?.ShowInstanceAnimByIndex(index, animFsmID);

    public void ClearMultiInstanceAnim(int index) => Multi?.ClearInstanceSimpleAniFsmByIndex(index);

    public void ShowMultiInstanceVizovaAnim(int index, int animFsmID, string? animName) => Multi?.ShowInstanceVizovaAnimByIndex(index, animFsmID, animName);

    public void MultiAddFxByAfxID4Actor(int index, int fxID, bool play_audio) => Multi?.AddFxByAnimationID4ActorByID(index, fxID, play_audio);

    public void MultiRemoveFxByRuntimeIDByID(int index, int fxId) => Multi?.RemoveFxByRuntimeIDByID(index, fxId);

    /// <summary>
    /// A colour set here before the stage is active is lost. The colour that GiveKeptColor applies
    /// later is a single one without an index, so slots have to be coloured after loading.
    /// </summary>
    public void SetMultiInstanceElementMatColor(int index, EActorElementType elementType, Color color)
        => Multi?.SetElementMatColor(index, elementType, color);

    public void SetMultiInstancePartBoneScale(int index, int partIndex, float partScale)
        => Multi?.SetMultiInstancePartBoneScale(index, partIndex, partScale);

    /// <summary>
    /// Position and angles come as plain numbers, as in the single-model version, but a slot also
    /// takes a scale.
    /// </summary>
    public void SetMultiInstanceParam(int index, float x, float y, float z, float euler_x, float euler_y, float euler_z, float scale)
        => Multi?.SetSceneInstanceParam(index, x, y, z, euler_x, euler_y, euler_z, scale);

    public void SetMultiCameraParam(float x, float y, float z, float euler_x, float euler_y, float euler_z)
        => Multi?.SetMultiCameraParam(x, y, z, euler_x, euler_y, euler_z);

    public void SetMultiInstanceRotate(int index, bool actice) => Multi?.SetMultiInstanceRotate(index, actice);

    public void SetActive3DModel(bool active) => Stage?.SetEntityObjectActive(active);

    /// <summary>
    /// If no stage is active, neither callback is called. A script that waits for onPlayableStopped
    /// before going on must make sure that a stage is shown first.
    /// </summary>
    public void PlayPlayable(string? res_name, Action? onPlayablePlay, Action? onPlayableStopped)
        => Stage?.PlayPlayable(res_name, onPlayablePlay, onPlayableStopped);

    public void StopPlayable() => Stage?.StopPlayable();

    public void ClearPlayable() => Stage?.ClearPlayable();

    /// <summary>
    /// The index selects one of the stage's directors, not a model slot. As with PlayPlayable, the
    /// callback is dropped together with the call when there is no stage.
    /// </summary>
    public void PlayStaticDirector(int index, Action? onPlayableStopped) => Stage?.PlayStaticDirector(index, onPlayableStopped);

    public void StopStaticDirector(int index) => Stage?.StopStaticDirector(index);

    public void PauseStaticDirector(int index) => Stage?.PauseStaticDirector(index);

    public void SkipStaticDirector(int index, float time) => Stage?.SkipStaticDirector(index, time);

    public void SetGameObjActive(int index, bool active) => Stage?.SetGameObjActive(index, active);

    public void SetAllGameObjActive(bool active) => Stage?.SetAllGameObjActive(active);

    /// <summary>
    /// The function is handed to the stage that is active now. A stage shown later does not receive
    /// it, so scripts must register again after a change.
    /// </summary>
    public void AddEventListenerByIndex(int index, ScriptFunction? luaFunc) => Stage?.AddEventListenerByIndex(index, luaFunc);

    public void RemoveEventListener(int index) => Stage?.RemoveEventListener(index);

    /// <summary>
    /// Gives null both when no stage is active and when the active one lacks the component, so the
    /// callers above need only one null check for the two cases.
    /// </summary>
    private T? Active<T>() where T : Component => GetActiveUIScene()?.GetComponent<T>();
}
