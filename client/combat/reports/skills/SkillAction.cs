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
    protected void EndSong()
    {
        caster?.m_UseSkillModule?.Asked.Take(logicId);
        if (caster is UserEntity singer && singer.NeedPreLoadSing(logicId))
            singer.m_UseSkillModule?.StopSkillSing();
    }

    protected void BecomeContext(ZhanbaoAssistInfo? assist)
    {
        if (assist != null)
            (assist.entity_id, assist.skill_id) = (srcID, logicId);
    }
}
