using System.Numerics;

namespace Client.Combat;

// Who was chosen lately, who struck whom, and the players to fight back against.
public sealed partial class UserTargetMgr
{
    // Why the list of players to fight back against is emptied.
    private const int UserIsDead = 3;
    private const int OutsideBossRange = 4;

    // In seconds, except s_max_old, which is a number of targets.
    public static float s_target_remove_time = 60;
    public static int s_max_old = 20;
    public static float s_attack_me_remove_time = 10;
    public static float s_FightBackLock = 15;

    private readonly TargetMemory mOldList = new(sweepInterval: 2);
    private readonly TargetMemory mAttackMeMonsterList = new(sweepInterval: 1);
    private readonly TargetMemory mMyAttackList = new(sweepInterval: 1);
    private readonly List<int> mFightBackList = [];

    /// <summary>Before this game time nobody is added to the fight-back list.</summary>
    private double mFightTimeLock;

    /// <summary>An entity that is remembered until a time on the unscaled clock.</summary>
    public sealed class OldTarget
    {
        public int entity_id;
        public double remove_time;
    }

    public void AddOldTarget(int id)
    {
        if (mOldList.Entries.Count > s_max_old)
            ClearOldTargets();
        mOldList.Add(id, s_target_remove_time);
    }

    public OldTarget? GetOldTarget(int id) => mOldList.Find(id);

    public bool IsOldTarget(int id) => mOldList.Find(id) != null;

    public void ClearOldTargets() => mOldList.Entries.Clear();

    public void AddAttackMeMonster(BaseEntity? entity)
    {
        if (entity != null)
            mAttackMeMonsterList.Add(entity.m_EntityID, s_attack_me_remove_time);
    }

    public bool IsAttackMeMonster(int id) => mAttackMeMonsterList.Find(id) != null;

    public List<OldTarget> GetAttackMeMonster() => mAttackMeMonsterList.Entries;

    public void ClearAttackMeMonster() => mAttackMeMonsterList.Entries.Clear();

    public void AddMyAttack(BaseEntity? entity)
    {
        if (entity != null)
            mMyAttackList.Add(entity.m_EntityID, Settings.FightSortWeight.my_attack_time);
    }

    public bool IsMyAttack(int id) => mMyAttackList.Find(id) != null;

    public void ClearMyAttack() => mMyAttackList.Entries.Clear();

    /// <summary>A local player without a target turns on whoever hits it, or on the master of a pet or totem.</summary>
    public void OnUserBeAttack(BaseEntity? srcEntity)
    {
        if (srcEntity == null || User is not { } user)
            return;
        if (srcEntity.IsPlayer())
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_UserAttackedByPlayer, isImmediately: false, timeLock: 0, srcEntity.m_EntityID);
        if (mTargetId != INVALID_TARGET)
            return;

        var attacker = srcEntity.IsPet() || srcEntity.IsTotem() ? Entities.GetEntity(srcEntity.ownerID) : srcEntity;
        if (attacker != null && Vector3.Distance(user.position, attacker.position) <= Settings.GetHangupFindRange()
            && (attacker.IsPlayer() || Common?.fightback_only_player != true))
            SetTargetForUserEntity(attacker.m_EntityID);
    }

    public void AddFightBackPlayer(BaseEntity? entity)
    {
        if (Time.Now >= mFightTimeLock && entity?.IsDead() == false && !mFightBackList.Contains(entity.m_EntityID))
            mFightBackList.Add(entity.m_EntityID);
    }

    /// <param name="clear_code">Only for the log.</param>
    /// <param name="cd_cooling">Nobody is added for a while.</param>
    public void ClearFightBackPlayer(int clear_code, bool cd_cooling)
    {
        Log.Info($"ClearFightBackPlayer {clear_code} {cd_cooling}");
        mFightBackList.Clear();
        mFightTimeLock = cd_cooling ? Time.Now + s_FightBackLock : 0;
    }

    public bool CheckFightBack(BaseEntity? entity)
        => GameSceneManager.GetInstance().enable_fight_back && User != null && entity?.IsDead() == false && !IsInBossRange(entity);

    /// <summary>Keeps an attacker as the target while it may be fought, and else takes the next. Answers the enemy target.</summary>
    public int CheckSetFightBackAsTarget()
    {
        if (mFightBackList.Contains(mTargetId))
        {
            if (CheckFightBack(Entities.GetEntity(mTargetId)))
                return mTargetId;
            mFightBackList.Remove(mTargetId);
            SetTargetForUserEntity(INVALID_TARGET);
        }

        while (mFightBackList is [int first, ..] && !CheckFightBack(Entities.GetEntity(first)))
            mFightBackList.RemoveAt(0);
        if (mFightBackList is not [int attackerId, ..])
            return mTargetId;

        SetTargetForUserEntity(attackerId);
        if (Entities.GetEntity(attackerId)?.m_PBEntityData?.role_main_data is { } role)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.MSG_Fight_Back_Player, role.role_name);
        return mTargetId;
    }

    public void CheckUserFightBack()
    {
        if (mFightBackList.Count == 0 || !GameSceneManager.GetInstance().enable_fight_back || User is not { } user)
            return;

        if (user.IsDead())
            ClearFightBackPlayer(UserIsDead, cd_cooling: true);
        else if (!IsInBossRange(user))
            ClearFightBackPlayer(OutsideBossRange, cd_cooling: true);
    }

    private static bool IsInBossRange(BaseEntity entity) => Entities.IsInBossRange(entity.m_Pos.X, entity.m_Pos.Y, entity.m_Pos.Z);

    private void SweepMemories()
    {
        mOldList.Sweep();
        if (User is not { } user || user.IsDead() || !user.IsReallyFighting())
        {
            ClearAttackMeMonster();
            ClearMyAttack();
        }
        mAttackMeMonsterList.Sweep();
        mMyAttackList.Sweep();
    }
}
