/*
 * Puts a person together as a scene object: bones first, then a skinned body, an animator and, if
 * wanted, swinging hair and sash. The bones must come first, because the body is bound to them and
 * AddSwing finds them by name. Meshes are shared between figures of equal look, and all figures
 * share one material and one controller.
 */
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>Makes people for the sample game by code: skeleton, body, clothes and moves.</summary>
public static class Figure
{
    /// <summary>
    /// FigureLook is a record and compares by value, so two looks with the same settings find the
    /// same mesh.
    /// </summary>
    private static readonly Dictionary<FigureLook, Mesh> s_meshes = [];
    private static Material? s_material;

    /// <summary>A figure that stands at the origin and looks along +Z.</summary>
    /// <param name="swings">Whether hair and sash swing after the body; crowds do without.</param>
    public static SceneObject Make(string name, FigureLook look, bool swings = true)
    {
        var figure = new SceneObject(name);
        FigureBones.AddTo(figure.Transform);

        var body = new SceneObject("body", figure.Transform).AddComponent<SkinnedRenderer>();
        body.Mesh = MeshOf(look);
        body.SharedMaterial = Material;
        // Child 0 is the root bone only because the bones were added before the body.
        body.BindBones(figure.Transform.GetChild(0));

        figure.AddComponent<Animator>().Controller = FigureClips.Controller;
        if (swings)
            AddSwing(figure.Transform, look.HairCut != HairCut.Short);
        return figure;
    }

    private static Mesh MeshOf(FigureLook look)
    {
        // A destroyed mesh may still be in the table, so it is made anew and replaces the old
        // entry.
        if (!s_meshes.TryGetValue(look, out var mesh) || mesh.IsDestroyed)
            s_meshes[look] = mesh = FigureMesh.Make(look);
        return mesh;
    }

    private static Material Material
    {
        get
        {
            if (s_material.IsAlive())
                return s_material;
            s_material = new Material("World/Character") { Name = "figure" };
            return s_material;
        }
    }

    private static void AddSwing(Transform figure, bool hasLongHair)
    {
        var back = figure.FindDescendant("Bip001 Spine1")!.Owner.AddComponent<StrandCollider>();
        (back.Radius, back.Height, back.Center) = (0.115f, 0.42f, new(0, -0.02f, 0));
        // The sash collides with the back and both thighs, the hair with the back alone.
        var legs = new List<StrandCollider> { back };
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            var leg = figure.FindDescendant($"Bip001 {side} Thigh")!.Owner.AddComponent<StrandCollider>();
            (leg.Radius, leg.Height, leg.Center) = (0.125f, 0.5f, new(0, -0.16f, 0));
            legs.Add(leg);
        }

        if (hasLongHair)
            figure.FindDescendant("hair0")!.Owner.AddComponent<SpringBone>().Colliders.Add(back);
        // The cloth sits on the bone that carries both strips, and each strip is named by its
        // topmost bone.
        var sash = figure.FindDescendant("sash00")!.Parent!.Owner.AddComponent<Cloth>();
        sash.Colliders = legs;
        sash.Strips.Add(figure.FindDescendant("sash00")!);
        sash.Strips.Add(figure.FindDescendant("sash10")!);
    }
}
