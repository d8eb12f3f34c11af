using System.Collections;
using Client.Platform;
using Client.Platform.Desktop;
using Engine;
using Engine.Audio;
using Engine.Device;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Watched;

/// <summary>A player takes a photo, gets a portrait and talks; the analytics sink has heard the start-up and a script.</summary>
public sealed class PlatformScene : ClientScene
{
    private const string Mark = "platform: ";

    private static readonly Color32 s_portraitColor = new(40, 170, 90);

    private readonly List<string> _heard = [];

    public override void TidyUp()
    {
        Log.Line -= Hear;
        base.TidyUp();
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1001);
        Log.Line += Hear;
        Script($$"""
            for _, name in ipairs { "OnCustomHeadUploaded", "OnJoinRoomComplete", "OnSpeechToText", "OnPlayRecordFilComplete" } do
              CallMethodFromCS[name] = function(first, second)
                if name == "OnSpeechToText" then voice_id = second end
                Util.Log("{{Mark}}" .. name .. (name == "OnJoinRoomComplete" and " " .. first .. " " .. second or ""))
              end
            end
            """);

        yield return Photo();
        yield return Portrait();
        yield return Screenshot();
        yield return Press("PhotoPanel/Window/Close");
        PhotoMode();
        yield return Voice();
        Analytics();
    }

    private static Picture Read(string file) => Picture.Decode(File.ReadAllBytes(file))!;

    private static float Brightness(Picture picture) => picture.Average(0, 0, picture.Width, picture.Height).G;

    private static bool Shows(string path) => Find(path)?.GetComponent<RawImage>() is { Enabled: true, Texture: not null };

    private static float Difference(Picture a, Picture b, int x, int y, int side = 60)
    {
        Color first = a.Average(x, y, side, side), second = b.Average(x, y, side, side);
        return MathF.Abs(first.R - second.R) + MathF.Abs(first.G - second.G) + MathF.Abs(first.B - second.B);
    }

    private void Hear(LogLine line)
    {
        if (line.Text.StartsWith(Mark, StringComparison.Ordinal))
            _heard.Add(line.Text[Mark.Length..]);
    }

    private IEnumerator Expect(string line) => Watch.Require(() => _heard.Remove(line), $"the scripts should hear {line}");

    private IEnumerator Photo()
    {
        yield return Watch.Picture("world");
        var world = Watch.Pictures["world"];
        yield return Watch.Tap(Key.Escape);
        yield return Press("MenuPanel/Window/Photo");
        yield return Watch.Require(() => Shows("PhotoPanel/Window/Photo"), "the photo should show");

        var photo = Read(ShareManager.SharePath);
        Watch.Check(photo.Width == world.Width && photo.Height == world.Height, "the photo should have the screen's size");
        Watch.Check(Difference(photo, world, world.Width / 2 - 130, world.Height / 2) < 0.15f, "the photo should show the world, not the menu");

        Script("LuaFramework.PanelManager.TakePhoto(3, 1)");
        Watch.Check(Brightness(Read(ShareManager.SharePath)) < 0.02f, "an unknown choice of cameras should give a blank photo");

        // The panel's shade lies over the screen now, and would darken the picture.
        Script("LuaFramework.PanelManager.TakePhoto(1, 0.5)");
        var half = Read(ShareManager.SharePath);
        Watch.Check(half.Width == world.Width / 2, "a photo of half the size should replace it");
        Watch.Check(MathF.Abs(Brightness(half) - Brightness(photo)) < 0.05f, "it should lack the panel");

        yield return Press("PhotoPanel/Window/Save");
        Watch.Check(Directory.GetFiles(Folders.Pictures, "mrlo_*.jpg").Length == 1, "the photo should lie in the album");
    }

    private IEnumerator Portrait()
    {
        var picture = new Picture(32, 32);
        Array.Fill(picture.Pixels, s_portraitColor);
        string file = Path.Combine(Game.Work, "me.jpg");
        File.WriteAllBytes(file, picture.EncodeJpeg(90));
        FilePicker.Chooser = (_, _) => file;
        CloudStorageTransfer.Instance.InitCosXml("sample", "here", "portraits", "", "");

        SDKInterface.Instance.PickFromAlbum();
        yield return Expect("OnCustomHeadUploaded");
        Script($"PhotoPanel.ShowPortrait({User.roleID}, 'p1')");
        yield return Watch.Require(() => Shows("PhotoPanel/Window/Portrait"), "the portrait should come down");

        yield return Watch.Picture("photo");
        var (shown, middle) = (Watch.Pictures["photo"], PlaceOf(Find("PhotoPanel/Window/Portrait")!));
        Watch.Check(shown.Average((int)middle.X, shown.Height - (int)middle.Y, 2, 2) is { G: > 0.55f, R: < 0.3f }, "the portrait should be the picked one");
    }

    private IEnumerator Screenshot()
    {
        string file = Path.Combine(Folders.Persistent, "GameScreenshots", "photo_2.jpg");
        ScreenshotManager.GetInstance().CaptureShotPanel("photo", "2");
        yield return Watch.Require(() => File.Exists(file), "the screenshot should be written");
        var screen = Watch.Pictures["photo"];
        var middle = PlaceOf(Find("PhotoPanel/Window/Portrait")!);
        Watch.Check(Difference(Read(file), screen, (int)middle.X - 10, screen.Height - (int)middle.Y - 10, 20) < 0.1f, "the screenshot should show the panel");
    }

    private void PhotoMode()
    {
        int usual = Camera.Main!.CullingMask;
        Script("LuaFramework.PanelManager.StartTakePhotoSet(1)");
        Watch.Check((Camera.Main.CullingMask & Layers.Mask("SPC", "Dialog")) == 0, "companions should stay out of photos");
        Script("LuaFramework.PanelManager.StartTakePhotoSet(0)");
        Watch.Check((Camera.Main.CullingMask & usual) == usual, "all should show again afterwards");
    }

    private IEnumerator Voice()
    {
        Script("UI = LuaFramework.PanelManager  assert(UI.JoinTeamRoom('team7') == 0)");
        yield return Expect("OnJoinRoomComplete 1 team7");
        Script("UI.AnchorJoinGuildRoom('guild3')");
        yield return Expect("OnJoinRoomComplete 3 guild3");
        Script("assert(UI.GetSpeakerState() == 1)");

        Script("UI.StartRecording()");
        yield return Watch.Frames(2);
        Script("assert(UI.StartRecording() == 0)");
        yield return Watch.Seconds(0.5);
        Watch.Check(AudioListener.Paused, "the game should be silent while the player speaks");
        Script("UI.StopRecording(true)");
        yield return Expect("OnSpeechToText");
        Watch.Check(!AudioListener.Paused, "the game should sound again after the recording");

        Script("assert(UI.PlayReocrdFile(voice_id) == 0)");
        Watch.Check(AudioListener.Paused, "the game should be silent while a message plays");
        yield return Expect("OnPlayRecordFilComplete");
        Watch.Check(!AudioListener.Paused, "the game should sound again after the message");
    }

    private void Analytics()
    {
        Script("""
            TAManagerToLua.TAReport("tea_drunk", { "cups", "kind" }, { 2, '"green"' })
            assert(TAManagerToLua.TAGetSuperProperties().ch_id == "sample")
            """);
        string[] lines = File.ReadAllLines(((AnalyticsSink)PlatformServices.Analytics!).Lines.FilePath);
        string[] wanted =
        [
            "super Set", "user SetOnce", "event device_activate", "event login_start", "event device_Info", "event login_init_start", "event tea_drunk",
        ];
        int[] places = Array.ConvertAll(wanted, start => Array.FindIndex(lines, line => line.StartsWith(start, StringComparison.Ordinal)));
        Watch.Check(places[0] >= 0 && places.SequenceEqual(places.Order()), $"the events should come in order, not at {string.Join(", ", places)}");
        Watch.Check(lines[^1].Contains("\"cups\":2,\"kind\":\"green\"") && lines[^1].Contains("role_pos"), $"the event should be whole: {lines[^1]}");
    }
}
