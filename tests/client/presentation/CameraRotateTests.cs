/*
 * Drags a fresh camera by the same total amount over half a second at three frame rates and
 * expects the same final view distance.
 */
using System.Numerics;
using Client.Presentation;
using Engine;

namespace Tests;

public sealed class CameraRotateTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Theory]
    [InlineData(8)]
    [InlineData(30)]
    [InlineData(150)]
    public void ADragBelowTheLowestPitchBringsTheCameraNearerAsFastAtAnyFrameRate(int framesPerSecond)
    {
        var camera = new SceneObject("camera").AddComponent<CameraRotate>();
        // 8, 30 and 150 frames per second make 4, 15 and 75 steps, whose drags add up to 30 each
        // time.
        for (int frame = 0; frame < framesPerSecond / 2; frame++)
        {
            FrameLoop.RunFrame(1.0 / framesPerSecond);
            camera.SetCameraDir(new Vector2(0, 60f / framesPerSecond));
        }
        Assert.Equal(3.8f, camera.m_ViewDis, 0.1f);
    }
}
