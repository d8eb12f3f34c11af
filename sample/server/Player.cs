namespace Sample.Server;

/// <summary>A role that may enter the world, and stands in it while it has a connection.</summary>
public sealed class Player(Account account, Role role)
{
    public Account Account => account;

    public Role Role => role;

    public ClientConnection? Connection { get; set; }
}
