/*
 * Turns requests to fight into walks: each works out a goal and how near to go, has Prepare fill a
 * reusable action, and hands it to Run. The automatic fights clear the local player's target
 * first, while an attack carries its target inside the action.
 */
using System.Numerics;
using static Client.Movement.EAIActionType;

namespace Client.Movement;

// Requests to walk into a fight.
public sealed partial class AIController
{
    /// <summary>An attacker goes this much nearer than its range.</summary>
    private const float AttackRangeMargin = 0.3f;
    private const float UnknownCreatureRadius = 1.5f;

    public void DoAttackAction(int skillID, Vector3 position, float offset, bool isCameraFollow, int targetID)
    {
        var target = EntityManager.GetInstance().GetEntity<CharacterEntity>(targetID);
        // The target's footing replaces the given position before both checks below, so they
        // compare the place that would be walked to.
        if (target != null && !ChunkManager.instance.has_chunk)
            position = NavMeshController.FootingOf(target, position);
        if (m_Controller.IsInAttackAction(SceneID, position))
            return;
        // An offset of 3 becomes 2.7, and one of 0.2 becomes 0 instead of negative.
        if (Prepare<AttackAction>(EAIAction_Attack, SceneID, position, MathF.Max(offset - AttackRangeMargin, 0), isCameraFollow) is not { } attack)
            return;
        (attack.skillID, attack.entity, attack.arrivedType) = (skillID, m_CharacterEntity, EAIMoveArrivedType.EType_Force2D);
        // The action object is reused, so an ID of 0 or less hands over null rather than skipping
        // the call.
        attack.SetTarget(targetID > 0 ? target : null);
        Run(attack);
    }

    public void DoFightAutoAction(int sceneID, int npcID, bool isCameraFollow, bool autoTarget, int lineID, float offset, float randOffset)
    {
        // Done before the lookup, so the target is gone even when no NPC is found.
        DropTarget();
        if (FindNpc(sceneID, npcID, out Vector3 place, autoTarget) is not { } row)
            return;
        var fight = Prepare<FightAutoAction>(EAIAction_FightAuto, sceneID, place, FightOffset(offset, row.radius), isCameraFollow, lineID);
        fight?.randOffset = randOffset;
        Run(fight);
    }

    public void DoFightAutoAction(int sceneID, Vector3 targetPos, bool isCameraFollow, int lineID, float offset)
    {
        DropTarget();
        Run(Prepare<FightAutoAction>(EAIAction_FightAuto, sceneID, targetPos, FightOffset(offset, PlaceOffset), isCameraFollow, lineID));
    }

    public void DoFightAutoAction(int sceneID, int npcID, float x, float y, float z, bool isCameraFollow, int lineID, float offset)
    {
        DropTarget();
        float reach = FightOffset(offset, CreatureRow(npcID)?.radius ?? UnknownCreatureRadius);
        Run(Prepare<FightAutoAction>(EAIAction_FightAuto, sceneID, new Vector3(x, y, z), reach, isCameraFollow, lineID));
    }

    public void DoFightAutoAction(int sceneID, string npcNickName, bool isCameraFollow, bool autoTarget, float offset)
    {
        DropTarget();
        // Without a creature row the radius counts as 0 here, so an offset of 0 gives 2.
        if (GameSceneManager.GetTrackPosition(sceneID, npcNickName, out Vector3 place, out int sheetID, autoTarget))
            Run(Prepare<FightAutoAction>(EAIAction_FightAuto, sceneID, place, FightOffset(offset, CreatureRow(sheetID)?.radius ?? 0), isCameraFollow));
    }

    /// <summary>
    /// Only an offset of exactly 0 takes the default: with a radius of 1.5 it gives 3.5, while 3
    /// gives 4.5.
    /// </summary>
    private static float FightOffset(float offset, float radius) => (offset == 0 ? PlaceOffset : offset) + radius;

    private static void DropTarget() => UserTargetMgr.GetInstance().SetTargetForUserEntity(0);
}
