using Engine;
using Engine.Assets;
using Engine.Device;

namespace Tests;

/// <summary>
/// A client as at the start of its process, for one test: an empty world, no singletons, first values, and empty folders of its own.
/// Fixtures that build on it can be combined: those of one test share one client, which ends with the last of them.
/// </summary>
public sealed class TestClient : IDisposable
{
    /// <summary>How many times longer than usual web servers may take, which run in the same process on a machine that may be busy.</summary>
    private const int Patience = 60;

    private static int s_users;
    private static string s_work = "";
    private static (string Package, string Persistent, string Temporary, string Pictures) s_foldersBefore;

    private bool _isDisposed;

    public TestClient()
    {
        if (s_users++ > 0)
            return;

        Reset();
        Zk_WebRequest.s_Patience = Patience;
        s_work = Directory.CreateTempSubdirectory("test").FullName;
        s_foldersBefore = (Folders.Package, Folders.Persistent, Folders.Temporary, Folders.Pictures);
        Folders.Persistent = PathOf("home");
        Folders.Temporary = PathOf("cache");
        Folders.Pictures = PathOf("pictures");
    }

    /// <summary>A folder that goes with the test.</summary>
    public string Work => s_work;

    /// <summary>A place in that folder.</summary>
    public string PathOf(string name) => Path.Combine(s_work, name);

    public void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        if (--s_users > 0)
            return;

        Reset();
        (Folders.Package, Folders.Persistent, Folders.Temporary, Folders.Pictures) = s_foldersBefore;
        PackageFiles.Forget();
        Directory.Delete(s_work, recursive: true);
        LogJudge.Judge();
    }

    private static void Reset()
    {
        FrameLoop.Reset();
        Bundle.CloseAll(withAssets: true);
        ClientStatics.Restore();
    }
}
