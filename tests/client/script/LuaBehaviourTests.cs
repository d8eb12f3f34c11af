/*
 * Checks how a LuaBehaviour panel calls the script table that bears its name, and how scripts
 * reach its widgets by number. The script loaded in the constructor gives the panel tables
 * callbacks that append to the Lua list Seen. A test acts on the scene, runs a frame where the
 * panel needs one to start, and compares what Seen() returns. Seen() also empties the list, so a
 * check covers only the events since the last call, and some calls serve just to discard earlier
 * events.
 */
using Client.Core;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Scripting;
using Engine.UI;

namespace Tests;

/// <summary>Panels and the script tables of their names.</summary>
public sealed class LuaBehaviourTests : IDisposable
{
    /// <summary>
    /// note returns a callback that records its name and its argument, so a callback called without
    /// a value shows up as nil.
    /// </summary>
    private const string Script = """
        Seen = {}
        local function note(name) return function(value) Seen[#Seen + 1] = name .. tostring(value) end end
        for _, panel in ipairs { 'BagPanel', 'ShopPanel' } do
          _G[panel] = { OnStart = note 'start ', OnShow = note 'show ', OnClose = note 'close ', OnRemove = note 'remove ' }
        end
        function TakeSeen() local seen = table.concat(Seen, ', ') Seen = {} return seen end
        function Clicked(value) Seen[#Seen + 1] = 'clicked ' .. tostring(value) end
        """;

    private readonly LuaManagerFixture _fixture = new();

    public LuaBehaviourTests() => _fixture.Manager.LoadLuaContent(Script, "panels");

    public void Dispose()
    {
        // The flag is static and one test clears it; left false, it would silence the panels of
        // later tests.
        ApplicationSetting.is_playing = true;
        _fixture.Dispose();
    }

    [Fact]
    public void APanelTellsItsScriptHowItLives()
    {
        var (root, panel) = NewPanel("BagPanel");
        Assert.Equal("", Seen());

        Show(panel, true);
        Frame();
        Assert.Equal($"start {panel.PanelId}, show true", Seen());

        Show(panel, false);
        Assert.Equal("close true", Seen());
        // Going around Show leaves normalActive unset, so these events carry false: the true set
        // by Show does not outlast the change it was set for. Hiding the parent closes the panel
        // too.
        panel.Owner.SetActive(true);
        root.SetActive(false);
        Assert.Equal("show false, close false", Seen());

        panel.Owner.DestroyNow();
        Assert.Equal("remove nil", Seen());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAScriptAsksOfAWidgetHoldsAtEachOpening(bool startsWhenLoaded)
    {
        var (_, panel) = NewPanel("BagPanel");
        var field = RectTransform.New("Name", panel.Transform).Owner.AddComponent<InputField>();
        _fixture.Manager.LoadLuaContent($$"""
            BagPanel.OnStart = function(pid) BagPanel.pid = pid end
            BagPanel.OnShow = function() LuaFramework.PanelManager.FocusInputField(BagPanel.pid, {{LuaBehaviour.GetIDByIndex(9, panel.AddInputField(field))}}) end
            """, "focus");
        // OnInit runs here while the panel is still inactive. OnShow uses the pid that OnStart
        // stored, so OnStart has to come first in both cases.
        if (startsWhenLoaded)
            panel.OnInit();
        // Hiding drops the focus, so a later opening passes only if OnShow sets it again.
        for (int opening = 1; opening <= 3; opening++)
        {
            Show(panel, true);
            Frame();
            Assert.True(field.IsFocused, $"opening {opening}");
            Show(panel, false);
            Assert.False(field.IsFocused);
        }
    }

    [Fact]
    public void AnEntryWhoseSizeCannotBeToldDoesNotEmptyItsList()
    {
        ExpectError("size of entry 1");
        var (_, panel) = NewPanel("BagPanel");
        var list = RectTransform.New("list", panel.Transform).Owner.AddComponent<UIDynamicWarpContent>();
        list.arrangement = RecyclingList.Arrangement.Vertical;
        list.goItemTemplate = RectTransform.New("item", list.Transform).Owner;
        list.scrollRect = list.Owner.AddComponent<ScrollView>();
        list.scrollRect.Content = list.content = RectTransform.New("content", list.Transform);
        Show(panel, true);
        Frame();
        // An entry is a number, so entry.size raises a Lua error for entry 1 alone; the others get
        // 50.
        _fixture.Manager.LoadLuaContent("function SizeOf(entry) return entry == 1 and entry.size or 50 end", "sizes");
        int id = LuaBehaviour.GetIDByIndex((int)PanelCoreManager.UIControlType.UI_DynamicWarpContent, panel.AddDynamicWarpContent(list));
        PanelManager.SetDynamicWarpGetItemSize(panel.PanelId, id, _fixture.Manager.GetFunction("SizeOf"));
        PanelManager.InitDynamicWarpContent(panel.PanelId, id, 3);
        // All three entries are shown. The failed one counts 200, so the content is 50 + 200 + 50
        // = 300 high.
        Assert.Equal((3, 50 + 200 + 50), (list.ShownItems.Count, list.content.SizeDelta.Y));
    }

    [Fact]
    public void ANewerPanelOfTheSameNameClearsTheOlderOne()
    {
        var (_, older) = NewPanel("BagPanel");
        Show(older, true);
        Frame();
        Seen();

        var (_, newer) = NewPanel("BagPanel");
        Show(newer, true);
        // The older panel is cleared as soon as the newer one is shown, before a frame runs.
        Assert.Equal("remove nil", Seen());
        Frame();
        Assert.NotEqual(older.PanelId, newer.PanelId);

        // Active panels are kept by name, so the end of the older one must not take out the entry
        // that now belongs to the newer.
        older.Owner.DestroyNow();
        Assert.Same(newer, LuaBehaviour.s_ActiveLuaBehaviours["BagPanel"]);
    }

    [Fact]
    public void AtTheEndOfTheApplicationPanelsAreSilent()
    {
        var (_, panel) = NewPanel("ShopPanel");
        Show(panel, true);
        Frame();
        Seen();
        // While the flag is true, the same destruction reports "remove nil".
        ApplicationSetting.is_playing = false;
        panel.Owner.DestroyNow();
        Assert.Equal("", Seen());
    }

    [Fact]
    public void AControlTakesOneFunctionUntilItIsRemoved()
    {
        var (_, panel) = NewPanel("BagPanel");
        Show(panel, true);
        var button = new SceneObject("Ok", panel.Transform).AddComponent<Button>();
        var toggle = new SceneObject("On", panel.Transform).AddComponent<Toggle>();
        int buttonId = LuaBehaviour.GetIDByIndex(3, panel.AddButton(button));
        int toggleId = LuaBehaviour.GetIDByIndex(5, panel.AddToggle(toggle));
        Frame();
        Seen();

        panel.AddButtonClick(buttonId, Function());
        panel.AddToggleChange(toggleId, Function());
        // A second function for the same control is refused, neither added nor swapped in.
        Assert.Throws<ArgumentException>(() => panel.AddButtonClick(buttonId, Function()));
        button.Clicked.Send();
        toggle.IsOn = !toggle.IsOn;
        // A button sends no value, a toggle its new state.
        Assert.Equal($"clicked nil, clicked {(toggle.IsOn ? "true" : "false")}", Seen());

        panel.RemoveButtonClick(buttonId);
        // Nothing is left to remove here, and the call must not throw.
        panel.RemoveButtonClick(buttonId);
        button.Clicked.Send();
        // OnClear detaches the toggle's function and reports the removal, so the change after it
        // goes unrecorded.
        panel.OnClear();
        toggle.IsOn = !toggle.IsOn;
        Assert.Equal("remove nil", Seen());
        Assert.Equal(0, button.Clicked.ListenerCount);
    }

    [Fact]
    public void WidgetsAreFoundByKindAndPlace()
    {
        var (_, panel) = NewPanel("BagPanel");
        var first = new SceneObject("a", panel.Transform).AddComponent<Label>();
        var second = new SceneObject("b", panel.Transform).AddComponent<Label>();
        // Adding a widget again returns the place it already has.
        Assert.Equal((0, 1, 0), (panel.AddText(first), panel.AddText(second), panel.AddText(first)));

        // A label's id is 20000 plus its place. Ids outside that range find no label, and a
        // label's id finds no button.
        Assert.Same(first, panel.GetTextById(20000));
        Assert.Same(second, panel.GetTextById(20001));
        Assert.Null(panel.GetTextById(19999));
        Assert.Null(panel.GetTextById(30000));
        Assert.Null(panel.GetButtonById(20000));
        Assert.Equal(-1, panel.AddGameObject(null));

        // These parts are looked up by their bare place, without an offset for the kind.
        var part = new SceneObject("part", panel.Transform).AddComponent<ControlLuaBehaviour>();
        Assert.Equal(0, panel.AddControlLuaBehaviour(part));
        Assert.Same(part, panel.GetControlLuaBehaviourByID(0));

        second.Owner.DestroyNow();
        Assert.Null(panel.GetTextById(20001));
    }

    /// <summary>
    /// The name picks the script table, and the parent lets a test hide the panel from above. The
    /// owner is inactive before the component is added, so the script hears nothing until the panel
    /// is shown.
    /// </summary>
    private static (SceneObject Root, LuaBehaviour Panel) NewPanel(string name)
    {
        var root = new SceneObject("root");
        var owner = new SceneObject(name, root.Transform);
        owner.SetActive(false);
        return (root, owner.AddComponent<LuaBehaviour>());
    }

    /// <summary>As the panel framework does it.</summary>
    private static void Show(LuaBehaviour panel, bool show)
    {
        // Has to come first, because SetActive may call the script with this flag at once, as it
        // does on closing.
        panel.normalActive = true;
        panel.Owner.SetActive(show);
    }

    /// <summary>
    /// Start and the first show reach the script only with a frame, while closing and removal are
    /// reported at once.
    /// </summary>
    private static void Frame() => FrameLoop.RunFrame(0.02);

    private static string Seen() => Util.Invoke<string>("TakeSeen")!;

    private ScriptFunction Function() => _fixture.Manager.GetFunction("Clicked")!;
}
