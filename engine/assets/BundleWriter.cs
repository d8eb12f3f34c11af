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

    private readonly List<(AssetInfo Info, Action<AssetWriter> Write)> _assets = [];
    private readonly HashSet<(string Kind, string Name)> _taken = [];

    public string Name { get; } = name;

    /// <summary>True to compress the assets that become smaller by it.</summary>
    public bool Packs { get; init; } = true;

    public IEnumerable<AssetInfo> Assets => _assets.Select(a => a.Info);

    /// <summary>The bundles to which the assets refer, in order of the references. Only known after the bundle has been written.</summary>
    public IReadOnlyList<string> Dependencies { get; private set; } = [];

    /// <summary>Adds an asset. From now on, assets in this and other bundles can refer to it.</summary>
    public void Add(EngineObject asset)
    {
        var kind = AssetKinds.Of(asset);
        AssetAddresses.Set(asset, Add(kind.Name, kind.ClassNameOf(asset), asset.Name, to => kind.WriteAsset(asset, to)));
    }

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
    public AssetAddress AddTemplate(string assetName, TreeData tree) => Add("template", "", assetName, tree.Write);

    /// <summary>Adds a data asset of which only the data exists. The record contains the name of its class.</summary>
    public AssetAddress AddData(string assetName, DataRecord data) => Add("data", data.ClassName, assetName, to => to.Write(data));

    // Names are compared without regard to upper and lower case.
    private static (string, string) KeyOf(string kind, string assetName) => (kind, assetName.ToUpperInvariant());

    private AssetAddress Add(string kind, string className, string assetName, Action<AssetWriter> write)
    {
        if (!_taken.Add(KeyOf(kind, assetName)))
            throw new ArgumentException($"{Name} has two of the kind \"{kind}\" that are called \"{assetName}\"");
        _assets.Add((new AssetInfo(kind, className, assetName), write));
        return new AssetAddress(Name, assetName, kind);
    }

    public void Save(Stream to)
    {
        var bodies = new List<ReadOnlyMemory<byte>>();
        var entries = new List<BundleEntry>();
        var dependencies = new List<string>();
        for (int i = 0; i < _assets.Count; i++)
        {
            var (info, write) = _assets[i];
            var writer = new AssetWriter(Name, TakeAlong);
            write(writer);
            dependencies.AddRange(writer.Dependencies.Except(dependencies, StringComparer.OrdinalIgnoreCase).ToArray());
            var body = Pack(writer.Written);
            bodies.Add(body);
            entries.Add(new BundleEntry(info, 0, body.Length, writer.Written.Length));
        }
        Dependencies = dependencies;

        var index = IndexOf(entries);
        var packedIndex = Pack(index);
        Span<byte> header = stackalloc byte[BundleFile.HeaderSize];
        BinaryPrimitives.WriteUInt64LittleEndian(header, BundleFile.Mark);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], packedIndex.Length);
        BinaryPrimitives.WriteInt32LittleEndian(header[12..], index.Length);
        to.Write(header);
        to.Write(packedIndex.Span);
        foreach (var body in bodies)
            to.Write(body.Span);
    }

    public byte[] ToArray()
    {
        using var stream = new MemoryStream();
        Save(stream);
        return stream.ToArray();
    }

    private ReadOnlyMemory<byte> IndexOf(List<BundleEntry> entries)
    {
        var index = new AssetWriter(Name, TakeAlong);
        index.WriteName(Name);
        index.Write(Dependencies.Count);
        foreach (string dependency in Dependencies)
            index.WriteName(dependency);
        index.Write(entries.Count);
        foreach (var entry in entries)
        {
            index.WriteName(entry.Info.Kind);
            index.WriteName(entry.Info.ClassName);
            index.WriteName(entry.Info.Name);
            index.Write(entry.Stored);
            index.Write(entry.Length);
        }
        return index.Written;
    }

    private ReadOnlyMemory<byte> Pack(ReadOnlyMemory<byte> data)
    {
        if (!Packs || data.Length < FewestPacked)
            return data;
        var packed = new MemoryStream();
        using (var stream = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            stream.Write(data.Span);
        return packed.Length < data.Length * WorthPacking ? packed.GetBuffer().AsMemory(0, (int)packed.Length) : data;
    }
}
