namespace Engine.UI;

/// <summary>
/// A table with a value for each character that finds it with two array accesses. It only grows up to the highest character that was used.
/// </summary>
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
