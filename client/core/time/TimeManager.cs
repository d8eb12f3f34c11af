namespace Client.Core;

/// <summary>
/// The server's clock, and texts for durations. Since the server last told its time, the clock goes on by the game's own, so that changes of the
/// device's clock don't move it. Before that it shows the device's time. All times are in UTC.
/// </summary>
public static class TimeManager
{
    private const int Minute = 60;
    private const int Hour = 3600;

    /// <summary>Seconds that a message of the server may take.</summary>
    private const double LongestWay = 0.5;

    /// <summary>The server's time in seconds when <see cref="Time.UnscaledNow"/> was 0; null until the server has told its time.</summary>
    private static double? s_ServerStart;

    /// <summary>
    /// Takes over the server's time, or with 0 the device's. The server tells only whole seconds, which are older when they arrive. So the device's
    /// clock counts if it may be right: devices that are right then agree about parts of a second.
    /// </summary>
    public static void SyncServerTime(int server_time)
    {
        double device = time_stamp / 1000.0;
        bool mayBeRight = device - server_time is >= 0 and < 1 + LongestWay;
        s_ServerStart = server_time == 0 ? null : (mayBeRight ? device : server_time) - Time.UnscaledNow;
    }

    /// <summary>Milliseconds since 1970 by the device's clock.</summary>
    public static long time_stamp => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    public static DateTime cur_time => DateTime.UnixEpoch.AddSeconds(cur_time_seconds);

    /// <summary>Seconds since 1970.</summary>
    public static double cur_time_seconds => s_ServerStart + Time.UnscaledNow ?? time_stamp / 1000.0;

    public static long cur_time_millseconds => (long)(cur_time_seconds * 1000);

    public static int GetCurServerTime() => (int)cur_time_seconds;

    public static string GetStrCurTimeInfo()
    {
        DateTime now = DateTime.Now;
        return $"( {now.Year}-{now.Month}-{now.Day} ) - ( {now.Hour}-{now.Minute}-{now.Second} )";
    }

    /// <summary>A duration in seconds for display. A full hour still reads as 60 minutes, a full minute as 60 seconds.</summary>
    public static string GetTimeFormat1(int leftTime)
    {
        int hours = 0, minutes = 0;
        if (leftTime > Hour)
            (hours, leftTime) = Math.DivRem(leftTime, Hour);
        if (leftTime > Minute)
            (minutes, leftTime) = Math.DivRem(leftTime, Minute);

        return hours switch
        {
            > 24 => Format("FormatTimeDay", hours / 24, hours % 24),
            > 0 => Format("FormatTimeHour", hours, minutes, leftTime),
            _ when minutes > 0 => Format("FormatTimeMinute", minutes, leftTime),
            _ => Format("FormatTimeSecond", leftTime),
        };
    }

    private static string Format(string key, params object[] values)
        => string.Format(StaticStringManager.GetInstance().GetStaticString(EStaticStringType.static_string, key), values);
}
