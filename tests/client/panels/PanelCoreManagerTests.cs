/*
 * Opens and closes panels through the PanelCoreManager and checks which show, which stay loaded
 * and what is left behind. The tests give PanelFixture rows and settings as text; it builds the
 * templates and sets up the manager. Its Do carries out steps such as +Bag or -Bag and lets each
 * load, Settle runs frames until nothing is loading, and Pass lets game time go by. The manager is
 * one shared instance, so the fixture is disposed of when a test ends.
 */
using System.Runtime.CompilerServices;
using Client.UI;
using Engine;
using Engine.UI;
using Solen.Common.ClientEvent;

namespace Tests;

public sealed class PanelCoreManagerTests
{
    /// <summary>
    /// Bag on layer 1 hides Main, while Map does not, because of showMain. Hint, with exclusion
    /// off, closes nothing but is itself closed by a Tip opened later.
    /// </summary>
    private const string Panels = """
        name: "Main"
        name: "Bag" layer: 1
        name: "Map" layer: 1 showMain: true enable_exclusion: false
        name: "Tip" layer: 2
        name: "Hint" layer: 3 enable_exclusion: false
        name: "Stay" layer: 2 dont_close_by_other: true
        name: "Film" layer: 99
        name: "Chat" layer: 4 exclusion_id: 7
        name: "Say" layer: 10
        """;

    /// <summary>
    /// Chat carries the exclusion id 7, so it hides Say although Say lies on a higher layer.
    /// </summary>
    private const string Document = """exclusion_info { id: 7 panel_name: "Say" } esc_from_layer: 4""";

    // A full panel stands in for the main interface; a film for everything.
    [Theory]
    [InlineData("+Main +Bag", "Bag")]
    [InlineData("+Main +Bag -Bag", "Main")]
    [InlineData("+Main +Map +Tip", "Main Map Tip")]
    [InlineData("+Main +Tip +Hint", "Main Tip Hint")]
    [InlineData("+Main +Hint +Tip", "Main Tip")]
    [InlineData("+Main +Stay +Tip +Bag", "Bag Stay")]
    [InlineData("+Main +Bag +Film", "Film")]
    [InlineData("+Main +Bag +Film -Film", "Bag")]
    [InlineData("+Main +Tip +Film -Film", "Main Tip")]
    [InlineData("+Main +Say +Chat", "Main Chat")]
    [InlineData("+Main +Say +Chat -Chat", "Main Say")]
    [InlineData("+Main -Main", "Main")]
    // What was open comes back with the panel that its opener asked for, and with no other one.
    [InlineData("+Main +Tip +Hint +Bag<Tip -Bag", "Main Tip Hint")]
    [InlineData("+Bag +Tip<Bag +Hint<Tip -Tip", "Bag Hint")]
    public void WhatIsOpenDecidesWhatShows(string steps, string visible)
    {
        using var fixture = new PanelFixture(Panels, Document);
        fixture.Do(steps);
        // Visible keeps the order of the names given here, not that of opening. In the last case
        // Tip was opened for Bag, so Bag stays, and closing Tip leaves Bag and Hint.
        Assert.Equal(visible, fixture.Visible("Main", "Bag", "Map", "Tip", "Hint", "Stay", "Film", "Chat", "Say"));
        Assert.Empty(fixture.Errors);
    }

    [Fact]
    public void AClearedGameBringsBackNoPanelThatWasOpenBefore()
    {
        using var fixture = new PanelFixture(Panels, Document);
        fixture.Do("+Main +Map +Bag<Map");
        // Closing Bag would bring back Map, for which it was opened; Clear must forget that tie
        // too.
        fixture.Manager.Clear();
        fixture.Settle();
        Assert.Equal("Main", fixture.Visible("Main", "Bag", "Map"));
    }

    [Fact]
    public void InTheWorldAHiddenMainInterfaceGoesOnOutOfSight()
    {
        using var fixture = new PanelFixture(Panels, settings: "common { limit_player_cnt: 1 }");
        fixture.Do("+Main");
        fixture.Manager.enableActiveUIRoot = false;
        EventSystem.Selected = RectTransform.New("field", PanelCoreManager.m_MainRootTrans).Owner;
        // With enableActiveUIRoot off the root is moved aside to x 100000 and not deactivated, so
        // Main still counts as active, but a selected field inside it loses the selection.
        fixture.Manager.ShowMain(false, false);
        Assert.True(fixture.Manager.IsActiveAndEnabled("Main"));
        Assert.Null(EventSystem.Selected);
        Assert.Equal(100000, PanelCoreManager.m_MainRootTrans!.LocalPosition.X);
        fixture.Manager.ShowMain(true, false);
        Assert.Equal(default, PanelCoreManager.m_MainRootTrans.LocalPosition);
    }

    [Fact]
    public void ClosedPanelsAreUnloadedWhenTheirTimeHasCome()
    {
        using var fixture = new PanelFixture("""
            name: "A" layer: 1
            name: "B" layer: 1
            name: "Kept" layer: 1 destroy_type: 100
            """);
        // The three share layer 1, so B closes A and Kept closes B. A is still loaded after 9
        // seconds, A and B are gone after 11, and destroy_type 100 keeps the third.
        fixture.Do("+A +B +Kept -Kept");
        fixture.Pass(9);
        Assert.True(fixture.Manager.IsPanelLoaded("A"));
        fixture.Pass(2);
        Assert.Equal((false, false, true), (fixture.Manager.IsPanelLoaded("A"), fixture.Manager.IsPanelLoaded("B"), fixture.Manager.IsPanelLoaded("Kept")));

        fixture.Do("+A");
        Assert.Equal("A", fixture.Visible("A", "B", "Kept"));
        fixture.Manager.ClearAllUselessRes(true);
        Assert.True(fixture.Manager.IsPanelLoaded("A") && fixture.Manager.IsPanelLoaded("Kept"));
    }

    [Fact]
    public void MoreThanFiveClosedPanelsAreTooMany()
    {
        using var fixture = new PanelFixture(string.Join('\n', Enumerable.Range(1, 7).Select(i => $"name: \"P{i}\" layer: 1")));
        fixture.Do("+P1 +P2 +P3 +P4 +P5 +P6 -P6");
        Assert.True(fixture.Manager.IsPanelLoaded("P1"));
        // P1 was closed first and is still loaded with six panels closed. Opening and closing it
        // again makes P2 the one closed longest, so P2 goes when P7 opens.
        fixture.Do("+P1 -P1 +P7");
        Assert.Equal([true, false], new[] { "P1", "P2" }.Select(fixture.Manager.IsPanelLoaded));
    }

    [Fact]
    public void APanelWithAStageWaitsForTheScripts()
    {
        using var fixture = new PanelFixture("""name: "Role" layer: 1 ui_scene_bg: "garden" show_transition: true""");
        void Continue()
        {
            // Whoever waits for the stage listens through the manager's own handler.
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ContinueShowUIPanel, true, 0, "Role");
            fixture.Settle();
        }

        fixture.Do("+Role");
        Assert.Equal("", fixture.Visible("Role"));
        Continue();
        Assert.Equal("Role", fixture.Visible("Role"));
        // The event now comes after the panel has been closed again, and must not show it.
        fixture.Do("-Role +Role -Role");
        Continue();
        Assert.Equal("", fixture.Visible("Role"));
    }

    [Fact]
    public void AnOpenPanelFollowsTheMarginThatAWindowsShapeOrTheScriptsSet()
    {
        using var fixture = new PanelFixture("""name: "Edge" adapter_liuhaiping: true""");
        fixture.Do("+Edge");
        var edges = (RectTransform)fixture.Manager.GetPanelInfo("Edge").panelObject!.Transform;
        var screen = ScreenAdapterManager.GetInstance();
        // Both setters act on a panel that is already open. 100 puts the left edge at 100 and the
        // right one at -100; the 0 after it gives the next setter a clean start.
        foreach (var set in (Action<int>[])[screen.SetQuadrateLiuHaipingOffset, screen.SetLiuHaiPingInfo])
            foreach (int margin in (int[])[100, 0])
            {
                set(margin);
                Assert.Equal((margin, -margin), (edges.OffsetMin.X, edges.OffsetMax.X));
            }
    }

    [Fact]
    public void ASquareScreenHasABorderAsLongAsAPanelNeedsIt()
    {
        using var fixture = new PanelFixture("""
            name: "Album" layer: 1 is_fullScreen: true
            name: "UIBorderPanel" layer: 100 enable_exclusion: false
            """);
        AutoUIScale.s_HeightScale = 1.3f;
        (Action Do, bool HasBorder)[] steps =
        [
            (() => fixture.Do("+Album"), true),
            (fixture.Manager.CloseAllXPUseless, false),
            (fixture.Manager.RestoreAllXPUseless, true),
            (() => AutoUIScale.s_HeightScale = 1, false),
            (() => AutoUIScale.s_HeightScale = 1.3f, true),
            (() => fixture.Manager.ChangeSceneCloseAllUI(force: false), false),
        ];
        // The steps build on each other, and the index among the compared values names the one
        // that failed.
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i].Do();
            fixture.Settle();
            // Settle only runs frames, so the manager's own update is called here, with no time
            // passing.
            fixture.Manager.DoUpdate(0);
            Assert.Equal((i, steps[i].HasBorder, steps[i].HasBorder), (i, fixture.Manager.IsPanelActive("UIBorderPanel", realActive: false), CameraViewAdapt.switchFlag));
        }
    }

    [Fact]
    public void APanelThatCannotBeLoadedGivesTheScreenBack()
    {
        ExpectError("ghost");
        using var fixture = new PanelFixture(Panels, "def_panel_info { layer: 1 }");
        // Ghost has neither a row nor a template. It takes layer 1 from def_panel_info, where a
        // panel hides Main, and the failed load must bring Main back.
        fixture.Do("+Main +Ghost");
        Assert.Equal(("Main", false), (fixture.Visible("Main"), fixture.Manager.IsPanelActive("Ghost", realActive: false)));
    }

    [Fact]
    public void InTheKeyboardsLayoutAPanelMayHaveATemplateOfItsOwn()
    {
        using var fixture = new PanelFixture("""
            name: "Market" layer: 1
            name: "Counter"
            name: "Bank" layer: 1
            name: "Safe"
            """, """pc_ui { name: "Market" pc_name: "Counter" } pc_ui { name: "Bank" pc_name: "Safe" }""", fill: template => RectTransform.New(template.Name, template.Transform));
        // The fill gives a template one child with the template's own name, so the child tells
        // what a panel was made from.
        string Shown()
        {
            var layer = fixture.Manager.GetUICanvas(1)!;
            return string.Join(' ', Enumerable.Range(0, layer.ChildCount).Select(i => $"{layer.GetChild(i).Name} from {layer.GetChild(i).GetChild(0).Name}"));
        }

        fixture.Do("+Market");
        Assert.Equal("Market from Market", Shown());
        // No frame runs between the three changes; the last one counts, and a single Market is
        // left.
        foreach (bool isForKeyboard in (bool[])[true, false, true])
            fixture.Manager.OnPcHudLayoutChange(immediately: true, isForKeyboard);
        fixture.Settle();
        Assert.Equal("Market from Counter", Shown());

        // The layout changes while a panel is loading that has been closed again.
        fixture.Manager.ShowUIPanel("Bank", true);
        // Bank was asked for in the keyboard's layout, where its template is Safe; opened after
        // the change, it must come from Bank.
        fixture.Manager.ShowUIPanel("Bank", false);
        fixture.Manager.OnPcHudLayoutChange(immediately: true, value: false);
        fixture.Settle();
        fixture.Do("+Bank");
        Assert.Contains("Bank from Bank", Shown());
    }

    [Fact]
    public void PanelsOfFixedIdsKeepThem()
    {
        using var fixture = new PanelFixture("name: \"A\" layer: 3 enable_exclusion: false\nname: \"B\" layer: 3 enable_exclusion: false", "pid_only: true");
        fixture.Do("+A +B");
        int id = fixture.Manager.GetPanelInfo("A").luaBehaviour!.PanelId;
        fixture.Do("-A");
        // Unloads A without waiting, so its id finds nothing until A is loaded again and takes the
        // same id.
        fixture.Manager.ClearAllUselessRes(false);
        Assert.Null(PanelCoreManager.GetLuaBehaviourByID(id));
        fixture.Do("+A");
        Assert.Equal("A", PanelCoreManager.GetLuaBehaviourByID(id)!.Owner.Name);
    }

    [Fact]
    public void FiftyPanelsOpenedForFiveMinutesLeaveNothingBehind()
    {
        string[] names = [.. Enumerable.Range(1, 50).Select(i => $"Panel{i}")];
        using var fixture = new PanelFixture(string.Join('\n', names.Select((name, i) => $"name: \"{name}\" layer: {1 + i % 5}")));
        fixture.Do(string.Join(' ', names.Select(static name => "+" + name)));
        // The panels have all been opened once by now, so what the game keeps for good is already
        // in this first count.
        var before = CloseAndCount();
        List<WeakReference> panels = [];
        double begin = Time.Now;
        // 300 seconds of game time at half a second a panel make up to 600 openings, about 12 for
        // a name. Every third panel is closed by hand, the others are left to what follows.
        for (int i = 0; Time.Now < begin + 300; i++)
        {
            string name = names[i % names.Length];
            fixture.Do("+" + name);
            panels.Add(ObjectOf(name));
            fixture.Pass(0.5);
            if (i % 3 == 0)
                fixture.Do("-" + name);
        }
        Assert.Equal(before, CloseAndCount());
        GC.Collect();
        // A WeakReference does not keep its target, so an object that outlives the collection is
        // still held somewhere.
        Assert.Equal(0, panels.Count(static panel => panel.IsAlive));
        Assert.Empty(fixture.Errors);

        // A method of its own, so that no variable of the test holds the object.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ObjectOf(string name) => new(fixture.Manager.GetPanelInfo(name).panelObject ?? throw new InvalidOperationException(name));

        (int Objects, int Bundles, int Holds) CloseAndCount()
        {
            foreach (string name in names)
                fixture.Manager.ShowUIPanel(name, false);
            // Long enough for closed panels to be unloaded, which takes between 9 and 11 seconds
            // in the test above.
            fixture.Pass(30);
            var resources = ContentPackage.Processor.resources;
            return (SceneObject.FindComponents<Transform>(includeInactive: true).Count, resources.Count(static resource => resource.isLoaded), resources.Sum(static resource => resource.refCount));
        }
    }
}
