/*
 * Starts the client from a scrambled copy of the package and records each path asked of the
 * publisher. BeforeStart has to subscribe and switch the package folder before the client runs, so
 * that the record is whole. Steps waits for the login and then checks that the release's files are
 * all present and that the record names no content file.
 */
using System.Collections;
using System.Collections.Concurrent;
using Client.Core;
using Client.Program;
using Client.Scene;
using Client.UI;
using Client.Update;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Watched.Update;

/// <summary>The whole client starts on an empty device from a package whose files are scrambled, and reaches its login screen without fetching any.</summary>
public sealed class ScrambledInstallScene : ClientScene
{
    /// <summary>
    /// Filled by the publisher's event while the client runs and read at the end of Steps; the
    /// concurrent queue allows for requests reported from other threads.
    /// </summary>
    private readonly ConcurrentQueue<string> _asked = [];

    protected override void BeforeStart()
    {
        Game.Publishing.Asked += _asked.Enqueue;
        string package = Path.Combine(Game.Work, "scrambled");
        // Reads the plain package, so Folders.Package may point to the scrambled one only
        // afterwards.
        ScrambledPackage.Make(Folders.Package, package, ClientProgram.StartBundles().Append(ContentBuilder.BundleFolder));
        Folders.Package = package;
    }

    protected override IEnumerator Steps()
    {
        // The state alone is not enough, since the loading screen may still cover the login.
        yield return Watch.Until(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading, "the client should reach the login state");
        Watch.Check(PanelCoreManager.GetInstance().IsPanelActive("LoginPanel", true), "the login panel should be open");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("login");

        var missing = ReleaseFolder.MissingAt(Game.Publishing.Release, Folders.Persistent, Folders.Package);
        Watch.Check(missing.Count == 0, $"all files should be restored, but not {string.Join(", ", missing)}");
        Watch.Check(ClientVersion.operConfVersion.Length > 0, "the operation files should be installed");
        // A path such as "/files/x/filelist" is allowed, "/files/x.bundle" is not, and requests
        // outside "/files" do not count.
        string[] fetched = [.. _asked.Where(path => path.StartsWith("/files", StringComparison.Ordinal) && !path.EndsWith("filelist", StringComparison.Ordinal))];
        Watch.Check(fetched.Length == 0, $"only lists should be fetched, but were: {string.Join(' ', fetched)}");
    }
}
