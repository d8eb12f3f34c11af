using System.Numerics;
using Client.Entity;
using PBProto;

namespace Sample.Server;

/// <summary>Lends players what they ask for: a fox that stays with them, and a kart for a short drive.</summary>
public sealed class LoanMessages(GameServer server) : ServerModule(server)
{
    /// <summary>The variable that asks for a loan; its value says for what.</summary>
    public const string Request = "borrow";

    public const int KartBuff = 1010;

    private const int Fox = 1;
    private const float DriveSeconds = 25;

    private readonly Dictionary<Player, WorldEntity> _foxes = [];
    private readonly HashSet<Player> _drivers = [];

    public void Lend(Player player, string what)
    {
        if (what == "fox" && !_foxes.ContainsKey(player))
            _foxes[player] = SpawnFox(player);
        else if (what == "kart" && _drivers.Add(player))
            LendKart(player);
    }

    /// <summary>A fox goes with its owner from scene to scene, and is always where it is.</summary>
    public override void Advance(float seconds)
    {
        foreach (var (owner, fox) in _foxes.ToArray())
        {
            if (owner.Connection == null)
                _foxes.Remove(owner);
            if (owner.Scene != fox.Scene || owner.Connection == null)
                World.Remove(fox);
            else
                fox.Position = owner.Position;
            if (fox.Scene == null && owner is { Scene: not null, IsReady: true })
                _foxes[owner] = SpawnFox(owner);
        }
    }

    /// <summary>A fox runs as its owner's client lets it, which reports that for the others.</summary>
    public void MoveFox(Player owner, PBMsgSceneEntityMoveReport report)
    {
        if (_foxes.GetValueOrDefault(owner) is { } fox)
            fox.Scene?.Tell(fox, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, new PBMsgSceneEntityPosUpdateNotify
            {
                entity_id = fox.Id, pos = report.pos, angle = report.angle, speed = report.speed, move_angle = report.move_angle,
            }, reporter: owner);
    }

    private WorldEntity SpawnFox(Player owner) => World.Spawn(owner.Scene!, new PBEntityData
    {
        entity_type = (uint)EEntityType.Pet,
        owner_id = owner.Id,
        pet_main_data = new PBPetMainData { pet_sheet_id = Fox, owner_role_id = owner.Role.Id },
        pos = WorldEntity.ToMessage(owner.Position - Vector3.UnitX),
    });

    private void LendKart(Player player)
    {
        var fights = Server.Module<FightMessages>();
        fights.GiveBuff(player, player, KartBuff, (long)(DriveSeconds * 1000));
        World.After(DriveSeconds, () =>
        {
            _drivers.Remove(player);
            fights.TakeBuff(player, KartBuff);
        });
    }
}
