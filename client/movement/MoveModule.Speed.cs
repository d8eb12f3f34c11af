using PBProto;

namespace Client.Movement;

// How fast the owner goes.
public sealed partial class MoveModule
{
    /// <summary>Tables give speeds in thousandths of a unit a second.</summary>
    private const float PerMille = 1000;

    /// <summary>The speed on foot.</summary>
    public float moveSpeed { get; set; }

    public float rideSpeed { get; set; }

    /// <summary>The speed by which the owner steps, and which it reports.</summary>
    public float movingSpeed
    {
        get
        {
            float speed = isManualMoving ? GetMoveSpeed() : curRealSpeed;
            if (teamFollowSpeed() is > 0 and var captain)
                speed = MathF.Min(speed, captain);

            speed *= isJumping ? MoveJumpModule.s_JumpSpeedRate : qinggongSpeedRate;
            return m_OwnerEntity.IsUser() ? speed * PathLeapRate : speed;
        }
    }

    private float PathLeapRate => m_OwnerEntity.m_QingGongMoveType switch
    {
        EQingGongType.EQingGong_FindPath1 => SettingMgr.GetInstance().qinggong_move_rate_1,
        EQingGongType.EQingGong_FindPath2 => SettingMgr.GetInstance().qinggong_move_rate_2,
        _ => 1,
    };

    /// <summary>The owner's own speed on foot, in the water, on its mount or in the air.</summary>
    public float GetMoveSpeed()
    {
        if ((m_OwnerEntity.IsUser() && CallLuaMethodManager.IsPlayerLimitSpeed()) || FlyManager.IsInFlyDungeon)
            return moveSpeed;
        if (m_OwnerEntity.m_AIController?.IsFlyUp() == true)
            return FlyManager.GetInstance().m_FlyUpSpeed;

        return m_OwnerEntity.m_FlyStatus switch
        {
            EFlyStateType.EFlyState_Fly => m_FlySpeed,
            EFlyStateType.EFlyState_Skill => m_FlySkillSpeed,
            EFlyStateType.EFlyState_Gliding => m_FlyGlidingSpeed,
            EFlyStateType.EFlyState_Drop => Flight.drop_move_speed / PerMille,
            _ when m_OwnerEntity.isRiding => rideSpeed,
            EFlyStateType.EFlyState_Normal => moveSpeed * FootScale(),
            _ => 0,
        };
    }

    /// <summary>The speed of the captain whom the local player follows; 0 when there is none or the captain stands.</summary>
    public float teamFollowSpeed()
    {
        if (!m_OwnerEntity.IsUser() || !CallLuaMethodManager.UserFollowUseCaptainSpeed())
            return 0;

        var captain = EntityManager.GetInstance().GetEntity<CharacterEntity>(CallLuaMethodManager.GetTeamCaptainId())?.m_MoveModule;
        if (captain is not { curRealSpeed: > 0 })
            return 0;

        return captain.curRealSpeed * (captain.isJumping ? MoveJumpModule.s_JumpSpeedRate : 1);
    }

    private float FootScale()
    {
        float scale = m_OwnerEntity.m_SkillModule.isCastingSkill ? m_OwnerEntity.m_SkillModule.getFightSpeedScale() : 1;
        return m_OwnerEntity.m_IsSwim ? scale * FightSettingConfigManager.GetInstance().swim_speed_scale : scale;
    }
}
