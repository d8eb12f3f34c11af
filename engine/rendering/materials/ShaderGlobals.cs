namespace Engine.Rendering;

/// <summary>Values and keywords that apply to all shaders. A value that the material sets itself wins.</summary>
public sealed class ShaderGlobals : IPropertySet
{
    private readonly HashSet<string> _keywords = [];

    internal ShaderGlobals()
    {
    }

    public PropertySheet Sheet { get; } = new();

    internal int KeywordVersion { get; private set; } = 1;

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? _keywords.Add(keyword) : _keywords.Remove(keyword))
            KeywordVersion++;
    }

    public bool HasKeyword(string keyword) => _keywords.Contains(keyword);
}
