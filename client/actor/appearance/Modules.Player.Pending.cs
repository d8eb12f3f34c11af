/*
 * Declares the calls that player code makes on the appearance modules, with bodies that change
 * nothing: the change, attach and show methods are empty, and the factories and lookups give null,
 * zero, false or an empty string. The id fields are plain storage that no method here writes, so a
 * change method leaves them as they are. Callers have to cope with a missing model or sheet row.
 */
using System.Numerics;
using PBProto;

namespace Client.Actor;

// What the players ask of the modules of their appearance.
public partial class WingModule
{
    public int m_WingId;

    /// <summary>
    /// Gives no model and leaves both ref arguments as the caller passed them, so the row is not
    /// exchanged and the list does not grow.
    /// </summary>
    public static CharacterInstance? CreateInstance(ref CfgWingSheet? row, EActorPriorityType priorityType, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, List<int>? effectList, int layer, EFxType fxType, string initialAnim, bool autoAlphaEffect, int gender) => null;
    /// <summary>
    /// The scale keeps the value that the caller put in, so it must be set before the call.
    /// </summary>
    public static string GetWingPrefabNameByGender(CfgWingClientInfo clientInfo, int gender, ref float scale) => "";
    public static Vector3 GetWingOffsetByGender(CfgWingClientInfo? clientInfo, int gender) => Vector3.Zero;
    public void ChangeWing(int wingId, bool force) { }
    public void Attach() { }
    public void UnAttach() { }
}

public partial class HeadDressModule
{
    public int m_HeadDressID;

    public static CharacterInstance? CreateInstance(ref CfgHeaddressSheet? row, EActorPriorityType priorityType, bool use_fake, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, int occ, bool isUserShadow) => null;
    public void ChangeHeadDress(int id) { }
    public void ChangeShowState(bool show) { }
    public void Attach() { }
    public void UnAttach() { }
}

[Pending("actor/appearance")]
public sealed partial class HeaddressConfigManager : SingletonBase<HeaddressConfigManager>
{
    public Vector3 GetDefaultHeadDressOffsetByOcc(int occ) => Vector3.Zero;

    /// <summary>
    /// False means that no offset was found for the hair; the out value is then zero, and a default
    /// has to come from the caller.
    /// </summary>
    public bool GetHeaddressOffsetByHair(CfgHeaddressSheet? row, PBRoleFashionShow? fashion, int occ, out Vector3 offset)
    {
        offset = Vector3.Zero;
        return false;
    }
}

public partial class PartDressModule
{
    public int partDressId => 0;

    public static CharacterInstance? CreateInstance(CfgPartDressSheet? row, EActorPriorityType priorityType, bool useFake, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, int gender, bool isUserShadow, int layer, EFxType fxType) => null;
    public static CfgPartDressPrefabGender? GetCfgPartDressGenderPrefabByGender(CfgPartDressClientInfo? clientInfo, int gender) => null;
    public static Vector3 GetCfgPartDressGenderOffsetByGender(CfgPartDressSheet? row, int gender) => Vector3.Zero;
    public void ChangePartDress(int id) { }
    public void ChangeShowState(bool show) { }
    public void Update() { }
}

public partial class HuoyueduModule
{
    public int m_HuoyueduID;

    public void ChangeHuoyueduFxID(int id, bool force) { }
}

public partial class JianpoModule
{
    public int m_JianPoID;

    public void ChangeJianpoFxID(int id) { }
}

public partial class QiBaoModule
{
    public void ChangeQiBao(int id, int wingId) { }
    public void ChangeShowState(bool show) { }
}

public partial class WuxunModule
{
    public void ChangeWuxunID(int level, int camp) { }
}

public partial class OccuAdvanceModule
{
    public void ChangeOccuAfxId(int stage) { }
}

public partial class WeaponSXShowModule
{
    public void ChangeWeaponSXShow(int id, bool campChange) { }
}

public partial class MountModule
{
    /// <summary>
    /// False tells the caller that no mount model was built.
    /// </summary>
    public bool BuildMount() => false;
    public void ReleaseMount(int mountId, int stageLv) { }
    public void OnShowStateChange(bool usefake) { }
}

public partial class FollowMountModule
{
    public void PlayerInstanceLoaded() { }
    public void SetMountActive(bool active) { }
}
