/*
 * Plays the taking of a new application package through the real updater, with a publisher whose
 * speed, faults and file contents the steps control. PublishNextVersion writes a package and
 * offers it, TakeOffer starts the updater and accepts, and ReachInstaller waits until the
 * installer's log line names the file, then compares its bytes. The parts must run in their order,
 * because each leaves files on the device that the next one starts from: InstallWhatIsThere needs
 * the package that Fetch completed, and BeginAnewForAnotherVersion needs the torn one from
 * AskForRoom.
 */
using System.Collections;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;
using Tools.Builder;

namespace Watched.Update;

/// <summary>
/// A player takes a newer application package: it is fetched with a moving bar, goes on behind a broken line and behind a closed game,
/// and reaches the installer whole.
/// </summary>
public sealed class NewPackageScene : UpdaterScene
{
    /// <summary>
    /// Every version is published under this one name, so the remains of an older package lie
    /// exactly where the next one goes.
    /// </summary>
    private const string FileName = "game.apk";
    private const int Megabytes = 6;
    /// <summary>
    /// Only the start of the version is given, so the same text fits each version the scene
    /// publishes, from 1.2.3 on.
    /// </summary>
    private const string Offered = "Version 1.2.";
    private const string Failed = "The new version could not be fetched.";

    /// <summary>
    /// Null until the installer has been heard; ReachInstaller sets it back so that the next wait
    /// cannot end on an old report.
    /// </summary>
    private string? _installed;
    /// <summary>
    /// Raised before use, so the first package carries 10203, which players read as 1.2.3.
    /// </summary>
    private int _version = 10202;

    private string Published => Path.Combine(Publishing.Release.Folder, FileName);

    private static string Fetched => Path.Combine(Folders.Persistent, "App", FileName);

    protected override IEnumerator PlayStarts(Watch watch)
    {
        Log.Line += HearInstaller;
        try
        {
            // Nothing in the content changes; the release only moves to a work folder of its own,
            // where the package can be written and replaced.
            Publishing.Release = ReleaseFolder.Next(Publishing.Release, Path.Combine(Work, "release"), _ => { });
            yield return Start(watch);
            yield return Fetch(watch);
            yield return InstallWhatIsThere(watch);
            yield return GoOnAfterFailures(watch);
            yield return GoOnAfterClosing(watch);
            yield return AskForRoom(watch);
            yield return BeginAnewForAnotherVersion(watch);
        }
        finally
        {
            // Runs when a step fails, too, so that no later scene's log lines reach this one.
            Log.Line -= HearInstaller;
        }
    }

    private IEnumerator Fetch(Watch watch)
    {
        PublishNextVersion();
        Publishing.BytesPerSecond = SlowLine;
        yield return TakeOffer(watch, "1-offer");
        yield return watch.Until(() => UpdateController.instance.curDownloadAppPos > 0, "the download should begin");
        yield return FollowTheBar(watch, "2-downloading");
        // Zero lifts the limit, so the rest comes at full speed once the bar has been followed.
        Publishing.BytesPerSecond = 0;
        yield return ReachInstaller(watch);

        // The next package may not hold what this one did.
        var missing = ReleaseFolder.MissingAt(Publishing.Release, Folders.Persistent, package: Work);
        watch.Check(missing.Count == 0, $"the old package's files should have been kept, but not {string.Join(", ", missing)}");
        watch.Check(!UpdateManager.LoadLocalFileList()!.m_FileList.Exists(info => info.stream), "no file should be looked for in the package any more");
    }

    private IEnumerator InstallWhatIsThere(Watch watch)
    {
        // No new version is published here: the finished file from Fetch still matches the offer.
        yield return TakeOffer(watch);
        yield return ReachInstaller(watch);
        watch.Check(!Asked.Contains($"/files/{FileName}"), "a complete package should not be fetched again");
    }

    private IEnumerator GoOnAfterFailures(Watch watch)
    {
        watch.ExpectError("新端下载错误");
        watch.ExpectError("新端下载失败");
        PublishNextVersion();
        // Each fault strikes once, in this order: the first try finds no file, the second breaks
        // off midway, and the third can finish. That makes two questions to answer.
        Publishing.Faults.Plan(FileName, WebFault.Missing, times: 1);
        Publishing.Faults.Plan(FileName, WebFault.CutShort, times: 1);
        yield return TakeOffer(watch);
        yield return Question(watch, Failed);
        yield return Press(watch, "OK");
        yield return Question(watch, Failed, "3-broken-line");
        // Press only builds an iterator here; the button is pressed when FinishBehindWhatIsThere
        // runs it, after the server's copy has been changed.
        yield return FinishBehindWhatIsThere(watch, Press(watch, "OK"));
    }

    private IEnumerator GoOnAfterClosing(Watch watch)
    {
        PublishNextVersion();
        Publishing.BytesPerSecond = SlowLine;
        yield return TakeOffer(watch);
        // Half a second's worth of data has to be there, so that the next start finds a part to go
        // on from.
        yield return watch.Until(() => UpdateController.instance.curDownloadAppPos > SlowLine / 2, "the download should run");

        // In this order: the rest of the package would come at once.
        Begin();
        Publishing.BytesPerSecond = 0;
        yield return Question(watch, Offered);
        yield return FinishBehindWhatIsThere(watch, Press(watch, "OK"));
    }

    private IEnumerator AskForRoom(Watch watch)
    {
        PublishNextVersion();
        // The published file grows to 4 GiB (1L << 32 bytes) more than the device has free, while
        // the offer still names 6 MB.
        using (var huge = File.OpenWrite(Published))
            huge.SetLength(Folders.FreeBytes(Work) + (1L << 32));
        Publishing.BytesPerSecond = SlowLine;
        yield return TakeOffer(watch);
        yield return Question(watch, "There is not enough room on this device.", "4-no-room");
        watch.Check(UpdateController.instance.curDownloadAppPos == 0, "nothing should be written before the player has answered");
        yield return Press(watch, "OK");
        // The player may insist despite the warning; the bytes written now are the remains that
        // the next part begins with.
        yield return watch.Until(() => UpdateController.instance.curDownloadAppPos > 0, "the player's word should start the download");
        Begin();
        // The new start must have come as far as its offer before the next version is published.
        yield return Question(watch, Offered);
    }

    /// <summary>What is left of the huge package has the same name.</summary>
    private IEnumerator BeginAnewForAnotherVersion(Watch watch)
    {
        PublishNextVersion();
        Publishing.BytesPerSecond = 0;
        yield return TakeOffer(watch);
        yield return ReachInstaller(watch);
    }

    /// <summary>The server's copy gets other first bytes meanwhile: they would show if the download began again.</summary>
    private IEnumerator FinishBehindWhatIsThere(Watch watch, IEnumerator goOn)
    {
        // The original bytes are read before the exchange and serve as the expected result. The
        // length stays the same, and the part on the device must already hold the 16 changed bytes
        // for the comparison to succeed.
        byte[] whole = File.ReadAllBytes(Published);
        Replace([.. new byte[16], .. whole.AsSpan(16)]);
        yield return goOn;
        yield return ReachInstaller(watch, whole);
    }

    private void PublishNextVersion()
    {
        byte[] content = new byte[Megabytes << 20];
        // The version is the seed, so each package differs from the one before and yet is the same
        // in every run. 6 << 20 makes 6,291,456 bytes.
        new Random(++_version).NextBytes(content);
        Replace(Archive.Pack([("game", content)]));
        Publishing.Release = Publishing.Release with
        {
            Application = new()
            {
                update_type = (int)EAppUpdateType2.EAppUpdate_Force,
                client_version = _version,
                update_size = Megabytes,
                copy_res = true,
                client_url = $"{Publishing.Address}/files/{FileName}",
            },
        };
    }

    // The server may still be reading the old file.
    private void Replace(byte[] content)
    {
        File.Delete(Published);
        File.WriteAllBytes(Published, content);
    }

    private IEnumerator TakeOffer(Watch watch, string? picture = null)
    {
        Begin();
        yield return Question(watch, Offered, picture);
        yield return Press(watch, "OK");
    }

    private IEnumerator ReachInstaller(Watch watch, byte[]? expected = null)
    {
        yield return watch.Until(() => _installed != null, $"the installer should get version {_version}");
        // Without given bytes the server's present file is the measure; a resumed download passes
        // the original, because the server's copy differs by then.
        watch.Check(_installed == Fetched && File.ReadAllBytes(Fetched).AsSpan().SequenceEqual(expected ?? File.ReadAllBytes(Published)), $"version {_version} should be whole");
        watch.Check(!HasEnded, "the old game should not go on");
        _installed = null;
    }

    // The desktop's installer only tells what it was given.
    private void HearInstaller(LogLine line)
    {
        // The pattern fits only a line that holds the phrase exactly once, and takes what follows
        // it as the path; other lines split into one part and are ignored.
        if (line.Text.Split("no package for this system: ") is [_, var file])
            _installed = file;
    }
}
