/*
 * Checks how motion files are read and how motions and videos are fetched and sent. Motion builds
 * a small binary file in memory that BPPReader accepts, and its parameters spoil one field at a
 * time for the test of damaged files. Fetching answers through a callback, so those tests hold a
 * nullable code and run frames until it is set.
 */
using System.Numerics;
using Client.Actor;
using Client.Cinema;
using Engine;
using Engine.Animation;
using Watched;

namespace Tests;

public sealed class MotionCaptureTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The last key is at frame 8, which makes 9 frames, and at 10 frames a second 0.8 seconds.
    /// Frame 2 has no key of its own: it lies two fifths of the way from x = 0 at frame 0 to x = 5
    /// at frame 5, hence 2.
    /// </summary>
    [Fact]
    public void KeysBecomeFramesAndPathsBeginBelowTheModel()
    {
        var reader = new BPPReader();
        Assert.True(reader.LoadBppBin(Motion()));
        Assert.Equal(9, reader.bpp_frame_cnt);
        Assert.Equal(new Vector3(2, 0, 0), reader.GetLocalPos(2, 1));
        Assert.Equal(new Quaternion(0, 1, 0, 0), reader.GetLocalRot(7, 1));

        var clip = reader.CreateTposeAnim_BPP()!;
        Assert.Equal(Enumerable.Repeat("hips", 7), clip.Curves.Select(curve => curve.Path));
        Assert.Equal(0.8f, clip.Length, 0.001f);
    }

    [Fact]
    public void ADamagedFileLeavesNoRecords()
    {
        byte[] whole = Motion();
        // A parent of 1 makes the second record its own parent. The cuts give every shorter
        // beginning of the file, from no bytes at all to one byte too few. One reader takes them
        // in turn, so records kept from an earlier file would show as well.
        byte[][] damaged = [Motion(fps: 0), Motion(parent: 1), Motion(records: int.MaxValue), .. Enumerable.Range(0, whole.Length).Select(cut => whole[..cut])];
        var reader = new BPPReader();
        Assert.All(damaged, file => Assert.False(reader.LoadBppBin(file) || reader.view_tfm_records.Count > 0));
    }

    /// <summary>
    /// A missing source gives -3, and an id that leads out of its folder -2. The video may be found
    /// afterwards only where the code is 0.
    /// </summary>
    [Theory]
    [InlineData("dance", "source", 0)]
    [InlineData("dance", "missing", -3)]
    [InlineData("../dance", "source", -2)]
    public void ADownloadEndsWithItsCode(string id, string file, int expected)
    {
        File.WriteAllText(_client.PathOf("source"), "video");
        int? code = null;
        VizovaManager.DownloadVizovaVideo(id, _client.PathOf(file), (result, _) => code = result);
        Frames.RunUntil(() => code != null, frameTime: 0);

        // A machine without a network gives up with a code of its own.
        bool isOffline = Engine.Device.Network.Kind == Engine.Device.NetworkKind.None;
        Assert.Equal(expected == -3 && isOffline ? -1 : expected, code);
        Assert.Equal(expected == 0, VizovaManager.CheckVizovaVideoExit(id));
    }

    [Fact]
    public void ADamagedMotionIsFetchedAgain()
    {
        File.WriteAllBytes(_client.PathOf("whole"), Motion());
        string path = ResourceConst.GetVizovaAnimPath("dance");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, "<html>Try again later</html>");
        // The text lies where the motion belongs, so the file exists but cannot be loaded. It must
        // not count as present below, or the whole one would never take its place.
        Assert.Null(Load());

        int? code = null;
        VizovaManager.CheckVizovaAnimExit("dance", _client.PathOf("whole"), (result, _) => code = result);
        Frames.RunUntil(() => code != null, frameTime: 0);
        Assert.Equal("dance", Load()?.Name);

        static AnimationClip? Load() => ActorAnimResManager.GetInstance().LoadVizovaAnim("dance", new SceneObject("dancer"));
    }

    [Fact]
    public void TheServiceLearnsAVideosNameAndNotWhereItLies()
    {
        using var server = new MisbehavingServer();
        string video = _client.PathOf("me.mp4");
        File.WriteAllText(video, "video");

        // The server sends back what it receives, so the answer is the request itself and can be
        // searched for the local folder.
        string request = FileUploader.HttpUploadFile(server.Address + "/echo", "video", video, [], progress: null);

        Assert.Contains("filename=\"me.mp4\"", request);
        Assert.DoesNotContain(_client.Work, request);
    }

    /// <summary>
    /// Double quotes become single ones, the backslash is doubled and the line break turns into a
    /// backslash and an n, so the text cannot end the JSON string early.
    /// </summary>
    [Fact]
    public void AnErrorIsOneLineOfJson()
        => Assert.Equal("""{"code": -1, "info": "no 'a\\b'\nhere"}""", FileUploader.Exception2Json(new IOException("no \"a\\b\"\nhere")));

    // Two records, each with one rotation and positions at the frames 0, 5, 5 and 8.
    private static byte[] Motion(float fps = 10, int parent = 0, int records = 2)
    {
        var bytes = new MemoryStream();
        var file = new BinaryWriter(bytes);
        Array.ForEach([0x20199ba1, 1, BitConverter.SingleToInt32Bits(fps), 0, 0, 0, records], file.Write);
        // A parent is given by the index of its record: -1 for the model, which has none, and 0
        // for the hips below it.
        foreach (var (name, above, joint) in new[] { ("model", -1, -1), ("hips", parent, 0) })
        {
            file.Write(name);
            Array.ForEach([above, joint, 0, 0, 0, 1], file.Write);
            file.Write(new byte[] { 0, 0, 1, 0, 0, 0, 0, 0, 0 });
            file.Write(4);
            // The repeated 5 leaves a span of no frames between two keys, which must not upset the
            // blending between them.
            Array.ForEach<ushort>([0, 5, 5, 8], file.Write);
            Array.ForEach<float>([0, 0, 0, 5, 0, 0, 5, 0, 0, 8, 0, 0], file.Write);
        }
        return bytes.ToArray();
    }
}
