/*
 * Plays clips through a ClipPlayer on a door with a Lamp and a child sign, and checks what the
 * curves and events have done to them. The constructor sets up "open", which runs once for half a
 * second, and "shake", which loops and whose x equals its time. Run steps the static FrameLoop by
 * 0.1 s a frame, and the first frame after Play shows the start time, so n frames reach (n - 1) *
 * 0.1 s.
 */
using System.Numerics;
using Engine;
using Engine.Animation;

namespace Tests;

public class ClipPlayerTests
{
    private readonly SceneObject _door;
    private readonly Lamp _lamp;
    private readonly ClipPlayer _player;

    private sealed class Lamp : Component
    {
        /// <summary>
        /// A curve reaches this private field by its name.
        /// </summary>
        [Authored] private float m_Strength = 0.25f;
        public Color Colour { get; set; } = Color.White;
        public readonly List<string> Heard = [];
        /// <summary>
        /// Runs inside the event call, so a test can change what is playing in the middle of an
        /// update.
        /// </summary>
        public Action? WhenHeard;
        public float Strength => m_Strength;

        [Callable]
        private void Hear(string what)
        {
            Heard.Add(what);
            WhenHeard?.Invoke();
        }
    }

    public ClipPlayerTests()
    {
        FrameLoop.Reset();
        _door = new SceneObject("door");
        _lamp = _door.AddComponent<Lamp>();
        _ = new SceneObject("sign", _door.Transform);
        _player = _door.AddComponent<ClipPlayer>();

        var open = new AnimationClip("open");
        open.SetCurve("", "localEulerAngles.y", Curve.Linear(0, 0, 0.5f, 90));
        open.SetCurve("", "Lamp", "m_Strength", Curve.Linear(0, 0, 0.5f, 1));
        // Only the green channel is driven; the rest of the colour is not in the clip.
        open.SetCurve("", "Lamp", "Colour.g", Curve.Linear(0, 1, 0.5f, 0));
        open.SetCurve("sign", ClipCurve.SceneObject, "active", Curve.Linear(0, 1, 0.5f, 0));
        // A curve whose member does not exist must not stop the others.
        open.SetCurve("", "Lamp", "NoSuchThing", Curve.Constant(1));
        // One event on each end, to show that both ends are called in both directions.
        open.AddEvent(new ClipEvent(0, "Hear", "closed"));
        open.AddEvent(new ClipEvent(0.5f, "Hear", "opened"));
        _player.DefaultClip = open;

        var shake = new AnimationClip("shake") { Loops = true };
        shake.SetCurve("", "localPosition.x", Curve.Linear(0, 0, 1, 1));
        _player.AddClip(shake, "shake");
    }

    private static void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(0.1);
    }

    [Fact]
    public void AClipPlaysToItsEndAndBackwards()
    {
        Assert.True(_player.Play());
        // Five frames reach 0.4 s; the sixth reaches the end at 0.5 and stops the clip, but its
        // last pose stays.
        Run(5);
        Assert.True(_player.IsPlaying);
        Run(1);
        Assert.False(_player.IsPlaying || _player.IsPlayingClip("open"));
        Assert.Equal(90, _door.Transform.LocalEulerAngles.Y, 2);
        Assert.Equal((1f, 0f), (_lamp.Strength, _lamp.Colour.G));
        Assert.False(_door.Transform.GetChild(0).Owner.ActiveSelf);
        Assert.Equal(["closed", "opened"], _lamp.Heard);

        // With a negative speed Play begins at the end: four frames show 0.5, 0.4, 0.3 and 0.2 s,
        // and 0.2 * 180 = 36 degrees.
        _player["open"]!.Speed = -1;
        _player.Play("open");
        Run(4);
        Assert.Equal(36, _door.Transform.LocalEulerAngles.Y, 1);
        Run(2);
        Assert.False(_player.IsPlaying);
        Assert.True(_door.Transform.LocalRotation.IsCloseTo(Quaternion.Identity));
        Assert.Equal(["closed", "opened", "opened", "closed"], _lamp.Heard);
    }

    [Fact]
    public void OneClipLeavesAloneWhatAnotherHasSet()
    {
        _player.Play();
        Run(7);
        _player.Play("shake");
        Run(4);
        Assert.Equal(0.3f, _door.Transform.LocalPosition.X, 3);
        // Shake has no curve for the angle, so the door stays open.
        Assert.Equal(90, _door.Transform.LocalEulerAngles.Y, 2);

        // A stopped clip goes back to its start; a time set in between is where it goes on.
        _player.Stop();
        Assert.Equal(0, _player["shake"]!.Time);
        _player["shake"]!.Time = 0.6f;
        _player.Play("shake");
        Run(1);
        Assert.Equal(0.6f, _door.Transform.LocalPosition.X, 3);
        // An unknown name gives false.
        Assert.False(_player.Play("slam"));
    }

    [Fact]
    public void AQueuedClipFadesInAtTheEndOfThePresentOne()
    {
        _player.Play();
        _player.QueueCrossFade("shake", 0.2f);
        // Open is at 0.2 s, so the queued clip must still wait.
        Run(3);
        Assert.False(_player.IsPlayingClip("shake"));
        Run(8);
        Assert.True(_player.IsPlayingClip("shake"));
        Assert.False(_player.IsPlayingClip("open"));
        // The fade into a clip without this curve must not pull the door shut.
        Assert.Equal(90, _door.Transform.LocalEulerAngles.Y, 2);
    }

    [Fact]
    public void AnEventCanBeginAClipOnAnObjectThatPlaysAnother()
    {
        var bell = new SceneObject("bell");
        var lamp = bell.AddComponent<Lamp>();
        var player = bell.AddComponent<ClipPlayer>();
        foreach (var (name, strength) in new[] { ("dark", 0f), ("bright", 1f) })
        {
            var clip = new AnimationClip(name) { Length = 1, Loops = true };
            clip.SetCurve("", "Lamp", "m_Strength", Curve.Constant(strength));
            player.AddClip(clip, name);
        }
        player.Play("dark");
        // The door's event at 0 starts the other player while the frame is under way. Three frames
        // do not reach the event at 0.5, so this runs once.
        _lamp.WhenHeard = () => player.Play("bright");
        _player.Play();
        Run(3);
        // Bright must win alone; any rest of dark would pull the value below 1.
        Assert.Equal(1, lamp.Strength);
    }
}
