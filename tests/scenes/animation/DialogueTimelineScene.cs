/*
 * Builds a dialogue of five lines on one timeline, with a lantern and a camera move beside it, and
 * plays through it as a player would. Build lays out the clips and bindings. Play starts the
 * director, and from then on the mixer of the speech track pauses it shortly before a line ends,
 * until GoOn or Choose is called; so Play waits for the mixer's Waiting before it answers. Bubbles
 * are found by name, so the speaker names and the child name "bubble" must stay the same in
 * MakeSpeaker, Bubble and SpeechBehaviour.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Sample.Characters;

namespace Watched;

/// <summary>Two people talk on a timeline that waits for the player after each line, takes the chosen branch and is skipped to its end.</summary>
public sealed class DialogueTimelineScene : WatchedScene
{
    private TimelineDirector _director = null!;
    private readonly SpeechTrack _speech = new("speech");
    private SceneObject _lantern = null!;
    private Camera _camera = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        _camera = Studio.Make(new Vector3(0, 1.6f, 4.9f), new Vector3(0, 1.17f, 0));
        var guide = MakeSpeaker("guide", FigureLook.Of(2), -0.7f, new Color(0.98f, 0.98f, 0.95f));
        var hero = MakeSpeaker("hero", new FigureLook(), 0.7f, new Color(0.86f, 0.95f, 1));

        _lantern = new SceneObject("lantern");
        _lantern.Transform.Position = new Vector3(0, 1.1f, -0.6f);
        _lantern.Transform.LocalScale = new Vector3(0.3f);
        var glow = _lantern.AddComponent<MeshRenderer>();
        glow.Mesh = MeshShapes.UnitSphere;
        glow.SharedMaterial = new Material("World/Lit") { Color = new Color(1, 0.75f, 0.35f) };
        _lantern.SetActive(false);

        // A line lasts 1.2 seconds, so the greeting runs from 0.3 to 1.5 and the question from 1.6
        // to 2.8, and no two overlap. Choosing "promise" at about 2.7 jumps to 4.4 and so passes
        // over the refusal at 3.
        _speech.AddClip(new Speech("greeting", guide), 0.3);
        _speech.AddClip(new Speech("question", guide), 1.6);
        _speech.AddClip(new Speech("refusal", hero), 3);
        _speech.AddClip(new Speech("promise", hero), 4.4);
        _speech.AddClip(new Speech("thanks", guide), 5.8);
        var lantern = new ActivationTrack("lantern");
        lantern.AddClip(new ActivationClip(), 4.4, 5);
        var camera = new PoseTrack("camera");
        camera.AddClip(new PoseClip { Animation = CameraMove() }, 0, 10);

        _director = new SceneObject("dialogue").AddComponent<TimelineDirector>();
        _director.Timeline = new Timeline { Tracks = { _speech, lantern, camera } };
        // The speech track needs no binding, because each Speech carries its own speaker.
        _director.SetBinding(lantern, _lantern);
        _director.SetBinding(camera, _camera.Owner);
    }

    private static SceneObject MakeSpeaker(string name, FigureLook look, float x, Color bubbleColor)
    {
        var figure = Figure.Make(name, look);
        figure.Transform.Position = new Vector3(x, 0, 0);
        figure.Transform.EulerAngles = new Vector3(0, x > 0 ? -62 : 62, 0);

        var bubble = new SceneObject("bubble", figure.Transform);
        bubble.Transform.LocalPosition = new Vector3(0, 2.02f, 0);
        bubble.Transform.LocalScale = new Vector3(0.42f, 0.22f, 0.42f);
        var shown = bubble.AddComponent<MeshRenderer>();
        shown.Mesh = MeshShapes.UnitSphere;
        shown.SharedMaterial = new Material("World/Lit") { Color = bubbleColor };
        bubble.SetActive(false);
        return figure;
    }

    private static AnimationClip CameraMove()
    {
        var clip = new AnimationClip("camera");
        clip.SetCurve("", "localPosition.x", Curve.EaseInOut(0, -0.5f, 10, 0.6f));
        clip.SetCurve("", "Camera", "FieldOfView", Curve.EaseInOut(0, 34, 10, 26));
        return clip;
    }

    public override IEnumerator Play(Watch watch)
    {
        int stops = 0;
        _director.Stopped += _ => stops++;
        _director.Play();
        // The mixer is null until the track's CreateTrackMixer has run, hence the null-conditional
        // access here.
        yield return new WaitUntil(() => _speech.Mixer?.Waiting != null);
        double time = _director.Time;
        // Longer than the tenth of a second left of the line, so a pause that did not hold would
        // show in the time.
        yield return watch.Seconds(0.4);
        yield return watch.Picture("waits");
        watch.Check(_director.Time == time && Bubble("guide").ActiveSelf, "the line stays while the timeline waits");

        _speech.Mixer!.GoOn();
        yield return new WaitUntil(() => _speech.Mixer!.Waiting?.Name == "question");
        _speech.Mixer.Choose("promise");
        yield return watch.Frames(3);
        watch.Check(Bubble("hero").ActiveSelf && !Bubble("guide").ActiveSelf && _lantern.ActiveSelf, "the chosen branch begins");
        yield return new WaitUntil(() => _speech.Mixer!.Waiting != null);
        yield return watch.Picture("branch");
        watch.Check(_speech.Mixer.Waiting!.Name == "promise", "the other branch is left out");
        // The promise waits at about 5.5 of 10 seconds, where the eased curves give a field of
        // view near 29 and an x near 0.1, well past their starts of 34 and -0.5.
        watch.Check(_camera.FieldOfView < 33 && _camera.Transform.Position.X > -0.45f, "the camera moves with the timeline");

        // The timeline still waits on the promise here. Moving the time alone would leave it
        // paused, so Play must follow for the end to be reached.
        _director.Time = _director.Duration;
        _director.Play();
        yield return watch.Frames(2);
        watch.Check(stops == 1 && !_director.IsStarted, "a skip ends the timeline");
        watch.Check(!Bubble("hero").ActiveSelf && !_lantern.ActiveSelf, "everything is cleared away");
        yield return watch.Seconds(0.3);
        yield return watch.Picture("skipped");
    }

    private static SceneObject Bubble(string speaker) => SceneObject.Find(speaker)!.Transform.Find("bubble")!.Owner;
}
