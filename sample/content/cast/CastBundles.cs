using Client.Resource;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Rendering;
using Sample.Characters;
using Tools.Builder;

namespace Sample.Content.Cast;

/// <summary>Puts models and animations into the bundles in which the client looks for them. All models use a common bundle of materials.</summary>
public sealed class CastBundles
{
    private readonly PackageDraft _package;

    public CastBundles(PackageDraft package, string materialsName)
    {
        _package = package;
        Materials.AddTo(BundleOf(ResourceConst.ResourceMat, materialsName));
    }

    public CastMaterials Materials { get; } = new();

    /// <summary>Creates a new template with its own bundle.</summary>
    public SceneObject Template(string folder, string name)
    {
        var template = SceneObject.NewTemplate(name);
        BundleOf(folder, name).Add(template);
        return template;
    }

    /// <summary>Adds a part of a player's body. It is a skinned mesh that finds its bones by name when it is attached.</summary>
    public SkinnedRenderer AddPart(Mesh mesh)
    {
        var skin = Template(ResourceConst.ResourceCharacterMesh, mesh.Name).AddComponent<SkinnedRenderer>();
        skin.Mesh = mesh;
        skin.SharedMaterials = Materials.For(mesh);
        ModelComponents.NameBones(skin);
        return skin;
    }

    public SceneObject AddCreature(Creature creature)
    {
        var model = Template(ResourceConst.ResourceSimpleCharacter, creature.Name);
        creature.Rig.AddTo(model.Transform, creature.Stature);
        foreach (var mesh in creature.Meshes)
            Figure.AddSkin(model, mesh, Materials, far: mesh == creature.Meshes[0] ? creature.Far : null);
        model.AddComponent<Animator>();
        ModelComponents.AddSlots(model, creature.Height);
        return model;
    }

    /// <summary>Adds a model without bones, such as dropped loot or a weapon.</summary>
    public MeshRenderer AddItem(string name, Action<Form> shape)
    {
        var form = new Form(new Rig());
        shape(form);
        var renderer = new SceneObject("mesh", Template(ResourceConst.ResourceItemPrefab, name).Transform).AddComponent<MeshRenderer>();
        renderer.Mesh = form.ToRigidMesh(name);
        renderer.SharedMaterial = Materials.Plain;
        return renderer;
    }

    /// <summary>Adds an animation to an item, so that skills can play it.</summary>
    public void AddItemClip(MeshRenderer item, AnimationClip clip)
    {
        var controller = new AnimationController(clip.Name);
        var layer = controller.AddLayer("base");
        layer.AddState("stand");
        layer.AddState(clip.Name, clip);

        SceneObject template = item.Transform.Parent!.Owner;
        template.AddComponent<Animator>().Controller = controller;
        BundleWriter bundle = BundleOf(ResourceConst.ResourceItemPrefab, template.Name);
        bundle.Add(clip);
        bundle.Add(controller);
    }

    public void AddClips(string folder, Rig rig, IEnumerable<Move> moves)
    {
        foreach (var move in moves)
            BundleOf(ResourceConst.ResourceCharacterAnim, $"{folder}/{move.Name}").Add(move.ToClip(rig));
    }

    private BundleWriter BundleOf(string folder, string name) => _package.Bundle(folder + name + ResourceConst.BundleExtensions);
}
