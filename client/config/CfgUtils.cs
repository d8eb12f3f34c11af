using System.Numerics;

namespace Solen.Common.Config;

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

    /// <summary>The parts between colons, empty ones too; null for an empty text.</summary>
    public static string[]? ParseStrParams(string? text)
        => string.IsNullOrEmpty(text) ? null : TrimMidBracket(text).Split(':');
}
