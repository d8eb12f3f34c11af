using System.Numerics;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Sample.Server;

/// <summary>Lets creatures drop items, and gives each item to the first player who asks for it.</summary>
public sealed class DropMessages : ServerModule
{
    private const uint DropKind = 7;
    private const int Pouch = 1;
    private const int AlreadyTaken = 59101;
    private const float RingRadius = 1.6f;

    private readonly Dictionary<int, SceneLine> _lying = [];

    // Above the ids of the world's other entities.
    private int _lastDrop = 20_000_000;

    public DropMessages(GameServer server) : base(server) => On<PBMsgScenePickItemRequest>(MSGID_SCENE_PICKUP_ITEM_REQUEST, Pick);

    public override string Help => "drop ID N        lets a creature drop so many pouches";

    /// <summary>Scatters pouches in a ring about a creature, for all who see it.</summary>
    public void Drop(WorldEntity creature, int count)
    {
        using var held = Server.Hold();
        if (creature.Scene is not { } scene)
            return;

        var notice = new PBMsgSceneCreatureDropNotify { creature_id = creature.Id };
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            _lying[++_lastDrop] = scene;
            notice.item_list.Add(new PBEntityData
            {
                entity_id = _lastDrop,
                entity_type = DropKind,
                pos = WorldEntity.ToMessage(creature.Position + new Vector3(cos, 0, sin) * RingRadius),
                item_entity = new PBItemEntity { item_info = new PBItemInfo { tpl_id = Pouch } },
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

    private void Pick(Player player, PBMsgScenePickItemRequest request)
    {
        bool isThere = player.Scene != null && _lying.GetValueOrDefault(request.entity_id) == player.Scene && _lying.Remove(request.entity_id);
        player.Send(MSGID_SCENE_PICKUP_ITEM_RESPONSE, new PBMsgScenePickItemResponse { retcode = isThere ? 0 : AlreadyTaken });
        if (!isThere)
            return;

        foreach (Player onlooker in player.Scene!.Players)
            onlooker.Send(MSGID_SCENE_PICKUP_ITEM_NOTIFY, new PBMsgScenePickItemNotify { role_id = player.Role.Id, entity_id = request.entity_id });
    }
}
