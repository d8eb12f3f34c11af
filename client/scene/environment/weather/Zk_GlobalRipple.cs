using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Rain. While this is enabled, raindrops cause rings on wet surfaces.</summary>
public sealed class Zk_GlobalRipple : SceneSingleton<Zk_GlobalRipple>
{
    public delegate void HandleRain(bool rain);

    private const string RainKeyword = "_ENABLE_RAIN";
    private const int TextureSize = 256;

    public static HandleRain? onRain;
    private static readonly PropertyId s_RainTime = "_RainTime";

    [Authored] public Material? m_RippleMat;
    [Authored] public Texture2D? m_RippleTexture;
    [Authored] public float m_TimeMultiply = 1.5f;
    [Authored] public float m_RippleIntensity = 1;
    [Authored] public float m_RippleSize = 0.3f;
    [Authored] public float m_RippleNormalThreshold = 0.8f;

    /// <summary>The speeds of the four layers of rings, and the times at which they start.</summary>
    [Authored] public Vector4 mVec4Mul = new(1, 0.85f, 0.93f, 1.13f);
    [Authored] public Vector4 mVec4Add = new(0, 0.2f, 0.45f, 0.7f);

    private RenderTexture? m_RaindropGenerated;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Rain();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // If another component of this kind is still enabled, the rain continues with its values.
        if (instance is { } other)
        {
            other.Rain();
            return;
        }
        Shader.Globals.SetKeyword(RainKeyword, on: false);
        if (!SceneWorld.IsQuitting)
            onRain?.Invoke(rain: false);
    }

    protected override void OnDestroyed() => m_RaindropGenerated?.Destroy();

    private void Rain()
    {
        m_RaindropGenerated ??= new RenderTexture(TextureSize, TextureSize, name: "Raindrop") { Wrap = TextureWrap.Repeat };
        m_RaindropGenerated.Create();
        m_RippleMat.OrNull()?.SetFloat("_RainIntensity", m_RippleIntensity);
        Shader.Globals.SetTexture("_RippleTex", m_RaindropGenerated);
        Shader.Globals.SetFloat("_RippleDensity", m_RippleSize);
        Shader.Globals.SetFloat("_RippleNormalThreshold", m_RippleNormalThreshold);
        Shader.Globals.SetKeyword(RainKeyword, on: true);
        onRain?.Invoke(rain: true);
    }

    protected override void OnLateUpdate()
    {
        // While a stage is shown instead of the world, its surfaces stay dry.
        Shader.Globals.SetKeyword(RainKeyword, on: RenderSettings.Override == null);
        if (!m_RippleMat.IsAlive())
            return;
        m_RippleMat.SetVector(s_RainTime, new Vector4(PartOfRound(0), PartOfRound(1), PartOfRound(2), PartOfRound(3)));
        if (Drawing.IsOn && m_RippleTexture.IsAlive())
            Drawing.Copy(m_RippleTexture, m_RaindropGenerated, m_RippleMat);
    }

    /// <summary>How far the rings of a layer have grown, from 0 to 1.</summary>
    private float PartOfRound(int layer) => (float)((mVec4Mul[layer] * Time.Now + mVec4Add[layer]) * m_TimeMultiply % 1);
}
