using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Rendering;

namespace Engine.Assets;

/// <summary>Writes the data of an asset. <see cref="AssetReader"/> reads the values in the same order.</summary>
public sealed class AssetWriter
{
    private readonly ArrayBufferWriter<byte> _bytes = new(256);
    private readonly Dictionary<string, int> _names = [];
    private readonly Dictionary<AssetAddress, int> _addresses = [];
    private readonly string _bundle;
    private readonly Func<EngineObject, AssetAddress>? _takeAlong;

    /// <param name="takeAlong">
    /// Called for a referenced asset that isn't in a bundle yet. Returns the address under which it is added. Null to only find out whether there is one.
    /// </param>
    internal AssetWriter(string bundle, Func<EngineObject, AssetAddress>? takeAlong)
    {
        _bundle = bundle;
        _takeAlong = takeAlong;
    }

    internal ReadOnlyMemory<byte> Written => _bytes.WrittenMemory;

    /// <summary>False when the asset refers to another one that isn't in a bundle yet.</summary>
    internal bool KnowsAll { get; private set; } = true;

    /// <summary>The other bundles to which the asset refers.</summary>
    internal IEnumerable<string> Dependencies => _addresses.Keys.Select(a => a.Bundle).Where(b => b.Length > 0).Distinct();

    public void Write(bool value) => Write((byte)(value ? 1 : 0));

    public void Write(byte value)
    {
        _bytes.GetSpan(1)[0] = value;
        _bytes.Advance(1);
    }

    /// <summary>Small numbers need fewer bytes.</summary>
    public void Write(long value)
    {
        ulong left = (ulong)(value << 1 ^ value >> 63);
        for (; left >= 0x80; left >>= 7)
            Write((byte)(left | 0x80));
        Write((byte)left);
    }

    public void Write(int value) => Write((long)value);

    public void Write(float value)
    {
        BinaryPrimitives.WriteSingleLittleEndian(_bytes.GetSpan(4), value);
        _bytes.Advance(4);
    }

    public void Write(double value)
    {
        BinaryPrimitives.WriteDoubleLittleEndian(_bytes.GetSpan(8), value);
        _bytes.Advance(8);
    }

    public void Write(string value)
    {
        int length = Encoding.UTF8.GetByteCount(value);
        Write(length);
        Encoding.UTF8.GetBytes(value, _bytes.GetSpan(length));
        _bytes.Advance(length);
    }

    /// <summary>Writes a text that is likely to occur several times, such as a class name. It is stored only once.</summary>
    public void WriteName(string name)
    {
        if (_names.TryGetValue(name, out int known))
        {
            Write(known);
            return;
        }
        Write(0);
        Write(name);
        _names[name] = _names.Count + 1;
    }

    /// <summary>Writes numbers, vectors or other structs as they are in memory.</summary>
    public void WriteArray<T>(ReadOnlySpan<T> items) where T : unmanaged
    {
        Write(items.Length);
        WriteRaw(items);
    }

    /// <summary>The same without the count, when the reader knows it.</summary>
    public void WriteRaw<T>(ReadOnlySpan<T> items) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(items);
        bytes.CopyTo(_bytes.GetSpan(bytes.Length));
        _bytes.Advance(bytes.Length);
    }

    /// <summary>Writes a reference to another asset. If that isn't in a bundle yet, it is added to this one.</summary>
    public void WriteReference(EngineObject? asset) => WriteAddress(AddressOf(asset));

    /// <summary>Writes a reference to a shader. Those of the application aren't in a bundle and are found by name.</summary>
    internal void WriteShader(Shader? shader)
    {
        var address = shader == null ? null : AssetAddresses.Find(shader);
        KnowsAll &= address != null || shader is null or { IsEmbedded: true };
        WriteAddress(address);
    }

    internal AssetAddress? AddressOf(EngineObject? asset)
    {
        if (asset == null)
            return null;
        var known = AssetAddresses.Find(asset);
        KnowsAll &= known != null;
        return known ?? _takeAlong?.Invoke(asset);
    }

    public void WriteAddress(AssetAddress? address)
    {
        if (address == null)
        {
            Write(0);
            return;
        }
        if (address.Bundle.Equals(_bundle, StringComparison.OrdinalIgnoreCase))
            address = address with { Bundle = "" };
        if (_addresses.TryGetValue(address, out int known))
        {
            Write(known);
            return;
        }
        Write(1);
        WriteName(address.Bundle);
        WriteName(address.Name);
        WriteName(address.Kind);
        _addresses[address] = _addresses.Count + 2;
    }

    public void Write(in DataValue value)
    {
        Write((byte)value.Kind);
        switch (value.Kind)
        {
            case DataKind.Bool: Write(value.AsBool); break;
            case DataKind.Int: Write(value.AsInt); break;
            case DataKind.Float: Write(value.AsFloat); break;
            case DataKind.Text: Write(value.AsText); break;
            case DataKind.Numbers: WriteArray<float>(value.AsNumbers); break;
            case DataKind.Curve: Write(value.AsCurve); break;
            case DataKind.Record: Write(value.AsRecord); break;
            case DataKind.Asset: WriteAddress(value.AsAsset); break;
            case DataKind.Object: Write(value.ObjectIndex); break;
            case DataKind.Component:
                Write(value.ObjectIndex);
                Write(value.ComponentIndex);
                break;
            case DataKind.List:
                Write(value.AsList.Length);
                foreach (var item in value.AsList)
                    Write(item);
                break;
        }
    }

    public void Write(DataRecord record)
    {
        WriteName(record.ClassName);
        Write(record.Fields.Count);
        foreach (var (name, value) in record.Fields)
        {
            WriteName(name);
            Write(value);
        }
    }

    public void Write(CallArgument argument) => Write(CallArgumentField.ToValue(argument));

    public void Write(Curve curve)
    {
        Write((byte)curve.Wrap);
        WriteArray(curve.Keys);
    }
}
