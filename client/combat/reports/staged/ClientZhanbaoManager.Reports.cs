/*
 * Turns a scripted report into one that ZhanbaoManager can receive like any other. Translate
 * copies each action, Resolve replaces its actor, and ChangeParam replaces the target among its
 * parameters. The caster and the summoned entities are known by their scripted ids; any other id
 * is given a dummy by GetSrc and keeps it until ClearEntity. The results depend on m_SkillID,
 * m_WardrobeEntityID and the entity lists, so these must still belong to the play whose entries
 * are translated.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

// Scripted reports name their entities by numbers of their own, which are turned into those who really stand there.
public sealed partial class ClientZhanbaoManager
{
    /// <summary>
    /// A damage action with fewer parameters than this keeps them unchanged.
    /// </summary>
    private const int FullDamageParameters = 10;

    private List<CfgClientSkillDisplayActor> StageActors => ActorsOf(m_SkillID);

    private static List<CfgClientSkillDisplayActor> ActorsOf(int skillId)
        => Fight.Row<CfgSkillSheet>(skillId) is { } skill ? SettingMgr.GetInstance().GetSkillDisplayTemplate(skill.display_template)?.actor ?? [] : [];

    private void UpdateClientReport(CfgClientFightReport entry)
    {
        var report = Translate(entry);
        // Lua hears of a cast before the report is received, and only if the translated actor
        // belongs to the demonstration.
        foreach (var action in report.fight_action)
            if (action is { action_type: EFightAction_CastSkillBegin, action_param: [var skill, ..] } && CheckSkillReportNpc(action.actor_id))
                CallLuaMethodManager.ClientSkillReport((int)skill);
        ZhanbaoManager.GetInstance().ZhanbaoReceive(report);
    }

    private PBFightReport Translate(CfgClientFightReport entry)
    {
        var report = new PBFightReport();
        if (entry.fightReport == null || Fight.Row<CfgSkillSheet>(m_SkillID) == null)
            return report;

        foreach (var (index, scripted) in entry.fightReport.fight_action.Index())
        {
            // Works on a copy, because the scripted action belongs to the table and is read again
            // at the next play.
            var action = new PBFightAction { action_type = scripted.action_type, actor_id = Resolve(scripted.actor_id) };
            action.action_param.AddRange(scripted.action_param);
            ChangeParam(action, index);
            report.fight_action.Add(action);
        }

        return report;
    }

    /// <summary>Puts the real target into an action, which is the index-th of its report.</summary>
    private void ChangeParam(PBFightAction action, int index)
    {
        var actors = StageActors;
        // The action's position picks the actor, and positions past the end fall back to the
        // first. With two actors, actions 0 and 1 get their own dummies and action 2 gets that of
        // actor 0. Without that dummy the parameters stay as scripted.
        if (actors.Count == 0 || !m_DeadManList.TryGetValue(actors[index < actors.Count ? index : 0].npc_id, out int dummy))
            return;

        var values = action.action_param;
        switch (action.action_type)
        {
            case EFightAction_CastSkillBegin or EFightAction_EarlyWarning when values.Count >= 2:
                // The target is the second parameter here. An unknown one becomes the dummy picked
                // by position, without an entry in m_DeadManUsedList.
                values[1] = Known((int)values[1]) ?? dummy;
                break;
            case EFightAction_BuffAdd or EFightAction_ChangePosition or EFightAction_BuffChange or EFightAction_Show or EFightAction_Missile
                when values.Count >= 1:
            case EFightAction_Damage when values.Count >= FullDamageParameters:
                // Here the target comes first and goes through Resolve, so it is the same dummy
                // wherever this scripted id occurs.
                values[0] = Resolve((int)values[0]);
                break;
        }
    }

    private int Resolve(int scriptedID) => Known(scriptedID) ?? GetSrc(scriptedID);

    private int? Known(int scriptedID) => scriptedID == ScriptedCaster
        ? m_WardrobeEntityID : m_RecordEntityList.TryGetValue(scriptedID, out int id) ? id : null;

    /// <summary>The dummy that plays a scripted entity. The first to ask gets the first free one; 0 when none is left.</summary>
    private int GetSrc(int scriptedID)
    {
        if (m_DeadManUsedList.TryGetValue(scriptedID, out int dummy))
            return dummy;
        // With dummies -1 and -2, scripted id 5 gets -1 and then 7 gets -2. A later 5 gets -1
        // again, while 9 gets 0, which is not stored.
        foreach (var actor in StageActors)
            if (m_DeadManList.TryGetValue(actor.npc_id, out dummy) && !m_DeadManUsedList.ContainsValue(dummy))
                return m_DeadManUsedList[scriptedID] = dummy;
        return 0;
    }
}
