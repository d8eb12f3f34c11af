using System.Numerics;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Sample.Server;

/// <summary>
/// Shows other players who is riding. Clients mount and dismount by themselves and report it. The server decides who may sit behind another rider.
/// </summary>
public sealed class MountMessages(GameServer server) : ServerModule(server)
{
    /// <summary>The variable with which a player reports what they ride: "deer", "behind" and the number of another rider, or nothing.</summary>
    public const string Report = "ride";

    private const int Deer = 1, Stage = 2, SeatBehind = 1;

    private readonly Dictionary<Player, Player> _drivers = [];

    /// <summary>Players start on foot whenever they enter the world, also after a lost connection.</summary>
    public override void OnEntered(Player player)
    {
        player.Data.mount = null;
        Part(player);
    }

    /// <summary>Returns the rider behind whom the player sits, or the player itself.</summary>
    public Player DriverOf(Player player) => _drivers.GetValueOrDefault(player, player);

    /// <summary>Sends a player to a scene like <see cref="WorldService.SwitchScene"/>. A passenger behind the player comes along.</summary>
    public bool Travel(Player player, int sceneId, Vector3? position = null, int line = 1)
    {
        Player? passenger = _drivers.FirstOrDefault(seat => seat.Value == player).Key;
        bool hasLeft = World.SwitchScene(player, sceneId, position, line);
        if (hasLeft && passenger != null)
            World.SwitchScene(passenger, sceneId, position, line);
        return hasLeft;
    }

    public void Show(Player player, string what)
    {
        Part(player);
        if (what.Split(' ') is ["behind", var id])
        {
            GetOnBehind(player, player.Scene!.Players.FirstOrDefault(other => $"{other.Id}" == id));
            return;
        }

        player.Data.mount = what == "deer" ? new PBInUseMount { mount_id = Deer, stage_lv = Stage } : null;
        Tell(player);
    }

    /// <summary>Passengers have the same position as their rider. When the rider dismounts or leaves, they get off.</summary>
    public override void Advance(float seconds)
    {
        foreach (var (passenger, driver) in _drivers.ToArray())
        {
            if (driver.Scene == passenger.Scene && driver is { Connection: not null, Data.mount: not null })
                passenger.Position = driver.Position;
            else
                GetOff(passenger);
        }
    }

    private void GetOnBehind(Player player, Player? driver)
    {
        if (driver?.Data.mount == null || driver == player || _drivers.ContainsValue(driver))
            return;
        _drivers[player] = driver;
        (player.Data.mount, player.Data.speed) = (null, 0);
        (player.Data.driver_role_id, player.Data.seat_id) = (driver.Id, SeatBehind);
        Tell(player);
    }

    /// <summary>When a player changes the mount, the player gets off and so does any passenger behind the player.</summary>
    private void Part(Player player)
    {
        foreach (var (passenger, driver) in _drivers.ToArray())
            if (passenger == player || driver == player)
                GetOff(passenger);
    }

    private void GetOff(Player player)
    {
        if (!_drivers.Remove(player))
            return;
        (player.Data.driver_role_id, player.Data.seat_id) = (0, 0);
        Tell(player);
    }

    private void Tell(Player player) => World.Tell(player, MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY, new PBMsgSceneEntityMountUpdateNotify
    {
        entity_id = player.Id, mount = player.Data.mount, driver_role_id = player.Data.driver_role_id, seat_id = player.Data.seat_id,
    });
}
