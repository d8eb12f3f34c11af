namespace Client.Movement;

/// <summary>The rights to fly, and the settings of flight.</summary>
[Pending("movement")]
public sealed partial class FlyManager : Singleton<FlyManager>
{
    public CfgFlyConfig? FlyConfig => null;

    public int FlySkillCDId => 0;

    public float FlySkillCDTime => 0;

    public float FlySkillRotation => 0;

    public float HeadHeight => 0;

    public void OnFlyDungeonStateChange(bool state) { }
}
