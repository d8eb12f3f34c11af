namespace Client.Combat;

/// <summary>
/// The casts that a player or pet has asked for and that the server has neither refused nor reported yet, the oldest first. The server answers in the
/// same order. Until then such a cast counts as running, and its cooldown as begun.
/// </summary>
public sealed class AskedCasts
{
    private readonly List<AskedCast> m_Casts = [];

    /// <summary>The skill that will be running when the server has heard of everything; null for none. It may be shown already.</summary>
    public CfgSkillSheet? Running => m_Casts is [.., { IsRunning: true } last] ? last.Skill : null;

    /// <summary>The skill whose singing the client has begun to show before the server's report; 0 for none.</summary>
    public int ShownSong { get; private set; }

    public void Add(CfgSkillSheet skill)
    {
        m_Casts.RemoveAll(static cast => !cast.IsAwaited);
        m_Casts.Add(new AskedCast(skill));
    }

    /// <summary>The client begins to show the last one before the server reports it. That ends those that were asked for before.</summary>
    public void ShowLast()
    {
        BreakOff();
        var last = m_Casts[^1];
        bool isSung = last.Skill.sing_ms > 0;
        (last.IsShown, last.IsOver) = (!isSung, false);
        if (isSung)
            ShownSong = last.Skill.id;
    }

    public void EndSong() => ShownSong = 0;

    /// <summary>The caster does something else now, so none of these casts is shown any more when its report comes.</summary>
    public void BreakOff() => m_Casts.ForEach(static cast => cast.IsOver = true);

    public AskedCast? Find(int skillId) => m_Casts.Find(cast => cast.Skill.id == skillId);

    /// <summary>The server has answered about this skill. Whatever was asked for before has had its answer, too.</summary>
    public AskedCast? Take(int skillId)
    {
        var cast = Find(skillId);
        m_Casts.RemoveRange(0, cast == null ? 0 : m_Casts.IndexOf(cast) + 1);
        return cast;
    }

    /// <summary>The server has ended the skill. A song that was shown ahead of it may be shown again from now on.</summary>
    /// <returns>False if the client already shows the next cast of the same skill, of which the server has yet to report.</returns>
    public bool End(int skillId)
    {
        // Without a song, the server's first report of a cast takes it off the list. So the one that has ended was before it.
        if (Find(skillId) is { Skill.sing_ms: < 1 } next)
            return !next.IsShown;

        Take(skillId);
        if (ShownSong == skillId)
            EndSong();
        return true;
    }

    /// <summary>The skill's own cooldown will have begun when the server has heard of everything.</summary>
    public bool IsCoolingDown(CfgSkillSheet skill)
    {
        foreach (var cast in m_Casts)
        {
            if (cast.IsAwaited && cast.Skill.cd_info?.trigger_cdinfo is { self_cd_ms: > 0 } && cast.Skill.self_cdid == skill.self_cdid)
                return true;
        }
        return false;
    }

    /// <summary>How many uses of the skill will be gone when the server has heard of everything.</summary>
    public int CountUses(CfgSkillSheet skill)
    {
        int uses = 0;
        foreach (var cast in m_Casts)
            uses += cast.IsAwaited && cast.Skill.id == skill.id ? 1 : 0;
        return uses;
    }

    public void Clear()
    {
        m_Casts.Clear();
        EndSong();
    }
}

/// <summary>A cast that was asked for at the moment at which this was made.</summary>
public sealed class AskedCast(CfgSkillSheet skill)
{
    /// <summary>Seconds after which no answer is expected any more.</summary>
    private const double LongestAnswer = 2;

    public CfgSkillSheet Skill => skill;

    /// <summary>On the unscaled clock.</summary>
    public double Begin { get; } = Time.UnscaledNow;

    /// <summary>The client shows the cast without waiting for its report. Of a sung skill it shows only the song so early.</summary>
    public bool IsShown { get; set; }

    /// <summary>Its caster has begun something else since.</summary>
    public bool IsOver { get; set; }

    internal bool IsAwaited => Time.UnscaledNow - Begin < LongestAnswer;

    internal bool IsRunning => !IsOver && Time.UnscaledNow - Begin < (skill.sing_ms + skill.cast_time) * Fight.SecondsPerMillisecond;
}
