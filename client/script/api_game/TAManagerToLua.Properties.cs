/*
 * Turns the key and value arrays of scripts into a dictionary and passes it to TAManager. Methods
 * that take both arrays go through PropertiesOf, which pairs them and converts each value with
 * ReadValue and Plain; a null result means that nothing is sent. TASetAccount, TAUserSet and
 * TAUserSetOnce also need open_all_data_report, while the other methods don't look at it.
 */
using System.Globalization;
using System.Text.Json;

namespace Client.Script;

// Sets the account, the user's properties and the properties that are sent with every event.
public sealed partial class TAManagerToLua
{
    /// <summary>
    /// Takes the place of a null or empty property name, so that its value is still sent.
    /// </summary>
    private const string EMPTY_KEY = "EMPTYKEY";

    public static void TASetAccount(string? accountId)
    {
        if (ChannelSetting.open_all_data_report)
            TAManager.TASetAccount(accountId ?? "");
    }

    public static void TAClearAccount() => TAManager.TAClearAccount();

    public static string TACreateLightInstance(string? accountId) => TAManager.TACreateLightInstance(accountId ?? "");

    public static void TAUserSet(string[]? key, object[]? value)
    {
        // The flag is tested first, so while it is off the arrays aren't read and no warning about
        // them is logged. The method name only labels that warning.
        if (ChannelSetting.open_all_data_report && PropertiesOf(nameof(TAUserSet), key, value) is { } map)
            TAManager.TAUserSet(map);
    }

    public static void TAUserSetOnce(string[]? key, object[]? value)
    {
        if (ChannelSetting.open_all_data_report && PropertiesOf(nameof(TAUserSetOnce), key, value) is { } map)
            TAManager.TAUserSetOnce(map);
    }

    public static void TAUserAdd(string[]? key, object[]? value)
    {
        if (PropertiesOf(nameof(TAUserAdd), key, value) is { } map)
            TAManager.TAUserAdd(map);
    }

    public static void TAUserAppend(string[]? key, object[]? value)
    {
        if (PropertiesOf(nameof(TAUserAppend), key, value) is { } map)
            TAManager.TAUserAppend(map);
    }

    public static void TAUserUnset(string? propertyName) => TAManager.TAUserUnset(propertyName ?? "");

    public static void TAUserUnset(string[]? key) => TAManager.TAUserUnset(key ?? []);

    public static void TAUserDelete() => TAManager.TAUserDelete();

    public static void TASetSuperProperties(string[]? key, object[]? value)
    {
        if (PropertiesOf(nameof(TASetSuperProperties), key, value) is { } map)
            TAManager.TASetSuperProperties(map);
    }

    public static void TAUnsetSuperProperty(string? propertyName) => TAManager.TAUnsetSuperProperty(propertyName ?? "");

    public static void TAClearSuperProperties() => TAManager.TAClearSuperProperties();

    /// <summary>Returns a table, or nil before the service has started.</summary>
    public static object? TAGetSuperProperties() => TAManager.TAGetSuperProperties();

    /// <summary>Returns null when there is nothing to send: the service isn't started, or there are not as many keys as values.</summary>
    private static Dictionary<string, object?>? PropertiesOf(string? what, string[]? key, object[]? value)
    {
        if (!TAManager.IsInit)
            return null;
        // A null array counts as empty. Two null arrays therefore pass and give an empty map,
        // which is still sent, while null keys with one value are refused.
        if ((key?.Length ?? 0) != (value?.Length ?? 0))
        {
            Log.Warning($"Error TAEvent Param [{what}]");
            return null;
        }
        Dictionary<string, object?> map = [];
        foreach (var (name, content) in (key ?? []).Zip(value ?? []))
        {
            // The try is inside the loop, so a value that can't be converted costs only its own
            // property and the rest are still sent.
            try
            {
                // Assigning by index lets a repeated key replace the earlier value, where Add
                // would throw. Several empty names share one key, so only the last of them
                // survives.
                map[string.IsNullOrEmpty(name) ? EMPTY_KEY : name] = ReadValue(content);
            }
            catch (Exception exception) when (exception is ArgumentException or InvalidOperationException)
            {
                Log.Error($"parse TA {name} Param List Failed: {exception.Message}");
            }
        }
        return map;
    }

    private static object? ReadValue(object? value)
    {
        // A null value becomes an empty string, unlike the JSON text null, which Plain turns into
        // a real null.
        if (value is null or bool)
            return value ?? "";
        try
        {
            // The invariant culture keeps a decimal point in numbers, as JSON demands: 1.5 must
            // not become 1,5. The text 12 gives a number, and abc gives a string only if it has
            // its JSON quotes.
            using var json = JsonDocument.Parse(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
            return Plain(json.RootElement);
        }
        catch (JsonException)
        {
            // Text that isn't JSON, such as a bare abc, keeps its key in the map with a null
            // value.
            return null;
        }
    }

    /// <summary>
    /// Builds plain objects that outlive the JsonDocument, which ReadValue disposes on return;
    /// ToList matters because a lazy sequence would read it too late. Numbers take the first type
    /// that fits: 7 is an int, 3000000000 a long and 1.5 a double. An object with a repeated field
    /// name throws in ToDictionary, and PropertiesOf then skips that property.
    /// </summary>
    private static object? Plain(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.String => json.GetString(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        JsonValueKind.Number when json.TryGetInt32(out int small) => small,
        JsonValueKind.Number when json.TryGetInt64(out long large) => large,
        JsonValueKind.Number => json.GetDouble(),
        JsonValueKind.Array => json.EnumerateArray().Select(Plain).ToList(),
        JsonValueKind.Object => json.EnumerateObject().ToDictionary(field => field.Name, field => Plain(field.Value)),
        _ => null,
    };
}
