/*
 * Follows panels with staticUI: true, whose logic is a C# class instead of a Lua table. The nested
 * UIDiaryPanel writes down its callbacks and events in order, while the test opens, closes and
 * unloads it and sends both events with Tell after each stage. A second test covers a panel for
 * which no class exists.
 */
using Engine;
using Solen.Common;
using Solen.Common.ClientEvent;

namespace Tests;

/// <summary>Panels whose logic is a class of the client.</summary>
public sealed class UIPanelBaseTests
{
    private const int Always = 90001, WhileShown = 90002;

    [Fact]
    public void AClientPanelLivesWithItsObjectAndListensWhileItShows()
    {
        using var fixture = new PanelFixture("""name: "DiaryPanel" staticUI: true layer: 1""");
        fixture.Do("+DiaryPanel");
        var panel = Assert.IsType<UIDiaryPanel>(fixture.Manager.GetPanelInfo("DiaryPanel").uiPanelBase);
        Assert.True(fixture.Manager.IsInited("DiaryPanel"));
        Tell();
        fixture.Do("-DiaryPanel");
        Tell();
        fixture.Do("+DiaryPanel");
        Tell();
        fixture.Do("-DiaryPanel");
        fixture.Manager.ClearAllUselessRes(false);
        fixture.Settle();
        Tell();
        // The first Tell gives "always shown", the one after closing only "always", and the one
        // after unloading nothing. Start and register come once, although the panel is shown
        // twice.
        Assert.Equal("start register show always shown close always show always shown close remove", string.Join(' ', panel.Seen));
    }

    [Fact]
    public void WithoutItsClassAClientPanelLeavesNothingBehind()
    {
        ExpectError("NobodysPanel not exist");
        using var fixture = new PanelFixture("""name: "NobodysPanel" staticUI: true layer: 1""");
        fixture.Do("+NobodysPanel");
        Assert.Contains("=== NobodysPanel not exist, will be memory leak ! ===", fixture.Errors);
        Assert.False(fixture.Manager.IsPanelLoaded("NobodysPanel"));
        // The scene object has to go as well as the manager's entry, since no class is there to
        // clean it up.
        Assert.Null(SceneObject.Find("NobodysPanel"));
    }

    private static void Tell()
    {
        ClientEventManager.GetInstance().PushEvent(Always);
        ClientEventManager.GetInstance().PushEvent(WhileShown);
    }

    /// <summary>
    /// Serves the panel named DiaryPanel, so renaming either one breaks the link.
    /// </summary>
    public sealed class UIDiaryPanel : UIPanelBase
    {
        public List<string> Seen { get; } = [];

        protected override void OnStart() => Seen.Add("start");

        protected override void OnRemove() => Seen.Add("remove");

        protected override void OnShow() => Seen.Add("show");

        protected override void OnClose() => Seen.Add("close");

        protected override void OnRegisterUIEvent()
        {
            Seen.Add("register");
            RegisterUIEvent(EUIEventType.UIEvent_Always, Always, _ => Seen.Add("always"));
            // A second handler for the same event and type is not taken: its text is missing from
            // the expected list.
            RegisterUIEvent(EUIEventType.UIEvent_Always, Always, _ => Seen.Add("a second handler"));
            RegisterUIEvent(EUIEventType.UIEvent_Show, WhileShown, _ => Seen.Add("shown"));
        }
    }
}
