/*
 * Checks the two ways in which blend shape weights of a head are driven: FaceExpression by time
 * and ZkLipSync by the loudness of a voice. The constructor gives the head two shapes that move no
 * vertex, since only their weights are read. An expression is advanced by calling Update after
 * each frame, while ZkLipSync is static and works from Execute until Reset.
 */
using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Solen.Common.Config;

namespace Tests;

public sealed class FaceTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly SkinnedRenderer _head = new SceneObject("head").AddComponent<SkinnedRenderer>();

    public FaceTests()
    {
        _head.Mesh = MeshShapes.Box(Vector3.One);
        for (int i = 0; i < 2; i++)
            _head.Mesh.BlendShapes.Add(new BlendShape($"shape{i}", new Vector3[_head.Mesh.VertexCount]));
    }

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// With a fade of 0.2 seconds the weight is half of 80 at 0.1, full at 1.4, and gone at 1.7,
    /// which is the hold time of 1.5 plus the fade. Without a fade it is full at once.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.1, 40)]
    [InlineData(0.2f, 1.4, 80)]
    [InlineData(0.2f, 1.7, 0)]
    [InlineData(0, 0.05, 80)]
    public void AnExpressionFadesInHoldsAndRelaxes(float fadeTime, double seconds, float weight)
    {
        var face = new FaceExpression(_head);
        // The mouth entry must be left out because of ignoreMouth, and index 9 lies beyond the two
        // shapes and must do no harm.
        var expression = new CfgExpression
        {
            bleed_time = fadeTime,
            blender =
            {
                new() { blender_index = 0, blender_value = 80 },
                new() { blender_index = 1, blender_value = 50, mouth = true },
                new() { blender_index = 9, blender_value = 10 },
            },
        };
        face.SetBlender(expression, ignoreMouth: true, time: 1.5f);
        // The first frame takes no time, so 0.1 seconds are three frames of 0, 0.05 and 0.05.
        for (int frame = 0; frame <= Math.Round(seconds / 0.05); frame++)
        {
            FrameLoop.RunFrame(frame == 0 ? 0 : 0.05);
            face.Update();
        }
        Assert.Equal((weight, 0f), (MathF.Round(_head.GetShapeWeight(0)), _head.GetShapeWeight(1)));
    }

    [Theory]
    [InlineData(0.351f, 35, 0)]
    [InlineData(0.751f, 0, 50)]
    [InlineData(0.1f, 0, 0)]
    public void TheLoudnessOfAVoiceChoosesAShapeAndItsWeight(float loudness, float quiet, float loud)
    {
        var voice = new SceneObject("voice").AddComponent<AudioSource>();
        // A constant level keeps the loudness the same wherever the voice is read; 0.351 becomes
        // samples of about 0.273.
        voice.Clip = new AudioClip("hum", [.. Enumerable.Repeat(0.015f + loudness * 0.735f, 80000)], channels: 1, frequency: 8000);
        voice.Loop = true;
        voice.Play();
        voice.SampleFrame = 100;
        ZkLipSync.Execute(voice, _head);
        // A loudness of 0.351 lies about halfway from 0.2 to 0.5, so shape 0 gets about half of
        // the way from 10 to 60, which is 35. A loudness of 0.1 reaches neither trigger.
        ZkLipSync.triggers.AddRange([new(0.2f, 0, 10, 60), new(0.5f, 1)]);
        Frames.RunSeconds(0.5);
        Assert.Equal((quiet, loud), (_head.GetShapeWeight(0), _head.GetShapeWeight(1)));

        ZkLipSync.Reset();
        Assert.Equal((0f, 0f), (_head.GetShapeWeight(0), _head.GetShapeWeight(1)));

        // The triggers are not added again, so Reset must clear the weights but keep them.
        ZkLipSync.Execute(voice, _head);
        Frames.RunSeconds(0.5);
        Assert.Equal((quiet, loud), (_head.GetShapeWeight(0), _head.GetShapeWeight(1)));
    }
}
