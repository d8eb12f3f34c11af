namespace Client.Combat;

/// <summary>The cooldowns of a character's skills.</summary>
[Pending("combat")]
public partial class SkillCDModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void SetSkillCD(int cdID, float timeVal) { }
    public bool IsInCDStatus(int cdID) => false;
}
