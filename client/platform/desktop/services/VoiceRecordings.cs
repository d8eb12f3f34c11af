using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>What both voice stand-ins share: a tone in the place of the microphone, and a folder on this machine in the place of the servers.</summary>
internal static class VoiceRecordings
{
    public const string RecognisedText = "(a voice message)";

    private const int SampleRate = 8000;
    private const int HeaderBytes = 44;
    private const int Pitch = 440;
    private const double LongestSeconds = 60;

    private static string Shared => Path.Combine(Folders.Temporary, "voices");

    /// <summary>Writes a wave file of one channel with a byte for each sample.</summary>
    public static void Record(string path, double seconds)
    {
        int samples = (int)(Math.Clamp(seconds, 0, LongestSeconds) * SampleRate);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeaderBytes - 8 + samples);
        file.Write("WAVEfmt \x10\0\0\0\x01\0\x01\0"u8);
        file.Write(SampleRate);
        file.Write(SampleRate);
        file.Write("\x01\0\x08\0data"u8);
        file.Write(samples);
        for (int i = 0; i < samples; i++)
            file.Write((byte)(128 + 32 * Math.Sin(Math.Tau * Pitch * i / SampleRate)));
    }

    public static double SecondsOf(string path) => Math.Max(new FileInfo(path).Length - HeaderBytes, 0) / (double)SampleRate;

    /// <summary>Answers the id by which every client on this machine can fetch the file.</summary>
    public static ulong Upload(string path)
    {
        ulong id = (ulong)Random.Shared.NextInt64(1, long.MaxValue);
        Directory.CreateDirectory(Shared);
        File.Copy(path, Path.Combine(Shared, $"{id}"));
        return id;
    }

    /// <summary>Null when nobody has uploaded it.</summary>
    public static string? Find(string id) => Folders.FileInside(Shared, id) is { } file && File.Exists(file) ? file : null;

    public static bool Download(string id, string path)
    {
        if (Find(id) is not { } file)
            return false;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Copy(file, path, overwrite: true);
        return true;
    }
}
