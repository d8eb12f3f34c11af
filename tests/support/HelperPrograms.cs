using System.Diagnostics;

namespace Tests;

/// <summary>Finds the programs that this process has started.</summary>
public static class HelperPrograms
{
    public static Process[] Named(string name) => [.. Process.GetProcessesByName(name).Where(IsOurs)];

    private static bool IsOurs(Process program)
    {
        try
        {
            return File.ReadAllText($"/proc/{program.Id}/stat").Split(' ')[3] == $"{Environment.ProcessId}";
        }
        catch (IOException)
        {
            return false; // It has ended meanwhile.
        }
    }
}
