/*
 * Checks the package's file list, the rights on the folder for persistent data, which addresses
 * reach the browser, and the facts about the machine. Each test gets its own temporary folder, and
 * Dispose restores the static Folders.Package and Browser.Opener, which tests replace.
 */
using System.Runtime.Versioning;
using Engine.Device;

namespace Tests;

public sealed class DeviceTests : IDisposable
{
    private readonly string _package = Directory.CreateTempSubdirectory("package").FullName;
    private readonly string _before = Folders.Package;

    public void Dispose()
    {
        Folders.Package = _before;
        Browser.Opener = null;
        Directory.Delete(_package, true);
    }

    [Fact]
    public void ThePackageKnowsItsFiles()
    {
        Directory.CreateDirectory(Path.Combine(_package, "data", "sub"));
        // "database" begins with "data", so Under must compare whole folder names or it would list
        // "database/c" as well.
        Directory.CreateDirectory(Path.Combine(_package, "database"));
        foreach (string name in (string[])["data/b", "data/sub/a", "database/c"])
            File.WriteAllText(Path.Combine(_package, name), "");
        // The slash at the end must not shift the relative names that come back.
        Folders.Package = _package + "/";

        Assert.True(PackageFiles.Has("data/sub/a"));
        Assert.False(PackageFiles.Has("data/sub"));
        Assert.True(PackageFiles.Has("data/B"));
        Assert.Equal(["data/b", "data/sub/a"], PackageFiles.Under("data"));
    }

    [Fact, SupportedOSPlatform("linux")]
    public void OtherUsersCannotOpenTheGamesFolders()
    {
        string before = Folders.Persistent;
        // The folder does not exist yet; setting the property must create it, open to its owner
        // alone.
        Folders.Persistent = Path.Combine(_package, "data");
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Folders.Persistent));
        Folders.Persistent = before;
    }

    [Fact]
    public void OnlyWebAddressesOpenInTheBrowser()
    {
        var opened = new List<string>();
        Browser.Opener = opened.Add;

        // None of these is a web address: a file scheme, a bare path, a command line option, a
        // script and an empty text.
        string[] refused = ["file:///etc/passwd", "/usr/bin/true", "--help", "javascript:alert(1)", ""];
        Assert.All(refused, address => Assert.False(Browser.Open(address)));
        Assert.True(Browser.Open("https://example.org/a b?c=d;e"));
        // The opener gets the escaped form, with the space as %20, and nothing of what was
        // refused.
        Assert.Equal(["https://example.org/a%20b?c=d;e"], opened);
    }

    [Fact]
    public void TheMachineIsNotTakenForAnEmulator()
    {
        Assert.NotEqual("", DeviceFacts.Processor);
        Assert.DoesNotContain("x86", DeviceFacts.Processor);
        Assert.InRange(DeviceFacts.Memory, 256, int.MaxValue);
        Assert.Equal(32, DeviceFacts.UniqueId.Length);
    }
}
