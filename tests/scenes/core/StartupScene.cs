/*
 * Follows the client from its first log line to the login, then tries the colour setting, a visit
 * to the world and the power saving mode. BeforeStart hooks Listen to the log, which fills _said
 * while WatchTheBar polls the loading screen frame by frame; once the login state is reached, the
 * collected steps are compared with s_steps. The loading bar's last value and text live in fields,
 * because WatchTheBar runs twice over the same loading screen. The later steps need the loading
 * screen gone, which is what the second run waits for.
 */
using System.Collections;
using Client.Core;
using Client.Platform;
using Client.Scene;
using Client.UI;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Watched.Core;

/// <summary>The whole client starts, reaches the login state, obeys the settings panel, falls asleep in the game and wakes at a touch.</summary>
public sealed class StartupScene : ClientScene
{
    /// <summary>
    /// Used twice over in SleepAndWake, so the held key is watched for at least 200 frames.
    /// </summary>
    private const int FramesBetweenChecks = 100;
    private const int TrainingGround = 1003;

    /// <summary>
    /// The exact sequence the log has to give: a step that is missing, doubled or out of place
    /// fails the comparison.
    /// </summary>
    private static readonly string[] s_steps =
    [
        "游戏入口MainStart", "AppSetting初始化开始", "请求发布地址配置", "开始播放启动视频", "视频播放结束", "请求发布配置", "AppSetting初始化结束_True", "开始更新", "更新结束",
        "初始化游戏", "适配参数", "初始化Xml", "初始化Sheet", "初始化Manager", "启动Lua", "Lua传递参数", "Lua逻辑初始化", "Lua逻辑初始化完成", "Lua初始化完毕", "初始化完成",
    ];

    private readonly List<string> _said = [];

    // What the loading screen has shown so far.
    private float _shown;
    private string _step = "";
    private bool _isPictured;

    /// <summary>
    /// The log has to be heard before the client starts, or the first steps would be lost.
    /// </summary>
    protected override void BeforeStart() => Log.Line += Listen;

    protected override IEnumerator Steps()
    {
        yield return WatchTheBar(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login);
        Watch.Check(_said.SequenceEqual(s_steps), $"the start-up should take its steps in order, but took {string.Join(", ", _said)}");
        yield return StayCovered();
        yield return WatchTheBar(() => !UILoadingPanel.s_Instance!.Owner.IsActive);
        Watch.Check(SDKInterface.Instance.pushId.Length > 0, "the push service should know the client");
        yield return ChangeTheLook();
        yield return EnterAndLeaveTheWorld();
    }

    /// <summary>
    /// The end is tested before each frame, and a frame without a slider is simply passed over. The
    /// picture is taken once in the whole scene, at the first sight of a bar between 0.4 and 1.
    /// </summary>
    private IEnumerator WatchTheBar(Func<bool> isOver)
    {
        while (!isOver())
        {
            if (SceneObject.FindComponent<Slider>() is { } bar)
                LookAt(bar);
            if (!_isPictured && _shown is >= 0.4f and < 1)
            {
                _isPictured = true;
                yield return Watch.Picture("loading");
            }
            yield return null;
        }
    }

    private void LookAt(Slider bar)
    {
        string step = SceneObject.Find("Canvas/Top/LoadScenePanel/Foot/Tip")!.GetComponent<Label>()!.Text;
        // Falling from 0.6 to 0.2 is allowed only if the tip's text changed since the last look;
        // with the same text the bar must hold or rise.
        Watch.Check(bar.Value >= _shown || step != _step, $"the bar should only go back when something new begins, but went from {_shown} to {bar.Value}");
        (_step, _shown) = (step, bar.Value);
    }

    private IEnumerator StayCovered()
    {
        yield return Watch.Until(() => PanelCoreManager.GetInstance().IsActiveAndEnabled("LoginPanel"), "the login panel should open");
        yield return Watch.Picture("covered");
        // One pixel stands for the panel's red button: if red leads green by 60 or more while
        // loading still runs, the button shows through the cover.
        var redButton = Watch.Pictures["covered"][130, 520];
        Watch.Check(!UILoadingPanel.s_IsLoading || redButton.R - redButton.G < 60, "the loading screen should cover the login panel until it closes");
    }

    /// <summary>As the settings panel does it: by script.</summary>
    private IEnumerator ChangeTheLook()
    {
        // The lowest quality, which devices without a graphics processor get, leaves such effects out.
        QualitySettings.Level = 2;
        yield return Watch.Picture("colours");
        Script("SystemSettingManager.SetCameraColor(2)");
        yield return Watch.Picture("ink");
        Watch.Check(Colourfulness(Watch.Pictures["ink"]) < Colourfulness(Watch.Pictures["colours"]) / 3, "ink should take the colours out of the picture at once");
        Script("SystemSettingManager.SetCameraColor(0)");
    }

    /// <summary>In by the server's answer, out by the way that a kick or the player takes.</summary>
    private IEnumerator EnterAndLeaveTheWorld()
    {
        yield return EnterWorld(TrainingGround);
        Watch.Check(Math.Abs(TimeManager.cur_time_seconds - DateTimeOffset.UtcNow.ToUnixTimeSeconds()) < 60, "the client should take over the server's time");

        yield return SleepAndWake();

        PowerSaving.GetInstance().EnterPowerSaving();
        // The client is put to sleep just before it is sent back, so that the check below can tell
        // whether the way to the login wakes it.
        LoginManager.GetInstance().Return2Login();
        yield return Watch.Until(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login, "the player should be back at the login");
        Watch.Check(!PowerSaving.IsPowerSaving, "whom the server sends there asleep should wake up");
    }

    private IEnumerator SleepAndWake()
    {
        // On a slow machine a minute and a half of game time may have passed on the way here.
        yield return Watch.Tap(Key.F12);
        // Kept as the measure for both later checks: lower while asleep, exactly this again after
        // the touch.
        int awake = GameHost.TargetFrameRate;
        QualitySettings.Current = QualitySettings.Current with { RenderScale = 0.2f };

        // A minute and a half passes in a few frames.
        using (TimeScale.Hold(Watch.InWindow ? 1 : 30))
        {
            Input.FeedKey(Key.F12, down: true);
            double pressed = Time.Now;
            // Both limits must be passed before the loop ends: 200 frames and 100 seconds of
            // Time.Now. Fast frames alone don't end it, nor do a few long ones.
            for (int frame = 0; frame < FramesBetweenChecks * 2 || Time.Now - pressed < 100; frame++)
                yield return null;
            Watch.Check(!PowerSaving.IsPowerSaving, "a player who holds a key has not left the game alone");

            Input.FeedKey(Key.F12, down: false);
            // The wait for sleep starts only after the key is released, since a held key keeps the
            // game awake.
            yield return Watch.Until(() => PowerSaving.IsPowerSaving, "a game left alone should fall asleep");
        }
        Watch.Check(GameHost.TargetFrameRate < awake, "a game that sleeps should slow down");

        yield return Watch.Press(new(600, 300));
        Watch.Check(!PowerSaving.IsPowerSaving && GameHost.TargetFrameRate == awake, "a touch should bring the frame rate back");
        QualitySettings.Current = QualitySettings.Current with { RenderScale = 1 };
    }

    /// <summary>How far the strongest and the weakest part of a pixel's colour lie apart, on average.</summary>
    private static float Colourfulness(Picture picture)
    {
        // Every eighth pixel in both directions is enough for an average. A pixel of 200, 120, 90
        // adds 110, and a grey one adds 0, so a picture in ink comes out low.
        float sum = 0;
        int count = 0;
        for (int y = 0; y < picture.Height; y += 8)
            for (int x = 0; x < picture.Width; x += 8, count++)
            {
                var pixel = picture[x, y];
                sum += Math.Max(pixel.R, Math.Max(pixel.G, pixel.B)) - Math.Min(pixel.R, Math.Min(pixel.G, pixel.B));
            }
        return sum / count;
    }

    private void Listen(LogLine line)
    {
        // A missing resource reported before the first client state joins the list too. It matches
        // no step, so a single such line makes the comparison in Steps fail.
        if (line.Text.EndsWith("not exists", StringComparison.Ordinal) && ClientStateMgr.GetInstance().cur_stateType == EGameStateType.None)
            _said.Add(line.Text);
        // The text before " --- time" is the step's name, so a line with a time behind it counts
        // like a plain one. Lines that are not in s_steps are dropped.
        if (line.Text.Split(" --- time")[0] is var step && s_steps.Contains(step))
            _said.Add(step);
    }
}
