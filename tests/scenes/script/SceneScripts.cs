using Client.Core;
using Client.Resource;
using Client.Script;
using Engine;
using Engine.Device;
using Tools.Builder.Scripts;

namespace Watched.Script;

/// <summary>The sample's scripts for a watched scene: packed into a folder of the scene's own, which is gone afterwards.</summary>
public sealed class SceneScripts : IDisposable
{
    private readonly string _oldHome = Folders.Persistent;
    private readonly string _home = Directory.CreateTempSubdirectory().FullName;

    public SceneScripts()
    {
        Folders.Persistent = _home;
        ScriptBundles.Build(SourceFolders, $"{ResourcePath.persistentBundlePath}/{ResourceConst.resourceLuaPath}");
    }

    public static string[] SourceFolders => SampleContent.Source.FoldersOf("scripts");

    /// <summary>Opens a script state with the entry script and that of one panel.</summary>
    public static void Start(string panel)
    {
        _ = new SceneObject("GameManager");
        var manager = AppFacade.Instance.AddManager<LuaManager>("LuaManager");
        manager.InitStart();
        manager.RequireFile("Logic/Game");
        manager.RequireFile("UI/" + panel);
    }

    public static void Stop() => Facade.AppGameManager!.DestroyNow();

    public void Dispose()
    {
        Folders.Persistent = _oldHome;
        Directory.Delete(_home, true);
    }
}
