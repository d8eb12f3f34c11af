namespace Client.Combat;

/// <summary>The cooldowns of a player or pet, as the game times at which they end.</summary>
public sealed class SkillCDModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>In a skill's row this cooldown id stands for the skill's own id.</summary>
    private const int OwnId = -1;

    private readonly Dictionary<int, double> m_SkillCDList = [];
    private readonly Dictionary<int, float> m_SkillCDTotalTime = [];

    /// <param name="timeVal">Milliseconds from now; 0 ends it.</param>
    public void SetSkillCD(int cdID, float timeVal)
    {
        m_SkillCDList[cdID] = Time.Now + timeVal / 1000;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_SkillCDChange);
    }

    /// <param name="totalTime">Milliseconds.</param>
    public void SetCDTotalTime(int cdId, float totalTime) => m_SkillCDTotalTime[cdId] = totalTime;

    public float GetCDTotalTime(int cdID) => m_SkillCDTotalTime.GetValueOrDefault(cdID);

    /// <summary>When the cooldown ends; 0 for one that never ran.</summary>
    public double GetSkillCD(int cdID) => m_SkillCDList.GetValueOrDefault(cdID);

    public bool IsInCDStatus(int cdID) => Time.Now < GetSkillCD(cdID);

    public bool CheckSkillCDList(List<int>? cdIDs) => cdIDs?.Exists(IsInCDStatus) == true;

    /// <summary>Any of the cooldowns that the skill waits for is running.</summary>
    public bool IsSkillInCD(CfgSkillSheet? skill)
    {
        if (skill?.cd_info?.need_cdinfo is not { } needed)
            return false;

        foreach (int cdID in needed.other_need_cdlist)
        {
            if (Runs(cdID))
                return true;
        }
        return Runs(needed.self_cd_id) || Runs(needed.common_cd_id);

        bool Runs(int cdID) => IsInCDStatus(cdID == OwnId ? skill.id : cdID);
    }

    public override void Dispose()
    {
        m_SkillCDList.Clear();
        m_SkillCDTotalTime.Clear();
    }
}
