using System.Globalization;

namespace Client.Core;

/// <summary>Small operations over lists and texts.</summary>
public static class CommonUtilities
{
    private const int Kilobyte = 1 << 10;
    private const int Megabyte = 1 << 20;

    public static int[]? Convert2Int(string? str) => Convert2Int(str, ':');

    /// <summary>The whole numbers between the separators; a piece that is none counts as 0.</summary>
    public static int[]? Convert2Int(string? str, char ch)
        => string.IsNullOrEmpty(str)
            ? null
            : [.. str.Split(ch).Select(piece => int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0)];

    public static void CopyFrom<T>(List<T>? destList, T[]? srcArray, bool autoDelRepeat) => Append(destList, srcArray, autoDelRepeat);

    public static void CopyFrom<T>(List<T>? destList, List<T>? srcList, bool autoDelRepeat) => Append(destList, srcList, autoDelRepeat);

    public static bool Equals(List<int>? leftList, List<int>? rightList) => leftList != null && rightList != null && leftList.SequenceEqual(rightList);

    public static string SizeConvert2Str(ulong size) => size switch
    {
        < Kilobyte => $"{size}B",
        < Megabyte => $"{(float)size / Kilobyte:0}KB",
        _ => $"{(float)size / Megabyte:0}MB",
    };

    public static void LogDetailInfo(string str) => Log.Info($"{str},  frameCount = {Time.Frame},  time = {DateTime.Now}");

    /// <summary>Milliseconds since the beginning of 1970 by the local wall clock.</summary>
    public static long TimeStamp() => (long)(DateTime.Now - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>Seconds since the beginning of 1970 by the local wall clock.</summary>
    public static long GetCurTime() => (long)(DateTime.Now - DateTime.UnixEpoch).TotalSeconds;

    private static void Append<T>(List<T>? destList, IReadOnlyList<T>? source, bool autoDelRepeat)
    {
        if (destList == null || source == null)
            return;
        int count = source.Count; // Both may be the same list.
        for (int i = 0; i < count; i++)
            if (source[i] is { } item && !(autoDelRepeat && destList.Contains(item)))
                destList.Add(item);
    }
}
