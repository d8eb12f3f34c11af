using System.Diagnostics;

namespace Watched;

/// <summary>
/// A film made on the spot: a second each of red, green and blue with a white bar that travels, and a tone that is silent
/// in the second one.
/// </summary>
public sealed class TestFilm : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("film").FullName;

    public TestFilm() : this(320, 180, 1)
    {
    }

    private TestFilm(int width, int height, int secondsOfEach)
    {
        File = Path.Combine(_folder, "film 100%.mp4");
        int length = 3 * secondsOfEach;
        string[] colors = ["red", "lime", "blue"];
        string[] arguments =
        [
            "-v", "error", "-y", .. colors.SelectMany(color => (string[])["-f", "lavfi", "-i", $"color={color}:s={width}x{height}:r=25:d={secondsOfEach}"]),
            "-f", "lavfi", "-i", $"sine=frequency=440:duration={length}:sample_rate=44100",
            "-f", "lavfi", "-i", $"color=white:s={width / 16}x{height / 8}:r=25:d={length}",
            "-filter_complex",
            $"[0][1][2]concat=n=3[back];[back][4]overlay=x=t/{length}*W:y=H-h[v];[3]volume=0:enable='between(t,{secondsOfEach},{2 * secondsOfEach})'[a]",
            "-map", "[v]", "-map", "[a]", "-c:v", "mpeg4", "-q:v", "2", "-movflags", "+faststart", File,
        ];
        using Process process = Process.Start("ffmpeg", arguments);
        process.WaitForExit();
    }

    public string File { get; }

    public static TestFilm Of(int width, int height, int secondsOfEach) => new(width, height, secondsOfEach);

    public void Dispose() => Directory.Delete(_folder, true);
}
