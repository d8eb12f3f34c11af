using AngleSharp.Dom;

namespace WebPages;

/// <summary>An element as the page's scripts see it. The names are those of the web standard.</summary>
internal sealed class PageElement(IElement element)
{
    public string Id => element.Id ?? "";

    public string TextContent
    {
        get => element.TextContent;
        set => element.TextContent = value;
    }

    public string InnerHTML
    {
        get => element.InnerHtml;
        set => element.InnerHtml = value;
    }

    public string? GetAttribute(string name) => element.GetAttribute(name);

    public void SetAttribute(string name, string value) => element.SetAttribute(name, value);
}
