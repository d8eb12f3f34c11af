using System.Globalization;
using System.Numerics;

namespace Client.Config;

/// <summary>The stored and the text forms of the vectors in records that are built at run time too.</summary>
internal static class StoredForms
{
    public static Vector3 Vector(List<float> stored)
        => stored.Count == 3 ? new Vector3(stored[0], stored[1], stored[2]) : default;

    public static void SetVector(List<float> stored, Vector3 value)
    {
        stored.Clear();
        stored.AddRange([value.X, value.Y, value.Z]);
    }

    /// <summary>A text that is no vector leaves the stored one as it was.</summary>
    public static void ParseVector(List<float> stored, string text)
    {
        if (TypeParser.ParseVector3(text, out Vector3 value))
            SetVector(stored, value);
    }

    public static string Text(Vector3 value)
        => string.Create(CultureInfo.InvariantCulture, $"[{value.X},{value.Y},{value.Z}]");

    public static string List2String<T>(List<T> list) => $"[{string.Join(", ", list)}]";
}
