using PBProto;

namespace Sample.Server;

/// <summary>A player's account with its roles. Its password is the one of the first login.</summary>
public sealed class Account(int id, string name, Password password)
{
    public int Id => id;

    public string Name => name;

    public List<Role> Roles { get; } = [];

    public Password Password => password;

    public Role? Find(int roleId) => Roles.Find(role => role.Id == roleId);

    /// <summary>The roles as the client shows them. Those whose time has come are gone.</summary>
    public PBAccRoleList4Login ListRoles()
    {
        Roles.RemoveAll(role => role.IsGone);
        var list = new PBAccRoleList4Login();
        list.acc_role.AddRange(Roles.Select(role => role.Describe()));
        return list;
    }
}
