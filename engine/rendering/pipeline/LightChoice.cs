using System.Numerics;

namespace Engine.Rendering;

/// <summary>Chooses the sun and the few lamps that light the picture of a camera, and tells which of them reach an object.</summary>
internal sealed class LightChoice
{
    private const float FadeSeconds = 0.4f;

    /// <summary>
    /// When a camera moves further than this in one frame (metres), it counts as a cut to another picture, and its lamps change without fading.
    /// </summary>
    private const float Cut = 5;

    private readonly Light?[] _lamps = new Light?[FrameConstants.MaxLamps];
    private readonly float[] _shown = new float[FrameConstants.MaxLamps];
    private readonly List<(Light Light, float Weight)> _candidates = [];

    public Light? Sun { get; private set; }

    public int LampCount { get; private set; }

    public void Choose(Camera camera)
    {
        Clear();
        Sun = FindSun(camera);
        Vector3 eye = camera.Transform.Position, middle = camera.Watched ?? eye;
        foreach (var light in Light.Active)
        {
            if (light == Sun || (light.CullingMask & camera.CullingMask) == 0 || light.Intensity <= 0)
                continue;
            float distance = light.Kind == LightKind.Directional ? float.MinValue : Vector3.Distance(light.Transform.Position, middle) - light.Range;
            _candidates.Add((light, distance));
        }

        _candidates.Sort(static (a, b) => a.Weight.CompareTo(b.Weight));
        ChooseLamps(camera.Lamps, camera.UsesLamps ? Math.Min(QualitySettings.Current.Lamps, _candidates.Count) : 0, eye);
    }

    // Only a few lamps can shine at a time. When the choice changes, the old lamp fades out before the new one fades in. Otherwise the ground would
    // suddenly change its colour.
    private void ChooseLamps(LampMemory memory, int most, Vector3 eye)
    {
        float step = (float)Math.Min((Time.UnscaledNow - memory.DrawnAt) / FadeSeconds, 1);
        bool isOther = Vector3.Distance(eye, memory.Eye) > Cut;
        for (int rank = 0; rank < most; rank++)
            isOther |= _candidates[rank].Light.ShinesSince >= memory.DrawnAt;
        if (isOther)
            step = 1;

        foreach (var (lamp, shown) in memory.Shown)
        {
            int rank = RankOf(lamp);
            if (rank >= 0)
                Take(rank, shown + (rank < most ? step : -step));
        }

        for (int rank = 0; rank < most && LampCount < most; rank++)
            if (Array.IndexOf(_lamps, _candidates[rank].Light, 0, LampCount) < 0)
                Take(rank, step);

        for (int i = 0; i < memory.Shown.Length; i++)
            memory.Shown[i] = i < LampCount ? (_lamps[i]!.InstanceId, _shown[i]) : default;
        (memory.Eye, memory.DrawnAt) = (eye, Time.UnscaledNow);
    }

    private int RankOf(int lamp)
    {
        for (int i = 0; i < _candidates.Count; i++)
            if (_candidates[i].Light.InstanceId == lamp)
                return i;
        return -1;
    }

    private void Take(int rank, float shown)
    {
        if (shown > 0)
            (_lamps[LampCount], _shown[LampCount++]) = (_candidates[rank].Light, MathF.Min(shown, 1));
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

    /// <summary>Returns the lights that reach an object: bit 0 for the sun, then one bit for each lamp.</summary>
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
            frame.LampColors[i] = new Vector4(lamp.Energy * _shown[i], 0);
            frame.LampDirections[i] = new Vector4(-lamp.Transform.Forward, edge);
        }
    }
}
