using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Engine.Device;

/// <summary>A program that works for the game, which talks to it through pipes. Its life ends with this object's.</summary>
internal abstract class HelperProgram : IDisposable
{
    private const int LongestComplaint = 500;

    private readonly Process _process;
    private readonly StringBuilder _complaints = new();

    /// <summary>Throws an <see cref="InvalidDataException"/> when the program isn't there.</summary>
    protected HelperProgram(ProcessStartInfo start)
    {
        start.RedirectStandardOutput = start.RedirectStandardError = start.RedirectStandardInput = true;
        try
        {
            _process = Process.Start(start)!;
        }
        catch (Win32Exception e)
        {
            throw new InvalidDataException($"{Path.GetFileName(start.FileName)} cannot be started: {e.Message}", e);
        }
        _process.ErrorDataReceived += Note;
        _process.BeginErrorReadLine();
    }

    public Stream Output => _process.StandardOutput.BaseStream;

    protected Stream Input => _process.StandardInput.BaseStream;

    /// <summary>What went wrong, once the output has ended; null when nothing did.</summary>
    public string? Failure()
    {
        _process.WaitForExit();
        if (_process.ExitCode == 0)
            return null;
        lock (_complaints)
            return _complaints.Length > 0 ? _complaints.ToString() : $"the program ended with {_process.ExitCode}";
    }

    /// <summary>May be called from any thread, and more than once.</summary>
    public void Dispose()
    {
        End();
        _process.Dispose();
    }

    /// <summary>The time that it has had from the processor; 0 when it has ended.</summary>
    protected TimeSpan WorkedFor()
    {
        try
        {
            return _process.TotalProcessorTime;
        }
        catch (Exception e) when (e is InvalidOperationException or Win32Exception)
        {
            return TimeSpan.Zero;
        }
    }

    protected void End()
    {
        try
        {
            _process.Kill();
        }
        catch (InvalidOperationException)
        {
            // It has ended by itself.
        }
    }

    private void Note(object sender, DataReceivedEventArgs line)
    {
        lock (_complaints)
            if (line.Data is { Length: > 0 } text && _complaints.Length < LongestComplaint)
                _complaints.Append(_complaints.Length > 0 ? "; " : "").Append(text);
    }
}
