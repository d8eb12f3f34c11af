/*
 * Checks CompressUtility on zip archives, on single files replaced from an archive, and on zlib
 * messages in memory. The file tests build pack.zip in a temporary folder that belongs to one
 * test, and then look at what is on disk, above all after a failure. The message tests pack bytes
 * themselves and expect either exactly those bytes or an exception.
 */
using System.IO.Compression;
using Client.Core;

namespace Tests;

public sealed class CompressUtilityTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    private string Archive(params (string Name, string Text)[] entries)
    {
        string path = Path.Combine(_folder, "pack.zip");
        // Create refuses an existing file, so a test that needs a second archive must delete the
        // first. The archive is complete only once it is disposed, which happens as the method
        // returns.
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var (name, text) in entries)
        {
            // Disposed in each round, because a new archive allows only one open entry at a time.
            using var writer = new StreamWriter(archive.CreateEntry(name).Open());
            writer.Write(text);
        }
        return path;
    }

    [Fact]
    public void AnArchiveUnpacksBesideItself()
    {
        // Without a target the archive unpacks into a folder of its own name, here pack; a name
        // ending in a slash becomes an empty folder.
        Assert.True(CompressUtility.ZipToFile(Archive(("a/b.txt", "one"), ("c.txt", "two"), ("d/", "")), ""));
        Assert.Equal("one", File.ReadAllText(Path.Combine(_folder, "pack/a/b.txt")));
        Assert.Equal("two", File.ReadAllText(Path.Combine(_folder, "pack/c.txt")));
        Assert.True(Directory.Exists(Path.Combine(_folder, "pack/d")));
    }

    [Fact]
    public void AnArchiveThatReachesOutOfItsFolderChangesNothing()
    {
        ExpectError("leads out of the folder");
        File.WriteAllText(Path.Combine(_folder, "safe.txt"), "mine");
        // The good entry comes first on purpose: writing entry by entry until the bad name turned
        // up would leave good.txt behind.
        Assert.False(CompressUtility.ZipToFile(Archive(("good.txt", "x"), ("../safe.txt", "theirs")), Path.Combine(_folder, "into")));
        Assert.Equal("mine", File.ReadAllText(Path.Combine(_folder, "safe.txt")));
        Assert.False(File.Exists(Path.Combine(_folder, "into/good.txt")));
    }

    [Fact]
    public void AFileStaysUntilItsNewContentIsComplete()
    {
        ExpectError("InvalidDataException");
        string target = Path.Combine(_folder, "tables.dat");
        File.WriteAllText(target, "old");
        Assert.False(CompressUtility.DecompressFile(Archive(("tables.dat", "")), target));
        File.Delete(Path.Combine(_folder, "pack.zip"));
        // The numbers 0 to 19999 have 10 + 180 + 2700 + 36000 + 50000 = 88,890 digits, the length
        // expected below.
        string archive = Archive(("tables.dat", string.Concat(Enumerable.Range(0, 20_000))));
        byte[] broken = File.ReadAllBytes(archive);
        // Turns around four bytes in the middle of the packed data, well behind the entry's
        // header, so the archive opens and fails only while unpacking.
        broken.AsSpan(500, 4).Reverse();
        File.WriteAllBytes(archive + "x", broken);

        Assert.False(CompressUtility.DecompressFile(archive + "x", target));
        Assert.False(CompressUtility.WriteFile(target, []));
        Assert.Equal("old", File.ReadAllText(target));
        Assert.True(CompressUtility.DecompressFile(archive, target));
        Assert.Equal(88_890, new FileInfo(target).Length);
        // The target, pack.zip and pack.zipx; a fourth file would be a leftover of a failed
        // attempt.
        Assert.Equal(3, Directory.GetFiles(_folder).Length);
    }

    private static byte[] Pack(byte[] content)
    {
        var packed = new MemoryStream();
        // The stream has to be closed before the bytes are taken, since closing writes the last
        // block and the checksum.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest))
            zlib.Write(content);
        return packed.ToArray();
    }

    private static byte[] Noise(int size)
    {
        var content = new byte[size];
        // The size is the seed, so each run gets the same bytes. Random content hardly shrinks,
        // which keeps the packed length close to the size.
        new Random(size).NextBytes(content);
        return content;
    }

    /// <summary>
    /// One byte beyond the limit is enough to be refused, however small the packed form of all
    /// those zeros is.
    /// </summary>
    [Fact]
    public void AMessageUnpacksUpToALimit()
        => Assert.Throws<InvalidDataException>(() => CompressUtility.DecompressBytes(Pack(new byte[CompressUtility.MessageLimit + 1])));

    [Theory]
    [InlineData(1)]
    [InlineData(16384)]
    [InlineData(200_000)]
    public void AMessageUnpacksToExactlyItsContent(int size)
    {
        byte[] content = Noise(size);
        Assert.Equal(content, CompressUtility.DecompressBytes(Pack(content)));
        // Bytes behind the end of the zlib stream are ignored and do not reach the content.
        Assert.Equal(content, CompressUtility.DecompressBytes([.. Pack(content), 0, 0, 0]));
    }

    /// <summary>
    /// A zlib stream ends in a checksum of four bytes. Cutting 1 or 4 damages only that, with the
    /// content still whole; cutting 5000 takes content too.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(5000)]
    public void AMessageThatIsCutShortIsRefused(int missing)
        => Assert.Throws<InvalidDataException>(() => CompressUtility.DecompressBytes(Pack(Noise(16384))[..^missing]));
}
