using Client.Config;

namespace Sample.Server;

/// <summary>A role that may enter the world, and stands in it while it has a connection.</summary>
public sealed class Player(Account account, Role role) : WorldEntity(role.DescribeEntity())
{
    public Account Account => account;

    public Role Role => role;

    public ClientConnection? Connection { get; set; }

    /// <summary>Its client has loaded the scene it was last sent to.</summary>
    public bool IsReady { get; internal set; }

    /// <summary>It was put elsewhere in its scene, and its client has not answered yet: what that reports now is from before.</summary>
    internal bool IsBeingPlaced { get; set; }

    /// <summary>How many other players its client wants to see.</summary>
    internal int MostPlayersInView { get; set; }

    /// <summary>What its client has been told of.</summary>
    internal HashSet<WorldEntity> InView { get; } = [];

    public void Send(Enum id, WireRecord? message = null) => Connection?.Send(id, message);
}
