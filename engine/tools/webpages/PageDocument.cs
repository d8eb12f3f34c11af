using AngleSharp.Html.Dom;

namespace WebPages;

/// <summary>The document as the page's scripts see it. The names are those of the web standard.</summary>
internal sealed class PageDocument(IHtmlDocument document)
{
    public string Title
    {
        get => document.Title ?? "";
        set => document.Title = value;
    }

    public PageElement? Body => document.Body is { } body ? new PageElement(body) : null;

    public PageElement? GetElementById(string id) => document.GetElementById(id) is { } element ? new PageElement(element) : null;

    public PageElement? QuerySelector(string selector) => document.QuerySelector(selector) is { } element ? new PageElement(element) : null;
}
