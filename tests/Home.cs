// The engine has one world for the whole process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Tests.PlainTestsFirst))]

namespace Tests;

/// <summary>Where the project stands on disk.</summary>
public static class Home
{
    public static string Folder { get; } = FindUp(AppContext.BaseDirectory);

    private static string FindUp(string folder)
        => File.Exists(Path.Combine(folder, "game.slnx")) ? folder : FindUp(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("game.slnx"));
}
