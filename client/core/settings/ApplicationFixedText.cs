using System.Text.Json;
using Engine.Assets;

namespace Client.Core;

/// <summary>The texts built into the package, which the client shows before any configuration is loaded.</summary>
public static class ApplicationFixedText
{
    public const string ResourceName = "system_static_string";

    private static Dictionary<string, string>? sFixedTexts;

    public static string GetStaticString(ESystemTextType textType) => GetStaticString(textType.ToString());

    /// <summary>The text; the key itself when there is none.</summary>
    public static string GetStaticString(string key)
    {
        sFixedTexts ??= Load();
        return string.IsNullOrEmpty(key) ? key : sFixedTexts?.GetValueOrDefault(key) ?? key;
    }

    /// <summary>The texts by key, from their written form.</summary>
    public static Dictionary<string, string>? Read(string text) => JsonSerializer.Deserialize<Dictionary<string, string>>(text);

    private static Dictionary<string, string>? Load()
    {
        if (BuiltIn.Load<TextAsset>(ResourceName)?.Text is not { } text)
            return null;
        try
        {
            return Read(text);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, "reading the built-in texts");
            return [];
        }
    }
}
