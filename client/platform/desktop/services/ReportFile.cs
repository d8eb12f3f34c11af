using System.Text.Encodings.Web;
using System.Text.Json;
using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>
/// A file in the cache that takes the place of a reporting service: one line for each call, of this run only. When it is full, no more
/// is written.
/// </summary>
public sealed class ReportFile(string name)
{
    /// <summary>Bytes.</summary>
    private const long LargestSize = 4 << 20;

    private static readonly JsonSerializerOptions s_Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private bool m_IsBegun;

    public string FilePath => Path.Combine(Folders.Temporary, name);

    /// <param name="details">Written as JSON.</param>
    public void Write(string what, object? details = null)
    {
        string line = $"{what.ReplaceLineEndings(" ")} {(details == null ? "" : JsonSerializer.Serialize(details, s_Readable))}".TrimEnd();
        try
        {
            using var file = new StreamWriter(FilePath, append: m_IsBegun);
            if (file.BaseStream.Length < LargestSize)
                file.WriteLine(line);
            m_IsBegun = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Warning, $"{FilePath} can't be written");
        }
    }
}
