namespace Client.Core;

/// <summary>A millisecond tick that stands still within a frame, and the server's clock driven by it.</summary>
public sealed class NativeTime : Singleton<NativeTime>
{
    private int m_TickTime;
    private int m_ServerTime;
    private int m_ServerClip;

    /// <summary>Milliseconds since the start. They begin anew after some weeks, so only their differences count.</summary>
    public int tick_time => m_TickTime;

    /// <summary>In whole seconds.</summary>
    public int server_time
    {
        get => m_ServerTime + (m_TickTime - m_ServerClip) / 1000;
        set => (m_ServerTime, m_ServerClip) = (value, m_TickTime);
    }

    public override void OnUpdate(float deltaTime) => m_TickTime = (int)(long)(Time.RealSinceStart * 1000);

    /// <summary>The local reading of a time in seconds since 1970, UTC.</summary>
    public static DateTime GetDateBySeconds(uint seconds) => DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime();
}
