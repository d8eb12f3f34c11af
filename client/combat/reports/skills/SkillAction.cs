namespace Client.Combat;

/// <summary>An action whose first parameter is the skill that it is about.</summary>
public abstract class SkillAction : ZhanbaoAction
{
    public int logicId;

    public override int LeastParameters => 1;

    protected static SkillMgr Skills => SkillMgr.GetInstance();

    protected CfgSkillSheet? skill => Fight.Row<CfgSkillSheet>(logicId);

    protected override void Read(ActionParameters parameters) => logicId = parameters.Int(0);

    /// <summary>The server has ended the skill.</summary>
    /// <returns>False if the client already shows the next cast of the same skill.</returns>
    protected bool EndSong() => caster?.m_UseSkillModule?.Asked.End(logicId) != false;

    protected void BecomeContext(ZhanbaoAssistInfo? assist)
    {
        if (assist != null)
            (assist.entity_id, assist.skill_id) = (srcID, logicId);
    }
}
