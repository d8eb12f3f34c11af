/*
 * Checks single rules of the cutscene parts on small scenes built by hand: interim tasks, letters,
 * white fades, cameras, followers and turned heads. Where time matters, the test runs frames and
 * reads the state afterwards. The tasks are set off by pushing an event, and the limits of a look
 * are asked for directly through GetAngle.
 */
using System.Numerics;
using Client.Cinema;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using Solen.Common.ClientEvent;

namespace Tests;

public sealed class CutsceneRulesTests : IDisposable
{
    private const int SomeEvent = 4711;

    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void InterimTasksRunOnceEachUnlessCancelled()
    {
        var tasks = InterimTaskManager.GetInstance();
        List<string> ran = [];
        var first = tasks.AddInterimTask(SomeEvent, () => ran.Add("first"));
        tasks.AddInterimTask(SomeEvent, () => ran.Add("cancelled")).Cancel();
        tasks.AddInterimTask(SomeEvent, () => ran.Add("second"));

        ClientEventManager.GetInstance().PushEvent(SomeEvent);
        // Added after the first push and cleared before the second, so it may never run. The
        // second push also shows that the tasks already run do not run again.
        tasks.AddInterimTask(SomeEvent, () => ran.Add("of the scene before"));
        tasks.Clear();
        ClientEventManager.GetInstance().PushEvent(SomeEvent);

        // Sorted before comparing, so the order in which the tasks ran is left open.
        Assert.Equal(["first", "second"], ran.Order());
        // Running a task has used it up, so there is nothing left to remove.
        Assert.False(tasks.RemoveInterimTask(first));
    }

    /// <summary>
    /// The event comes at 1 and the cutscene runs to 1.2. A letter that begins at 0 or at 1 is open
    /// by then and holds it up; one that was closed at 0.5 or begins only at 2 does not.
    /// </summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, false, true)]
    [InlineData(0, true, false)]
    [InlineData(2, false, false)]
    public void ACutsceneWaitsForALetterOnlyWhileItIsRead(float begin, bool isClosed, bool waits)
    {
        var cutscene = new SceneObject("film").AddComponent<Cutscene>();
        PlayCinemaLetterAction.s_OnPlayLetterActionHandler = static (_, _) => { };
        PlayLetterEvent.s_OnPlayLetterEventHandler = _ => cutscene.Pause();
        var mark = new SceneObject("event", cutscene.Transform).AddComponent<PlayLetterEvent>();
        (mark.StartTime, mark.m_LetterID) = (1, 7);
        var letter = new SceneObject("letter", cutscene.Transform).AddComponent<PlayCinemaLetterAction>();
        (letter.StartTime, letter.Duration) = (begin, 3);
        cutscene.Play();
        RunSeconds(0.5);
        if (isClosed)
            letter.OnCloseLetterAction();
        RunSeconds(0.7);
        Assert.Equal(waits, cutscene.IsPaused);
    }

    [Fact]
    public void WhiteComesAndGoesWithoutGrey()
    {
        var film = new SceneObject("film").AddComponent<Cutscene>();
        var screen = RectTransform.New("screen").Owner.AddComponent<RawImage>();
        // The first fade covers the seconds from 0 to 1 and the second those from 1 to 2, both on
        // the same image.
        foreach (var fade in (ColorTransition[])[film.Owner.AddComponent<FadeToWhite>(), film.Owner.AddComponent<FadeFromWhite>()])
            (fade.target, fade.StartTime, fade.Duration) = (screen, fade is FadeToWhite ? 0 : 1, 1);
        film.Play();
        // At 1 both fades meet and the screen must be fully white; a quarter of a second later it
        // is at 0.75 again. Only the alpha may change, since a darker colour would look grey.
        foreach (float alpha in (float[])[0.25f, 0.5f, 0.75f, 1, 0.75f])
        {
            FrameLoop.RunFrame(0.25);
            Assert.Equal(Color.White.WithAlpha(alpha), screen.Color);
        }
    }

    [Fact]
    public void TheLatestCameraThatIsOnCounts()
    {
        // The second camera came on last, so it counts until it is switched off, and then the
        // first takes over again.
        var (wide, close) = (Camera("wide"), Camera("close"));
        Assert.Equal(close.m_Cam, CinemaCam.curCinemaCam);
        close.Owner.SetActive(false);
        Assert.Equal(wide.m_Cam, CinemaCam.curCinemaCam);
        wide.Owner.DestroyNow();
        Assert.Null(CinemaCam.curCinemaCam);

        static CinemaCam Camera(string name)
        {
            var film = new SceneObject(name);
            // Kept off while it is put together, so that m_Cam is already set when the camera
            // comes on.
            film.SetActive(false);
            var camera = film.AddComponent<CinemaCam>();
            camera.m_Cam = film.AddComponent<Camera>();
            film.SetActive(true);
            return camera;
        }
    }

    [Fact]
    public void AFollowerGoesWhereItsLeaderStands()
    {
        var follower = new SceneObject("follower").AddComponent<CinemaActorFollow>();
        follower.m_FollowTrans = new SceneObject("leader").Transform;
        // The follower is moved away before each frame. In the second round the leader has not
        // moved since the first, and the follower must still be brought back to it.
        foreach (var leader in (Vector3[])[default, default, new Vector3(0, 0, 4)])
        {
            (follower.Transform.Position, follower.m_FollowTrans.Position) = (new Vector3(5, 0, 0), leader);
            FrameLoop.RunFrame(0.1);
            Assert.Equal(leader, follower.Transform.Position);
        }
    }

    /// <summary>
    /// A target at (1, 4) lies 14 degrees to the right, within the limit of 40. At (1, 0) it is 90
    /// degrees and stops at 40, and on the left at -20. One straight behind counts as left.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 14)]
    [InlineData(1, 0, 40)]
    [InlineData(-1, 0, -20)]
    [InlineData(0, -1, -20)]
    public void ALookTurnsNoFurtherThanTheLimitOfItsSide(float x, float z, int angle)
    {
        var actor = new SceneObject("actor");
        var look = actor.AddComponent<SetActorLookAtTargetAction>();
        (look.m_Target, look.m_MaxAngleL, look.m_MaxAngleR) = (new SceneObject("target").Transform, 20, 40);
        // The height of 9 must not change the angle, which is measured on the ground plane.
        look.m_Target.Position = new Vector3(x, 9, z);

        Assert.Equal(angle, look.GetAngle(actor));
    }
}
