using System.Numerics;

namespace Engine.Rendering;

/// <summary>The sun and the lamps that matter for one camera, and which of them reach a layer.</summary>
internal sealed class LightChoice
{
    private readonly Light?[] _lamps = new Light?[FrameConstants.MaxLamps];
    private readonly List<(Light Light, float Weight)> _candidates = [];

    public Light? Sun { get; private set; }

    public int LampCount { get; private set; }

    public void Choose(Camera camera)
    {
        Clear();
        Sun = FindSun(camera);
        foreach (var light in Light.Active)
        {
            if (light == Sun || (light.CullingMask & camera.CullingMask) == 0 || light.Intensity <= 0)
                continue;
            float distance = light.Kind == LightKind.Directional ? 0 : MathF.Max(Vector3.Distance(light.Transform.Position, camera.Transform.Position) - light.Range, 0);
            _candidates.Add((light, distance));
        }

        _candidates.Sort(static (a, b) => a.Weight.CompareTo(b.Weight));
        LampCount = camera.UsesLamps ? Math.Min(_candidates.Count, QualitySettings.Current.Lamps) : 0;
        for (int i = 0; i < LampCount; i++)
            _lamps[i] = _candidates[i].Light;
    }

    public void Clear()
    {
        Sun = null;
        LampCount = 0;
        _candidates.Clear();
        Array.Clear(_lamps);
    }

    private static Light? FindSun(Camera camera)
    {
        if (RenderSettings.Drawn.Sun is { IsActiveAndEnabled: true } chosen && (chosen.CullingMask & camera.CullingMask) != 0)
            return chosen;

        Light? brightest = null;
        foreach (var light in Light.Active)
            if (light.Kind == LightKind.Directional && (light.CullingMask & camera.CullingMask) != 0 && light.Intensity > (brightest?.Intensity ?? 0))
                brightest = light;
        return brightest;
    }

    /// <summary>Bit 0 for the sun, then one for each lamp.</summary>
    public int BitsFor(int layer, in Bounds bounds)
    {
        int mask = 1 << layer;
        int bits = Sun != null && (Sun.CullingMask & mask) != 0 ? 1 : 0;
        for (int i = 0; i < LampCount; i++)
            if ((_lamps[i]!.CullingMask & mask) != 0 && Reaches(_lamps[i]!, bounds))
                bits |= 2 << i;
        return bits;
    }

    private static bool Reaches(Light lamp, in Bounds bounds) =>
        lamp.Kind == LightKind.Directional
        || Vector3.Max(Vector3.Abs(lamp.Transform.Position - bounds.Center) - bounds.Extents, Vector3.Zero).LengthSquared() < lamp.Range * lamp.Range;

    public void Describe(ref FrameConstants frame)
    {
        if (Sun != null)
        {
            frame.SunDirection = new Vector4(-Sun.Transform.Forward, 0);
            frame.SunColor = new Vector4(Sun.Energy, 0);
        }
        else
            frame.SunDirection = new Vector4(0, 1, 0, 0);

        frame.LampCount.X = LampCount;
        for (int i = 0; i < LampCount; i++)
        {
            var lamp = _lamps[i]!;
            bool isSpot = lamp.Kind == LightKind.Spot;
            float edge = isSpot ? MathF.Cos(Angles.ToRadians(lamp.SpotAngle * 0.5f)) : -2;
            frame.LampPlaces[i] = new Vector4(lamp.Transform.Position, lamp.Kind == LightKind.Directional ? 0 : 1 / MathF.Max(lamp.Range * lamp.Range, 1e-4f));
            frame.LampColors[i] = new Vector4(lamp.Energy, 0);
            frame.LampDirections[i] = new Vector4(-lamp.Transform.Forward, edge);
        }
    }
}
