using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A label that also shows sprites in the line, links and spans of several colours. From the text that scripts set it builds an
/// output text for the generator, and records at which glyphs its own markups fall.
/// </summary>
public partial class YuloRichText : Label, IPointerClickHandler
{
    private const int QuadCorners = 4;

    /// <summary>Six hexadecimal digits.</summary>
    public static string s_HrefColor = "16e249";

    /// <summary>Its pointer listener gets the clicks that miss every link.</summary>
    [Authored] public Image? m_BgImage;

    [Authored] public bool m_CheckPunctuation = true;

    /// <summary>Sprites that are taller than the font stand out above and below alike.</summary>
    [Authored] public bool m_SpriteCenterAlignment;

    /// <summary>The label sizes itself to its text, up to the two limits. A height of 0 is left alone.</summary>
    [Authored] public bool m_Adaptive;
    [Authored] public float m_AdaptiveWidth;
    [Authored] public float m_AdaptiveHeight;

    private string m_OutputText = "";

    /// <summary>The output text without the line feeds that were put into it since.</summary>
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

    /// <summary>What the generator lays out.</summary>
    public string OutputText => ShownText;

    /// <summary>As one line: its breaks depend on the room that it gets.</summary>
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

    /// <summary>Of its rectangle. One that sizes itself does so only while it is shown; hidden, it tells the height that it will have.</summary>
    public float Height => SizesItself && !Owner.IsActive ? AdaptiveSize.Y : RectTransform.SizeDelta.Y;

    private bool SizesItself => m_Adaptive && m_AdaptiveWidth != 0;

    /// <summary>The width of the longest line.</summary>
    private float ShownWidth => LayoutGenerator.GetPreferredWidth(ShownText, GetSettings(Vector2.Zero));

    private int ShownFontSize => BestFit ? m_BestFitFontSize : FontSize;

    /// <summary>Shows another text with the next rebuild, while the source text stays.</summary>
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

        // Another object draws them, which may stay when the label alone is switched off.
        m_spriteInfoList.Clear();
        DrawSprite();
    }

    protected override void OnUpdate()
    {
        if (m_ChangePunctuation)
        {
            // The line breaks have moved, and the text may need another line.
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

    // Templates and hooks change the source without the setter, also on labels that have never been shown.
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

    /// <summary>The vertices of a span, as far as the text had room for them.</summary>
    private static Span<UIVertex> VerticesOf(VertexBuffer stream, int start, int end) =>
        stream.Vertices[Math.Min(start, stream.Count)..Math.Min(end, stream.Count)];
}
