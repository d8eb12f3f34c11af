using Engine;
using Engine.Rendering;

namespace Sample.Content.Effects;

// What a runner's feet throw up.
public sealed partial class GameEffectsMaker
{
    private void Dust(FxDraft fx)
    {
        var dust = Rising(rate: 22, radius: 0.25f, size: 0.9f, new Color(1, 0.93f, 0.78f));
        (dust.Lifetime, dust.Speed, dust.SizeOverLife) = (0.8f, new(0.3f, 0.8f), Curve.Through((0, 0.4f), (1, 1.3f)));
        fx.Particles("dust", _glow, dust, 0.1f, BlendMode.Alpha);
    }

    private void Splash(FxDraft fx)
    {
        var drops = Rising(rate: 70, radius: 0.25f, size: 0.2f, new Color(0.8f, 0.92f, 1));
        drops.Lifetime = 0.6f;
        drops.Speed = new(2, 3.5f);
        drops.Angle = 25;
        drops.Gravity = 1;
        fx.Particles("drops", _glow, drops, 0.4f);

        Rings(fx, rate: 6, size: 2.2f, height: 0.52f);
    }

    /// <summary>What a swimmer leaves on the water, which is so high above the feet.</summary>
    private void Wake(FxDraft fx) => Rings(fx, rate: 3, size: 2.6f, height: 1.03f);

    private void Rings(FxDraft fx, float rate, float size, float height)
    {
        var rings = Rising(rate, radius: 0.05f, size, Color.White.WithAlpha(0.5f));
        (rings.Speed, rings.Facing, rings.SizeOverLife) = (0, ParticleFacing.Ground, Curve.Through((0, 0.2f), (1, 1)));
        fx.Particles("rings", _rim, rings, height);
    }
}
