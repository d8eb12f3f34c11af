using System.Numerics;
using Client.Entity;
using PBProto;

namespace Sample.Server;

/// <summary>Lends things to players: a fox that stays with them, and a kart for a short drive.</summary>
public sealed class LoanMessages(GameServer server) : ServerModule(server)
{
    /// <summary>The variable with which a player asks for a loan. Its value is the name of the thing.</summary>
    public const string Request = "borrow";

    public const int KartBuff = 1010;

    private const int Fox = 1;

    /// <summary>
    /// The owner's client reports the fox's position. If that is further away from the owner than this (in metres), the fox is moved to the owner.
    /// </summary>
    private const float FoxReach = 10;

    /// <summary>The first number in the data of a client whose player is swimming.</summary>
    private const int Swims = 1;

    private const int Driver = 1012;
    private const string DriversBone = "driver";

    /// <summary>No player has this number. So the driver uses the animations of its own row, in which it sits.</summary>
    private const int SeatedSpec = 1;

    private const float DriveSeconds = 25;

    /// <summary>The companions that were created for each loan.</summary>
    private readonly Dictionary<(Player Owner, string What), WorldEntity> _companions = [];

    public void Lend(Player player, string what)
    {
        if (what is not ("fox" or "kart") || _companions.ContainsKey((player, what)))
            return;
        if (what == "kart")
            LendKart(player);
        _companions[(player, what)] = Spawn(player, what);
    }

    /// <summary>Loans remain after a lost connection, but not after a new login.</summary>
    public override void OnEntered(Player player)
    {
        foreach (var (loan, companion) in _companions.Where(entry => entry.Key.Owner.Role == player.Role && entry.Key.Owner != player).ToArray())
        {
            _companions.Remove(loan);
            Remove(loan.Owner, companion);
        }
    }

    /// <summary>Companions follow their owner to other scenes and are never far away.</summary>
    public override void Advance(float seconds)
    {
        foreach (var (loan, companion) in _companions.ToArray())
        {
            var owner = loan.Owner;
            if (loan.What == "kart" && owner.IsDead)
            {
                EndDrive(owner);
                continue;
            }

            bool isOver = loan.What == "kart" && DriveOf(owner) == null;
            if (isOver)
                _companions.Remove(loan);
            if (isOver || owner.Scene != companion.Scene)
                Remove(owner, companion);
            else if (loan.What == "kart" || companion.IsPutAway || Vector3.Distance(companion.Position, owner.Position) > FoxReach)
                companion.Position = owner.Position;
            companion.IsPutAway = loan.What == "fox" && LeavesTheGround(owner);
            if (companion.Scene == null && !isOver && owner is { Scene: not null, IsReady: true })
                _companions[loan] = Spawn(owner, loan.What);
        }
    }

    /// <summary>Where the fox can't follow, the owner's client hides it.</summary>
    private bool LeavesTheGround(Player owner)
        => Server.Module<MountMessages>().DriverOf(owner).Data.fly_state != EFlyStateType.EFlyState_Normal || owner.Data.client_data?.data is [Swims, ..];

    public WorldEntity? FoxOf(Player owner) => _companions.GetValueOrDefault((owner, "fox"));

    /// <summary>The owner's client moves the fox and reports its position, which is sent to the other players.</summary>
    public void MoveFox(Player owner, PBMsgSceneEntityMoveReport report)
    {
        if (FoxOf(owner) is not { } fox)
            return;
        PBEntityData data = fox.Data;
        (data.pos, data.angle, data.speed, data.move_angle) = (report.pos, report.angle, report.speed, report.move_angle);
        fox.Scene?.Tell(fox, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Walk.Describe(data), reporter: owner);
    }

    private WorldEntity Spawn(Player owner, string what) => what == "fox" ? SpawnFox(owner) : SpawnDriver(owner);

    private WorldEntity SpawnFox(Player owner) => World.Spawn(owner.Scene!, new PBEntityData
    {
        entity_type = (uint)EEntityType.Pet,
        owner_id = owner.Id,
        pet_main_data = new PBPetMainData { pet_sheet_id = Fox, owner_role_id = owner.Role.Id },
        pos = WorldEntity.ToMessage(owner.Position - Vector3.UnitX),
    });

    /// <summary>The kart replaces the player's model, so a copy of the player sits in it as the driver.</summary>
    private WorldEntity SpawnDriver(Player owner)
    {
        PBRoleMainData role = owner.Data.role_main_data!;
        WorldEntity driver = World.Spawn(owner.Scene!, Driver, owner.Position, data =>
        {
            (data.entity_type, data.attached_entity_id) = ((uint)EEntityType.PlayerNPC, owner.Id);
            data.fashion_view = owner.Data.fashion_view;
            data.role_main_data = new PBRoleMainData { gender_type = role.gender_type, occup_type = role.occup_type, role_camp = role.role_camp, spec_id = SeatedSpec };
        });
        (owner.Data.attach_entity_id, owner.Data.attach_bone_name) = (driver.Id, DriversBone);
        World.Tell(owner, SCENE_MOD_MSGID.MSGID_SCENE_ATTACH_ENTITY_NOTIFY,
            new PBMsgSceneAttachEntityNotify { entity_id = owner.Id, attach_entity_id = driver.Id, attach_bone_name = DriversBone });
        return driver;
    }

    private void Remove(Player owner, WorldEntity companion)
    {
        // Clients forget an entity when it is removed. If they were told first that the player is no longer attached to it, they would show the
        // driver standing there and fading.
        if (owner.Data.attach_entity_id == companion.Id)
            (owner.Data.attach_entity_id, owner.Data.attach_bone_name) = (0, "");
        World.Remove(companion);
    }

    private static PBEntityBuff? DriveOf(Player player) => player.Data.buff_list?.entity_buff.Find(buff => buff.buff_id == KartBuff);

    private void LendKart(Player player)
    {
        // The player faces the person who lends the kart, so the player is turned around. The way from which the player came is free.
        player.Data.angle += MathF.PI;
        World.Teleport(player, player.Position);

        Server.Module<FightMessages>().GiveBuff(player, player, KartBuff, (long)(DriveSeconds * 1000));
        PBEntityBuff? drive = DriveOf(player);
        World.After(DriveSeconds, () =>
        {
            if (DriveOf(player) == drive)
                EndDrive(player);
        });
    }

    private void EndDrive(Player player)
    {
        // The driver is removed first. Otherwise it would stand next to the player for a moment.
        if (_companions.Remove((player, "kart"), out var driver))
            Remove(player, driver);
        Server.Module<FightMessages>().TakeBuff(player, KartBuff);
    }
}
