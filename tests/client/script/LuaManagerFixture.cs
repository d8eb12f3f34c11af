/*
 * Starts a client with a LuaManager for tests that run Lua. Scripts passed in are written to files
 * and packed into the bundle before InitStart; without any, no bundle is built and a test can load
 * text later through Manager.
 */
using Client.Core;
using Client.Script;
using Engine;
using Tools.Builder.Scripts;

namespace Tests;

/// <summary>A client with scripts of the test's own: packed, opened and required as at start-up.</summary>
public sealed class LuaManagerFixture : IDisposable
{
    private readonly TestClient _client = new();

    public LuaManagerFixture(params (string File, string Text)[] scripts)
    {
        foreach (var (file, text) in scripts)
        {
            string path = _client.PathOf($"scripts/{file}");
            // A file name may contain folders.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        if (scripts.Length > 0)
            ScriptBundles.Build([_client.PathOf("scripts")], $"{ResourcePath.persistentBundlePath}/{ResourceConst.resourceLuaPath}");

        _ = new SceneObject("GameManager");
        Manager = AppFacade.Instance.AddManager<LuaManager>("LuaManager");
        Manager.InitStart();
    }

    public LuaManager Manager { get; }

    public void Dispose()
    {
        // The manager closes while its client still exists.
        Manager.Close();
        _client.Dispose();
    }
}
