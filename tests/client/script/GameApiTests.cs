/*
 * Checks values that the client computes for others to read: obstacle pictures, signed
 * questionnaire links, no-break spaces and screen sizes. The tests call static methods directly,
 * inside a TestClient made anew for each test. Static inputs such as Canvases.ScreenSize have to
 * be set before the call that reads them.
 */
using System.Numerics;
using Client.Core;
using Client.Script;
using Engine.UI;

namespace Tests;

public sealed class GameApiTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void ObstacleBitsRunColumnAfterColumn()
    {
        // The bits start at byte 4, lowest first, ten to a column: 0b110 in byte 5 sets bits 8 + 1
        // = 9 and 8 + 2 = 10, which are (0, 9) and (1, 0). The 100 cells need 13 bytes, 17 with
        // the first four, so one byte fewer throws.
        byte[] file = [1, 0, 1, 0, 0, 0b110, .. new byte[11]];
        var picture = ObstacleOverlay.Paint(file, out _);
        var barred = Enumerable.Range(0, 100).Select(cell => (X: cell / 10, Y: cell % 10)).Where(cell => picture.GetPixel(cell.X, cell.Y).R == 255);
        Assert.Equal([(0, 9), (1, 0)], barred);
        Assert.Throws<InvalidDataException>(() => ObstacleOverlay.Paint(file.AsSpan(..^1), out _));
    }

    [Fact]
    public void AQuestionnaireLinkIsSignedWithTheKeyAndDoesNotShowIt()
    {
        BuildSettings.QuestionnaireKey = "key";
        // The signed text is name=value in alphabetical order of the names, without separators,
        // and the key comes last.
        string sign = Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData("drid=3dsid=dgid=2pid=1time=9uid=uwjid=wkey"u8));
        Assert.Equal($"http://q/3|d|2|1|{sign}|9|u|w", QuestionnaireLink.Make("w", 1, 2, "u", "d", 3, "http://q/", 9));
    }

    [Fact]
    public void ANoBreakSpaceStandsAlone() => Assert.Equal("a\u00A0b", CallHostFromLua.ReplaceSpaceToNoBreak("a b"));

    [Theory]
    [InlineData(2400, 1080, 2400, 1080)]
    [InlineData(1024, 768, 1920, 1440)]
    public void TheScreenThatScriptsSeeHasTheShapeOfTheWindow(int width, int height, int designWidth, int designHeight)
    {
        Canvases.ScreenSize = new Vector2(width, height);
        CallHostFromLua.GetScreenResolution(out int seenWidth, out int seenHeight);
        Assert.Equal((width, height), (seenWidth, seenHeight));
        // 1024 x 768 grows by 1920 / 1024 = 1.875, which makes the height 768 * 1.875 = 1440.
        CallHostFromLua.GetScreenRealSize(out seenWidth, out seenHeight);
        Assert.Equal((designWidth, designHeight), (seenWidth, seenHeight));
    }
}
