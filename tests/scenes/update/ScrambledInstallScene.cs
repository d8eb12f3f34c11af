using System.Collections;
using System.Collections.Concurrent;
using Client.Core;
using Client.Resource;
using Client.Scene;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Device;
using Tools.Builder;
using Sample.Server;

namespace Watched.Update;

/// <summary>The whole client starts on an empty device from a package whose files are scrambled, and reaches its login screen without fetching any.</summary>
[StartsClient]
public sealed class ScrambledInstallScene : WatchedScene
{
    private readonly string _work = Directory.CreateTempSubdirectory("scrambled").FullName;
    private readonly ConcurrentQueue<string> _asked = [];

    public override void Build()
    {
        Folders.Persistent = Path.Combine(_work, "home");
        SampleContent.Prepare();
        ServerSettings.Read().ApplyToClient();
        Game.Publish();
        Game.Publisher!.Asked += _asked.Enqueue;

        string package = Path.Combine(_work, "package");
        ScrambledPackage.Make(Folders.Package, package, Game.StartBundles().Append(ContentBuilder.BundleFolder));
        Folders.Package = package;
        ResEncryptionConst.ResEncryptionEnable = true;
        Game.Begin();
    }

    public override IEnumerator Play(Watch watch)
    {
        try
        {
            yield return watch.Until(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading, "the client should reach the login state");
            watch.Check(PanelCoreManager.GetInstance().IsPanelActive("LoginPanel", true), "the login panel should be open");
            yield return watch.Seconds(1);
            yield return watch.Picture("login");

            var missing = ReleaseFolder.MissingAt(Game.Publisher!.Release, Folders.Persistent, Folders.Package);
            watch.Check(missing.Count == 0, $"all files should be restored, but not {string.Join(", ", missing)}");
            watch.Check(ClientVersion.operConfVersion.Length > 0, "the operation files should be installed");
            string[] fetched = [.. _asked.Where(path => path.StartsWith("/files", StringComparison.Ordinal) && !path.EndsWith("filelist", StringComparison.Ordinal))];
            watch.Check(fetched.Length == 0, $"only lists should be fetched, but were: {string.Join(' ', fetched)}");
            while (watch.InWindow)
                yield return null;
        }
        finally
        {
            Directory.Delete(_work, recursive: true);
        }
    }
}
