using Engine.Physics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Fades the renderer on its object or above it while the camera's probe is inside its trigger, so that walls and roofs don't hide the player. The
/// renderer has a material of its own only while it is faded.
/// </summary>
public sealed class SceneCollideHandle : Component
{
    public enum EChangeAlphaType
    {
        /// <summary>The shader supports fading.</summary>
        Normal = 0,

        /// <summary>The material is switched to transparent drawing, and its colour fades.</summary>
        Transparent = 1,
    }

    private const int BlendOne = 1;
    private const int BlendOneMinusSourceAlpha = 10;

    [Authored] public EChangeAlphaType m_ChangeAlphaType;

    /// <summary>The seconds that a fade from opaque to invisible takes.</summary>
    [Authored] public float s_AlphaChangeTime = 0.2f;
    [Authored] public int ease_smooth = Ease.Linear;
    [Authored] public int triggerColliderLayer = SceneLayers.Probe;
    [Authored] public float m_TargetAlpha;

    private readonly PlayerVisit m_PlayerVisit = new();
    private Renderer? m_Renderer;
    private float m_CurAlphaVal = 1;
    private Tween? m_Tweener;

    public Renderer? render => m_Renderer = m_Renderer.OrNull() ?? Owner.GetComponentInParent<Renderer>();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.IsOn(triggerColliderLayer) && m_PlayerVisit.Enter(other))
            SetAlphaEffect(m_TargetAlpha);
    }

    protected override void OnTriggerExit(Collider other) => m_PlayerVisit.Exit(other, this, () => SetAlphaEffect(1));

    /// <summary>While this is disabled, it isn't told when the probe leaves, and the renderer would stay invisible.</summary>
    protected override void OnDisabled()
    {
        m_PlayerVisit.Forget();
        m_Tweener?.Kill();
        if (m_Renderer.OrNull() is not { } renderer)
            return;
        renderer.DropOwnMaterials();
        if (m_CurAlphaVal <= 0 && m_ChangeAlphaType == EChangeAlphaType.Transparent)
            renderer.Enabled = true;
        m_CurAlphaVal = 1;
    }

    public bool IsInLayerMask(SceneObject go) => (triggerColliderLayer & LayerUtils.BitOf(go.Layer)) != 0;

    public void SetAlphaEffect(float target)
    {
        if (render is not { } renderer)
            return;

        // The running fade is ended even if the alpha is already right, or it would go on.
        m_Tweener?.Kill();
        float seconds = s_AlphaChangeTime * MathF.Abs(m_CurAlphaVal - target);
        if (seconds <= 0)
        {
            OnFadeEnded();
            return;
        }

        PrepareMaterial(renderer, target);
        float from = m_CurAlphaVal;
        m_Tweener = Tweens.Float(0, 1, seconds, part => Show(part >= 1 ? target : float.Lerp(from, target, Math.Max(part, 0))))
            .Ease(ease_smooth).OnComplete(OnFadeEnded);
    }

    public void SetMaterialFloat(string name, float value)
    {
        if (render?.Material is { } material && material.HasProperty(name))
            material.SetFloat(name, value);
    }

    private void PrepareMaterial(Renderer renderer, float target)
    {
        if (renderer.Material is not { } material)
            return;
        if (m_ChangeAlphaType == EChangeAlphaType.Normal)
        {
            material.SetKeyword("ZK_ALPHA_ON", on: true);
            return;
        }

        if (target > 0)
            renderer.Enabled = true;
        material.SetInt("_SrcBlend", BlendOne);
        material.SetInt("_DstBlend", BlendOneMinusSourceAlpha);
        material.SetInt("_ZWrite", 0);
        material.SetKeyword("_ALPHATEST_ON", on: false);
        material.SetKeyword("_ALPHABLEND_ON", on: false);
        material.SetKeyword("_ALPHAPREMULTIPLY_ON", on: true);
        material.RenderQueue = Shader.TransparentQueue;
    }

    private void Show(float alpha)
    {
        m_CurAlphaVal = alpha;
        if (m_ChangeAlphaType == EChangeAlphaType.Normal)
            SetMaterialFloat("_Alpha", alpha);
        else if (render?.Material is { } material)
            material.Color = material.Color.WithAlpha(alpha);
    }

    private void OnFadeEnded()
    {
        if (m_CurAlphaVal >= 1)
            render?.DropOwnMaterials();
        else if (m_CurAlphaVal <= 0 && m_ChangeAlphaType == EChangeAlphaType.Transparent)
            render?.Enabled = false;
    }
}
