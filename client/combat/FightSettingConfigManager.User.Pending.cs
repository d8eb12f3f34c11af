/*
 * Supplies fixed fight settings to the local player, with a speed scale of 1 and a find range of
 * 0.
 */
namespace Client.Combat;

// What the local player needs of it.
public partial class FightSettingConfigManager
{
    [Pending("combat")] public float fight_speed_scale => 1;
    [Pending("combat")] public bool IsOnlyLookAtTargetCastSkill() => false;
    [Pending("combat")] public float GetReturnHangupMinDis(bool isPvp) => isPvp ? 20 : 2;
    [Pending("combat")] public float GetHangupFindRange() => 0;
}
