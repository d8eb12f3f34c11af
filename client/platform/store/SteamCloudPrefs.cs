/*
 * Holds typed preferences in one dictionary, s_Cache. The setters wrap the value in an Entry that
 * remembers its type and pass it to Set, the single place that stores; the number getters convert
 * between int and float. s_Dirty records that something was set or deleted.
 */
namespace Client.Platform;

/// <summary>The preferences that the store would keep for the player. Without a store client they live in memory, until the process ends.</summary>
public static class SteamCloudPrefs
{
    public const string CLOUD_FILE = "cloud/playerprefs.json";

    public enum ValueType
    {
        String,
        Int,
        Float,
    }

    public sealed record Entry(string k, ValueType t, string? s = null, int i = 0, float f = 0);

    /// <summary>The shape of the cloud copy.</summary>
    public sealed record Data(List<Entry> entries);

    private static readonly Dictionary<string, Entry> s_Cache = [];
    private static bool s_Dirty;

    public static void SetString(string key, string? value) => Set(new Entry(key, ValueType.String, s: value ?? ""));

    public static void SetInt(string key, int value) => Set(new Entry(key, ValueType.Int, i: value));

    public static void SetFloat(string key, float value) => Set(new Entry(key, ValueType.Float, f: value));

    /// <summary>Null for a number.</summary>
    public static string? GetString(string key, string? defaultValue) => s_Cache.TryGetValue(key, out var entry) ? entry.s : defaultValue;

    /// <summary>
    /// The default serves only a missing key. A float is cut towards zero, so 2.9 gives 2 and -2.9
    /// gives -2; a string entry falls to the last case and gives 0.
    /// </summary>
    public static int GetInt(string key, int defaultValue) => s_Cache.GetValueOrDefault(key) switch
    {
        null => defaultValue,
        { t: ValueType.Float } entry => (int)entry.f,
        var entry => entry.i,
    };

    public static float GetFloat(string key, float defaultValue) => s_Cache.GetValueOrDefault(key) switch
    {
        null => defaultValue,
        { t: ValueType.Int } entry => entry.i,
        var entry => entry.f,
    };

    public static bool HasKey(string key) => s_Cache.ContainsKey(key);

    public static void DeleteKey(string key) => s_Dirty |= s_Cache.Remove(key);

    public static void DeleteAll()
    {
        s_Cache.Clear();
        s_Dirty = true;
    }

    /// <summary>
    /// There is no copy to read back, so this empties the store and later reads get their defaults.
    /// </summary>
    public static void Reload() => s_Cache.Clear();

    /// <summary>There is nowhere to write to.</summary>
    public static void Save()
    {
        if (!s_Dirty)
            Log.Info("[SteamCloudPrefs] 保存失败");
    }

    private static void Set(Entry entry)
    {
        // Replaces the whole entry, type included: after SetInt of 3 and then SetString of x under
        // one key, GetInt gives 0.
        s_Cache[entry.k] = entry;
        s_Dirty = true;
    }
}
