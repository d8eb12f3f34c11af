using System.Diagnostics;

namespace Tests;

/// <summary>Finds the programs that this process has started.</summary>
public static class HelperPrograms
{
    public static Process[] Named(string name) => [.. Process.GetProcessesByName(name).Where(IsOurs)];

    /// <summary>With which arguments these programs run, as every user of the computer can read them.</summary>
    public static string ArgumentsOf(string name) => string.Concat(Named(name).Select(program => Read(program, "cmdline")));

    private static bool IsOurs(Process program) => Read(program, "stat").Split(' ') is [_, _, _, var parent, ..] && parent == $"{Environment.ProcessId}";

    private static string Read(Process program, string what)
    {
        try
        {
            return File.ReadAllText($"/proc/{program.Id}/{what}");
        }
        catch (IOException)
        {
            return ""; // It has ended meanwhile.
        }
    }
}
