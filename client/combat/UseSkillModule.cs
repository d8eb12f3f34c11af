/*
 * Turns the jump key into a jump of the owner and a request to the server, while the other methods
 * do nothing. Both the state manager and the buff module must allow movement.
 */
using PBProto;

namespace Client.Combat;

/// <summary>The rules by which the local player and its pet cast skills.</summary>
[Pending("combat")]
public partial class UseSkillModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public int m_PreShowSkillLogicID;
    public int m_PreShowSingSkillLogicID;

    public void Update() { }

    public void ClearSkillCache() { }

    public void Clear() { }
    public void StopSkill() { }
    public void ClearCombo() { }

    public void OnAttackKeyInput(EAttackKeyType attackKey, bool autoFight)
    {
        var owner = m_OwnerEntity;
        if (attackKey != EAttackKeyType.EAttackKey_Jump || !owner.mStateManager.CanMove(EMoveStateType.Normal, only_user: true) || !owner.m_BuffModule.IsCanMove())
            return;

        var jump = owner.m_MoveModule.jumpStateType;
        // The second jump is the last, so further presses send nothing.
        if (jump == EJumpStateType.EJumpState_Two)
            return;

        // From Normal the first press gives One, and a press during One gives Two.
        owner.m_MoveModule.JumpUp(jump == EJumpStateType.EJumpState_Normal ? EJumpStateType.EJumpState_One : EJumpStateType.EJumpState_Two);
        EntityMsgHandler.SendJumpRequest();
    }
}
