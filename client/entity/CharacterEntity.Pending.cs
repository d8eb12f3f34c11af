namespace Client.Entity;

public partial class CharacterEntity
{
    [Pending("entity")] public MoveModule? m_MoveModule;
    [Pending("entity")] public SkillModule? m_SkillModule;
    [Pending("entity")] public MountModule? m_MountModule;
    [Pending("entity")] public bool IsInTank => false;
    [Pending("entity")] public bool IsTankMoveActive => false;
    [Pending("entity")] public ActorInstance? curInstance => null;
    [Pending("entity")] public float curCameraPovitOffset => 0;
    [Pending("entity")] public bool IsReallyFighting() => false;
    [Pending("entity")] public void LeaveScene() { }
}
