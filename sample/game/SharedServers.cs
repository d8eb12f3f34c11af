using System.Net;
using Engine.Device;
using Sample.Server;

namespace Sample;

/// <summary>
/// The servers that all games on this computer use. The game that was started first runs them. When it ends, another one takes its place, so that those who
/// still play can log in again. Servers that were started by hand are used instead; no game replaces them when they end.
/// </summary>
internal sealed class SharedServers : IDisposable
{
    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(1);

    private readonly ServerSettings _settings;
    private readonly ProgramTurn _turn = new(SampleContent.Source.Package + ".turn");
    private readonly Timer _waiting;
    private readonly Lock _lock = new();
    private GameServer? _server;
    private PublishServer? _publisher;
    private bool _isOver;

    public SharedServers(ServerSettings settings)
    {
        _settings = settings;
        _waiting = new Timer(_ => RunInTurn());
        RunInTurn();
    }

    public void Dispose()
    {
        lock (_lock)
        {
            _isOver = true;
            _waiting.Dispose();
            _server?.Dispose();
            _publisher?.Dispose();

            // Only now, because the next game reads what this server has saved.
            _turn.Dispose();
        }
    }

    private void RunInTurn()
    {
        lock (_lock)
        {
            if (_isOver)
                return;
            if (!_turn.TryTake())
            {
                _waiting.Change(s_pause, Timeout.InfiniteTimeSpan);
                return;
            }

            _server = GameServer.StartUnlessRunning(_settings);
            _publisher = PublishUnlessRunning(_settings.PublishPort);
        }
    }

    private static PublishServer? PublishUnlessRunning(int port)
    {
        try
        {
            return PublishServer.Start(port, SampleContent.Release);
        }
        catch (HttpListenerException)
        {
            return null;
        }
    }
}
