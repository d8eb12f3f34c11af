namespace Client.Config;

/// <summary>The fields that a reader met but the class does not declare, as they stood on the wire. Owned by their record.</summary>
public sealed class UnknownFields
{
    private byte[] _bytes = [];
    private int _length;

    public ReadOnlySpan<byte> Bytes => _bytes.AsSpan(0, _length);

    public void Append(ReadOnlySpan<byte> field)
    {
        if (_bytes.Length - _length < field.Length)
            Array.Resize(ref _bytes, Math.Max(_length + field.Length, _length * 2));

        field.CopyTo(_bytes.AsSpan(_length));
        _length += field.Length;
    }
}
