using Client.Config;
using PBProto;

namespace Sample.Server;

/// <summary>
/// The server's side of one family of messages. Every class derived from this one is found and made when a server starts, so a new
/// family is one new file in "modules". All its methods run one at a time, under the server's lock.
/// </summary>
public abstract class ServerModule(GameServer server)
{
    protected GameServer Server => server;

    protected WorldService World => server.World;

    /// <summary>The lines that the console's help shows for <see cref="Command"/>.</summary>
    public virtual string Help => "";

    /// <summary>A player has come into the world; its first scene follows.</summary>
    public virtual void OnEntered(Player player) { }

    /// <summary>A player is about to be sent to a scene with this notice.</summary>
    public virtual void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice) { }

    /// <summary>A player's client has loaded its scene.</summary>
    public virtual void OnReady(Player player) { }

    /// <summary>The world's clock has moved on.</summary>
    public virtual void Advance(float seconds) { }

    /// <summary>Does a line typed at the console; false when it is not this module's.</summary>
    public virtual bool Command(string[] words, TextWriter output) => false;

    /// <summary>Answers a message. It is heard only from clients that stand in the world.</summary>
    protected void On<T>(Enum id, Action<Player, T> answer) where T : WireRecord, new()
        => server.On<T>(id, (client, message) =>
        {
            if (client.Player is { Scene: not null } player && player.Connection == client)
                answer(player, message);
        });
}
