using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Changes a text or a colour.</summary>
public delegate void TextHook(ref string text);

/// <summary>Shows text.</summary>
public class Label : MaskableGraphic, ILayoutElement
{
    [Authored] private string _text = "";
    [Authored] private Font? _font;
    [Authored] private int _fontSize = 24;
    [Authored] private FontStyle _style;
    [Authored] private TextAlignment _alignment;
    [Authored] private HorizontalOverflow _horizontalOverflow;
    [Authored] private VerticalOverflow _verticalOverflow;
    [Authored] private float _lineSpacing = 1;
    [Authored] private bool _richText = true;
    [Authored] private bool _bestFit;
    [Authored] private int _smallestSize = 10;
    [Authored] private int _largestSize = 40;
    private TextGenerator? _generator;
    private TextGenerator? _layoutGenerator;
    private static readonly List<int> s_glyphSources = [];

    /// <summary>Called with each new text before it is shown. <see cref="RefreshTextChange"/> calls it again for the current text.</summary>
    public TextHook? onTextChange;

    /// <summary>Can replace the colour of a part of the text.</summary>
    public TextHook? onGetReplaceColor;

    static Label() => Font.TextureRebuilt += OnFontTextureRebuilt;

    public virtual string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value)
                return;
            _text = value;
            if (value.Length > 0)
                onTextChange?.Invoke(ref _text);
            SetVerticesDirty();
            SetLayoutDirty();
        }
    }

    /// <summary>The text that is actually drawn. Derived labels can create it from <see cref="Text"/>.</summary>
    protected virtual string ShownText => _text;

    /// <summary>Changes the text without marking the label as changed. It becomes visible with the next rebuild.</summary>
    public void SetTextSilently(string text) => _text = text;

    /// <summary>Calls <see cref="onTextChange"/> for the current text.</summary>
    public void RefreshTextChange()
    {
        if (onTextChange == null || _text.Length == 0)
            return;
        string before = _text;
        onTextChange(ref _text);
        if (before == _text)
            return;
        SetVerticesDirty();
        SetLayoutDirty();
    }

    /// <summary>When null, the default font is used.</summary>
    public Font? Font
    {
        get => _font.OrNull() ?? Font.Default.OrNull();
        set
        {
            if (_font == value)
                return;
            _font = value;
            SetAllDirty();
        }
    }

    public int FontSize
    {
        get => _fontSize;
        set => Set(ref _fontSize, value);
    }

    public FontStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    public TextAlignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    public HorizontalOverflow HorizontalOverflow
    {
        get => _horizontalOverflow;
        set => Set(ref _horizontalOverflow, value);
    }

    public VerticalOverflow VerticalOverflow
    {
        get => _verticalOverflow;
        set => Set(ref _verticalOverflow, value);
    }

    public float LineSpacing
    {
        get => _lineSpacing;
        set => Set(ref _lineSpacing, value);
    }

    /// <summary>Whether markup in the text is interpreted.</summary>
    public bool RichText
    {
        get => _richText;
        set => Set(ref _richText, value);
    }

    public bool BestFit
    {
        get => _bestFit;
        set => Set(ref _bestFit, value);
    }

    public int SmallestSize
    {
        get => _smallestSize;
        set => Set(ref _smallestSize, value);
    }

    public int LargestSize
    {
        get => _largestSize;
        set => Set(ref _largestSize, value);
    }

    /// <summary>Contains the layout of the visible text.</summary>
    public TextGenerator Generator => _generator ??= new TextGenerator();

    /// <summary>Used for measuring, so that the layout of the visible text isn't changed.</summary>
    public TextGenerator LayoutGenerator => _layoutGenerator ??= new TextGenerator();

    /// <summary>
    /// While true, a rebuild of the font's texture doesn't mark this label, because the label is being built from that texture at the moment.
    /// </summary>
    protected bool IgnoresFontRebuilds { get; set; }

    public override Texture? MainTexture => Font?.Texture ?? base.MainTexture;

    private protected override bool SnapsToPixels => Canvas is { Mode: not CanvasMode.World };

    /// <summary>Returns how many glyphs and pictures the shown text has, without spaces and markup.</summary>
    public int CountGlyphs()
    {
        LayoutGenerator.FindGlyphSources(ShownText, GetSettings(Vector2.Zero), s_glyphSources);
        return s_glyphSources.Count;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SetVerticesDirty();
        SetLayoutDirty();
    }

    /// <summary>Returns the settings for laying out the text in an area of the given size.</summary>
    public TextSettings GetSettings(Vector2 extents) => new()
    {
        Font = Font,
        Extents = extents,
        Pivot = RectTransform.Pivot,
        FontSize = _fontSize,
        Style = _style,
        Color = (Color32)Color,
        Alignment = _alignment,
        HorizontalOverflow = _horizontalOverflow,
        VerticalOverflow = _verticalOverflow,
        LineSpacing = _lineSpacing,
        RichText = _richText,
        BestFit = _bestFit,
        SmallestSize = _smallestSize,
        LargestSize = _largestSize,
        Scale = Canvas?.TextScale ?? 1,
    };

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        if (Font == null)
            return;
        IgnoresFontRebuilds = true;
        Generator.Populate(ShownText, GetSettings(RectTransform.Rect.Size));
        IgnoresFontRebuilds = false;

        var vertices = Generator.Vertices;
        for (int i = 0; i + 3 < vertices.Length; i += 4)
            buffer.AddQuad(vertices.Slice(i, 4));
    }

    protected override void UpdateGeometry()
    {
        base.UpdateGeometry();

        // The font may have got a larger texture while the mesh was built.
        Renderer.Texture = MainTexture;
    }

    public virtual float PreferredWidth => LayoutGenerator.GetPreferredWidth(ShownText, GetSettings(Vector2.Zero));

    public virtual float PreferredHeight => LayoutGenerator.GetPreferredHeight(ShownText, GetSettings(new Vector2(RectTransform.Rect.Width, 0)));

    void ILayoutElement.CalculateInput(int axis)
    {
    }

    float ILayoutElement.MinSize(int axis) => 0;

    float ILayoutElement.PreferredSize(int axis) => axis == 0 ? PreferredWidth : PreferredHeight;

    float ILayoutElement.FlexibleSize(int axis) => -1;

    /// <summary>Makes all labels that use a font rebuild their meshes.</summary>
    public static void RebuildForFont(Font font)
    {
        foreach (var graphic in GraphicRebuild.Active)
        {
            if (graphic is not Label label || label.IgnoresFontRebuilds || label.Font != font)
                continue;
            label.Generator.Invalidate();
            label.SetVerticesDirty();
        }
    }

    private static void OnFontTextureRebuilt(Font font) => RebuildForFont(font);
}
