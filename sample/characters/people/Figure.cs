using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>Creates a complete person directly, for scenes and benchmarks that run without the client and its bundles.</summary>
public static class Figure
{
    public const float MansStature = 1.05f;

    private static readonly Dictionary<FigureLook, (Mesh Body, Mesh Head)> s_meshes = [];
    private static CastMaterials? s_materials;
    private static AnimationController? s_controller;

    private static CastMaterials Materials => s_materials is { Plain.IsDestroyed: false } ? s_materials : s_materials = new CastMaterials();

    private static AnimationController Controller => s_controller.IsAlive() ? s_controller : s_controller = MakeController();

    /// <summary>
    /// Creates a person that faces +Z. The animator has the states "Stand", "Walk", "Run", "Jump", "Talk" and "Bow", and "Hit" on a second layer.
    /// </summary>
    /// <param name="swings">Whether hair and sash swing. Crowds don't need it.</param>
    public static SceneObject Make(string name, FigureLook look, bool swings = true)
    {
        if (!s_meshes.TryGetValue(look, out var meshes) || meshes.Body.IsDestroyed)
            s_meshes[look] = meshes = (BodyOf(look), Face.MeshOf(look, "head"));

        var figure = new SceneObject(name);
        HumanRig.Rig.AddTo(figure.Transform, new(look.IsMan ? MansStature : 1));
        AddSkin(figure, meshes.Body, Materials);
        AddSkin(figure, meshes.Head, Materials);
        figure.AddComponent<Animator>().Controller = Controller;
        if (swings)
            AddSwing(figure.Transform);
        return figure;
    }

    /// <summary>Returns clothes and hair as a single mesh.</summary>
    public static Mesh BodyOf(FigureLook look, Action<Form>? more = null, string name = "body", string[]? bones = null)
    {
        var form = new Form(HumanRig.Rig, look.IsCoarse, bones);
        new Tailor(form, look).Add();
        new Hairdo(form, look).Add();
        more?.Invoke(form);
        return form.ToMesh(name);
    }

    /// <summary>Shows a mesh on the bones of a model. The mesh becomes a child object with the same name.</summary>
    public static void AddSkin(SceneObject model, Mesh mesh, CastMaterials materials, Mesh? far = null)
    {
        var skin = new SceneObject(mesh.Name, model.Transform).AddComponent<SkinnedRenderer>();
        (skin.Mesh, skin.FarMesh) = (mesh, far);
        skin.SharedMaterials = materials.For(mesh);
        skin.BindBones(model.Transform.FindDescendant(Rig.Root)!);
    }

    /// <summary>Makes the hair swing with a spring and the sash like cloth. Both can't go through the back.</summary>
    public static void AddSwing(Transform figure)
    {
        var back = figure.FindDescendant(HumanRig.Spine)!.Owner.AddComponent<StrandCollider>();
        (back.Radius, back.Height, back.Center) = (0.12f, 0.7f, new(0, 0.08f, 0));
        var skirt = figure.FindDescendant(HumanRig.Pelvis)!.Owner.AddComponent<StrandCollider>();
        (skirt.Radius, skirt.Height, skirt.Center) = (0.2f, 0.6f, new(0, -0.25f, 0));

        var hair = figure.FindDescendant("hair0")!.Owner.AddComponent<SpringBone>();
        (hair.Group, hair.Inertia, hair.Colliders) = (1, 0.4f, [back]);
        var sash = skirt.Owner.AddComponent<Cloth>();
        (sash.Inertia, sash.Colliders) = (0.4f, [skirt]);
        sash.Strips = [.. Form.Sides.Select(side => figure.FindDescendant(HumanRig.SashOf(side) + 0)!)];
    }

    private static AnimationController MakeController()
    {
        var moves = HumanMoves.All.ToDictionary(move => move.Name);
        var controller = new AnimationController("figure");
        var body = controller.AddLayer("Body");
        foreach (var (state, move) in new[] { ("Stand", "stand"), ("Walk", "walk"), ("Run", "run"), ("Jump", "jump_up"), ("Talk", "talk"), ("Bow", "bow") })
            body.AddState(state, moves[move].ToClip(HumanRig.Rig));

        var upper = controller.AddLayer("Upper", weight: 0);
        upper.AddState("Empty");
        upper.AddState("Hit", moves["hit"].ToClip(HumanRig.Rig));
        return controller;
    }
}
