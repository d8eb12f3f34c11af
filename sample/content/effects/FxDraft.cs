/*
 * Holds one effect while it is being built: a template object with an FxSetting, and the bundle
 * that stores both. The constructor adds the still empty root to the bundle, and the effect
 * methods then hang their parts below it. Particles and Form combine Part with a material; Paint
 * passes new materials to Keep, so they land in the same bundle.
 */
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Rendering;
using Tools.Builder;

namespace Sample.Content.Effects;

/// <summary>Helps to create an effect and puts it into its bundle.</summary>
internal sealed class FxDraft
{
    /// <summary>
    /// All bits except the lowest two, which is -4 as an int.
    /// </summary>
    private const int FromLevelTwo = ~0b11;

    private readonly BundleWriter _bundle;

    /// <summary>
    /// The name also determines the path of the bundle, so it must be unique within the package.
    /// </summary>
    public FxDraft(PackageDraft package, string name, float seconds)
    {
        Root = SceneObject.NewTemplate(name);
        Setting = Root.AddComponent<FxSetting>();
        Setting.duration = seconds;
        _bundle = package.Bundle($"prefab/fx/{name}.bundle");
        _bundle.Add(Root);
    }

    public SceneObject Root { get; }

    public FxSetting Setting { get; }

    /// <summary>
    /// Without a parent the part goes directly below the root. The place is relative to the parent.
    /// </summary>
    public SceneObject Part(string name, Vector3 place = default, Transform? parent = null)
    {
        var part = new SceneObject(name, parent ?? Root.Transform);
        part.Transform.LocalPosition = place;
        return part;
    }

    /// <summary>
    /// For assets that belong to this effect alone. Textures and meshes used by several effects go
    /// into the shared bundle instead.
    /// </summary>
    public T Keep<T>(T asset) where T : Asset
    {
        _bundle.Add(asset);
        return asset;
    }

    /// <summary>
    /// The material is already kept here, so callers needn't do it again.
    /// </summary>
    public Material Paint(string name, Texture2D picture, Color color, BlendMode blend = BlendMode.Add, string shader = "Effects/Particle")
    {
        var material = new Material(shader) { Name = name, MainTexture = picture, Color = color };
        material.SetFloat("_Blend", (float)blend);
        return Keep(material);
    }

    public ParticleSystem Particles(string name, Texture2D picture, ParticleSettings settings, float height = 0, BlendMode blend = BlendMode.Add)
    {
        var particles = Part(name, new Vector3(0, height, 0)).AddComponent<ParticleSystem>();
        // The material stays white because the colours come from the settings.
        particles.SharedMaterial = Paint(name, picture, Color.White, blend);
        particles.Settings = settings;
        return particles;
    }

    /// <summary>
    /// The new object takes its name from the material.
    /// </summary>
    public MeshRenderer Form(Mesh mesh, Material material, Vector3 place)
    {
        var renderer = Part(material.Name, place).AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.SharedMaterial = material;
        renderer.Shadows = ShadowCasting.Off;
        return renderer;
    }

    /// <summary>Leaves this part out at low quality and for other players.</summary>
    public void AsDetail(Component part) => Setting.m_FxResSetList.Add(new FxSetting.FxResSet { fxlevel = FromLevelTwo, partObject = part.Owner });

    /// <summary>
    /// The tween starts by itself. It is returned so that the caller can change it further, as
    /// Slash does with IsRelative.
    /// </summary>
    public static TweenAnimation Tween(SceneObject part, TweenKind kind, Vector3 end, float seconds, int ease = Ease.Linear)
    {
        var tween = part.AddComponent<TweenAnimation>();
        (tween.Kind, tween.EndValue, tween.Duration, tween.Ease, tween.PlaysOnStart) = (kind, end, seconds, ease, true);
        return tween;
    }
}
