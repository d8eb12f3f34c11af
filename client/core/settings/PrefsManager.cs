using Engine.Device;
using Engine.Scripting;

namespace Client.Core;

/// <summary>
/// The client's front to the stored preferences: puts each key into the client's own name space and, when asked, into that of the
/// role that is logged in.
/// </summary>
[ScriptClass("PrefsManager")]
public sealed class PrefsManager : Singleton<PrefsManager>
{
    private const string Prefix = "ZK.T7";

    /// <summary>The key as stored. Before a player stands in the world a role's key is the common one.</summary>
    public static string GetKey(string key, bool inRole)
    {
        if (string.IsNullOrEmpty(key))
        {
            Log.Error("local data key is null");
            return key;
        }
        return inRole && EntityManager.GetInstance().userEntity is { } user ? $"{Prefix}.{key}_{user.roleID}" : $"{Prefix}.{key}";
    }

    /// <summary>Whether exactly this key is stored; nothing is put before it.</summary>
    public static bool HasKey(string key) => Preferences.Has(key);

    public static void SaveLocalDatabase(string key, string value) => SaveLocalDatabase(key, value, inRole: false);

    /// <summary>An empty text removes what was stored. So scripts can forget a login when the player logs out.</summary>
    public static void SaveLocalDatabase(string key, string value, bool inRole)
    {
        if (string.IsNullOrEmpty(key))
            return;
        if (string.IsNullOrEmpty(value))
            PrefsUtils.Remove(GetKey(key, inRole));
        else
            PrefsUtils.Save(GetKey(key, inRole), value);
    }

    public static void SaveLocalDatabase(string key, float value) => SaveLocalDatabase(key, value, inRole: false);

    public static void SaveLocalDatabase(string key, float value, bool inRole)
    {
        if (!string.IsNullOrEmpty(key))
            PrefsUtils.Save(GetKey(key, inRole), value);
    }

    public static void SaveLocalDatabase(string key, bool value) => SaveLocalDatabase(key, value, inRole: false);

    public static void SaveLocalDatabase(string key, bool value, bool inRole)
    {
        if (!string.IsNullOrEmpty(key))
            PrefsUtils.Save(GetKey(key, inRole), value);
    }

    public static void SaveIntLocalDatabase(string key, int value, bool inRole)
    {
        if (!string.IsNullOrEmpty(key))
            PrefsUtils.Save(GetKey(key, inRole), value);
    }

    public static void SaveLocalDatabaseList(string key, int[] ints) => SaveLocalDatabaseList(key, ints, inRole: false);

    public static void SaveLocalDatabaseList(string key, int[] ints, bool inRole)
    {
        if (!string.IsNullOrEmpty(key))
            PrefsUtils.SetInts(GetKey(key, inRole), ints);
    }

    public static string ReadLocalDatabase(string key, string value) => ReadLocalDatabase(key, value, inRole: false);

    public static string ReadLocalDatabase(string key, string value, bool inRole)
        => string.IsNullOrEmpty(key) ? value : PrefsUtils.Read(GetKey(key, inRole), value);

    public static float ReadLocalDatabase(string key, float value) => ReadLocalDatabase(key, value, inRole: false);

    public static float ReadLocalDatabase(string key, float value, bool inRole)
        => string.IsNullOrEmpty(key) ? value : PrefsUtils.Read(GetKey(key, inRole), value);

    public static bool ReadLocalDatabase(string key, bool value) => ReadLocalDatabase(key, value, inRole: false);

    public static bool ReadLocalDatabase(string key, bool value, bool inRole)
        => string.IsNullOrEmpty(key) ? value : PrefsUtils.Read(GetKey(key, inRole), value);

    public static int ReadIntLocalDatabase(string key, int value, bool inRole)
        => string.IsNullOrEmpty(key) ? value : PrefsUtils.Read(GetKey(key, inRole), value);
}
