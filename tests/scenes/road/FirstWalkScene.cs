/*
 * Plays a new player's way through the client with pointer and keys, and checks the panels,
 * figures and positions that follow. Steps runs its stages in a fixed order, for each one starts
 * on the page where the one before ended: two characters must exist before one is turned and the
 * other removed, and a character must be in the book before the town can be entered. Arrive is the
 * usual wait between pages. The account name typed in LogIn and the view kept in _loginView are
 * looked at again in LeaveAndEnterAgain.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Watched.Road;

/// <summary>
/// A player's first road, by pointer and keys: log in, make two characters, let one go, turn the other, enter the town, walk, return to
/// the login screen and enter again.
/// </summary>
public sealed class FirstWalkScene : ClientScene
{
    private const int Town = 1001;
    private const string Calling = "CreatePlayerPanel/Calling", Looks = "CreateFacePanel/Looks", Book = "SelectPlayerPanel/Book",
        Yes = "QuestionPanel/Window/Yes";

    /// <summary>
    /// Set once in Steps, before the form is touched, and compared with a fresh LoginView after the
    /// return. Tuples compare field by field and exactly, so the camera has to come back to the
    /// very same numbers.
    /// </summary>
    private (string Camera, Vector3 Place, float FieldOfView) _loginView;

    /// <summary>
    /// Without a main camera this gives the default tuple, with a null name and zeros, instead of
    /// throwing.
    /// </summary>
    private static (string, Vector3, float) LoginView => Camera.Main is { } camera ? (camera.Owner.Name, camera.Transform.Position, camera.FieldOfView) : default;

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("1-login");
        _loginView = LoginView;
        yield return ChooseServer();
        yield return LogIn();
        yield return CreateFirstRole();
        yield return CreateSecondRole();
        yield return TurnAndChoose();
        yield return RemoveSecondRole();
        yield return Walk();
        yield return LeaveAndEnterAgain();
    }

    private IEnumerator ChooseServer()
    {
        yield return Press("LoginPanel/Form/Server");
        yield return Watch.Picture("2-servers");
        yield return Press("LoginPanel/Servers/Window/Server2");
        Watch.Check(TextOf("LoginPanel/Form/Server/Name") == "Misty Isle", "the chosen server should stand in the form");
    }

    private IEnumerator LogIn()
    {
        // No account has been typed yet, so this press is meant to bring the hint and not the next
        // page.
        yield return Press("LoginPanel/Form/Enter");
        Watch.Check(IsThere("LoginPanel/Form/Note"), "without an account the panel should say what is missing");
        yield return Watch.Picture("3-hint");
        yield return Press("LoginPanel/Form/Account");
        yield return Watch.Type("wanderer");
        Watch.Check(!IsThere("LoginPanel/Form/Note"), "the hint should go when a name is typed");
        // The key stands in for the Enter button here; the button itself is used with a name in
        // LeaveAndEnterAgain.
        yield return Watch.Tap(Key.Enter);
    }

    private IEnumerator CreateFirstRole()
    {
        // An account without characters is expected to land on the page of callings at once, with
        // no press on Create as in CreateSecondRole.
        yield return Arrive(Calling);
        yield return Watch.Picture("4-callings");
        yield return Press($"{Calling}/Next");
        yield return Arrive(Looks);
        // The colour is chosen before turning back, so that its mark can show that the choice
        // outlives the way to the first page and forward again.
        yield return Press($"{Looks}/Tint/Colour6");
        yield return Watch.Tap(Key.Escape);
        yield return Arrive(Calling);
        yield return Watch.Tap(Key.Enter);
        yield return Arrive(Looks);
        // The word "name" in the message is taken as the sign that the one key press had also
        // reached the page it opened, where no name has been typed so far.
        Watch.Check(!TextOf($"{Looks}/Message").Contains("name"), "Return should turn the page and press nothing there");
        Watch.Check(IsThere($"{Looks}/Tint/Colour6/Chosen"), "Escape should lead back one page, and the looks should stay");
        // Name comes last because the typing that follows goes to the field pressed last.
        foreach (string button in (string[])["Dress/More", "Cloth/Colour3", "Height/More", "Face/More", "Hair/More", "Tint/Colour4", "Name"])
            yield return Press($"{Looks}/{button}");
        yield return Watch.Type("Lark");
        // The page is already open; the call is made for its waiting, so that the models changed
        // by the presses are loaded before the picture and the check.
        yield return Arrive(Looks);
        yield return Watch.Picture("5-looks");
        // One press on Height/More should bring the scale above 1. Without a figure the left side
        // is null, and null > 1 is false, so that fails too.
        Watch.Check(CreateRoleManager.GetInstance().FaceInstance?.GetPartBoneScale(0) > 1, "the figure should have grown");
        yield return Press($"{Looks}/Done");
        yield return Arrive($"{Book}/Role1");
    }

    private IEnumerator CreateSecondRole()
    {
        yield return Press($"{Book}/Create");
        yield return Arrive(Calling);
        // The list runs over two pages: Next turns from the callings to the looks, where the Name
        // field is.
        foreach (string button in (string[])[$"{Calling}/Calling2", $"{Calling}/Male", $"{Calling}/Next", $"{Looks}/Name"])
            yield return Press(button);
        // The first character has this name already, which is what brings the refusal.
        yield return Watch.Type("Lark");
        yield return Press($"{Looks}/Done");
        yield return Watch.Require(() => TextOf($"{Looks}/Message").Contains("taken"), "a name that is taken should be refused");
        yield return Press($"{Looks}/Dice");
        // The suggestion is not known beforehand, so a text other than the refused one is enough.
        yield return Watch.Require(() => Find($"{Looks}/Name")!.GetComponent<InputField>()!.Text != "Lark", "a name should be suggested");
        yield return Press($"{Looks}/Done");
        yield return Arrive($"{Book}/Role2");
        yield return Watch.Picture("6-two-roles");
    }

    private IEnumerator TurnAndChoose()
    {
        // The model hangs below its stand, and it is the stand that is pressed and whose angle is
        // read.
        var stand = SceneObject.Find("SelectRole_1")!.Transform.Parent!;
        yield return Watch.Press(OnScreen(stand));
        Watch.Check(IsThere($"{Book}/Role1/Chosen"), "a press on a figure should choose it");

        float before = stand.LocalEulerAngles.Y;
        yield return Watch.Drag(OnScreen(stand), OnScreen(stand) + new Vector2(90, 0));
        // The drag is 90 pixels wide, and a turn of more than 10 degrees to either side will do.
        Watch.Check(MathF.Abs(stand.LocalEulerAngles.Y - before) > 10, "a drag across a figure should turn it");
        yield return Watch.Picture("7-turned");
    }

    private IEnumerator RemoveSecondRole()
    {
        // The first Yes only marks the character: Recover appears and Role2 stays in the book. It
        // takes a second Remove and Yes to make it go, and between the two the question is
        // answered once with Escape.
        foreach (string button in (string[])[$"{Book}/Role2", $"{Book}/Remove", Yes])
            yield return Press(button);
        yield return WaitFor($"{Book}/Recover");
        yield return Press($"{Book}/Remove");
        yield return WaitFor(Yes);
        yield return Watch.Tap(Key.Escape);
        Watch.Check(!IsThere(Yes) && IsThere($"{Book}/Role2"), "Escape should answer no");
        yield return Press($"{Book}/Remove");
        yield return Watch.Picture("8-question");
        yield return Press(Yes);
        // Both the entry in the book and the model on its stand have to be gone in the same frame.
        yield return Watch.Require(() => !IsThere($"{Book}/Role2") && SceneObject.Find("SelectRole_2") == null, "the second character should go");
    }

    private IEnumerator Walk()
    {
        yield return Press("SelectPlayerPanel/Enter");
        yield return StandIn(Town);
        yield return Watch.Seconds(1);
        yield return Watch.Picture("9-town");

        // A Vector3 is a struct, so this keeps the old place while the player moves on.
        var start = User.m_Pos;
        yield return Watch.Hold(Key.W, 1.5);
        yield return Watch.Picture("10-walked");
        // More than 5 in 1.5 seconds asks for a speed of at least about 3.3 a second.
        Watch.Check(Vector3.Distance(start, User.m_Pos) > 5, "W should walk the player");
        // Me holds the position the server knows, which may trail behind the client's, so it gets
        // time to come within half a unit.
        yield return Watch.Until(() => Vector3.Distance(Me.Position, User.m_Pos) < 0.5f, "the server should know where the player stands");
    }

    private IEnumerator LeaveAndEnterAgain()
    {
        // Kept before leaving, to be compared with the place where the player stands after
        // entering again.
        var left = User.m_Pos;
        yield return Watch.Tap(Key.Escape);
        yield return WaitFor("MenuPanel/Window");
        yield return Watch.Picture("11-menu");
        yield return Press("MenuPanel/Window/Leave");
        yield return Arrive("LoginPanel/Form");
        yield return Watch.Picture("12-back");
        Watch.Check(Find("LoginPanel/Form/Account")!.GetComponent<InputField>()!.Text == "wanderer", "the account's name should stay");

        yield return Press("LoginPanel/Form/Enter");
        yield return Arrive(Book);
        // The first Escape leads from the book to the login form. The second is pressed on the
        // form itself and should change nothing.
        yield return Watch.Tap(Key.Escape);
        yield return WaitFor("LoginPanel/Form");
        yield return Watch.Tap(Key.Escape);
        yield return Watch.Picture("13-login");
        Watch.Check(IsThere("LoginPanel/Form") && LoginView == _loginView, $"Escape should lead back to the login and its view, and no further, not to {LoginView}");
        // The place is worked out once, before the presses, because the second has to fall on the
        // same spot even if the first has already taken the form away.
        Vector2 enter = PlaceOf(Find("LoginPanel/Form/Enter")!);
        yield return Watch.Press(enter);
        yield return Watch.Press(enter);
        yield return Arrive(Book);
        yield return Watch.Tap(Key.Enter);
        yield return StandIn(Town);
        Watch.Check(Vector3.Distance(left, User.m_Pos) < 1, "the player should stand where it left");
        yield return Watch.Picture("14-again");
    }

    /// <summary>Waits for a page, the end of the loading screen and the models that the page shows.</summary>
    private IEnumerator Arrive(string path)
    {
        // A page can be there while the loading screen still covers it, so both conditions must
        // hold at the same time.
        yield return Watch.Require(() => IsThere(path) && !Client.Scene.UILoadingPanel.s_IsLoading, $"{path} should come");
        yield return Settle();
        yield return Watch.Seconds(1);
    }

    /// <summary>
    /// The point lies one unit above the foot of the stand, so that it falls on the figure and not
    /// on the ground. It is seen through DummyCamera, the camera named here, and not through
    /// Camera.Main.
    /// </summary>
    private static Vector2 OnScreen(Transform stand)
        => SceneObject.Find("DummyCamera")!.GetComponent<Camera>()!.WorldToScreen(stand.Position + Vector3.UnitY).XY();
}
