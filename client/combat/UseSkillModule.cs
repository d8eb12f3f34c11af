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
    public void OnAttackKeyInput(PBProto.EAttackKeyType attackKey, bool autoFight) { }
}
