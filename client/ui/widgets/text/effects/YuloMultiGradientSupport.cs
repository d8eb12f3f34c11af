using System.Text.RegularExpressions;
using Engine.UI;

namespace Client.UI;

/// <summary>Gives a plain label a gradient when its text contains the markup for one. Rich texts handle this markup themselves.</summary>
public sealed class YuloMultiGradientSupport : Component
{
    /// <summary>Matches the markup: first the colours, then the text.</summary>
    public static readonly Regex s_MultiGradientRegex = new(@"<color=#mult_([^>\n\s]*)>(.*?)(</color>)", RegexOptions.Singleline);

    private YuloMultiGradient? _multiGradient;
    private Label? _text;
    private string? _textString;
    private string _colorString = "";

    /// <summary>
    /// Reads hexadecimal colours separated by ";". At the first invalid one it stops and returns false; the colours before it are kept.
    /// </summary>
    public static bool TryParseColorString(string? colorString, List<Color>? colors)
    {
        if (colors == null)
            return false;
        colors.Clear();
        if (string.IsNullOrEmpty(colorString))
            return true;

        foreach (string part in colorString.Split(';'))
        {
            if (!ColorText.TryParse(part.StartsWith('#') ? part : "#" + part, out var color))
                return false;
            colors.Add(color);
        }
        return true;
    }

    protected override void OnCreated()
    {
        _multiGradient = GetComponent<YuloMultiGradient>();
        _text = GetComponent<Label>() is { } label and not YuloRichText ? label : null;
    }

    protected override void OnUpdate()
    {
        if (!_text.IsAlive() || _text.Text == _textString)
            return;
        _textString = _text.Text;
        if (s_MultiGradientRegex.Match(_textString) is { Success: true } markup)
            Show(markup.Groups[1].Value);
        else
            _multiGradient.OrNull()?.Enabled = false;
    }

    private void Show(string colors)
    {
        _multiGradient = Owner.GetOrAddComponent<YuloMultiGradient>();
        _multiGradient.Enabled = true;
        _multiGradient.SetModified();
        if (colors == _colorString)
            return;

        _multiGradient.m_ColorList.Clear();
        if (colors.Length == 1)
            _multiGradient.SetDefaultColorName(colors);
        bool isGood = colors.Length == 1 || TryParseColorString(colors, _multiGradient.m_ColorList);

        // An invalid list has cleared the colours, so a valid list that comes next must be read even if it is the same as before.
        _colorString = isGood ? colors : "";
    }
}
