/*
 * Checks how lists of bundles are compared to decide what to download, remove or take from the
 * package, and the file helpers this rests on. The comparisons use entries made by Info, with real
 * files written only where it matters whether a bundle is present. Two tests use the prepared
 * sample content instead, to hold a real list against its files and to load a picture from beside
 * the bundles.
 */
using Client.Core;
using Engine.Device;

namespace Tests;

public sealed class FileListTests : IDisposable
{
    private readonly ContentPackage _package = new();

    public void Dispose() => _package.Dispose();

    private static BundleInfo Info(string name, uint crc = 1, string md5 = "a", bool stream = false) => new() { bundleName = name, crc = crc, md5 = md5, stream = stream, size = 10 };

    /// <summary>
    /// The columns stand for an equal CRC only, an equal MD5 only, and neither. Update_CRCANDMD5 is
    /// content with one match while Update_CRCORMD5 needs both: the names fit what must differ for
    /// an update, not what must agree.
    /// </summary>
    [Theory]
    [InlineData(BundleUpdateMode.Update_CRC, true, false, false)]
    [InlineData(BundleUpdateMode.Update_MD5, false, true, false)]
    [InlineData(BundleUpdateMode.Update_CRCANDMD5, true, true, false)]
    [InlineData(BundleUpdateMode.Update_CRCORMD5, false, false, false)]
    [InlineData(BundleUpdateMode.Update_End, true, true, true)]
    public void TheModeDecidesWhatCountsAsEqual(BundleUpdateMode mode, bool sameCrc, bool sameMd5, bool neither)
    {
        Assert.Equal((sameCrc, sameMd5, neither), (BundleInfo.Equals(mode, Info("x"), Info("x", md5: "b")),
            BundleInfo.Equals(mode, Info("x"), Info("x", crc: 2)), BundleInfo.Equals(mode, Info("x"), Info("x", 2, "b"))));
        Assert.True(BundleInfo.Equals(mode, Info("x"), Info("x")));
    }

    [Fact]
    public void AnUpdateFetchesWhatIsNewChangedOrLost()
    {
        FileListUtils.s_updateMode = BundleUpdateMode.Update_CRCANDMD5;
        _package.Write("packed", [1]);
        PackageFiles.Forget();
        Directory.CreateDirectory(ResourcePath.persistentBundlePath);
        File.WriteAllText(Path.Combine(ResourcePath.persistentBundlePath, "own"), "x");
        // "packed" lies in the package and "own" in the persistent folder; "lost" is listed but
        // has no file in either.
        List<BundleInfo> local = [Info("packed", stream: true), Info("own"), Info("lost"), Info("changed"), Info("gone"), Info("gone too")];
        List<BundleInfo> server = [Info("packed"), Info("own", crc: 7), Info("lost"), Info("changed", 2, "b"), Info("new"), Info("../../outside")];
        List<BundleInfo> download = [], remove = [];
        FileList.GetDiff(download, remove, local, server);
        // "own" is not fetched although its CRC differs, because its MD5 still agrees in this
        // mode; "lost" is, because its file is absent.
        Assert.Equal(["lost", "changed", "new", "../../outside"], download.Select(i => i.bundleName));
        Assert.Equal(["gone too", "gone"], remove.Select(i => i.bundleName));
        // Two of six entries were removed and the new ones not yet added, which leaves 4. "own"
        // has taken over the server's CRC of 7 without a download.
        Assert.Equal((4, 7u), (local.Count, local[1].crc));

        // The list still holds the four from before and must end up with four, not eight.
        FileList.GetMiniDiff(download, local, server);
        Assert.Equal(["lost", "changed", "new", "../../outside"], download.Select(i => i.bundleName));
        Assert.False(FileList.CheckResComplete(local, ResourcePath.persistentBundlePath));

        FileList? before = null;
        var package = new FileList { m_FileList = [Info("packed"), Info("conf_data/x"), Info("missing")] };
        Assert.True(FileList.GetStreamingAssetsDiff(download, ref before, package));
        // Only "packed" has a file in the package, so only it is marked as to be had from there.
        Assert.Equal([true, false, false], download.Select(i => i.stream));
    }

    [Fact]
    public void ThePackageListsWhatItHolds()
    {
        Sample.SampleContent.Prepare();
        PackageFiles.Forget();
        var bundle = Engine.Assets.Bundle.Open($"{ResourcePath.streamingBundlePath}/{ResourceConst.FileListName}");
        var list = FileListScriptableObject.GetFileList(bundle?.Load<FileListScriptableObject>(ResourceConst.FileListName));
        var scene = list?.GetBundleInfo("scenes/meadow.bundle");
        Assert.Equal(FileCRC32.GetIntCrc(ResourcePath.GetBundleResPath("scenes/meadow.bundle")), scene?.crc);
        List<BundleInfo> missing = [];
        // Against an empty local list everything would be new, but nothing needs fetching as long
        // as the package holds each listed file.
        FileList.GetMiniDiff(missing, [], list!.m_FileList);
        Assert.Empty(missing);
    }

    [Fact]
    public void PicturesBesideTheBundlesAreLoadedOnceAndOnlyFromThere()
    {
        Sample.SampleContent.Prepare();
        var seen = new List<Engine.Rendering.Texture>();
        // A path that leads out of the folder gives null and no callback, as the single entry in
        // seen confirms at the end.
        Assert.Null(Solen.Common.ResourceManager.LoadTexture("../package.json", true, seen.Add));
        Assert.Null(Solen.Common.ResourceManager.LoadTexture(LoginManager.m_LogoResName, true, seen.Add));
        RunUntil(() => seen.Count > 0);
        Assert.Equal(512, seen[0].Width);
        // Once loaded, the picture is returned directly and the callback is not called again.
        Assert.Same(seen[0], Solen.Common.ResourceManager.LoadTexture(LoginManager.m_LogoResName, true, seen.Add));
        Assert.Single(seen);
    }

    [Fact]
    public void BuildsAreCompared()
    {
        var older = new FileList { m_FileList = [Info("same"), Info("changed"), Info("gone")] };
        var newer = new FileList { m_FileList = [Info("same"), Info("changed", 2, "b"), Info("new")] };
        var difference = FileList.Compare(newer, older, false, BundleUpdateMode.Update_CRC);
        Assert.Equal(("new", "changed", "gone"), (difference.addList[0].bundleName, difference.modifiyList[0].bundleName, difference.deleteList[0].bundleName));
        // With true as the third argument, deletions are left out.
        Assert.Empty(FileList.Compare(newer, older, true, BundleUpdateMode.Update_CRC).deleteList);
        // 3 << 19 is 1,572,864 bytes, one and a half times 1,048,576.
        Assert.Equal(("1.50MB", "0.00MB"), (FileListDifferenceData.Size2String(3 << 19), FileListDifferenceData.Size2String(0)));
    }

    [Fact]
    public void FilesAreSummedScrambledAndReplacedWhole()
    {
        string file = Path.Combine(Folders.Persistent, "deep", "digits.txt");
        Assert.True(FileUtils.WriteFileSafely(file, "123456789"));
        // CBF43926 is the well-known check value of CRC-32 for these nine digits.
        Assert.Equal((0xCBF43926, "CBF43926"), (FileCRC32.GetIntCrc(file), FileCRC32.GetStrCrc(file)));

        BuildSettings.ResourceKey = "seventeen letters";
        ResEncryptionRuntime.EncryptBytes(file);
        Assert.Equal((byte)('1' ^ 's'), File.ReadAllBytes(file)[0]);
        Assert.Equal("123456789", ResEncryptionRuntime.ReadAndDecryptFromFile(file));
        // Zero bytes come out as the key itself; the key has 17 characters, so index 17 wraps
        // round to its first.
        Assert.Equal((byte)'s', ResEncryptionRuntime.EncryptBytes(new byte[18])![17]);
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(file)!));

        // Backslashes count as slashes, a folder keeps its final slash, and the plain name ends at
        // the first dot, not the last.
        Assert.Equal(("x/y/", "b", "b.TAR.gz", ""), (FileUtils.GetFileDir("x\\y\\a.txt"), FileUtils.GetFileName("a/b.TAR.gz"),
            FileUtils.GetFileNameWithSuffix("a\\b.TAR.gz"), FileUtils.GetFileName("a/")));
        // The link leads to the folder of the file, so deleting its parent must remove the link
        // without following it.
        Directory.CreateSymbolicLink(Path.Combine(Folders.Persistent, "link"), Path.GetDirectoryName(file)!);
        string other = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "other")).FullName;
        Directory.Move(Path.Combine(Folders.Persistent, "link"), Path.Combine(other, "link"));
        FileUtils.DeleteDirectory(other);
        Assert.True(File.Exists(file) && !Directory.Exists(other));
    }
}
