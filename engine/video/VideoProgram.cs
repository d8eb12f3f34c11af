using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using Engine.Web;

namespace Engine.Video;

/// <summary>Runs the external decoder. Its answers come through a pipe; it ends when the pipe is closed.</summary>
internal sealed class VideoProgram : IDisposable
{
    private readonly Process _process;
    private readonly StringBuilder _complaints = new();

    /// <summary>Starts the program on a film, with arguments before and after the film's address.</summary>
    public VideoProgram(string program, string[] before, string address, string[] after)
    {
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, RedirectStandardError = true, RedirectStandardInput = true };
        string? path = WebAddress.LocalPath(address);
        string[] input = path is not null
            ? ["-protocol_whitelist", "file", "-i", "file:" + path]
            : ["-protocol_whitelist", "http,https,tcp,tls,crypto", "-rw_timeout", "10000000", "-i", address];
        foreach (string argument in (string[])["-v", "error", .. before, .. input, .. after])
            start.ArgumentList.Add(argument);
        try
        {
            _process = Process.Start(start)!;
        }
        catch (Win32Exception e)
        {
            throw new InvalidDataException($"{program} cannot be started, no film can be shown: {e.Message}", e);
        }
        _process.StandardInput.Close();
        _process.ErrorDataReceived += Note;
        _process.BeginErrorReadLine();
    }

    public Stream Output => _process.StandardOutput.BaseStream;

    /// <summary>What went wrong, once the output has ended; null when nothing did.</summary>
    public string? Failure()
    {
        _process.WaitForExit();
        if (_process.ExitCode == 0)
            return null;
        lock (_complaints)
            return _complaints.Length > 0 ? _complaints.ToString() : $"the decoder ended with {_process.ExitCode}";
    }

    public void Dispose()
    {
        try
        {
            _process.Kill();
        }
        catch (InvalidOperationException)
        {
            // It has ended by itself.
        }
        _process.Dispose();
    }

    private void Note(object sender, DataReceivedEventArgs line)
    {
        lock (_complaints)
            if (line.Data is { Length: > 0 } text && _complaints.Length < 500)
                _complaints.Append(_complaints.Length > 0 ? "; " : "").Append(text);
    }
}
