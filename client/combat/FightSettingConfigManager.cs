/*
 * Supplies a swim speed scale fixed at 1, a neutral factor.
 */
namespace Client.Combat;

/// <summary>The settings of fights.</summary>
[Pending("combat")]
public sealed partial class FightSettingConfigManager : Singleton<FightSettingConfigManager>
{
    public float swim_speed_scale => 1;
}
