/*
 * Passes script calls about the stage on to Stages, which does the work on models, cameras,
 * animations, effects and timelines. Nothing is stored here; what this layer adds is conversion.
 * PlaceOf turns a pair of texts into position and angles, ShowModels.Shade makes a colour from
 * three channels, and some plain numbers become EActorElementType values or a bool. Indexes and
 * ids are handed on unchecked, so Stages decides what an unknown one means.
 */
using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Controls the models, cameras and timelines of the current stage. Colour channels go from 0 to 255.</summary>
public partial class PanelManager
{
    public static void SetSceneInstanceParam(string? pos, string? euler)
    {
        // The pattern matches only when PlaceOf returns a value, so one empty text skips the whole
        // call: with pos "" and a valid euler, the angles aren't applied either.
        if (PlaceOf(pos, euler) is var (at, turn))
            Stages.SetSceneInstanceParam(at.X, at.Y, at.Z, turn.X, turn.Y, turn.Z);
    }

    /// <summary>
    /// An empty text means that no tween is requested at all. To turn the model without moving it,
    /// a script must therefore pass its present position as well. The duration goes on unchanged.
    /// </summary>
    public static void SetInstanceTween(string? pos, string? euler, float duration)
    {
        if (PlaceOf(pos, euler) is var (at, turn))
            Stages.SetInstanceTween(at.X, at.Y, at.Z, turn.X, turn.Y, turn.Z, duration);
    }

    /// <summary>
    /// The scale depends on the texts too: index 2 with pos "" and scale 1.5 changes nothing, so a
    /// script that only wants another scale must still pass position and angles.
    /// </summary>
    public static void SetMultiInstanceParam(int index, string? pos, string? euler, float scale)
    {
        if (PlaceOf(pos, euler) is var (at, turn))
            Stages.SetMultiInstanceParam(index, at.X, at.Y, at.Z, turn.X, turn.Y, turn.Z, scale);
    }

    /// <summary>
    /// Takes no index, unlike SetMultiInstanceParam, so a script can't choose between cameras here.
    /// The rule about empty texts is the same.
    /// </summary>
    public static void SetMultiCameraParam(string? pos, string? euler)
    {
        if (PlaceOf(pos, euler) is var (at, turn))
            Stages.SetMultiCameraParam(at.X, at.Y, at.Z, turn.X, turn.Y, turn.Z);
    }

    /// <summary>
    /// Copies X and Y into two out parameters, so the caller gets plain numbers instead of a
    /// vector.
    /// </summary>
    public static void GetUISceneMultiInstanceScreenPos(int index, out float posX, out float posY)
    {
        var place = Stages.GetMultiInstanceScreenPos(index);
        (posX, posY) = (place.X, place.Y);
    }

    public static int PlayAudioByAnimationID(int fxID) => Stages.PlayAudioByAnimationID(fxID);

    /// <summary>
    /// The cast accepts any number, even one without a name in EActorElementType, and Stages
    /// receives it as it is. Full red is 255, 0, 0 here, not 1, 0, 0.
    /// </summary>
    public static void SetInstanceElementMatColor(int elementType, float r, float g, float b)
        => Stages.SetInstanceElementMatColor((EActorElementType)elementType, ShowModels.Shade(r, g, b));

    /// <summary>
    /// Differs from the overload above by one more whole number in second place. Whole numbers also
    /// convert to float, so it is the count of arguments that selects the overload: four for the
    /// one above, five for this one.
    /// </summary>
    public static void SetInstanceElementMatColor(int elementType, int prat, float r, float g, float b)
        => Stages.SetInstanceElementMatColor((EActorElementType)elementType, prat, ShowModels.Shade(r, g, b));

    /// <summary>
    /// The text isn't read by PlaceOf, so an empty or null one isn't stopped here but reaches
    /// Stages.
    /// </summary>
    public static void ShowModelRotate(string? euler) => Stages.ShowModelRotate(euler);

    public static void SetModelRotateActive(bool active) => Stages.SetModelRotateActive(active);

    public static void SetMultiInstanceRotate(int index, bool active) => Stages.SetMultiInstanceRotate(index, active);

    public static void ChangeCameraPosParam(string? panelName, int modleType, int ui_scene_id, int occupation)
        => Stages.ChangeCameraPosParam(panelName, modleType, ui_scene_id, occupation);

    public static void RefreshUISceneCameraInfoByFigure() => Stages.RefreshUISceneCameraInfoByFigure();

    public static void SetSubPanelInstancePos(string? panelName) => Stages.SetSubPanelInstancePos(panelName);

    public static void SetTempUIPanelName(string? name) => Stages.SetTempUIPanelName(name);

    public static void SetMUISceneRoot(bool active) => Stages.SetMUISceneRoot(active);

    public static void SetMUISceneRootByAvatar(bool active)
    {
        Stages.SetMUISceneRootByAvatar(active);
        // Runs after the root has been switched, and for both values of active. SetMUISceneRoot
        // leaves this step out, so the two methods can't be exchanged.
        Stages.SetTPCameraState();
    }

    public static void PlayInstanceAnim(string? anim) => Stages.PlayInstanceAnim(anim);

    public static void PlayInstanceSimpleAnim(string? anim) => Stages.PlayInstanceSimpleAnim(anim);

    public static void ShowInstanceAnim(int animFsmID) => Stages.ShowInstanceAnim(animFsmID);

    public static void ClearInstanceSimpleAniFsm() => Stages.ClearInstanceSimpleAniFsm();

    public static void ShowInstanceVizovaAnim(int animFsmID, string? animName) => Stages.ShowInstanceVizovaAnim(animFsmID, animName);

    public static void PlayMultiInstanceAnim(int index, string? anim) => Stages.PlayMultiInstanceAnim(index, anim);

    public static void PlayMultiInstanceSimpleAnim(int index, string? anim) => Stages.PlayMultiInstanceSimpleAnim(index, anim);

    public static void ShowMultiInstanceAnim(int index, int animFsmID) => Stages.ShowMultiInstanceAnim(index, animFsmID);

    public static void ClearMultiInstanceAnim(int index) => Stages.ClearMultiInstanceAnim(index);

    public static void ShowMultiInstanceVizovaAnim(int index, int animID, string? animName) => Stages.ShowMultiInstanceVizovaAnim(index, animID, animName);

    public static void SetPlayerMountAni(string? ani) => Stages.SetPlayerMountAni(ani);

    public static void SetWingFsmAndAfx(int animFsmID, int afxId) => Stages.SetWingFsmAndAfx(animFsmID, afxId);

    public static void PlayInstanceDieEffect(float elapsedTime, float delay, float duration, bool reverse)
        => Stages.PlayInstanceDieEffect(elapsedTime, delay, duration, reverse);

    /// <summary>
    /// The three times are all floats, so two of them in the wrong order would still compile. Keep
    /// the order elapsedTime, delay, duration, as in PlayInstanceDieEffect.
    /// </summary>
    public static void PlayMultiInstanceDieEffect(int index, float elapsedTime, float delay, float duration, bool reverse)
        => Stages.PlayMultiInstanceDieEffect(index, elapsedTime, delay, duration, reverse);

    public static void PlayAddFxByAnimationID4ActorByID(int fxID, bool play_audio) => Stages.PlayAddFxByAnimationID4ActorByID(fxID, play_audio);

    public static void RemoveFxByRuntimeIDByID(int fxID) => Stages.RemoveFxByRuntimeIDByID(fxID);

    public static void ShowActiveEffect(string? effect) => Stages.ShowActiveEffect(effect);

    public static void SetInstancePartBoneScale(int partIndex, float partScale) => Stages.SetInstancePartBoneScale(partIndex, partScale);

    /// <summary>
    /// The instance comes first and the part second. Both are whole numbers, so the compiler
    /// wouldn't notice if they were exchanged.
    /// </summary>
    public static void SetMultiInstancePartBoneScale(int index, int partIndex, float partScale)
        => Stages.SetMultiInstancePartBoneScale(index, partIndex, partScale);

    public static void ChangeUISceneEntityMaterial(string? matName) => Stages.ChangeUISceneEntityMaterial(matName);

    public static void ClearUISceneEntityMaterial() => Stages.ClearUISceneEntityMaterial();

    public static void StopStaticDirector(int index) => Stages.StopStaticDirector(index);

    public static void PauseStaticDirector(int index) => Stages.PauseStaticDirector(index);

    public static void SkipStaticDirector(int index, float time) => Stages.SkipStaticDirector(index, time);

    public static void SetAllGameObjActive(bool active) => Stages.SetAllGameObjActive(active);

    /// <summary>
    /// The function goes to Stages directly, without the GameApi.Logged wrapper that the playable
    /// and director callbacks get.
    /// </summary>
    public static void AddEventListenerByIndex(int index, ScriptFunction? luaFunc) => Stages.AddEventListenerByIndex(index, luaFunc);

    public static void RemoveEventListener(int index) => Stages.RemoveEventListener(index);

    /// <summary>
    /// Five floats in a row, passed in the same order as Stages takes them; a change of order on
    /// one side must be made on the other.
    /// </summary>
    public static void ChangeUISceneCamera2Target(float distance, float minDis, float pivotHeightOffset, float distanceSpeed, float pivotSpeed)
        => Stages.ChangeCamera2Target(distance, minDis, pivotHeightOffset, distanceSpeed, pivotSpeed);

    /// <summary>
    /// Builds the position from numbers, not from a text, so there is no empty case that skips the
    /// call: 0, 0, 0 is passed on as a position.
    /// </summary>
    public static void SetPlayerMountId(int mount_id, int stage_lv, float pos_x, float pos_y, float pos_z)
        => Stages.SetPlayerMountId(mount_id, stage_lv, new Vector3(pos_x, pos_y, pos_z));

    /// <summary>
    /// Only 1 asks for sound; 0, 2 and -1 all become false. PlayAddFxByAnimationID4ActorByID takes
    /// a bool for this instead.
    /// </summary>
    public static void MultiUISceneAddFxByAfxID4Actor(int index, int fxID, int play_audio) => Stages.MultiAddFxByAfxID4Actor(index, fxID, play_audio == 1);

    public static void MultiUISceneRemoveFxByRuntimeIDByID(int index, int fxID) => Stages.MultiRemoveFxByRuntimeIDByID(index, fxID);

    public static void SetMultiInstanceElementMatColor(int index, int elementType, float r, float g, float b)
        => Stages.SetMultiInstanceElementMatColor(index, (EActorElementType)elementType, ShowModels.Shade(r, g, b));

    /// <summary>
    /// Each function is wrapped separately by GameApi.Logged before Stages gets it, so a script may
    /// pass null for one and still give the other.
    /// </summary>
    public static void UIScenePlayPlayable(string? res_name, ScriptFunction? luaPlayfunc, ScriptFunction? luaStopfunc)
        => Stages.PlayPlayable(res_name, GameApi.Logged(luaPlayfunc), GameApi.Logged(luaStopfunc));

    public static void UISceneStopPlayable() => Stages.StopPlayable();

    public static void UISceneClearPlayable() => Stages.ClearPlayable();

    public static void PlayStaticDirector(int index, ScriptFunction? luaStopfunc) => Stages.PlayStaticDirector(index, GameApi.Logged(luaStopfunc));

    public static void SetUISceneGameObjActive(int index, bool active) => Stages.SetGameObjActive(index, active);

    /// <summary>Reads a position and angles. Null when one of the texts is empty; a text that isn't a vector counts as zero.</summary>
    internal static (Vector3 Position, Vector3 Angles)? PlaceOf(string? pos, string? euler)
        => string.IsNullOrEmpty(pos) || string.IsNullOrEmpty(euler) ? null : (CfgUtils.Str2Vec3(pos), CfgUtils.Str2Vec3(euler));
}
