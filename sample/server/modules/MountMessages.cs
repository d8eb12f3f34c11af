using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Sample.Server;

/// <summary>Shows riders to the others. Clients mount and dismount by themselves, and say so.</summary>
public sealed class MountMessages(GameServer server) : ServerModule(server)
{
    /// <summary>The variable that tells what its player rides; empty on foot.</summary>
    public const string Report = "ride";

    private const int Deer = 1, Stage = 2;

    /// <summary>Whoever enters the world, also after a broken connection, begins on foot.</summary>
    public override void OnEntered(Player player) => player.Data.mount = null;

    public void Show(Player player, string what)
    {
        player.Data.mount = what == "deer" ? new PBInUseMount { mount_id = Deer, stage_lv = Stage } : null;
        player.Scene!.Tell(player, MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY,
            new PBMsgSceneEntityMountUpdateNotify { entity_id = player.Id, mount = player.Data.mount });
    }
}
