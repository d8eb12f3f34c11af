using System.Text.Json;
using Client.Config;
using Engine.Device;

namespace Sample.Server;

/// <summary>Reads and writes files in which the server stores data between its runs.</summary>
internal static class KeptFile
{
    private static readonly JsonSerializerOptions s_strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>Reads the data. If the file can't be read, it is renamed, so that it is never overwritten.</summary>
    /// <returns>Null if nothing is stored.</returns>
    public static TLive? Read<TKept, TLive>(string path, Func<TKept, TLive> restore) where TKept : class where TLive : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonSerializer.Deserialize<TKept>(File.ReadAllBytes(path), s_strict) is { } kept ? restore(kept) : null;
        }
        catch (Exception exception) when (exception is JsonException or WireException)
        {
            string aside = $"{path}.{DateTime.UtcNow:yyyyMMddHHmmss}.broken";
            File.Move(path, aside, overwrite: true);
            Console.Error.WriteLine($"The server's {Path.GetFileNameWithoutExtension(path)} cannot be read and now lies in {aside}: {exception.Message}");
            return null;
        }
    }

    /// <summary>Writes the data. A new file replaces the old one only when it is complete.</summary>
    public static void Write<T>(string path, T kept)
    {
        try
        {
            Folders.CreatePrivate(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path + ".new", JsonSerializer.SerializeToUtf8Bytes(kept));
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The server's {Path.GetFileNameWithoutExtension(path)} cannot be saved: {exception.Message}");
        }
    }
}
