/*
 * Finds out with ffprobe how a film has to be decoded and shown. Read parses the program's JSON
 * output, takes the first video stream and corrects its size for rotation and for the largest
 * side. VideoPictures later has ffmpeg scale to exactly this size and rate, and its buffers and
 * due times depend on them. Missing lengths and rates get defaults, while a film without pictures
 * or size throws.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine.Video;

/// <summary>The properties of a film: size, frame rate, length and whether it has sound.</summary>
internal sealed record VideoFacts(int Width, int Height, double FrameRate, double Length, bool HasSound)
{
    private const int LargestSide = 1920;
    private const double HighestRate = 60;

    /// <summary>Reads the properties of a film. Throws <see cref="InvalidDataException"/> if it can't be shown.</summary>
    public static VideoFacts Read(string address, Action<VideoProgram> started)
    {
        using var program = new VideoProgram("ffprobe", ["-print_format", "json", "-show_streams", "-show_format"], address, []);
        // The caller gets the program before the blocking read below, so it can reach it while
        // this method waits.
        started(program);
        string text = new StreamReader(program.Output).ReadToEnd();
        if (program.Failure() is { } failure)
            throw new InvalidDataException(failure);

        using JsonDocument json = JsonDocument.Parse(text);
        // The default element has the kind Undefined, which stands for "no video stream found
        // yet".
        JsonElement picture = default;
        bool hasSound = false;
        foreach (JsonElement stream in json.RootElement.GetProperty("streams").EnumerateArray())
        {
            string kind = Text(stream, "codec_type");
            if (kind == "video" && picture.ValueKind == JsonValueKind.Undefined)
                picture = stream;
            hasSound |= kind == "audio";
        }
        if (picture.ValueKind == JsonValueKind.Undefined)
            throw new InvalidDataException("it holds no pictures");

        int width = picture.GetProperty("width").GetInt32(), height = picture.GetProperty("height").GetInt32();
        if (width <= 0 || height <= 0)
            throw new InvalidDataException("its pictures have no size");
        // Must come before the sizes are shrunk and returned, as both use the upright shape.
        if (LiesOnItsSide(picture))
            (width, height) = (height, width);
        // 3840 x 2160 gives 0.5 and so 1920 x 1080. Smaller films aren't enlarged.
        double shrink = Math.Min(1, (double)LargestSide / Math.Max(width, height));
        // Either duration may be missing and then counts as 0, so the length is 0 if both are.
        double length = Math.Max(Number(picture, "duration"), json.RootElement.TryGetProperty("format", out JsonElement format) ? Number(format, "duration") : 0);
        return new VideoFacts(Even(width * shrink), Even(height * shrink), Rate(picture), length, hasSound);
    }

    /// <summary>
    /// Gives an even number of at least 2: 607.5 becomes 608, and 0.4 becomes 2.
    /// </summary>
    private static int Even(double size) => Math.Max(2, (int)Math.Round(size / 2) * 2);

    // Phones store films as the camera's sensor recorded them and note how the phone was turned.
    private static bool LiesOnItsSide(JsonElement picture)
    {
        if (picture.TryGetProperty("side_data_list", out JsonElement notes))
            foreach (JsonElement note in notes.EnumerateArray())
                if (note.TryGetProperty("rotation", out JsonElement rotation) && rotation.TryGetDouble(out double degrees))
                    return Math.Abs(Math.Round(degrees / 90)) % 2 == 1;
        return false;
    }

    private static double Rate(JsonElement picture)
    {
        // The rate is a fraction: "30000/1001" gives about 29.97. "0/0" gives 0 and so 25, which
        // keeps the result usable as a divisor.
        string[] parts = Text(picture, "avg_frame_rate").Split('/');
        double rate = parts is [var above, var below] && Parse(below) > 0 ? Parse(above) / Parse(below) : 0;
        return rate is > 0.1 ? Math.Min(rate, HighestRate) : 25;
    }

    private static double Number(JsonElement element, string name) => Parse(Text(element, name));

    /// <summary>
    /// Text that is empty or no finite number gives 0, which the callers treat as unknown.
    /// </summary>
    private static double Parse(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) ? number : 0;

    private static string Text(JsonElement element, string name) =>
        element.TryGetProperty(name, out JsonElement value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";
}
