/*
 * Drives widgets that shape meshes, lay out children, scale the interface, or flip and count
 * symbols, and checks the numbers they produce. xUnit makes a new instance for each test, so each
 * has its own TestClient, which Dispose ends. New puts a component on a fresh object without a
 * parent, and MeshOf rebuilds a graphic at once and returns its vertices. Tests of things that
 * take time run frames or seconds instead. Those that change the screen size put 1280 by 720 back
 * before they assert, so that a failure does not leave an odd size behind.
 */
using System.Numerics;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using ExtendUI;

namespace Tests;

/// <summary>Widgets that rewrite meshes, place other elements or cut them.</summary>
public sealed class ShapeWidgetTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// Borders keep their texture scale and the middle takes what is left. At 0.1 the bar is 10
    /// wide and ends inside the first border, at U 0.1. At 0.5 the first border takes 25 and the
    /// whole middle is pressed into the other 25, so U ends at 0.75, where the end border starts.
    /// At 0.9 the end border shows 15 of its 25.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 25, 10, 0.1f)]
    [InlineData(0.5f, 25, 50, 0.75f)]
    [InlineData(0.9f, 25, 90, 0.9f)]
    [InlineData(1f, 0, 100, 1f)]
    public void ASlicedBarCutsItsBordersAndSqueezesItsMiddle(float fill, int endBorder, float width, float lastU)
    {
        var bar = New<YuloImageEx>();
        bar.Sprite = new Sprite(new Texture2D(100, 100)) { Border = new Vector4(25, 0, endBorder, 0) };
        (bar.m_SlicedClipMode, bar.Type, bar.FillMethod, bar.FillAmount) = (true, ImageType.Filled, FillMethod.Horizontal, fill);
        var mesh = MeshOf(bar);
        // The mesh is centred on its pivot, so a bar of width 10 ends at 10 - 50 = -40.
        Assert.Equal(width - 50, mesh.Max(vertex => vertex.Position.X), 0.001);
        Assert.Equal(lastU, mesh.Max(vertex => vertex.Uv0.X), 0.001);
    }

    [Fact]
    public void AMirroredQuarterHasTheSameTexturePlaceInAllFourCorners()
    {
        var image = New<Image>();
        image.Owner.AddComponent<ImageMirror>().m_Direction = MirrorEffect.MirrorDir.Quater;
        var mesh = MeshOf(image);
        // Nine vertices make a grid of three by three; the four outermost, at 50 either way, must
        // share UV zero.
        Assert.Equal(9, mesh.Length);
        Assert.Equal(4, mesh.Count(vertex => Vector2.Abs(vertex.Position.XY()) == new Vector2(50) && vertex.Uv0 == Vector4.Zero));
    }

    /// <summary>
    /// Three children on 90 degrees stand 90 / 2 = 45 apart when the first and last sit on the
    /// ends. Centred, they stand 90 / 4 = 22.5 apart with the same gap left free at both ends.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 45)]
    [InlineData(true, 22.5f, 22.5f)]
    public void ChildrenStandOnTheArc(bool isCentred, float first, float step)
    {
        var group = New<CircleLayoutGroup>();
        (group.mode, group.radius, group.sectorAngle, group.sectorAlignCenter) = (CircleLayoutGroup.LayoutMode.Sector, 100, 90, isCentred);
        var children = Enumerable.Range(0, 3).Select(_ => RectTransform.New("child", group.Transform)).ToArray();
        LayoutRebuild.Now(group.RectTransform);
        for (int i = 0; i < children.Length; i++)
            Assert.Equal(first + i * step, Angles.ToDegrees(MathF.Atan2(children[i].LocalPosition.Y, children[i].LocalPosition.X)), 0.01);
    }

    /// <summary>
    /// The width stays 1280 and the height follows the window: 800 by 600 gives 1280 * 600 / 800 =
    /// 960. A window wider than 16 to 9 would give less than 720, as 2400 by 600 would give 320,
    /// and there the height stays 720.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1280, 720)]
    [InlineData(2400, 600, 1280, 720)]
    [InlineData(800, 600, 1280, 960)]
    [InlineData(600, 900, 1280, 1920)]
    [InlineData(300, 900, 1280, 3840)]
    public void TheWidthOfTheInterfaceFitsAWindowOfAnyShape(int width, int height, float shownWidth, float shownHeight)
    {
        SetScreen(1280, 720);
        var scaler = New<CanvasScaler>();
        scaler.Owner.AddComponent<AutoUIScale>().m_Scaler = scaler;
        // This frame runs at the design size, so the next one meets a real change of shape.
        FrameLoop.RunFrame(0.01);
        SetScreen(width, height);
        FrameLoop.RunFrame(0.01);
        var shown = scaler.ReferenceResolution;
        SetScreen(1280, 720);
        Canvases.FollowScreen();
        Assert.Equal(new Vector2(shownWidth, shownHeight), shown);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    public void ATipStandsBesideThePointerAndInsideTheWindow(int width, int height)
    {
        var scaler = New<CanvasScaler>();
        scaler.Owner.Name = "Canvas1";
        scaler.Owner.AddComponent<Canvas>();
        scaler.ReferenceResolution = new Vector2(1920, 1080);
        SetScreen(width, height);
        Input.FeedMouseMove(new Vector2(width * 0.8f, height * 0.5f));
        Input.NextFrame();
        FrameLoop.RunFrame(0.01);
        float[]? tip = CallHostFromLua.GetMousePosition();
        SetScreen(1280, 720);
        // Both windows give the same place because it is in units of the 1920 by 1080 reference,
        // not in pixels. The pointer is 0.3 * 1920 = 576 right of the middle, and the tip lies
        // 174.5 further right and 98.2 lower.
        Assert.Equal([750.5f, -98.2f], tip!.Select(static place => MathF.Round(place, 1)));
    }

    private static void SetScreen(int width, int height)
    {
        // Tests that draw leave their window to later ones, and the interface follows that.
        if (GameWindow.Current is { } window)
            GameThread.Run(() => window.Resize(width, height));
        // This is set even without a window, so the tests also work where nothing is drawn.
        Canvases.ScreenSize = new Vector2(width, height);
    }

    [Fact]
    public void TheHoleTellsEachChangeOfItsTargetOnce()
    {
        var hole = New<DynamicSoftRectClip>();
        (hole.m_TargetObj, hole.m_CheckTargetShowRadius) = (RectTransform.New("target", hole.Transform), 20);
        List<bool> told = [];
        hole.SetShowTargetEvent(told.Add);
        // The border lies between 79 and 81. Only 79 (found) and 81 (lost) change the state; 90,
        // 10 and 200 repeat it and tell nothing.
        foreach (float x in new[] { 90, 79, 10, 81, 200 })
            hole.CheckShowTarget(x, 0);
        Assert.Equal([true, false], told);

        // A riddle that was left with its target found begins anew.
        hole.CheckShowTarget(0, 0);
        // Switching off forgets the found state without telling it, which is why two trues follow
        // each other in the list below.
        hole.Owner.SetActive(false);
        hole.Owner.SetActive(true);
        hole.CheckShowTarget(10, 0);
        Assert.Equal([true, false, true, true], told);
    }

    [Fact]
    public void FlapsGoForwardRoundTheEndAndAForcedSymbolStopsThem()
    {
        var flap = RectTransform.New("flap").Owner;
        // The object sleeps until its symbols and card are set, so the component does not wake
        // without them.
        flap.SetActive(false);
        var place = flap.AddComponent<FlipBase>();
        (place.contentText, place.cardTemplate) = (["0", "1", "2", "3"], RectTransform.New("card").Owner);
        // From "3" the way to "1" leads over the end of the list: 3, 0, 1. Both calls come while
        // the object is inactive and must still take effect once it wakes.
        place.ForceToCountText("3");
        place.ChangeToCountText("1", isFastSpeed: true);
        flap.SetActive(true);
        Frames.RunSeconds(2);
        Assert.Equal(("1", "Countdown_1"), (place.GetCurrentText(), flap.Transform.GetChild(3).Name));

        // The forced symbol comes while the flip to "0" is under way, and two seconds later that
        // flip must not have gone on.
        place.ChangeToCountText("0", isFastSpeed: false);
        place.ForceToCountText("1");
        Frames.RunSeconds(2);
        Assert.Equal(("1", "Countdown_1"), (place.GetCurrentText(), flap.Transform.GetChild(3).Name));

        var copy = flap.Copy();
        copy.GetComponent<FlipBase>()!.ForceToCountText("2");
        // Four children show that the copy uses the cards it was copied with and does not add a
        // second set.
        Assert.Equal((4, "Countdown_2"), (copy.Transform.ChildCount, copy.Transform.GetChild(3).Name));
    }

    [Fact]
    public void ACountDownGoesOnWhileItIsHidden()
    {
        var round = New<UIFlipCountdown>();
        FlipBase Place()
        {
            var owner = RectTransform.New("place", round.Transform).Owner;
            owner.SetActive(false);
            var place = owner.AddComponent<FlipBase>();
            (place.contentText, place.cardTemplate) = (["9", "8", "7", "6", "5", "4", "3", "2", "1", "0"], RectTransform.New("card").Owner);
            place.flipNormalSpeed = 2000;
            owner.SetActive(true);
            return place;
        }

        (round.minuteLow, round.secondHigh, round.secondLow) = (Place(), Place(), Place());
        round.ResetTimer(100);
        Frames.RunSeconds(2);
        round.Owner.SetActive(false);
        Frames.RunSeconds(30);
        round.Owner.SetActive(true);
        Frames.RunSeconds(2.5);
        // Of 100 seconds 2 + 30 + 2.5 = 34.5 are gone, and the 65.5 left show as 1:06. Without the
        // hidden 30 seconds it would be 1:36.
        Assert.Equal("106", round.minuteLow.GetCurrentText() + round.secondHigh.GetCurrentText() + round.secondLow.GetCurrentText());
    }

    private static T New<T>() where T : Component, new() => RectTransform.New("widget").Owner.AddComponent<T>();

    private static UIVertex[] MeshOf(Graphic graphic)
    {
        graphic.Owner.AddComponent<Canvas>().Mode = CanvasMode.World;
        // The probe is added after the effects under test, so it sees the mesh they leave behind.
        var probe = graphic.Owner.AddComponent<MeshProbe>();
        Canvases.Rebuild();
        return probe.Seen;
    }

    private sealed class MeshProbe : MeshEffect
    {
        public UIVertex[] Seen { get; private set; } = [];

        /// <summary>
        /// The vertices are copied out, so they can be read after the rebuild is over.
        /// </summary>
        public override void ModifyMesh(VertexBuffer buffer) => Seen = buffer.Vertices.ToArray();
    }
}
