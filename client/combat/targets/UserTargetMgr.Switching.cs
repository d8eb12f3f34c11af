namespace Client.Combat;

// The button that switches targets. It goes round those in reach, passing over the ones chosen lately.
public sealed partial class UserTargetMgr
{
    /// <param name="notify">The player is told when there is nobody else.</param>
    /// <param name="mustPlayer">It goes round the players; otherwise round all others.</param>
    public void ChangeTarget(bool notify, bool mustPlayer)
    {
        if (User is not { } user || NormalAttack is not { } attack)
            return;

        if (mTargetId != INVALID_TARGET)
            AddOldTarget(mTargetId);
        SetTargetForUserEntity(INVALID_TARGET);
        mTaskNPCUnion.Clear();

        // The local player itself is always found.
        Gather(user.position, Settings.GetWarningRange(), filter: null);
        if (m_Candidates.TrueForAll(Entities.IsUserEntity))
            return;

        List<int> ids = GetTargetEntityList([.. m_Candidates], attack, mustPlayer) ?? [];
        if (mustPlayer)
            ids = ApplyPlayerRule(ids, user);

        int fresh = ids.Find(id => !IsOldTarget(id));
        if (fresh == INVALID_TARGET && ids.Count > 0)
            ClearOldTargets();
        SetTargetForUserEntity(fresh != INVALID_TARGET ? fresh : ids.FirstOrDefault());
        if (notify && fresh == INVALID_TARGET && ids.Count <= 1)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.NOT_CHANGE_TARGET);
    }

    /// <summary>In some scenes those who aim at the local player come first, and then the strongest.</summary>
    private List<int> ApplyPlayerRule(List<int> ids, UserEntity user)
    {
        if (ids.Count == 0 || Settings.GetPlayerTargetSelectionRule() is not { } rule || !rule.scene_id.Contains(GameSceneManager.GetInstance().scene_id))
            return ids;

        var attackers = ids.FindAll(AimsAtUser);
        if (attackers.Count > rule.target_me_player_count)
            ids = attackers;

        // With enough attackers the choice goes round among them alone. A single one would be chosen again and again.
        bool staysWithAttackers = attackers.Count > 1 && attackers.Count >= rule.not_target_me_player_count;
        if (attackers.TrueForAll(IsOldTarget) && (staysWithAttackers || ids.TrueForAll(IsOldTarget)))
            ClearOldTargets();
        return [.. ids.OrderBy(id => PlayerOf(id) == null).ThenBy(IsOldTarget)
            .ThenByDescending(AimsAtUser).ThenByDescending(id => PlayerOf(id)?.GetTopPower())];

        bool AimsAtUser(int id) => PlayerOf(id)?.playerTargetId == user.m_EntityID;

        static PlayerEntity? PlayerOf(int id) => Entities.GetEntity<PlayerEntity>(id);
    }
}
