/*
 * Checks how a key and a bundle kind become a relative path, and how such a path becomes a file on
 * disk. The second step looks in the persistent folder before the package, and gives an empty
 * string for names that are missing or lead out of both.
 */
using Client.Config;
using Engine.Device;

namespace Tests;

public sealed class ResourcePathTests : IDisposable
{
    private readonly ContentPackage _package = new();

    public void Dispose()
    {
        // The language is static and would otherwise reach the tests that run later.
        LangManager.Clear();
        _package.Dispose();
    }

    /// <summary>
    /// Most kinds put the lower-cased key into a folder and add .bundle, but the folder keeps its
    /// own capitals. Panels and cinemas carry the language, Video is a bare prefix without a slash,
    /// Invalid returns the key untouched and Count only lowers it.
    /// </summary>
    [Theory]
    [InlineData("Hero_01", EBundleType.EBundle_CharacterMesh, "prefab/character/mesh/hero_01.bundle")]
    [InlineData("camera_parameter", EBundleType.EBundle_CamerState, "assets/resources/camera/camera_parameter.bundle")]
    [InlineData("Common", EBundleType.EBundle_UIAtlas, "Assets/Arts/ui/atlas/common.bundle")]
    [InlineData("Bag", EBundleType.EBundle_UIPrefab, "prefab/ui/panel_en/bag.bundle")]
    [InlineData("Duel", EBundleType.EBundle_Cinema, "prefab/cinema_en/duel.bundle")]
    [InlineData("Intro", EBundleType.EBundle_Video, "videointro.bundle")]
    [InlineData("Any/Thing", EBundleType.EBundle_Invalid, "Any/Thing")]
    [InlineData("Any", EBundleType.EBundle_Count, "any")]
    public void EveryKindHasItsPlace(string key, EBundleType kind, string path)
    {
        LangManager.Clear();
        LangManager.curLang = "en";
        Assert.Equal(path, new AssetBundleDependencies().GetResPath(key, kind));
    }

    [Fact]
    public void OwnDataStandsBeforeThePackageAndNoNameLeadsOutside()
    {
        _package.Write("assets/arts/ui/atlas/common.bundle", [1]);
        File.WriteAllText(Path.Combine(Folders.Package, "secret"), "");
        PackageFiles.Forget();
        Assert.Equal($"{ResourcePath.streamingBundlePath}/assets/arts/ui/atlas/common.bundle", ResourcePath.GetBundleResPath("Assets/Arts/ui/atlas/common.bundle"));
        string own = $"{ResourcePath.persistentBundlePath}/assets/arts/ui/atlas/common.bundle";
        FileUtils.WriteFileSafely(own, "x");
        // The same name now leads to the persistent copy, although the file in the package is
        // still there.
        Assert.Equal(own, ResourcePath.GetBundleResPath("Assets/Arts/ui/atlas/common.bundle"));

        // Files called secret now exist in both outer folders, so a name that climbs that far
        // would find something. "a/../../secret" goes down one folder and up two, which leaves it
        // one above the start.
        FileUtils.WriteFileSafely($"{Folders.Persistent}/secret", "x");
        foreach (string name in new[] { "", "missing", "../secret", "/etc/hostname", "a/../../secret", "..\\secret" })
            Assert.Equal("", ResourcePath.GetBundleResPath(name));
    }
}
