/*
 * Checks when colliders report entering, staying in and leaving a trigger. Diary and Guest are
 * components that write each callback down as text, so order and repetition show up in a plain
 * string comparison. Overlaps are noticed while a frame runs, so each change of place or state is
 * followed by FrameLoop.RunFrame, mostly through Step.
 */
using System.Numerics;
using Engine;
using Engine.Physics;

namespace Tests;

public class TriggerTests : PhysicsFixture
{
    private sealed class Diary : Component
    {
        public readonly List<string> Lines = [];
        protected override void OnTriggerEnter(Collider other) => Lines.Add("+" + other.Name);
        protected override void OnTriggerExit(Collider other) => Lines.Add("-" + other.Name);
    }

    private sealed class Guest : Component
    {
        public string Told = "";
        protected override void OnTriggerEnter(Collider other) => Told += "enter ";
        protected override void OnTriggerStay(Collider other) => Told += "stay ";
        protected override void OnTriggerExit(Collider other) => Told += "exit ";
    }

    /// <summary>
    /// Runs one frame, then returns and clears the whole diary. Lines written in earlier frames
    /// that were not collected through Step are therefore included.
    /// </summary>
    private static string Step(Diary diary)
    {
        FrameLoop.RunFrame(0.02);
        string lines = string.Join(' ', diary.Lines);
        diary.Lines.Clear();
        return lines;
    }

    [Fact]
    public void NoticesWhatIsPlacedMovedSwitchedOffAndDestroyed()
    {
        var zone = NewSolid<BoxCollider>(new Vector3(10, 0, 0), "zone");
        zone.IsTrigger = true;
        var diary = zone.Owner.AddComponent<Diary>();
        FrameLoop.RunFrame(0.02);

        var player = NewSolid<CharacterController>(new Vector3(10, 0, 0), "player");
        var playersDiary = player.Owner.AddComponent<Diary>();
        Assert.Equal("+player", Step(diary));
        // The player's diary was not emptied by the step before, so this covers two frames and
        // shows that the zone was reported exactly once.
        Assert.Equal("+zone", Step(playersDiary));
        // Nothing moved, so a lasting overlap must not be reported as a new entry.
        Assert.Equal("", Step(diary));

        player.Transform.Position = new Vector3(20, 0, 0);
        Assert.Equal("-player", Step(diary));
        // A relative move: from x = 20 it leads back to 10, into the zone.
        player.Move(new Vector3(-10, 0, 0));
        Assert.Equal("+player", Step(diary));
        // Now the trigger moves while the player stands still, which must count just the same.
        zone.Transform.Position = new Vector3(50, 0, 0);
        Assert.Equal("-player", Step(diary));
        zone.Transform.Position = player.Transform.Position;
        Assert.Equal("+player", Step(diary));

        player.Enabled = false;
        Assert.Equal("-player", Step(diary));
        player.Enabled = true;
        Assert.Equal("+player", Step(diary));
        player.Owner.Destroy();
        // Leaves one more frame for the destruction to take effect. The exit may be written in
        // either frame, since Step collects both.
        FrameLoop.RunFrame(0.02);
        Assert.Equal("-player", Step(diary));
    }

    [Fact]
    public void StayingComesBetweenEnterAndExit()
    {
        NewSolid<SphereCollider>(Vector3.Zero).IsTrigger = true;
        var guest = NewSolid<BoxCollider>(Vector3.Zero).Owner.AddComponent<Guest>();
        for (int i = 0; i < 5; i++)
            FrameLoop.RunFrame(0.02);
        // The distance of 5 separates the two solids, and the two frames after it would reveal a
        // repeated exit.
        guest.Transform.Position = new Vector3(5, 0, 0);
        FrameLoop.RunFrame(0.02);
        FrameLoop.RunFrame(0.02);
        // Demands one enter, at least one stay and one exit, with nothing after it.
        Assert.Matches("^enter (stay )+exit $", guest.Told);
    }

    [Fact]
    public void ATriggerNoticesAnotherOnce()
    {
        var zone = NewSolid<BoxCollider>(Vector3.Zero, "zone");
        var probe = NewSolid<SphereCollider>(Vector3.Zero, "probe");
        zone.IsTrigger = probe.IsTrigger = true;
        var diary = zone.Owner.AddComponent<Diary>();
        // Joins the lines of two frames, so a second report fails the test whether it comes at
        // once or a frame late.
        Assert.Equal("+probe", Step(diary) + Step(diary));
        probe.Transform.Position = new Vector3(5, 0, 0);
        Assert.Equal("-probe", Step(diary) + Step(diary));
    }
}
