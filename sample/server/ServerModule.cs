using Client.Config;
using PBProto;

namespace Sample.Server;

/// <summary>
/// Handles one group of messages on the server. When a server starts, it creates an object of every class that is derived from this one. So a new
/// group only needs a new file in "modules". All methods run one at a time, under the server's lock.
/// </summary>
public abstract class ServerModule(GameServer server)
{
    protected GameServer Server => server;

    protected WorldService World => server.World;

    /// <summary>The lines in the console's help that describe this module's commands.</summary>
    public virtual string Help => "";

    /// <summary>Called when a player has entered the world. The first scene follows.</summary>
    public virtual void OnEntered(Player player) { }

    /// <summary>Called before a player is sent to a scene with this message.</summary>
    public virtual void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice) { }

    /// <summary>Called when a player's client has loaded its scene.</summary>
    public virtual void OnReady(Player player) { }

    /// <summary>Called when the world's clock has advanced.</summary>
    public virtual void Advance(float seconds) { }

    /// <summary>Runs a command from the console. Returns false if it doesn't belong to this module.</summary>
    public virtual bool Command(string[] words, TextWriter output) => false;

    /// <summary>Registers the answer to a message. Only messages from clients in the world are handled.</summary>
    protected void On<T>(Enum id, Action<Player, T> answer) where T : WireRecord, new()
        => server.On<T>(id, (client, message) =>
        {
            if (client.Player is { Scene: not null } player && player.Connection == client)
                answer(player, message);
        });
}
