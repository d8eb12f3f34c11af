/*
 * Loads models, parts and clips from bundles and hands out copies, so that callers may change or
 * destroy what they get. Every load goes through Open, which keeps each bundle for as long as this
 * object lives. Pose and Hang return the model they were given, so calls can be nested: build,
 * pose, then hang on a bone.
 */
using Client.Resource;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Rendering;

namespace Watched;

/// <summary>Takes the sample's models out of their bundles and poses them, without the client.</summary>
public sealed class CastModels
{
    /// <summary>
    /// Keyed by the full path with folder and extension, so equal names in different folders stay
    /// apart.
    /// </summary>
    private readonly Dictionary<string, Bundle> _bundles = [];

    public SceneObject Model(string name) => Copy(ResourceConst.ResourceSimpleCharacter, name);

    public SceneObject Item(string name) => Copy(ResourceConst.ResourceItemPrefab, name);

    /// <summary>A player with the parts of these names; "body1" stands for that of the gender.</summary>
    public SceneObject Player(string gender, params string[] parts)
    {
        var player = Copy(ResourceConst.ResourceCharacterBone, gender + "_characterbase");
        foreach (string name in parts)
        {
            // A digit in the name marks a part made for each gender: "body1" becomes
            // "female_body1", while "sword" or "mecha_leg" is taken as it is.
            var part = Copy(ResourceConst.ResourceCharacterMesh, name.Any(char.IsDigit) ? $"{gender}_{name}" : name);
            // Each head gets the same name, "head2_low" too, so that callers can find it without
            // knowing its number.
            part.Name = name.StartsWith("head") ? "head" : name;
            part.Transform.SetParent(player.Transform, keepWorldPlace: false);
            // The base's first child carries the bones. Bound to them, the part moves with the
            // player's pose.
            part.GetComponent<SkinnedRenderer>()!.BindBones(player.Transform.GetChild(0));
        }
        return player;
    }

    /// <summary>Holds a model at a moment of a clip, from 0 to 1.</summary>
    public SceneObject Pose(SceneObject model, string clip, float moment = 0)
    {
        var controller = new AnimationController(clip);
        controller.AddLayer("Base").AddState(clip, Open(ResourceConst.ResourceCharacterAnim, clip).Load<AnimationClip>());
        // Speed 0 holds the clip at the moment that Play sets.
        var animator = model.GetComponent<Animator>()!;
        (animator.Controller, animator.Speed) = (controller, 0);
        animator.Play(clip, 0, moment);
        return model;
    }

    public static SceneObject Hang(SceneObject model, SceneObject carrier, string bone)
    {
        // The model drops its world place and takes its local one relative to the bone.
        model.Transform.SetParent(carrier.Transform.FindDescendant(bone), keepWorldPlace: false);
        return model;
    }

    /// <summary>
    /// Three indices make a triangle. Only skinned renderers count.
    /// </summary>
    public static int TrianglesOf(SceneObject model) => model.GetComponentsInChildren<SkinnedRenderer>().Sum(skin => skin.Mesh!.IndexCount / 3);

    private SceneObject Copy(string folder, string name) => Open(folder, name).Load<SceneObject>()!.Copy();

    private Bundle Open(string folder, string name)
    {
        string path = folder + name + ResourceConst.BundleExtensions;
        return _bundles.TryGetValue(path, out var bundle) ? bundle : _bundles[path] = SampleContent.Open(path);
    }
}
