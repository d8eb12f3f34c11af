/*
 * Moves an entity over time when needTime is set, or at once when it is 0. A placing is played
 * from Read, while the manager is still parsing the report, and isDeal makes the later Action call
 * do nothing. A push waits for its turn in the list. Neither uses the reported height as the final
 * one, and the local player's goal is first moved to a passable point if one is found.
 */
using System.Numerics;
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>An entity is pushed, pulled or placed. A placing happens ahead of all actions of its report.</summary>
public sealed class ChangePosAction : ZhanbaoAction
{
    public int target;
    public Vector3 targetPos;

    /// <summary>Milliseconds; 0 places at once.</summary>
    public int needTime;
    public int easeType, moveType;
    public bool isDeal;
    public int skillLogicId, entityId;

    public override EFightActionType type => EFightAction_ChangePosition;

    public override int LeastParameters => 4;

    /// <summary>
    /// Comes after Read, so a placing has already run without these two values; only Push uses
    /// them.
    /// </summary>
    public override void InitAssist(ZhanbaoAssistInfo? assist) => (skillLogicId, entityId) = (assist?.skill_id ?? 0, assist?.entity_id ?? 0);

    public override void Action()
    {
        if (isDeal)
            return;

        // Set before the entity is looked up, so a placing that found no entity during reading is
        // not tried again later.
        isDeal = true;

        // Nothing pushes a kart from here: its physics body moves it, which exists only on the driver's client.
        if (Fight.Character(target) is not { IsKartMoveActive: false } moved)
            return;
        if (needTime != 0)
            Push(moved);
        else
            Place(moved);
    }

    protected override void Read(ActionParameters parameters)
    {
        (target, needTime, easeType, moveType) = (parameters.Int(0), parameters.Int(4), parameters.Int(5), parameters.Int(6));
        targetPos = new Vector3(ClientCommon.ConvertServerPosToClient(parameters.Int(1)), ClientCommon.ConvertServerPosToClient(parameters.Int(2)),
            ClientCommon.ConvertServerPosToClient(parameters.Int(3)));
        // A reused object may still be marked from its last use, which would make the call below
        // return at once.
        isDeal = false;
        if (needTime == 0)
            Action();
    }

    private void Push(CharacterEntity moved)
    {
        float height = moved.position.Y;
        if (moved.IsUser() && !moved.isFlying)
        {
            MoveGoalOntoMesh(moved);
            // The goal may just have moved, so the height is computed there; flying entities and
            // all others keep their present height.
            height = Zk_Utils.ComputePosHeight(targetPos, ref CharacterEntity.s_Ray);
        }

        moved.m_MoveModule.PassiveMove(targetPos with { Y = height }, needTime * Fight.SecondsPerMillisecond, moveType, easeType);
        // True when the caster moves itself, as in a dash, and not when it pushes another.
        if (target == entityId)
            moved.m_SkillModule.RollHide(SkillMgr.GetSkillExpressConfig(skillLogicId, moving: false));
    }

    private void Place(CharacterEntity moved)
    {
        if (moved.IsUser())
            MoveGoalOntoMesh(moved);
        moved.ForceResetPostion(targetPos with { Y = moved.position.Y });
        moved.m_MoveModule.OnStand();
    }

    private void MoveGoalOntoMesh(CharacterEntity user)
    {
        if (NavMeshManager.GetInstance().GetNearbyPassablePosition(out var passable, targetPos, user.pathLayer))
            targetPos = passable;
    }
}
