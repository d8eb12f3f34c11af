/*
 * Checks the role list of LoginManager and the random names offered for a new role. The
 * constructor feeds an answer with two roles into a fresh LoginManager, and the tests then play
 * further server answers against it. The name test also uses the shared LoginManager instance,
 * whose m_RoleGender decides which list a name is drawn from.
 */
using Client.Core;
using Engine;
using PBProto;

namespace Tests;

public sealed class LoginTests
{
    private readonly LoginManager _login = new();

    public LoginTests()
    {
        FrameLoop.Reset();
        var answer = new PBMsgLoginDataResponse { acc_id = 77, acc_role_list = new() };
        answer.acc_role_list.acc_role.Add(new PBAccRole4Login { role_id = 5, role_lv = 30 });
        answer.acc_role_list.acc_role.Add(new PBAccRole4Login { role_id = 6, role_lv = 2 });
        _login.OnLoginDataResponseNew(answer);
    }

    [Fact]
    public void ARoleIsMarkedRecoveredAndRemoved()
    {
        // An index past the last role gives -1.
        Assert.Equal((77, 2, 30, -1), (_login.AccId, _login.roleCount, _login.GetRoleLoginLevelByIndex(0), _login.GetRoleLoginLevelByIndex(2)));

        // With a time before deletion the role stays in the list, and selecting it returns the
        // seconds left.
        _login.OnRemoveRoleResponse(new PBMsgRemoveRoleResponse { role_id = 5, time_before_delete = 600 });
        Assert.Equal((2, 600), (_login.roleCount, _login.OnSelectRoleNew(0)));
        _login.OnRecoverRoleResponse(new PBMsgRecoverRoleResponse { role_id = 5 });
        Assert.Equal(0, _login.OnSelectRoleNew(0));
        // Without a time the role goes at once, and role 6 moves up to index 0. The repeated
        // answer finds nothing and must not remove another role.
        _login.OnRemoveRoleResponse(new PBMsgRemoveRoleResponse { role_id = 5 });
        _login.OnRemoveRoleResponse(new PBMsgRemoveRoleResponse { role_id = 5 });
        Assert.Equal((1, 2), (_login.roleCount, _login.GetRoleLoginLevelByIndex(0)));
    }

    [Fact]
    public void NamesBeyondTheLatinLettersAreTwiceAsWide()
        => Assert.Equal([7, 0, 2], new[] { "abc山海", "", "?" }.Select(_login.GetRoleNameLength));

    [Fact]
    public void RandomNamesComeFromTheServerOnceEach()
    {
        var names = new RoleRandomNameManager();
        LoginManager.GetInstance().m_RoleGender = 2;
        Assert.Null(names.GetRoleRandomName());

        var answer = new PBMsgRoleRandomNameResponse();
        answer.male_name.Add("Bram");
        answer.female_name.AddRange(["Ada", "", "Cora", "Cora"]);
        names.OnRandomNames(answer);

        // Names are taken from the end and used up. The empty name and the second "Cora" were
        // dropped on arrival, so the third call gives null.
        Assert.Equal(["Cora", "Ada", null], new[] { names.GetRoleRandomName(), names.GetRoleRandomName(), names.GetRoleRandomName() });
        Assert.Equal(["Bram"], names.GetRoleRandomNameList(1)!);
        // The shared instance outlives this test, so the gender must not stay at 2.
        LoginManager.GetInstance().m_RoleGender = 1;
    }
}
