/*
 * Runs the updater again and again on one device, and changes between the runs what the publisher
 * offers or how it fails. Each part sets a release or a fault, calls Begin or Start, answers the
 * questions it expects and waits for the end. The order counts: the first part installs, the
 * second adds a bundle, and GoStraightThrough can expect silence only because the second has
 * finished. Faults are cleared before the player's OK, so that the repeated try succeeds.
 */
using System.Collections;
using Client.Resource;
using Client.Update;
using Sample.Server;

namespace Watched.Update;

/// <summary>
/// The updater as players see it: installs from the package, fetches a newer release with a moving bar, goes straight through when there
/// is nothing to do, and asks when something fails.
/// </summary>
public sealed class UpdateScene : UpdaterScene
{
    private const string NewBundle = "prefab/normal/lantern.bundle";
    /// <summary>
    /// Large enough for the bar to be seen moving on the slow line.
    /// </summary>
    private const int NewBundleSize = 3_000_000;

    protected override IEnumerator PlayStarts(Watch watch)
    {
        yield return Install(watch);
        yield return FetchNews(watch);
        yield return GoStraightThrough(watch);
        yield return OfferPackage(watch);
        yield return Fail(watch);
        yield return MeetBrokenTables(watch);
    }

    private IEnumerator Install(Watch watch)
    {
        yield return Start(watch);
        CheckComplete(watch, "after the installation");
    }

    private IEnumerator FetchNews(Watch watch)
    {
        Publishing.Release = ReleaseFolder.Next(Publishing.Release, Path.Combine(Work, "next"), bundles =>
        {
            byte[] content = new byte[NewBundleSize];
            // A fixed seed gives the same bytes in every run.
            new Random(3).NextBytes(content);
            File.WriteAllBytes(Path.Combine(bundles, NewBundle), content);
            // One more line break changes an existing file, so the update has to replace something
            // as well as add the new bundle.
            File.AppendAllText(Path.Combine(bundles, ResourceConst.resourceLuaPath, ResourceConst.ResourceLuaBundleFiles), "\n");
        });
        Publishing.BytesPerSecond = SlowLine;
        Begin();
        yield return FollowTheBar(watch, "downloading");
        // The limit is lifted only after the bar has been followed; before that the download could
        // be over too soon.
        Publishing.BytesPerSecond = 0;
        yield return UntilEnd(watch);
        watch.Check(File.Exists(ResourcePath.GetBundleResPath(NewBundle)), "the new content should be in the game");
        CheckComplete(watch, "after the update");
    }

    private IEnumerator GoStraightThrough(Watch watch)
    {
        yield return Start(watch);
        // Lists may be asked for at other paths; a request under "/files" would mean that content
        // was fetched again.
        watch.Check(!Asked.Any(path => path.StartsWith("/files", StringComparison.Ordinal)), $"nothing should be fetched, but was: {string.Join(' ', Asked)}");
    }

    private IEnumerator OfferPackage(Watch watch)
    {
        var before = Publishing.Release;
        // Only the application part changes, so the content stays current and the question is
        // about the package alone. 10203 is shown as 1.2.3.
        Publishing.Release = before with { Application = new() { update_type = (int)EAppUpdateType2.EAppUpdate_Recommend, client_version = 10203, update_size = 640 } };
        Begin();
        yield return Question(watch, "Version 1.2.3 is ready.\nDownload: 640 MB", "new-version");
        yield return Press(watch, "Cancel");
        yield return UntilEnd(watch);

        Publishing.Release = before with { Application = new() { update_type = (int)EAppUpdateType2.EAppUpdate_Force, client_version = 10203 } };
        Begin();
        yield return Question(watch, "Version 1.2.3 is ready.", "forced-version");
        // The forced offer is left unanswered; the old release has to be back before the next
        // start, which then ends without a question.
        Publishing.Release = before;
        Begin();
        yield return UntilEnd(watch);
    }

    private IEnumerator Fail(Watch watch)
    {
        watch.ExpectError("PlatformURL");
        watch.ExpectError("FileList");
        Publishing.Faults.Plan("/root", WebFault.Missing);
        Begin();
        yield return Question(watch, "The game's servers were not found", "no-servers");
        // Cleared while the question is still open, so the try that OK sets off finds the servers.
        Publishing.Faults.Clear();
        yield return Press(watch, "OK");
        yield return UntilEnd(watch);

        // The bundle shrinks to three bytes under the same name, which makes a release with a new
        // list to fetch.
        Publishing.Release = ReleaseFolder.Next(Publishing.Release, Path.Combine(Work, "third"), bundles => File.WriteAllText(Path.Combine(bundles, NewBundle), "new"));
        Publishing.Faults.Plan("DataAndroid/filelist", WebFault.Missing);
        Begin();
        yield return Question(watch, "The list of content could not be fetched.", "no-list");
        Publishing.Faults.Clear();
        yield return Press(watch, "OK");
        yield return UntilEnd(watch);

        // Nobody answers a question in this run, so wrong content for the bundle must be overcome
        // without the player.
        Publishing.Faults.Plan(NewBundle, WebFault.OtherContent, times: 2);
        yield return Start(watch);
        CheckComplete(watch, "after wrong answers");
    }

    private IEnumerator MeetBrokenTables(Watch watch)
    {
        watch.ExpectError(nameof(InvalidDataException));
        // Noted before the broken release is offered, to be compared once the update has ended.
        int before = ClientVersion.confResVersion;
        Publishing.Release = ReleaseFolder.Next(Publishing.Release, Path.Combine(Work, "broken"),
            bundles => File.WriteAllText(Path.Combine(bundles, ResourceConst.ConfDataFolder, ResourceConst.ConfigFolder, "xml_config_dat.zip"), "no archive"));
        Begin();
        yield return Question(watch, "Some rules could not be fetched.");
        yield return Press(watch, "OK");
        // The updater must still come to its end after OK, although the tables remain the old
        // ones.
        yield return UntilEnd(watch);
        watch.Check(ClientVersion.confResVersion == before, "tables that could not be unpacked should not count as the new version");
    }
}
