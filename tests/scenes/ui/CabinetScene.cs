/*
 * Runs a panel named CabinetPanel, opened through a script, from login to a final picture, and
 * checks how its widgets load, react and lay themselves out. Steps sets the order: the late parts
 * are waited for first, then the pointer is used, and then the picture "all" is taken.
 * CheckLayouts must follow that picture, because it reads pixels from it and expects the hole to
 * lie where the pointer left it. Script code and C# work on the same panel, and the script's table
 * CabinetPanel.heard is asserted once the pointer steps and the replayed effects are done.
 */
using System.Collections;
using System.Numerics;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Watched.UI;

/// <summary>The rarer widgets: texts that fit, an emoji, a hole that uncovers, a money bar, a floating button, and a smaller picture.</summary>
public sealed class CabinetScene : ClientScene
{
    private readonly MisbehavingServer _web = new();

    public override void TidyUp()
    {
        _web.Dispose();
        base.TidyUp();
    }

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        Script("require 'UI/CabinetPanel'  LuaFramework.PanelManager.ShowPanel('CabinetPanel', 1)");
        yield return WaitFor("CabinetPanel/Page");
        yield return Load();
        yield return UseThePointer();
        yield return Watch.Picture("all");
        CheckLayouts();
        yield return PlayAgain();
        // The text after each condition is what a failed assert reports. Purse, emoji and round
        // need only be neither nil nor false, while pouch must be exactly 1.
        Script("local heard = CabinetPanel.heard  assert(heard.purse, 'purse')  assert(heard.pouch == 1, 'pouch')  assert(heard.emoji, 'emoji')  assert(heard.round, 'round')");
        yield return DrawWithFewerPixels();
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler: a wrong path still gives null and fails where
    /// the result is used.
    /// </summary>
    private static SceneObject Part(string path) => Find("CabinetPanel/Page/" + path)!;

    private static T Widget<T>(string path) where T : class => Part(path).GetComponent<T>()!;

    private IEnumerator Load()
    {
        var portrait = new Picture(8, 8);
        Array.Fill(portrait.Pixels, new Color32(60, 160, 90));
        // The file is in place before SetUrl is called, so the request can find it.
        _web.Files["portrait"] = Task.FromResult(portrait.EncodePng());
        Widget<UIWebRawImage>("Purse/Portrait").SetUrl($"{_web.Address}/portrait");
        Widget<FlipSentence>("Flaps").SetText("go");

        yield return Watch.Require(() => Widget<RawImage>("Purse/Portrait").Enabled, "the portrait should come");
        yield return Watch.Require(() => Part("Purse/Money").Transform.ChildCount == 1, "the money bar should come");
        // The lookup is repeated on each try and allows for null, because the count-down's own
        // panel may not be there yet.
        yield return Watch.Require(() => Find("CabinetPanel/Page/Purse/Round/UICountDownPanel/Seconds")?.GetComponent<Label>()!.Text == "10", "the count-down should come");
        yield return Watch.Require(() => Widget<UIEmojiController>("Texts/Emoji").IsEmojiLoadComplete(), "the emoji should come");
        yield return Watch.Until(() => Widget<Typewriter>("Texts/Typed").isFinished, "the typing should end");
        // The word was set as "go" but the flap is compared with "O", so the flaps show capitals.
        yield return Watch.Until(() => Widget<FlipBase>("Flaps/Second").GetCurrentText() == "O", "the flaps should spell the word");
    }

    private IEnumerator UseThePointer()
    {
        // This leaves the hole near the pouch, where CheckLayouts later probes the picture.
        yield return Watch.Drag(PlaceOf(Part("Search/Window")) - new Vector2(90, 0), PlaceOf(Part("Search/Window/Pouch")));

        var shelf = PlaceOf(Part("Shelf")) + new Vector2(30, -10);
        yield return Watch.Drag(shelf, shelf + new Vector2(0, 90));
        Watch.Check(Widget<UIWarpContent>("Shelf/View").GetCurMovePos() > 50, "a drag on a slot should scroll the shelf");

        // The pointer must rest on the ring before the wheel turns, hence the two frames between
        // them.
        Input.FeedMouseMove(PlaceOf(Part("Ring/Beads")));
        yield return Watch.Frames(2);
        Input.FeedWheel(new Vector2(0, 3));
        yield return Watch.Until(() => Part("Ring/Beads").Transform.LocalScale.X > 1, "the wheel should zoom the ring");

        var shortcut = Find("CabinetPanel/Shortcut")!;
        yield return Watch.Drag(PlaceOf(shortcut), PlaceOf(shortcut) + new Vector2(400, 0));
        // The drag covers only 400; the rest of the way to 1252 is the shortcut's own glide, so
        // this waits instead of checking at once.
        yield return Watch.Until(() => MathF.Abs(PlaceOf(shortcut).X - 1252) < 0.5f, "the shortcut should glide to the right edge");

        Script("CabinetPanel.Unroll()");
        yield return Watch.Frames(3);
        // Three frames after Unroll the clip is under way, and the press lands 100 below the
        // scroll's own place.
        yield return Watch.Press(PlaceOf(Part("Scroll")) - new Vector2(0, 100));
        yield return Watch.Until(() => !Widget<ClipPlayer>("Scroll").IsPlaying, "a click anywhere should end the unrolling");
        // Together with the stopped clip, a full width shows that the click finished the unrolling
        // and did not freeze it halfway.
        Watch.Check(Part("Scroll").Transform.LocalScale.X > 0.99f, "the scroll should lie open");
    }

    private void CheckLayouts()
    {
        var fitted = Widget<YuloRichText>("Texts/Fitted");
        // A small sprite shows that the line shrank, and equal character counts show that nothing
        // was cut off to make it fit.
        Watch.Check(fitted.Sprites[0].size.Y < 30 && fitted.Generator.VisibleCharacterCount == fitted.OutputText.Length, "the line should shrink to fit");
        var speech = Widget<RectTransform>("Texts/Speech").Rect.Size;
        var margin = Widget<RectTransform>("Texts/Bubble").Rect.Size - speech;
        // The margin is bubble size less speech size: a speech of 150 by 20 needs a bubble of 170
        // by 32.
        Watch.Check(speech.X is > 100 and < 200 && Vector2.Distance(margin, new Vector2(20, 12)) < 0.1f, "the bubble should lie around its speech");
        Watch.Check(Widget<UIWarpContent>("Shelf/View").maxPerLine == 4, "four slots should fit a line of the shelf");

        var (picture, pouch) = (Watch.Pictures["all"], PlaceOf(Part("Search/Window/Pouch")));
        // Screen places count up from the bottom and picture rows down from the top, so y is
        // turned over: in a picture 720 high, y 200 is row 520.
        bool IsUncovered(int left) => picture[(int)pouch.X - left, picture.Height - (int)pouch.Y].R > 150;
        Watch.Check(IsUncovered(35) && !IsUncovered(150), "the ground should show in the hole, and only there");

        var (mask, middle) = (Widget<AlphaImageClickMask>("Pictures/Round"), PlaceOf(Part("Pictures/Round")));
        Watch.Check(mask.IsRaycastLocationValid(middle, YuloCamera.uiCamera), "the bead should take a click on its middle");
        Watch.Check(!mask.IsRaycastLocationValid(middle + new Vector2(48), YuloCamera.uiCamera), "and none on its clear corner");
    }

    private IEnumerator PlayAgain()
    {
        // No particle system counts as no sparks, so 0 means either not started or already over.
        // That is why each play waits for more than 0 before it waits for 0.
        int Sparks() => Part("Spark").GetComponentInChildren<ParticleSystem>()?.ParticleCount ?? 0;

        bool isLoaded = false;
        var spark = Widget<UIFxController>("Spark");
        (spark.m_FxName, spark.OnLoadCompleteEvent) = ("ui_click", () => isLoaded = true);
        // The handler is set before this call, so the end of the loading can't be missed even if
        // it comes at once.
        spark.PreloadFx();
        yield return Watch.Until(() => isLoaded, "the effect should be loaded ahead of its use");
        Watch.Check(Part("Spark").GetComponentInChildren<ParticleSystem>() == null, "it should not show yet");

        for (int play = 1; play <= 2; play++)
        {
            Script("CabinetPanel.Sparkle()");
            yield return Watch.Require(() => Sparks() > 0, $"play {play} of the same effect should show");
            yield return Watch.Until(() => Sparks() == 0, "the effect should end");
        }
        Script("CabinetPanel.Laugh(0.2)");
        yield return Watch.Until(() => Part("Texts/Emoji").GetComponentInChildren<UIDynamicEmoji>() == null, "a timed emoji should end");
    }

    private IEnumerator DrawWithFewerPixels()
    {
        AutoUIScale.instance!.SetScreenHeight(360, check_fold: false);
        yield return Watch.Until(() => Canvases.ScreenSize == new Vector2(640, 360), "the picture should have the chosen height");
        yield return Watch.Frames(3);
        // At scale 2 the 640 by 360 pixels span 1280 by 720 units.
        Watch.Check(AutoUIScale.s_UIScreenScale == 2, "a pixel should hold two units of the interface");
        yield return Watch.Picture("fewer-pixels");
    }
}
