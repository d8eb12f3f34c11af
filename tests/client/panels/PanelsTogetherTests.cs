/*
 * Runs several panels together with Lua scripts and checks which panels and stages show
 * afterwards. Tests build their panel rows, as a rule through Start, add Lua with Run to one
 * shared state, and move panels with the fixture's Do or with Take, which issues a single step.
 * The shared script collects the panel names it gets with client events 2030 and 2031 and answers
 * with event 2032, at once or, when AnswersLate is set, only when Answer is called. The random
 * test closes each round with Check, which compares what counts as open with what is seen.
 */
using System.Globalization;
using Client.Cinema;
using Client.Script;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Device;
using Engine.UI;

namespace Tests;

/// <summary>Panels that meet: their scripts open and close others, they share stages and exclusion groups, and many close at once.</summary>
public sealed class PanelsTogetherTests : IDisposable
{
    // The scripts let a panel open as soon as its stage is there, or when they have shown a transition.
    private const string Script = """
        PM = LuaFramework.PanelManager
        CallMethodFromCS = {}
        local ready = {}
        function Answer()
          local names = ready
          ready = {}
          for _, name in ipairs(names) do CallHostFromLua.PushEvent(2032, true, 0, { name }) end
        end
        function CallMethodFromCS.PushClientEvent(id, _, _, values)
          if id == 2007 then ShownWithStage = (ShownWithStage or '') .. values[1] .. ' ' end
          if id ~= 2031 and not (id == 2030 and values[2]) then return end
          ready[#ready + 1] = values[1]
          if not AnswersLate then Answer() end
        end
        """;

    /// <summary>
    /// BeastPanel is the only row here with a stage, so a visible "garden" can come from no other
    /// panel.
    /// </summary>
    private const string Bags = """
        name: "MainPanel"
        name: "BagPanel" layer: 1
        name: "ItemPanel" layer: 1
        name: "BeastPanel" layer: 1 ui_scene_bg: "garden"
        """;

    /// <summary>
    /// Created by the field initialiser, so the Lua state exists when the constructor loads the
    /// shared script into it.
    /// </summary>
    private readonly LuaManagerFixture _scripts = new();
    /// <summary>
    /// Null until a test builds its panels. Whoever creates a fixture has to store it here, or
    /// Dispose will not release it.
    /// </summary>
    private PanelFixture? _fixture;

    public PanelsTogetherTests() => Run(Script);

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    public void Dispose()
    {
        // The panels go first, while the Lua state that their scripts live in still exists.
        _fixture?.Dispose();
        _scripts.Dispose();
    }

    [Fact]
    public void WhatABurstOfPowerClosesComesBackAsItWas()
    {
        string[] hints = [.. Enumerable.Range(1, 7).Select(i => $"Hint{i}Panel")];
        var fixture = Start($"""
            name: "MainPanel"
            name: "TipPanel" layer: 2
            name: "BagPanel" layer: 1
            {string.Join('\n', hints.Select(name => $"name: \"{name}\" layer: 3 enable_exclusion: false"))}
            """);
        string[] open = ["BagPanel", "TipPanel", .. hints];
        fixture.Do($"+MainPanel +TipPanel +BagPanel +TipPanel +{string.Join(" +", hints)}");
        Assert.Equal(string.Join(' ', open), fixture.Visible(["MainPanel", .. open]));

        // One round restores at once, the other after 12 seconds have passed; both must bring back
        // the same panels, and the second also shows that a burst can be repeated.
        foreach (double seconds in (double[])[0, 12])
        {
            Panels.CloseAllXPUseless();
            Assert.Equal("", fixture.Visible(open));
            fixture.Pass(seconds);
            Panels.RestoreAllXPUseless();
            fixture.Settle();
            Assert.Equal(string.Join(' ', open), fixture.Visible(["MainPanel", .. open]));
        }

        // Whoever asks for a panel meanwhile knows better.
        Panels.CloseAllXPUseless();
        // The scene change falls between the burst and the restore, so the restore must not bring
        // back what the burst had closed.
        Panels.ChangeSceneCloseAllUI(false);
        Panels.RestoreAllXPUseless();
        fixture.Do("-MainPanel");
        // MainPanel is expected to show even though the last step asked for its closing.
        Assert.Equal("MainPanel", fixture.Visible(["MainPanel", .. open]));
    }

    [Fact]
    public void ACutsceneKeepsItsPanelsInABurstOfPowerAndLeavesNothingBehind()
    {
        var fixture = Start("""
            name: "MainPanel"
            name: "BagPanel" layer: 1
            name: "FilmPanel" layer: 99
            """);
        fixture.Do("+MainPanel +BagPanel +FilmPanel");
        Panels.CloseAllXPUseless();
        Assert.Equal("FilmPanel", fixture.Visible("MainPanel", "BagPanel", "FilmPanel"));
        // The film ends while the burst still lasts, so two reasons for hiding the interface
        // overlap. Once both are over and BagPanel is closed, neither may still hold back
        // MainPanel or the pop root.
        fixture.Do("-FilmPanel");
        Panels.RestoreAllXPUseless();
        fixture.Do("-BagPanel");
        Assert.Equal(("MainPanel", true), (fixture.Visible("MainPanel", "BagPanel", "FilmPanel"), Panels.isShowPopRoot));
    }

    [Fact]
    public void ACutsceneThatIsStillLoadingKeepsItsPanelsWhenOthersMakeWay()
    {
        var cinema = CinemaManager.GetInstance();
        var fixture = _fixture = new PanelFixture("""
            name: "BagPanel" layer: 1
            name: "CinemaPanel" layer: 99
            name: "CinemaLoadingPanel" layer: 99
            name: "CinemaDialogPanel" layer: 99
            """, cutscenes: "duel");
        fixture.Do("+BagPanel");
        Assert.True(cinema.PlayCutscene(1, info => info.m_HasDialog = true));
        // The scene change has to fall while the cutscene is in its wait state. The single
        // OnUpdate after it must then find the film playing with both its panels, while BagPanel
        // is gone.
        Frames.RunUntil(() => cinema.m_CutsceneStateType == ECutsceneStateType.ECutsceneState_Wait);
        Panels.ChangeSceneCloseAllUI(false);
        fixture.Settle();
        cinema.OnUpdate(0);
        Assert.Equal((true, "CinemaPanel CinemaDialogPanel"),
            (cinema.IsPlayingCutscene(isReally: true), fixture.Visible("BagPanel", "CinemaPanel", "CinemaDialogPanel")));
    }

    [Fact]
    public void APanelThatIsClosedWhileItOpensLeavesTheMainInterface()
    {
        var fixture = Start(Bags);
        // Opening BeastPanel makes BagPanel give way, and BagPanel's OnClose then closes the very
        // panel that is opening. Neither may remain, nor the stage, so MainPanel has to come back.
        Run("BagPanel = { OnClose = function() PM.ShowPanel('BeastPanel', 0) end }");

        fixture.Do("+MainPanel +BagPanel +BeastPanel");
        Assert.Equal(("MainPanel", ""), (fixture.Visible("MainPanel", "BagPanel", "BeastPanel"), fixture.VisibleStages));
        // BagPanel is closed by now, so its OnClose does not run again and BeastPanel opens
        // normally.
        fixture.Do("+BeastPanel");
        Assert.Equal(("BeastPanel", "garden"), (fixture.Visible("MainPanel", "BagPanel", "BeastPanel"), fixture.VisibleStages));
    }

    [Fact]
    public void APanelGivesWayOnlyWhenTheNextOneAndItsStageHaveCome()
    {
        var fixture = Start(Bags);
        fixture.Do("+MainPanel +BagPanel");
        Take("+BeastPanel");
        // Stops at the first frame in which anything but BagPanel alone shows. That frame must
        // already have BeastPanel with its stage: a frame with neither panel, with both, or
        // without the garden would fail the test.
        Frames.RunUntil(() => fixture.Visible("BagPanel", "BeastPanel") != "BagPanel");
        Assert.Equal(("BeastPanel", "garden"), (fixture.Visible("BagPanel", "BeastPanel"), fixture.VisibleStages));
    }

    [Theory]
    [InlineData("ItemPanel", true)]
    [InlineData("ItemPanel", false)]
    [InlineData("BeastPanel", true)]
    public void TheBackKeyTakesBackAPanelThatIsStillOnItsWay(string asked, bool startsWhenLoaded)
    {
        var fixture = Start(Bags);
        // Runs the ItemPanel case with either value of this static switch, as the back key must
        // work for both.
        UIPanelInfo.s_CreateInit = startsWhenLoaded;
        Run("ItemPanel = { OnClickCloseBtn = function() PM.ShowPanel('ItemPanel', 0) PM.ShowPanel('BagPanel', 1) end }");
        fixture.Do("+MainPanel +BagPanel");
        Take("+" + asked);
        // No frame runs between the request and the key, so the key meets a panel that has not
        // come up yet. ItemPanel's script asks for BagPanel again, whereas BeastPanel has no
        // script here; both cases must end with BagPanel and no stage.
        Assert.True(Panels.EscPopUI());
        fixture.Settle();
        Assert.Equal(("BagPanel", ""), (fixture.Visible("MainPanel", "BagPanel", "ItemPanel", "BeastPanel"), fixture.VisibleStages));
    }

    [Fact]
    public void TheBackKeyClosesAPanelWithoutARowOfItsOwn()
    {
        // ChestPanel has no row, so its layer 3 comes from def_panel_info. That lets it show
        // beside MainPanel and still be reached by the back key.
        var fixture = Start("""name: "MainPanel" """, "def_panel_info { layer: 3 }", withoutRow: "ChestPanel");
        Run("ChestPanel = { OnClickCloseBtn = function() PM.ShowPanel('ChestPanel', 0) end }");
        fixture.Do("+MainPanel +ChestPanel");
        Assert.Equal("MainPanel ChestPanel", fixture.Visible("MainPanel", "ChestPanel"));
        Assert.True(Panels.EscPopUI());
        Assert.Equal("MainPanel", fixture.Visible("MainPanel", "ChestPanel"));
    }

    [Fact]
    public void TheBackKeyLeavesPanelsBelowACutsceneAlone()
    {
        var fixture = Start("""
            name: "MainPanel"
            name: "BagPanel" layer: 1
            name: "FilmPanel" layer: 99
            """);
        Run("BagPanel = { OnClickCloseBtn = function() PM.ShowPanel('BagPanel', 0) end }");
        fixture.Do("+MainPanel +BagPanel +FilmPanel");
        // False means that the key found nothing to close. BagPanel's close script must not have
        // run either, which shows when the film ends and BagPanel is back.
        Assert.False(Panels.EscPopUI());
        fixture.Do("-FilmPanel");
        Assert.Equal("BagPanel", fixture.Visible("MainPanel", "BagPanel"));
        Assert.True(Panels.EscPopUI());
    }

    [Theory]
    [InlineData("BagPanel.OnStart", true)]
    [InlineData("BagPanel.OnStart", false)]
    [InlineData("BagPanel.OnRemove", true)]
    [InlineData("CallMethodFromCS.SetUIPanelActive", true)]
    public void APanelWhoseScriptFailsStillOpensAndGivesTheScreenBack(string function, bool startsWhenLoaded)
    {
        ExpectError("on purpose");
        var fixture = Start("""
            name: "MainPanel"
            name: "BagPanel" layer: 1 active_notify: true
            """);
        UIPanelInfo.s_CreateInit = startsWhenLoaded;
        // The table is assigned first because the second statement replaces a function inside it,
        // or inside CallMethodFromCS. For "BagPanel.OnStart" the script ends in BagPanel.OnStart =
        // function() error 'on purpose' end.
        Run($"BagPanel = {{ OnClickCloseBtn = function() PM.ShowPanel('BagPanel', 0) end }} {function} = function() error 'on purpose' end");
        // The second opening starts after the panel has been unloaded, so it shows that the first
        // failure left nothing behind that blocks loading, closing or unloading.
        for (int opening = 0; opening < 2; opening++)
        {
            fixture.Do("+MainPanel +BagPanel");
            Assert.Equal("BagPanel", fixture.Visible("MainPanel", "BagPanel"));
            Assert.True(Panels.EscPopUI());
            Assert.Equal("MainPanel", fixture.Visible("MainPanel", "BagPanel"));
            fixture.Pass(PanelCoreManager.DELETE_TIME + 1);
            Assert.False(Panels.IsPanelLoaded("BagPanel"));
        }
    }

    [Fact]
    public void APanelThatIsGivenUpWhileItWaitsForItsStageIsUnloadedLikeOthers()
    {
        var fixture = Start(Bags);
        // Answer is not called in this test, so BeastPanel is still waiting when it is closed.
        Run("AnswersLate = true");
        fixture.Do("+MainPanel +BeastPanel -BeastPanel");
        // Giving up does not unload at once: the panel stays loaded until DELETE_TIME has passed,
        // as after an ordinary close.
        Assert.True(Panels.IsPanelLoaded("BeastPanel"));
        fixture.Pass(PanelCoreManager.DELETE_TIME + 1);
        Assert.False(Panels.IsPanelLoaded("BeastPanel"));
    }

    [Fact]
    public void WhatComesAfterItsPlaceHasBeenLeftDoesNotOpen()
    {
        var fixture = Start("""
            name: "MainPanel"
            name: "HintPanel" layer: 10
            name: "BagPanel" layer: 1
            """);
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        foreach (string name in (string[])["MainPanel", "HintPanel", "BagPanel"])
        {
            // With its bundle deleted and the mini client switched on, a panel cannot open from
            // the package and is awaited instead. Forget makes PackageFiles look at the folder
            // anew.
            File.Delete(Path.Combine(Folders.Package, "DataAndroid", $"prefab/ui/panel/{name.ToLowerInvariant()}.bundle"));
            PackageFiles.Forget();
            Panels.ShowUIPanel(name, active: true);
        }
        Panels.ChangeSceneCloseAllUI(false);
        // A scene change gives up the waiting HintPanel and BagPanel, while MainPanel is still
        // wanted in the next scene and stays awaited.
        Assert.Equal((true, false, false), (Panels.IsAwaited("MainPanel"), Panels.IsAwaited("HintPanel"), Panels.IsAwaited("BagPanel")));
    }

    [Fact]
    public void APanelThatIsOpenedWhileItIsUnloadedShows()
    {
        var fixture = Start("""name: "BagPanel" layer: 1""");
        // OnRemove asks for the panel in the middle of its own unloading. That request must
        // survive and load it afresh: OnShow counts 1 for the first opening and 1 for the second,
        // hence the expected 2.
        Run("""
            BagPanel = { OnShow = function() Shown = (Shown or 0) + 1 end, OnRemove = function() PM.ShowPanel('BagPanel', 1) end }
            function TakeShown() return Shown end
            """);
        fixture.Do("+BagPanel -BagPanel");
        Panels.ClearAllUselessRes(true);
        fixture.Settle();
        Assert.Equal(("BagPanel", 2), (fixture.Visible("BagPanel"), Util.Invoke<int>("TakeShown")));
    }

    [Fact]
    public void AScriptStillReachesItsPanelWhenThatIsUnloadedAndAllIdsAreFreeAgain()
    {
        var fixture = Start("""name: "BagPanel" layer: 1""");
        // OnStart keeps the panel's id so that OnRemove can still write through it during
        // unloading. 20000 is the id under which the label added by AddText is reached.
        Run("""
            BagPanel = setmetatable({
              OnStart = function(pid) BagPanel.pid = pid end,
              OnRemove = function() PM.SetTextValue(BagPanel.pid, 20000, 'undone') end,
            }, getmetatable(CallMethodFromCS))
            """);
        var ids = new HashSet<int>();
        for (int round = 0; round < 5; round++)
        {
            fixture.Do("+BagPanel");
            var panel = Panels.GetPanelInfo("BagPanel").luaBehaviour!;
            var label = new SceneObject("Text", panel.Transform).AddComponent<Label>();
            panel.AddText(label);
            var part = new SceneObject("PartPanel", panel.Transform).AddComponent<LuaBehaviour>();
            // Collects the ids of the panel and of the part below it; a set keeps a reused id only
            // once.
            ids.UnionWith([panel.PanelId, part.PanelId]);

            fixture.Do("-BagPanel");
            Panels.ClearAllUselessRes(true);
            fixture.Settle();
            // The label object is still held here, so its text can be read after the panel has
            // gone and proves that OnRemove reached it.
            Assert.Equal((false, "undone"), (panel.IsAlive(), label.Text));
        }
        // Five rounds hand out ten ids. Only two may differ, which means that both are freed on
        // unloading and given out again.
        Assert.Equal(2, ids.Count);
    }

    [Theory]
    [InlineData("""id: 1 panel_name: "APanel" panel_name: "BPanel" """, "1 1 0", "+BPanel +APanel", "APanel")]
    [InlineData("""id: 1 panel_name: "APanel" panel_name: "BPanel" panel_name: "CPanel" """, "1 1 1", "+BPanel +CPanel +APanel", "APanel")]
    [InlineData("""id: 1 panel_name: "BPanel" } exclusion_info { id: 2 panel_name: "CPanel" } exclusion_info { id: 3 panel_name: "APanel" """, "1 2 3",
        "+BPanel +APanel", "APanel CPanel")]
    public void PanelsThatTakeTurnsComeToAnEnd(string groups, string groupOfEach, string steps, string visible)
    {
        string[] ids = groupOfEach.Split(' ');
        // The first id belongs to APanel, the second to BPanel, the third to CPanel. The third
        // case forms a ring: A's group names B, B's names C and C's names A. Opening B and then A
        // must come to rest with A and C showing, although no step asks for C.
        var fixture = Start($"""
            name: "APanel" layer: 10 exclusion_id: {ids[0]}
            name: "BPanel" layer: 10 exclusion_id: {ids[1]}
            name: "CPanel" layer: 10 exclusion_id: {ids[2]}
            """, $"exclusion_info {{ {groups} }}");
        fixture.Do(steps);
        Assert.Equal(visible, fixture.Visible("APanel", "BPanel", "CPanel"));
    }

    // The steps of one group come in one frame, before anything could load.
    [Theory]
    [InlineData("+BeastPanel,+WeddingPanel", "WeddingPanel", "chapel")]
    [InlineData("+BeastPanel,+WeddingPanel -WeddingPanel +BeastPanel", "BeastPanel", "garden")]
    [InlineData("+BeastPanel,-BeastPanel", "MainPanel", "")]
    [InlineData("+BeastPanel,+PetPanel", "BeastPanel PetPanel", "garden")]
    [InlineData("+BeastPanel +PetPanel -PetPanel", "BeastPanel", "garden")]
    [InlineData("+BeastPanel +PetPanel -BeastPanel", "MainPanel PetPanel", "garden")]
    [InlineData("+BeastPanel +LakePanel", "BeastPanel LakePanel", "lake")]
    [InlineData("+BeastPanel +LakePanel -LakePanel", "BeastPanel", "garden")]
    [InlineData("+BeastPanel stage:BeastPanel:lake", "BeastPanel", "lake")]
    [InlineData("+BeastPanel stage:BeastPanel:lake -BeastPanel", "MainPanel", "")]
    [InlineData("stage:BagPanel:lake", "MainPanel", "")]
    [InlineData("stage:BagPanel:lake +BagPanel", "BagPanel", "lake")]
    [InlineData("stage:BagPanel:lake +BagPanel -BagPanel +BagPanel", "BagPanel", "")]
    [InlineData("replace:BeastPanel:lake +BeastPanel replace -BeastPanel", "MainPanel", "")]
    [InlineData("+BeastPanel preview:lake", "BeastPanel", "lake")]
    [InlineData("+BeastPanel preview:lake -BeastPanel", "MainPanel", "")]
    public void TheStageIsThatOfTheLastPanelThatIsOpen(string steps, string visible, string stage)
    {
        // BeastPanel and PetPanel share the garden, so closing one must keep it for the other.
        // LakePanel does not wait for its stage: "+BeastPanel +LakePanel -LakePanel" goes from
        // garden to lake and back to garden.
        var fixture = Start("""
            name: "MainPanel"
            name: "BeastPanel" layer: 1 ui_scene_bg: "garden"
            name: "WeddingPanel" layer: 1 ui_scene_bg: "chapel" show_transition: true
            name: "PetPanel" layer: 3 ui_scene_bg: "garden"
            name: "LakePanel" layer: 4 ui_scene_bg: "lake" waitLoadUIScene: false
            name: "BagPanel" layer: 1
            """);
        fixture.Do("+MainPanel");
        // A stage given to a closed panel waits for its opening and serves that one only:
        // "stage:BagPanel:lake +BagPanel" shows the lake, but closing BagPanel and opening it
        // again shows none.
        foreach (string group in steps.Split(' '))
        {
            foreach (string step in group.Split(','))
                Take(step);
            fixture.Settle();
        }
        Assert.Equal((visible, stage), (fixture.Visible("MainPanel", "BeastPanel", "WeddingPanel", "PetPanel", "LakePanel", "BagPanel"), fixture.VisibleStages));
        Assert.Empty(fixture.Errors);
    }

    [Fact]
    public void APanelHearsOfItsStageEachTimeThatItComesUpBehindIt()
    {
        var fixture = Start("""
            name: "BeastPanel" layer: 1 ui_scene_bg: "garden"
            name: "PetPanel" layer: 3 ui_scene_bg: "garden"
            """);
        Take("+BeastPanel");
        Take("+PetPanel");
        fixture.Settle();
        Run("function TakeShown() return ShownWithStage end");
        // Both panels were asked for in one frame and share the garden, yet only the later one
        // hears of it.
        Assert.Equal("PetPanel ", Util.Invoke<string>("TakeShown"));
        fixture.Do("-PetPanel +PetPanel -PetPanel");
        // Each close of PetPanel puts BeastPanel in front of the garden again, and each opening
        // gives it back to PetPanel. The three steps therefore add BeastPanel, PetPanel and
        // BeastPanel to the first entry.
        Assert.Equal("PetPanel BeastPanel PetPanel BeastPanel ", Util.Invoke<string>("TakeShown"));
    }

    /// <summary>Whatever was opened and closed in whatever order: what counts as open shows, and nothing else hides the main interface or the world.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void AfterAnyStepsWhatIsOpenShows(int seed)
    {
        string[] names = ["BagPanel", "ItemPanel", "BeastPanel", "WeddingPanel", "PetPanel", "LakePanel", "TipPanel", "HintPanel", "SayPanel", "ChatPanel", "FilmPanel"];
        var fixture = Start("""
            name: "MainPanel"
            name: "BagPanel" layer: 1 canBackspace: true
            name: "ItemPanel" layer: 1 canBackspace: true enable_exclusion: false
            name: "BeastPanel" layer: 1 ui_scene_bg: "garden"
            name: "WeddingPanel" layer: 1 ui_scene_bg: "chapel" show_transition: true is_fullScreen: true
            name: "PetPanel" layer: 3 ui_scene_bg: "garden"
            name: "LakePanel" layer: 4 ui_scene_bg: "lake" waitLoadUIScene: false enable_exclusion: false
            name: "TipPanel" layer: 2
            name: "HintPanel" layer: 3 enable_exclusion: false exclusion_id: 1
            name: "SayPanel" layer: 10 exclusion_id: 1
            name: "ChatPanel" layer: 4 exclusion_id: 1
            name: "FilmPanel" layer: 99
            """, """exclusion_info { id: 1 panel_name: "HintPanel" panel_name: "SayPanel" panel_name: "ChatPanel" }""");
        // These scripts ask for panels while others are being opened or closed. Closing TipPanel
        // closes HintPanel, closing ItemPanel opens BagPanel and showing PetPanel opens TipPanel,
        // so one random step can set off a chain.
        Run("""
            AnswersLate = true
            TipPanel = { OnClose = function() PM.ShowPanel('HintPanel', 0) end }
            ItemPanel = { OnClose = function() PM.ShowPanel('BagPanel', 1) end }
            PetPanel = { OnShow = function() PM.ShowPanel('TipPanel', 1) end }
            """);
        // A seed replays the same steps only as long as the dice are thrown in the same order; an
        // added or moved throw changes all that follow.
        var dice = new Random(seed);
        // Seeds 1 to 4 give limits of 2, 3, 1 and 2, so the tightest limit of one scene is covered
        // by seed 3.
        SolenUISceneManager.MAXSCENE = 1 + seed % 3;
        fixture.Do("+MainPanel");
        var done = new List<string>();
        for (int round = 0; round < 60; round++)
        {
            for (int steps = dice.Next(1, 8); steps > 0; steps--)
            {
                string name = names[dice.Next(names.Length)];
                // Throws run from 0 to 15: 11 to 13 open a panel, 14 and 15 close one, and the
                // lower numbers disturb the order. Opening is likelier than closing, so that
                // panels pile up.
                string step = dice.Next(16) switch
                {
                    0 => "burst",
                    1 => "calm",
                    2 => "escape",
                    3 => dice.Next(4) == 0 ? "wait:11" : "frame",
                    4 => $"stage:{name}:{(dice.Next(2) == 0 ? "lake" : "garden")}",
                    5 => "scene",
                    6 => $"+{name}<{names[dice.Next(names.Length)]}",
                    7 or 8 => "answer",
                    9 => dice.Next(2) == 0 ? "preview:lake" : "preview:chapel",
                    10 => "clear",
                    < 14 => $"+{name}",
                    _ => $"-{name}",
                };
                done.Add(step);
                Take(step);
            }
            // A burst may still be hiding panels that count as open, and Check would then fail
            // without reason.
            Take("calm");
            // An answer lets a waiting panel open, whose script may ask for another that waits in
            // turn. Three rounds let such chains run out before the last Settle.
            for (int waiting = 0; waiting < 3; waiting++)
            {
                fixture.Settle();
                Take("answer");
            }
            fixture.Settle();
            string after = $"seed {seed}: {string.Join(' ', done.TakeLast(30))}";
            Check(fixture, names, after);
            // While the film shows, Check expects it alone and skips the stages. Closing it lets
            // the second Check look at the panels beneath.
            fixture.Do("-FilmPanel");
            Check(fixture, names, after);
        }
        Assert.Empty(fixture.Errors);
    }

    /// <summary>
    /// Compares the bookkeeping, asked with realActive: false, with what is really enabled in the
    /// scene. The names have to be in the same order on both sides, which holds as both are
    /// filtered from one array.
    /// </summary>
    private static void Check(PanelFixture fixture, string[] names, string after)
    {
        string[] open = [.. names.Where(name => Panels.IsPanelActive(name, realActive: false))];
        bool isFilm = open.Contains("FilmPanel");
        string[] expected = isFilm ? ["FilmPanel"] : open;
        Assert.True(expected.SequenceEqual(names.Where(Panels.IsActiveAndEnabled)),
            $"{string.Join(' ', expected)} should show, not {fixture.Visible(names)}, after {after}");

        // The four names are the layer 1 rows of the random test. Another row on that layer has to
        // be added here too.
        bool isCovered = isFilm || open.Intersect(["BagPanel", "ItemPanel", "BeastPanel", "WeddingPanel"]).Any();
        Assert.True(Panels.isShowMainRoot != isCovered && Panels.IsActiveAndEnabled("MainPanel") != isCovered,
            $"with {string.Join(' ', open)} open the main interface should be {(isCovered ? "covered" : "seen")}, after {after}");

        bool hasStage = open.Any(name => Panels.GetPanelInfo(name).realBgName.Length > 0);
        // Binds as isFilm, or else both that a stage is visible exactly when an open panel has one
        // and that there is no space. VisibleStages separates names by spaces, so a space means
        // that two stages show at once.
        Assert.True(isFilm || hasStage == fixture.VisibleStages is { Length: > 0 } && !fixture.VisibleStages.Contains(' '),
            $"with {string.Join(' ', open)} open the stages {fixture.VisibleStages} show, after {after}");
    }

    /// <summary>
    /// Offers the same three stages to each caller. The field holds a single fixture, so call this
    /// once per test.
    /// </summary>
    private PanelFixture Start(string panels, string document = "", string withoutRow = "")
        => _fixture = new PanelFixture(panels, document, stages: "chapel garden lake", withoutRow: withoutRow);

    /// <summary>
    /// Globals set here stay for later calls, which is how a test can switch on AnswersLate or
    /// replace a panel's table after the shared script has been loaded.
    /// </summary>
    private void Run(string script) => _scripts.Manager.LoadLuaContent(script, "panels");

    /// <summary>
    /// Carries out one step without settling, so several can fall into one frame; only "frame" and
    /// "wait" let time pass by themselves. Arguments follow colons: "stage:BagPanel:lake" calls
    /// LoadUISceneBg("BagPanel", "lake").
    /// </summary>
    private void Take(string step)
    {
        string[] words = step.Split(':');
        switch (words[0])
        {
            case "burst": Panels.CloseAllXPUseless(); break;
            case "calm": Panels.RestoreAllXPUseless(); break;
            case "escape": Panels.EscPopUI(); break;
            case "frame": FrameLoop.RunFrame(0.02); break;
            case "answer": Run("Answer()"); break;
            case "clear": SolenUISceneManager.GetInstance().ClearObj(); break;
            case "wait":
                // The game's clock would run away from what still loads.
                _fixture!.Settle();
                _fixture.Pass(double.Parse(words[1], CultureInfo.InvariantCulture));
                break;
            case "scene": Panels.ChangeSceneCloseAllUI(false); break;
            case "stage": Panels.LoadUISceneBg(words[1], words[2]); break;
            case "preview": SolenUISceneManager.GetInstance().PreviewWardrobeScene(words[1]); break;
            // The guarded case has to precede the bare "replace", which would otherwise also take
            // the steps with arguments.
            case "replace" when words.Length > 1: Panels.ReplacePanelBg(words[1], words[2]); break;
            case "replace": Panels.RemoveAllPanelBg(); break;
            default:
                // "+BagPanel<TipPanel" becomes ShowUIPanel("BagPanel", true, "TipPanel"). Any
                // first character but a plus closes, so a new word needs a case of its own above.
                string[] names = step[1..].Split('<');
                Panels.ShowUIPanel(names[0], step[0] == '+', names.ElementAtOrDefault(1) ?? "");
                break;
        }
    }
}
