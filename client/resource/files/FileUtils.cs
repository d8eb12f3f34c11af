using System.Text;

namespace Client.Resource;

/// <summary>
/// Methods for the folders and files of the client's own data. A file is replaced in one step, so that readers get either the old or the new content, but
/// never a part of it.
/// </summary>
public static partial class FileUtils
{
    public static readonly Encoding config_encoding = new UTF8Encoding(false);

    private const string Unfinished = ".temp";

    public static void CreateDirectory(string? path)
    {
        if (!string.IsNullOrEmpty(path))
            Directory.CreateDirectory(path.Replace('\\', '/'));
    }

    /// <summary>Copies a folder with its content, except for files of version control and editors.</summary>
    public static void CopyDirectory(string? src, string? dest)
    {
        if (string.IsNullOrEmpty(src) || string.IsNullOrEmpty(dest))
            return;
        foreach (string folder in Directory.GetDirectories(src))
            if (!folder.Contains(".git", StringComparison.OrdinalIgnoreCase))
                CopyDirectory(folder, Path.Combine(dest, Path.GetFileName(folder)));
        foreach (string file in Directory.GetFiles(src))
        {
            if (file.EndsWith(".meta", StringComparison.Ordinal))
                continue;
            Directory.CreateDirectory(dest);
            File.Copy(file, Path.Combine(dest, Path.GetFileName(file)), overwrite: true);
        }
    }

    /// <summary>Deletes everything in a folder, or makes the folder.</summary>
    public static void ClearDirectory(string dir)
    {
        if (Directory.Exists(dir))
            foreach (var entry in new DirectoryInfo(dir).GetFileSystemInfos())
                Delete(entry);
        else
            Directory.CreateDirectory(dir);
    }

    public static void DeleteDirectory(string? dir)
    {
        if (!Directory.Exists(dir) && !IsSystemDrive(dir))
            return;
        if (IsSystemDrive(dir))
            Log.Error($"该目录无法删除 ： {dir}");
        else
            Delete(new DirectoryInfo(dir!));
    }

    /// <summary>Deletes a folder that the client itself has created. It may be on any drive.</summary>
    internal static void DeleteOwnDirectory(string dir)
    {
        if (Directory.Exists(dir))
            Delete(new DirectoryInfo(dir));
    }

    private static bool IsSystemDrive(string? dir) => dir?.Replace('\\', '/').StartsWith("C:/", StringComparison.Ordinal) == true;

    // If the entry is a link, only the link is deleted, not its target.
    private static void Delete(FileSystemInfo entry)
    {
        if (entry is DirectoryInfo { LinkTarget: null } folder)
            foreach (var inner in folder.GetFileSystemInfos())
                Delete(inner);
        else if (entry is FileInfo { LinkTarget: null })
            entry.Attributes = FileAttributes.Normal;
        entry.Delete();
    }

    public static void GetDirAllFiles(DirectoryInfo? dir, List<string>? list)
    {
        if (dir is not { Exists: true } || list == null)
            return;
        foreach (var file in dir.GetFiles())
            list.Add(file.FullName.Replace('\\', '/'));
        foreach (var folder in dir.GetDirectories())
            GetDirAllFiles(folder, list);
    }

    public static List<string> GetAllFileList(string path)
    {
        var list = new List<string>();
        GetDirAllFiles(new DirectoryInfo(path), list);
        return list;
    }

    public static void DeleteFile(string? path)
    {
        if (File.Exists(path))
            File.Delete(path);
    }

    public static long GetFileSize(string? path)
    {
        try
        {
            return File.Exists(path) ? new FileInfo(path).Length : 0;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"reading the size of {path}");
            return 0;
        }
    }

    /// <summary>Replaces the content of a file, completely or not at all.</summary>
    internal static void Replace(string path, byte[] bytes) => Replace(path, content =>
    {
        content.Write(bytes);
        return bytes.Length;
    });

    /// <param name="write">Writes the content and returns how many bytes it wrote. When it throws, the old file stays.</param>
    internal static long Replace(string path, Func<Stream, long> write)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        string unfinished = path + Unfinished;
        try
        {
            long written;
            using (var content = File.Create(unfinished))
                written = write(content);
            File.Move(unfinished, path, overwrite: true);
            return written;
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
    }

    public static bool WriteFile2DirSafely(string? path, byte[] bytes)
    {
        if (string.IsNullOrEmpty(path))
            return false;
        try
        {
            path = path.Replace('\\', '/');
            Directory.CreateDirectory(path[..path.LastIndexOf('/')]);
            Replace(path, bytes);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"Write file failed! {exception.Message}");
            return false;
        }
    }

    public static bool WriteFileSafely(string? path, string text) => WriteFile2DirSafely(path, config_encoding.GetBytes(text));

    /// <summary>
    /// Writes a record as XML. Returns false without writing if the path has no folder or there is nothing to write. If the disk fails, throws an
    /// exception.
    /// </summary>
    public static bool WriteXmlToFile(WireRecord? obj, string? path)
    {
        if (string.IsNullOrEmpty(path) || Path.GetDirectoryName(path) is not { Length: > 0 } || WriteToXmlString(obj) is not { Length: > 0 } xml)
            return false;
        Replace(path, config_encoding.GetBytes(xml));
        return true;
    }

    public static string WriteToXmlString(WireRecord? obj)
    {
        try
        {
            return RecordXml.Write(obj ?? throw new ArgumentNullException(nameof(obj)));
        }
        catch (Exception exception)
        {
            Log.Info($"A record can't be written as XML: {exception}");
            return "";
        }
    }

    public static bool ReadXmlFromFile<T>(string? path, ref T? value) where T : WireRecord, new()
    {
        if (!File.Exists(path))
            return false;
        try
        {
            value = RecordXml.Read<T>(File.ReadAllText(path));
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"ReadXmlFromFile Failed {path}, {typeof(T).Name}, {exception}");
            return false;
        }
    }
}
