namespace Client.Combat;

/// <summary>Starts and ends the presentation of skills by entity id, and chooses the presentation that fits the moment.</summary>
public sealed class SkillMgr : Singleton<SkillMgr>
{
    /// <summary>The type of skill in which the mount that follows the player takes part.</summary>
    private const int DragonSkill = 9;

    /// <summary>The player's choice that no cast turns the camera to its target.</summary>
    public bool s_DisableCameraFllow;

    /// <summary>The mount that has made room for the player's skill, or 0.</summary>
    private int m_AwayMountID;

    public static CfgSkillExpressSheet? GetSkillExpressConfig(int skillLogicID, bool moving)
        => Fight.Row<CfgSkillSheet>(skillLogicID) is { } skill ? Fight.Row<CfgSkillExpressSheet>(ExpressID(skill, moving)) : null;

    /// <summary>How a skill is cast: 0 at once, 1 after a cast time, 2 in repeated strokes, 3 for no skill.</summary>
    public static int GetSkillType(CfgSkillSheet? skill) => skill switch { null => 3, { sing_ms: >= 1 } => 1, { loop_cnt: >= 1 } => 2, _ => 0 };

    public static void PlayHitBlinkEffect(CharacterEntity? target, Color color, float time) => target?.PlayHitBlinkEffect(color, time);

    /// <summary>The mount that follows the player makes room for a skill in which it takes part.</summary>
    public void HideFollowMountFor(CfgSkillSheet? skill)
    {
        if (skill?.skill_type != DragonSkill || Fight.Character(UserPetManager.GetInstance().m_UserMountPetEntityID) is not { } mount)
            return;

        m_AwayMountID = mount.m_EntityID;
        mount.PlayDisappearAlpha(destory: false);
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(mount.m_EntityID, MountConfigManager.GetInstance().GetFollowMountDisappearFxID());
    }

    /// <summary>The mount comes back when its skill is over, however that has ended: not every ending is reported.</summary>
    public override void OnUpdate(float deltaTime)
    {
        if (m_AwayMountID != 0 && Fight.Entities.userEntity?.m_SkillModule.RunningRow?.skill_type != DragonSkill)
            BringFollowMountBack();
    }

    public void PlayCastSkill(int entityID, int skillLogicID, int main_target_id, float attackSpeed)
    {
        if (Fight.Character(entityID) is not { } caster || Fight.Row<CfgSkillSheet>(skillLogicID) is not { } skill)
            return;

        if (caster is UserEntity { IsAutoFight: false, IsAutoAttack: false } user && skill.use_auto_fight)
            user.IsAutoAttack = true;
        if (caster is UserPetEntity pet && pet.ultimateSkill == skillLogicID)
            CallLuaMethodManager.UserPetSkillStar(skillLogicID, pet.isMount);

        bool strikesIntoTheAir = skill.skill_show_id_jifei >= 1 && Fight.Character(main_target_id)?.m_BuffModule.IsJifeiState() == true;
        int expressID = strikesIntoTheAir ? skill.skill_show_id_jifei : ExpressID(skill, caster.IsMoving());
        if (Fight.Row<CfgSkillExpressSheet>(expressID) == null)
            return;

        if (main_target_id != 0 && main_target_id != entityID && skill.force_look_target)
            Face(caster, main_target_id, mayRun: skill.can_move);
        else if (main_target_id == 0)
            caster.m_UseSkillModule?.FaceAim(skillLogicID);
        caster.m_SkillModule.PlaySkillExpress(skillLogicID, expressID, main_target_id, attackSpeed);
    }

    public void PlaySkillSing(int entityID, int skillLogicID)
    {
        if (Shown(entityID) is not { } caster || Fight.Row<CfgSkillSheet>(skillLogicID) is not { } skill)
            return;

        caster.m_UseSkillModule?.FaceAim(skillLogicID);
        caster.m_SkillModule.PlaySingSkillExpress(skillLogicID, ExpressID(skill, caster.IsMoving()));
    }

    public void PlayStopSkill(int entityID, int skillLogicID)
    {
        if (Shown(entityID) is not { } caster || Fight.Row<CfgSkillSheet>(skillLogicID) is not { } skill)
        {
            EndUnseen(entityID, skillLogicID, isAborted: false);
            return;
        }

        caster.m_SkillModule.PlayStopSkillExpress(skillLogicID, ExpressID(skill, caster.IsMoving()));
    }

    public void PlayAbortSkill(int entityID, int skillLogicID)
    {
        if (skillLogicID >= 1)
            CallLuaMethodManager.RemoveSkillUISpecial(entityID, skillLogicID);
        if (Shown(entityID) is { } caster)
            caster.m_SkillModule.PlayAbortSkillExpress(skillLogicID);
        else
            EndUnseen(entityID, skillLogicID, isAborted: true);
    }

    public void EndSkill(int entityID)
    {
        var caster = Fight.Character(entityID);
        caster?.m_SkillModule.EndSkill(force: false);
        if (caster is UserEntity && UserTargetMgr.GetInstance() is { mTargetId: not 0 } targets)
            targets.SetLookTargetId(targets.mTargetId, 0);
    }

    public void StopSkill(int entityID) => StopSkill(Fight.Character(entityID));

    public void StopSkill(CharacterEntity? entity) => entity?.m_SkillModule.StopSkill();

    public void SetSkillOver(int entityID) => Fight.Character(entityID)?.m_SkillModule.SetSkillEnd();

    public void EntityRemove(CharacterEntity? srcEntity)
    {
        if (srcEntity?.IsShow() == true)
            srcEntity.m_SkillModule.ForceStopSkillExpress();
    }

    protected override void OnInit() => ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SceneLoadFinished, OnSceneLoaded);

    private static int ExpressID(CfgSkillSheet skill, bool moving) => moving && skill.move_skill_show_id != 0 ? skill.move_skill_show_id : skill.skill_show_id;

    private static CharacterEntity? Shown(int entityID) => Fight.Character(entityID) is { } character && character.IsShow() ? character : null;

    /// <summary>Ends the skill of a caster that is not shown. Nothing is played, but the caster must be free again.</summary>
    private static void EndUnseen(int entityID, int skillLogicID, bool isAborted)
    {
        if (Fight.Character(entityID)?.m_SkillModule is not { } casting || casting.m_SkillLogicID != skillLogicID)
            return;
        if (isAborted)
            casting.ForceStopSkillExpress();
        else
            casting.EndSkill(force: false);
    }

    private static void Face(CharacterEntity caster, int targetID, bool mayRun)
    {
        // Who has to stop for the skill may still have been running when the server reported it.
        if (caster.IsMyEntity() && !(mayRun && caster.m_MoveModule.IsClientMoving()))
            caster.LookAtTarget(targetID);
        (caster as UserEntity)?.CheckBattle2Ground();
    }

    private void BringFollowMountBack()
    {
        int id = m_AwayMountID;
        m_AwayMountID = 0;

        // A mount that was sent away meanwhile fades out for good. If it were faded in again, it would stay.
        if (Fight.Character(id) is not { m_AlphaEndDestory: false } mount)
            return;

        mount.OnChangeShowState(disable: false);
        mount.PlayAppearAlpha(forcePlay: true);
        mount.PlayAnimation("stand", "", crossFadeTime: 0, force: true);
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(mount.m_EntityID, MountConfigManager.GetInstance().GetFollowMountAppearFxID());
    }

    private void OnSceneLoaded(ClientEvent e) => StopSkill(Fight.Entities.userEntity);
}
