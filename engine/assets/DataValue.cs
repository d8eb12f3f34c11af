/*
 * Holds one stored field value as a kind plus either 64 bits or an object reference. The factory
 * methods pick the kind and pack the value, and the properties below unpack it again. The
 * properties don't check the kind, so a reader must look at Kind first: the wrong one can give
 * null, meaningless bits or a failed cast. A null text, curve or asset becomes the default value,
 * whose kind is None.
 */
namespace Engine.Assets;

/// <summary>A value of an authored field as it is stored in a bundle, before it is converted to the field's type.</summary>
public readonly struct DataValue
{
    /// <summary>
    /// Used by Bool, Int, Float, Object and Component; zero for the other kinds.
    /// </summary>
    private readonly long _bits;
    private readonly object? _content;

    private DataValue(DataKind kind, long bits, object? content = null)
    {
        Kind = kind;
        _bits = bits;
        _content = content;
    }

    public DataKind Kind { get; }

    public static DataValue Of(bool value) => new(DataKind.Bool, value ? 1 : 0);
    public static DataValue Of(long value) => new(DataKind.Int, value);
    /// <summary>
    /// Keeps the exact bit pattern, which AsFloat turns back without rounding.
    /// </summary>
    public static DataValue Of(double value) => new(DataKind.Float, BitConverter.DoubleToInt64Bits(value));
    public static DataValue Of(string? value) => value == null ? default : new(DataKind.Text, 0, value);
    public static DataValue Of(float[] numbers) => new(DataKind.Numbers, 0, numbers);
    public static DataValue Of(Curve? curve) => curve == null ? default : new(DataKind.Curve, 0, curve);
    public static DataValue Of(DataValue[] items) => new(DataKind.List, 0, items);
    public static DataValue Of(DataRecord record) => new(DataKind.Record, 0, record);
    public static DataValue Of(AssetAddress? asset) => asset == null ? default : new(DataKind.Asset, 0, asset);

    public static DataValue Of(CallArgument argument) => CallArgumentField.ToValue(argument);

    /// <summary>A reference to the object with this index in its tree.</summary>
    public static DataValue OfObject(int index) => new(DataKind.Object, index);

    /// <summary>A reference to a component, given by the index of its object and its own index there. The transform has index 0.</summary>
    public static DataValue OfComponent(int objectIndex, int index) => new(DataKind.Component, (long)objectIndex << 32 | (uint)index);

    public bool AsBool => _bits != 0;
    public long AsInt => _bits;
    /// <summary>
    /// A stored whole number is converted, so a field that wants a fraction can also take an Int;
    /// otherwise the bits are reinterpreted.
    /// </summary>
    public double AsFloat => Kind == DataKind.Int ? _bits : BitConverter.Int64BitsToDouble(_bits);
    public string AsText => (string)_content!;
    public float[] AsNumbers => (float[])_content!;
    public Curve AsCurve => (Curve)_content!;
    public DataValue[] AsList => (DataValue[])_content!;
    public DataRecord AsRecord => (DataRecord)_content!;
    public AssetAddress AsAsset => (AssetAddress)_content!;
    /// <summary>
    /// A component reference has the object in the upper 32 bits and the component in the lower
    /// ones: object 2, component 3 is 0x2_0000_0003, and shifting gives 2. An object reference uses
    /// the bits unshifted.
    /// </summary>
    public int ObjectIndex => Kind == DataKind.Object ? (int)_bits : (int)(_bits >> 32);
    public int ComponentIndex => (int)(uint)_bits;

    public bool IsNumber => Kind is DataKind.Int or DataKind.Float;

    public override string ToString() => Kind switch
    {
        DataKind.None => "nothing",
        DataKind.Bool => AsBool ? "true" : "false",
        DataKind.Int => $"the number {_bits}",
        DataKind.Float => $"the number {AsFloat}",
        DataKind.Text => $"the text \"{AsText}\"",
        DataKind.Numbers => $"{AsNumbers.Length} numbers",
        DataKind.List => $"a list of {AsList.Length}",
        DataKind.Asset => $"the asset {AsAsset}",
        _ => "a " + Kind.ToString().ToLowerInvariant(),
    };
}
