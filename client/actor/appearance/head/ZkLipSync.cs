using Engine.Audio;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>
/// Moves a mouth with a voice: a few times a second it measures how loud the voice is and aims the blend shape of that band at a weight.
/// There is one for the whole game, and it follows one voice at a time.
/// </summary>
public sealed class ZkLipSync : Component
{
    public const int SampleSize = 32;

    // The amplitudes that count as silence and as the loudest.
    private const float RemapMin = 0.015f;
    private const float RemapMax = 0.75f;
    private const int NoShape = -1;

    /// <summary>Seconds between two measurements.</summary>
    public static float s_SampleInterval = 0.1f;

    /// <summary>Weight a second.</summary>
    public static float s_BleedSpeed = 500;

    /// <summary>The bands, from the quietest up.</summary>
    public static readonly List<ZkLipSyncTrigger> triggers = [];

    private static ZkLipSync? instance;

    private readonly float[] m_SampleDatas = new float[SampleSize];
    private readonly List<ZkLipSync_RuntimeTrigger> m_ActionTriggers = [];
    private AudioSource? m_AudioSource;
    private SkinnedRenderer? m_MeshRender;
    private float m_DynPrimaryBias;
    private int m_BlendIndex = NoShape;
    private double m_SampleTime = -1;

    public static ZkLipSync s_Instance => instance = instance.OrNull() ?? Create();

    public static void Execute(AudioSource? audioSource, SkinnedRenderer? headMesh)
    {
        if (!audioSource.IsAlive() || !headMesh.IsAlive())
            return;
        Reset();
        (s_Instance.m_AudioSource, s_Instance.m_MeshRender) = (audioSource, headMesh);
    }

    /// <summary>Shuts the mouth and stops following.</summary>
    public static void Reset()
    {
        if (instance.OrNull() is not { } driver || driver.m_MeshRender.OrNull() is not { ShapeCount: > 0 })
            return;
        foreach (var band in triggers)
            driver.Show(band.blendIndex, 0);

        // The next mouth starts shut.
        driver.m_ActionTriggers.Clear();
        (driver.m_AudioSource, driver.m_MeshRender) = (null, null);
    }

    /// <summary>Stops following if the voice moves this mouth. For a head that is taken off, which would otherwise go on speaking on its next wearer.</summary>
    public static void LetGoOf(SkinnedRenderer headMesh)
    {
        if (instance?.m_MeshRender == headMesh)
            Reset();
    }

    /// <summary>Pushes the weight of every band towards its top, from 0 to 1.</summary>
    public static void SetPrimaryBias(float value) => s_Instance.m_DynPrimaryBias = Math.Clamp(value, 0, 1);

    public static float ScaleAudio(float value) => Math.Clamp((value - RemapMin) / (RemapMax - RemapMin), 0, 1);

    /// <summary>The peak of the first channel.</summary>
    public static float SalsaLssCalcSimpleAbs(int channels, ReadOnlySpan<float> data)
    {
        float peak = 0;
        for (int i = 0; i < data.Length; i += Math.Max(channels, 1))
            peak = Math.Max(peak, Math.Abs(data[i]));
        return peak;
    }

    protected override void OnLateUpdate()
    {
        if (Time.Now - m_SampleTime > s_SampleInterval)
        {
            m_SampleTime = Time.Now;
            ChooseBand(Analyse());
        }
        if (!m_MeshRender.IsAlive())
            return;
        float step = Time.Delta * s_BleedSpeed;
        foreach (var shape in m_ActionTriggers)
        {
            if (shape.cur_value == shape.target_value)
                continue;
            shape.cur_value = Math.Clamp(shape.target_value, shape.cur_value - Math.Abs(step), shape.cur_value + Math.Abs(step));
            Show(shape.blendIndex, shape.cur_value);
        }
    }

    private static ZkLipSync Create()
    {
        var home = new SceneObject(nameof(ZkLipSync), SoundManager.GetInstance().rootTrans);
        home.SurviveSceneChange();
        if (SettingMgr.GetInstance().cfgLipSync is { } config)
        {
            (s_BleedSpeed, s_SampleInterval) = (config.bleed_speed, config.sample_interval);
            triggers.Clear();
            triggers.AddRange(config.trigger.Select(band => new ZkLipSyncTrigger(band.trigger_value, band.blend_index, band.blend_min, band.blend_max)));
        }
        return home.AddComponent<ZkLipSync>();
    }

    // A streamed sound has no samples to look at.
    private float Analyse()
    {
        if (m_AudioSource.OrNull() is not { IsPlaying: true, Clip: { IsDecompressed: true } clip } voice)
            return 0;
        int from = voice.SampleFrame - SampleSize / 2;
        if (from < 0)
            return 0;
        Array.Clear(m_SampleDatas);
        clip.ReadSamples(m_SampleDatas, from);
        return ScaleAudio(SalsaLssCalcSimpleAbs(clip.Channels, m_SampleDatas));
    }

    private void ChooseBand(float loudness)
    {
        float upper = 1;
        int chosen = triggers.Count - 1;
        while (chosen >= 0 && triggers[chosen].trigger >= loudness)
            upper = triggers[chosen--].trigger;

        int shape = chosen >= 0 && m_MeshRender.IsAlive() ? triggers[chosen].blendIndex : NoShape;
        if (shape != m_BlendIndex)
            SetBlendValue(m_BlendIndex, 0);
        m_BlendIndex = shape;
        if (shape == NoShape)
            return;
        var band = triggers[chosen];
        float part = float.Lerp(m_DynPrimaryBias, 1, (loudness - band.trigger) / (upper - band.trigger));
        SetBlendValue(shape, (int)(Math.Clamp(part, 0, 1) * (band.max - band.min) + band.min));
    }

    private void SetBlendValue(int index, float weight)
    {
        if (index < 0)
            return;
        foreach (var shape in m_ActionTriggers)
        {
            if (shape.blendIndex != index)
                continue;
            shape.target_value = weight;
            return;
        }
        m_ActionTriggers.Add(new ZkLipSync_RuntimeTrigger { blendIndex = index, target_value = weight });
    }

    private void Show(int shape, float weight)
    {
        if ((uint)shape < m_MeshRender!.ShapeCount)
            m_MeshRender.SetShapeWeight(shape, weight);
    }

    private sealed class ZkLipSync_RuntimeTrigger
    {
        public int blendIndex;
        public float cur_value, target_value;
    }
}

/// <summary>A band of loudness from <paramref name="trigger"/> up, and the weights of its blend shape at its bottom and its top.</summary>
public readonly record struct ZkLipSyncTrigger(float trigger, int blendIndex, int min = 0, int max = 100);
