/*
 * Checks what a LogFile stores of the lines that go through the static Log. Each test writes into
 * a temporary folder of its own. The console level belongs to the whole process, so it is raised
 * to Error for a test and put back in Dispose.
 */
using Engine;

namespace Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("log").FullName;
    private readonly LogLevel _consoleBefore = Log.ConsoleLevel;

    public LogFileTests() => Log.ConsoleLevel = LogLevel.Error;

    public void Dispose()
    {
        Log.ConsoleLevel = _consoleBefore;
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void EachGameWritesIntoAFileOfItsOwn()
    {
        string path = Path.Combine(_folder, "game.log");
        // This text must be gone afterwards, as the file may hold only the two new lines.
        File.WriteAllText(path, "an earlier game");
        using (var first = new LogFile(path))
        {
            Log.Info("one game");
            // The path is still taken by the first log, so the second must choose another one. The
            // first goes on receiving lines meanwhile.
            using var second = new LogFile(path);
            Log.Info("two games");
            Assert.NotEqual(first.FilePath, second.FilePath);
        }
        Assert.Collection(File.ReadAllLines(path), line => Assert.EndsWith("one game", line), line => Assert.EndsWith("two games", line));
        Assert.Equal(2, Directory.GetFiles(_folder).Length);
    }

    [Fact]
    public void WhoWritesToTheLogGoesOnWhenTheConsoleIsGone()
    {
        string path = Path.Combine(_folder, "game.log");
        var (output, errors) = (Console.Out, Console.Error);
        // On Linux this device fails every write as if the disk were full. Without buffer and with
        // AutoFlush the failure comes at once.
        using (var full = new StreamWriter(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0)) { AutoFlush = true })
        {
            Console.SetError(full);
            FaultyOutput.Tolerate();
            Log.ConsoleLevel = LogLevel.Info;
            using (new LogFile(path))
                Log.Info("still here");
            Console.SetOut(output);
            Console.SetError(errors);
        }
        Assert.EndsWith("still here", File.ReadLines(path).Single());
    }

    [Fact]
    public void AFloodIsCountedAndTheFileStaysSmall()
    {
        string path = Path.Combine(_folder, "game.log");
        using (var log = new LogFile(path))
        {
            for (int i = 0; i < 1000; i++)
                Log.Warning($"message {i} is broken");
            // A thousand such lines would take over 20000 bytes, so most must be held back.
            Assert.InRange(new FileInfo(path).Length, 1, 2000);

            string large = new('x', 1 << 20);
            for (int i = 0; i < 20; i++)
                Log.Info(large);
            Log.Info("the last line");
        }
        // Twenty lines of 1 MiB go in, and at most 10 MiB may remain over all files.
        Assert.InRange(Directory.GetFiles(_folder).Sum(file => new FileInfo(file).Length), 1 << 20, 10 << 20);
        Assert.EndsWith("the last line", File.ReadLines(path).Last());
    }
}
