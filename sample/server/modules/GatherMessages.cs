using System.Numerics;
using Client.Config;
using Client.Core;
using PBProto;
using Solen.Common.Config;
using static PBProto.SCENE_MOD_MSGID;

namespace Sample.Server;

/// <summary>Lets players pick plants. They must stay near the plant for a certain time.</summary>
public sealed class GatherMessages : ServerModule
{
    private const int Refused = 1;
    private const float Tolerance = 1;

    /// <summary>The players who are picking, with the message that ends it.</summary>
    private readonly Dictionary<Player, PBMsgSceneEntityInteractEndNotify> _ends = [];

    public GatherMessages(GameServer server) : base(server)
    {
        On<PBMsgSceneEntityInteractBeginRequest>(MSGID_SCENE_ENTITY_INTERACT_BEGIN_REQUEST, Begin);
        On<PBMsgSceneEntityInteractEndRequest>(MSGID_SCENE_ENTITY_INTERACT_END_REQUEST, (player, _) => StandUp(player));
    }

    private void Begin(Player player, PBMsgSceneEntityInteractBeginRequest request)
    {
        var plant = World.Find(request.target_id);
        var gathering = plant == null ? null : GameData.Row<CfgCreatureSheet>((int)plant.Data.sheet_id)?.gather_data;
        bool mayBegin = gathering != null && IsWith(player, plant!, gathering);
        player.Send(MSGID_SCENE_ENTITY_INTERACT_BEGIN_RESPONSE, new PBMsgSceneEntityInteractBeginResponse { return_code = mayBegin ? 0 : Refused });
        if (!mayBegin)
            return;

        player.Scene!.Tell(player, MSGID_SCENE_ENTITY_INTERACT_BEGIN_NOTIFY, new PBMsgSceneEntityInteractBeginNotify { enity_id = player.Id, target_id = plant!.Id });
        var end = _ends[player] = new PBMsgSceneEntityInteractEndNotify { enity_id = player.Id, target_id = plant.Id };
        World.After(gathering!.gather_time / 1000f, () =>
        {
            if (!ReferenceEquals(_ends.GetValueOrDefault(player), end))
                return;
            if (IsWith(player, plant, gathering))
            {
                player.Send(MSGID_SCENE_ENTITY_INTERACT_END_NOTIFY, end);

                // The plant appears again after a while like other creatures, but leaves no body.
                World.Kill(plant);
                World.Remove(plant);
            }
            StandUp(player);
        });
    }

    /// <summary>The other players see the player stand up. The player only gets the plant if its own client is told so as well.</summary>
    private void StandUp(Player player)
    {
        if (_ends.Remove(player, out var end))
            player.Scene?.Tell(player, MSGID_SCENE_ENTITY_INTERACT_END_NOTIFY, end);
    }

    private static bool IsWith(Player player, WorldEntity plant, CfgGatherData gathering)
        => !player.IsDead && !plant.IsDead && plant.Scene != null && plant.Scene == player.Scene
            && Vector3.Distance(player.Position, plant.Position) <= gathering.gather_radius + Tolerance;
}
