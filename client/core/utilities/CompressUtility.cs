using System.IO.Compression;
using Engine.Device;

namespace Client.Core;

/// <summary>
/// Unpacks what servers send. Sizes that they state are not believed: each call unpacks up to a limit. A file is replaced only once
/// its new content is complete.
/// </summary>
public static class CompressUtility
{
    /// <summary>The most that one message may unpack to.</summary>
    public const int MessageLimit = 64 << 20;

    /// <summary>The most that one archive may unpack to.</summary>
    public const long ArchiveLimit = 16L << 30;

    /// <summary>
    /// The unpacked content of a zlib stream. The array is exactly as long as the content, because the homeland checks a chunk by its
    /// length.
    /// </summary>
    /// <exception cref="InvalidDataException">The data is damaged, is cut short or unpacks to more than the limit.</exception>
    public static byte[] DecompressBytes(byte[] bytes)
    {
        using var packed = new ZLibStream(new WholeMessage(bytes), CompressionMode.Decompress);
        using var content = new MemoryStream();
        CopyUpTo(packed, content, MessageLimit);
        return content.ToArray();
    }

    /// <summary>Unpacks the first entry of an archive into a file.</summary>
    public static bool DecompressFile(string srcFile, string destFile)
    {
        if (!File.Exists(srcFile))
            return false;
        try
        {
            using var archive = ZipFile.OpenRead(srcFile);
            FileUtils.Replace(destFile, content => Unpack(archive.Entries[0], content, ArchiveLimit) is > 0 and var size ? size : throw new InvalidDataException($"{srcFile} holds nothing"));
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"unpacking {srcFile}");
            return false;
        }
    }

    /// <summary>Unpacks an archive into a folder; without one, into a folder beside the archive that is called like it.</summary>
    public static bool ZipToFile(string strZipPath, string strAddress)
    {
        if (string.IsNullOrEmpty(strZipPath) || !File.Exists(strZipPath))
        {
            Log.Info(string.IsNullOrEmpty(strZipPath) ? "strZipPath is Empty" : "strZipPath not Exists");
            return false;
        }
        try
        {
            string folder = string.IsNullOrEmpty(strAddress)
                ? strZipPath.Replace(Path.GetFileName(strZipPath), Path.GetFileNameWithoutExtension(strZipPath))
                : strAddress;
            Directory.CreateDirectory(folder);
            UnpackAll(strZipPath, folder);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error("ZipToFile Error = " + exception);
            return false;
        }
    }

    public static bool WriteFile(string filePath, byte[]? data)
    {
        if (string.IsNullOrEmpty(filePath) || data is not { Length: > 0 })
            return false;
        try
        {
            FileUtils.Replace(filePath, data);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"writing {filePath}");
            return false;
        }
    }

    private static void UnpackAll(string archivePath, string folder)
    {
        using var archive = ZipFile.OpenRead(archivePath);

        // All names are checked before the first file is written.
        var entries = archive.Entries
            .Select(entry => (Entry: entry, Path: Folders.PathInside(folder, entry.FullName) ?? throw new InvalidDataException($"{entry.FullName} leads out of the folder")))
            .ToList();

        long left = ArchiveLimit;
        foreach (var (entry, path) in entries)
            if (entry.Name.Length == 0)
                Directory.CreateDirectory(path);
            else
                left -= FileUtils.Replace(path, content => Unpack(entry, content, left));
    }

    private static long Unpack(ZipArchiveEntry entry, Stream content, long limit)
    {
        using var packed = entry.Open();
        uint sum = 0;
        long size = CopyUpTo(packed, content, limit, part => sum = FileCRC32.Sum(part, sum));
        return sum == entry.Crc32 ? size : throw new InvalidDataException($"{entry.FullName} is damaged");
    }

    private static long CopyUpTo(Stream from, Stream to, long limit, Action<ReadOnlySpan<byte>>? look = null)
    {
        var part = new byte[64 << 10];
        long copied = 0;
        for (int count; (count = from.Read(part)) > 0; copied += count)
        {
            if (copied + count > limit)
                throw new InvalidDataException($"The content is larger than {limit} bytes");
            to.Write(part, 0, count);
            look?.Invoke(part.AsSpan(0, count));
        }
        return copied;
    }

    /// <summary>
    /// Makes it an error when a message was cut short. The inflater would take the end of its input for the end of the content. It only
    /// reads past the last byte when it has not met the closing checksum, so that read throws.
    /// </summary>
    private sealed class WholeMessage(byte[] bytes) : MemoryStream(bytes)
    {
        public override int Read(byte[] buffer, int offset, int count)
            => Position < Length ? base.Read(buffer, offset, count) : throw new InvalidDataException("The packed data is cut short");
    }
}
