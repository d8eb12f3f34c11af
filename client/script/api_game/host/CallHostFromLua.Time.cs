using System.Globalization;

namespace Client.Script;

// Clocks, and the control of the game speed.
public sealed partial class CallHostFromLua
{
    private IDisposable? m_TimeScaleHold;

    public static int GetServerTime() => NativeTime.GetInstance().server_time;

    public static int GetEnvironmentTickCount() => Environment.TickCount;

    public static void GetCurTimeStamp(out string timeStamp) => timeStamp = CommonUtilities.TimeStamp().ToString(CultureInfo.InvariantCulture);

    public static void GetCurTime(out string time) => time = CommonUtilities.GetCurTime().ToString(CultureInfo.InvariantCulture);

    /// <summary>Sets the game speed. 1 is the normal speed.</summary>
    public static void SetTimeScale(float scale)
    {
        var host = GetInstance();
        host.m_TimeScaleHold?.Dispose();
        host.m_TimeScaleHold = scale == 1 ? null : TimeScale.Hold(scale);
    }

    /// <summary>The delay is in real time, but timers count game time, so it is converted.</summary>
    public static void SetTimeScaleAndResume(float scale, float delay)
    {
        SetTimeScale(scale);
        Timers.After(TimeScale.Current * delay, ResumeTimeScale);
    }

    private static void ResumeTimeScale() => SetTimeScale(1);
}
