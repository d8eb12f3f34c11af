using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine.Assets;

/// <summary>Collects assets and writes them as a bundle. The first one added is the main asset.</summary>
/// <param name="name">The path relative to the installation. Other bundles refer to it by this name.</param>
public sealed class BundleWriter(string name)
{
    // An asset is only stored compressed when its size is below this fraction of the original. Otherwise decompressing would cost more than it saves.
    private const double WorthPacking = 0.92;
    private const int FewestPacked = 256;

    private readonly List<Part> _parts = [];
    private readonly HashSet<(string Kind, string Name)> _taken = [];

    /// <summary>An asset and how it is written, or where it is in the store if it has been written.</summary>
    private sealed class Part(AssetInfo info, EngineObject? asset, Action<AssetWriter> write)
    {
        public AssetInfo Info => info;
        public Action<AssetWriter>? Write { get; set; } = write;
        public WeakReference<EngineObject>? Asset { get; } = asset == null ? null : new(asset);
        public string[] Dependencies { get; set; } = [];
        public long Offset { get; set; }
        public int Stored { get; set; }
        public int Length { get; set; }
    }

    public string Name { get; } = name;

    /// <summary>True to compress the assets that become smaller by it.</summary>
    public bool Packs { get; init; } = true;

    /// <summary>Takes the finished assets until the bundle is written. Several bundles can share a file for it.</summary>
    public Stream Store { get; init; } = new MemoryStream();

    /// <summary>Called before an asset is added.</summary>
    public Action? Adding { get; init; }

    public IEnumerable<AssetInfo> Assets => _parts.Select(part => part.Info);

    /// <summary>The bundles to which the assets refer, in order of the references. Only known after the bundle has been written.</summary>
    public IReadOnlyList<string> Dependencies { get; private set; } = [];

    /// <summary>Adds an asset. From now on, assets in this and other bundles can refer to it.</summary>
    public void Add(EngineObject asset)
    {
        Adding?.Invoke();
        var kind = AssetKinds.Of(asset);
        AssetAddresses.Set(asset, Add(new AssetInfo(kind.Name, kind.ClassNameOf(asset), asset.Name), asset, WriteOf(asset)));
    }

    private static Action<AssetWriter> WriteOf(EngineObject asset) => to => AssetKinds.Of(asset).WriteAsset(asset, to);

    // Adds an asset to which another one refers. It gets a new name if its own is empty or already used; nobody looks it up by name.
    private AssetAddress TakeAlong(EngineObject asset)
    {
        var kind = AssetKinds.Of(asset);
        string own = asset.Name.Length > 0 ? asset.Name : kind.Name;
        for (int number = 2; _taken.Contains(KeyOf(kind.Name, asset.Name)) || asset.Name.Length == 0; number++)
            asset.Name = $"{own} {number}";
        Add(asset);
        return AssetAddresses.Find(asset)!;
    }

    /// <summary>Adds a template of which only the data exists.</summary>
    public AssetAddress AddTemplate(string assetName, TreeData tree) => Add(new AssetInfo("template", "", assetName), null, tree.Write);

    /// <summary>Adds a data asset of which only the data exists. The record contains the name of its class.</summary>
    public AssetAddress AddData(string assetName, DataRecord data) => Add(new AssetInfo("data", data.ClassName, assetName), null, to => to.Write(data));

    // Names are compared without regard to upper and lower case.
    private static (string, string) KeyOf(string kind, string assetName) => (kind, assetName.ToUpperInvariant());

    private AssetAddress Add(AssetInfo info, EngineObject? asset, Action<AssetWriter> write)
    {
        if (!_taken.Add(KeyOf(info.Kind, info.Name)))
            throw new ArgumentException($"{Name} has two of the kind \"{info.Kind}\" that are called \"{info.Name}\"");
        _parts.Add(new Part(info, asset, write));
        return new AssetAddress(Name, info.Name, info.Kind);
    }

    /// <summary>
    /// Frees memory while many assets are made: writes all finished ones into the store and forgets them. An asset isn't finished while it refers to
    /// others that are in no bundle yet, or while somebody has it who may still change it.
    /// </summary>
    public static void MakeRoom(IReadOnlyList<BundleWriter> bundles)
    {
        foreach (var bundle in bundles)
            bundle.LetGo();

        // The second collection frees what the finalizers of assets have waited for.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        MainThread.RunPosted();
        GC.Collect();
        foreach (var bundle in bundles)
            bundle.TakeBack();
    }

    private void LetGo()
    {
        foreach (var part in _parts)
        {
            if (part.Asset == null || part.Write == null)
                continue;
            var writer = new AssetWriter(Name, takeAlong: null);
            part.Write(writer);
            if (!writer.KnowsAll)
                continue;
            Put(part, writer);
            part.Write = null;
        }
    }

    /// <summary>What still exists is written again later, as it is then.</summary>
    private void TakeBack()
    {
        foreach (var part in _parts)
            if (part.Write == null && part.Asset!.TryGetTarget(out var asset))
                part.Write = WriteOf(asset);
    }

    public void Save(Stream to)
    {
        var dependencies = new List<string>();
        for (int i = 0; i < _parts.Count; i++)
        {
            var part = _parts[i];
            if (part.Write != null)
            {
                var writer = new AssetWriter(Name, TakeAlong);
                part.Write(writer);
                Put(part, writer);
            }
            dependencies.AddRange(part.Dependencies.Except(dependencies, StringComparer.OrdinalIgnoreCase).ToArray());
        }
        Dependencies = dependencies;

        var index = Index();
        var packedIndex = new MemoryStream();
        Pack(index, packedIndex);
        Span<byte> header = stackalloc byte[BundleFile.HeaderSize];
        BinaryPrimitives.WriteUInt64LittleEndian(header, BundleFile.Mark);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], (int)packedIndex.Length);
        BinaryPrimitives.WriteInt32LittleEndian(header[12..], index.Length);
        to.Write(header);
        packedIndex.WriteTo(to);
        foreach (var part in _parts)
            CopyStored(part, to);
    }

    public byte[] ToArray()
    {
        using var stream = new MemoryStream();
        Save(stream);
        return stream.ToArray();
    }

    private ReadOnlyMemory<byte> Index()
    {
        var index = new AssetWriter(Name, TakeAlong);
        index.WriteName(Name);
        index.Write(Dependencies.Count);
        foreach (string dependency in Dependencies)
            index.WriteName(dependency);
        index.Write(_parts.Count);
        foreach (var part in _parts)
        {
            index.WriteName(part.Info.Kind);
            index.WriteName(part.Info.ClassName);
            index.WriteName(part.Info.Name);
            index.Write(part.Stored);
            index.Write(part.Length);
        }
        return index.Written;
    }

    private void Put(Part part, AssetWriter written)
    {
        part.Dependencies = [.. written.Dependencies];
        part.Length = written.Written.Length;
        part.Offset = Store.Seek(0, SeekOrigin.End);
        Pack(written.Written, Store);
        part.Stored = (int)(Store.Length - part.Offset);
    }

    private void CopyStored(Part part, Stream to)
    {
        byte[] buffer = ArrayPool<byte>.Shared.Rent(1 << 18);
        Store.Position = part.Offset;
        for (int left = part.Stored; left > 0;)
        {
            int count = Math.Min(left, buffer.Length);
            Store.ReadExactly(buffer, 0, count);
            to.Write(buffer, 0, count);
            left -= count;
        }
        ArrayPool<byte>.Shared.Return(buffer);
    }

    private void Pack(ReadOnlyMemory<byte> data, Stream to)
    {
        long start = to.Position;
        if (Packs && data.Length >= FewestPacked)
        {
            using (var stream = new DeflateStream(to, CompressionLevel.Optimal, leaveOpen: true))
                stream.Write(data.Span);
            if (to.Position - start < data.Length * WorthPacking)
                return;
            to.SetLength(start);
        }
        to.Write(data.Span);
    }
}
