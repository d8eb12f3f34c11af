/*
 * For the local player, ShowStageToUser runs as each stage begins, while PlayAfx starts the
 * effects of any leaping character. Effect sets that are kept stay in m_AttachAfxMap until a later
 * call names them for removal or ResetLeap releases the rest. The camera's distance waits in
 * m_RecoverCameraDis from the first stage that changes the camera until RestoreCamera hands it
 * back and sets the field to 0.
 */
namespace Client.Movement;

// What is seen of a leap: effects, the camera, and the followers that stay behind.
public sealed partial class QingGongModule
{
    private const EModifyCameraPriorityType CameraPriority = EModifyCameraPriorityType.EModifyCameraPriority_Special;

    private void ShowStageToUser(CfgQingGongStage stage)
    {
        if (CameraControl.instance is { } camera && !string.IsNullOrEmpty(stage.camera_name))
        {
            // Stored once per leap: a later stage would otherwise overwrite it with the distance
            // that an earlier stage's camera had set.
            if (m_RecoverCameraDis == 0)
                m_RecoverCameraDis = camera.ViewDisGoal;
            camera.ChangeCameraState(stage.camera_name, ignoreAngleType: EIgnoreAngleType.EIgnoreAngle_All, priorityType: CameraPriority);
        }

        if (stage.special_effect_id > 0)
            SpecialEffectManager.GetInstance().PlaySpecialEffect(mOwnerEntity.m_EntityID, stage.special_effect_id);
    }

    private void RestoreCamera()
    {
        if (m_RecoverCameraDis == 0)
            return;

        CameraControl.instance?.ChangeCameraStateByNameByParam(GameSceneManager.GetInstance().cur_camera_name, EModifyParamType.EModifyParam_None,
            EModifyParamType.EModifyParam_None, EModifyParamType.EModifyParam_Set, isSmooth: true, CameraPriority, dis: m_RecoverCameraDis);
        m_RecoverCameraDis = 0;
    }

    /// <summary>
    /// BeginLeap and EndLeap both call this after they have changed qinggong.
    /// </summary>
    private void ResetFollowers()
    {
        if (mOwnerEntity.IsUser())
            ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
    }

    /// <param name="ignore">The set is not kept, and so outlasts the leap.</param>
    private void PlayAfx(int afxId, List<int>? removeAfx = null, bool ignore = false)
    {
        if (afxId > 0)
        {
            // A set still kept under this id goes first, since the new entry would overwrite it
            // and nothing could release it afterwards.
            RemoveAfx(afxId);
            var set = ignore ? null : m_AttachAfxMap[afxId] = new AnimationFxSetData();
            var fxType = mOwnerEntity.IsUser() ? EFxType.EFx_UserSkill : EFxType.EFx_FriendPlayerSkill;
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(mOwnerEntity.m_EntityID, afxId, data: set, fxType: fxType);
        }

        removeAfx?.ForEach(RemoveAfx);
    }

    private void RemoveAfx(int afxId)
    {
        if (m_AttachAfxMap.Remove(afxId, out var set))
            Release(set);
    }

    private static void Release(AnimationFxSetData set) => AnimationFxManager.GetInstance().ReleaseAnimFxSetData(set, removeImmediately: false);
}
