using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Device;
using Engine.UI;
using Sample.Server;

namespace Watched.Road;

/// <summary>A player's first road: the game starts, they log in, make two characters, let one go, and return to the login screen.</summary>
[StartsClient]
public sealed class LoginRoadScene : WatchedScene
{
    private readonly string _oldHome = Folders.Persistent;
    private GameServer _server = null!;

    public override void Build()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory().FullName;
        SampleContent.Prepare();
        var settings = ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 };
        settings.ApplyToClient();
        _server = GameServer.Start(settings);
        Game.Publish();
        Game.Begin();
    }

    public override IEnumerator Play(Watch watch)
    {
        try
        {
            watch.ExpectError("root_url.xml");
            yield return WaitFor(watch, "the login panel", () => IsThere("LoginPanel/Form"));
            AppFacade.Instance.LuaManager!.LoadLuaContent($"for _, server in ipairs(require 'Tables/Servers') do if server.port then server.port = {_server.LoginPort} end end", "road");
            yield return watch.Seconds(2);
            yield return watch.Picture("1-login");
            yield return Idle(watch);
            yield return ChooseServer(watch);
            yield return Enter(watch);
            yield return CreateRole(watch, "云中鹤", "4-first-role");
            yield return CreateRole(watch, "苏晚晴", "5-two-roles");
            yield return RemoveRole(watch);
            yield return Press(watch, "SelectPlayerPanel/Back");
            yield return WaitFor(watch, "the login panel again", () => IsThere("LoginPanel/Form"));
            yield return watch.Seconds(0.5);
            yield return watch.Picture("8-back");
            watch.Check(Find("LoginPanel/Form/Account")!.GetComponent<InputField>()!.Text == "wanderer", "the account's name should stay");
            while (watch.InWindow)
                yield return null;
        }
        finally
        {
            _server.Dispose();
            ClientStateMgr.GetInstance().EnterState(EGameStateType.Launch);
            Folders.Persistent = _oldHome;
        }
    }

    // Now and then a frame is charged with the runtime's own work, as when optimised code takes over or a collection ends.
    // So a quiet stretch is looked for: whatever the game allocates again and again leaves none.
    private static IEnumerator Idle(Watch watch)
    {
        const int QuietFrames = 120, MostFrames = 5 * QuietFrames;
        int quiet = 0;
        var taken = new List<(long Frame, long Bytes)>(MostFrames);
        for (int i = 0; i < MostFrames && quiet < QuietFrames; i++)
        {
            yield return null;
            quiet = FrameMeter.BytesAllocated == 0 ? quiet + 1 : 0;
            if (quiet == 0)
                taken.Add((Time.Frame - 1, FrameMeter.BytesAllocated));
        }
        watch.Check(quiet == QuietFrames, $"an idle login screen should allocate nothing, but it does (frame, bytes): {string.Join(" ", taken.TakeLast(10))}");
    }

    private static IEnumerator ChooseServer(Watch watch)
    {
        yield return Press(watch, "LoginPanel/Form/Server");
        yield return watch.Picture("2-servers");
        yield return Press(watch, "LoginPanel/Servers/Window/Server2");
        watch.Check(TextOf("LoginPanel/Form/Server/Name") == "蓬莱岛", "the chosen server should stand in the form");
    }

    private static IEnumerator Enter(Watch watch)
    {
        yield return Press(watch, "LoginPanel/Form/Enter");
        watch.Check(TextOf("LoginPanel/Form/Message").Length > 0, "without an account the panel should say what is missing");
        yield return Press(watch, "LoginPanel/Form/Account");
        yield return watch.Type("wanderer");
        yield return Press(watch, "LoginPanel/Form/Enter");
        yield return WaitFor(watch, "the characters", () => IsThere("SelectPlayerPanel/Book"));
        yield return watch.Picture("3-no-roles");
    }

    private static IEnumerator CreateRole(Watch watch, string name, string picture)
    {
        yield return Press(watch, "SelectPlayerPanel/Book/Create");
        yield return WaitFor(watch, "the form", () => IsThere("CreatePlayerPanel/Window"));
        yield return Press(watch, "CreatePlayerPanel/Window/Name");
        yield return watch.Type(name);
        yield return watch.Picture("form");
        yield return Press(watch, "CreatePlayerPanel/Window/Done");
        yield return WaitFor(watch, $"{name} in the list", () => IsThere("SelectPlayerPanel/Book") && Names().Contains(name));
        yield return watch.Picture(picture);
    }

    private static IEnumerator RemoveRole(Watch watch)
    {
        yield return Press(watch, "SelectPlayerPanel/Book/Role1");
        yield return Press(watch, "SelectPlayerPanel/Book/Remove");
        yield return watch.Picture("6-question");
        yield return Press(watch, "SelectPlayerPanel/Question/Window/Yes");
        yield return WaitFor(watch, "the mark on the leaving one", () => IsThere("SelectPlayerPanel/Book/Recover"));
        yield return watch.Picture("7-leaving");
        yield return Press(watch, "SelectPlayerPanel/Book/Remove");
        yield return Press(watch, "SelectPlayerPanel/Question/Window/Yes");
        yield return WaitFor(watch, "one character less", () => Names().SequenceEqual(["苏晚晴"]));
    }

    private static IEnumerable<string> Names()
        => Enumerable.Range(1, 4).Where(i => IsThere($"SelectPlayerPanel/Book/Role{i}")).Select(i => TextOf($"SelectPlayerPanel/Book/Role{i}/Name"));

    private static SceneObject? Find(string path)
    {
        string[] parts = path.Split('/', 2);
        return PanelCoreManager.GetInstance().GetPanelInfo(parts[0])?.panelObject?.Transform.Find(parts[1])?.Owner;
    }

    // Closed panels may stay where they are, on a canvas that isn't drawn or beyond the edge.
    private static bool IsThere(string path) => Find(path) is { IsActive: true } shown && PlaceOf(shown) is { X: > 0 and < 5000 }
        && PanelCoreManager.GetInstance().IsPanelActive(path.Split('/')[0], true);

    private static Vector2 PlaceOf(SceneObject element)
    {
        var rect = (RectTransform)element.Transform;
        return RectTransform.ToScreenPoint(PanelCoreManager.uiMainCavas!.WorldCamera, rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
    }

    private static string TextOf(string path) => Find(path)!.GetComponent<Label>()!.Text;

    private static IEnumerator Press(Watch watch, string path)
    {
        if (!IsThere(path))
        {
            watch.Check(false, $"{path} should be there to be pressed");
            yield break;
        }
        yield return watch.Press(PlaceOf(Find(path)!));
    }

    private static IEnumerator WaitFor(Watch watch, string what, Func<bool> reached) => watch.Until(reached, $"{what} should come");
}
