using System.Globalization;
using System.Text.RegularExpressions;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes text colours that have their own alpha value fade together with the label.</summary>
public sealed class YuloRichTextAlphaUpdater : Component
{
    private const int m_ColorMax = 255;

    /// <summary>The position of the two alpha digits in the colour markup.</summary>
    private const int AlphaOffset = 14;

    private static readonly Regex m_RichColorReg = new("<color=#[a-f0-9]{8}>", RegexOptions.IgnoreCase);

    [Authored] public Label? m_Text;

    private string m_HexAlpha = "";
    private int m_PreAlpha;

    public string GetHexAlpha()
    {
        int alpha = Math.Clamp((int)((m_Text.OrNull()?.Color.A ?? 1) * m_ColorMax), 0, m_ColorMax);
        if (m_HexAlpha.Length == 0 || alpha != m_PreAlpha)
            (m_HexAlpha, m_PreAlpha) = (alpha.ToString("x2", CultureInfo.InvariantCulture), alpha);
        return m_HexAlpha;
    }

    public void OnVertDirty()
    {
        if (!m_Text.IsAlive())
            return;
        string text = m_Text.Text;
        foreach (var markup in m_RichColorReg.EnumerateMatches(m_Text.Text))
            text = ReplaceAlpha(text, markup.Index, GetHexAlpha());
        m_Text.SetTextSilently(text);
    }

    /// <summary>Replaces the alpha digits of the colour markup that begins at an index.</summary>
    public static string ReplaceAlpha(string text, int index, string alpha)
    {
        int at = index + AlphaOffset;
        return text.AsSpan(at).StartsWith(alpha) ? text : string.Concat(text.AsSpan(0, at), alpha, text.AsSpan(at + alpha.Length));
    }

    protected override void OnCreated() => m_Text = m_Text.OrNull() ?? GetComponent<Label>();

    protected override void OnEnabled()
    {
        m_Text?.VerticesMarkedDirty += OnVertDirty;
        OnVertDirty();
    }

    protected override void OnDisabled() => m_Text?.VerticesMarkedDirty -= OnVertDirty;
}
