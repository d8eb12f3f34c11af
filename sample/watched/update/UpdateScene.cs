/*
 * Plays whole runs of the updater against a local server and checks what reaches the disk and the
 * player. Build redirects the persistent folder, starts the server and shows the loading screen;
 * Play then goes through five steps that build on each other, since each finds the files and the
 * release that the one before has left. A step changes the release or plans a fault, calls Begin,
 * and waits with UntilEnd or Question while the updater works in real time.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Platform.Desktop;
using Client.Resource;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Device;
using Engine.UI;
using Sample.Server;
using Sample.Theme;

namespace Sample.Watched.Update;

/// <summary>
/// The updater as players see it: installs from the package, fetches a newer release with a moving bar, goes straight through when there
/// is nothing to do, and asks when something fails.
/// </summary>
public sealed class UpdateScene : WatchedScene
{
    private const string NewBundle = "prefab/normal/lantern.bundle";
    private const int NewBundleSize = 3_000_000;
    /// <summary>
    /// With 3,000,000 bytes to fetch, this speed makes the download last about 1.5 seconds, long
    /// enough to see the bar in many places.
    /// </summary>
    private const int SlowLine = 2_000_000;

    /// <summary>
    /// Read when the scene is created, before Build sets the folder, so that Play can put it back.
    /// </summary>
    private readonly string _oldHome = Folders.Persistent;
    private readonly string _work = Directory.CreateTempSubdirectory("update").FullName;
    /// <summary>
    /// Paths asked of the server. The server's event adds to the list while the scene reads it, so
    /// each use takes the lock.
    /// </summary>
    private readonly List<string> _asked = [];
    private PublishServer _server = null!;
    private ThemeStage _stage = null!;
    private SceneObject _screen = null!;
    private bool _hasBegun;

    /// <summary>
    /// Until the new run has begun, isUpdateEnd may still tell of the run before, so _hasBegun is
    /// asked first.
    /// </summary>
    private bool HasEnded => _hasBegun && UpdateController.instance.isUpdateEnd;

    /// <summary>
    /// Begin hides the dialog, so the search has to include inactive objects.
    /// </summary>
    private SceneObject Dialog => _screen.GetComponentInChildren<UpdateConfirmPanel>(includeInactive: true)!.Owner;

    public override void Build()
    {
        // A folder that does not exist yet inside a fresh temporary one, so the first run finds
        // nothing installed. It is set before the content and the platform are prepared.
        Folders.Persistent = Path.Combine(_work, "home");
        SampleContent.Prepare();
        DesktopPlatform.Install();
        _server = PublishServer.Start(0, SampleContent.Release);
        _server.Asked += path =>
        {
            lock (_asked)
                _asked.Add(path);
        };
        // Needs the address of the running server, so it comes after Start.
        Publisher.Announce(_server.RootUrl);

        _stage = new ThemeStage();
        _screen = SampleContent.Open("prefab/ui/start/loading.bundle").Load<SceneObject>()!.Copy(_stage.Root);
    }

    public override IEnumerator Play(Watch watch)
    {
        try
        {
            yield return Install(watch);
            yield return FetchNews(watch);
            yield return GoStraightThrough(watch);
            yield return OfferPackage(watch);
            yield return Fail(watch);
        }
        finally
        {
            // Runs at the end of Play and also when its enumerator is disposed early, so the
            // global folder does not stay redirected.
            _server.Dispose();
            Folders.Persistent = _oldHome;
        }
    }

    private IEnumerator Install(Watch watch)
    {
        yield return Start(watch);
        CheckComplete(watch, "after the installation");
    }

    private IEnumerator FetchNews(Watch watch)
    {
        // The new release differs in two ways: it has one more bundle, and a file that was there
        // before gets a longer text. The fixed seed makes the bundle the same in each run.
        _server.Release = ReleaseFolder.Next(_server.Release, Path.Combine(_work, "next"), bundles =>
        {
            byte[] content = new byte[NewBundleSize];
            new Random(3).NextBytes(content);
            File.WriteAllBytes(Path.Combine(bundles, NewBundle), content);
            File.AppendAllText(Path.Combine(bundles, ResourceConst.resourceLuaPath, ResourceConst.ResourceLuaBundleFiles), "\n");
        });
        _server.BytesPerSecond = SlowLine;
        var bar = _screen.GetComponentInChildren<Slider>()!;
        var values = new HashSet<float>();
        // The condition also collects the places of the bar. It is asked once per frame until it
        // first returns true, so only places up to the picture are counted, each value once.
        yield return Start(watch, () =>
        {
            values.Add(bar.Value);
            return bar.Value is > 0.6f and < 0.8f;
        }, "downloading");
        // Lifts the limit, so that later steps are not slowed down.
        _server.BytesPerSecond = 0;
        watch.Check(values.Count > 10, $"the bar should move, but took {values.Count} places");
        watch.Check(File.Exists(ResourcePath.GetBundleResPath(NewBundle)), "the new content should be in the game");
        CheckComplete(watch, "after the update");
    }

    private IEnumerator GoStraightThrough(Watch watch)
    {
        // Forgets the requests of earlier steps. The run may still ask for other paths; only those
        // under "/files" count as fetching content.
        lock (_asked)
            _asked.Clear();
        yield return Start(watch);
        lock (_asked)
            watch.Check(!_asked.Exists(path => path.StartsWith("/files", StringComparison.Ordinal)), $"nothing should be fetched, but was: {string.Join(' ', _asked)}");
    }

    private IEnumerator OfferPackage(Watch watch)
    {
        var before = _server.Release;
        // The copy differs only in what it says about the application. The version 10203 has to
        // reach the player as 1.2.3 and the size 640 as 640 MB.
        _server.Release = before with { Application = new() { update_type = (int)EAppUpdateType2.EAppUpdate_Recommend, client_version = 10203, update_size = 640 } };
        Begin();
        yield return Question(watch, "版本 1.2.3 已经备好。\n下载：640 MB", "new-version");
        yield return Press(watch, "Cancel");
        yield return UntilEnd(watch);

        _server.Release = before with { Application = new() { update_type = (int)EAppUpdateType2.EAppUpdate_Force, client_version = 10203 } };
        Begin();
        yield return Question(watch, "版本 1.2.3 已经备好。", "forced-version");
        // The forced question gets no answer. The former release is put back and a new Begin,
        // which hides the dialog, starts a run that can end.
        _server.Release = before;
        Begin();
        yield return UntilEnd(watch);
    }

    private IEnumerator Fail(Watch watch)
    {
        // Announced before the faults are planned, because the errors come up while the updater
        // runs.
        watch.ExpectError("PlatformURL");
        watch.ExpectError("FileList");
        _server.Faults.Plan("/root", WebFault.Missing);
        Begin();
        yield return Question(watch, "没有找到游戏的服务器", "no-servers");
        // The fault has to go before the button is pressed, or the next attempt could meet it
        // again.
        _server.Faults.Clear();
        yield return Press(watch, "OK");
        yield return UntilEnd(watch);

        _server.Release = ReleaseFolder.Next(_server.Release, Path.Combine(_work, "third"), bundles => File.WriteAllText(Path.Combine(bundles, NewBundle), "new"));
        _server.Faults.Plan("DataAndroid/filelist", WebFault.Missing);
        Begin();
        yield return Question(watch, "内容清单未能取到。", "no-list");
        _server.Faults.Clear();
        yield return Press(watch, "OK");
        yield return UntilEnd(watch);

        // No question is awaited in this run: it has to reach its end without the player, and the
        // check then asks for the right files.
        _server.Faults.Plan(NewBundle, WebFault.OtherContent, times: 2);
        yield return Start(watch);
        CheckComplete(watch, "after wrong answers");
    }

    private void Begin()
    {
        // Both lines clear the traces of the last run. Otherwise HasEnded could be true at once,
        // and Question could take the old dialog for a new one.
        _hasBegun = false;
        Dialog.SetActive(false);
        ApplicationSetting.Init(() =>
        {
            _hasBegun = true;
            UpdateController.BeginUpdate();
        });
    }

    private IEnumerator Start(Watch watch, Func<bool>? isWorthAPicture = null, string picture = "")
    {
        Begin();
        yield return UntilEnd(watch, isWorthAPicture, picture);
    }

    /// <summary>
    /// Waits frame by frame until the run ends or 30 seconds of real time have passed; the check
    /// after the loop reports a run that took too long. If a condition is given, the first frame
    /// that meets it gets a picture.
    /// </summary>
    private IEnumerator UntilEnd(Watch watch, Func<bool>? isWorthAPicture = null, string picture = "")
    {
        double patience = Time.RealSinceStart + 30;
        do
        {
            yield return Breathe(watch);
            // In this kind of loop continue goes on to the test at the bottom, so the time limit
            // holds here too. Without a condition the result is null, which is not true either.
            if (isWorthAPicture?.Invoke() != true)
                continue;
            // Dropped after its first success, so there is one picture at most.
            isWorthAPicture = null;
            yield return watch.Picture(picture);
        }
        while (!HasEnded && Time.RealSinceStart < patience);
        watch.Check(HasEnded, "the update should come to its end");
    }

    /// <summary>The server works in real time; off screen the frames would run ahead of it.</summary>
    private static IEnumerator Breathe(Watch watch)
    {
        if (!watch.InWindow)
            Thread.Sleep(2);
        yield return null;
    }

    private IEnumerator Question(Watch watch, string content, string picture)
    {
        // If no dialog appears in time the loop just ends, and the check of the text has to show
        // the failure.
        for (double patience = Time.RealSinceStart + 30; !Dialog.IsActive && Time.RealSinceStart < patience;)
            yield return Breathe(watch);
        yield return null;
        string shown = Dialog.Transform.Find("Frame/Content")!.GetComponent<Label>()!.Text;
        watch.Check(shown.StartsWith(content, StringComparison.Ordinal), $"the player should be told \"{content}\", but is told \"{shown}\"");
        yield return watch.Picture(picture);
    }

    private IEnumerator Press(Watch watch, string button)
    {
        var rect = (RectTransform)_screen.Transform.FindDescendant(button)!;
        // Presses the middle of the button as a place on the screen, so the click takes the way of
        // real input instead of calling the handler.
        var place = _stage.Camera.WorldToScreen(rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
        yield return watch.Press(new Vector2(place.X, place.Y));
    }

    private void CheckComplete(Watch watch, string when)
    {
        // Both folders are passed, so a file of the release may lie in the persistent folder or in
        // the package.
        var missing = ReleaseFolder.MissingAt(_server.Release, Folders.Persistent, Folders.Package);
        watch.Check(missing.Count == 0, $"{when} all files should be there and right, but not {string.Join(", ", missing)}");
    }
}
