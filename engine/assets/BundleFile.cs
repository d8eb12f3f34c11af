using System.Buffers.Binary;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Engine.Assets;

/// <summary>An asset in the index of a bundle file.</summary>
/// <param name="Stored">The size in the file.</param>
/// <param name="Length">The size after decompression. It is the same when the asset isn't compressed.</param>
internal readonly record struct BundleEntry(AssetInfo Info, long Offset, int Stored, int Length);

/// <summary>
/// The file of a bundle. It consists of a header of 16 bytes, the compressed index and the assets, each compressed if that makes it smaller. All
/// sizes in the file are checked before memory is allocated. It can be read on any thread.
/// </summary>
internal sealed class BundleFile : IDisposable
{
    internal const int HeaderSize = 16;
    internal const ulong Mark = 0x31_65_6c_64_6e_75_62_89; // "bundle1" after a byte that no text begins with
    private const int LargestIndex = 64 << 20;

    // The compression can't produce more bytes than this from one byte.
    private const int MostFromOneByte = 1032;

    private readonly SafeFileHandle? _file;
    private readonly byte[] _content = [];

    private BundleFile(SafeFileHandle? file, byte[]? content)
    {
        _file = file;
        _content = content ?? [];
        long length = file == null ? _content.Length : RandomAccess.GetLength(file);
        ReadIndex(length);
    }

    /// <summary>The path relative to the installation. Other bundles refer to it by this name.</summary>
    public string Name { get; private set; } = "";

    public string[] Dependencies { get; private set; } = [];

    public BundleEntry[] Entries { get; private set; } = [];

    public static BundleFile Open(string path)
    {
        var handle = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        try
        {
            return new BundleFile(handle, null);
        }
        catch
        {
            handle.Dispose();
            throw;
        }
    }

    public static BundleFile Open(byte[] content) => new(null, content);

    private void ReadIndex(long fileLength)
    {
        if (fileLength < HeaderSize)
            throw new BrokenDataException("the file is too short for a bundle");
        var header = ReadBytes(0, HeaderSize).Span;
        if (BinaryPrimitives.ReadUInt64LittleEndian(header) != Mark)
            throw new BrokenDataException("the file is no bundle");
        int stored = BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        int length = BinaryPrimitives.ReadInt32LittleEndian(header[12..]);
        if (stored < 0 || length is < 0 or > LargestIndex || HeaderSize + (long)stored > fileLength)
            throw new BrokenDataException("the file has no whole index");

        var index = new AssetReader(Unpack(HeaderSize, stored, length));
        Name = index.ReadName();
        Dependencies = new string[index.ReadCount()];
        for (int i = 0; i < Dependencies.Length; i++)
            Dependencies[i] = index.ReadName();

        Entries = new BundleEntry[index.ReadCount(5)];
        long at = HeaderSize + (long)stored;
        for (int i = 0; i < Entries.Length; i++)
        {
            var entry = new BundleEntry(new AssetInfo(index.ReadName(), index.ReadName(), index.ReadName()), at, index.ReadInt(), index.ReadInt());
            if (entry.Stored < 0 || entry.Length < entry.Stored || (at += entry.Stored) > fileLength)
                throw new BrokenDataException($"the file ends before its asset \"{entry.Info.Name}\"");
            Entries[i] = entry;
        }
    }

    public ReadOnlyMemory<byte> Read(in BundleEntry entry) => Unpack(entry.Offset, entry.Stored, entry.Length);

    private ReadOnlyMemory<byte> Unpack(long offset, int stored, int length)
    {
        if (stored == length)
            return ReadBytes(offset, stored);
        if (length > (long)stored * MostFromOneByte)
            throw new BrokenDataException($"{stored} bytes can't hold {length}");

        try
        {
            var unpacked = GC.AllocateUninitializedArray<byte>(length);
            using var stream = new DeflateStream(new FilePart(this, offset, stored), CompressionMode.Decompress);
            if (stream.ReadAtLeast(unpacked, length, throwOnEndOfStream: false) < length)
                throw new BrokenDataException("the packed data ends too early");
            return unpacked;
        }
        catch (InvalidDataException e)
        {
            throw new BrokenDataException("the packed data is broken: " + e.Message);
        }
    }

    private ReadOnlyMemory<byte> ReadBytes(long offset, int count)
    {
        if (_file == null)
            return _content.AsMemory((int)offset, count);
        var bytes = GC.AllocateUninitializedArray<byte>(count);
        ReadInto(bytes, offset);
        return bytes;
    }

    private void ReadInto(Span<byte> bytes, long offset)
    {
        if (_file == null)
        {
            _content.AsSpan((int)offset, bytes.Length).CopyTo(bytes);
            return;
        }
        while (bytes.Length > 0)
        {
            int read = RandomAccess.Read(_file, bytes, offset);
            if (read == 0)
                throw new BrokenDataException("the file has become shorter");
            bytes = bytes[read..];
            offset += read;
        }
    }

    public void Dispose() => _file?.Dispose();

    /// <summary>The stored bytes of one asset, as the input of the decompression.</summary>
    private sealed class FilePart(BundleFile file, long offset, int length) : Stream
    {
        private int _at;

        public override int Read(Span<byte> buffer)
        {
            var part = buffer[..Math.Min(buffer.Length, length - _at)];
            file.ReadInto(part, offset + _at);
            _at += part.Length;
            return part.Length;
        }

        public override int Read(byte[] buffer, int start, int count) => Read(buffer.AsSpan(start, count));

        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length => length;
        public override long Position { get => _at; set => throw new NotSupportedException(); }
        public override void Flush() { }
        public override long Seek(long to, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int start, int count) => throw new NotSupportedException();
    }
}
