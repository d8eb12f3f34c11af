using System.Globalization;
using System.Text.Json;

namespace Client.Platform;

/// <summary>Reads the JSON objects that scripts hand to the publisher's kit.</summary>
internal static class SdkJson
{
    /// <summary>The values in their text form; null for a text that is no JSON object.</summary>
    public static Dictionary<string, string>? ReadObject(string? json)
    {
        try
        {
            using var parsed = JsonDocument.Parse(json ?? "");
            return parsed.RootElement.ValueKind == JsonValueKind.Object
                ? parsed.RootElement.EnumerateObject().DistinctBy(item => item.Name).ToDictionary(item => item.Name, item => item.Value.ToString())
                : null;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException)
        {
            // The last two are thrown for one half of a character that needs two.
            return null;
        }
    }

    public static string Text(this Dictionary<string, string> data, string key) => data.GetValueOrDefault(key, "");

    /// <summary>Throws for a value that is no whole number.</summary>
    public static int Number(Dictionary<string, string> data, string key, int absent)
        => data.TryGetValue(key, out string? text) ? int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture) : absent;
}
