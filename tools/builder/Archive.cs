/*
 * Writes a zip in memory with its entries sorted by name and stamped with one fixed time, so
 * neither the order of the input nor the clock affects the bytes.
 */
using System.IO.Compression;

namespace Tools.Builder;

/// <summary>Packs files into archives. The same files always result in the same bytes.</summary>
public static class Archive
{
    private static readonly DateTimeOffset s_anyDay = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Pack(IEnumerable<(string Name, byte[] Content)> files)
    {
        using var packed = new MemoryStream();
        // The archive must be closed before ToArray, because closing it writes the zip's
        // directory. That closes the stream too, but ToArray still works on a closed MemoryStream.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
            foreach (var (name, content) in files.OrderBy(file => file.Name, StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(name, CompressionLevel.Optimal);
                entry.LastWriteTime = s_anyDay;
                using var written = entry.Open();
                written.Write(content);
            }
        return packed.ToArray();
    }
}
