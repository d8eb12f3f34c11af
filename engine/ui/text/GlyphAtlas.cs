using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// A texture that is filled with glyphs, row by row. When it is full, its size is doubled. At the greatest size it is cleared instead. If it is full
/// again at once, the present texts need more than it can hold. Then the glyphs that come last are drawn smaller.
/// </summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int FirstSize = 512;
    private const int LargestSize = 4096;
    private const int Gap = 1;
    private const int MostShrunk = 16;

    // All labels draw their glyphs again in the frame after a clearing.
    private const int FramesForAll = 2;

    private readonly string _name;
    private Texture2D _texture;
    private int _x = Gap;
    private int _y = Gap;
    private int _rowHeight;
    private long _clearedIn = -FramesForAll;
    private bool _isCrowded;

    public GlyphAtlas(string name)
    {
        _name = name;
        _texture = MakeTexture(FirstSize);
    }

    public Texture2D Texture => _texture;

    /// <summary>Width and height in pixels.</summary>
    public int Size => _texture.Width;

    /// <summary>How many times smaller than wanted the next glyph must be drawn.</summary>
    public int Shrink
    {
        get
        {
            int shrink = 1;
            if (_isCrowded)
                for (int free = Size - _y; free <= Size / 2 && shrink < MostShrunk; free *= 2)
                    shrink *= 2;
            return shrink;
        }
    }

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
        _isCrowded = false;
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
        {
            Grow();
        }
        else
        {
            _isCrowded = Time.Frame - _clearedIn < FramesForAll;
            _clearedIn = Time.Frame;
            Empty();
        }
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
