using System.Collections;
using Engine.Web;

namespace Client.Update;

/// <summary>Follows the downloads of single files.</summary>
internal static class DownloadProgress
{
    private const double StallSeconds = 10;

    /// <summary>Shows how the download goes on, and ends it when nothing arrives any more.</summary>
    public static IEnumerator Follow(WebRequest request, Action<long, long>? show = null)
    {
        long shown = 0;
        for (double deadline = Time.RealSinceStart + StallSeconds; !request.IsDone;)
        {
            yield return null;
            if (request.ReceivedBytes != shown)
            {
                shown = request.ReceivedBytes;
                show?.Invoke(shown, Math.Max(request.ExpectedBytes, 0));
                deadline = Time.RealSinceStart + StallSeconds;
            }
            else if (Time.RealSinceStart > deadline)
                request.Abort();
        }
    }
}
