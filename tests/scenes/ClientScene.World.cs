using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Scene;
using Engine;
using Sample.Server;

namespace Watched;

// The way into the world, for scenes that are about something there.
public abstract partial class ClientScene
{
    /// <summary>The local player as the client knows it.</summary>
    protected static UserEntity User => EntityManager.GetInstance().userEntity!;

    /// <summary>The local player as the server knows it.</summary>
    protected Player Me => Server.World.Players[0];

    /// <summary>Logs in with a new character by the scripts, past the panels, and waits until it stands in a scene.</summary>
    /// <param name="isEmpty">True leaves out the creatures and bots that live there.</param>
    protected IEnumerator EnterWorld(int sceneId, bool isEmpty = true, int occupation = 1, int gender = 2)
    {
        Server.Switches.KeepsScenesEmpty = isEmpty;
        yield return SetOut("watched", "Lark", sceneId, occupation, gender);
        yield return StandIn(sceneId);
    }

    /// <summary>Logs in with a new character, whom the server sends to a scene.</summary>
    protected IEnumerator SetOut(string account, string name, int sceneId, int occupation = 1, int gender = 2)
    {
        Server.Switches.StartScene = sceneId;
        yield return ReachLogin();
        Script($$"""
            local Account = require "Logic/Account"
            Account.Enter(require("Tables/Servers")[1], "{{account}}", function()
              Account.Create({ role_name = "{{name}}", gender_id = {{gender}}, occup_id = {{occupation}}, style = {{occupation}} }, function()
                Account.Join(Account.roles[1], function() end)
              end)
            end)
            """);
    }

    /// <summary>Waits until the player stands in a scene, with its model, and the server knows it.</summary>
    protected IEnumerator StandIn(int scene)
    {
        yield return Watch.Require(() => IsStandingIn(scene), $"the player should stand in scene {scene}");
        yield return Settle();
    }

    /// <summary>Has the server put the player somewhere, and waits until it is there.</summary>
    protected IEnumerator TeleportTo(Vector3 place)
    {
        // What the player did before has ended for the server too, and its reports are not counted with those that follow.
        yield return Watch.Until(() => Zk_Utils.GetDistance(Me.Position, User.position) < 0.01f, "the server should know where the player has stopped");
        Server.World.Teleport(Me, place);
        yield return LetAllArrive();
        yield return Watch.Require(() => Vector3.Distance(User.position, place) < 0.5f, $"the player should be put at {place}");
    }

    /// <summary>Waits for some seconds of game time at most. The server, loads and downloads have as long as they need.</summary>
    protected IEnumerator Within(double seconds, Func<bool> reached, string whatShouldBe)
    {
        // Asked once in a frame: the answer may hang on the server's thread, and be another one a moment later.
        bool isReached;
        while (!(isReached = reached()) && seconds > 0)
        {
            LetServerAnswer();
            yield return null;
            if (!IsLoading && !Watch.MovesOn())
                seconds -= Time.Delta;
        }
        Watch.Check(isReached, $"{whatShouldBe} (the player is at {User.position})");
    }

    /// <summary>The name of the model that an entity shows; empty without one.</summary>
    protected static string ModelOf(int id) => EntityManager.GetInstance().GetEntity(id)?.entityDisplay.ActorInstance?.actorObj?.Name ?? "";

    private bool IsStandingIn(int scene)
        => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game
        && GameSceneManager.GetInstance().scene_id == scene
        && !UILoadingPanel.s_IsLoading
        && Server.World.Players is [{ IsReady: true }, ..];
}
