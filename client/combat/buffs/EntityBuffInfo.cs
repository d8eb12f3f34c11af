namespace Client.Combat;

/// <summary>One buff on one entity. It stays until the server takes it away, whatever its end time.</summary>
public sealed class EntityBuffInfo(CfgBuffSheet sheet)
{
    public const long Permanent = -1;

    public readonly CfgBuffSheet m_CfgBuffSheet = sheet;
    public readonly float m_BuffScale = sheet.change_scale;
    public readonly int m_RemoveAnimFxSetID = sheet.buff_delete_afxid;
    public readonly int m_NextState = sheet.end_state;
    public readonly double m_BuffAddTime = Time.Now;

    /// <summary>The server's number for this instance, not that of the row.</summary>
    public int m_BuffID;
    public int m_BuffCnt;

    /// <summary>Milliseconds of the tick clock.</summary>
    public long m_BuffEndTime;
    public long m_AllTimes;
    public bool m_IsPermanent;
    public bool m_IsClientBuff;
    public bool m_IsActive;
    public int m_InactiveType;
    public int m_ActorID;
    public int m_CampId;
    public int m_BuffShowID;

    /// <summary>The animation state that it put its owner into.</summary>
    public EAniStateType m_State = EAniStateType.None;

    public EBuffType kind => (EBuffType)m_CfgBuffSheet.buff_type;

    /// <summary>The share of its time that has passed; above 1 when the removal is late.</summary>
    public float GetCurPercent()
        => m_IsPermanent || m_AllTimes < 1 ? 0 : MathF.Max(0, 1 - (float)(m_BuffEndTime - NativeTime.GetInstance().tick_time) / m_AllTimes);

    public void Renew(in BuffNotice notice)
    {
        (m_BuffCnt, m_IsActive, m_InactiveType) = (notice.Count, notice.IsActive, notice.InactiveType);
        m_IsPermanent = notice.RemainTime == Permanent;
        if (!m_IsPermanent)
            (m_AllTimes, m_BuffEndTime) = (notice.AllTime, NativeTime.GetInstance().tick_time + notice.RemainTime);
    }
}
