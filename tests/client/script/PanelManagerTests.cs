/*
 * Runs snippets of Lua against a live panel and checks what they do to the engine's components.
 * The constructor loads the helper script, creates the panel and lets one frame pass, in which
 * BagPanel.OnStart stores the panel's id in the global pid. A test then adds widgets with Add,
 * sends script through Run, lets time go by with Pass, and looks either at the components or at
 * the notes that Seen collects. Scripts never hold the components themselves, only numbers: the
 * panel id, a handle for the widget and, for nested widgets, a handle for the part in between.
 */
using System.Numerics;
using Client.Movement;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using Sample;

namespace Tests;

/// <summary>A script that drives a panel through the facade alone.</summary>
public sealed class PanelManagerTests : IDisposable
{
    /// <summary>
    /// The table BagPanel bears the name of the panel object, which is how OnStart is found. A
    /// function made by note adds its name and arguments as one entry; since table.concat joins
    /// only strings and numbers, booleans must be converted first. TakeSeen empties the list, so
    /// each check sees only what came after the last one.
    /// </summary>
    private const string Script = """
        PM = LuaFramework.PanelManager
        Seen = {}
        function note(name) return function(...) Seen[#Seen + 1] = table.concat({ name, ... }, ' ') end end
        function TakeSeen() local seen = table.concat(Seen, ', ') Seen = {} return seen end
        BagPanel = { OnStart = function(id) pid = id end }
        """;

    private readonly LuaManagerFixture _fixture = new();
    private readonly SceneObject _panel;

    public PanelManagerTests()
    {
        _fixture.Manager.LoadLuaContent(Script, "facade");
        _panel = RectTransform.New("BagPanel").Owner;
        _panel.AddComponent<LuaBehaviour>();
        // One frame is enough for OnStart to run. The script has to be loaded by then, or pid
        // would stay nil.
        Pass(0.1);
    }

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void WidgetsAreFoundOnceAndReachedByPanelAndPart()
    {
        Add<Label>("Title", _panel);
        // Holds a second label called Title, so the name alone can't tell the two apart.
        var row = RectTransform.New("Row", _panel.Transform).Owner;
        Add<Label>("Title", row);

        // Asking again gives the same handle. The label inside the part also gets 20000, because
        // each part counts on its own, so a nested widget is known only by part and handle
        // together. Both a widget of another kind and an unknown name answer -1.
        Assert.Equal("20000 20000 0 20000 -1 -1", Run("""
            local part = PM.GetPanelComponent(pid, 14, 'Row')
            title, inner = PM.GetPanelComponent(pid, 2, 'Title'), PM.GetPanelComponent(pid, part, 2, 'Title')
            local again = PM.GetPanelComponent(pid, 2, 'Title')
            return table.concat({ title, again, part, inner, PM.GetPanelComponent(pid, 3, 'Title'), PM.GetPanelComponent(pid, 2, 'Nobody') }, ' ')
            """));
        // No part has the handle 5, so the last call has to change nothing; the inner label keeps
        // 'row'.
        Run("PM.SetTextValue(pid, title, 'bag') PM.SetTextValue(pid, 0, inner, 'row') PM.SetTextValue(pid, 5, inner, 'lost')");
        Assert.Equal(("bag", "row"), (TextOf("Title"), TextOf("Row/Title")));
        // An unknown panel and an unknown handle both answer empty text instead of an error.
        Assert.Equal("bag, row, , ", Run("""
            return table.concat({ PM.GetTextValue(pid, title), PM.GetTextValue(pid, 0, inner), PM.GetTextValue(-1, title), PM.GetTextValue(pid, 30000) }, ', ')
            """));

        // The last argument is the switch, and a 2 there hides the label.
        Run("PM.SetActive(pid, title, 2, 2)");
        Assert.False(Find("Title").ActiveSelf);
        Assert.Equal("0 1", Run("return PM.ActiveSelf(pid, title, 2) .. ' ' .. PM.ActiveSelf(pid, 0, inner, 2)"));
    }

    [Theory]
    [InlineData("PM.SetButtonValue(pid, 1, 2, 3, 4)", "invalid arguments to method: LuaFramework.PanelManager.SetButtonValue")]
    [InlineData("PM.SetButtonValue(pid, 1, {})", "invalid arguments to method: LuaFramework.PanelManager.SetButtonValue")]
    [InlineData("PM.DoTween(1)", "invalid arguments to method: LuaFramework.PanelManager.DoTween")]
    [InlineData("PM.FocusInputField(pid)", "no overload for method takes '1' arguments")]
    [InlineData("PM.New(1)", "invalid arguments to ctor method: LuaFramework.PanelManager.New")]
    [InlineData("PM.ButtonAddClick(pid, button, print) PM.ButtonAddClick(pid, button, print)", "has a script function already")]
    public void AWrongCallIsAnErrorOfTheScript(string call, string error)
    {
        Add<Button>("Ok", _panel);
        Run("button = PM.GetPanelComponent(pid, 3, 'Ok')");
        // pcall turns the error into a value that the snippet can return. If the call went
        // through, the text would be "nil" and the check would fail.
        Assert.Contains(error, Run($"local ok, reason = pcall(function() {call} end) return tostring(reason)"));
    }

    /// <summary>
    /// Indexes count from zero, so 1 picks 'tea'. There is no entry 5, so both caption and value
    /// stay as they were, even though a value of 2 lies beyond the two new options.
    /// </summary>
    [Theory]
    [InlineData(1, "tea", 1)]
    [InlineData(5, "Choose", 2)]
    public void NewOptionsChooseOneOfThemOrLeaveWhatWasChosen(int index, string caption, int value)
    {
        var dropdown = Add<Dropdown>("Drink", _panel);
        dropdown.Options = ["water", "milk", "wine"];
        dropdown.Value = 2;
        dropdown.CaptionText = Add<Label>("Caption", dropdown.Owner);
        dropdown.CaptionText!.Text = "Choose";
        Run($"PM.InitDropdownValue(pid, PM.GetPanelComponent(pid, 8, 'Drink'), {{ 'soup', 'tea' }}, {index})");
        // Hiding and showing the panel once makes sure that the outcome survives it and isn't
        // replaced by the caption of another option.
        _panel.SetActive(false);
        _panel.SetActive(true);
        Assert.Equal((caption, value, "soup tea"), (dropdown.CaptionText.Text, dropdown.Value, string.Join(' ', dropdown.Options)));
    }

    [Fact]
    public void AScriptScrollsToTheEndOfWhatItHasJustFilledIn()
    {
        var view = Add<ScrollView>("View", _panel);
        view.RectTransform.SizeDelta = new Vector2(100);
        var content = Add<VerticalLayoutGroup>("Content", view.Owner).RectTransform;
        content.Place(Vector2.UnitY, Vector2.Zero, new Vector2(100));
        content.Owner.AddComponent<ContentSizeFitter>().VerticalFit = FitMode.PreferredSize;
        view.Content = content;
        Add<LayoutElement>("Line", _panel).Preferred = new Vector2(100);
        // The position is set in the same script that adds the lines, before any frame could lay
        // them out. Scrolling to 0, the lower end, therefore has to reckon with the new height:
        // five lines of 100 make 500, less the 100 of the view leaves an offset of 400.
        Run("""
            local line, lines = PM.GetPanelComponent(pid, 13, 'Line'), PM.GetPanelComponent(pid, 13, 'View/Content')
            for i = 1, 5 do PM.GetPanelCloneGameObject(pid, line, lines) end
            PM.SetScrollRectVerticalNormalizedPosition(pid, PM.GetPanelComponent(pid, 13, 'View'), 0)
            """);
        Pass(0.2);
        Assert.Equal((500, 400), (content.Rect.Height, content.AnchoredPosition.Y));
    }

    [Fact]
    public void AJoystickWhoseFunctionsFailLeavesThePlayerItsKeys()
    {
        ExpectError("no stick");
        var input = CustomManager.GetInstance();
        Add<UIRocker>("Stick", _panel);
        Run("local function fail() error('no stick') end PM.InitUIRocker(pid, PM.GetPanelComponent(pid, 39, 'Stick'), fail, fail, fail)");
        List<string> heard = [];
        input.BindMoveStart(() => heard.Add("start"));
        input.BindMoveEnd(() => heard.Add("end"));
        // The stick's functions raise errors, yet a move made with the keys still has to reach
        // both handlers, in order.
        input.beginMove(CustomManager.ESteering.Keys);
        input.endMove(CustomManager.ESteering.Keys);
        Assert.Equal(["start", "end"], heard);
    }

    [Fact]
    public void InputFieldsAndButtonsAnswerTheScript()
    {
        var field = Add<InputField>("Name", _panel);
        var button = Add<Button>("Ok", _panel);
        Add<Label>("Caption", button.Owner);
        // The second function for the input field is added to the first, so both hear each change,
        // in the order they were added.
        Run("""
            name, ok = PM.GetPanelComponent(pid, 9, 'Name'), PM.GetPanelComponent(pid, 3, 'Ok')
            PM.OnInputValueChanged(pid, name, note 'first')
            PM.OnInputValueChanged(pid, name, note 'second')
            PM.AddInputFieldValue(pid, name, '剑')
            PM.AddInputFieldValue(pid, name, '𠮷')
            PM.SetInputType(pid, name, 3)
            PM.SetInputLimit(pid, name, -1)
            PM.SetButtonValue(pid, ok, 'Go')
            PM.ButtonAddClick(pid, ok, note 'clicked')
            """);
        Assert.Equal("first 剑, second 剑, first 剑𠮷, second 剑𠮷", Seen());
        // The length counts UTF-16 units: the first character takes one, the second lies outside
        // the basic plane and takes two.
        Assert.Equal("3", Run("return tostring(PM.GetInputLength(pid, name))"));
        // Neither 3 as a type nor -1 as a limit is kept: the field ends up with Standard and 0.
        Assert.Equal((InputType.Standard, 0), (field.InputType, field.CharacterLimit));
        Assert.Equal(("Go", ""), (TextOf("Ok/Caption"), Run("return PM.GetButtonValue(pid, ok)")));

        Run("PM.SetButtonGray(pid, ok, true)");
        // Clicked while grey, then again after the grey is gone; only the second click is noted.
        button.OnPointerClick(null);
        Run("PM.SetButtonGray(pid, ok, false)");
        button.OnPointerClick(null);
        Assert.Equal("clicked", Seen());
        Run("PM.ButtonRemoveClick(pid, ok)");
        button.OnPointerClick(null);
        Assert.Equal("", Seen());
    }

    [Fact]
    public void TweensArePlayedAndAimedAnew()
    {
        var lamp = RectTransform.New("Lamp", _panel.Transform);
        var turn = lamp.Owner.AddComponent<TweenAnimation>();
        var move = lamp.Owner.AddComponent<TweenAnimation>();
        (turn.Kind, move.Kind, move.Duration, move.Ease) = (TweenKind.LocalRotate, TweenKind.LocalMove, 1, Ease.Linear);
        // Handles follow the order in which the animations are first asked for, not the order of
        // the components: move gets 0 both times, and turn, though added first, gets 1. An empty
        // name finds nothing.
        Assert.Equal("0 0 1 -1", Run("""
            move = PM.GetDOTweenAnimation(pid, 2, 'Lamp')
            return table.concat({ move, PM.GetDOTweenAnimation(pid, 2, 'Lamp'), PM.GetDOTweenAnimation(pid, 4, 'Lamp'), PM.GetDOTweenAnimation(pid, 2, '') }, ' ')
            """));

        // Handle 1 is the rotation, which a move target must leave untouched. The Replace wraps
        // the comparison in tostring, since note can't join a boolean.
        Run("""
            PM.SetOnComplete(pid, move, function(id) note 'arrived' (id == pid) end)
            PM.SetTweenMoveEndPosition(pid, 1, 5, 5, 5)
            PM.SetTweenMoveEndPosition(pid, move, 10, 0, 0)
            """.Replace("(id == pid)", "(tostring(id == pid))"));
        Pass(0.5);
        // Setting a target doesn't start the animation, so half a second later the lamp hasn't
        // moved.
        Assert.Equal((0, Vector3.Zero), (lamp.LocalPosition.X, turn.EndValue));
        Run("PM.DOTweenAnimationPlay(pid, move)");
        Pass(1.1);
        Assert.Equal(10, lamp.LocalPosition.X);
        Assert.Equal("arrived true", Seen());

        // What a script sets at once holds against a fade of the template that still runs.
        var group = lamp.Owner.AddComponent<CanvasGroup>();
        var fade = lamp.Owner.AddComponent<TweenAnimation>();
        (fade.Kind, fade.EndAlpha) = (TweenKind.Fade, 0);
        fade.Play();
        Pass(0.2);
        Run("PM.SetCanvasGroupAlpha(pid, PM.GetPanelComponent(pid, 15, 'Lamp'), 0.25)");
        Pass(0.3);
        Assert.Equal(0.25f, group.Alpha);

        Run("PM.DoTween(0.2, note 'at', 1, note 'done')");
        Pass(0.2);
        // The tween takes 0.2 seconds, which is two frames of 0.1, so the first function hears 0.5
        // and 1 before the last one is called.
        Assert.Equal("at 0.5, at 1, done", Seen());
    }

    /// <summary>
    /// Five ways of sending the coin to the same point of the screen. The 7 passed as depth must
    /// have no effect. Path 0 works in world coordinates and path 1 in local ones, as they are
    /// registered below.
    /// </summary>
    [Theory]
    [InlineData("PM.SetTweenMoveEndScreenPosition(pid, 0, 300, 200, 7) PM.DOTweenAnimationPlay(pid, 0)")]
    [InlineData("PM.SetTweenPathDesPosition(pid, 0, 300, 200, 7) PM.DOTweenPathPlay(pid, 0, 0)")]
    [InlineData("PM.SetTweenPathDesPosition(pid, 1, 300, 200, 7) PM.DOTweenPathPlay(pid, 1, 0)")]
    [InlineData("PM.SetScreenPosition(pid, PM.GetPanelComponent(pid, 15, 'Tray/Coin'), 300, 200, 7)")]
    [InlineData("""
        local p = CallHostFromLua.GetMousePosition(pid, PM.GetPanelComponent(pid, 15, 'Tray'), 300, 200, 7)
        PM.DOPlayLocalMove(pid, PM.GetPanelComponent(pid, 15, 'Tray/Coin'), 0.1, p[1], p[2], p[3])
        """)]
    public void AnElementReachesAPointOfTheScreenAtItsOwnDepth(string call)
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Orthographic, YuloCamera.uiCamera) = (true, camera);
        // Shifted and scaled by half, so that local and world coordinates differ and mixing them
        // up would miss the point.
        var tray = RectTransform.New("Tray", _panel.Transform);
        (tray.LocalPosition, tray.LocalScale) = (new Vector3(3, 1, 40), new Vector3(0.5f));
        var coin = RectTransform.New("Coin", tray);
        coin.Place(Vector2.Zero, new Vector2(2, 1), new Vector2(1));
        var panel = _panel.GetComponent<LuaBehaviour>()!;
        // Handles follow the order of registration, so the animation is 0 and the two paths are 0
        // and 1 in a count of their own.
        panel.AddDOTweenAnimation(coin.Owner.AddComponent<TweenAnimation>());
        panel.AddDOTweenPath(coin.Owner.AddComponent<TweenPath>());
        var local = coin.Owner.AddComponent<TweenPath>();
        local.IsLocal = true;
        panel.AddDOTweenPath(local);
        Run(call);
        Pass(1.5);
        // The depth expected is the tray's 40. The small tolerance allows for rounding in the
        // conversions.
        Assert.True(Vector3.Distance(new Vector3(300, 200, 40), camera.WorldToScreen(coin.Position)) < 0.01f, $"{camera.WorldToScreen(coin.Position)}");
    }

    [Fact]
    public void TheLeastSizeOfABubbleAndTheGreyOfAPictureAreTheScripts()
    {
        var fitter = Add<YuloRectFitter>("Bubble", _panel);
        var (empty, picture) = (Add<Image>("Empty", _panel), Add<Image>("Picture", _panel));
        // Only this image gets a sprite. The one without has to stay as it is when the script asks
        // for grey.
        picture.Sprite = new Sprite(Texture2D.Clear);
        Shader.Add(File.ReadAllText(Path.Combine(ProjectFolder.Root, "sample", "content", "shader", "ui_grey.shader")));
        Run("""
            PM.SetRectFitterMinWidthAndOffset(pid, PM.GetPanelComponent(pid, 36, 'Bubble'), 20, 150)
            for _, name in ipairs { 'Empty', 'Picture' } do PM.SetImageGray(pid, PM.GetPanelComponent(pid, 1, name), true) end
            """);
        Assert.Equal((20, 150), fitter.GetMinWidthAndOffset());
        Assert.Equal((false, true), (GrayLook.IsOn(empty), GrayLook.IsOn(picture)));
    }

    [Fact]
    public void TimersKeepTheirHandlesAndLeaveThoseOfOthersAlone()
    {
        bool clientTimer = false;
        Timers.After(1, () => clientTimer = true);
        // Handles are consecutive, and a missing function gives -1 instead of a timer. With the
        // first and third cancelled, only the second is left to run.
        Assert.Equal("1 2 -1", Run("""
            local first = NetManagerToLua.ScheduleIn(1, note 'first')
            local second, third = NetManagerToLua.ScheduleIn(1, function() Seen[#Seen + 1] = 'second' end), NetManagerToLua.ScheduleIn(1, note 'third')
            NetManagerToLua.ScheduleCancel(first)
            NetManagerToLua.ScheduleCancel(third)
            return table.concat({ second - first, third - first, NetManagerToLua.ScheduleIn(1, nil) }, ' ')
            """));
        Pass(1.1);
        Assert.Equal("second", Seen());

        Timers.After(1, () => clientTimer = false);
        // Cancels the timers of scripts only: the client's timer, started just before, still has
        // to set clientTimer back to false.
        Run("NetManagerToLua.ScheduleIn(1, note 'never') NetManagerToLua.ScheduleCancelAll()");
        Assert.True(clientTimer);
        Pass(1.1);
        Assert.False(clientTimer);
        Assert.Equal("", Seen());
    }

    private static string Seen() => Util.Invoke<string>("TakeSeen")!;

    /// <summary>
    /// Each call replaces the global function Test. Locals end with the snippet, so whatever a
    /// later one needs, such as a handle, has to be a global. A snippet without a result gives
    /// empty text.
    /// </summary>
    private string Run(string script)
    {
        _fixture.Manager.LoadLuaContent($"function Test() {script} end", "test");
        return Util.Invoke<string>("Test") ?? "";
    }

    private static T Add<T>(string name, SceneObject parent) where T : Component, new() => RectTransform.New(name, parent.Transform).Owner.AddComponent<T>();

    private SceneObject Find(string path) => _panel.Transform.Find(path)!.Owner;

    private string TextOf(string path) => Find(path).GetComponent<Label>()!.Text;

    private static void Pass(double seconds)
    {
        const double FrameTime = 0.1;
        // Summing 0.1 isn't exact in binary, so half a frame of slack keeps the count right: 0.2
        // seconds give two frames and 1.1 give eleven.
        for (double passed = 0; passed < seconds - FrameTime / 2; passed += FrameTime)
            FrameLoop.RunFrame(FrameTime);
    }
}
