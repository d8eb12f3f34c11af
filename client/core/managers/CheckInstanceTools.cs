using System.ComponentModel;
using System.Diagnostics;

namespace Client.Core;

/// <summary>Counts other running processes of the same installation, for the desktop edition.</summary>
public static class CheckInstanceTools
{
    public static int CheckOtherInstancesWithSamePath()
    {
        string own = Environment.ProcessPath ?? "";
        Log.Info(own);
        int count = 0;
        foreach (var process in Process.GetProcesses())
            using (process)
                if (process.Id != Environment.ProcessId && PathOf(process) is { } path && path.Equals(own, StringComparison.OrdinalIgnoreCase))
                {
                    Log.Info($"检测到同路径实例 PID: {process.Id}, 路径: {path}");
                    count++;
                }

        if (count > 0)
            Log.Warning($"共有 {count} 个实例运行于相同路径！");
        else
            Log.Info("无其他同路径实例运行。");
        return count;
    }

    /// <summary>Null for a process that has ended or may not be looked at.</summary>
    private static string? PathOf(Process process)
    {
        try
        {
            return process.MainModule?.FileName;
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException or NotSupportedException)
        {
            return null;
        }
    }
}
