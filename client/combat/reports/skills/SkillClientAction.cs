using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>Somebody says a line in a speech bubble.</summary>
public sealed class SkillClientAction : ZhanbaoAction
{
    /// <summary>Who speaks.</summary>
    public int main_target_id;

    /// <summary>The id of the bubble with the line.</summary>
    public int m_Param1;

    public override EFightActionType type => EFightAction_Show;

    public override int LeastParameters => 2;

    public override void Action()
    {
        if (main_target_id >= 1 && m_Param1 >= 1)
            CallLuaMethodManager.ShowTalkAlone(main_target_id, m_Param1);
    }

    protected override void Read(ActionParameters parameters) => (main_target_id, m_Param1) = (parameters.Int(0), parameters.Int(1));
}
