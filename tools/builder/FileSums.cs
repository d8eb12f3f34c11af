using System.Buffers;
using System.Security.Cryptography;
using System.Text;

namespace Tools.Builder;

/// <summary>
/// The hashes of files. Each file is read once in a build, before anything is made from it. If somebody changes it meanwhile, the next build notices
/// that.
/// </summary>
public sealed class FileSums
{
    private readonly Dictionary<string, string> _known = [];

    /// <summary>Returns the hash of a file's content; empty if there is no such file.</summary>
    public string Of(string file)
    {
        if (!_known.TryGetValue(file, out string? sum))
            _known[file] = sum = File.Exists(file) ? Read(file) : "";
        return sum;
    }

    /// <summary>Returns a common hash of files and of all files in folders. Their names count too.</summary>
    public string Of(IEnumerable<string> places, string pattern = "*")
        => OfText(places.SelectMany(place => File.Exists(place) ? [place] : SourceFiles.In(place, pattern)).Select(file => file + Of(file)));

    public static string OfText(IEnumerable<string> parts) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))));

    /// <summary>Call this after a file was written.</summary>
    public void Forget(string file) => _known.Remove(file);

    /// <summary>Moves a file and replaces the one that was there.</summary>
    public void Move(string file, string to)
    {
        _known[to] = Of(file);
        _known.Remove(file);
        File.Move(file, to, overwrite: true);
    }

    private static string Read(string file)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        using var open = File.OpenHandle(file);
        byte[] part = ArrayPool<byte>.Shared.Rent(1 << 18);
        for (long at = 0; RandomAccess.Read(open, part, at) is > 0 and var read; at += read)
            hash.AppendData(part, 0, read);
        ArrayPool<byte>.Shared.Return(part);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
