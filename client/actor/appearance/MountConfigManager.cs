/*
 * Answers each mount lookup with null, so callers must handle a mount without client info.
 */
namespace Client.Actor;

/// <summary>Looks up mounts.</summary>
[Pending("actor/appearance")]
public sealed partial class MountConfigManager : SingletonBase<MountConfigManager>
{
    public CfgMountClientInfo? GetMountClientInfoByMountId(int mount_id, int stage_lv) => null;
}
