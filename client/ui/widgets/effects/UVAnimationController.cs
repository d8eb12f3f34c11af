using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>
/// Moves the main texture of the first two materials back and forth while the object is visible. The points at which it turns round are random.
/// </summary>
public sealed class UVAnimationController : Component
{
    private const string MainTexture = "_MainTex";

    /// <summary>After so many rounds a repeated or mirrored texture is back where it began, and a smaller number can stand for them.</summary>
    private const int Rounds = 1024;

    [Authored] public float firstMaxX = 0.3f, firstMinX = -0.3f, firstSpeedX = 0.5f;
    [Authored] public float firstMaxY = 0.3f, firstMinY = -0.3f, firstSpeedY = 0.5f;
    [Authored] public float secondMaxX = 0.3f, secondMinX = -0.3f, secondSpeedX = 0.5f;
    [Authored] public float secondMaxY = 0.3f, secondMinY = -0.3f, secondSpeedY = 0.5f;
    [Authored] public bool isPlay = true;

    private float firstRandomX = 0.01f, firstRandomY = 0.01f, m_SecondRandomX = 0.01f, m_SecondRandomY = 0.01f;
    private double firstCurX, firstCurY, m_SecondCurX, m_SecondCurY;
    private Renderer? m_Renderer;

    protected override void OnCreated() => m_Renderer = GetComponent<Renderer>();

    protected override void OnBecameVisible() => isPlay = true;

    protected override void OnBecameInvisible() => isPlay = false;

    protected override void OnUpdate()
    {
        if (!isPlay || m_Renderer.OrNull() is not { MaterialCount: > 0 } renderer)
            return;
        Slide(ref firstCurX, ref firstSpeedX, ref firstRandomX, firstMinX, firstMaxX);
        Slide(ref firstCurY, ref firstSpeedY, ref firstRandomY, firstMinY, firstMaxY);
        renderer.GetOwnMaterial(0)?.SetTextureOffset(MainTexture, InRound(firstCurX, firstCurY));
        if (renderer.MaterialCount < 2)
            return;
        Slide(ref m_SecondCurX, ref secondSpeedX, ref m_SecondRandomX, secondMinX, secondMaxX);
        Slide(ref m_SecondCurY, ref secondSpeedY, ref m_SecondRandomY, secondMinY, secondMaxY);
        renderer.GetOwnMaterial(1)?.SetTextureOffset(MainTexture, InRound(m_SecondCurX, m_SecondCurY));
    }

    private static Vector2 InRound(double x, double y) => new((float)(x % Rounds), (float)(y % Rounds));

    /// <summary>Without a range (min equal to max) the texture moves in one direction for ever.</summary>
    private static void Slide(ref double offset, ref float speed, ref float turn, float min, float max)
    {
        if (min != max && speed > 0 && offset > turn)
            (turn, speed) = (GameRandom.Range(min, (turn + min) / 8), -speed);
        if (min != max && speed < 0 && offset < turn)
            (turn, speed) = (GameRandom.Range((turn + max) * 7 / 8, max), -speed);
        offset += Time.Delta * speed;
    }
}
