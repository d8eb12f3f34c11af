using System.Net;
using System.Text;
using Client.Cinema;

namespace Sample.Server;

/// <summary>Replaces the motion capture service. For every video it returns the same dance.</summary>
internal static class MotionAnswers
{
    private const int Frames = 60, FramesPerSecond = 30, StoresXyz = 3;

    // Each bone is the parent of the next one. The last number is the sine of half the angle by which the bone swings.
    private static readonly (string Name, int Joint, float Sway)[] s_bones =
        [("dancer", -1, 0), ("Stature", -1, 0), ("Root", -1, 0), ("Bip001", (int)BIP.EP.root, 0.05f), ("Bip001 Spine", (int)BIP.EP.spine, 0.2f)];

    /// <summary>Returns null if there is nothing at the address.</summary>
    public static MemoryStream? Find(string step, HttpListenerRequest request, string serverAddress)
    {
        request.InputStream.CopyTo(Stream.Null);
        return step switch
        {
            "upload" => Text("""{"code": 0, "id": "dance"}"""),
            "status" => Text($$"""{"code": 0, "motion": "{{serverAddress}}/motion/dance.anim"}"""),
            "dance.anim" => Dance(),
            _ => null,
        };
    }

    private static MemoryStream Text(string text) => new(Encoding.UTF8.GetBytes(text));

    private static MemoryStream Dance()
    {
        var bytes = new MemoryStream();
        var file = new BinaryWriter(bytes);
        Write(file, BPPReader.Magic, BPPReader.Version, BitConverter.SingleToInt32Bits(FramesPerSecond), 0, BPPReader.NoFrameIds, 0, s_bones.Length);
        int one = BitConverter.SingleToInt32Bits(1);
        for (int i = 0; i < s_bones.Length; i++)
        {
            file.Write(s_bones[i].Name);
            Write(file, i - 1, s_bones[i].Joint, one, one, one, Frames);
            for (int frame = 0; frame < Frames; frame++)
            {
                file.Write((byte)StoresXyz);
                foreach (float part in (float[])[0, 0, s_bones[i].Sway * MathF.Sin(MathF.Tau * frame / Frames)])
                    file.Write((short)(part * EM.FLOAT_PRECISION_MULT));
            }

            // With a single position, the bone stays where it is in the model.
            Write(file, 1, 0, 0, 0);
        }
        bytes.Position = 0;
        return bytes;
    }

    private static void Write(BinaryWriter file, params int[] numbers) => Array.ForEach(numbers, file.Write);
}
