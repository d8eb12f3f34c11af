/*
 * Passes requests for animations, effects, colours and materials on to the model, the wings or the
 * camera that the stage holds at that moment. Calls that find no model or wings to act on mostly
 * end silently through null checks, so a model has to be attached first. Effects added through
 * mPlayingAfs are remembered there until they are removed by id or the stage is emptied.
 */
namespace Client.UI;

// Animations, effects and colours of the model.
public sealed partial class UISceneBg
{
    /// <summary>
    /// The model is switched on before it animates. With effectStatue false it just appears and
    /// anim is ignored.
    /// </summary>
    public override void InstanceAnim(bool effectStatue, string? anim)
    {
        SetEntityObjectActive(true);
        if (effectStatue)
            PlayInstanceAnim(anim);
    }

    public void PlayInstanceAnim(string? anim) => entityObj?.PlayAnimation(anim);

    public void PlayInstanceSimpleAni(string? anim) => entityObj?.PlaySimpleAni(anim);

    public void ShowInstanceAnim(int animFsmID) => entityObj?.InitSimpleAniFsm(animFsmID);

    public void ClearInstanceSimpleAniFsm() => entityObj?.ClearSimpleAniFsm();

    public void ShowInstanceVizovaAnim(int animFsmID, string? animName) => entityObj?.InitVizovaSimpleAniFsm(animFsmID, animName);

    public void PlayInstanceDieEffect(float elapsedTime, float delay, float duration, bool reverse)
        => entityObj?.PlayDieEffect(elapsedTime, delay, duration, reverse);

    /// <summary>
    /// Goes through Character, not entityObj, and does nothing while that is null.
    /// </summary>
    public override void SetWeaponGray(float gray) => m_Entity.Character?.SetWeaponGray(gray);

    public void SetElementMatColorByPart(EActorElementType elementType, int part, Color color)
        => entityObj?.SetElementMatColorByPart(elementType, part, color);

    public void SetInstancePartBoneScale(int partIndex, float partScale) => m_Entity.Character?.SetPartBoneScale(partIndex, partScale);

    public void ChangeUISceneEntityMaterial(string? matName) => m_Material.Change(matName);

    public void ClearUISceneEntityMaterial(bool destroy) => m_Material.Clear(destroy);

    public override void PlayAddFxByAnimationID4ActorByID(int fxID, bool play_audio) => mPlayingAfs.Add(entityObj, fxID, play_audio);

    public void RemoveFxByRuntimeIDByID(int fxID) => mPlayingAfs.Remove(fxID);

    /// <summary>
    /// Bypasses mPlayingAfs, so RemoveFxByRuntimeIDByID has no record of this effect.
    /// </summary>
    public void OnlySetJianpoEffect(int fxID) => ShowModels.AddEffect(entityObj, fxID, LayerUtils.UISceneLayer);

    /// <summary>Returns the id of the first sound that was started, or 0.</summary>
    public int PlayAudioByAnimationID(int fxID)
        => AnimationFxManager.GetInstance().PlayAudioByAnimationID(entityID: 0, fxID) is [var first, ..] ? (int)first : 0;

    public void ShowActiveEffect(string? effect)
    {
        mEffect?.Stop();
        mEffect?.Play(effect, restart: true);
    }

    public void SetWingInStance(CharacterInstance? wing) => m_Wing.Hold(wing);

    /// <summary>
    /// An id of 0 or less skips its half, so the animation and the effect can be set separately.
    /// The wings must have been handed over through SetWingInStance before.
    /// </summary>
    public void SetWingFsmAndAfx(int animFsmID, int afxId)
    {
        if (animFsmID > 0)
            wingInstance?.InitSimpleAniFsm(animFsmID);
        if (afxId > 0)
            ShowModels.AddEffect(wingInstance, afxId, LayerUtils.UISceneLayer, type: EFxType.EFx_User);
    }

    public void PlaySpecialCameraEffect(int id)
    {
        if (mainCamera == null)
            return;
        foreach (string effect in ShowModels.Row<ConfSkillSpecial>(id)?.effect ?? [])
        {
            var shake = new SpecialShakeCamera();
            // An entry counts if '#' splits it into exactly two parts and the second isn't empty:
            // "a#5" passes "5" to ParseParam, while "a", "a#" and "a#5#6" are skipped. The shake
            // starts from the camera's present local position.
            if (effect.Split('#') is [_, { Length: > 0 } numbers] && shake.ParseParam(numbers))
                shake.PlayShakeByCamera(mainCamera, mainCamera.Transform.LocalPosition);
        }
    }
}
