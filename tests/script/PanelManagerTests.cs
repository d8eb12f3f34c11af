/*
 * Checks how Lua code finds, reads and changes the widgets of a panel by number, and which errors
 * wrong calls raise. The constructor loads the shared script and brings up a BagPanel, whose
 * OnStart leaves the panel's id in the Lua global pid. Each test then adds widgets from C#, drives
 * them with Lua through Run, and compares the returned text or the state of the scene objects.
 */
using Client.Script;
using Engine;
using Engine.UI;

namespace Tests;

/// <summary>A script that drives a panel through the facade alone.</summary>
public sealed class PanelManagerTests : IDisposable
{
    private const string Script = """
        PM = LuaFramework.PanelManager
        Seen = {}
        function note(name) return function(...) Seen[#Seen + 1] = table.concat({ name, ... }, ' ') end end
        function TakeSeen() local seen = table.concat(Seen, ', ') Seen = {} return seen end
        BagPanel = { OnStart = function(id) pid = id end }
        """;

    private readonly ScriptHome _home = new();
    private readonly SceneObject _panel;

    public PanelManagerTests()
    {
        _home.Manager.LoadLuaContent(Script, "facade");
        _panel = RectTransform.New("BagPanel").Owner;
        _panel.AddComponent<LuaBehaviour>();
        // OnStart must have run by the end of this frame, because the tests pass pid to the
        // facade.
        Frame();
    }

    public void Dispose() => _home.Dispose();

    [Fact]
    public void Widgets_are_found_once_and_reached_by_panel_and_part()
    {
        Add<Label>("Title", _panel);
        var row = RectTransform.New("Row", _panel.Transform).Owner;
        Add<Label>("Title", row);

        // Ids count within a part: the panel's Title and the one in Row, which is part 0, both get
        // 20000, and asking again gives the same id. A widget of another kind (3 where the label
        // is a 2) or an unknown name gives -1.
        Assert.Equal("20000 20000 0 20000 -1 -1", Run("""
            local part = PM.GetPanelComponent(pid, 14, 'Row')
            title, inner = PM.GetPanelComponent(pid, 2, 'Title'), PM.GetPanelComponent(pid, part, 2, 'Title')
            local again = PM.GetPanelComponent(pid, 2, 'Title')
            return table.concat({ title, again, part, inner, PM.GetPanelComponent(pid, 3, 'Title'), PM.GetPanelComponent(pid, 2, 'Nobody') }, ' ')
            """));
        // There is no part 5, so the last call must leave both labels alone.
        Run("PM.SetTextValue(pid, title, 'bag') PM.SetTextValue(pid, 0, inner, 'row') PM.SetTextValue(pid, 5, inner, 'lost')");
        Assert.Equal(("bag", "row"), (TextOf("Title"), TextOf("Row/Title")));
        // An unknown panel or widget id reads as an empty string, not as nil, which table.concat
        // would reject.
        Assert.Equal("bag, row, , ", Run("""
            return table.concat({ PM.GetTextValue(pid, title), PM.GetTextValue(pid, 0, inner), PM.GetTextValue(-1, title), PM.GetTextValue(pid, 30000) }, ', ')
            """));

        Run("PM.SetActive(pid, title, 2, 2)");
        Assert.False(Find("Title").ActiveSelf);
        // Both labels have the id 20000, so only the part keeps the row's label from being
        // switched off too.
        Assert.Equal("0 1", Run("return PM.ActiveSelf(pid, title, 2) .. ' ' .. PM.ActiveSelf(pid, 0, inner, 2)"));
    }

    [Theory]
    [InlineData("PM.SetButtonValue(pid, 1, 2, 3, 4)", "invalid arguments to method: LuaFramework.PanelManager.SetButtonValue")]
    [InlineData("PM.SetButtonValue(pid, 1, {})", "invalid arguments to method: LuaFramework.PanelManager.SetButtonValue")]
    [InlineData("PM.DoTween(1)", "invalid arguments to method: LuaFramework.PanelManager.DoTween")]
    [InlineData("PM.FocusInputField(pid)", "no overload for method takes '1' arguments")]
    [InlineData("PM.New(1)", "invalid arguments to ctor method: LuaFramework.PanelManager.New")]
    [InlineData("PM.ButtonAddClick(pid, button, print) PM.ButtonAddClick(pid, button, print)", "has a script function already")]
    public void A_wrong_call_is_an_error_of_the_script(string call, string error)
    {
        Add<Button>("Ok", _panel);
        Run("button = PM.GetPanelComponent(pid, 3, 'Ok')");
        // If the call raises nothing, reason is nil and the text "nil" matches none of the
        // expected messages.
        Assert.Contains(error, Run($"local ok, reason = pcall(function() {call} end) return tostring(reason)"));
    }

    /// <summary>
    /// The script becomes the body of a global function that the next call replaces. Its locals are
    /// gone by then, while globals such as title and button stay for later calls.
    /// </summary>
    private string Run(string script)
    {
        _home.Manager.LoadLuaContent($"function Test() {script} end", "test");
        return Util.Invoke<string>("Test") ?? "";
    }

    private static T Add<T>(string name, SceneObject parent) where T : Component, new() => RectTransform.New(name, parent.Transform).Owner.AddComponent<T>();

    private SceneObject Find(string path) => _panel.Transform.Find(path)!.Owner;

    private string TextOf(string path) => Find(path).GetComponent<Label>()!.Text;

    private static void Frame(double seconds = 0.02) => FrameLoop.RunFrame(seconds);
}
