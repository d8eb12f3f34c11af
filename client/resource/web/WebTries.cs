using System.Collections;
using Engine.Assets;
using Engine.Web;

namespace Client.Resource;

/// <summary>A request to a web server. It is repeated if it fails, and then sent to the standby address.</summary>
internal sealed class WebTries(string url, int timeout, bool retriesTimeouts, int retries, string? standbyUrl, int standbyTries, bool addsTime)
{
    private const long LargestText = 8L << 20;
    private const int MostRetries = 10;
    private const double FirstPause = 0.1, LongestPause = 5;

    /// <summary>The seconds before the standby server is used. It may have the same problem as the first server, so it gets some time.</summary>
    private const double StandbyPause = 1;

    private readonly int m_Timeout = timeout * Zk_WebRequest.s_Patience;

    public string Url { get; } = addsTime ? WithTime(url) : url;

    public float Precheck { get; init; } = 1;

    /// <summary>When true, an answer that isn't a bundle counts as a failure.</summary>
    public bool WantsBundle { get; init; }

    public WebRequest? Last { get; private set; }

    public Bundle? Bundle { get; private set; }

    public Zk_Request_Result Result { get; private set; }

    private static string WithTime(string address) => $"{address}{(address.Contains('?') ? '&' : '?')}t={DateTime.Now.Ticks}";

    public IEnumerator Run()
    {
        yield return Try(Url);
        if (IsAnswered(Zk_Request_Result.Succeed))
            yield break;
        if (!retriesTimeouts && (!Last!.IsDone || Last.Outcome == WebOutcome.TimedOut))
        {
            Result = Zk_Request_Result.Failed_Timeout;
            yield break;
        }

        // The pause gets longer with each try. Otherwise the requests of many clients could overload a server that is just starting again.
        for (int i = 0; i < Math.Min(retries, MostRetries); i++)
        {
            yield return Pause(Math.Min(FirstPause * Math.Pow(2, i), LongestPause));
            yield return Try(Url);
            if (IsAnswered(Zk_Request_Result.Succeed_Retry))
                yield break;
        }
        if (string.IsNullOrEmpty(standbyUrl))
        {
            Result = Zk_Request_Result.Failed_Standby_None;
            yield break;
        }

        string standby = addsTime ? WithTime(standbyUrl) : standbyUrl;
        for (int i = 0; i < standbyTries; i++)
        {
            yield return Pause(StandbyPause);
            yield return Try(standby);
            if (IsAnswered(Zk_Request_Result.Succeed_Standby))
                yield break;
        }
        Result = Zk_Request_Result.Failed_Standby;
    }

    private static IEnumerator Pause(double seconds)
    {
        double end = Time.RealSinceStart + seconds;
        while (Time.RealSinceStart < end)
            yield return null;
    }

    private IEnumerator Try(string address)
    {
        Last?.Dispose();
        Last = WebRequest.Get(address, m_Timeout);
        if (!WantsBundle)
            Last.LargestSize = LargestText;
        Last.Send();
        if (Precheck is <= 0 or >= 1)
        {
            yield return Last;
            yield break;
        }
        double checkTime = Time.RealSinceStart + Precheck * m_Timeout;
        while (!Last.IsDone && (Time.RealSinceStart < checkTime || Last.Progress >= Precheck))
            yield return null;
    }

    private bool IsAnswered(Zk_Request_Result result)
    {
        if (!Last!.Succeeded)
            return false;
        if (WantsBundle && (Bundle = Bundle.Open(Last.Bytes)) == null)
            return false;
        Result = result;
        return true;
    }
}
