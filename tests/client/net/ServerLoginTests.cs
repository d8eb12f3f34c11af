/*
 * Plays one account's way against a running server: log in, make, delete and recover roles, then
 * join and enter the world. The helpers send a request through ConnectedGame.Ask and return the
 * answer with the given message id. The steps run one after the other and rely on the roles left
 * by those before. Joining yields the port and the session id for a second connection, to the
 * scene.
 */
using Client.Net;
using PBProto;
using static PBProto.CORE_MOD_MSGID;

namespace Tests;

/// <summary>The way from the login to the world, on a running server.</summary>
public sealed class ServerLoginTests : IDisposable
{
    private readonly ConnectedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APlayerMakesDeletesAndRecoversRolesAndEntersTheWorldWithOne()
    {
        Assert.True(_game.Connect(_game.Server.LoginPort));
        Assert.Empty(LogIn("right").acc_role_list!.acc_role);
        Assert.Equal(MsgCodeDefine.LOGIN_ACCOUNT_INVALID, LogIn("wrong").return_code);

        var roles = CreateRole("Lark").acc_role_list!.acc_role;
        int lark = Assert.Single(roles).role_id;
        // The first name is taken by the role made above; the others are empty, blank, marked up,
        // broken by a line end, too long or hold an emoji.
        foreach (string name in (string[])["Lark", "", " ", "<b>Lark</b>", "Lark\n", "Lark😀", "A name too long"])
            Assert.Equal(MsgCodeDefine.NEW_ROLE_NAME_INVALID, CreateRole(name).return_code);
        // The first character needs a surrogate pair, as the emoji does, yet is allowed. The new
        // role comes second in the list.
        int wren = CreateRole("𠮷野").acc_role_list!.acc_role[1].role_id;

        // The first request only starts a waiting time, in which lark can still be recovered.
        Assert.InRange(Remove(lark).time_before_delete, 1, 600);
        _game.Ask<PBMsgRecoverRoleResponse>(MSGID_CORE_RECOVER_ROLE_REQUEST, new PBMsgAddInGameRequest { role_id = lark }, MSGID_CORE_RECOVER_ROLE_RESPONSE);
        Remove(wren);
        // Asked again for a role already marked, the server answers 0 and the role is gone, so the
        // next login lists Lark alone.
        Assert.Equal(0, Remove(wren).time_before_delete);
        Assert.Equal(["Lark"], LogIn("right").acc_role_list!.acc_role.Select(role => role.role_name));

        var join = _game.Ask<PBMsgAddInGameResponse>(MSGID_CORE_ADDIN_GAME_REQUEST, new PBMsgAddInGameRequest { role_id = lark }, MSGID_CORE_ADDIN_GAME_RESPONSE);
        Assert.True(_game.Connect(join.scene_listen_port));
        // A wrong session id is refused, but the same connection may try again with the right one.
        Assert.Equal(MsgCodeDefine.ENTER_GAME_FAILED, Enter(join.scene_session_id + 1).return_code);
        var world = Enter(join.scene_session_id);
        Assert.Equal((0, lark, "Lark"), (world.return_code, world.user_entity!.entity_id, world.user_entity.role_main_data!.role_name));

        PBMsgEnterGameSceneResponse Enter(int session) => _game.Ask<PBMsgEnterGameSceneResponse>(MSGID_CORE_ENTER_GAMESCENE_REQUEST,
            new PBMsgEnterGameSceneRequest { scene_session_id = session, role_id = lark, acc_id = join.acc_id }, MSGID_CORE_ENTER_GAMESCENE_RESPONSE);
    }

    private PBMsgLoginDataResponse LogIn(string password) => _game.Ask<PBMsgLoginDataResponse>(
        MSGID_CORE_LOGIN_DATA_REQUEST, new PBMsgLoginDataRequest { user_name = "ada", password = password }, MSGID_CORE_LOGIN_DATA_RESPONSE);

    private PBMsgNewRoleResponse CreateRole(string name) => _game.Ask<PBMsgNewRoleResponse>(
        MSGID_CORE_NEW_ROLE_REQUEST, new PBMsgNewRoleRequest { role_name = name, gender_id = 1, occup_id = 1 }, MSGID_CORE_NEW_ROLE_RESPONSE);

    private PBMsgRemoveRoleResponse Remove(int role) => _game.Ask<PBMsgRemoveRoleResponse>(
        MSGID_CORE_REMOVE_ROLE_REQUEST, new PBMsgAddInGameRequest { role_id = role }, MSGID_CORE_REMOVE_ROLE_RESPONSE);
}
