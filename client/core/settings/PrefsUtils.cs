/*
 * Sends each read and write either to Steam's preferences or to the device's, depending on
 * SteamManager.Initialized at the moment of the call. The Save methods and Remove change one key
 * and then call WriteOut, while SetInts only hands its text over and leaves the writing to a later
 * call. Lists of whole numbers are kept as one text with commas: ListIntToListString and
 * ArrayTurnStr build it, StrTurnArray and SaveStringToInts take it apart.
 */
using System.Globalization;
using Engine.Device;

namespace Client.Core;

/// <summary>The stored preferences by their full keys, and the text form of whole-number lists.</summary>
public static class PrefsUtils
{
    public static void Save(string key, string value)
    {
        if (SteamManager.Initialized)
            SteamScript.PrefsSetString(key, value);
        else
            Preferences.Write(key, value);
        WriteOut();
    }

    public static void Save(string key, int value)
    {
        if (SteamManager.Initialized)
            SteamScript.PrefsSetInt(key, value);
        else
            Preferences.Write(key, value);
        WriteOut();
    }

    public static void Save(string key, float value)
    {
        if (SteamManager.Initialized)
            SteamScript.PrefsSetFloat(key, value);
        else
            Preferences.Write(key, value);
        WriteOut();
    }

    /// <summary>
    /// Kept as the number 1 or 0, so the key has to be read back with the bool or int overload, not
    /// as text.
    /// </summary>
    public static void Save(string key, bool value) => Save(key, value ? 1 : 0);

    public static void Remove(string key)
    {
        if (SteamManager.Initialized)
            SteamScript.PrefsDeleteKey(key);
        else
            Preferences.Remove(key);
        WriteOut();
    }

    /// <summary>
    /// The given value is handed on as the default for a missing key. A null from Steam becomes
    /// empty text, so callers get no null from there.
    /// </summary>
    public static string Read(string key, string value)
        => SteamManager.Initialized ? SteamScript.PrefsGetString(key, value) ?? "" : Preferences.ReadText(key, value);

    public static int Read(string key, int value)
        => SteamManager.Initialized ? SteamScript.PrefsGetInt(key, value) : Preferences.ReadInt(key, value);

    public static float Read(string key, float value)
        => SteamManager.Initialized ? SteamScript.PrefsGetFloat(key, value) : Preferences.ReadFloat(key, value);

    /// <summary>
    /// The default travels as 1 or 0 too. Only a stored 1 counts as true; a stored 2 reads as
    /// false.
    /// </summary>
    public static bool Read(string key, bool value) => Read(key, value ? 1 : 0) == 1;

    /// <summary>Written to disk with the next save.</summary>
    public static void SetInts(string key, IEnumerable<int> ints)
    {
        // An empty list becomes empty text, which SaveStringToInts turns back into an empty list.
        string text = IntsToString(ints);
        if (SteamManager.Initialized)
            SteamScript.PrefsSetString(key, text);
        else
            Preferences.Write(key, text);
    }

    /// <summary>Null for a missing key, and also when what is stored can't be read.</summary>
    public static List<int>? GetInts(string key)
    {
        if (!Preferences.Has(key))
            return null;
        try
        {
            // "3,5" gives 3 and 5. One bad piece spoils the whole list: "3,,5" throws a
            // FormatException at the empty piece, and a number beyond the range of int throws an
            // OverflowException; both end in null below.
            return SaveStringToInts(Preferences.ReadText(key));
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Log.Warning($"The stored value {key} can't be read: {exception.Message}");
            return null;
        }
    }

    public static string IntsToString(IEnumerable<int>? ints) => ArrayTurnStr(ListIntToListString(ints));

    /// <summary>
    /// The invariant culture keeps the minus sign the same on every device, as SaveStringToInts
    /// parses with it too. Null stays null, and ArrayTurnStr makes empty text of it.
    /// </summary>
    public static List<string>? ListIntToListString(IEnumerable<int>? ints)
        => ints?.Select(number => number.ToString(CultureInfo.InvariantCulture)).ToList();

    public static string ArrayTurnStr(IEnumerable<string>? array) => string.Join(',', array ?? []);

    /// <summary>
    /// Splitting empty text would give one empty piece, which int.Parse refuses; null lets
    /// SaveStringToInts return an empty list instead.
    /// </summary>
    public static string[]? StrTurnArray(string? str) => string.IsNullOrEmpty(str) ? null : str.Split(',');

    /// <exception cref="FormatException">A piece is no whole number.</exception>
    public static List<int> SaveStringToInts(string? str)
        => [.. (StrTurnArray(str) ?? []).Select(piece => int.Parse(piece, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Saves the whole store, not one key, so what SetInts left behind goes out with it.
    /// </summary>
    private static void WriteOut()
    {
        if (SteamManager.Initialized)
            SteamScript.PrefsSave();
        else
            Preferences.Save();
    }
}
