using Engine.UI;

namespace Engine.Web;

/// <summary>Shows the title and text of a web page on a canvas. The page is closed when the view is destroyed.</summary>
public sealed class WebView : Component
{
    private const int Margin = 16;

    private Label? _label;
    private WebPage? _page;
    private string _title = "", _text = "";

    /// <summary>Pixels of the page per unit of the canvas. Only stored, because text is always drawn sharply.</summary>
    public float Resolution { get; set; } = 1;

    public float PixelDensity { get; set; } = 1;

    /// <summary>Only stored. True when the page lies flat on the screen and not in the world.</summary>
    public bool IsFlat { get; set; } = true;

    /// <summary>Only stored. True when drags should go to the page instead of scrolling it.</summary>
    public bool PageTakesDrags { get; set; }

    /// <summary>True once the view has been created on its canvas.</summary>
    public bool IsReady => _label is not null;

    public WebPage Page => _page ??= new WebPage();

    /// <summary>Creates a view. It can show a page that another page has opened.</summary>
    public static WebView New(WebPage? page = null)
    {
        var view = RectTransform.New("web view").Owner.AddComponent<WebView>();
        view._page = page;
        return view;
    }

    protected internal override void OnCreated()
    {
        _label = RectTransform.New("page", Transform).Owner.AddComponent<Label>();
        _label.RectTransform.Stretch(Margin, Margin, Margin, Margin);
        _label.Color = new Color(0.1f, 0.1f, 0.12f);
    }

    protected internal override void OnUpdate()
    {
        if (_label is null || _page is null || ((object)_page.Title == _title && (object)_page.Text == _text))
            return;
        (_title, _text) = (_page.Title, _page.Text);
        _label.Text = _title.Length > 0 ? $"{_title}\n\n{_text}" : _text;
    }

    protected internal override void OnDestroyed() => _page?.Dispose();
}
