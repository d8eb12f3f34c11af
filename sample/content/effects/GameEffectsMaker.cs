/*
 * Builds the game's effects as templates, one bundle for each. Make first registers the shaders,
 * then puts the common textures and meshes into a shared bundle, and finally passes a new FxDraft
 * to one method per look. Those methods add forms, particles and the components that control them.
 * Particle settings start from Once, for a single burst, or Rising, for a steady stream, and are
 * then adjusted. Methods that take a colour serve several effects.
 */
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Tools.Builder;
using Zk.Trail;

namespace Sample.Content.Effects;

/// <summary>Creates the effects for fights, marks on the ground and the interface.</summary>
public sealed partial class GameEffectsMaker : IContentMaker
{
    private static readonly Color s_gold = new(1, 0.8f, 0.35f), s_ember = new(1, 0.36f, 0.08f), s_sky = new(0.35f, 0.7f, 1), s_jade = new(0.35f, 1, 0.6f);
    /// <summary>
    /// Visible from the first moment, for bursts that must show at once.
    /// </summary>
    private static readonly Color[] s_fadesOut = [Color.White, Color.White, Color.White.WithAlpha(0)];
    /// <summary>
    /// Starts and ends transparent, so that particles in a steady stream neither pop up nor vanish
    /// suddenly.
    /// </summary>
    private static readonly Color[] s_comesAndGoes = [Color.White.WithAlpha(0), Color.White, Color.White.WithAlpha(0)];

    /// <summary>
    /// Drawn once when the maker is created and then used by many effects.
    /// </summary>
    private readonly Texture2D _glow = FxPictures.Glow(), _star = FxPictures.Star(), _disc = FxPictures.Disc();
    private readonly Texture2D _rim = FxPictures.Rim(), _lane = FxPictures.Lane(), _fade = FxPictures.Fade(), _ribbon = FxPictures.Ribbon();

    /// <summary>Lies on the ground and contains a circle with a radius of 1.</summary>
    private readonly Mesh _ground = MeshShapes.Plane(2, 2);

    /// <summary>
    /// An open tube with a radius of 0.7 that rises from 0 to 3. Its foot is at the origin, so
    /// scaling its height keeps it on the ground.
    /// </summary>
    private readonly Mesh _pillar = MeshShapes.Lathe(20, 2, static t => new Vector2(0.7f, t * 3), "pillar");

    /// <summary>
    /// The shaders come first because the effects below create materials that use them. A shader
    /// that can already be found isn't added again.
    /// </summary>
    public void Make(PackageDraft package)
    {
        // The shaders of the content aren't loaded while it is being built, so they are added here. The materials only store the shaders' names.
        foreach (var (shader, file) in (ReadOnlySpan<(string, string)>)[(ClipShader, "effect_clip"), (LaneShader, "effect_lane")])
            if (Shader.Find(shader) == null)
                Shader.Add(File.ReadAllText(Path.Combine(package.ContentFolder, "shader", $"{file}.shader")));

        // Without this common bundle, the textures and meshes would have no bundle of their own,
        // as the drafts don't keep them.
        var shared = package.Bundle("prefab/fx/common/game.bundle");
        foreach (var asset in (Asset[])[_glow, _star, _disc, _rim, _lane, _fade, _ribbon, _ground, _pillar])
            shared.Add(asset);

        Slash(new FxDraft(package, "fx_slash", 0.6f));
        Hit(new FxDraft(package, "fx_hit", 0.5f));
        RingOfFire(new FxDraft(package, "fx_ring", 1.5f));
        Aura(new FxDraft(package, "fx_aura", 3), s_jade);
        Aura(new FxDraft(package, "fx_aura_foe", 3), s_danger);
        Orb(new FxDraft(package, "fx_orb", 3));
        LevelUp(new FxDraft(package, "fx_levelup", 2));
        Circle(new FxDraft(package, "fx_circle", 2));
        Lane(new FxDraft(package, "fx_lane", 2));
        AimMarks(package, "aim", s_sky);
        AimMarks(package, "cancel", s_danger);
        CentredLane(new FxDraft(package, "fx_lane_centred", 2));
        Beam(new FxDraft(package, "fx_beam", 3), s_sky);
        Beam(new FxDraft(package, "fx_beam_fire", 3), s_ember);
        Dizzy(new FxDraft(package, "fx_dizzy", 3));
        Bonds(new FxDraft(package, "fx_bonds", 3));
        Frost(new FxDraft(package, "fx_frost", 3));
        Drop(new FxDraft(package, "fx_drop", 3));
        Teleport(new FxDraft(package, "fx_teleport", 3));
        Trail(new FxDraft(package, "fx_trail", 3));
        Dust(new FxDraft(package, "fx_step_dust", 1));
        Puff(new FxDraft(package, "fx_puff", 1));
        Splash(new FxDraft(package, "fx_step_splash", 1));
        Plunge(new FxDraft(package, "fx_plunge", 1));
        Wake(new FxDraft(package, "fx_swim", 1));
        OnScreen(new FxDraft(package, "ui_click", 0.5f), size: 90, s_gold);
        OnScreen(new FxDraft(package, "ui_burst", 1), size: 320, s_gold);
        OnScreen(new FxDraft(package, "ui_shock", 0.7f), size: 900, s_ember);
    }

    /// <summary>
    /// An invisible arm swings round at chest height, and the trail draws the area between two
    /// points on it.
    /// </summary>
    private void Slash(FxDraft fx)
    {
        var arm = fx.Part("arm", new Vector3(0, 1.1f, 0));
        arm.Transform.LocalEulerAngles = new Vector3(0, -110, 0);
        // The end value is added to the start: from -110 the arm turns by 220 to 110 degrees. As
        // an absolute angle, 220 would give a different swing.
        FxDraft.Tween(arm, TweenKind.LocalRotate, new Vector3(0, 220, 0), 0.3f, Ease.OutSine).IsRelative = true;

        var trail = arm.AddComponent<ZkTrail>();
        // Both points are children of the arm, so they turn with it. They are about one unit
        // apart, which is the width of the ribbon.
        trail.PointStart = fx.Part("hilt", new Vector3(0, 0, 0.7f), arm.Transform).Transform;
        trail.PointEnd = fx.Part("tip", new Vector3(0, 0.2f, 1.7f), arm.Transform).Transform;
        trail.m_Duration = 0.3f;
        trail.m_Material = fx.Paint("ribbon", _ribbon, new Color(0.7f, 0.9f, 1));
    }

    /// <summary>
    /// The flash remains at low quality; only the sparks are marked as detail.
    /// </summary>
    private void Hit(FxDraft fx)
    {
        fx.Particles("flash", _star, Once(1, seconds: 0.25f, size: 1.6f, s_gold));
        var sparks = Once(18, seconds: 0.45f, size: 0.12f, s_gold);
        sparks.Speed = new(3, 6);
        // Drag slows the sparks soon after their fast start, so they stay near the hit.
        sparks.Drag = 3;
        sparks.Gravity = 0.5f;
        sparks.Facing = ParticleFacing.Stretched;
        fx.AsDetail(fx.Particles("sparks", _glow, sparks));
    }

    private void RingOfFire(FxDraft fx)
    {
        // One flat particle forms the wave. It grows quickly from 0.6 to 4.8 in the first 0.3
        // seconds, then slowly to 6.
        var wave = Once(1, seconds: 1, size: 6, s_ember);
        (wave.Facing, wave.SizeOverLife) = (ParticleFacing.Ground, Curve.Through((0, 0.1f), (0.3f, 0.8f), (1, 1)));
        var flames = Rising(rate: 110, radius: 1.8f, size: 0.8f, s_ember);
        flames.Loops = false;
        // The last flames appear after 0.8 seconds and live for 0.7, so they end with the effect
        // at 1.5.
        flames.Duration = 0.8f;
        flames.Lifetime = 0.7f;
        flames.Speed = new(1.5f, 3);
        flames.ColorB = new Color(1, 0.6f, 0.15f);
        // Both systems are listed, so that the component can treat wave and flames alike.
        fx.Root.AddComponent<FxDynamicSimulationSpeed>().m_ParticleSystemList = [fx.Particles("wave", _rim, wave, 0.06f), fx.Particles("flames", _glow, flames)];
    }

    /// <summary>
    /// Used for both friend and foe, which differ only in colour. The rim has a radius of 0.8, and
    /// the low wall of light, 0.36 high with a radius of about 0.76, stands just inside it.
    /// </summary>
    private void Aura(FxDraft fx, Color color)
    {
        fx.Form(_ground, fx.Paint("rim", _rim, color, BlendMode.Alpha), new Vector3(0, 0.04f, 0)).Transform.LocalScale = new Vector3(0.8f);

        // High enough to be visible above the grass.
        fx.Form(_pillar, fx.Paint("light", _fade, color, BlendMode.Alpha), Vector3.Zero).Transform.LocalScale = new Vector3(1.08f, 0.12f, 1.08f);
        var motes = fx.Particles("motes", _star, Rising(rate: 12, radius: 0.7f, size: 0.35f, color));
        // This component sits on the object of the particles themselves, while the one for the
        // speed sits on the root.
        motes.Owner.AddComponent<FxVisable>().m_ParticleSystem = motes;
        fx.Root.AddComponent<FxParticleSystemSpeed>().m_ParticleSystemList = [motes];
        fx.AsDetail(motes);
    }

    private void Orb(FxDraft fx)
    {
        // About five glows lie on top of each other: ten a second, each living for half a second.
        // They have no speed and move with the object, so they stay together as one ball.
        var core = Rising(rate: 10, radius: 0.02f, size: 0.7f, s_sky);
        core.Speed = 0;
        core.Lifetime = 0.5f;
        core.MovesWithObject = true;
        // Shows the first glow at once instead of waiting for the rate to produce it.
        core.Burst = 1;
        fx.Particles("core", _glow, core);

        var tail = fx.Part("tail").AddComponent<TrailRenderer>();
        tail.SharedMaterial = fx.Paint("tail", _disc, s_sky);
        (tail.Time, tail.StartWidth, tail.EndWidth) = (0.4f, 0.25f, 0);
        tail.Owner.AddComponent<TrailEnable>().m_TrailRender = tail;
    }

    /// <summary>
    /// The pillar shoots up through an animation, while stars rise around it for one second.
    /// </summary>
    private void LevelUp(FxDraft fx)
    {
        var rise = fx.Keep(new AnimationClip("rise"));
        // The empty path means the object that has the Animator. With a mesh 3 high, the pillar
        // grows from 0.06 to 3 in 0.4 seconds and then slowly to 3.9.
        rise.SetCurve("", "localScale.y", Curve.Through((0, 0.02f), (0.4f, 1), (1.5f, 1.3f)));
        var controller = new AnimationController("pillar");
        controller.AddLayer("base").AddState("rise", rise);

        var pillar = fx.Form(_pillar, fx.Paint("light", _fade, s_gold.WithAlpha(0.6f)), Vector3.Zero).Owner;
        // The same height as the first key of the curve, so the pillar doesn't jump when the
        // animation starts.
        pillar.Transform.LocalScale = new Vector3(1, 0.02f, 1);
        var animator = pillar.AddComponent<Animator>();
        // The clip and the controller are made for this effect, so both have to be kept in its
        // bundle.
        animator.Controller = fx.Keep(controller);
        var delay = pillar.AddComponent<FxDelayTools>();
        (delay.mAnimator, delay.m_DelayTime, delay.m_Duration) = (animator, 0.2f, 1.4f);
        fx.Root.AddComponent<FxDynamicAnimatorSpeed>().m_AnimatorList = [animator];

        var stars = Rising(rate: 30, radius: 0.8f, size: 0.4f, s_gold);
        (stars.Loops, stars.Duration, stars.Speed) = (false, 1, new(2, 3.5f));
        fx.Particles("stars", _star, stars);
    }

    /// <summary>
    /// The duration of the effect is also the lifetime of the particles, so ring and stars end
    /// together with it.
    /// </summary>
    private void OnScreen(FxDraft fx, float size, Color color)
    {
        var ring = Once(1, fx.Setting.duration, size, color);
        (ring.SizeOverLife, ring.MovesWithObject) = (Curve.Through((0, 0.2f), (0.35f, 0.8f), (1, 1)), true);
        fx.Particles("ring", _rim, ring);
        // Size and speed of the stars follow the size of the ring, so the burst keeps its
        // proportions: for 90 they are 16.2 large and start at 90 to 180.
        var stars = Once(14, fx.Setting.duration, size * 0.18f, color);
        (stars.Speed, stars.Drag, stars.MovesWithObject) = (new(size, size * 2), 3, true);
        fx.Particles("stars", _star, stars);
    }

    /// <summary>
    /// Emits the whole count at the start and nothing afterwards, from almost a single point. The
    /// particles stand still unless the caller sets a speed.
    /// </summary>
    private static ParticleSettings Once(int count, float seconds, float size, Color color) => new()
    {
        Loops = false, Duration = seconds, Rate = 0, Burst = count, Lifetime = seconds, Speed = 0, Size = size,
        Shape = ParticleShape.Sphere, ShapeSize = new(0.01f), ColorA = color, ColorB = color, ColorsOverLife = s_fadesOut,
    };

    /// <summary>
    /// Emits without end, straight up from a circle of the given radius. The number of visible
    /// particles is about the rate times the lifetime, so a rate of 12 shows about 14. Sizes vary
    /// from half to all of the given one, and colours from the given one to halfway to white.
    /// </summary>
    private static ParticleSettings Rising(float rate, float radius, float size, Color color) => new()
    {
        Rate = rate, Lifetime = 1.2f, Speed = new(0.6f, 1.4f), Size = new(size * 0.5f, size), Shape = ParticleShape.Cone, ShapeSize = new(radius), Angle = 0,
        ColorA = color, ColorB = Color.Lerp(color, Color.White, 0.5f), ColorsOverLife = s_comesAndGoes,
    };
}
