namespace Client.Config;

/// <summary>Opens the database files of the configuration folder.</summary>
internal static class DatabaseFile
{
    /// <summary>
    /// Hands the opened file to its database. A broken file is logged and serves what could be indexed; a missing one throws.
    /// </summary>
    public static void Open(string fileName, Func<Stream, string?> index)
    {
        string path = CfgSaveMgr.GetCfgPath(fileName);
        var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read);
        try
        {
            if (index(stream) is null)
                stream.Dispose();
        }
        catch (Exception exception)
        {
            Log.Error($"The database {path} is damaged: {exception.Message}");
        }
    }
}
