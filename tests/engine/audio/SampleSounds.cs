/*
 * Runs ffmpeg, which must be found on the path, to synthesise a 440 Hz sine and returns the
 * encoded file as bytes.
 */
using System.Diagnostics;

namespace Tests;

/// <summary>Sound files made on the spot.</summary>
internal static class SampleSounds
{
    public static byte[] Ogg(int seconds) => Make($"-f lavfi -i sine=frequency=440:duration={seconds}:sample_rate=44100 -c:a libvorbis -f ogg");

    public static byte[] Wave(string coding) => Make($"-f lavfi -i sine=frequency=440:duration=0.2:sample_rate=22050 -ac 2 -c:a {coding} -f wav");

    private static byte[] Make(string arguments)
    {
        // This call already creates the empty file, so ffmpeg needs -y to overwrite it without
        // asking.
        string file = Path.GetTempFileName();
        using Process process = Process.Start("ffmpeg", $"-v error -y {arguments} {file}");
        process.WaitForExit();
        byte[] bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }
}
