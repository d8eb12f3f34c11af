using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// A texture that is filled with glyphs, row by row. When it is full, its size is doubled. At the greatest size it is cleared instead.
/// </summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int FirstSize = 512;
    private const int LargestSize = 4096;
    private const int Gap = 1;

    private readonly string _name;
    private Texture2D _texture;
    private int _x = Gap;
    private int _y = Gap;
    private int _rowHeight;

    public GlyphAtlas(string name)
    {
        _name = name;
        _texture = MakeTexture(FirstSize);
    }

    public Texture2D Texture => _texture;

    /// <summary>Width and height in pixels.</summary>
    public int Size => _texture.Width;

    /// <summary>Changes whenever earlier texture coordinates become wrong.</summary>
    public int Version { get; private set; }

    /// <summary>Called when earlier texture coordinates have become wrong. True means that the glyphs were deleted too.</summary>
    public event Action<bool>? Rebuilt;

    public (int X, int Y) Add(byte[] coverage, int width, int height)
    {
        while (!FindRoom(width, height))
            MakeRoom();

        var place = (_x, _y);
        for (int row = 0; row < height; row++)
            coverage.AsSpan(row * width, width).CopyTo(_texture.Bytes[((_y + row) * Size + _x)..]);
        _texture.Apply(_x, _y, width, height);
        _x += width + Gap;
        _rowHeight = Math.Max(_rowHeight, height);
        return place;
    }

    /// <summary>Deletes all glyphs and goes back to the smallest size.</summary>
    public void Reset()
    {
        _texture.Destroy();
        _texture = MakeTexture(FirstSize);
        Empty();
        Version++;
        Rebuilt?.Invoke(true);
    }

    private bool FindRoom(int width, int height)
    {
        if (_x + width + Gap > Size)
        {
            _x = Gap;
            _y += _rowHeight + Gap;
            _rowHeight = 0;
        }
        return _y + height + Gap <= Size;
    }

    private void MakeRoom()
    {
        bool grows = Size < LargestSize;
        if (grows)
            Grow();
        else
            Empty();
        Version++;
        Rebuilt?.Invoke(!grows);
    }

    private void Grow()
    {
        var larger = MakeTexture(Size * 2);
        for (int row = 0; row < Size; row++)
            _texture.Bytes.Slice(row * Size, Size).CopyTo(larger.Bytes[(row * larger.Width)..]);
        _texture.Destroy();
        _texture = larger;
    }

    private void Empty()
    {
        _texture.Bytes.Clear();
        _texture.Apply();
        _x = _y = Gap;
        _rowHeight = 0;
    }

    private Texture2D MakeTexture(int size)
        => new(size, size, format: TextureFormat.Alpha8, name: _name) { Wrap = TextureWrap.Clamp };

    public void Dispose() => _texture.Destroy();
}
