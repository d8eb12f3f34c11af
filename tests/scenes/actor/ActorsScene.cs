/*
 * Takes a crowd of characters through their whole life in the client: loading, new looks, clips,
 * looking and speaking, and release. The steps depend on their order, because they share `_views`:
 * `Gather` fills it, later steps pick characters by index, `Speak` adds one more and `GiveBack`
 * returns them all. `Built` is the common wait after anything that loads. Checks judge the state,
 * and pictures are kept of the crowd, the changed looks, the hit and the speech.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using static Client.Actor.EActorElementType;

namespace Watched;

/// <summary>Thirty characters are assembled, changed, faded and animated by the client, and given back until no resource has a user.</summary>
public sealed class ActorsScene : ClientScene
{
    private const int Count = 30, InRow = 10;

    /// <summary>
    /// "run" has to stay last, since the hit is checked on top of it. The number of clips matters
    /// as well: it must be one more than the animator has states.
    /// </summary>
    private static readonly string[] s_clips =
    [
        "walk", "idle", "fight_stand", "attack1", "attack2", "attack3", "skill1", "skill2",
        "jump_up", "jump_flip", "glide", "swim_run", "bow", "wave", "sit", "run",
    ];

    private readonly List<CharacterInstance> _views = [];
    private Camera _camera = null!;

    private static ActorManager Actors => ActorManager.GetInstance();

    /// <summary>
    /// Fifth in the front row, at x = 4.3 - 4 * 0.95 = 0.5, which is where `ChangeLooks` aims the
    /// camera.
    /// </summary>
    private CharacterInstance Star => _views[4];

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        Client.Scene.PreloadResManager.GetInstance().ClearPreLoadCreateInfo();
        yield return Settle();
        // Comes after the login has settled, because it switches off only the cameras and roots
        // that exist at that moment.
        MakeStudio();
        yield return Gather();
        yield return ChangeLooks();
        yield return PlayClips();
        yield return Speak();
        yield return GiveBack();
    }

    private void MakeStudio()
    {
        // The old cameras go off before the studio makes its own, which would otherwise be
        // switched off with them. The copy keeps the loop independent of changes to the active
        // list.
        foreach (var camera in Camera.Active.ToArray())
            camera.Enabled = false;
        foreach (var root in SceneWorld.Roots.Where(root => !root.Owner.SurvivesSceneChange).ToArray())
            root.Owner.SetActive(false);
        _camera = Studio.Make(new Vector3(0, 4.6f, 9.2f), new Vector3(0, 0.6f, -1.4f));
        RendererData.Install([new RendererData { Features = [new OutlineFeature()] }]);
        (QualitySettings.Level, ActorAssemble.s_CloseCastShadows) = (1, false);
    }

    /// <summary>
    /// Looks at all views at each call, so it also covers parts changed later and characters added
    /// later. If it runs out, the scene gives up, as later steps need the models.
    /// </summary>
    private IEnumerator Built() => Watch.Require(() => _views.TrueForAll(view => view.IsLoadActorResComplete()), "all models should be built");

    private IEnumerator Gather()
    {
        List<long> builtIn = [];
        for (int i = 0; i < Count; i++)
        {
            var view = Actors.GetCharacterInstance(SampleLooks.Player(i));
            // Three rows of ten: number 13 is in column 3 of row 1, at x = 4.3 - 2.85 = 1.45 and z
            // = -2.2.
            view.MoveTo(new Vector3(4.3f - i % InRow * 0.95f, 0, i / InRow * -2.2f));
            view.AddLoadedCallback(_ => builtIn.Add(Time.Frame));
            _views.Add(view);
        }
        yield return Built();
        // Each callback noted its frame, so 30 different frames mean that the building was spread
        // out. A callback that didn't come fails this too.
        Watch.Check(builtIn.Distinct().Count() == Count, "no frame builds two models");
        // A missing head or first bone gives null, which isn't true, and so fails the check
        // instead of throwing.
        Watch.Check(_views.TrueForAll(view => view.GetHeadSkinMeshRender()?.Bones[0]?.IsBelow(view.trans) == true), "every head hangs on its own skeleton");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("crowd");
    }

    private IEnumerator ChangeLooks()
    {
        // Each kind of change gets a character of its own, so the picture shows them side by side:
        // one part, the whole look, colours, transparency.
        _views[2].ChangeElementRes(EActorElement_Hair, SampleLooks.Hair(2, style: 3));
        _views[3].ChangeActorRes(SampleLooks.Player(34));
        _views[4].SetElementMatColorList(EActorElement_Body, [new Color(0.2f, 0.6f, 0.35f), new Color(0.95f, 0.8f, 0.3f)]);
        _views[4].SetElementMatColor(EActorElement_Hair, new Color(0.9f, 0.9f, 0.95f));
        _views[5].PlayAlphaEffect(0.4f);
        yield return Built();
        // Started only after the wait for loading, so that the picture shows it half a second in,
        // however long the loading took.
        _views[6].PlayDieEffect(1, 0.05f, 1.6f, reverse: false);
        Aim(new Vector3(0.5f, 2.2f, 5.4f), new Vector3(0.5f, 0.8f, 0));
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("changed");
    }

    private IEnumerator PlayClips()
    {
        var control = Star.actorObj!.GetComponent<BrevanControl>()!;
        foreach (string clip in s_clips)
        {
            Star.PlayAnimation(clip, crossFadeTime: 100);
            // The state can be compared only once the clip has loaded; a slow load would otherwise
            // look like a wrong state.
            yield return Watch.Until(control.IsAllAnimationLoaded, $"{clip} should load");
            yield return Watch.Seconds(Watch.InWindow ? 0.7 : 0.1);
            Watch.Check(Star.animator!.GetState(0).Name == control.GetAnimationInfo(clip)!.state, $"{clip} plays in its state");
        }
        // Sixteen clips have played but only fifteen states exist, so exactly one clip must have
        // been left without a state.
        Watch.Check(s_clips.Count(clip => control.GetAnimationInfo(clip)!.state != null) == BrevanControl.MAX_STATE_NUM, "sixteen clips share fifteen states");

        Star.SetRotation(Rotations.FromEuler(0, 70, 0));
        Star.PlayHitAnimation("hit", crossFadeTime: 50);
        Star.PlayHitBlinkEffect(new Color(0.5f, 0.1f, 0.05f), time: 0.3f);
        yield return Watch.Seconds(0.12);
        // Both must hold at once: layer 1 carries more than half its weight, and "run", the last
        // clip of the loop, still plays.
        Watch.Check(Star.animator!.GetLayerWeight(1) > 0.5f && Star.IsAnimationPlaying("run"), "the hit plays over the run");
        yield return Watch.Picture("hit");
    }

    private IEnumerator Speak()
    {
        Star.SetRotation(Quaternion.Identity);
        Star.PlayAnimation("stand", crossFadeTime: 100);
        // A bare object is enough here: it gives the heads a place to look at and later carries
        // the voice.
        var player = new SceneObject("player").Transform;
        player.Position = Star.trans.Position + new Vector3(1.2f, 0, 2.4f);
        (ActorLookAtUser.s_TargetTrans, ActorLookAtUser.s_TargetPosY) = (player, 1.9f);
        Aim(player.Position.WithY(1.9f), Star.trans.Position.WithY(1.35f));
        Star.SetLookAtTarget(player);

        var townsman = Actors.GetSimpleCharacterInstance(new SimpleCharacterResInfo("elder", "human") { actorAnimationList = ["stand"] });
        townsman.MoveTo(Star.trans.Position + new Vector3(-0.5f, 0, 0.5f));
        // Being in the list makes `Built` wait for the townsman and `GiveBack` return him.
        _views.Add(townsman);
        yield return Built();
        yield return Watch.Seconds(0.8);
        foreach (var view in (CharacterInstance[])[Star, townsman])
        {
            // The first view was given no target and serves as the measure. Seen along z, the
            // player stands about 27 degrees aside from Star and 42 from the townsman, so 15
            // leaves room for an unfinished turn.
            float yaw = Angles.Delta(HeadYaw(_views[0]), HeadYaw(view));
            Watch.Check(yaw > 15, $"the head of {view.actorObj!.Name} turns to the player, not by {yaw} degrees");
        }

        var head = Star.GetHeadSkinMeshRender()!;
        var voice = player.Owner.AddComponent<AudioSource>();
        // Two seconds of a tone of about 255 Hz, whose slow second factor swells and fades it
        // roughly every quarter second, so the loudness changes as in speech.
        voice.Clip = new AudioClip("voice", [.. Enumerable.Range(0, 16000).Select(i => MathF.Sin(i * 0.2f) * MathF.Sin(i * 0.0015f) * 0.7f)], 1, 8000);
        (voice.Loop, voice.Volume) = (true, 0.1f);
        voice.Play();
        ZkLipSync.Execute(voice, head);
        yield return Watch.Until(() => Enumerable.Range(0, 3).Any(shape => head.GetShapeWeight(shape) > 60), "the mouth should open");
        yield return Watch.Picture("speaks");
    }

    private IEnumerator GiveBack()
    {
        _views.ForEach(Actors.RemoveActorInstance);
        yield return Watch.Frames(2);
        var caches = ActorResManagers.Kinds.Select(ActorResManagers.Of).ToList();
        // Checked before the clearing below, so that it is the removal of the views that must have
        // released the resources.
        Watch.Check(caches.TrueForAll(cache => cache.GetActiveActorResKeyList().Count == 0), "no resource has a user");
        Actors.ClearAllUselessRes(returnLogin: true);
        // Pooled and parked objects may be inactive, so the search has to include those.
        Watch.Check(SceneObject.FindComponents<BoneInfo>(includeInactive: true).Count == 0, "no template and no parked part is left");
        Watch.Check(SceneObject.FindComponents<ActorInstance>(includeInactive: true).Count == 0, "no pooled view is left");
    }

    private static float HeadYaw(CharacterInstance view) => view.GetBoneByName("Bip001 Head").EulerAngles.Y;

    private void Aim(Vector3 from, Vector3 at)
    {
        // The place is set first, because the direction to the target depends on it.
        _camera.Transform.Position = from;
        _camera.Transform.LookAt(at);
    }
}
