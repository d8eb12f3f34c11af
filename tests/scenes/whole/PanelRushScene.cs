/*
 * Steps plays three times ROUNDS rounds of forty random acts, with zero to five frames between
 * them, so that many acts fall into the loading of earlier ones. Act writes each act into the
 * round's list, and ComeBack puts that list into its messages, which makes a failure traceable.
 * ComeBack also leaves the main interface open, where the next round begins.
 */
using System.Collections;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Watched.Whole;

/// <summary>
/// The player and the scripts open and close panels without a plan, also while these and their stages load. Whatever counts as open must show,
/// and in the end the main interface must be there and answer.
/// </summary>
public sealed class PanelRushScene : WholeScene
{
    private const int StepsPerRound = 40;

    private static readonly string[] s_panels =
    [
        "BagPanel", "ShopPanel", "NoticePanel", "AlbumPanel", "TravelPanel", "MenuPanel", "WardrobePanel", "CollectionPanel",
        "BeastPanel", "HeroPanel", "SteedPanel", "PartyPanel", "WeddingPanel", "PetBattlePanel",
    ];

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    /// <summary>
    /// Draws anew at each reading, so the two panels of one script may differ or be the same.
    /// </summary>
    private string AnyPanel => OneOf<string>(s_panels);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        for (int round = 0; round < 3 * Rounds; round++)
        {
            var steps = new List<string>();
            for (int i = 0; i < StepsPerRound; i++)
            {
                yield return Act(steps);
                yield return Watch.Frames(Dice.Next(6));
            }
            // The round may have ended on CloseAllXPUseless with no restore drawn since; this
            // evens it out before the panels are compared.
            Panels.RestoreAllXPUseless();
            yield return ComeBack($"after {string.Join(", ", steps)}");
        }
        yield return Watch.Picture("end");
    }

    private IEnumerator Act(List<string> steps)
    {
        // Of twelve equal chances four press a button, and without a button to press these show a
        // panel, as 4 to 6 do. 9 closes, 10 restores and 11 taps Escape.
        int kind = Dice.Next(12);
        if (kind < 4 && AnyButton() is { } button)
        {
            steps.Add($"{button.Owner.Transform.Parent!.Parent!.Name}/{button.Owner.Name}");
            yield return Watch.Press(PlaceOf(button.Owner));
            yield break;
        }
        // The caller puts the manager's name before the first call only, so the second call of
        // case 8 has to carry its own.
        string script = kind switch
        {
            < 7 => $"ShowPanel('{AnyPanel}', 1)",
            7 => $"ShowPanel('{AnyPanel}', 0)",
            8 => $"ShowPanel('{AnyPanel}', 1) LuaFramework.PanelManager.ShowPanel('{AnyPanel}', 1)",
            _ => "",
        };
        // Acts without a script are listed by their number, so "11" in a message means Escape.
        steps.Add(script.Length > 0 ? script : kind.ToString());
        if (script.Length > 0)
            Script("LuaFramework.PanelManager." + script);
        else if (kind == 9)
            Panels.CloseAllXPUseless();
        else if (kind == 10)
            Panels.RestoreAllXPUseless();
        else
            yield return Watch.Tap(Key.Escape);
    }

    /// <summary>One of those that open or close panels.</summary>
    private Button? AnyButton()
    {
        // A button may be active and yet lie outside the picture, so its place is tested too.
        Button[] buttons = [.. SceneObject.FindComponents<Button>().Where(static button => button.Owner.IsActive
            && (button.Owner.Name == "Close" || button.Owner.Transform.Parent is { Name: "Buttons" or "Shows" }) && PlaceOf(button.Owner).X is > 0 and < 5000)];
        return buttons.Length > 0 ? OneOf<Button>(buttons) : null;
    }

    private IEnumerator ComeBack(string after)
    {
        yield return Settle();
        // Both answers must agree for every name, so a panel that shows but does not count as open
        // fails as well.
        yield return Watch.Require(() => Array.TrueForAll(s_panels, static name => Panels.IsPanelActive(name, realActive: false) == Panels.IsActiveAndEnabled(name)),
            $"what is open should show {after}");
        Script("LuaFramework.PanelManager.CloseAllUI()");
        yield return Watch.Require(() => IsThere("MainInterfacePanel/Buttons/Bag") && CameraControl.instance!.mainCamera!.Enabled
            && !SolenUISceneManager.GetInstance().IsHaveUIScene(), $"the main interface and the world should be back {after}");
        yield return Watch.Seconds(0.5);
        // Opening the bag by pointer proves that the interface answers and is not merely visible;
        // Escape then clears the way for the next round.
        yield return Press("MainInterfacePanel/Buttons/Bag");
        yield return WaitFor("BagPanel/Window");
        yield return Watch.Tap(Key.Escape);
        yield return WaitFor("MainInterfacePanel/Buttons/Bag");
    }
}
