namespace Engine.Device;

/// <summary>The player's stored choices on this device: whole numbers, floats and texts by key. Any thread.</summary>
public static class Preferences
{
    private static PreferenceStore? s_store;
    private static string? s_folder;

    static Preferences() => AppDomain.CurrentDomain.ProcessExit += (_, _) => s_store?.Save();

    /// <summary>The store in the persistent folder; follows the folder when a test or the start-up moves it.</summary>
    private static PreferenceStore Store
    {
        get
        {
            string folder = Folders.Persistent;
            if (s_store is { } store && s_folder == folder)
                return store;
            s_store?.Save();
            s_store = new PreferenceStore(Path.Combine(folder, "preferences.json"));
            s_folder = folder;
            return s_store;
        }
    }

    public static int ReadInt(string key, int fallback = 0) => Store.Read(key, fallback);

    public static float ReadFloat(string key, float fallback = 0) => Store.Read(key, fallback);

    public static string ReadText(string key, string fallback = "") => Store.Read(key, fallback);

    public static void Write(string key, int value) => Store.Write(key, value);

    public static void Write(string key, float value) => Store.Write(key, value);

    public static void Write(string key, string value) => Store.Write(key, value);

    public static bool Has(string key) => Store.Has(key);

    /// <summary>Takes over what another program on the same folder has saved.</summary>
    public static void Renew() => Store.Renew();

    /// <summary>Writes to disk at once. Unsaved changes are also written when the program quits in good order.</summary>
    public static bool Save() => Store.Save();
}
