using System.Collections;
using Client.Core;
using Client.Entity;
using Client.Net;
using Client.Scene;
using PBProto;
using Sample.Server;
using static PBProto.CORE_MOD_MSGID;

namespace Watched;

// The short way into the world, for scenes that are not about the login: the requests are sent without pressing anything.
public abstract partial class ClientScene
{
    /// <summary>The player as the client knows it.</summary>
    protected static UserEntity User => EntityManager.GetInstance().userEntity!;

    /// <summary>The player as the server knows it.</summary>
    protected Player Me => Server.World.Players[0];

    /// <summary>Logs in with a new role, and waits until that stands in a scene.</summary>
    /// <param name="isEmpty">The server puts nobody else there.</param>
    protected IEnumerator EnterWorld(int sceneId, bool isEmpty = true)
    {
        const string Name = "Wanderer";
        (Server.Switches.StartScene, Server.Switches.KeepsScenesEmpty) = (sceneId, isEmpty);
        yield return ReachLogin();

        var net = NetManager.GetInstance();
        var login = LoginManager.GetInstance();
        net.Connect(Server.Address, Server.ScenePort,
            _ => net.Send((int)MSGID_CORE_LOGIN_DATA_REQUEST, new PBMsgLoginDataRequest { user_name = Name, password = Name }));
        yield return Watch.Require(() => login.AccId != 0, "the server should let the account in");
        LoginMsgHandler.SendNewRoleRequest(new PBMsgNewRoleRequest { role_name = Name, gender_id = 1, occup_id = 1 });
        yield return Watch.Require(() => login.roleCount > 0, "the server should make the role");

        int role = login.roleInfoList!.acc_role[0].role_id;
        net.Register<PBMsgAddInGameResponse>((int)MSGID_CORE_ADDIN_GAME_RESPONSE, (_, way) => LoginMsgHandler.SendEnterGameSceneRequest(
            new PBMsgEnterGameSceneRequest { acc_id = way!.acc_id, role_id = role, scene_session_id = way.scene_session_id }));
        net.Send((int)MSGID_CORE_ADDIN_GAME_REQUEST, new PBMsgAddInGameRequest { role_id = role });
        yield return StandIn(sceneId);
    }

    /// <summary>Waits until a scene is shown and the server knows that the client is ready.</summary>
    protected IEnumerator StandIn(int sceneId) => Watch.Require(
        () => GameSceneManager.GetInstance().scene_id == sceneId && !UILoadingPanel.s_IsLoading && Server.World.Players is [{ IsReady: true }, ..],
        $"the player should stand in scene {sceneId}");
}
