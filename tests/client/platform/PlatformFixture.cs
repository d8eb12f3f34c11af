using System.Collections.Concurrent;
using Client.Platform.Desktop;
using Client.Script;
using Engine;
using Sample.Server;

namespace Tests;

/// <summary>A client on the desktop's stand-ins, with a local player, the publisher's web server, and scripts that note every call.</summary>
public sealed class PlatformFixture : IDisposable
{
    private const string Answers = """
        local heard = {}
        function TakeHeard()
          local all = table.concat(heard, "; ")
          heard = {}
          return all
        end
        for _, name in ipairs { "OnSdkPayPC", "OnJoinRoomComplete", "BeginRecording", "OnSpeechToText", "OnPlayRecordFilComplete" } do
          CallMethodFromCS[name] = function(...) table.insert(heard, table.concat({ name, ... }, " ")) end
        end
        setmetatable(CallMethodFromCS, { __index = function() return function() end end })
        """;

    private readonly TestClient _client = new();
    private readonly EntityFixture _entities = new();
    private readonly ConcurrentQueue<string> _told = new();
    private readonly ConcurrentQueue<string> _logged = new();

    public PlatformFixture()
    {
        Script(Answers);
        DesktopPlatform.Install();
        Web = PublishServer.Start(0, new Release { Folder = _client.Work });
        Web.Told += _told.Enqueue;
        Log.Written += Note;
    }

    public PublishServer Web { get; }

    public string WholeLog => string.Join('\n', _logged);

    /// <summary>Waits for calls into the scripts, and answers those since the last time.</summary>
    public static string Heard()
    {
        string heard = "";
        Frames.RunUntil(() => (heard = Util.Invoke<string>("TakeHeard") ?? "").Length > 0);
        return heard;
    }

    /// <summary>Waits for the next request that the web server takes.</summary>
    public string Request()
    {
        string? request = null;
        Frames.RunUntil(() => _told.TryDequeue(out request));
        return request!;
    }

    public void Script(string text) => _entities.Scripts.Manager.LoadLuaContent(text, "test");

    public void Dispose()
    {
        Log.Written -= Note;
        Web.Dispose();
        _entities.Dispose();
        _client.Dispose();
    }

    private void Note(LogLine line) => _logged.Enqueue(line.Text);
}
