/*
 * Checks that the time scale which a server notice carries as text is read, refused if unusable,
 * and set back to 1 when the scene's entities are removed.
 */
using Client.Entity;
using Engine;

namespace Tests;

public sealed class SceneNoticeTests : IDisposable
{
    private const int SetTimeScale = 11;

    private readonly EntityFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [InlineData("", 0.1f, null)]
    [InlineData("0.5", 0.5f, null)]
    [InlineData("slow", 0.1f, "reading the time scale")]
    [InlineData("-1", 2f, "is refused")]
    [InlineData("NaN", 2f, "is refused")]
    public void TheServersTimeScaleIsCheckedAndEndsWithTheScene(string text, float scale, string? error)
    {
        if (error != null)
            ExpectError(error);
        // Starting from 2 tells the outcomes apart: empty or unreadable text gives 0.1, a refused
        // number leaves 2.
        EntityMsgHandler.PlayCinemaNotice(SetTimeScale, 0, "2");
        EntityMsgHandler.PlayCinemaNotice(SetTimeScale, 0, text);
        Assert.Equal(scale, TimeScale.Current);

        EntityFixture.Entities.RemoveAllEntityNoUser();
        Assert.Equal(1, TimeScale.Current);
    }
}
