/*
 * Gives a test a client home in a temporary folder, with the given scripts packed into bundles and
 * a LuaManager started on them. Folders.Persistent is shared by the whole process, so the
 * constructor redirects it before anything is built, and Dispose puts it back.
 */
using Client.Core;
using Client.Resource;
using Client.Script;
using Engine;
using Engine.Device;
using Tools.Builder.Scripts;

namespace Tests;

/// <summary>A client with scripts of the test's own: packed, opened and required as at start-up.</summary>
public sealed class ScriptHome : IDisposable
{
    /// <summary>
    /// Read by the initialiser, before the constructor changes the setting.
    /// </summary>
    private readonly string _oldHome = Folders.Persistent;
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public ScriptHome(params (string File, string Text)[] scripts)
    {
        FrameLoop.Reset();
        Folders.Persistent = Path.Combine(_folder, "home");
        foreach (var (file, text) in scripts)
        {
            string path = Path.Combine(_folder, "scripts", file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        // Without scripts the source folder doesn't exist, so there is nothing to pack.
        if (scripts.Length > 0)
            ScriptBundles.Build(Path.Combine(_folder, "scripts"), $"{ResourcePath.persistentBundlePath}/{ResourceConst.resourceLuaPath}");

        new SceneObject("GameManager");
        Manager = AppFacade.Instance.AddManager<LuaManager>("LuaManager");
        Manager.InitStart();
    }

    public LuaManager Manager { get; }

    public void Dispose()
    {
        // The manager is closed before its files are deleted.
        Manager.Close();
        FrameLoop.Reset();
        Directory.Delete(_folder, true);
        Folders.Persistent = _oldHome;
    }
}
