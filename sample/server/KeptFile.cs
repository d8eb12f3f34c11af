using System.Text.Json;
using Client.Config;

namespace Sample.Server;

/// <summary>A file in which the server keeps something between its starts.</summary>
internal static class KeptFile
{
    private static readonly JsonSerializerOptions s_strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>A file that cannot be read is set aside, never written over.</summary>
    /// <returns>Null when nothing is kept.</returns>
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

    /// <summary>Nobody finds the file half written.</summary>
    public static void Write<T>(string path, T kept, GameServer server)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path + ".new", JsonSerializer.SerializeToUtf8Bytes(kept));
            File.Move(path + ".new", path, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            server.Report($"{path} could not be saved: {exception.Message}");
        }
    }
}
