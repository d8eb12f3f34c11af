namespace Client.Combat;

// What the local player needs of it.
public partial class SkillModule
{
    [Pending("combat")] public bool IsCanMove() => true;
    [Pending("combat")] public bool isLockDir() => false;
}
