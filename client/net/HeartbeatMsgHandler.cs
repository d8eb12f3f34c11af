/*
 * Ties the heartbeat to the network: answers with the response id go straight to
 * MsgHeartbeatManager once RegisterMsgHandler has run, while requests leave through a static
 * method that silently drops null.
 */
using PBProto;
using Solen.MsgHandle;

namespace Client.Net;

/// <summary>Sends the heartbeat's requests and receives their answers.</summary>
public sealed class HeartbeatMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler() => NetManager.GetInstance().Register<PBMsgHeartbeatResponse>(
        (int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE, MsgHeartbeatManager.GetInstance().OnMsgHeartbeatResponse);

    public static void SendHeartbeatRequest(PBMsgHeartbeatRequest? request)
    {
        if (request != null)
            SendToServer((int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, request);
    }
}
