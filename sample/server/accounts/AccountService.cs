/*
 * Takes a client from login to the point where it may enter the world. Login finds or creates the
 * account and attaches it to the connection, and the requests about characters work on that
 * account. Join hands the chosen character to WorldService.Expect and returns the session number
 * with the world's address. Accounts live in memory, and changes to characters are followed by
 * Save.
 */
using System.Text;
using System.Text.RegularExpressions;
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Handles the login, creates and deletes characters, and sends players on to the world.</summary>
public sealed partial class AccountService
{
    private const int MostNameLength = 14;
    private const int NamesAtOnce = 10;

    /// <summary>
    /// By exact name, so "Anna" and "anna" are two accounts.
    /// </summary>
    private readonly Dictionary<string, Account> _accounts = [];
    private readonly GameServer _server;
    /// <summary>
    /// The highest character number in use. Without stored characters, the first one gets 100001.
    /// </summary>
    private int _lastRole = 100000;

    internal AccountService(GameServer server)
    {
        _server = server;
        foreach (Account account in server.Settings.AccountFile is { } path ? AccountFile.Read(path) : [])
        {
            _accounts[account.Name] = account;
            // Append carries the highest number so far from account to account and keeps Max from
            // failing on an account without characters. With 100000 so far and characters 100003
            // and 100001, it becomes 100003, and the next new character gets 100004.
            _lastRole = account.Roles.Select(role => role.Id).Append(_lastRole).Max();
        }

        server.On<PBMsgLoginDataRequest>(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_REQUEST, Login);
        server.On<PBMsgLoginDataRequest>(CORE_MOD_MSGID.MSGID_CORE_LOGIN_QUEUE_REQUEST, AnswerQueue);
        server.On<PBMsgNewRoleRequest>(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_REQUEST, CreateRole);
        server.On<PBMsgAddInGameRequest>(CORE_MOD_MSGID.MSGID_CORE_REMOVE_ROLE_REQUEST, RemoveRole);
        server.On<PBMsgAddInGameRequest>(CORE_MOD_MSGID.MSGID_CORE_RECOVER_ROLE_REQUEST, RecoverRole);
        server.On<PBMsgAddInGameRequest>(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_REQUEST, Join);
        server.On<PBMsgRoleRandomNameRequest>(CORE_MOD_MSGID.MSGID_CORE_ROLE_RANDOM_NAME_REQUEST, SuggestNames);
    }

    public int Count => _accounts.Count;

    /// <summary>
    /// The number is computed before the account is inserted: with three accounts, the new one gets
    /// 4. Nothing is written to the file here.
    /// </summary>
    public Account Add(string name, string password) => _accounts[name] = new Account(_accounts.Count + 1, name, Password.Of(password));

    /// <summary>Saves the accounts, if the settings name a file for them.</summary>
    internal void Save()
    {
        if (_server.Settings.AccountFile is { } path)
            AccountFile.Write(path, _accounts.Values);
    }

    private void Login(ClientConnection client, PBMsgLoginDataRequest request)
    {
        bool isNew = !_accounts.TryGetValue(request.user_name, out var account);
        // For an unknown name the comparison is null == false, which doesn't hold, so the login
        // goes on and creates the account. Only an empty name or a wrong password for an existing
        // account is refused.
        if (request.user_name.Length == 0 || account?.Password.Is(request.password) == false)
        {
            client.Send(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE, new PBMsgLoginDataResponse { return_code = MsgCodeDefine.LOGIN_ACCOUNT_INVALID });
            return;
        }

        account ??= Add(request.user_name, request.password);
        client.Account = account;
        client.Send(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE, new PBMsgLoginDataResponse
        {
            acc_id = account.Id,
            user_name = account.Name,
            new_account = isNew,
            acc_role_list = account.ListRoles(),
        });
    }

    /// <summary>
    /// Nobody has to queue: the answer comes at once and is empty.
    /// </summary>
    private static void AnswerQueue(ClientConnection client, PBMsgLoginDataRequest request)
        => client.Send(CORE_MOD_MSGID.MSGID_CORE_LOGIN_QUEUE_RESPONSE, new PBMsgLoginQueueResponse());

    private void CreateRole(ClientConnection client, PBMsgNewRoleRequest request)
    {
        // Without a login there is no account to add to, and the request gets no answer.
        if (client.Account is not { } account)
            return;
        if (!IsName(request.role_name) || !IsFree(request.role_name))
        {
            client.Send(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE, new PBMsgNewRoleResponse { return_code = MsgCodeDefine.NEW_ROLE_NAME_INVALID });
            return;
        }

        // True if the request has no outfit or an empty one. The character then gets the first
        // appearance, so that there is something to show.
        if (request.fashion_view is not { show_data.Count: > 0 })
            (request.fashion_view ??= new PBRoleFashionShow()).show_data.AddRange(Role.Outfit(0).show_data);
        account.Roles.Add(new Role(++_lastRole, request));
        Save();
        // ListRoles runs first and removes deleted characters, so first_role doesn't count them.
        client.Send(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE, new PBMsgNewRoleResponse
        {
            acc_role_list = account.ListRoles(),
            first_role = account.Roles.Count == 1,
        });
    }

    /// <summary>
    /// Names are unique across all accounts. A character marked for deletion still holds its name
    /// until its time is up, even if it could be removed only later from the list.
    /// </summary>
    private bool IsFree(string name) => !_accounts.Values.Any(other => other.Roles.Exists(role => role.Name == name && !role.IsGone));

    /// <summary>
    /// Names consist of letters of any language and digits, with single punctuation marks between them. Other characters could be read as markup
    /// where the name is shown.
    /// </summary>
    private static bool IsName(string name)
        => name.Length <= MostNameLength && NameForm().IsMatch(name) && name.EnumerateRunes().All(character => character.IsBmp || Rune.IsLetter(character));

    // Cs stands for the halves of rare characters, such as some Chinese ones. Whether they are letters only shows in both together.
    [GeneratedRegex(@"^[\p{L}\p{M}\p{N}\p{Cs}]+([ _'’·-][\p{L}\p{M}\p{N}\p{Cs}]+)*\z")]
    private static partial Regex NameForm();

    private void RemoveRole(ClientConnection client, PBMsgAddInGameRequest request)
    {
        // The search covers the client's own account, so another player's character counts as
        // unknown and gives the error code.
        var role = client.Account?.Find(request.role_id);
        client.Send(CORE_MOD_MSGID.MSGID_CORE_REMOVE_ROLE_RESPONSE, new PBMsgRemoveRoleResponse
        {
            return_code = role == null ? MsgCodeDefine.JOIN_ROLE_INVALID : 0,
            role_id = request.role_id,
            time_before_delete = role?.Delete() ?? 0,
        });
        // Comes after the response because Delete is called while that is built. The first request
        // leaves almost 600 seconds, a second one 0.
        Save();
    }

    private void RecoverRole(ClientConnection client, PBMsgAddInGameRequest request)
    {
        var role = client.Account?.Find(request.role_id);
        // Clears the deletion time, if the character is still in the list.
        role?.Recover();
        Save();
        client.Send(CORE_MOD_MSGID.MSGID_CORE_RECOVER_ROLE_RESPONSE, new PBMsgRecoverRoleResponse
        {
            return_code = role == null ? MsgCodeDefine.JOIN_ROLE_INVALID : 0,
            role_id = request.role_id,
        });
    }

    private void Join(ClientConnection client, PBMsgAddInGameRequest request)
    {
        // A character whose time is up can remain in the list until ListRoles next runs, so
        // finding it isn't enough.
        if (client.Account is not { } account || account.Find(request.role_id) is not { IsGone: false } role)
        {
            client.Send(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_RESPONSE, new PBMsgAddInGameResponse { return_code = MsgCodeDefine.JOIN_ROLE_INVALID });
            return;
        }
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_RESPONSE, new PBMsgAddInGameResponse
        {
            scene_listen_ip = _server.Address,
            scene_listen_port = _server.ScenePort,
            scene_session_id = _server.World.Expect(new Player(account, role)),
            role_id = role.Id,
            acc_id = account.Id,
        });
    }

    private void SuggestNames(ClientConnection client, PBMsgRoleRandomNameRequest request)
    {
        // Twenty names are wanted, and the first half goes to male characters. If only seven are
        // free, the split is three and four. Nothing is reserved, so CreateRole checks the chosen
        // name again.
        string[] names = [.. NameBook.Take(2 * NamesAtOnce, IsFree)];
        var answer = new PBMsgRoleRandomNameResponse();
        answer.male_name.AddRange(names[..(names.Length / 2)]);
        answer.female_name.AddRange(names[(names.Length / 2)..]);
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ROLE_RANDOM_NAME_RESPONSE, answer);
    }
}
