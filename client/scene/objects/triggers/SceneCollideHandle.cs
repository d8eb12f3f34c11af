using Engine.Physics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Makes walls and roofs transparent, so that they don't hide the player. That happens while a collider on <see cref="triggerColliderLayer"/> is inside this
/// trigger. The renderer is that of this object or of a parent. It only has its own material while it is transparent.
/// </summary>
public sealed class SceneCollideHandle : Component
{
    public enum EChangeAlphaType
    {
        /// <summary>The shader has an alpha value.</summary>
        Normal = 0,

        /// <summary>The material is changed to be drawn transparently, and the alpha of its colour is reduced.</summary>
        Transparent = 1,
    }

    private const int BlendOne = 1;
    private const int BlendOneMinusSourceAlpha = 10;

    [Authored] public EChangeAlphaType m_ChangeAlphaType;

    /// <summary>How many seconds the change from opaque to invisible takes.</summary>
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

    /// <summary>Makes the renderer opaque. While this is disabled, it isn't told when the collider leaves, and the renderer would stay transparent.</summary>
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

        // The running tween must be ended even if the alpha is already right, because it would change it again.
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
