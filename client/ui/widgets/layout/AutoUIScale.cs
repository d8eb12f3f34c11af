using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>
/// Adapts the root canvas to the screen: the designed width always fits, and screens with a squarer shape get more height. It also makes the game
/// render at a lower resolution than the window's when the graphics settings ask for it.
/// </summary>
[UpdateOrder(-100)]
public sealed class AutoUIScale : Component
{
    private const float DesignHeight = 1080;

    /// <summary>On the screen of a foldable phone the rendered width is at least this many times the chosen height.</summary>
    private const float FoldFactor = 1.5f;

    /// <summary>Interface units per screen pixel.</summary>
    public static float s_UIScreenScale = 1;

    /// <summary>The height of the interface divided by its designed height.</summary>
    public static float s_HeightScale = 1;

    /// <summary>Screens whose aspect ratio is below this get a wider interface, with a margin at the side as for a notch.</summary>
    public static float s_QuadrateScale;
    public static int s_QuadrateWidth = 100;
    public static int s_QuadrateWidthOffset = 100;

    private static AutoUIScale? s_Instance;

    [Authored] public CanvasScaler? m_Scaler;

    /// <summary>True for the component that sets the static fields.</summary>
    [Authored] public bool m_UpdateHeightScale = true;

    private int mWidth;
    private int mHeight;
    private float mSrcResX = 1920;
    private float mSrcResY = DesignHeight;
    private bool mInited;

    /// <summary>The height to render at. Null until one is chosen; the resolution then follows the window's size.</summary>
    private int? m_TargetHeight;
    private bool m_ManualResolution;
    private bool m_ManualResDirty;

    public static AutoUIScale? instance => s_Instance.OrNull();

    /// <summary>The height of the interface in interface units.</summary>
    public static float height => instance?.m_Scaler.OrNull()?.ReferenceResolution.Y ?? DesignHeight;

    /// <summary>The real size of the window in pixels.</summary>
    public int src_screen_width { get; private set; } = 1920;

    public int src_screen_height { get; private set; } = 1080;

    /// <summary>
    /// The size of the screen in the pixels used for screen positions. A window can be smaller than the display and have another shape.
    /// </summary>
    public static (int Width, int Height) Screen => ((int)Canvases.ScreenSize.X, (int)Canvases.ScreenSize.Y);

    public static void SetAdapterScaler(float scale, int width, int offset)
    {
        if (instance is not { } scaler)
            return;
        (s_QuadrateScale, s_QuadrateWidth, s_QuadrateWidthOffset) = (scale, width, offset);
        scaler.RefreshScaler();
    }

    public void RefreshScaler()
    {
        if (!mInited || !m_Scaler.IsAlive() || mWidth <= 0 || mHeight <= 0)
            return;

        double aspect = Math.Min((double)mWidth / mHeight, (double)mSrcResX / mSrcResY);
        int width = (int)mSrcResX;
        bool isSquarish = s_QuadrateScale > aspect && !SolenAdapterSetting.isSimulator;
        if (isSquarish)
            width += s_QuadrateWidth;
        ScreenAdapterManager.GetInstance().SetQuadrateLiuHaipingOffset(isSquarish ? s_QuadrateWidthOffset : 0);

        // Rounded to three digits first; otherwise a tiny rounding error could make the result one unit higher.
        m_Scaler.ReferenceResolution = new Vector2(width, (float)Math.Ceiling(Math.Round(width / aspect, 3)));
        if (!m_UpdateHeightScale)
            return;
        s_HeightScale = m_Scaler.ReferenceResolution.Y / mSrcResY;
        s_UIScreenScale = height / mHeight;
    }

    /// <summary>Sets the height in pixels at which the game is rendered. It is limited to the window's height.</summary>
    public void SetScreenHeight(int target_height, bool check_fold)
    {
        if (target_height <= 0)
            return;
        m_TargetHeight = target_height;
        ApplyHeight(check_fold);
    }

    protected override void OnCreated()
    {
        if (m_UpdateHeightScale)
            s_Instance = this;
        ReadNativeSize();
    }

    protected override void OnStarted()
    {
        if (m_Scaler.IsAlive())
            (mSrcResX, mSrcResY) = (m_Scaler.ReferenceResolution.X, m_Scaler.ReferenceResolution.Y);
        (mWidth, mHeight) = Screen;
        if (m_UpdateHeightScale)
            Outline_Adapter.SetScreenHeight(mHeight);
        mInited = true;
        RefreshScaler();
    }

    protected override void OnUpdate()
    {
        // A changed resolution takes effect only in the next frame.
        if (m_ManualResDirty)
        {
            m_ManualResDirty = false;
            return;
        }

        bool wasManual = m_ManualResolution;
        m_ManualResolution = false;
        if (Screen == (mWidth, mHeight) || !wasManual && !m_UpdateHeightScale)
            return;

        Log.Info($"{(wasManual ? "ManualResolutionReset" : "AutoUpdateHeightScale")} width = {Screen.Width}, height = {Screen.Height}, "
            + $"mWidth = {mWidth}, mHeight = {mHeight} ---------------- frame = {Time.Frame}, hash = {GetHashCode()}");

        // The size is read again even when this component has changed it, because the player may be resizing the window at the same time.
        ReadNativeSize();
        ApplyHeight(checkFold: !wasManual);
    }

    private void ReadNativeSize() =>
        (src_screen_width, src_screen_height) = GameWindow.Current is { } window ? (window.SurfaceWidth, window.SurfaceHeight) : Screen;

    private void ApplyHeight(bool checkFold)
    {
        if (src_screen_width <= 0 || src_screen_height <= 0)
            return;

        int target = m_TargetHeight ?? src_screen_height;
        float factor = (float)target / src_screen_height;
        if (checkFold)
            factor = MathF.Max(factor, FoldFactor * target / src_screen_width);
        factor = MathF.Min(factor, 1);

        var (oldWidth, oldHeight) = (mWidth, mHeight);
        (mWidth, mHeight) = ((int)MathF.Round(src_screen_width * factor), (int)MathF.Round(src_screen_height * factor));
        Outline_Adapter.SetScreenHeight(mHeight);
        GameWindow.Current?.SetPictureSize(mWidth, mHeight);
        m_ManualResolution = m_ManualResDirty = GameWindow.Current != null;
        RefreshScaler();
        Log.Info($"SetScreenHeight Src( {src_screen_width} * {src_screen_height} ) {oldWidth} * {oldHeight} ---> {mWidth} * {mHeight}, "
            + $"s_UIScreenScale = {s_UIScreenScale}, target_height = {target} -------------- frame = {Time.Frame}, hash = {GetHashCode()}");
    }
}
