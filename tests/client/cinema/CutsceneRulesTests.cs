using System.Numerics;
using Client.Cinema;
using Engine;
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
        tasks.AddInterimTask(SomeEvent, () => ran.Add("of the scene before"));
        tasks.Clear();
        ClientEventManager.GetInstance().PushEvent(SomeEvent);

        Assert.Equal(["first", "second"], ran.Order());
        Assert.False(tasks.RemoveInterimTask(first));
    }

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
        look.m_Target.Position = new Vector3(x, 9, z);

        Assert.Equal(angle, look.GetAngle(actor));
    }
}
