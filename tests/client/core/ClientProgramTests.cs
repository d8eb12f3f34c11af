/*
 * Checks the obstacles ClientProgram reports before the game starts. Open looks at a package
 * folder and FindObstacle at the folders the client writes to; a problem comes back as a text, and
 * FindObstacle gives null when there is none. TestClient supplies a working folder for each test.
 */
using Client.Program;
using Engine.Device;

namespace Tests;

public class ClientProgramTests
{
    private const string Good = "name = Game\nidentifier = some.game\nversion = 1.2.3\n";

    /// <summary>
    /// Each row gets one check further than the one before: folder, settings file, name,
    /// identifier, version, bundle, start scene. Where a line is appended to Good, the key stands
    /// twice and the later value is the one judged.
    /// </summary>
    [Theory]
    [InlineData(null, "", "no such folder")]
    [InlineData("", "", "no client.settings")]
    [InlineData("identifier = some.game", "", "no name")]
    [InlineData(Good + "identifier = ../elsewhere", "", "identifier")]
    [InlineData(Good + "version = 1.2", "", "version")]
    [InlineData(Good, "", "no DataAndroid/DataAndroid")]
    [InlineData(Good, "DataAndroid", "no DataAndroid/scenes/start.bundle")]
    public void APackageThatCannotRunIsRefusedWithItsReason(string? settings, string bundle, string reason)
    {
        using var client = new TestClient();
        string package = client.PathOf("package");
        // Null leaves the package folder out altogether, while an empty text creates it without a
        // settings file.
        if (settings != null)
            Directory.CreateDirectory(Path.Combine(package, "DataAndroid"));
        if (!string.IsNullOrEmpty(settings))
            File.WriteAllText(Path.Combine(package, PackageSettings.FileName), settings);
        if (bundle.Length > 0)
            File.WriteAllText(Path.Combine(package, "DataAndroid", bundle), "");

        Assert.Contains(reason, ClientProgram.Open(package));
    }

    [Fact]
    public void SettingsThatCannotBeReadAreNamed()
    {
        using var client = new TestClient();
        // Sharing nothing keeps the file locked until the test ends, so it exists but cannot be
        // opened for reading.
        using var held = new FileStream(client.PathOf(PackageSettings.FileName), FileMode.Create, FileAccess.Write, FileShare.None);
        Assert.Contains("client.settings can't be read", ClientProgram.Open(client.Work));
    }

    [Fact]
    public void AFolderThatCannotBeWrittenIsNamed()
    {
        using var client = new TestClient();
        // Shows first that the folders are fine, so the obstacle below comes from the changed path
        // alone.
        Assert.Null(ClientProgram.FindObstacle());
        File.WriteAllText(client.PathOf("file"), "");
        // A plain file stands where a parent folder would have to be, so the data folder cannot be
        // created.
        Folders.Persistent = client.PathOf("file/data");
        Assert.Contains(client.PathOf("file"), ClientProgram.FindObstacle());
    }
}
