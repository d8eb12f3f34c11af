using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Client.Config;

namespace Sample.Server;

/// <summary>Handles one message of a client.</summary>
public delegate void Answer<in T>(ClientConnection client, T request);

/// <summary>
/// A small game server for playing and testing. It has one port for the login and one for the world, and only accepts connections from this computer.
/// Each service and module registers the messages that it answers. Only one of them runs at a time.
/// </summary>
public sealed class GameServer : IDisposable
{
    private delegate void Handler(ClientConnection client, ReadOnlySpan<byte> body);

    private const int MostWaitingClients = 1024;
    private const float TickSeconds = 0.1f;
    private const float TickOfSlowLine = 0.01f;

    private readonly Dictionary<int, Handler> _handlers = [];
    private readonly HashSet<ClientConnection> _clients = [];
    private readonly Lock _lock = new();
    private readonly TcpListener _login;
    private readonly TcpListener _scene;
    private volatile bool _isEnding;

    private GameServer(ServerSettings settings)
    {
        Settings = settings;
        _login = new TcpListener(IPAddress.Loopback, settings.LoginPort);
        _scene = new TcpListener(IPAddress.Loopback, settings.ScenePort);
        Accounts = new AccountService(this);
        World = new WorldService(this);
        Modules =
        [
            .. typeof(GameServer).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ServerModule)) && !type.IsAbstract)
                .OrderBy(type => type.Name, StringComparer.Ordinal).Select(type => (ServerModule)Activator.CreateInstance(type, this)!),
        ];
    }

    public ServerSettings Settings { get; }

    public ServerSwitches Switches { get; } = new();

    public AccountService Accounts { get; }

    public WorldService World { get; }

    public IReadOnlyList<ServerModule> Modules { get; }

    public MessageLog Received { get; } = new();

    public string Address => IPAddress.Loopback.ToString();

    public int LoginPort => ((IPEndPoint)_login.LocalEndpoint).Port;

    public int ScenePort => ((IPEndPoint)_scene.LocalEndpoint).Port;

    /// <summary>How many messages clients have sent.</summary>
    public long ReceivedMessages { get; private set; }

    /// <summary>The clients that are currently connected.</summary>
    public ClientConnection[] Clients
    {
        get
        {
            lock (_lock)
                return [.. _clients];
        }
    }

    /// <summary>Called with messages for the person who runs the server.</summary>
    public event Action<string>? Reported;

    /// <summary>Starts a server that runs until it is disposed.</summary>
    /// <exception cref="SocketException">One of its ports is already used.</exception>
    public static GameServer Start(ServerSettings settings)
    {
        var server = new GameServer(settings);
        try
        {
            server._login.Start(MostWaitingClients);
            server._scene.Start(MostWaitingClients);
        }
        catch
        {
            server.Dispose();
            throw;
        }
        _ = server.Accept(server._login);
        _ = server.Accept(server._scene);
        _ = Task.Run(server.RunClock);
        return server;
    }

    /// <summary>
    /// Returns null if the ports are already used. Usually this means that another server was started by hand, which can be used instead.
    /// </summary>
    public static GameServer? StartUnlessRunning(ServerSettings settings)
    {
        try
        {
            return Start(settings);
        }
        catch (SocketException exception) when (exception.SocketErrorCode == SocketError.AddressAlreadyInUse)
        {
            return null;
        }
    }

    public void Dispose()
    {
        _isEnding = true;
        _login.Dispose();
        _scene.Dispose();
        foreach (var client in Clients)
            Forget(client);
    }

    public T Module<T>() where T : ServerModule => Modules.OfType<T>().Single();

    /// <summary>
    /// Stops the server's threads until the returned object is disposed. For several steps that belong together, or for looking at the state of a
    /// scene.
    /// </summary>
    public Lock.Scope Hold() => _lock.EnterScope();

    internal void ForEachModule(Action<ServerModule> action)
    {
        foreach (ServerModule module in Modules)
            action(module);
    }

    internal void On<T>(Enum id, Answer<T> answer) where T : WireRecord, new()
    {
        if (!_handlers.TryAdd(Convert.ToInt32(id), (client, body) => answer(client, WireRecord.Decode<T>(body))))
            throw new InvalidOperationException($"Two classes answer {id}");
    }

    internal void Handle(ClientConnection client, int id, ReadOnlySpan<byte> body)
    {
        lock (_lock)
        {
            ReceivedMessages++;
            if (client.Player is { } from)
                Received.Add(id, from, body);
            if (!Switches.IgnoresEverything && _handlers.TryGetValue(id, out var handler))
                handler(client, body);
        }
    }

    internal void Forget(ClientConnection client)
    {
        lock (_lock)
        {
            _clients.Remove(client);
            if (client.Player is { } player && player.Connection == client)
                World.Leave(player);
        }
        client.Dispose();
    }

    internal void Report(string what) => Reported?.Invoke(what);

    private async Task RunClock()
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(TickSeconds));
        long before = Stopwatch.GetTimestamp();
        while (await timer.WaitForNextTickAsync() && !_isEnding)
        {
            long now = Stopwatch.GetTimestamp();
            try
            {
                using var held = Hold();
                if (!Switches.StopsClock)
                    World.Advance((float)Stopwatch.GetElapsedTime(before, now).TotalSeconds);
            }
            catch (Exception exception)
            {
                Report($"the world stumbled: {exception}");
            }

            before = now;
            timer.Period = TimeSpan.FromSeconds(Switches.RoundTrip > 0 ? TickOfSlowLine : TickSeconds);
        }
    }

    private async Task Accept(TcpListener listener)
    {
        while (true)
            try
            {
                var socket = await listener.AcceptSocketAsync();
                socket.NoDelay = true;
                var client = new ClientConnection(socket, this);
                lock (_lock)
                    _clients.Add(client);
                _ = Task.Run(client.Receive);
            }
            catch (Exception) when (_isEnding)
            {
                return;
            }
            catch (SocketException exception)
            {
                Report($"a client could not connect: {exception.Message}");
            }
    }
}
