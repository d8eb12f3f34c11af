using PBProto;

namespace Sample.Server;

/// <summary>A player's account with its characters. The password of the first login is the account's password.</summary>
public sealed class Account(int id, string name, Password password)
{
    public int Id => id;

    public string Name => name;

    public List<Role> Roles { get; } = [];

    public Password Password => password;

    public Role? Find(int roleId) => Roles.Find(role => role.Id == roleId);

    /// <summary>Returns the characters in the form that the client shows. Removes characters whose time for deletion has come.</summary>
    public PBAccRoleList4Login ListRoles()
    {
        Roles.RemoveAll(role => role.IsGone);
        var list = new PBAccRoleList4Login();
        list.acc_role.AddRange(Roles.Select(role => role.Describe()));
        return list;
    }
}
