using System.Numerics;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Sample.Server;

/// <summary>Lets creatures drop items. Each item can be picked up by its owner or, if it has none, by the first player who tries.</summary>
public sealed class DropMessages : ServerModule
{
    private const uint DropKind = 7;
    private const int Pouch = 1;
    private const int AlreadyTaken = 59101;
    private const int Anybody = 0;
    private const float RingRadius = 1.6f;

    /// <summary>After this many seconds, anyone may pick up an item, because its owner may have left.</summary>
    private const float SecondsToFetchIt = 30;

    /// <summary>For each item, its scene and the character that may pick it up.</summary>
    private readonly Dictionary<int, (SceneLine Scene, int Owner)> _lying = [];

    // These ids start above those of all other entities.
    private int _lastDrop = 20_000_000;

    public DropMessages(GameServer server) : base(server) => On<PBMsgScenePickItemRequest>(MSGID_SCENE_PICKUP_ITEM_REQUEST, Pick);

    /// <summary>A code other than 0 refuses every pick.</summary>
    public int ReturnCode { get; set; }

    public override string Help => "drop ID N        lets a creature drop so many pouches";

    /// <summary>Places pouches around a creature. Anyone may pick them up.</summary>
    public void Drop(WorldEntity creature, int count) => Drop(creature, [.. Enumerable.Repeat(Anybody, count)]);

    /// <summary>Places a pouch for each of these players around a creature.</summary>
    public void Drop(WorldEntity creature, IEnumerable<Player> owners) => Drop(creature, [.. owners.Select(owner => owner.Role.Id)]);

    private void Drop(WorldEntity creature, int[] owners)
    {
        using var held = Server.Hold();
        if (creature.Scene is not { } scene)
            return;

        var notice = new PBMsgSceneCreatureDropNotify { creature_id = creature.Id };
        for (int i = 0; i < owners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / owners.Length);
            int item = ++_lastDrop;
            _lying[item] = (scene, owners[i]);
            if (owners[i] != Anybody)
                World.After(SecondsToFetchIt, () => Release(item));
            notice.item_list.Add(new PBEntityData
            {
                entity_id = item,
                entity_type = DropKind,
                pos = WorldEntity.ToMessage(creature.Position + new Vector3(cos, 0, sin) * RingRadius),
                item_entity = new PBItemEntity { item_info = new PBItemInfo { tpl_id = Pouch }, loot_right = owners[i] },
            });
        }

        scene.Tell(creature, MSGID_SCENE_CREATURE_DROP_NOTIFY, notice);
    }

    public override bool Command(string[] words, TextWriter output)
    {
        if (words is not ["drop", var entity, var many] || !int.TryParse(entity, out int id) || !int.TryParse(many, out int count)
            || World.Find(id) is not { } found)
            return false;
        Drop(found, count);
        return true;
    }

    private void Release(int item)
    {
        if (!_lying.TryGetValue(item, out var lying))
            return;
        _lying[item] = lying with { Owner = Anybody };
        foreach (Player player in lying.Scene.Players)
            player.Send(MSGID_SCENE_LOOT_RIGHT_CHANGE_NOTIFY, new PBMsgSceneLootRightChangeNotify { entity_id = item });
    }

    private void Pick(Player player, PBMsgScenePickItemRequest request)
    {
        bool isThere = _lying.TryGetValue(request.entity_id, out var lying) && lying.Scene == player.Scene && ReturnCode == 0
            && (lying.Owner == Anybody || lying.Owner == player.Role.Id) && _lying.Remove(request.entity_id);
        player.Send(MSGID_SCENE_PICKUP_ITEM_RESPONSE, new PBMsgScenePickItemResponse { retcode = isThere ? 0 : ReturnCode != 0 ? ReturnCode : AlreadyTaken });
        if (!isThere)
            return;

        foreach (Player onlooker in lying.Scene.Players)
            onlooker.Send(MSGID_SCENE_PICKUP_ITEM_NOTIFY, new PBMsgScenePickItemNotify { role_id = player.Role.Id, entity_id = request.entity_id });
    }
}
