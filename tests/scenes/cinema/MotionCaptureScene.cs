/*
 * Walks the motion capture feature through a running client. Steps runs its sub-coroutines in a
 * fixed order, and the scripts' callbacks leave their results in the Lua table Motion, which
 * HeardOf polls from C#. LoseUploads must run before FetchMotion, because it stores the chosen
 * path in Motion.video. DanceOnStage and KeepVideo then ask for the motion and film by the name
 * dance. ShowPose needs only the entered world and a player position.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.UI;
using Engine;
using Engine.Device;
using Engine.Rendering;

namespace Watched;

/// <summary>
/// The scripts choose a video, upload it, fetch the motion made of it and let the model on the stage dance to it. Uploads that are stopped
/// or fail come first. At the end a captured pose stands in the world.
/// </summary>
public sealed class MotionCaptureScene : ClientScene
{
    private string Service => $"{Game.Publishing.Address}/motion";

    private string Video => Path.Combine(Game.Work, "dance.mp4");

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(1003);
        // The upload needs a file that exists on disk. Its 200,000 bytes are blank, so it is a
        // video by name only.
        File.WriteAllBytes(Video, new byte[200_000]);
        // HeardOf yields '' for an entry that no callback has filled, so "not answered yet" reads
        // as the empty text. It has to be defined before the first poll.
        Script("Motion = { answers = {} } function HeardOf(name) return Motion[name] or '' end");
        yield return LoseUploads();
        yield return FetchMotion();
        yield return DanceOnStage();
        yield return KeepVideo();
        yield return ShowPose();
    }

    private static string HeardOf(string name) => Client.Script.Util.Invoke<string, string>("HeardOf", name) ?? "";

    /// <summary>
    /// The callback puts 'answer ' in front of the text so that an empty answer can be told from
    /// none: "answer " means the callback ran with nothing, "" means it never ran. The name becomes
    /// a field of Motion and so must be a valid Lua identifier.
    /// </summary>
    private static string Upload(string address, string name)
        => $"CallHostFromLua.OnRequestUploadFile('{address}', 'video', Motion.video, {{ 'role' }}, {{ 'Lark' }}, function(answer) Motion.{name} = 'answer ' .. answer end)";

    private IEnumerator LoseUploads()
    {
        // Answers the file dialog in place of a person. It is set before the script opens the
        // dialog and taken away only after the path has arrived, since the callback need not run
        // at once.
        FilePicker.Chooser = (_, _) => Video;
        Script("CallHostFromLua.OpenDialogSelVideo('', 'mp4', function(path) Motion.video = path end)");
        yield return Watch.Require(() => HeardOf("video") == Video, "the scripts should get the chosen video");
        FilePicker.Chooser = null;

        // Start and stop run in one script, so no frame passes between them.
        Script(Upload($"{Service}/upload", "stopped") + " CallHostFromLua.StopUploadFile()");
        // Nothing stops this upload by name. The next one, started right after it, has to displace
        // it.
        Script(Upload($"{Service}/upload", "replaced"));
        Script(Upload("http://127.0.0.1:1/closed", "refused"));
        yield return Watch.Require(() => HeardOf("refused") != "", "a refused upload should be answered");
        Watch.Check(HeardOf("refused").Contains("\"code\": -1"), "the answer should tell of the failure");

        // Announced before the request starts, so that the error logged on its way is already
        // expected.
        Watch.ExpectError("Error uploading file");
        Script(Upload($"{Service}/nowhere", "lost"));
        yield return Watch.Require(() => HeardOf("lost") == "answer ", "an upload without an answer should end with the empty text");
        Watch.ExpectNoMoreErrors();
        // Checked last on purpose: by now two later uploads have been answered, which gave a
        // wrongly surviving callback time to show itself.
        Watch.Check(HeardOf("stopped") == "" && HeardOf("replaced") == "", "stopped uploads should stay silent");
    }

    private IEnumerator FetchMotion()
    {
        // Each step needs the answer of the one before: the upload gives the id, the status gives
        // the motion's address, and only then do both downloads start, side by side. Code 0 with
        // motion dance is stored as "0 dance". With $$ only double braces are filled in, so single
        // ones stay Lua tables.
        Script($$"""
            local host, json = CallHostFromLua, require "cjson"
            host.OnRequestUploadFile("{{Service}}/upload", "video", Motion.video, { "role" }, { "Lark" }, function(answer)
              local id = json.decode(answer).id
              host.RequestVizovaVideoStatus("{{Service}}/status", { "id" }, { id }, function(status)
                host.CheckVizovaAnimExit(id, json.decode(status).motion, function(code, motion) Motion.motion = code .. " " .. motion end)
                host.DownloadVizovaVideo(id, json.decode(status).motion, function(code) Motion.film = tostring(code) end)
              end)
            end)
            """);

        // The downloads' time-outs run on the game's clock, which off screen runs away from the server.
        using var still = TimeScale.Hold(0);
        // The hold on the time scale lasts through this wait and the check below, and is released
        // when the iterator ends.
        yield return Watch.Require(() => HeardOf("motion") != "" && HeardOf("film") != "", "the downloads should end");
        Watch.Check(HeardOf("motion") == "0 dance" && HeardOf("film") == "0", "both should succeed");
    }

    private IEnumerator DanceOnStage()
    {
        Script("require('Logic/Panels').Open 'HeroPanel'");
        yield return Watch.Require(() => SolenUISceneManager.GetInstance().GetActiveUIScene() is { } stage
            && stage.GetComponentsInChildren<SkinnedRenderer>().Count > 0, "the hero should stand on the stage");
        yield return Settle();
        Script("LuaFramework.PanelManager.ShowInstanceVizovaAnim(3, 'dance')");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("dancing");
        var spine = SolenUISceneManager.GetInstance().GetActiveUIScene()!.Transform.FindDescendant("Bip001 Spine")!;
        Watch.Check(Vectors.Angle(spine.Up, Vector3.UnitY) > 15, "the hero should sway");
        Script("HeroPanel.OnClickCloseBtn()");
    }

    private IEnumerator KeepVideo()
    {
        Script("CallHostFromLua.SaveVizovaVideo('dance')");
        yield return WaitFor("MsgCodePanel");
        // Exactly one match is demanded, so a second copy, or one that lay in the album before,
        // fails as well.
        Watch.Check(Directory.GetFiles(Folders.Pictures, "dance_*.mp4").Length == 1, "the video should lie in the album");
    }

    private IEnumerator ShowPose()
    {
        var template = new SceneObject("Ball");
        var ball = template.AddComponent<MeshRenderer>();
        (ball.Mesh, ball.SharedMaterial) = (MeshShapes.UnitSphere, new Material(Shader.Find("World/Lit")));
        var body = new BodyShow(template, Color.White, Color.White, "Captured", 0.09f, AIC.part_color.Count);
        // Switched off after the construction, so BodyShow is handed an active template.
        template.SetActive(false);

        // Right arm up, left arm out, feet apart.
        Vector3[] points =
        [
            new(0.2f, 1.4f, 0), new(0.4f, 1.65f, 0), new(0.45f, 1.95f, 0), new(-0.2f, 1.4f, 0), new(-0.5f, 1.4f, 0), new(-0.8f, 1.4f, 0),
            new(0.12f, 0.95f, 0), new(0.16f, 0.5f, 0.05f), new(0.2f, 0.08f, 0), new(-0.12f, 0.95f, 0), new(-0.16f, 0.5f, 0.05f), new(-0.2f, 0.08f, 0),
            new(0, 1.75f, 0), new(0, 1.5f, 0), new(0, 1.3f, 0), new(0, 1.1f, 0), new(0.22f, 0.03f, 0.18f), new(-0.22f, 0.03f, 0.18f),
            new(-0.2f, 0.03f, -0.05f), new(0.2f, 0.03f, -0.05f), new(0, 0.97f, 0), new(0, 1.48f, 0), new(0, 1.7f, 0),
            new(-0.08f, 1.42f, 0), new(0.08f, 1.42f, 0), new(0, 1.05f, 0),
        ];
        // The order of the points is fixed: the same index picks a ball here and a bar's end
        // through AIC.connects below, and BodyRot reads the array by position too.
        for (int i = 0; i < points.Length; i++)
            body.balls[i]!.LocalPosition = points[i];
        // The balls are placed relative to the root, so this moves the whole pose beside the
        // player without changing it.
        body.root.Transform.Position = User.m_Pos + new Vector3(1.5f, 0, 1);
        body.UpdateConnects(0.03f);
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("pose");

        var (from, to) = AIC.connects[(int)AIC.EC.sho_elb_r];
        var bar = body.connects[(int)AIC.EC.sho_elb_r]!;
        // The bar's direction can be compared with the raw points because the root was only moved,
        // not turned.
        Watch.Check(Vectors.Angle(bar.Right, points[to] - points[from]) < 1, "a bar should lead from ball to ball");
        var rotations = new BodyRot(points);
        Watch.Check(Vectors.Angle(Vector3.Transform(Vector3.UnitZ, rotations.chest_rot), Vector3.UnitZ) < 5, "the chest should face ahead");
        body.root.Destroy();
    }
}
