using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A label that can also show sprites inside the text, clickable links and gradients. It translates the text that scripts set into an output text for
/// the text generator, and records where sprites, links and gradients are.
/// </summary>
public partial class YuloRichText : Label, IPointerClickHandler
{
    private const int QuadCorners = 4;

    /// <summary>The colour of links, as six hexadecimal digits.</summary>
    public static string s_HrefColor = "16e249";

    /// <summary>The pointer listener on this image receives the clicks that don't hit a link.</summary>
    [Authored] public Image? m_BgImage;

    [Authored] public bool m_CheckPunctuation = true;

    /// <summary>True to centre sprites that are higher than the font on the line, so that they stand out equally above and below.</summary>
    [Authored] public bool m_SpriteCenterAlignment;

    /// <summary>When true, the label adapts its size to its text, up to the two limits. With a height limit of 0 the height doesn't change.</summary>
    [Authored] public bool m_Adaptive;
    [Authored] public float m_AdaptiveWidth;
    [Authored] public float m_AdaptiveHeight;

    private string m_OutputText = "";

    /// <summary>The output text without the line breaks that were inserted afterwards.</summary>
    private string m_UnbrokenText = "";
    private (string Source, int FontSize) m_BuiltFrom = ("", 0);
    private bool m_ChangePunctuation;
    private bool m_AdaptiveRefreshChange;
    private int m_BestFitFontSize;

    public override string Text
    {
        get => base.Text;
        set
        {
            base.Text = value;
            KeepOutputCurrent();
        }
    }

    /// <summary>The text that the text generator lays out.</summary>
    public string OutputText => ShownText;

    /// <summary>The width of the text as one line, because line breaks depend on the width that the label gets.</summary>
    public override float PreferredWidth
    {
        get
        {
            KeepOutputCurrent();
            return LayoutGenerator.GetPreferredWidth(m_UnbrokenText, GetSettings(Vector2.Zero));
        }
    }

    public override float PreferredHeight => LayoutGenerator.GetPreferredHeight(ShownText, GetSettings(new Vector2(PixelAdjustedRect.Width, 0)));

    protected override string ShownText
    {
        get
        {
            KeepOutputCurrent();
            return m_OutputText;
        }
    }

    /// <summary>
    /// The height of the label. A label that adapts its size does so only while it is visible; for a hidden one,
    /// this is the height that it will have.
    /// </summary>
    public float Height => SizesItself && !Owner.IsActive ? AdaptiveSize.Y : RectTransform.SizeDelta.Y;

    private bool SizesItself => m_Adaptive && m_AdaptiveWidth != 0;

    /// <summary>The width of the longest line.</summary>
    private float ShownWidth => LayoutGenerator.GetPreferredWidth(ShownText, GetSettings(Vector2.Zero));

    private int ShownFontSize => BestFit ? m_BestFitFontSize : FontSize;

    /// <summary>Shows another text from the next rebuild on, without changing the source text.</summary>
    public void ChangeOutputText(string text)
    {
        m_BuiltFrom = (Text, FontSize);
        m_RefilledWidth = null;
        m_OutputText = m_UnbrokenText = GetOutputText(text, calcFontSize: 0);
        if (m_spriteTagInfoList.Count > 0)
            AdaptiveShow();
    }

    public void ActiveRichText()
    {
        RichText = true;
        UpdateSpriteAsset();
        SetVerticesDirty();
    }

    public override void SetVerticesDirty()
    {
        AdaptiveShow();
        base.SetVerticesDirty();
    }

    protected override void OnStarted()
    {
        trigger = m_BgImage.OrNull()?.GetComponent<EventTriggerListener>();
        ActiveRichText();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // The sprites are drawn by another object, which may stay visible when only this component is disabled.
        m_spriteInfoList.Clear();
        DrawSprite();
    }

    protected override void OnUpdate()
    {
        if (m_ChangePunctuation)
        {
            // The line breaks have changed, so the text may need more lines than before.
            m_ChangePunctuation = false;
            AdaptiveShow();
            SetLayoutDirty();
        }
        if (m_IsDynamicSprite)
            DrawSpriteAnimation();
    }

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        if (Font == null)
            return;

        IgnoresFontRebuilds = true;
        LayOut();
        IgnoresFontRebuilds = false;

        var vertices = Generator.Vertices;
        for (int i = 0; i + QuadCorners <= vertices.Length; i += QuadCorners)
            buffer.AddQuad(vertices.Slice(i, QuadCorners));
        if (m_Adaptive && m_spriteTagInfoList.Count > 0)
            CalcTextVerts(buffer);

        CalcQuadTag(buffer);
        CalcHrefTag(buffer);
        CalcMultiGradient(buffer);
    }

    // Templates and callbacks can change the source text without calling the setter, even in labels that have never been shown.
    private void KeepOutputCurrent()
    {
        bool isBrokenForOtherRoom = !m_Adaptive && m_RefilledWidth is { } width && width != RectTransform.Rect.Width;
        if (m_BuiltFrom != (Text, FontSize) || isBrokenForOtherRoom)
            ChangeOutputText(Text);
    }

    private void AdaptiveShow()
    {
        if (!SizesItself || m_AdaptiveRefreshChange || !Owner.IsActive)
            return;

        m_AdaptiveRefreshChange = true;
        RectTransform.SizeDelta = AdaptiveSize;
        m_AdaptiveRefreshChange = false;
    }

    private Vector2 AdaptiveSize
    {
        get
        {
            float width = MathF.Min(ShownWidth, m_AdaptiveWidth);
            return new Vector2(width, m_AdaptiveHeight > 0 ? AdaptiveHeightAt(width) : RectTransform.SizeDelta.Y);
        }
    }

    private float AdaptiveHeightAt(float width) =>
        MathF.Min(m_AdaptiveHeight, LayoutGenerator.GetPreferredHeight(ShownText, GetSettings(new Vector2(width, 0))));

    /// <summary>The vertices of a range, as far as they exist: the text may have been cut off.</summary>
    private static Span<UIVertex> VerticesOf(VertexBuffer stream, int start, int end) =>
        stream.Vertices[Math.Min(start, stream.Count)..Math.Min(end, stream.Count)];
}
