/*
 * Simulates the particles on the CPU in an array whose first _count entries are the living ones.
 * OnLateUpdate passes the frame's time to Advance, which cuts it into short steps; each Step first
 * moves the old particles and then emits those that are due. Move, Emit and Empty keep _count,
 * _box and _largest in agreement for drawing and raise _boxVersion whenever they change them.
 * Play, Stop and Clear act on this system and, if wanted, on the enabled systems below it.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Emits many small flat pictures that fly and fade: fire, dust, sparks, rain. Below a canvas they are sorted among its other graphics.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    private const float Pull = 9.81f;
    /// <summary>
    /// Longer times are split, so that movement and drag stay similar at low frame rates.
    /// </summary>
    private const float LongestStep = 0.1f;

    [Authored] private ParticleSettings _settings = new();
    [Authored] private float _simulationSpeed = 1;
    [Authored] private MaskInteraction _maskInteraction;
    private Particle[] _particles = [];
    private int _count;
    /// <summary>
    /// Seconds since the current cycle began; negative while the start delay is running.
    /// </summary>
    private float _time;
    /// <summary>
    /// The fraction of a particle that Rate has earned but that couldn't be emitted yet.
    /// </summary>
    private float _owed;
    private bool _emits;
    private bool _paused;
    /// <summary>
    /// The object's matrix when it was enabled. Set only until the first late update.
    /// </summary>
    private Matrix4x4? _shownAt;
    /// <summary>
    /// Encloses the particles' centres, in the same space as their places: local when they move
    /// with the object, otherwise world.
    /// </summary>
    private Bounds _box;
    private float _largest;
    private int _boxVersion;

    private struct Particle
    {
        public Vector3 Place;
        /// <summary>
        /// Velocity per second, without the wind.
        /// </summary>
        public Vector3 Way;
        public float Age;
        public float Life;
        public float Size;
        public float Rotation;
        public float Spin;
        /// <summary>
        /// Drawn once at birth, it shifts the gusts so that neighbouring particles don't all sway
        /// alike.
        /// </summary>
        public float Chance;
        public Color32 Color;
    }

    public ParticleSystem() => Shadows = ShadowCasting.Off;

    public ParticleSettings Settings { get => _settings; set => _settings = value; }

    /// <summary>1 runs at the speed of the game.</summary>
    public float SimulationSpeed { get => _simulationSpeed; set => _simulationSpeed = MathF.Max(value, 0); }

    public MaskInteraction MaskInteraction { get => _maskInteraction; set => _maskInteraction = value; }

    public int ParticleCount => _count;

    /// <summary>True while new particles appear or old ones are still alive.</summary>
    public bool IsPlaying => _emits || _count > 0;

    public void Play(bool withChildren = true) => ForAll(withChildren, static system =>
    {
        // A system that already emits isn't restarted, so calling this repeatedly adds no further
        // bursts.
        if (!system._paused && !system._emits)
            system.Restart();
        system._paused = false;
    });

    /// <summary>Stops new particles from appearing; existing ones live to their end.</summary>
    public void Stop(bool withChildren = true) => ForAll(withChildren, static system =>
    {
        system._emits = false;
        system._paused = false;
    });

    /// <summary>
    /// Emission isn't stopped, so an emitting system goes on with new particles.
    /// </summary>
    public void Clear(bool withChildren = true) => ForAll(withChildren, static system => system.Empty());

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (!_settings.PlaysAtOnce)
            return;
        Restart();
        _shownAt = Transform.LocalToWorld;
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Empty();
        _emits = false;
        _paused = false;
    }

    protected internal override void OnLateUpdate()
    {
        // Code often activates an effect first and moves it to its place afterwards. Then the first particles start again from the new place.
        if (_shownAt is { } place && _emits && place != Transform.LocalToWorld)
        {
            // Without this, the first burst would exist twice, at the old and at the new place.
            Empty();
            Restart();
        }
        _shownAt = null;
        // At most one simulated second per frame, so a long hitch can't demand an unbounded number
        // of steps.
        if (!_paused && IsPlaying)
            Advance(MathF.Min(Time.Delta * _simulationSpeed, 1));
    }

    private void ForAll(bool withChildren, Action<ParticleSystem> action)
    {
        action(this);
        if (withChildren)
            for (int i = 0; i < Transform.ChildCount; i++)
                ForTree(Transform.GetChild(i), action);
    }

    private static void ForTree(Transform tree, Action<ParticleSystem> action)
    {
        // A disabled system is skipped, but the search still goes on below it.
        if (tree.GetComponent<ParticleSystem>() is { IsActiveAndEnabled: true } system)
            action(system);
        for (int i = 0; i < tree.ChildCount; i++)
            ForTree(tree.GetChild(i), action);
    }

    private void Restart()
    {
        _emits = true;
        // The delay counts as negative time; Step emits the burst when the time crosses zero.
        _time = -_settings.Delay;
        _owed = 0;
        if (_settings.Delay <= 0)
            Emit(_settings.Burst);
        if (!_settings.StartsFull)
            return;
        // Simulates one whole duration in advance, so the effect looks as if it had been running.
        // A duration of 2 takes about 20 steps.
        for (float passed = 0; passed < _settings.Duration; passed += LongestStep)
            Step(LongestStep);
    }

    private void Advance(float seconds)
    {
        while (seconds > 0)
        {
            float step = MathF.Min(seconds, LongestStep);
            Step(step);
            seconds -= step;
        }
    }

    private void Step(float seconds)
    {
        // Comes before emission, so new particles are first seen where they start. It also runs
        // after emission has ended, to let the old ones finish.
        Move(seconds);
        if (!_emits)
            return;

        float before = _time;
        _time += seconds;
        if (_time < 0)
            return;
        if (before < 0)
            Emit(_settings.Burst);
        if (_time >= _settings.Duration)
        {
            // Keeps the surplus, so cycles don't drift: with a duration of 2, time 2.03 becomes
            // 0.03.
            _time -= _settings.Duration;
            _emits = _settings.Loops;
            if (_emits)
                Emit(_settings.Burst);
        }

        // At 0.4 particles per step the sum goes 0.4, 0.8, 1.2: the third step emits one and 0.2
        // remains. What Emit refuses because of the limit isn't made up later.
        _owed += _settings.Rate * seconds;
        int due = (int)_owed;
        _owed -= due;
        Emit(due);
    }

    private void Move(float seconds)
    {
        // Strong drag stops a particle instead of reversing it: drag 12 over 0.1 seconds would
        // otherwise give -0.2.
        float keep = MathF.Max(1 - _settings.Drag * seconds, 0);
        // Wind shifts the place directly, so it neither builds up in the velocity nor is slowed by
        // drag.
        var pull = _settings.Wind * seconds;
        var fall = new Vector3(0, -Pull * _settings.Gravity * seconds, 0);
        float gust = _settings.Turbulence * seconds;
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        float largest = 0;
        // Runs backwards, because a dead particle is replaced by the last living one, which has
        // then already been moved in this step.
        for (int i = _count - 1; i >= 0; i--)
        {
            ref Particle particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = _particles[--_count];
                continue;
            }

            particle.Way = particle.Way * keep + fall;
            if (gust != 0)
                particle.Way += Gust(particle.Place, particle.Chance) * gust;
            particle.Place += particle.Way * seconds + pull;
            particle.Rotation += particle.Spin * seconds;
            min = Vector3.Min(min, particle.Place);
            max = Vector3.Max(max, particle.Place);
            largest = MathF.Max(largest, particle.Size);
        }

        // With no particles left, min and max still hold their extreme starting values and would
        // give a senseless box.
        _box = _count == 0 ? default : Bounds.FromMinMax(min, max);
        _largest = largest;
        _boxVersion++;
    }

    private static Vector3 Gust(Vector3 place, float chance)
    {
        float turn = chance * MathF.Tau;
        // The push depends on place and chance but not on time. It is weaker vertically than
        // sideways.
        return new Vector3(MathF.Sin(place.Y * 1.7f + turn), MathF.Sin(place.Z * 1.3f + turn * 2) * 0.4f, MathF.Cos(place.X * 1.5f + turn));
    }

    /// <summary>Emits this many particles now, in addition to those of <see cref="ParticleSettings.Rate"/>.</summary>
    public void Emit(int count)
    {
        // Whatever exceeds the limit is dropped. The result is negative when the limit was lowered
        // below the living count.
        count = Math.Min(count, _settings.Limit - _count);
        if (count <= 0)
            return;
        // Doubling keeps copying rare. From 16 entries with 18 needed it grows to 32, or to 20 if
        // that is the limit.
        if (_count + count > _particles.Length)
            Array.Resize(ref _particles, Math.Min(Math.Max(_count + count, _particles.Length * 2), _settings.Limit));
        for (int i = 0; i < count; i++)
        {
            ref Particle particle = ref _particles[_count];
            Begin(ref particle);
            // Must come before the count is raised, because a count of zero tells Enclose to start
            // a new box.
            Enclose(particle);
            _count++;
        }
    }

    private void Empty()
    {
        _count = 0;
        _boxVersion++;
    }

    /// <summary>Extends the bounds by a new particle, because it can be drawn before its first move.</summary>
    private void Enclose(in Particle particle)
    {
        _box = _count == 0 ? new Bounds(particle.Place, Vector3.Zero) : _box.With(particle.Place);
        _largest = _count == 0 ? particle.Size : MathF.Max(_largest, particle.Size);
        _boxVersion++;
    }

    private void Begin(ref Particle particle)
    {
        var (place, way) = ParticleStart.Choose(_settings);
        // Converted once at birth, so later movements of the object don't carry these particles
        // along.
        if (!_settings.MovesWithObject)
        {
            place = Transform.TransformPoint(place);
            way = Transform.TransformDirection(way * Scale);
        }

        float color = ParticleStart.Chance;
        // Overwrites whatever a dead particle left in the slot; Age isn't named and so starts at
        // 0. The minimum life keeps Age / Life defined.
        particle = new Particle
        {
            Place = place,
            Way = way * _settings.Speed.At(ParticleStart.Chance),
            Life = MathF.Max(_settings.Lifetime.At(ParticleStart.Chance), 0.01f),
            Size = _settings.Size.At(ParticleStart.Chance),
            Rotation = Angles.ToRadians(_settings.Rotation.At(ParticleStart.Chance)),
            Spin = Angles.ToRadians(_settings.Spin.At(ParticleStart.Chance)),
            Chance = ParticleStart.Chance,
            Color = (Color32)Color.Lerp(_settings.ColorA, _settings.ColorB, color)
        };
    }
}
