/*
 * Tests how portraits are loaded from the head folder, fetched from the store when missing, and
 * handed to the callbacks that wait for them. File names join the game id, the player's number and
 * the portrait id, as in 100_7_p2_head.jpg. Loading needs frames, so the tests run frames until a
 * callback or a log line shows the result.
 */
using Client.Core;
using Client.Platform;
using Engine.Device;
using Engine.Pictures;
using Engine.Rendering;

namespace Tests;

public sealed class CustomHeadTests : IDisposable
{
    private readonly PlatformFixture _fixture = new();
    private readonly string _folder = Directory.CreateDirectory(Folders.Persistent + "/head").FullName;

    public CustomHeadTests()
    {
        ApplicationSetting.gameId = 100;
        // A valid picture, which the tests copy or upload wherever a good portrait is needed.
        File.WriteAllBytes(_folder + "/image.jpg", new Picture(4, 4).EncodeJpeg(90));
    }

    public void Dispose() => _fixture.Dispose();

    private static CustomHeadManager Heads => CustomHeadManager.GetInstance();

    [Fact]
    public void ADamagedPortraitIsTriedAgainAndThenServesEachWidgetOnce()
    {
        List<string> served = [];
        Action<Texture> first = _ => served.Add("first");
        string file = _folder + "/100_7_p2_head.jpg";
        File.WriteAllText(file, "damaged");
        Heads.LoadCustomHead(7, "p2", _ => served.Add("too early"));
        Frames.RunUntil(() => _fixture.WholeLog.Contains("texture null"));
        // The damaged file must be deleted, or it would stand in the way of a good one.
        Assert.False(File.Exists(file));

        Heads.CopyUserCustomHead(7, "p2");
        Heads.LoadCustomHead(7, "p2", first);
        Heads.LoadCustomHead(7, "p2", _ => served.Add("second"));
        // The same delegate is passed a second time on purpose; it must be served only once.
        Heads.LoadCustomHead(7, "p2", first);
        Frames.RunUntil(() => served.Count > 0);
        // No frame runs after this call, so a portrait that is already loaded has to be served
        // within it.
        Heads.LoadCustomHead(7, "p2", _ => served.Add("at once"));

        Assert.Equal(["first", "second", "at once"], served);
    }

    [Fact]
    public void APortraitThatIsStillBeingWrittenIsShownWhenItHasCome()
    {
        int served = 0;
        Heads.LoadCustomHead(7, "p4", _ => served++);
        File.WriteAllText(_folder + "/100_7_p4_head.jpg", "the first part");
        Frames.RunUntil(() => _fixture.WholeLog.Contains("texture null"));

        File.Copy(_folder + "/image.jpg", _folder + "/100_7_p4_head.jpg", overwrite: true);
        // The failed attempt keeps its callback; this notice starts another attempt with the
        // complete file.
        Heads.DownLoadComplete("100_7_p4_head.jpg", rename: false);
        Frames.RunUntil(() => served == 1);
    }

    [Fact]
    public void APortraitIdCannotLeadOutOfTheFolder()
    {
        Heads.CopyUserCustomHead(7, "/../../outside");
        Assert.Empty(Directory.GetFiles(Folders.Persistent, "*_head.jpg", SearchOption.AllDirectories));
    }

    [Fact]
    public void APortraitThatTheStoreDidNotGiveIsAskedForAgainLater()
    {
        SDKCallback.InitCallback();
        CloudStorageTransfer.Instance.InitCosXml("", "", "portraits", "", "");
        int served = 0;
        Heads.LoadCustomHead(7, "p3", _ => served++);
        Frames.RunSeconds(0.1);
        CloudStorageTransfer.Instance.Upload("100_7_head.jpg", _folder + "/image.jpg");

        Frames.RunSeconds(10);
        Heads.LoadCustomHead(7, "p3", _ => served++);

        // Two means that the first callback, unanswered while the store was empty, is served along
        // with the second.
        Frames.RunUntil(() => served == 2);
    }
}
