/*
 * Checks how PrefsManager names, stores and forgets local settings. Values are written through
 * PrefsManager and read back through it, through the lower Preferences layer and from the files on
 * disk. TestClient provides the surroundings and is disposed after each test.
 */
using Client.Core;
using Engine.Device;

namespace Tests;

public sealed class PrefsManagerTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void ValuesLieInTheClientsOwnNameSpace()
    {
        PrefsManager.SaveLocalDatabase("name", "old");
        PrefsManager.SaveLocalDatabase("on", true, inRole: true);
        PrefsManager.SaveLocalDatabaseList("list", [1, -2, 3]);
        PrefsManager.SaveIntLocalDatabase("", 5, false);

        Assert.Equal("old", PrefsManager.ReadLocalDatabase("name", "-"));
        // HasKey takes the full stored key and adds no prefix of its own.
        Assert.Equal((false, true), (PrefsManager.HasKey("name"), PrefsManager.HasKey("ZK.T7.name")));
        Assert.Equal("1,-2,3", Preferences.ReadText("ZK.T7.list"));
        Assert.Equal([1, -2, 3], PrefsUtils.GetInts("ZK.T7.list")!);

        // Before a role stands in the world its keys are the common ones.
        Assert.True(PrefsManager.ReadLocalDatabase("on", false));
        Preferences.Write("ZK.T7.on", 2);
        // The stored 2 reads as false, and as the key exists the default of true is not used.
        Assert.False(PrefsManager.ReadLocalDatabase("on", true));
        Assert.True(PrefsManager.ReadLocalDatabase("off", true));
        // Nothing is stored under an empty key, so the 5 is lost and the default returns.
        Assert.Equal(7, PrefsManager.ReadIntLocalDatabase("", 7, false));
    }

    [Fact]
    public void AnEmptyTextForgetsWhatWasStored()
    {
        PrefsManager.SaveLocalDatabase("token", "hush");
        PrefsManager.SaveLocalDatabase("token", "");

        Assert.Equal("-", PrefsManager.ReadLocalDatabase("token", "-"));
        // The pattern also covers files beside the main one whose names only begin the same, so no
        // copy may keep the old text.
        Assert.All(Directory.GetFiles(Folders.Persistent, "preferences.json*"), file => Assert.DoesNotContain("hush", File.ReadAllText(file)));
    }
}
