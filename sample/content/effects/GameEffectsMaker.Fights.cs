using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Sample.Content.Effects;

// The part for effects in fights: some are placed by their centre and stretched, others are the stars of a stunned character and whatever holds the
// feet of one.
public sealed partial class GameEffectsMaker
{
    private void CentredLane(FxDraft fx)
        => fx.Form(_ground, fx.Paint("lane", _lane, s_danger, BlendMode.Alpha), s_aboveGround).Transform.LocalScale = new Vector3(0.5f);

    /// <summary>A beam that is one unit long. It consists of strips that cross each other, so it is visible from all sides.</summary>
    private void Beam(FxDraft fx, Color color)
    {
        const int Strips = 4;
        var light = fx.Paint("light", _lane, color);
        for (int i = 0; i < Strips; i++)
        {
            var strip = fx.Form(_ground, light, Vector3.Zero).Transform;
            (strip.LocalScale, strip.LocalEulerAngles) = (new Vector3(0.05f, 1, 0.5f), new Vector3(0, 0, i * 360f / Strips));
        }
    }

    private void Dizzy(FxDraft fx)
    {
        var stars = Rising(rate: 12, radius: 0.35f, size: 0.45f, s_gold);
        (stars.Speed, stars.Lifetime, stars.MovesWithObject) = (0.1f, 0.6f, true);
        fx.Particles("stars", _star, stars, height: 0.45f);
    }

    /// <summary>Rings of wind around the legs.</summary>
    private void Bonds(FxDraft fx)
    {
        var wind = fx.Paint("wind", _rim, s_sky, BlendMode.Alpha);
        foreach (var (height, tilt) in (ReadOnlySpan<(float, float)>)[(0.2f, 8), (0.4f, -10), (0.6f, 9)])
        {
            var ring = fx.Form(_ground, wind, new Vector3(0, height, 0)).Transform;
            (ring.LocalScale, ring.LocalEulerAngles) = (new Vector3(0.65f), new Vector3(tilt, 0, tilt));
        }
    }

    /// <summary>Ice that has grown around the legs.</summary>
    private void Frost(FxDraft fx)
    {
        const int Spikes = 9;
        const float Lean = 12;
        var spike = fx.Keep(MeshShapes.Lathe(5, 2, static t => new Vector2(0.12f * (1 - t), t), "spike"));
        var ice = fx.Paint("ice", _disc, new Color(0.75f, 0.92f, 1), BlendMode.Alpha);
        for (int i = 0; i < Spikes; i++)
        {
            float angle = i * MathF.Tau / Spikes;
            var (x, z) = MathF.SinCos(angle);
            var form = fx.Form(spike, ice, new Vector3(x, 0, z) * 0.36f).Transform;
            (form.LocalScale, form.LocalEulerAngles) = (new Vector3(1, 0.55f + 0.3f * (i * 4 % Spikes) / Spikes, 1), new Vector3(Lean * z, 0, -Lean * x));
        }
        fx.AsDetail(fx.Particles("glints", _star, Rising(rate: 8, radius: 0.5f, size: 0.25f, s_sky)));
    }
}
