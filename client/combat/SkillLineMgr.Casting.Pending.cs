namespace Client.Combat;

// What casting and the automatic fight need of it.
public partial class SkillLineMgr
{
    [Pending("combat")] public void RemoveLine(int lineId) { }
}
