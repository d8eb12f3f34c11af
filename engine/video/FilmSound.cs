/*
 * Supplies a film's sound as stereo samples that a background thread decodes with ffmpeg. Run
 * starts the program and Fill moves its output into a queue, which the player of the sound empties
 * through Peek and Advance. The count of frames read from the queue also gives the time by which
 * Film corrects its clock. Close may come at any moment, even before the program has started.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Audio;
using Engine.Web;

namespace Engine.Video;

/// <summary>The sound of a film from a certain time on. It is decoded slightly ahead of what is heard.</summary>
internal sealed class FilmSound : SampleSource
{
    private const int BlockFrames = 2048;

    private readonly SampleQueue _queue = new(2, AudioOutput.Frequency);
    /// <summary>
    /// Guards _program together with _closed, so that either Close or Run disposes the program,
    /// whichever comes second.
    /// </summary>
    private readonly Lock _gate = new();
    private readonly string _address;
    private readonly double _start;
    private VideoProgram? _program;
    private volatile bool _closed;

    public FilmSound(string address, double start) : base(2, AudioOutput.Frequency)
    {
        _address = address;
        _start = start;
        new Thread(Run) { IsBackground = true, Name = "Film sound" }.Start();
    }

    /// <summary>True when the sound can start without a pause.</summary>
    public bool IsReady => _queue.IsComplete || _queue.Waiting >= BlockFrames;

    /// <summary>True when everything has been played.</summary>
    public bool IsOver => _queue.IsComplete && _queue.Waiting == 0;

    /// <summary>The time in the film whose sound is being played now.</summary>
    public double Heard => _start + (double)_queue.ReadFrames / Frequency;

    public override long Position
    {
        // Counted in frames from the beginning of the film: after a start at 2 seconds and 100
        // frames read, it is 2 * Frequency + 100.
        get => (long)(_start * Frequency) + _queue.ReadFrames;
        set
        {
            // Does nothing. To jump, the whole film is opened again at another time.
        }
    }

    /// <summary>
    /// Frames may still wait in the queue then, unlike with IsOver.
    /// </summary>
    public override bool IsAtEnd => _queue.IsComplete;

    public override int Peek(Span<float> into) => _queue.Peek(into);

    public override void Advance(int frames) => _queue.Advance(frames);

    public override bool WaitForMore()
    {
        Thread.Sleep(1);
        return !_closed;
    }

    public override void Close()
    {
        lock (_gate)
        {
            _closed = true;
            _program?.Dispose();
        }
    }

    private void Run()
    {
        try
        {
            // The output must be interleaved stereo floats at the queue's frequency, because Fill
            // copies the bytes unconverted.
            string[] after = ["-map", "0:a:0", "-vn", "-sn", "-dn", "-ac", "2", "-ar", $"{AudioOutput.Frequency}", "-f", "f32le", "pipe:1"];
            var program = new VideoProgram("ffmpeg", ["-ss", _start.ToString("0.######", CultureInfo.InvariantCulture)], _address, after);
            lock (_gate)
            {
                _program = program;
                if (_closed)
                    program.Dispose();
            }
            Fill(program.Output);
        }
        catch (Exception e)
        {
            // Close disposes the program while Fill may be reading from it, so an exception after
            // that is expected.
            if (!_closed)
                Log.Exception(e, $"decoding the sound of {WebAddress.WithoutQuery(_address)}");
        }
        // Also set after a failure. Otherwise IsReady could stay false and the film would never
        // start.
        _queue.IsComplete = true;
    }

    private void Fill(Stream pipe)
    {
        float[] block = new float[BlockFrames * 2];
        Span<byte> bytes = MemoryMarshal.AsBytes(block.AsSpan());
        while (!_closed)
        {
            int read = pipe.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
            // A frame has 8 bytes. An incomplete one at the end is dropped.
            int frames = read / (2 * sizeof(float));
            // Waiting for room keeps the decoder from running further ahead than the queue can
            // hold.
            while (_queue.Free < frames && !_closed)
                Thread.Sleep(5);
            _queue.Write(block.AsSpan(0, frames * 2));
            if (read < bytes.Length)
                return;
        }
    }
}
