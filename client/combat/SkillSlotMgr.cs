using PBProto;

namespace Client.Combat;

/// <summary>The slots of the skill bar.</summary>
[Pending("combat")]
public sealed partial class SkillSlotMgr : Singleton<SkillSlotMgr>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public void InitConfig(PBSkillInfoList skills) { }

    public void InitCombo(PBMsgFightComboListNotify combos) { }
}
