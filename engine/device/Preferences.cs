namespace Engine.Device;

/// <summary>The player's settings that are stored on this computer: integers, floats and texts by key. Can be used on any thread.</summary>
public static class Preferences
{
    private static PreferenceStore? s_store;
    private static string? s_folder;

    static Preferences() => AppDomain.CurrentDomain.ProcessExit += (_, _) => s_store?.Save();

    /// <summary>The file in the folder for permanent data. When a test or the start-up changes that folder, another file is used.</summary>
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

    public static void Remove(string key) => Store.Remove(key);

    public static bool Has(string key) => Store.Has(key);

    /// <summary>Reads the changes that other programs have saved.</summary>
    public static void Renew() => Store.Renew();

    /// <summary>Saves the changes immediately. They are also saved when the program ends normally.</summary>
    public static bool Save() => Store.Save();
}
