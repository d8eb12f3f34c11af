/*
 * Connects the network messages about drops to PropsManager. RegisterMsgHandler ties each incoming
 * message id to a static method, which passes the message or its fields on. Requests go out
 * through SendScenePickItemRequest, which changes nothing locally.
 */
using PBProto;
using Solen.MsgHandle;
using static PBProto.SCENE_MOD_MSGID;

namespace Client.Entity;

/// <summary>The messages about dropped items. A pick is asked for, answered and announced; only the announcement takes the drop away.</summary>
public sealed class PropsMsgHandler : MsgHandlerBase
{
    private static PropsManager Props => PropsManager.GetInstance();

    public static void SendScenePickItemRequest(int entityID)
        => SendToServer((int)MSGID_SCENE_PICKUP_ITEM_REQUEST, new PBMsgScenePickItemRequest { entity_id = entityID });

    public override void RegisterMsgHandler()
    {
        // The type argument must be the message that belongs to the id.
        EntityMsgHandler.Register<PBMsgSceneCreatureDropNotify>(MSGID_SCENE_CREATURE_DROP_NOTIFY, OnSceneCreatureDropNotify);
        EntityMsgHandler.Register<PBMsgScenePickItemResponse>(MSGID_SCENE_PICKUP_ITEM_RESPONSE, OnPickDropItemResponse);
        EntityMsgHandler.Register<PBMsgScenePickItemNotify>(MSGID_SCENE_PICKUP_ITEM_NOTIFY, OnPickDropItemNofity);
        EntityMsgHandler.Register<PBMsgSceneLootRightChangeNotify>(MSGID_SCENE_LOOT_RIGHT_CHANGE_NOTIFY, OnLootRightChangeNofity);
    }

    private static void OnSceneCreatureDropNotify(PBMsgSceneCreatureDropNotify message) => Props.OnSceneCreatureDropNotify(message);

    /// <summary>
    /// Only the return code is handled; the drop itself is not touched here, whatever the answer.
    /// </summary>
    private static void OnPickDropItemResponse(PBMsgScenePickItemResponse message) => NetManager.HandleReturnCode(message.retcode);

    /// <summary>
    /// Both ids are plain ints, so swapping them would compile and look up the wrong role and drop.
    /// </summary>
    private static void OnPickDropItemNofity(PBMsgScenePickItemNotify message) => Props.OnPickDropItemNotify(message.role_id, message.entity_id);

    private static void OnLootRightChangeNofity(PBMsgSceneLootRightChangeNotify message)
        => Props.OnLootRightChangeNofity(message.loot_right, message.entity_id);
}
