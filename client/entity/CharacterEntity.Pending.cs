/*
 * Holds a character's move, skill and mount modules beside answers that read no state: the tank
 * and fight questions give false, and standardScale gives 1, which leaves a size multiplied by it
 * unchanged.
 */
namespace Client.Entity;

public partial class CharacterEntity
{
    /// <summary>
    /// Null until assigned, like the skill and mount modules; Clear in the base class resets none
    /// of the three.
    /// </summary>
    [Pending("entity")] public MoveModule? m_MoveModule;
    [Pending("entity")] public SkillModule? m_SkillModule;
    [Pending("entity")] public MountModule? m_MountModule;
    [Pending("entity")] public bool IsInTank => false;
    [Pending("entity")] public bool IsTankMoveActive => false;
    [Pending("entity")] public ActorInstance? curInstance => null;
    [Pending("entity")] public float curCameraPovitOffset => 0;
    [Pending("entity")] public bool IsReallyFighting() => false;
    [Pending("entity")] public void LeaveScene() { }

    [Pending("entity")] public float standardScale => 1;

    [Pending("entity")] public float artFlyHeight => 1;

    [Pending("entity")] public int pathLayer => 0;

    [Pending("entity")] public CfgCreatureSheet? cfgCreatureSheet => null;

    [Pending("entity")] public bool UseAnimantionPosition() => false;

    [Pending("entity")] public void SetPosition(System.Numerics.Vector3 pos) { }

    [Pending("entity")] public void SendStopMoveReport() { }
}
