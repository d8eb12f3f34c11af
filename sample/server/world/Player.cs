using Client.Config;

namespace Sample.Server;

/// <summary>A character that is allowed to enter the world. It is in the world while it has a connection.</summary>
public sealed class Player(Account account, Role role) : WorldEntity(role.DescribeEntity())
{
    public Account Account => account;

    public Role Role => role;

    public ClientConnection? Connection { get; set; }

    /// <summary>True when the client has loaded the scene to which the player was sent.</summary>
    public bool IsReady { get; internal set; }

    /// <summary>
    /// True after the player was moved within the scene, until the client has answered. Positions that the client reports in the meantime are
    /// outdated.
    /// </summary>
    internal bool IsBeingPlaced { get; set; }

    /// <summary>How many other players the client wants to see.</summary>
    internal int MostPlayersInView { get; set; }

    /// <summary>The entities that the client currently knows.</summary>
    internal HashSet<WorldEntity> InView { get; } = [];

    public void Send(Enum id, WireRecord? message = null) => Connection?.Send(id, message);
}
