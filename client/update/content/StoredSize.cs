using System.Globalization;
using Engine.Device;

namespace Client.Update;

/// <summary>Sizes in the stored preferences. Their whole numbers end at two gigabytes, so larger ones are stored as text.</summary>
internal static class StoredSize
{
    public static long Read(string key)
        => long.TryParse(Preferences.ReadText(key), NumberStyles.None, CultureInfo.InvariantCulture, out long size) ? size : Preferences.ReadInt(key);

    public static void Write(string key, long size)
    {
        if (size <= int.MaxValue)
            Preferences.Write(key, (int)size);
        else
            Preferences.Write(key, size.ToString(CultureInfo.InvariantCulture));
    }
}
