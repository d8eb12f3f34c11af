/*
 * Answers for one character as if it carried no buffs: the queries for buffs and effects return
 * false, and setting up, updating or clearing does nothing.
 */
using PBProto;

namespace Client.Combat;

/// <summary>The buffs of a character.</summary>
[Pending("combat")]
public partial class BuffModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public static int s_stateBuffType = 4;
    public static bool s_CheckState = true;

    public void InitBuffByList(PBBuffList? buffList) { }

    public void InitBuffEffects(List<int>? buffEffectList) { }

    public void OnUpdate() { }

    public bool HasBuffEffect(EBuffEffectType effect) => false;

    public bool IsInvisible() => false;

    public bool IsShufu() => false;

    public bool IsShiHua() => false;

    public void InitAllBuffAfx(int actor_id) { }

    public void ClearAllBuffAfx() { }

    public void ActionBuffScale() { }

    public void ClearBuff() { }
    public bool HasBuff(int buffId) => false;
    /// <summary>
    /// UseSkillModule asks this before a jump, so a false here would block jumping.
    /// </summary>
    public bool IsCanMove() => true;
}
