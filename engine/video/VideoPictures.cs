using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Web;

namespace Engine.Video;

/// <summary>
/// Decodes the pictures of a film from a certain time on. A separate thread keeps a few of them ready. The rows of a picture start at the bottom.
/// </summary>
internal sealed class VideoPictures : IDisposable
{
    private const int MostAhead = 4;

    private readonly Lock _gate = new();
    private readonly Queue<Color32[]> _ready = new();
    private readonly Stack<Color32[]> _free = new();
    private readonly SemaphoreSlim _room = new(MostAhead);
    private readonly string _address;
    private readonly VideoFacts _facts;
    private VideoProgram? _program;
    private long _taken;
    private volatile bool _closed, _isComplete;
    private volatile string? _failure;

    public VideoPictures(string address, VideoFacts facts, double start)
    {
        _address = address;
        _facts = facts;
        Start = start;
        new Thread(Run) { IsBackground = true, Name = "Film pictures" }.Start();
    }

    public double Start { get; }

    /// <summary>Why there are no pictures, or null.</summary>
    public string? Failure => _failure;

    public bool HasPicture
    {
        get
        {
            lock (_gate)
                return _ready.Count > 0;
        }
    }

    /// <summary>True when all pictures have been taken.</summary>
    public bool IsAtEnd => _isComplete && !HasPicture;

    /// <summary>The time in the film at which the next picture must be shown.</summary>
    public double NextDue => Start + _taken / _facts.FrameRate;

    /// <summary>
    /// Returns the latest picture that should be visible at this time, or null if there is no new one since the last call. Return it with
    /// <see cref="GiveBack"/> after use.
    /// </summary>
    public Color32[]? Take(double time)
    {
        Color32[]? newest = null;
        lock (_gate)
        {
            while (_ready.Count > 0 && NextDue <= time + 1e-6)
            {
                if (newest is not null)
                    Recycle(newest);
                newest = _ready.Dequeue();
                _taken++;
            }
        }
        return newest;
    }

    public void GiveBack(Color32[] picture)
    {
        lock (_gate)
            Recycle(picture);
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _closed = true;
            _program?.Dispose();
        }
        _room.Release();
    }

    private void Recycle(Color32[] picture)
    {
        _free.Push(picture);
        _room.Release();
    }

    private void Run()
    {
        try
        {
            string[] after =
            [
                "-map", "0:v:0", "-an", "-sn", "-dn",
                "-vf", string.Create(CultureInfo.InvariantCulture, $"fps={_facts.FrameRate:0.#####},scale={_facts.Width}:{_facts.Height},vflip"),
                "-pix_fmt", "rgba", "-f", "rawvideo", "pipe:1",
            ];
            var program = new VideoProgram("ffmpeg", ["-ss", Start.ToString("0.######", CultureInfo.InvariantCulture)], _address, after);
            lock (_gate)
            {
                _program = program;
                if (_closed)
                    program.Dispose();
            }
            int count = ReadAll(program.Output);
            if (!_closed && program.Failure() is { } failure)
            {
                // If a film is damaged, the pictures before the damaged part are still shown.
                if (count == 0)
                    _failure = failure;
                Log.Warning($"The film {WebAddress.WithoutQuery(_address)} is damaged: {failure}");
            }
            else if (!_closed && count == 0 && Start == 0)
            {
                _failure = "it holds no pictures";
            }
        }
        catch (Exception e)
        {
            if (!_closed)
                _failure = e.Message;
        }
        _isComplete = true;
    }

    private int ReadAll(Stream pipe)
    {
        for (int count = 0; ; count++)
        {
            _room.Wait();
            if (_closed)
                return count;
            Color32[] picture = NextFree();
            if (pipe.ReadAtLeast(MemoryMarshal.AsBytes(picture.AsSpan()), picture.Length * 4, throwOnEndOfStream: false) < picture.Length * 4)
                return count;
            lock (_gate)
                _ready.Enqueue(picture);
        }
    }

    private Color32[] NextFree()
    {
        lock (_gate)
            return _free.TryPop(out Color32[]? free) ? free : new Color32[_facts.Width * _facts.Height];
    }
}
