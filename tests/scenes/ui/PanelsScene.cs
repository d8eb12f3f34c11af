using System.Collections;
using System.Numerics;
using Client.Core;
using Client.UI;
using Engine;
using Engine.Device;
using Engine.UI;
using Engine.Window;

namespace Watched.UI;

/// <summary>
/// The panels of the game, opened by their scripts: what opens one of them hides, what the back key closes and brings back, and
/// a panel that opens again after its object was destroyed.
/// </summary>
[StartsClient]
public sealed class PanelsScene : WatchedScene
{
    private readonly string _oldHome = Folders.Persistent;

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    public override void Build()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory().FullName;
        SampleContent.Prepare();
        Game.Publish();
        Game.Begin();
    }

    public override IEnumerator Play(Watch watch)
    {
        try
        {
            watch.ExpectError("root_url.xml");
            yield return EnterTheWorld(watch);
            yield return WalkBack(watch);
            yield return CloseOthers(watch);
            yield return FillTheScreen(watch);
            yield return OpenAgain(watch);
            while (watch.InWindow)
                yield return null;
        }
        finally
        {
            Folders.Persistent = _oldHome;
        }
    }

    private static IEnumerator EnterTheWorld(Watch watch)
    {
        yield return watch.Until(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login, "the client should reach the login state");
        yield return watch.Seconds(1);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        Panels.enableActiveUIRoot = false;
        yield return watch.Seconds(0.5);
        yield return Expect(watch, "1-main", "MainInterfacePanel");
    }

    /// <summary>The bag stands in for the main interface, a thing from the bag for the bag.</summary>
    private static IEnumerator WalkBack(Watch watch)
    {
        yield return Press(watch, "MainInterfacePanel", "Buttons/Bag");
        yield return Expect(watch, "2-bag", "BagPanel");
        yield return Press(watch, "BagPanel", "Window/Look");
        yield return Expect(watch, "3-item", "ItemPanel");
        yield return watch.Tap(Key.Escape);
        yield return Expect(watch, "4-back-to-the-bag", "BagPanel");
        yield return watch.Tap(Key.Escape);
        yield return Expect(watch, "5-back-to-the-main-interface", "MainInterfacePanel");
    }

    /// <summary>The notice hangs beside the main interface until the shop closes it.</summary>
    private static IEnumerator CloseOthers(Watch watch)
    {
        yield return Press(watch, "MainInterfacePanel", "Buttons/Notice");
        yield return Expect(watch, "6-notice", "MainInterfacePanel", "NoticePanel");
        yield return Press(watch, "MainInterfacePanel", "Buttons/Shop");
        yield return Expect(watch, "7-shop", "MainInterfacePanel", "ShopPanel");
        yield return Press(watch, "ShopPanel", "Window/Close");
        yield return Expect(watch, "8-closed", "MainInterfacePanel");
    }

    private static IEnumerator FillTheScreen(Watch watch)
    {
        yield return Press(watch, "MainInterfacePanel", "Buttons/Album");
        yield return Expect(watch, "9-album", "AlbumPanel");
        yield return watch.Tap(Key.Escape);
        yield return Expect(watch, "10-closed", "MainInterfacePanel");
    }

    private static IEnumerator OpenAgain(Watch watch)
    {
        Panels.GetPanelInfo("BagPanel").panelObject!.Destroy();
        yield return watch.Frames(2);
        yield return Press(watch, "MainInterfacePanel", "Buttons/Bag");
        yield return Expect(watch, "11-a-new-bag", "BagPanel");

        Panels.GetPanelInfo("BagPanel").panelObject!.Destroy();
        yield return watch.Frames(2);
        Panels.ShowUIPanel("BagPanel", true);
        yield return Expect(watch, "12-and-another", "BagPanel");
        yield return Press(watch, "BagPanel", "Window/Close");
        yield return Expect(watch, "13-the-end", "MainInterfacePanel");
    }

    /// <summary>Keeps a picture and checks which of the panels a player sees.</summary>
    private static IEnumerator Expect(Watch watch, string picture, params string[] visible)
    {
        yield return watch.Seconds(watch.InWindow ? 1.2 : 0.3);
        string[] seen = [.. new[] { "MainInterfacePanel", "BagPanel", "ItemPanel", "ShopPanel", "NoticePanel", "AlbumPanel" }.Where(IsVisible)];
        watch.Check(seen.SequenceEqual(visible), $"{picture}: {string.Join(" and ", visible)} should show, but {string.Join(" and ", seen)} did");
        yield return watch.Picture(picture);
    }

    private static bool IsVisible(string panel) =>
        Panels.GetPanelInfo(panel).panelObject is { IsActive: true } shown && PlaceOf(shown.Transform) is { X: > 0 and < 5000 } && shown.Transform.Parent!.GetComponent<Canvas>() is { Enabled: true };

    private static IEnumerator Press(Watch watch, string panel, string button) =>
        watch.Press(PlaceOf(Panels.GetPanelInfo(panel).panelObject!.Transform.Find(button)!));

    private static Vector2 PlaceOf(Transform element) =>
        RectTransform.ToScreenPoint(PanelCoreManager.uiMainCavas!.WorldCamera, element.TransformPoint(new Vector3(((RectTransform)element).Rect.Center, 0)));
}
