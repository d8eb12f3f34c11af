using System.Numerics;
using PBProto;
using static PBProto.EAttackKeyType;

namespace Client.Combat;

// The one cast that waits for the running skill to end, or for the walk into range.
public sealed partial class UseSkillModule
{
    /// <summary>Unscaled seconds that a queued skill may wait while it cannot be cast.</summary>
    public const float maxCacheTime = 1;

    /// <summary>0 when nothing waits.</summary>
    private int m_CacheSkillId;
    private EAttackKeyType m_CacheAttackKey;
    private bool m_CacheSkillNormalCast;
    private float m_CacheSkillAgnle;
    private Vector3 m_CacheSkillPos;
    private double m_CacheTime;
    private bool m_CacheShowUI;

    public EAttackKeyType GetCacheAttackKey() => m_CacheAttackKey;

    public int GetCacheSkillId() => m_CacheSkillId;

    public bool IsCacheShowUI() => m_CacheShowUI;

    public void AddToSkillCache(EAttackKeyType attackKey, int skillId, float angle, Vector3 pos, bool normalCast, bool showUI)
    {
        (m_CacheSkillAgnle, m_CacheSkillPos, m_CacheSkillNormalCast, m_CacheShowUI) = (angle, pos, normalCast, showUI);
        m_CacheTime = Time.UnscaledNow;
        SetQueued(attackKey, skillId);
    }

    public void ClearSkillCache() => SetQueued(EAttackKey_Null, 0);

    public void UpdateCache()
    {
        if (m_CacheSkillId == 0 || m_OwnerEntity is not UserEntity user)
            return;

        if (user.IsJoystaickInput() || user.m_UserInDialog)
            ClearSkillCache();
        if (user.IsMoving() || SkillRows.Of(m_CacheSkillId) is not { } skill)
            return;

        // Nobody knows before the server's answer when the running skill will end.
        if (Asked.Running != null)
            m_CacheTime = Time.UnscaledNow;
        else if (!user.m_SkillModule.isCastingSkill && IsCanCastSkill(skill, buff_reminder: false, ep_reminder: false))
            CastQueued(skill, user.IsAutoFight);
        else if (Time.UnscaledNow - m_CacheTime > maxCacheTime)
            ClearSkillCache();
    }

    private void CastQueued(CfgSkillSheet skill, bool autoFight)
    {
        var attackKey = m_CacheAttackKey;
        ClearSkillCache();

        // Nobody holds the button of a queued skill any more.
        bool isBurstsShot = skill.cast?.cast_type == ESkillCastType.ESkillCast_LongPress;
        if (m_CacheSkillNormalCast)
            NormalCastSkill(skill, attackKey, buffReminder: true, autoFight, isBurstsShot);
        else
            DirctionCastSkill(skill, m_CacheSkillAgnle, m_CacheSkillPos, isBurstsShot, longPress: true);
    }

    private void SetQueued(EAttackKeyType attackKey, int skillId)
    {
        if (attackKey != EAttackKey_Null || m_CacheAttackKey != EAttackKey_Null)
            AnnounceCombo();
        (m_CacheAttackKey, m_CacheSkillId) = (attackKey, skillId);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_SkillCacheChange);
    }
}
