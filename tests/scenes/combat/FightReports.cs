/*
 * Builds the messages that fight scenes send or play: Act packs an actor, a type and positional
 * values into one action, and ReportOf joins actions in the given order.
 */
using PBProto;

namespace Watched;

/// <summary>Writes fight reports briefly.</summary>
public static class FightReports
{
    public static PBFightAction Act(int actor, EFightActionType type, params long[] values)
    {
        var action = new PBFightAction { actor_id = actor, action_type = type };
        action.action_param.AddRange(values);
        return action;
    }

    public static PBFightReport ReportOf(params IEnumerable<PBFightAction> actions)
    {
        var report = new PBFightReport();
        report.fight_action.AddRange(actions);
        return report;
    }
}
