/*
 * Drives the client through its platform services, mostly by running Lua and waiting for the lines
 * that the scripts log back. The steps share one running world and depend on their order: the
 * log-ins end by setting the interface that later picks the portrait, the photo step opens the
 * panel that the portrait and the screenshot need, and the screenshot is compared with a picture
 * taken in the portrait step. The analytics check comes last because it reads what the whole run
 * has written.
 */
using System.Collections;
using Client.Core;
using Client.Platform;
using Client.Platform.Desktop;
using Client.Presentation;
using Client.Program;
using Client.Scene;
using Engine;
using Engine.Audio;
using Engine.Device;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Watched;

/// <summary>
/// A player of each PC edition logs in and pays. Then one takes a photo, gets a portrait and talks through the second voice service; the
/// analytics sink has heard the start-up and a script.
/// </summary>
public sealed class PlatformScene : ListeningScene
{
    private const int Team = 9, Guild = 5;

    private static readonly Color32 s_portraitColor = new(40, 170, 90);

    protected override void BeforeStart()
    {
        // Appended before the client starts, so that the start-up already finds the library
        // edition chosen.
        File.AppendAllText(Path.Combine(Folders.Package, PackageSettings.FileName), $"pc_edition = {PcEditions.Library}\n");

        // The last run died in a voice room.
        Preferences.Write(GVoiceManager.VoiceRoomKey, "old");
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1001);
        // This also defines the Lua function Heard, which the log-in scripts of the next steps
        // call directly.
        ListenTo("OnCustomHeadUploaded", "OnJoinRoomComplete", "OnSpeechToText", "OnPlayRecordFilComplete", "OnSdkPayPC");

        Watch.Check(Preferences.ReadText(GVoiceManager.VoiceRoomKey).Length == 0, "the room of the last run should be left");
        yield return Editions();
        yield return Photo();
        yield return Portrait();
        yield return Screenshot();
        // Only now may the panel close, since the portrait and the screenshot were both looked at
        // inside it.
        yield return Press("PhotoPanel/Window/Close");
        PhotoMode();
        yield return FramePhoto();
        yield return Voice();
        yield return KnownRooms();
        Analytics();
    }

    private static Picture Read(string file) => Picture.Decode(File.ReadAllBytes(file))!;

    /// <summary>
    /// Green alone stands for brightness here.
    /// </summary>
    private static float Brightness(Picture picture) => picture.Average(0, 0, picture.Width, picture.Height).G;

    /// <summary>
    /// False as well when the object is missing or has no image, so it can be polled before the
    /// panel exists.
    /// </summary>
    private static bool Shows(string path) => Find(path)?.GetComponent<RawImage>() is { Enabled: true, Texture: not null };

    /// <summary>
    /// Adds up how far the mean colours of two squares differ in each channel. Means of (0.5, 0.5,
    /// 0.5) and (0.45, 0.5, 0.55) give 0.1. Averaging first hides small differences between single
    /// pixels, such as JPEG leaves.
    /// </summary>
    private static float Difference(Picture a, Picture b, int x, int y, int side = 60)
    {
        Color first = a.Average(x, y, side, side), second = b.Average(x, y, side, side);
        return MathF.Abs(first.R - second.R) + MathF.Abs(first.G - second.G) + MathF.Abs(first.B - second.B);
    }

    private IEnumerator Editions()
    {
        // The last callback is kept by the client and runs at log-out, which is why the later
        // SDKLogout is heard as 'logout'.
        const string LogIn = "NetManagerToLua.SDKStartLogin(function(json) Heard('login', json) end, nil, nil, function() Heard 'logout' end)";
        Script(LogIn);
        yield return Expect("login", json => Watch.Check(json.Contains($"\"{DesktopPlatform.Account}\""), $"the library should log the account in, not {json}"));
        Script("""
            NetManagerToLua.SDKBindPhone('{"phoneNum":"1","verificationCode":"2"}', function() Heard 'bound' end, nil)
            NetManagerToLua.SDKPay('{"payType":1,"productId":"tea"}')
            """);
        yield return Expect("bound");
        Script("NetManagerToLua.SDKLogout()");
        yield return Expect("logout");
        // The payment has no callback to wait for, so its trace is looked for in the game log.
        string gameLog = File.ReadAllText(Directory.GetFiles(Path.Combine(Folders.Persistent, "Logs"))[0]);
        Watch.Check(gameLog.Contains("] Pay 1 tea"), $"the library should tell of the payment in the game log: {gameLog}");

        (BuildSettings.PcEdition, BuildSettings.PcApiHost, BuildSettings.LauncherUid) = (PcEditions.Launcher, Game.Publishing.Address, "77");
        // The choice reads the settings, so it has to follow them. The log-in after it then goes
        // to the launcher.
        PcEditions.Choose();
        Script(LogIn);
        yield return Expect("login", json => Watch.Check(json.Contains("\"77\""), $"the launcher's user should log in, not {json}"));
        Script("""NetManagerToLua.SDKPay('{"payRmb":6,"uid":77,"serverId":1,"time":5}')""");
        yield return Expect($"OnSdkPayPC {Game.Publishing.Address}/checkout");
        // The later steps pick a picture from the album through this interface.
        SDKInterface.Instance = new SDKInterfaceAndroid();
    }

    private IEnumerator Photo()
    {
        // A large shadow under the player gives the photo something on the ground to be compared
        // by. It is removed once the photos are checked.
        int shadow = ShadowDraw.instance!.AddShadow(User.position, scale: 5);
        // Taken before the menu opens, as the measure for what the photo should show.
        yield return Watch.Picture("world");
        var world = Watch.Pictures["world"];
        yield return Watch.Tap(Key.Escape);
        yield return Press("MenuPanel/Window/Photo");
        yield return Watch.Require(() => Shows("PhotoPanel/Window/Photo"), "the photo should show");

        var photo = Read(ShareManager.SharePath);
        Watch.Check(photo.Width == world.Width && photo.Height == world.Height, "the photo should have the screen's size");
        // The squares are chosen for what lies there: beside the middle, where the menu would
        // cover the world, then on the ground near the player, then in the lower right corner,
        // where the mark must make a difference.
        Watch.Check(Difference(photo, world, world.Width / 2 - 130, world.Height / 2) < 0.15f, "the photo should show the world, not the menu");
        Watch.Check(Difference(photo, world, world.Width / 2 + 60, world.Height * 3 / 4) < 0.15f, "the photo should show the shadow on the ground");
        Watch.Check(Difference(photo, world, world.Width - 200, world.Height - 130) > 0.15f, "the photo should bear its mark");
        yield return Watch.Picture("keepsake");

        // A file is written even for an unknown choice, so the blank picture replaces the earlier
        // photo at the same path.
        Script("LuaFramework.PanelManager.TakePhoto(3, 1)");
        Watch.Check(Brightness(Read(ShareManager.SharePath)) < 0.02f, "an unknown choice of cameras should give a blank photo");

        // The panel's shade lies over the screen now, and would darken the picture.
        Script("LuaFramework.PanelManager.TakePhoto(1, 0.5)");
        var half = Read(ShareManager.SharePath);
        // A world picture 1280 wide has to give a photo 640 wide.
        Watch.Check(half.Width == world.Width / 2, "a photo of half the size should replace it");
        Watch.Check(MathF.Abs(Brightness(half) - Brightness(photo)) < 0.05f, "it should lack the panel");
        ShadowDraw.instance.RemoveShadow(shadow);

        yield return Press("PhotoPanel/Window/Save");
        // Exactly one match is wanted, so the album must hold none before the save.
        Watch.Check(Directory.GetFiles(Folders.Pictures, "mrlo_*.jpg").Length == 1, "the photo should lie in the album");
    }

    private IEnumerator Portrait()
    {
        var picture = new Picture(32, 32);
        // One flat colour, so that any spot of the shown portrait can be tested.
        Array.Fill(picture.Pixels, s_portraitColor);
        string file = Path.Combine(Game.Work, "me.jpg");
        File.WriteAllBytes(file, picture.EncodeJpeg(90));
        // Answers in place of a file dialog, so no window waits for a person.
        FilePicker.Chooser = (_, _) => file;
        CloudStorageTransfer.Instance.InitCosXml("sample", "here", "portraits", "", "");

        SDKInterface.Instance.PickFromAlbum();
        // The upload has to be complete before the portrait is asked for, because showing it
        // fetches it from the storage.
        yield return Expect("OnCustomHeadUploaded");
        Script($"PhotoPanel.ShowPortrait({User.roleID}, 'p1')");
        yield return Watch.Require(() => Shows("PhotoPanel/Window/Portrait"), "the portrait should come down");

        yield return Watch.Picture("photo");
        var (shown, middle) = (Watch.Pictures["photo"], PlaceOf(Find("PhotoPanel/Window/Portrait")!));
        // Places on the screen count upwards from the bottom and picture rows downwards from the
        // top, hence the subtraction. The picked colour is about 0.16 red and 0.67 green, so the
        // limits leave room for JPEG loss and scaling.
        Watch.Check(shown.Average((int)middle.X, shown.Height - (int)middle.Y, 2, 2) is { G: > 0.55f, R: < 0.3f }, "the portrait should be the picked one");
    }

    private IEnumerator Screenshot()
    {
        string file = Path.Combine(Folders.Persistent, "GameScreenshots", "photo_2.jpg");
        ScreenshotManager.GetInstance().CaptureShotPanel("photo", "2");
        yield return Watch.Require(() => File.Exists(file), "the screenshot should be written");
        // The picture from the portrait step still holds, as the panel hasn't changed since.
        var screen = Watch.Pictures["photo"];
        var middle = PlaceOf(Find("PhotoPanel/Window/Portrait")!);
        // Starting 10 before the middle centres the square of 20 on the portrait.
        Watch.Check(Difference(Read(file), screen, (int)middle.X - 10, screen.Height - (int)middle.Y - 10, 20) < 0.1f, "the screenshot should show the panel");
    }

    private void PhotoMode()
    {
        int usual = Camera.Main!.CullingMask;
        Script("LuaFramework.PanelManager.StartTakePhotoSet(1)");
        // The result must be zero: neither layer may be left in the mask.
        Watch.Check((Camera.Main.CullingMask & Layers.Mask("SPC", "Dialog")) == 0, "companions should stay out of photos");
        Script("LuaFramework.PanelManager.StartTakePhotoSet(0)");
        // Each layer that was drawn before must be drawn again. Further layers would not fail
        // this.
        Watch.Check((Camera.Main.CullingMask & usual) == usual, "all should show again afterwards");
    }

    private IEnumerator FramePhoto()
    {
        var camera = CameraControl.instance!;
        var (distance, fov) = (camera.viewDis, camera.fieldOfView);
        Script("UI = LuaFramework.PanelManager  UI.SetCurCameraView(UI.GetCurCameraView() / 2)  UI.SetCurCameraFov(UI.GetCurCameraFov() - 10)");
        // Gives the camera's own updates time to run, so a value that springs back is caught.
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("closer");
        Watch.Check(MathF.Abs(camera.viewDis - distance / 2) < 0.01f, $"the camera should stay closer, not at {camera.viewDis} of {distance}");
        // Zero when the view is 10 narrower: from 45 it must be 35, and 35 - 45 + 10 = 0.
        Watch.Check(MathF.Abs(Camera.Main!.FieldOfView - fov + 10) < 0.01f, $"the view should stay narrower, not {Camera.Main.FieldOfView} of {fov}");
        (camera.viewDis, camera.fieldOfView) = (distance, fov);
    }

    private IEnumerator Voice()
    {
        // The first number heard after a join tells the kind of room: 1 for the team and 3 for the
        // guild.
        Script("assert(UI.JoinTeamRoom('team7') == 0)");
        yield return Expect("OnJoinRoomComplete 1 team7");
        Script("UI.AnchorJoinGuildRoom('guild3')");
        yield return Expect("OnJoinRoomComplete 3 guild3");
        Script("assert(UI.GetSpeakerState() == 1)");

        Script("UI.StartRecording()");
        yield return Watch.Frames(2);
        // Only this second call, two frames after the first, has to report success with 0.
        Script("assert(UI.StartRecording() == 0)");
        yield return Watch.Seconds(0.5);
        Watch.Check(AudioListener.Paused, "the game should be silent while the player speaks");
        Script("UI.StopRecording(true)");
        string message = "";
        // The first word of the rest names the recording, and playing it back below needs that
        // name.
        yield return Expect("OnSpeechToText 6", rest => message = rest.Split(' ')[0]);
        Watch.Check(!AudioListener.Paused, "the game should sound again after the recording");

        Script($"assert(UI.PlayReocrdFile('{message}') == 0)");
        yield return Watch.Require(() => AudioListener.Paused, "the game should be silent while a message plays");
        yield return Expect("OnPlayRecordFilComplete");
        Watch.Check(!AudioListener.Paused, "the game should sound again after the message");
    }

    /// <summary>The client finds the rooms of the player's team and guild itself.</summary>
    private IEnumerator KnownRooms()
    {
        // The client asks the scripts for these numbers, so replacing the functions decides which
        // rooms it should join. Team 9 and guild 5 return as the room names in the lines expected
        // below.
        Script($$"""
            function CallMethodFromCS.GetTeamID() return {{Team}} end
            function CallMethodFromCS.GetUserBangPaiID() return {{Guild}} end
            function CallMethodFromCS.GetUserBangPaiTitle() return 1 end
            """);
        const int TeamVoice = 1, GuildVoice = 2;
        var voice = VoiceManager.GetInstance();
        voice.EnterStatus(GuildVoice);
        yield return Expect($"OnJoinRoomComplete 3 {Guild}");
        // Flips the microphone, which has to be on afterwards, while the speaker is on from
        // joining.
        voice.ChangeMicState(GuildVoice);
        Watch.Check((voice.CheckCurMicStatus(GuildVoice), voice.CheckCurSpeakerStatus(GuildVoice)) == (1, 1), "an officer should hear the guild and speak to it");
        // The same kind of flip, but from on to off.
        voice.ChangeSpeakerState(GuildVoice);
        Watch.Check(voice.CheckCurSpeakerStatus(GuildVoice) == 0, "the player should be able to stop listening");

        voice.EnterStatus(TeamVoice);
        yield return Expect($"OnJoinRoomComplete 1 {Team}");
        Watch.Check(voice.CheckCurMicStatus(GuildVoice) == 0, "the microphone should be closed in the new room");
        voice.LeaveStatus(TeamVoice);
        // Leaving is heard through the same function, with 4 as its first number.
        yield return Expect($"OnJoinRoomComplete 4 {Team}");
    }

    private void Analytics()
    {
        // The values are JSON texts: 2 stays a number, while the inner quotes make green a string.
        Script("""
            TAManagerToLua.TAReport("tea_drunk", { "cups", "kind" }, { 2, '"green"' })
            assert(TAManagerToLua.TAGetSuperProperties().ch_id == "sample")
            """);
        string[] lines = File.ReadAllLines(((AnalyticsSink)PlatformServices.Analytics!).Lines.FilePath);
        string[] wanted =
        [
            "super Set", "user SetOnce", "event device_activate", "event login_start", "event device_Info", "event login_init_start", "event tea_drunk",
        ];
        // Gives the first line that begins with each wanted text, or -1 if there is none.
        int[] places = Array.ConvertAll(wanted, start => Array.FindIndex(lines, line => line.StartsWith(start, StringComparison.Ordinal)));
        // Testing the first place is enough to rule out missing events: a later -1, as in 0, 3,
        // -1, would sort to the front and break the order.
        Watch.Check(places[0] >= 0 && places.SequenceEqual(places.Order()), $"the events should come in order, not at {string.Join(", ", places)}");
        // The script's event was reported last, so it must be the last line, with the position
        // that the client adds by itself.
        Watch.Check(lines[^1].Contains("\"cups\":2,\"kind\":\"green\"") && lines[^1].Contains("role_pos"), $"the event should be whole: {lines[^1]}");
    }
}
