using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Engine.Device;

/// <summary>A separate program that does some work for the game and communicates through pipes. It is ended when this object is disposed.</summary>
internal abstract class HelperProgram : IDisposable
{
    private const int LongestComplaint = 500;

    private readonly Process _process;
    private readonly IDisposable? _companion;
    private readonly StringBuilder _complaints = new();

    /// <summary>Throws an <see cref="InvalidDataException"/> when the program isn't installed.</summary>
    /// <param name="companion">What the program needs while it runs. It is disposed with the program.</param>
    protected HelperProgram(ProcessStartInfo start, IDisposable? companion = null)
    {
        _companion = companion;
        start.RedirectStandardOutput = start.RedirectStandardError = start.RedirectStandardInput = true;
        try
        {
            _process = Process.Start(start)!;
        }
        catch (Win32Exception e)
        {
            companion?.Dispose();
            throw new InvalidDataException($"{Path.GetFileName(start.FileName)} cannot be started: {e.Message}", e);
        }
        _process.ErrorDataReceived += Note;
        _process.BeginErrorReadLine();
    }

    public Stream Output => _process.StandardOutput.BaseStream;

    protected Stream Input => _process.StandardInput.BaseStream;

    /// <summary>Waits for the end of the program and returns its error message; null when it was successful.</summary>
    public virtual string? Failure()
    {
        _process.WaitForExit();
        if (_process.ExitCode == 0)
            return null;
        lock (_complaints)
            return _complaints.Length > 0 ? _complaints.ToString() : $"the program ended with {_process.ExitCode}";
    }

    /// <summary>Can be called on any thread and more than once.</summary>
    public void Dispose()
    {
        End();
        _process.Dispose();
        _companion?.Dispose();
    }

    /// <summary>The processor time that the program has used; 0 when it has ended.</summary>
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
            // The program has already ended.
        }
    }

    private void Note(object sender, DataReceivedEventArgs line)
    {
        lock (_complaints)
            if (line.Data is { Length: > 0 } text && _complaints.Length < LongestComplaint)
                _complaints.Append(_complaints.Length > 0 ? "; " : "").Append(text);
    }
}
