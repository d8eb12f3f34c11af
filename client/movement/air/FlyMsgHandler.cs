using PBProto;
using Solen.MsgHandle;

namespace Client.Movement;

/// <summary>Tells the server of the local player's flight state. The client changes first, and goes back if the server refuses.</summary>
public sealed class FlyMsgHandler : MsgHandlerBase
{
    public override void RegisterMsgHandler()
        => Register<PBMsgFlyChangeStateResponse>((int)FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_RESPONSE, OnChangeFlyStateResponse);

    public static void SendChangeFlyStateRequest(EFlyStateType state)
        => SendToServer((int)FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST, new PBMsgFlyChangeStateRequest { fly_state = state });

    private static void OnChangeFlyStateResponse(PBMsgFlyChangeStateResponse response)
    {
        if (!NetManager.HandleReturnCode(response.return_code))
            EntityManager.GetInstance().userEntity?.SetFlyStatus(response.fly_state, markServer: false, change: false);
    }
}
