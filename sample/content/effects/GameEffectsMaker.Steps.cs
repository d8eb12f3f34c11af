/*
 * Builds the particles for steps, jumps and swimming by taking the settings from Rising and
 * replacing what differs. Drops and Rings hold what the water effects have in common. Both get new
 * settings on each call, so changes for one effect don't reach another.
 */
using Engine;
using Engine.Rendering;

namespace Sample.Content.Effects;

// The part for dust and water at the feet of running characters.
public sealed partial class GameEffectsMaker
{
    /// <summary>The height of the water's surface above the feet of a swimmer.</summary>
    private const float SwimmingDepth = 1.03f;

    /// <summary>
    /// With 22 particles a second that live for 0.8 seconds, about 18 are visible at once.
    /// </summary>
    private void Dust(FxDraft fx)
    {
        var dust = Rising(rate: 22, radius: 0.25f, size: 0.9f, new Color(1, 0.93f, 0.78f));
        (dust.Lifetime, dust.Speed, dust.SizeOverLife) = (0.8f, new(0.3f, 0.8f), Curve.Through((0, 0.4f), (1, 1.3f)));
        fx.Particles("dust", _glow, dust, 0.1f, BlendMode.Alpha);
    }

    /// <summary>Dust when a character jumps off or lands hard.</summary>
    private void Puff(FxDraft fx)
    {
        // The high rate lasts for only 0.12 seconds, which makes about 14 particles.
        var dust = Rising(rate: 120, radius: 0.35f, size: 0.8f, new Color(1, 0.95f, 0.84f, 0.7f));
        (dust.Loops, dust.Duration) = (false, 0.12f);
        (dust.Lifetime, dust.Speed, dust.SizeOverLife) = (0.6f, new(0.3f, 0.9f), Curve.Through((0, 0.4f), (1, 1.4f)));
        fx.Particles("dust", _glow, dust, 0.1f, BlendMode.Alpha);
    }

    private void Splash(FxDraft fx)
    {
        fx.Particles("drops", _glow, Drops(), 0.4f);
        // The rings lie slightly above the point where the drops start.
        Rings(fx, rate: 6, size: 2.2f, height: 0.52f);
    }

    private void Plunge(FxDraft fx)
    {
        // Turns the steady spray into one burst: 250 a second for 0.2 seconds are about 50 drops.
        var drops = Drops();
        (drops.Loops, drops.Duration, drops.Rate) = (false, 0.2f, 250);
        fx.Particles("drops", _glow, drops, SwimmingDepth);
    }

    private static ParticleSettings Drops()
    {
        var drops = Rising(rate: 70, radius: 0.25f, size: 0.2f, new Color(0.8f, 0.92f, 1));
        drops.Lifetime = 0.6f;
        drops.Speed = new(2, 3.5f);
        // Opens the cone that Rising leaves straight, so the drops fly outwards before gravity
        // pulls them down.
        drops.Angle = 25;
        drops.Gravity = 1;
        return drops;
    }

    private void Wake(FxDraft fx) => Rings(fx, rate: 3, size: 2.6f, SwimmingDepth);

    private void Rings(FxDraft fx, float rate, float size, float height)
    {
        // Rising varies the size between half and all of the given one, so 2.2 gives rings from
        // 1.1 to 2.2. They lie flat, stay where they appeared and grow from a fifth of their size.
        var rings = Rising(rate, radius: 0.05f, size, Color.White.WithAlpha(0.5f));
        (rings.Speed, rings.Facing, rings.SizeOverLife) = (0, ParticleFacing.Ground, Curve.Through((0, 0.2f), (1, 1)));
        fx.Particles("rings", _rim, rings, height);
    }
}
