/*
 * Stress-tests that temporary holds on camera, sound, time and input give back what they took,
 * whatever order they end in. Each round seeds its own dice, switches random entries of Holds on
 * and off through Turn, and mixes in drags and zooms. Even rounds then change the scene, which
 * drops the holds marked EndsWithScene without ending them. The rest are ended in random order,
 * and once cutscene and leap are over, CheckWorldIsBack compares the game with its normal state.
 * _log carries the order of events into the messages of the checks.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Core;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Device;
using Engine.Window;
using Sample.Server;

namespace Watched;

/// <summary>
/// What takes hold of the camera, the sound and the time begins and ends in random order, with drags and zooms in between.
/// In the end the camera stands behind the player as the scene has it, and everything is as loud and as fast as before.
/// </summary>
public sealed class CameraOrdersScene : KindsScene
{
    // Off screen the game's clock runs away from the decoder.
    private const int Patience = 100_000;

    /// <summary>
    /// Steps plays Sequences times Rounds rounds, and each makes Turns random switches before it
    /// winds down.
    /// </summary>
    private const int KartCreature = 110001251, TrainingByNight = 1004, Deer = 1, Summons = 1, Sequences = 4, Turns = 12;

    /// <summary>Where the close view has come from.</summary>
    private static float[]? s_wayBack;

    /// <summary>
    /// Emptied at the start of each round. A text such as "kart, photo, no kart, scene 1004" says
    /// that the kart was begun and ended, and that the photo was dropped by the scene change.
    /// </summary>
    private readonly List<string> _log = [];
    private WorldEntity? _guard;

    private static CameraControl View => CameraControl.instance!;

    private static SoundManager Sound => SoundManager.GetInstance();

    protected override void BeforeStart()
    {
        // The test film is disposed at the end of this method, so it is copied first, under the
        // name that the film hold plays. File.Copy does not overwrite: a film.mp4 already in the
        // folder makes it throw.
        using var film = new TestFilm();
        File.Copy(film.File, $"{Folders.Package}/film.mp4");
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        (VideoPlayerMgr.instance!.mPreparedInterval, VideoPlayerMgr.instance.m_VideoTimeoutThreshold) = (Patience, Patience);
        Script("require('Logic/Road').Leave()");
        for (int seed = 1; seed <= Sequences * Rounds; seed++)
            yield return Round(new Random(seed), seed);
    }

    /// <summary>
    /// The random choices all come from dice, so a seed repeats them. One more draw, or another
    /// entry in Holds, shifts the choices that follow.
    /// </summary>
    private IEnumerator Round(Random dice, int seed)
    {
        _log.Clear();
        yield return GoTo(50, 34);
        yield return SendGuard();
        // Built anew for each round and after the guard is sent, since three of the Begin actions
        // read _guard when they run.
        var holds = Holds();
        List<Hold> running = [];
        for (int step = 0; step < Turns; step++)
        {
            // Picked from all holds, running or not: a second pick of the same one ends it.
            var hold = holds[dice.Next(holds.Length)];
            yield return Turn(running, hold);
            yield return Watch.Seconds(dice.NextDouble() * 0.6);
            // The upper bound is exclusive, so both parts of a drag lie between -9 and 9, and a
            // zoom below between -30 and 30.
            if (dice.Next(2) == 0)
                View.SetCameraDir(new Vector2(dice.Next(-9, 10), dice.Next(-9, 10)));
            if (dice.Next(4) == 0)
                View.PushViewDistance(dice.Next(-30, 31));
        }

        // Comes before the winding down, so that holds which outlive a scene are ended in another
        // scene than the one they began in.
        if (seed % 2 == 0)
            yield return ChangeScene(running);
        while (running.Count > 0)
        {
            yield return Turn(running, running[dice.Next(running.Count)]);
            yield return Watch.Seconds(dice.NextDouble() * 0.3);
        }
        Server.World.Remove(_guard!);

        // One that was skipped while it loaded plays all the same.
        yield return Watch.Until(static () =>
        {
            CinemaManager.GetInstance().SkipCurCutscene();
            return !CinemaManager.GetInstance().IsPlayingCutscene();
        }, "the cutscene should end");
        // A leap ends with a second press of the same action, which can leave the player in the
        // air when the list is empty.
        yield return Within(12, static () => !Moves.isQingGong && !Moves.isJumping, "the leap should end");
        yield return Watch.Seconds(2);
        yield return CheckWorldIsBack($"round {seed} ({string.Join(", ", _log)})");
        yield return Watch.Picture($"round {seed}");
    }

    /// <summary>The same place at another time of day. Nobody ends what scripts and cutscenes have begun in the last scene.</summary>
    private IEnumerator ChangeScene(List<Hold> running)
    {
        // Goes to whichever of the two scenes the player is not in, so round 2 leads into the
        // night and round 4 back.
        int next = Me.Scene!.Id == Training ? TrainingByNight : Training;
        _log.Add($"scene {next}");
        // Dropped without End: the scene change itself has to undo them, and the final checks show
        // whether it did.
        running.RemoveAll(static hold => hold.EndsWithScene);
        Server.World.SwitchScene(Me, next);
        yield return StandIn(next);
        Watch.Check(SceneObject.FindComponents<HeadInfoUpdater>().All(static plate => Entities.GetEntity(plate.m_EntityId) != null), "no name should stay behind");
    }

    /// <summary>
    /// Something that Begin takes and End gives back. EndsWithScene marks one that a scene change
    /// is expected to clear by itself. Turn finds a hold by comparing records, so give each its own
    /// name.
    /// </summary>
    private sealed record Hold(string Name, Action Begin, Action End, bool EndsWithScene = false);

    /// <summary>
    /// Holds may overlap in any combination, so an End must cope with others still being active.
    /// Kart, walk, ride, leap, film and the two videos carry over a scene change; the others end
    /// with it.
    /// </summary>
    private Hold[] Holds() =>
    [
        new("kart", static () => User.Transform2Npc(KartCreature, effect_id: 0, show_jump: false), static () => User.RevertTransform()),
        new("photo", static () => User.userController!.SetPhoto(true), static () => User.userController!.SetPhoto(false), EndsWithScene: true),
        new("look at the guard", () => CallHostFromLua.ChangeCameraParent(_guard!.Id), static () => CallHostFromLua.ChangeCameraParent(0), EndsWithScene: true),
        new("close-up", () => Script($"EntityManagerToLua.SetUserInDialog(true) EntityManagerToLua.SetDialogCameraPivotTran('', {_guard!.Id}, 0, 0, 0)"),
            static () => Script("EntityManagerToLua.RecoverCameraPivotTran()"), EndsWithScene: true),
        new("shot", () => Script($"EntityManagerToLua.SetCameraPivotPos('', {_guard!.Id}, 0, 0, 0, 0)"), static () => Script("EntityManagerToLua.RecoverCameraPivotPos('')"),
            EndsWithScene: true),
        new("show", static () => Script($"EntityManagerToLua.TalkNpcStartHidePlayer() CallHostFromLua.SetDongzuoControl({User.m_EntityID}, true)"),
            static () => Script($"EntityManagerToLua.TalkNpcEndShowPlayer() CallHostFromLua.SetDongzuoControl({User.m_EntityID}, false)"), EndsWithScene: true),
        new("another state", static () => Script("CallHostFromLua.SetCameraState('Fly', false, 0, 4)"),
            static () => Script("CallHostFromLua.RecoverCameraState(false, 0, 0, 4)"), EndsWithScene: true),
        new("walk", static () => Input.FeedKey(Key.W, down: true), static () => Input.FeedKey(Key.W, down: false)),
        new("cutscene", static () => CinemaManager.GetInstance().PlayCutscene(Summons), static () => CinemaManager.GetInstance().SkipCurCutscene(), EndsWithScene: true),
        new("glide", static () => CallHostFromLua.SetCameraTween(0.8f, 60, 14, 44, 20, 30, 0, dis: -1), static () => CallHostFromLua.RecoverCameraTween(0.3f, 20, 30, 0, dis: -1),
            EndsWithScene: true),
        new("close view", static () => s_wayBack = EntityManagerToLua.SetDaZaoCameraPivotTran(0, 1, 0, 10, dis: -1),
            static () => EntityManagerToLua.RecoverDaZaoCameraPivotTran(s_wayBack![0], s_wayBack[1], s_wayBack[2], s_wayBack[3], s_wayBack[4], dis: -1),
            EndsWithScene: true),
        new("ride", static () => User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1),
            static () => User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0)),
        new("slow motion", static () => CallHostFromLua.SetTimeScale(0.5f), static () => CallHostFromLua.SetTimeScale(1), EndsWithScene: true),
        new("keys off", static () => CallHostFromLua.SetMoveActive(false), static () => CallHostFromLua.SetMoveActive(true), EndsWithScene: true),
        new("unseen", static () => Script($"EntityManagerToLua.EnableEntityVisible({User.m_EntityID}, 0)"),
            static () => Script($"EntityManagerToLua.EnableEntityVisible({User.m_EntityID}, 1)"), EndsWithScene: true),
        new("clear as glass", static () => Script($"EntityManagerToLua.PlayEntityAlpha({User.m_EntityID}, 0)"),
            static () => Script($"EntityManagerToLua.PlayEntityAlpha({User.m_EntityID}, 1)"), EndsWithScene: true),
        new("no music", static () => Sound.PauseSound(ESoundType.ESound_Music), static () => Sound.ContinuPlaySound(ESoundType.ESound_Music), EndsWithScene: true),
        new("second view", static () => CallHostFromLua.SetViceCameraActive(1), static () => CallHostFromLua.SetViceCameraActive(0), EndsWithScene: true),
        new("no others", static () => CallHostFromLua.CloseMainCullingMask(LayerUtils.PlayerLayer),
            static () => CallHostFromLua.OpenMainCullingMask(LayerUtils.PlayerLayer), EndsWithScene: true),
        new("leap", static () => User.userController!.OnJumpOrQingGong(), static () => User.userController!.OnJumpOrQingGong()),
        new("film", static () => VideoMgr.PlayVideo("film.mp4", use_ui: false, VideoPathType.StreamingAssets, VideoTargetMode.Default, isLooping: true, call_back: null),
            static () => VideoMgr.instance!.Stop()),
        Video("video", changeSound: 0.1f),
        Video("louder video", changeSound: 0.5f),
    ];

    /// <summary>
    /// The two videos can run at once with different mChangeSound, so the volume has to come back
    /// whichever ends first.
    /// </summary>
    private static Hold Video(string name, float changeSound)
    {
        var panel = new SceneObject(name);
        // Switched off before the widget is added, so its settings are in place when Begin first
        // shows the panel.
        panel.SetActive(false);
        var widget = panel.AddComponent<UIVideoWidget>();
        (widget.m_EnableAutoMixer, widget.mChangeSound) = (false, changeSound);
        return new(name, () => panel.SetActive(true), () => panel.SetActive(false));
    }

    /// <summary>
    /// Remove tells which way to go: true means the hold was running, and it is ended; otherwise it
    /// is begun. Begin thus always comes before End, on which the close view relies, as its End
    /// reads the s_wayBack that Begin stored.
    /// </summary>
    private IEnumerator Turn(List<Hold> running, Hold hold)
    {
        bool ends = running.Remove(hold);
        _log.Add(ends ? $"no {hold.Name}" : hold.Name);
        if (ends)
            hold.End();
        else
        {
            running.Add(hold);
            hold.Begin();
        }
        yield return Settle();
    }

    private IEnumerator SendGuard()
    {
        _guard = Spawn(Guard, 53, 37);
        yield return Appear(_guard.Id);
    }

    private IEnumerator CheckWorldIsBack(string after)
    {
        var pivot = User.userController!.pivotTran;
        Watch.Check(View.targetTrans == pivot && pivot.Parent == User.trans && View.m_FollowUser, $"the camera should look at the player after {after}");
        CheckNear(pivot.LocalPosition.Length(), User.curCameraPovitOffset, 0.05f, $"the height that the camera looks at after {after}");
        CheckNear(View.viewDis, View.camera_parameters!.GetState("Normal")!.viewDistance, 0.05f, $"the distance after {after}");
        CheckNear(View.fieldOfView, 45, 0.05f, $"the field of view after {after}");
        Watch.Check(View.mainCamera is { Owner.IsActive: true, Enabled: true, CullingMask: not 0 }, $"the world should show after {after}");
        // The shift binds before the &, so this tests the single layer bit that "no others" takes
        // out.
        Watch.Check((View.mainCamera!.CullingMask & 1 << LayerUtils.PlayerLayer) != 0 && !CameraControl.isOpenViceCamera, $"one view should show everybody after {after}");
        Watch.Check(SceneMainLight.light_tran is { Owner.IsActive: true } sun && sun.Owner.GetComponent<SceneMainLight>()!.Enabled, $"the sun should shine after {after}");
        Watch.Check(VarpZkUserShadow.is_open && VarpZkUserShadow.instance!.ShownTarget == User.trans, $"the player should have its shadow after {after}");
        Watch.Check(User is { isUseFake: false, m_CurAlpha: 1 } && User.CanBeSeen(), $"the player should be seen after {after}");
        Watch.Check(SceneObject.FindComponents<SoundPlayer>().All(static player => !player.m_AudioSource.IsPaused), $"no sound should wait after {after}");
        Watch.Check(!Entities.isUserTalkHidePlayer, $"other players should show after {after}");
        Watch.Check(TimeScale.Current == 1 && Sound.HeardSoundVolume == Sound.soundVolume, $"time and sound should be back after {after}");

        // No frame passes between the drag and the check, so the angle must change at once.
        float yaw = View.currentAngleY;
        View.SetCameraDir(new Vector2(5, 0));
        Watch.Check(View.currentAngleY != yaw, $"the player should turn the view after {after}");

        // On open ground.
        yield return GoTo(50, 34);
        var place = User.position;
        yield return Watch.Hold(Key.W, 0.5);
        Watch.Check(Vector3.Distance(place, User.position) > 1, $"the player should walk after {after}");
    }
}
