using System.Net;
using Engine.Device;
using Sample.Server;

namespace Sample;

/// <summary>
/// The servers that all games on this computer use. The game that was started first runs them. When it ends, another one takes its place, so that those who
/// still play can log in again. Servers that were started by hand are used instead. When they end, the open games don't replace them, so that they can be
/// started again, but the next game that is started runs its own.
/// </summary>
public sealed class SharedServers : IDisposable
{
    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(1);

    private readonly ServerSettings _settings;
    private readonly ProgramTurn _turn = new(Folders.Package + ".turn");
    private readonly Timer _waiting;
    private readonly Lock _lock = new();
    private GameServer? _server;
    private PublishServer? _publisher;
    private bool _isOver;

    /// <summary>Whether this game runs the servers when its turn comes. False while it uses servers that were started by hand.</summary>
    private bool _mayRun = true;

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
                _mayRun = true;
            else if (_mayRun)
            {
                _server = GameServer.StartUnlessRunning(_settings);
                if (_server != null)
                {
                    _publisher = PublishUnlessRunning(_settings.PublishPort);
                    return;
                }
                _mayRun = false;
            }

            // Only a game that runs the servers keeps the turn. Otherwise a game that is started later could not run them.
            _turn.Dispose();
            _waiting.Change(s_pause, Timeout.InfiniteTimeSpan);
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
