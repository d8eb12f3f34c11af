/*
 * Opens and closes the game's panels through their own buttons and the back key, and compares
 * after each step which panels a player sees. Steps runs the parts in a fixed order: each one ends
 * with the main interface showing, and the next starts with a press on it. Press finds a button
 * inside a panel's current object, and Expect waits, compares and takes the picture. A panel's
 * record is looked up by name each time, because the object behind it can be destroyed and made
 * anew.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Scene;
using Client.UI;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Watched.UI;

/// <summary>
/// The panels of the game, opened by their scripts: what opens one of them hides, what the back key closes and brings back, and
/// a panel that opens again after its object was destroyed.
/// </summary>
public sealed class PanelsScene : ClientScene
{
    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return EnterTheWorld();
        yield return WalkBack();
        yield return CloseOthers();
        yield return FillTheScreen();
        yield return OpenAgain();
    }

    private IEnumerator EnterTheWorld()
    {
        // The state alone is not enough: while the loading panel is up, the login is not yet ready
        // to be left.
        yield return Watch.Until(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading, "the login should show");
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        Panels.enableActiveUIRoot = false;
        yield return Watch.Seconds(0.5);
        yield return Expect("1-main", "MainInterfacePanel");
    }

    /// <summary>The bag stands in for the main interface, a thing from the bag for the bag.</summary>
    private IEnumerator WalkBack()
    {
        yield return Press("MainInterfacePanel", "Buttons/Bag");
        yield return Expect("2-bag", "BagPanel");
        yield return Press("BagPanel", "Window/Look");
        yield return Expect("3-item", "ItemPanel");
        yield return Watch.Tap(Key.Escape);
        yield return Expect("4-back-to-the-bag", "BagPanel");
        yield return Watch.Tap(Key.Escape);
        yield return Expect("5-back-to-the-main-interface", "MainInterfacePanel");
    }

    /// <summary>The notice hangs beside the main interface until the shop closes it.</summary>
    private IEnumerator CloseOthers()
    {
        yield return Press("MainInterfacePanel", "Buttons/Notice");
        yield return Expect("6-notice", "MainInterfacePanel", "NoticePanel");
        yield return Press("MainInterfacePanel", "Buttons/Shop");
        yield return Expect("7-shop", "MainInterfacePanel", "ShopPanel");
        yield return Press("ShopPanel", "Window/Close");
        yield return Expect("8-closed", "MainInterfacePanel");
    }

    private IEnumerator FillTheScreen()
    {
        yield return Press("MainInterfacePanel", "Buttons/Album");
        yield return Expect("9-album", "AlbumPanel");
        GameWindow.Current!.Resize(720, 1280);
        // A slot far down in the album is the probe: if it lies inside 720 x 1280, the content has
        // been fitted to the new shape.
        var last = Panels.GetPanelInfo("AlbumPanel").panelObject!.Transform.Find("Page/Row10/Slot10")!;
        yield return Watch.Until(() => PlaceOf(last) is { X: > 0 and < 720, Y: > 0 and < 1280 }, "the open album should fit into a window that becomes tall");
        // Back to the wide window, which the later steps and pictures use.
        GameWindow.Current.Resize(1280, 720);
        yield return Watch.Tap(Key.Escape);
        yield return Expect("10-closed", "MainInterfacePanel");
    }

    private IEnumerator OpenAgain()
    {
        // The bag is closed at this point, so its button has to build a new object.
        Panels.GetPanelInfo("BagPanel").panelObject!.Destroy();
        yield return Watch.Frames(2);
        yield return Press("MainInterfacePanel", "Buttons/Bag");
        yield return Expect("11-a-new-bag", "BagPanel");

        // This time the bag is destroyed while it is showing, and a direct call opens it instead
        // of the button. Closing it must still bring back the main interface.
        Panels.GetPanelInfo("BagPanel").panelObject!.Destroy();
        yield return Watch.Frames(2);
        Panels.ShowUIPanel("BagPanel", true);
        yield return Expect("12-and-another", "BagPanel");
        yield return Press("BagPanel", "Window/Close");
        yield return Expect("13-the-end", "MainInterfacePanel");
    }

    /// <summary>Keeps a picture and checks which of the panels a player sees.</summary>
    private IEnumerator Expect(string picture, params string[] visible)
    {
        yield return Settle();
        yield return Watch.Seconds(Watch.InWindow ? 1.2 : 0.3);
        // The panels seen come in the order of this list and SequenceEqual minds the order, so
        // callers must name theirs the same way: the main interface before the notice, for
        // example.
        string[] seen = [.. new[] { "MainInterfacePanel", "BagPanel", "ItemPanel", "ShopPanel", "NoticePanel", "AlbumPanel" }.Where(IsVisible)];
        Watch.Check(seen.SequenceEqual(visible), $"{picture}: {string.Join(" and ", visible)} should show, but {string.Join(" and ", seen)} did");
        yield return Watch.Picture(picture);
    }

    /// <summary>
    /// An active object is not enough. A panel also counts as hidden when its middle lies outside 0
    /// to 5000 pixels across, or when the canvas on its parent is switched off.
    /// </summary>
    private static bool IsVisible(string panel) =>
        Panels.GetPanelInfo(panel).panelObject is { IsActive: true } shown && PlaceOf(shown.Transform) is { X: > 0 and < 5000 } && shown.Transform.Parent!.GetComponent<Canvas>() is { Enabled: true };

    /// <summary>
    /// No iterator itself: the button's place is worked out at the call, so the button must already
    /// exist and stand still.
    /// </summary>
    private IEnumerator Press(string panel, string button) =>
        Watch.Press(PlaceOf(Panels.GetPanelInfo(panel).panelObject!.Transform.Find(button)!));

    /// <summary>
    /// Takes the middle of the rectangle, since an element's own position is its pivot, which may
    /// lie on an edge.
    /// </summary>
    private static Vector2 PlaceOf(Transform element) =>
        RectTransform.ToScreenPoint(PanelCoreManager.uiMainCavas!.WorldCamera, element.TransformPoint(new Vector3(((RectTransform)element).Rect.Center, 0)));
}
