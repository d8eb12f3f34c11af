/*
 * Checks the copy of a panel's element that the guide shows above its mask, and what a click on
 * that copy does. A small Lua script stands in for the game's scripts: its functions append a word
 * to one string, which Done reads. Fill builds the templates, PanelFixture loads them, and
 * ShowGuide names an element by its path. The tests then click the copy, called guide_clone, and
 * look at the words that were left.
 */
using Client.Script;
using Client.UI;
using Engine;
using Engine.UI;

namespace Tests;

/// <summary>The tutorial's hand on the parts of a bag, through the copy that takes the touches above the mask.</summary>
public sealed class GuideTests : IDisposable
{
    private readonly LuaManagerFixture _scripts = new();
    private readonly PanelFixture _fixture;

    public GuideTests()
    {
        _scripts.Manager.LoadLuaContent("""
            local done = ''
            local function Note(what) return function() done = done .. what .. ' ' end end
            function TakeDone() local all = done done = '' return all end
            CallMethodFromCS = { OnClickGuide = Note 'guided' }
            BagPanel = { OnClick = Note 'used' }
            PartPanel = { OnStart = Note 'started', OnRemove = Note 'removed' }
            """, "guide");
        _fixture = new PanelFixture("""
            name: "BagPanel" layer: 1
            name: "GuidePanel" layer: 10
            """, fill: Fill);
    }

    /// <summary>
    /// Reading this also empties it, so a check sees just what happened since the last one.
    /// </summary>
    private static string Done => Util.Invoke<string>("TakeDone") ?? "";

    private static SceneObject? Copy => GuideManager.GetInstance().FindObj("GuidePanel/guide_clone");

    public void Dispose()
    {
        // Taken down in the reverse order of construction: the panels with their LuaBehaviours go
        // before the Lua side.
        _fixture.Dispose();
        _scripts.Dispose();
    }

    [Fact]
    public void AnElementActsOnceAndKeepsItsPlaceWhileTheGuidePointsAtIt()
    {
        _fixture.Do("+GuidePanel +BagPanel");
        Assert.Equal("started ", Done);
        Part("Use").GetComponent<Button>()!.Clicked.Bound.Add(new BoundCall { Target = _fixture.Manager.GetPanelInfo("BagPanel").luaBehaviour, Method = "OnClick" });
        var tab = Part("Tab").GetComponent<Toggle>()!;

        foreach (string element in (string[])["Cell", "Tab", "Use"])
        {
            // Cell holds PartPanel with its LuaBehaviour. Showing the copies must run neither
            // OnStart nor OnRemove again, or extra words would turn up in the last check.
            PanelManager.ShowGuide($"BagPanel/{element}", is_Mask: true);
            _fixture.Settle();
            Assert.True(tab.IsOn);
        }
        Click(Copy);
        Assert.Equal("used guided ", Done);
    }

    [Fact]
    public void TheGuideWaitsForItsPanelAndForAnElementThatWasUnloaded()
    {
        _fixture.Do("+BagPanel");
        _fixture.Manager.ShowUIPanel("GuidePanel", active: true);
        // Nothing has been run since the guide's panel was asked for, so this request comes first
        // and has to wait for it.
        PanelManager.ShowGuide("BagPanel/Use", is_Mask: true);
        Frames.RunUntil(() => Copy != null);

        _fixture.Do("-BagPanel");
        _fixture.Pass(PanelCoreManager.DELETE_TIME + 1);
        Assert.False(_fixture.Manager.IsPanelLoaded("BagPanel"));
        _fixture.Do("+BagPanel");
        _fixture.Pass(1);
        // Drops what the scripts noted while the bag was opened, closed and loaded again.
        _ = Done;
        Click(Copy);
        // In this test no call is bound to Use, so the click leaves only the guide's word.
        Assert.Equal("guided ", Done);
        _fixture.Pass(1);
        Assert.Null(Copy);
    }

    private static SceneObject Part(string name) => GuideManager.GetInstance().FindObj($"BagPanel/{name}")!;

    private static void Click(SceneObject? target)
        => EventSystem.Execute<IPointerClickHandler>(target, new PointerEvent { ClickTime = Time.UnscaledNow }, static (handler, e) => handler.OnPointerClick(e));

    private static void Fill(SceneObject panel)
    {
        if (panel.Name == "GuidePanel")
        {
            panel.AddComponent<UIGuidePanel>().m_ForceMask = Add("mask", panel).AddComponent<HighLightMask>();
            return;
        }
        var use = Add("Use", panel);
        use.AddComponent<Button>();
        use.AddComponent<EventTriggerListener>();
        var tab = Add("Tab", panel).AddComponent<Toggle>();
        tab.Group = panel.AddComponent<ToggleGroup>();
        tab.IsOn = true;
        // The object's name leads to the Lua table PartPanel, whose OnStart notes "started" when
        // the bag opens.
        Add("PartPanel", Add("Cell", panel)).AddComponent<LuaBehaviour>();
    }

    private static SceneObject Add(string name, SceneObject above) => RectTransform.New(name, above.Transform).Owner;
}
