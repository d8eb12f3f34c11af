using System.Numerics;
using Engine;

namespace Client.Config;

/// <summary>Turns the texts in configuration records into vectors, colours and parameter lists.</summary>
public static class CfgUtils
{
    public static string TrimMidBracket(string text) => TypeParser.TrimMidBracket(text);

    public static bool ParseVector3(string? text, out Vector3 value) => TypeParser.ParseVector3(text, out value);

    /// <summary>The vector that the text holds, or the zero vector.</summary>
    public static Vector3 Str2Vec3(string? text)
    {
        TypeParser.ParseVector3(text, out Vector3 value);
        return value;
    }

    /// <summary>Opaque white for an empty text, transparent black for a text that is no colour.</summary>
    public static Color32 str2Color(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return Color32.White;
        TypeParser.ParseColor(text, out Color32 colour);
        return colour;
    }

    /// <summary>The parts between colons, empty ones too; null for an empty text.</summary>
    public static string[]? ParseStrParams(string? text)
        => string.IsNullOrEmpty(text) ? null : TrimMidBracket(text).Split(':');
}
