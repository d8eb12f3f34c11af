/*
 * Locates the project by climbing from the running program's directory.
 */
namespace Sample;

/// <summary>Finds the project's folder on disk.</summary>
public static class ProjectFolder
{
    private const string Solution = "game.slnx";

    public static string Root { get; } = FindUp(AppContext.BaseDirectory);

    /// <summary>
    /// GetDirectoryName returns null at the root, so the search ends with an exception.
    /// </summary>
    private static string FindUp(string folder)
        => File.Exists(Path.Combine(folder, Solution)) ? folder : FindUp(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException(Solution));
}
