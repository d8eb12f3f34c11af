namespace Client.Core;

/// <summary>A millisecond tick that stands still within a frame.</summary>
public sealed class NativeTime : Singleton<NativeTime>
{
    /// <summary>Milliseconds since the start.</summary>
    public long tick_time { get; private set; }

    /// <summary>The server's time in whole seconds, as <see cref="TimeManager"/> knows it.</summary>
    public int server_time => TimeManager.GetCurServerTime();

    public override void OnUpdate(float deltaTime) => tick_time = (long)(Time.RealSinceStart * 1000);

    /// <summary>The local reading of a time in seconds since 1970, UTC.</summary>
    public static DateTime GetDateBySeconds(uint seconds) => DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime();
}
