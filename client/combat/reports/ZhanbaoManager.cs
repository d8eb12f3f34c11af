/*
 * Turns each fight report into actions and plays those that are due. ZhanbaoReceive first parses
 * the whole report into mZhanbaoList, then DoUpdate plays from that list and returns each object
 * to the factory. An EFightAction_ApplySkill entry makes no action: it only changes m_AssistData,
 * which later entries and later reports go on using.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>Plays the reports of fights, each within the call that delivers it. An action that fails takes no other with it.</summary>
public sealed class ZhanbaoManager : BaseSingle<ZhanbaoManager>
{
    private readonly List<ZhanbaoAction> mZhanbaoList = [];
    private ZhanbaoAssistInfo? m_AssistData;

    public override void OnInit() => isInited = true;

    public void ZhanbaoReceive(PBFightReport? report)
    {
        if (report is not { fight_action.Count: > 0 })
            return;

        ParseReportEx(report);
        DoUpdate(Time.Delta);
    }

    public override void DoUpdate(float deltaTime)
    {
        // The index moves only past actions that are not yet due, because a removal brings the
        // next one to the same index.
        for (int i = 0; i < mZhanbaoList.Count;)
        {
            var action = mZhanbaoList[i];
            if (action.startTime > Time.Now)
            {
                i++;
                continue;
            }

            // Leaves the list before it plays, so an action that fails is not tried again at the
            // next update.
            mZhanbaoList.RemoveAt(i);
            Guarded.Run("play an action of a fight report", action, static due => due.Action());
            ZhanbaoActionFactory.Cache(action);
        }
    }

    private void ParseReportEx(PBFightReport report)
    {
        foreach (var reported in report.fight_action)
            if (reported != null)
                Guarded.Run("read an action of a fight report", (Player: this, Reported: reported), static step => step.Player.Parse(step.Reported));
    }

    private void Parse(PBFightAction reported)
    {
        if (reported.action_type == EFightAction_ApplySkill)
        {
            m_AssistData ??= new ZhanbaoAssistInfo();
            (m_AssistData.entity_id, m_AssistData.skill_id) = (reported.actor_id, new ActionParameters(reported.action_param).Int(0));
            return;
        }

        if (ZhanbaoActionFactory.GetAction(reported.action_type) is not { } action)
            return;
        if (reported.action_param.Count < action.LeastParameters)
        {
            ZhanbaoActionFactory.Cache(action);
            return;
        }

        // The order matters: AddBuffAction copies srcID while it reads, and
        // CastSkillStartAction.InitAssist needs the logicId that reading has set.
        action.srcID = reported.actor_id;
        action.Initialize(reported);
        action.InitAssist(m_AssistData);
        mZhanbaoList.Add(action);
    }
}
