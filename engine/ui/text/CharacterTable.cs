namespace Engine.UI;

/// <summary>Values by character, found with two array reads.</summary>
internal sealed class CharacterTable<T> where T : struct
{
    private const int PageSize = 256;

    private readonly T[]?[] _pages = new T[]?[0x110000 / PageSize];

    public ref T this[int codePoint] => ref (_pages[codePoint / PageSize] ??= new T[PageSize])[codePoint % PageSize];

    public void Clear() => Array.Clear(_pages);
}
