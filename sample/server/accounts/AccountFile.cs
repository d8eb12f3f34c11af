using System.Text.Json;
using Client.Config;
using PBProto;

namespace Sample.Server;

/// <summary>Keeps accounts and their roles between starts of the server.</summary>
internal static class AccountFile
{
    private static readonly JsonSerializerOptions s_strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    private sealed record KeptAccount(int Id, string Name, Password Password, KeptRole[] Roles);

    private sealed record KeptRole(int Id, byte[] Wish, DateTime Created, DateTime? Leaves, byte[] FrontData, Whereabouts? Whereabouts);

    /// <summary>A file that cannot be read is set aside, never written over.</summary>
    public static List<Account> Read(string path)
    {
        if (!File.Exists(path))
            return [];
        try
        {
            return [.. (JsonSerializer.Deserialize<KeptAccount[]>(File.ReadAllBytes(path), s_strict) ?? []).Select(Restore)];
        }
        catch (Exception exception) when (exception is JsonException or WireException)
        {
            string aside = $"{path}.{DateTime.UtcNow:yyyyMMddHHmmss}.broken";
            File.Move(path, aside, overwrite: true);
            Console.Error.WriteLine($"The server's accounts cannot be read and now lie in {aside}: {exception.Message}");
            return [];
        }
    }

    public static void Write(string path, IEnumerable<Account> accounts)
    {
        var kept = accounts.Select(account => new KeptAccount(account.Id, account.Name, account.Password, [.. account.Roles.Select(Keep)]));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", JsonSerializer.SerializeToUtf8Bytes(kept));
        File.Move(path + ".new", path, overwrite: true);
    }

    private static KeptRole Keep(Role role) => new(role.Id, role.Wish.Encode(), role.Created, role.Leaves, role.FrontData.Encode(), role.Whereabouts);

    private static Account Restore(KeptAccount kept)
    {
        var account = new Account(kept.Id, kept.Name, kept.Password);
        account.Roles.AddRange(kept.Roles.Select(role => new Role(role.Id, WireRecord.Decode<PBMsgNewRoleRequest>(role.Wish))
        {
            Created = role.Created, Leaves = role.Leaves, FrontData = WireRecord.Decode<PBFrontData>(role.FrontData), Whereabouts = role.Whereabouts,
        }));
        return account;
    }
}
