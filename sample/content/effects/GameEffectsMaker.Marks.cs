/*
 * Builds the ground marks, mostly from the shared flat mesh, whose half width of 1 makes the scale
 * of a circle equal to its radius. Several marks hand their renderers, transforms or tweens to
 * components on the root or on a part, which can then reach them without searching.
 */
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Sample.Content.Effects;

// The part for marks on the ground. They are created with the size 1, and the records in the tables scale them.
public sealed partial class GameEffectsMaker
{
    /// <summary>
    /// Make registers both shaders under these names before the first effect is built.
    /// </summary>
    private const string ClipShader = "zk/Effect/RadiusClip", LaneShader = "zk/Effect/Lane";

    private static readonly Color s_danger = new(1, 0.22f, 0.14f);
    /// <summary>
    /// Lifts the marks a little, so that they don't flicker in the same plane as the ground.
    /// </summary>
    private static readonly Vector3 s_aboveGround = new(0, 0.05f, 0);

    /// <summary>
    /// Two rims stand for the outer and inner radius, while a filled disc grows between them for as
    /// long as the effect lasts.
    /// </summary>
    private void Circle(FxDraft fx)
    {
        var rims = fx.Root.AddComponent<FxDynamicRadius>();
        rims.m_OutRadiusTrans = fx.Form(_ground, fx.Paint("outer", _rim, s_danger, BlendMode.Alpha), s_aboveGround).Transform;
        rims.m_InRadiusTrans = fx.Form(_ground, fx.Paint("inner", _rim, s_danger, BlendMode.Alpha), s_aboveGround).Transform;

        var fill = fx.Form(_ground, fx.Paint("fill", _disc, s_danger, shader: ClipShader), s_aboveGround).Owner;
        // Starts almost at nothing; the tween below brings it to the full radius of 1.
        fill.Transform.LocalScale = new Vector3(0.01f);
        fill.AddComponent<FxDynamicRadiusClip>();
        fx.Root.AddComponent<FxDynamicGlide>().m_GlideAnimationList = [FxDraft.Tween(fill, TweenKind.Scale, Vector3.One, fx.Setting.duration)];
    }

    /// <summary>
    /// The mesh is 2 long, so half the scale makes it 1, and the shift by 0.5 makes it run from the
    /// origin to z = 1.
    /// </summary>
    private void Lane(FxDraft fx)
        => fx.Form(_ground, fx.Paint("lane", _lane, s_sky, shader: LaneShader), s_aboveGround.WithZ(0.5f)).Transform.LocalScale = new Vector3(0.5f);

    private void Drop(FxDraft fx)
    {
        fx.Particles("glitter", _star, Rising(rate: 6, radius: 0.3f, size: 0.3f, s_gold));
        var icon = fx.Form(_ground, fx.Paint("icon", _star, Color.White, BlendMode.Alpha), new Vector3(0, 0.6f, 0));
        // Stands the flat mesh upright. At a scale of 0.3 it reaches from 0.3 to 0.9 above the
        // ground.
        icon.Transform.LocalEulerAngles = new Vector3(-90, 0, 0);
        icon.Transform.LocalScale = new Vector3(0.3f);
        fx.Root.AddComponent<FxDynamicTexture>().m_Render = icon;
    }

    private void Trail(FxDraft fx)
    {
        fx.Form(_ground, fx.Paint("spot", _disc, s_gold, BlendMode.Alpha), s_aboveGround).Transform.LocalScale = new Vector3(0.3f);
        fx.Particles("glitter", _star, Rising(rate: 4, radius: 0.15f, size: 0.25f, s_gold));
    }

    private void Teleport(FxDraft fx)
    {
        fx.Form(_pillar, fx.Paint("light", _fade, s_sky.WithAlpha(0.5f)), Vector3.Zero);
        fx.Particles("motes", _glow, Rising(rate: 14, radius: 0.8f, size: 0.25f, s_sky));
        // The component gets the renderer of the floor, not that of the pillar of light.
        fx.Root.AddComponent<TeloportEffectTexture>().m_MeshRenderer = fx.Form(_ground, fx.Paint("floor", _disc, s_sky), s_aboveGround);
    }
}
