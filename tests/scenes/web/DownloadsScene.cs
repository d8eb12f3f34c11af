/*
 * Runs all downloads of a table at once against a MisbehavingServer and compares each outcome with
 * the expected one. The index in s_downloads ties together a row in the window, a request and the
 * name of its file. Build has to come before Play, because Show writes into the rows made there.
 * Play polls until every request is done, and only then looks at the outcomes and at the files in
 * its temporary folder.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Engine.Web;
using Sample.Theme;

namespace Watched;

/// <summary>Downloads from a server that stalls, breaks off and lies; each ends in time and leaves no half file.</summary>
public sealed class DownloadsScene : WatchedScene
{
    /// <summary>
    /// Given only to the rows that expect TimedOut, so the scene need not wait a minute for them.
    /// </summary>
    private const double TimeOut = 1.5;

    // For servers that do answer: how fast their bytes reach the disk is the machine's matter.
    private const double LongPatience = 60;

    /// <summary>
    /// The window's height, the rows and the checks all follow from this table, so a new entry
    /// needs no change elsewhere.
    /// </summary>
    private static readonly (string Path, WebOutcome Expected)[] s_downloads =
    [
        ("/bytes/50000000", WebOutcome.Success),
        ("/no-length", WebOutcome.Success),
        ("/missing", WebOutcome.ProtocolError),
        ("/silent", WebOutcome.TimedOut),
        ("/stalls", WebOutcome.TimedOut),
        ("/cut", WebOutcome.ConnectionError),
        ("/boasts", WebOutcome.DataError),
        ("/endless", WebOutcome.DataError),
        ("/noise", WebOutcome.ConnectionError),
    ];

    private readonly List<(Slider Bar, Label Outcome)> _rows = [];

    public override void Build()
    {
        RectTransform window = ThemeControls.Window(new ThemeStage().Root, "下载 Downloads", 290, 110, 700, 80 + 52 * s_downloads.Length);
        for (int i = 0; i < s_downloads.Length; i++)
        {
            float y = 48 + 52 * i;
            ThemeControls.Text(window, s_downloads[i].Path, 36, y, 190, 34, 18, ThemeColors.TextDark);
            _rows.Add((ThemeControls.Bar(window, "bar-jade", 230, y + 8, 240, 18, 0), ThemeControls.Text(window, "", 500, y, 180, 34, 18, ThemeColors.Cinnabar)));
        }
    }

    public override IEnumerator Play(Watch watch)
    {
        using var server = new MisbehavingServer();
        string folder = Directory.CreateTempSubdirectory("downloads").FullName;

        // The first picture compiles shaders; that time is not the servers'.
        yield return watch.Drawn();
        // ToArray sends each request exactly once; without it, every pass over the lazy query
        // would start the downloads again.
        var requests = s_downloads.Select((download, i) => WebRequest.Download(server.Address + download.Path, Path.Combine(folder, $"{i}"),
            download.Expected == WebOutcome.TimedOut ? TimeOut : LongPatience).Send()).ToArray();

        yield return ShowUntil(watch, requests, () => requests.All(request => request.IsDone));
        yield return watch.Picture("ended");
        for (int i = 0; i < requests.Length; i++)
        {
            watch.Check(requests[i].Outcome == s_downloads[i].Expected, $"{s_downloads[i].Path} ends as {s_downloads[i].Expected}, not {requests[i].Outcome}");
            watch.Check(File.Exists(Path.Combine(folder, $"{i}")) == requests[i].Succeeded, $"{s_downloads[i].Path} leaves a file only when it is whole");
        }
        // Counts files under any name, so a partial file beside the target is noticed too. With
        // this table two may remain.
        watch.Check(Directory.GetFiles(folder).Length == s_downloads.Count(download => download.Expected == WebOutcome.Success), "nothing half-written is left");
        Directory.Delete(folder, true);
    }

    private IEnumerator ShowUntil(Watch watch, WebRequest[] requests, Func<bool> ended) => watch.Until(() =>
    {
        // Asked before the rows are drawn, so that the last pass shows final outcomes. The other
        // way round, a request ending in between would leave its row outdated in the picture.
        bool hasEnded = ended();
        Show(requests);
        return hasEnded;
    }, "the downloads should end");

    private void Show(WebRequest[] requests)
    {
        for (int i = 0; i < requests.Length; i++)
        {
            var (bar, outcome) = _rows[i];
            bar.Value = requests[i].Progress;
            outcome.Text = requests[i].Outcome.ToString();
            outcome.Color = requests[i].Succeeded ? ThemeColors.Jade : ThemeColors.Cinnabar;
        }
    }
}
