/*
 * Answers a player's request to change clothes: Dress sends a return code, and only for an
 * accepted view goes on to store it, save the accounts and pass it to World.Tell.
 */
using PBProto;
using static PBProto.FASHION_MOD_MSGID;

namespace Sample.Server;

/// <summary>Lets players wear the clothes that they have tried on.</summary>
public sealed class WardrobeMessages : ServerModule
{
    private const int Refused = 1;

    public WardrobeMessages(GameServer server) : base(server) => On<PBMsgFashionChangeFaceRequest>(MSGID_FASHION_CHANGE_FACE_REQUEST, Dress);

    private void Dress(Player player, PBMsgFashionChangeFaceRequest request)
    {
        // A missing view fails this check just like a null or empty show_data, so the view stored
        // below is not null.
        bool isDressed = request.fashion_view is { show_data.Count: > 0 };
        player.Send(MSGID_FASHION_CHANGE_FACE_RESPONSE, new PBMsgFashionChangeFaceResponse { return_code = isDressed ? 0 : Refused });
        if (!isDressed)
            return;

        player.Data.fashion_view = player.Role.Wish.fashion_view = request.fashion_view;
        Server.Accounts.Save();
        World.Tell(player, MSGID_FASHION_SWITCH_NOTIFY, new PBMsgFashionSwitchNotify { entity_id = player.Id, fashion_show = request.fashion_view });
    }
}
