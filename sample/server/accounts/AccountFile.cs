/*
 * Converts accounts to plain records that KeptFile can store, and back. Write passes each
 * character through Keep, and Read rebuilds the accounts through Restore. A property that should
 * survive a restart has to be added to the record and to both conversions.
 */
using Client.Config;
using PBProto;

namespace Sample.Server;

/// <summary>Stores accounts and their characters between runs of the server.</summary>
internal static class AccountFile
{
    private sealed record KeptAccount(int Id, string Name, Password Password, KeptRole[] Roles);

    /// <summary>
    /// Wish and FrontData are protocol messages, kept as their encoded bytes.
    /// </summary>
    private sealed record KeptRole(int Id, byte[] Wish, DateTime Created, DateTime? Leaves, byte[] FrontData, Whereabouts? Whereabouts);

    /// <summary>
    /// When KeptFile returns null, the list is empty.
    /// </summary>
    public static List<Account> Read(string path) => KeptFile.Read(path, static (KeptAccount[] kept) => kept.Select(Restore).ToList()) ?? [];

    public static void Write(string path, IEnumerable<Account> accounts)
        => KeptFile.Write(path, accounts.Select(account => new KeptAccount(account.Id, account.Name, account.Password, [.. account.Roles.Select(Keep)])));

    private static KeptRole Keep(Role role) => new(role.Id, role.Wish.Encode(), role.Created, role.Leaves, role.FrontData.Encode(), role.Whereabouts);

    private static Account Restore(KeptAccount kept)
    {
        var account = new Account(kept.Id, kept.Name, kept.Password);
        // Created can only be set in this initializer. Without it, a restored character would
        // count as created now.
        account.Roles.AddRange(kept.Roles.Select(role => new Role(role.Id, WireRecord.Decode<PBMsgNewRoleRequest>(role.Wish))
        {
            Created = role.Created, Leaves = role.Leaves, FrontData = WireRecord.Decode<PBFrontData>(role.FrontData), Whereabouts = role.Whereabouts,
        }));
        return account;
    }
}
