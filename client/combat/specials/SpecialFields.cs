using System.Globalization;

namespace Client.Combat;

/// <summary>Reads the fields of a special effect from left to right. A missing one keeps its value; an unreadable one does too, and answers false.</summary>
public sealed class SpecialFields(string? text)
{
    private readonly string[] m_Fields = string.IsNullOrEmpty(text) ? [] : text.Split(':');
    private int m_Next;

    public int Count => m_Fields.Length;

    public bool Read<T>(ref T value) where T : IParsable<T>
    {
        if (m_Next >= Count)
            return true;
        if (!T.TryParse(m_Fields[m_Next++], CultureInfo.InvariantCulture, out var read))
            return false;

        value = read;
        return true;
    }

    /// <summary>Reads seconds from a text that has milliseconds.</summary>
    public bool Seconds(ref float value) => Scaled(ref value, Fight.SecondsPerMillisecond);

    /// <summary>Reads a channel of a colour, 0 to 1, from a text that has 0 to 255.</summary>
    public bool Channel(ref float value) => Scaled(ref value, 1f / byte.MaxValue);

    private bool Scaled(ref float value, float unit)
    {
        if (m_Next >= Count)
            return true;

        float read = 0;
        if (!Read(ref read))
            return false;
        value = read * unit;
        return true;
    }
}
