/*
 * Runs CompressUtility on real archives in a temporary folder and checks that refused or damaged
 * input leaves existing files as they were. Archive writes pack.zip into that folder, a test hands
 * its path to the utility and then looks at the files on disk. xUnit makes a new instance for each
 * test, so each has its own folder, which Dispose deletes with its contents.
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
        // Create mode throws if pack.zip exists, so a test must delete the old one before a second
        // call. The zip's directory is written when this is disposed, on return.
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach (var (name, text) in entries)
        {
            // Create mode allows one open entry at a time, so the writer has to close before the
            // next round.
            using var writer = new StreamWriter(archive.CreateEntry(name).Open());
            writer.Write(text);
        }
        return path;
    }

    [Fact]
    public void An_archive_unpacks_beside_itself()
    {
        // An empty target means a folder beside the archive, named after it without the extension.
        Assert.True(CompressUtility.ZipToFile(Archive(("a/b.txt", "one"), ("c.txt", "two"), ("d/", "")), ""));
        Assert.Equal("one", File.ReadAllText(Path.Combine(_folder, "pack/a/b.txt")));
        Assert.Equal("two", File.ReadAllText(Path.Combine(_folder, "pack/c.txt")));
        Assert.True(Directory.Exists(Path.Combine(_folder, "pack/d")));
    }

    [Fact]
    public void An_archive_that_reaches_out_of_its_folder_changes_nothing()
    {
        File.WriteAllText(Path.Combine(_folder, "safe.txt"), "mine");
        // The harmless entry comes first, so a utility that checked names only while writing would
        // leave good.txt behind.
        Assert.False(CompressUtility.ZipToFile(Archive(("good.txt", "x"), ("../safe.txt", "theirs")), Path.Combine(_folder, "into")));
        Assert.Equal("mine", File.ReadAllText(Path.Combine(_folder, "safe.txt")));
        Assert.False(File.Exists(Path.Combine(_folder, "into/good.txt")));
    }

    [Fact]
    public void A_file_stays_until_its_new_content_is_complete()
    {
        string target = Path.Combine(_folder, "tables.dat");
        File.WriteAllText(target, "old");
        Assert.False(CompressUtility.DecompressFile(Archive(("tables.dat", "")), target));
        File.Delete(Path.Combine(_folder, "pack.zip"));
        string archive = Archive(("tables.dat", string.Concat(Enumerable.Range(0, 20_000))));
        byte[] broken = File.ReadAllBytes(archive);
        // Damages the packed data but not the zip's directory at the end, so the failure comes
        // while unpacking, not on opening.
        broken.AsSpan(500, 4).Reverse();
        File.WriteAllBytes(archive + "x", broken);

        Assert.False(CompressUtility.DecompressFile(archive + "x", target));
        Assert.False(CompressUtility.WriteFile(target, []));
        Assert.Equal("old", File.ReadAllText(target));
        Assert.True(CompressUtility.DecompressFile(archive, target));
        // 10 * 1 + 90 * 2 + 900 * 3 + 9000 * 4 + 10000 * 5 = 88890 digits.
        Assert.Equal(88_890, new FileInfo(target).Length);
        // The target and two archives: no temporary file is left by success or failure.
        Assert.Equal(3, Directory.GetFiles(_folder).Length);
    }

    [Fact]
    public void A_message_unpacks_up_to_a_limit()
    {
        byte[] Pack(int size)
        {
            var packed = new MemoryStream();
            // The stream must be disposed before ToArray, or the last block would be missing.
            using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest))
                zlib.Write(Enumerable.Repeat((byte)7, size).ToArray());
            return packed.ToArray();
        }

        byte[] content = CompressUtility.DecompressBytes(Pack(16384));
        Assert.All(content.Take(16384), value => Assert.Equal(7, value));
        // The returned array may be longer than the content; what follows must be zero.
        Assert.All(content.Skip(16384), value => Assert.Equal(0, value));
        Assert.Throws<InvalidDataException>(() => CompressUtility.DecompressBytes(Pack(CompressUtility.MessageLimit + 1)));
    }
}
