namespace Client.Combat;

/// <summary>An action whose first parameter is the skill that it is about.</summary>
public abstract class SkillAction : ZhanbaoAction
{
    public int logicId;

    public override int LeastParameters => 1;

    protected static SkillMgr Skills => SkillMgr.GetInstance();

    protected CfgSkillSheet? skill => Fight.Row<CfgSkillSheet>(logicId);

    protected override void Read(ActionParameters parameters) => logicId = parameters.Int(0);

    /// <summary>
    /// The server has ended the skill. If the player's client began to show its singing ahead of the server, it may show it again from now
    /// on.
    /// </summary>
    /// <returns>False if the client already shows the next cast of the same skill, of which the server has yet to report.</returns>
    protected bool EndSong()
    {
        // Without a song, the server's first report of a cast takes it off the list. So the one that has ended was before it.
        if (caster?.m_UseSkillModule?.Asked.Find(logicId) is { Skill.sing_ms: < 1 } next)
            return !next.IsShown;

        caster?.m_UseSkillModule?.Asked.Take(logicId);
        if (caster is UserEntity singer && singer.NeedPreLoadSing(logicId))
            singer.m_UseSkillModule?.StopSkillSing();
        return true;
    }

    protected void BecomeContext(ZhanbaoAssistInfo? assist)
    {
        if (assist != null)
            (assist.entity_id, assist.skill_id) = (srcID, logicId);
    }
}
