namespace Client.Combat;

// What the local player needs of it.
public partial class UseSkillModule
{
    [Pending("combat")] public bool IsInCommonCDStaus() => false;
    [Pending("combat")] public bool IsInClientShowCDStatus() => false;
}
