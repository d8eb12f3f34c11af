using Client.Platform.Desktop;
using Engine;
using Engine.Device;

namespace Tests;

public sealed class DesktopPlatformTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly Receiver _receiver;

    /// <summary>
    /// Messages find these methods by name, so the names and the Callable mark have to stay as they
    /// are. Heard keeps the order of arrival.
    /// </summary>
    private sealed class Receiver : Component
    {
        public readonly List<string> Heard = [];

        [Callable]
        public void OnLoginSuc(string json) => Heard.Add("login " + json);

        [Callable]
        public void SetSDKOpType(string flavour) => Heard.Add("flavour " + flavour);

        [Callable]
        public void HeadImageDownloadCallback(string file) => Heard.Add("portrait " + file);

        [Callable]
        public void OnSavePhotoSuccess() => Heard.Add("saved");

        [Callable]
        public void PicCallFunc(string file) => Heard.Add("video " + Path.GetFileName(file));
    }

    public DesktopPlatformTests()
    {
        Folders.Package = _client.PathOf("package");
        // DataAndroid2 only shares the beginning of its name with DataAndroid. Its file must not
        // be counted, so the copy finds 2 files and not 3.
        foreach (string file in (string[])["DataAndroid/a.bundle", "DataAndroid/ui/b.bundle", "DataAndroid2/c"])
        {
            string path = Path.Combine(Folders.Package, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, file);
        }
        PackageFiles.Forget();
        DesktopPlatform.Install();
        _receiver = new SceneObject(DesktopPlatform.Receiver).AddComponent<Receiver>();
    }

    public void Dispose()
    {
        // The chooser is static and would otherwise reach into later tests.
        FilePicker.Chooser = null;
        _client.Dispose();
    }

    [Fact]
    public void TheFirstStartCopiesThePackage()
    {
        PlatformObject plugin = PlatformBridge.Create("com.solen.k4.PluginTool");
        Assert.True(plugin.Call<bool>("Init"));
        Assert.True(plugin.Call<bool>("FileExist", "DataAndroid/ui/b.bundle"));
        Assert.False(plugin.Call<bool>("FileExist", "DataAndroid/c"));

        int count = plugin.Call<int>("BeginCopyDataFiles", "DataAndroid");
        Assert.Equal(2, count);
        for (int i = 0; i < count; i++)
        {
            string name = plugin.Call<string>("GetNeedCopyFileName", i);
            plugin.Call("CopyAFile", name, Path.Combine(Folders.Persistent, name));
            Assert.Equal(name, File.ReadAllText(Path.Combine(Folders.Persistent, name)));
        }
        // A name that climbs out of the package is refused with an exception, not with a quiet
        // return.
        Assert.Throws<PlatformException>(() => plugin.Call("CopyAFile", "../data/DataAndroid/a.bundle", _client.PathOf("x")));
        Assert.InRange(plugin.Call<long>("GetInstallAssetsSDCardSize"), 1, long.MaxValue);

        plugin.Call("CopyTextToClipboard", "text");
        Assert.Equal("text", plugin.Call<string>("GetTextFromClipboard"));
    }

    [Fact]
    public void AnswersArriveAsMessages()
    {
        PlatformObject activity = PlatformBridge.Activity!;
        string picture = _client.PathOf("shot.png");
        File.WriteAllText(picture, "picture");
        DesktopPlatform.Account = "tester";

        activity.Call("GetAArFlag");
        activity.Call("sdkLogin");
        activity.Call("sdkPay", "{}");
        Assert.Throws<PlatformException>(() => activity.Call("sdkNothing"));
        Assert.True(activity.Call<bool>("savePhoto", picture, "shot.png"));
        // A target name with a folder part returns false and sends no message, so "saved" is heard
        // once only.
        Assert.False(activity.Call<bool>("savePhoto", picture, "../shot.png"));

        PlatformObject portraits = PlatformBridge.Create("com.quillmoth.headimg.MainActivity");
        portraits.Call("Upload", "bucket", "1_7_head.jpg", picture);
        portraits.Call("Download", "bucket", "1_7_head.jpg", Path.Combine(Folders.Persistent, "head"), "1_7_p_head.jpg");
        // The refused object name is still answered, with an empty file name, so that the caller
        // does not wait for ever.
        portraits.Call("Download", "bucket", "../../data", Path.Combine(Folders.Persistent, "head"), "x");
        // Delivers the messages of the calls above.
        FrameLoop.RunFrame(0.02);

        Assert.Equal("flavour 0", _receiver.Heard[0]);
        Assert.Contains("\"uid\":\"tester\"", _receiver.Heard[1]);
        // Nothing stands here for sdkPay: it is accepted, but sends no message.
        Assert.Equal(["saved", "portrait 1_7_p_head.jpg", "portrait "], _receiver.Heard[2..]);
        Assert.Equal("picture", File.ReadAllText(Path.Combine(Folders.Pictures, "shot.png")));
    }

    [Fact]
    public void TheChosenVideoComesBackByMessage()
    {
        string video = _client.PathOf("film.mp4");
        File.WriteAllText(video, "");
        // Replaces the file dialog, which would wait for a person.
        FilePicker.Chooser = (_, _) => video;
        PlatformBridge.Create("com.quillmoth.r5.r5plugintool.R5PluginTool").Call("ChoiceVideo");

        RunUntil(() => _receiver.Heard.Count > 0);
        Assert.Equal(["video film.mp4"], _receiver.Heard);
    }

    [Fact]
    public void ARestartStartsTheGameAgainOnce()
    {
        int starts = 0;
        Action before = OwnProcess.StartAgain;
        // Counts the starts instead of launching another process.
        OwnProcess.StartAgain = () => starts++;
        PlatformObject activity = PlatformBridge.Activity!;
        var intent = activity.Call<PlatformObject>("getPackageManager").Call<PlatformObject>("getLaunchIntentForPackage", activity.Call<string>("getPackageName"));
        intent.Call<PlatformObject>("setFlags", 0x10008000);
        activity.Call("startActivity", intent);
        activity.Call("finish");
        PlatformBridge.CallStatic("android.os.Process", "killProcess", 1);
        // Neither the launch request, nor finish, nor killing a process with a foreign id may
        // start the game; only the end of the own process does.
        Assert.Equal(0, starts);
        PlatformBridge.CallStatic("android.os.Process", "killProcess", PlatformBridge.CallStatic<int>("android.os.Process", "myPid"));
        // The own process is ended a second time to show that one launch request leads to one
        // start.
        PlatformBridge.CallStatic("android.os.Process", "killProcess", Environment.ProcessId);
        // Put back before the last assertion, so that a wrong count does not leave the counter
        // installed.
        OwnProcess.StartAgain = before;
        Assert.Equal(1, starts);
    }
}
