/*
 * Hands the local player's code a few values from pbRoleMainData and a set of hooks. The values
 * are read from the record on every access, so a replaced record shows at once. The sheet
 * properties give null, and the methods without a result have empty bodies; the virtual ones let a
 * subclass put in behaviour of its own.
 */
using PBProto;

namespace Client.Entity;

// What the local player needs of it.
public partial class PlayerEntity
{
    [Pending("entity/kinds")] public int mTransformNpcId;
    [Pending("entity/kinds")] public bool m_AttackDistanceShort;
    [Pending("entity/kinds")] public int playerTargetId { get; set; }
    [Pending("entity/kinds")] public CfgPlayerTemplete? cfgPlayerInfo => null;
    [Pending("entity/kinds")] public CfgPlayerGenderInfo? cfgPlayerGenderInfo => null;
    /// <summary>
    /// 0 comes back both when the record is missing and when the record itself holds 0, so a caller
    /// cannot tell the two apart.
    /// </summary>
    [Pending("entity/kinds")] public int GodWeaponId => pbRoleMainData?.shenbing_id ?? 0;
    [Pending("entity/kinds")] public int roleVipLevel => pbRoleMainData?.vip_level ?? 0;
    /// <summary>
    /// Follows the same rule: without a record the team is 0.
    /// </summary>
    [Pending("entity/kinds")] public int GetTeamId() => pbRoleMainData?.team_id ?? 0;
    [Pending("entity/kinds")] public virtual bool IsPhoto() => false;
    [Pending("entity/kinds")] public virtual void LoadedCallback(bool success) { }
    [Pending("entity/kinds")] public virtual void UpdateTeamInfo(int teamId, int teamType, string teamLeaderName) { }
    [Pending("entity/kinds")] public virtual void PickupCube(int blockType) { }
    [Pending("entity/kinds")] public virtual void PickupObject(int sheetId) { }
    [Pending("entity/kinds")] public virtual void LayDown() { }
    [Pending("entity/kinds")] public void CheckChangeMaterial() { }
    [Pending("entity/kinds")] public void SetGrassAreaId(int id) { }
    [Pending("entity/kinds")] public void ChangeXpMode() { }
    [Pending("entity/kinds")] public void RefreshAttackDistance() { }
    [Pending("entity/kinds")] public void ChangeFashion(PBRoleFashionShow? roleFashionView) { }
    [Pending("entity/kinds")] public void ChangeWeapon(int weaponId, bool replayAni) { }
    [Pending("entity/kinds")] public void SetMecha(PBEntityMecha? mecha) { }
    [Pending("entity/kinds")] public void SetMechaBianShenUnlock(bool val, PBEntityMecha? mecha) { }
}
