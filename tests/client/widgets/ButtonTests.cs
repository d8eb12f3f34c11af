/*
 * Tries buttons and touch listeners over simulated time. Some tests call the pointer methods of a
 * component directly on a button without a canvas; others build a page with NewPage and Element
 * and feed mouse input, so that the raycaster decides what is hit. In both, nothing moves on until
 * Pass runs frames, which is why feeding input and passing time alternate. Frame loop, input and
 * screen size are static and shared, so the loop is reset before and after a test.
 */
using System.Numerics;
using Client.Core;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Tests;

/// <summary>Buttons that do more than be clicked, with the frames between press and release.</summary>
public sealed class ButtonTests : IDisposable
{
    public ButtonTests() => FrameLoop.Reset();

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// A tap of 0.05 s is too short to count as holding, but its release is still told. Holding for
    /// 2 s tells the press once, not again and again.
    /// </summary>
    [Theory]
    [InlineData(0.05, "release")]
    [InlineData(2, "press release")]
    public void AButtonToHoldTellsOnceThatItIsHeld(double seconds, string heard)
    {
        var button = NewButton().AddComponent<YuloRepeatButton>();
        List<string> log = [];
        button.onPress.Add(() => log.Add("press"));
        button.onRelease.Add(() => log.Add("release"));
        button.OnPointerDown(null);
        Pass(seconds);
        button.OnPointerUp(null);
        Assert.Equal(heard, string.Join(' ', log));
    }

    [Fact]
    public void AButtonThatGoesAwayUnderTheFingerIsReleased()
    {
        var owner = NewButton();
        var button = owner.AddComponent<YuloRepeatButton>();
        var glow = owner.AddComponent<YuloButtonEx>();
        glow.m_PressShowObj = RectTransform.New("glow", owner.Transform).Owner;
        List<string> log = [];
        button.onPress.Add(() => log.Add("press"));
        button.onRelease.Add(() => log.Add("release"));
        // The second round shows that going away has reset the button, so that it can be pressed
        // anew.
        for (int i = 0; i < 2; i++)
        {
            button.OnPointerDown(null);
            glow.OnPointerDown(null);
            Pass(1);
            // Hiding the button has to bring the release. The OnPointerUp that follows must not
            // add another, or the log would hold three entries a round.
            owner.SetActive(false);
            owner.SetActive(true);
            Pass(1);
            button.OnPointerUp(null);
        }
        Assert.Equal("press release press release", string.Join(' ', log));
        // The glow never gets an OnPointerUp here, so it can have gone out only because its button
        // was hidden.
        Assert.False(glow.m_PressShowObj.ActiveSelf);
    }

    [Fact]
    public void WhatAPressedButtonHasLiftedGoesAwayWithIt()
    {
        var button = NewButton().AddComponent<ButtonScaleForClick>();
        button.m_child = RectTransform.New("caption", button.Transform).Owner;
        RectTransform.New("red point", button.Transform);
        // Pressing takes the caption out of the button, so hiding the button would leave it behind
        // on the screen.
        button.OnPointerDown();
        Assert.NotSame(button.Transform, button.m_child.Transform.Parent);
        button.Owner.SetActive(false);
        Assert.Same(button.Transform, button.m_child.Transform.Parent);
        // The caption has to return to its old place before the red point, not to the end of the
        // children.
        Assert.Equal(["caption", "red point"], Enumerable.Range(0, 2).Select(i => button.Transform.GetChild(i).Owner.Name));
    }

    [Fact]
    public void ALockedButtonCountsDownInItsCaption()
    {
        var (button, caption) = NewLockingButton();
        caption.Text = "Send";
        int clicks = 0;
        button.Clicked.Add(() => clicks++);

        button.OnPointerClick(null);
        // No frame lies between the two clicks, so the lock has to hold from within the first one.
        button.OnPointerClick(null);
        Pass(1);
        // The countdown is added to the text found at the click, "Send", not to the "Template" the
        // caption had when the button was built.
        Assert.Equal(("Send(4)", false, 1), (caption.Text, button.IsInteractable, clicks));
        Pass(4.1);
        Assert.Equal(("Send", true), (caption.Text, button.IsInteractable));
    }

    [Fact]
    public void WhatAScriptMakesOfAButtonOutlastsItsLock()
    {
        var (button, caption) = NewLockingButton();
        button.OnPointerClick(null);
        Pass(1);
        (button.Interactable, button.Image!.RaycastTarget, caption.Text) = (false, false, "Claimed");
        // The script has changed the button in the middle of the countdown. The lock has to take
        // over the new text and, when it ends, must not put back the values from before the click.
        Pass(1);
        Assert.Equal("Claimed(3)", caption.Text);
        Pass(4);
        Assert.Equal(("Claimed", false, false), (caption.Text, button.IsInteractable, button.Image.RaycastTarget));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APressedButtonGoesThroughItsScalesAndComesToRest(bool isSwitchedOffWhileHeld)
    {
        var owner = NewButton();
        // A scale other than 1 shows that the animation works relative to the button's own scale
        // and ends there.
        owner.Transform.LocalScale = new Vector3(2);
        var listener = EventTriggerListener.Get(owner);
        DelegateUtils.InitAllDevelopDelegates();
        var scaling = owner.AddComponent<ButtonScaleForClick>();
        scaling.m_child = RectTransform.New("still", owner.Transform).Owner;
        Assert.Equal(2, owner.Transform.LocalScale.X);
        listener.OnPointerDown(null);
        // The button has no parent, so the child lifted out of it has none either while the button
        // is held.
        Assert.Null(scaling.m_child.Transform.Parent);
        Pass(1);
        if (isSwitchedOffWhileHeld)
            scaling.IsInvaild = true;
        else
            listener.OnPointerUp(null);
        Pass(1);
        Assert.Same(owner.Transform, scaling.m_child.Transform.Parent);

        listener.OnPointerClick(new PointerEvent());
        // Hidden before a frame of the click's animation has run, the button must still end at its
        // own scale and not stay at one in between.
        owner.SetActive(false);
        Pass(1);
        Assert.Equal(new Vector3(2), owner.Transform.LocalScale);
    }

    /// <summary>
    /// A sheet consists of two images, its own and the picture in it, both under the finger. Even
    /// so each sheet is told once, and the button below gets one click whether one or three sheets
    /// pass it on.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AClickThatPassesThroughCountsOnceBelow(int sheets)
    {
        var root = NewPage();
        var below = Element(root, "below").AddComponent<Button>();
        below.Owner.Layer = LayerUtils.UILayer;
        int clicks = 0;
        below.Clicked.Add(() => clicks++);
        int passed = 0;
        for (int i = 0; i < sheets; i++)
        {
            var above = Element(root, "above");
            above.Layer = Element((RectTransform)above.Transform, "picture").Layer = LayerUtils.UILayer;
            PastEvent.Get(above).onClick.Add(() => passed++);
        }

        Click(new Vector2(50, 50));
        Assert.Equal((sheets, 1), (passed, clicks));
    }

    [Fact]
    public void ASheetBelowTheTutorialsCopyOfItIsClickedOnce()
    {
        var root = NewPage();
        var (sheet, copy) = (Element(root, "sheet"), Element(root, "copy"));
        copy.Layer = Element((RectTransform)copy.Transform, "picture").Layer = LayerUtils.UILayer;
        // The click can reach the sheet in two ways, forwarded by the copy and passed through to
        // what lies below. Together they must count once.
        copy.AddComponent<EventForward>().Target = sheet;
        int passed = 0;
        PastEvent.Get(sheet).onClick.Add(() => passed++);
        Click(new Vector2(50, 50));
        Assert.Equal(1, passed);
    }

    [Theory]
    [InlineData(30, "begin drag drag end")]
    [InlineData(0, "long")]
    public void TouchesThatTheTutorialPassesOnEndOnTheElementAlsoWhenItsCopyIsGone(float slide, string heard)
    {
        var root = NewPage();
        var element = EventTriggerListener.Get(Element(root, "element"));
        var copy = Element(root, "copy");
        copy.AddComponent<EventForward>().Target = element.Owner;
        List<string> log = [];
        element.onBeginDrag.Add(_ => log.Add("begin"));
        element.onDrag.Add(_ => log.Add("drag"));
        element.onEndDrag.Add(_ => log.Add("end"));
        element.onLongPress.Add(() => log.Add("long"));
        // The copy that receives the touch is destroyed while the finger is down, so the rest of
        // the touch has to find the element without it.
        element.onGuideDragClick = element.onGuidePressClick = _ => copy.Destroy();

        Pass(0.04);
        Input.FeedMouseButton(0, true, new Vector2(20, 50));
        // A slide goes on after two frames, from 20 over 50 to 80, which stays within the element.
        // Without one the finger rests for 1.1 s, enough for a long press.
        Pass(slide > 0 ? 0.04 : 1.1);
        Input.FeedMouseMove(new Vector2(20 + slide, 50));
        Pass(0.04);
        Input.FeedMouseMove(new Vector2(20 + slide * 2, 50));
        Pass(0.04);
        Input.FeedMouseButton(0, false, new Vector2(20 + slide * 2, 50));
        Pass(0.04);
        // Added after the release, so that it hears nothing of the hold itself, but would if the
        // element still believed it was pressed.
        element.onLongPressRepeated.Add(() => log.Add("still pressed"));
        Pass(2);
        Assert.Equal(heard, string.Join(' ', log));
    }

    /// <summary>
    /// Hiding and showing within one frame keeps the long press alive. Five hidden frames end it,
    /// and so does a move by 300, which takes the element away from the finger. The button's own
    /// pressed state outlasts all three cases.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "long")]
    [InlineData(0.1, 0, "")]
    [InlineData(0, 300, "")]
    public void APressOutlastsHidingWhereTheFingerIs(double hiddenSeconds, float moved, string heard)
    {
        var element = Element(NewPage(), "element");
        var button = element.AddComponent<Button>();
        List<string> log = [];
        EventTriggerListener.Get(element).onLongPress.Add(() => log.Add("long"));
        Pass(0.04);
        Input.FeedMouseButton(0, true, new Vector2(50, 50));
        // Short enough that the long press is still to come when the element is hidden.
        Pass(0.5);
        button.RectTransform.AnchoredPosition += new Vector2(moved, 0);
        Pass(0.04);
        element.SetActive(false);
        Pass(hiddenSeconds);
        element.SetActive(true);
        Assert.Equal(ControlState.Pressed, button.State);
        Pass(2);
        Input.FeedMouseButton(0, false, new Vector2(50, 50));
        Pass(0.04);
        // The finger ends at 50, 50: still over an element that stayed, but outside one that has
        // moved.
        Assert.Equal(moved > 0 ? ControlState.Normal : ControlState.Highlighted, button.State);
        Assert.Equal(heard, string.Join(' ', log));
    }

    [Theory]
    [InlineData("up")]
    [InlineData("click")]
    public void AButtonWhoseReleaseFillsItsListAgainIsHeldNoMore(string when)
    {
        var element = Element(NewPage(), "element");
        var glow = element.AddComponent<YuloButtonEx>();
        glow.m_PressShowObj = RectTransform.New("glow", element.Transform).Owner;
        var button = element.AddComponent<Button>();
        // The handler hides and shows the element in the middle of the release, so the other
        // components are switched off and on before the release is over. None of them may return
        // to being pressed.
        var listener = EventTriggerListener.Get(element);
        (when == "up" ? listener.onUp : listener.onClick).Add(() =>
        {
            element.SetActive(false);
            element.SetActive(true);
        });
        Click(new Vector2(50, 50));
        Assert.Equal((ControlState.Highlighted, false), (button.State, glow.m_PressShowObj.ActiveSelf));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReleaseThatEndsADragIsNoClick(bool isHiddenForAMoment)
    {
        var element = Element(NewPage(), "element");
        var listener = EventTriggerListener.Get(element);
        listener.SetLockClick(true);
        int clicks = 0;
        listener.onClick.Add(() => clicks++);
        Pass(0.04);
        Input.FeedMouseButton(0, true, new Vector2(20, 50));
        Pass(0.04);
        Input.FeedMouseMove(new Vector2(60, 50));
        Pass(0.04);
        // In the first case this changes nothing. In the second the element is gone and back
        // before a frame runs, and the drag must not be forgotten, or the release over the same
        // element would pass for a click.
        element.SetActive(!isHiddenForAMoment);
        element.SetActive(true);
        Input.FeedMouseButton(0, false, new Vector2(60, 50));
        Pass(0.04);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void AStateWithAPictureShowsItUntintedAndTheOthersAreTinted()
    {
        var owner = NewButton();
        var image = owner.AddComponent<Image>();
        var lit = new Sprite(Texture2D.White, "lit");
        var button = owner.AddComponent<Button>();
        button.Sprites = new ControlSprites { Highlighted = lit };
        button.Transition = ControlTransition.SwapSprite;

        button.OnPointerEnter(null);
        Pass(0.5);
        Assert.Equal((lit, Color.White), (image.ShownSprite, image.Renderer.Color));
        button.Interactable = false;
        Pass(0.5);
        // There is no picture for the disabled state, so the swapped one goes and the tint takes
        // its place.
        Assert.Equal((null, button.Colors.Disabled), (image.ShownSprite, image.Renderer.Color));
    }

    private static RectTransform NewPage()
    {
        LayerNames.Define();
        // Fixed, so that the positions the tests feed in fall on the same elements whatever the
        // real screen is.
        Canvases.ScreenSize = new Vector2(1000, 500);
        var root = RectTransform.New("root");
        root.Owner.AddComponent<Canvas>();
        root.Owner.AddComponent<GraphicRaycaster>();
        return root;
    }

    /// <summary>
    /// Press and release get two frames each, so that they are handled as separate events and not
    /// within one frame.
    /// </summary>
    private static void Click(Vector2 place)
    {
        Pass(0.04);
        Input.FeedMouseButton(0, true, place);
        Pass(0.04);
        Input.FeedMouseButton(0, false, place);
        Pass(0.04);
        Canvases.FollowScreen();
    }

    /// <summary>
    /// Elements share the same square of 100 at the root's corner, so one added later covers those
    /// before it. The image gives the raycaster something to hit.
    /// </summary>
    private static SceneObject Element(RectTransform root, string name)
    {
        var rect = RectTransform.New(name, root);
        rect.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(100));
        rect.Owner.AddComponent<Image>();
        return rect.Owner;
    }

    private static (Button Button, Label Caption) NewLockingButton()
    {
        var owner = NewButton();
        // Inactive while it is put together, so that the lock finds its caption already set when
        // it is switched on.
        owner.SetActive(false);
        owner.AddComponent<Image>();
        var button = owner.AddComponent<Button>();
        var caption = RectTransform.New("caption", owner.Transform).Owner.AddComponent<Label>();
        caption.Text = "Template";
        owner.AddComponent<YuloButtonFobid>().m_Text = caption;
        owner.SetActive(true);
        return (button, caption);
    }

    private static SceneObject NewButton() => RectTransform.New("button").Owner;

    private static void Pass(double seconds)
    {
        const double FrameTime = 0.02;
        // Half a frame is taken off so that rounding errors in the sum cannot add a frame: 0.04
        // gives two frames, 1 gives fifty and 0 gives none.
        for (double passed = 0; passed < seconds - FrameTime / 2; passed += FrameTime)
        {
            Input.NextFrame();
            FrameLoop.RunFrame(FrameTime);
        }
    }
}
