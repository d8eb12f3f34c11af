namespace Client.Core;

/// <summary>
/// The server's clock, and texts for durations. The base is the local reading of 1970, and times are subtracted without regard to time
/// zones. So the correction also contains the offset of local time from UTC (as it was in 1970), and the corrected time reads as local
/// time.
/// </summary>
public static class TimeManager
{
    private const int Minute = 60;
    private const int Hour = 3600;

    private static readonly DateTime s_green_time = DateTime.UnixEpoch.ToLocalTime();
    private static int s_server_deltatime;
    private static int s_SyncServerTime;
    private static double s_SyncUnscaleTime;

    public static void SyncServerTime(int server_time)
    {
        s_SyncServerTime = server_time;
        s_SyncUnscaleTime = Time.UnscaledNow;
        s_server_deltatime = server_time == 0 ? 0 : server_time - (int)Math.Round((DateTime.UtcNow - s_green_time).TotalSeconds);
    }

    /// <summary>Milliseconds by the device's clock.</summary>
    public static long time_stamp => (long)Math.Round((DateTime.UtcNow - s_green_time).TotalMilliseconds);

    public static DateTime cur_time => DateTime.UtcNow.AddSeconds(s_server_deltatime);

    public static double cur_time_seconds => (cur_time - s_green_time).TotalSeconds;

    public static long cur_time_millseconds => (long)(cur_time - s_green_time).TotalMilliseconds;

    /// <summary>
    /// The server's time in seconds. Since it was last told it advances with the game's own clock, so that changes of the device's clock do
    /// not move it.
    /// </summary>
    public static int GetCurServerTime() => s_SyncServerTime + (int)(Time.UnscaledNow - s_SyncUnscaleTime);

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
