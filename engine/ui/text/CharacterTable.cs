namespace Engine.UI;

/// <summary>Values by character, found with two array reads. The list of pages reaches as far as the last character that was asked for.</summary>
internal sealed class CharacterTable<T> where T : struct
{
    private const int PageSize = 256;

    private T[]?[] _pages = [];

    public ref T this[int codePoint]
    {
        get
        {
            int page = codePoint / PageSize;
            if (page >= _pages.Length)
                Array.Resize(ref _pages, page + 1);
            return ref (_pages[page] ??= new T[PageSize])[codePoint % PageSize];
        }
    }

    public void Clear() => Array.Clear(_pages);
}
