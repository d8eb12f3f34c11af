/*
 * Makes players from separate pieces that share the bones of one human rig. Make first adds the
 * common animations, then a skeleton with body, hair and head parts for each gender, and finally
 * gear. AddPart shapes a form on the rig and hands the mesh to CastBundles, which records its bone
 * names, so that the part can be attached to a skeleton later.
 */
using Client.Resource;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Sample.Characters;
using Tools.Builder;

namespace Sample.Content.Cast;

/// <summary>Creates the parts of players: a skeleton for each gender, bodies, hair, heads and weapons, and the animations of all people.</summary>
public sealed class PlayersMaker : IContentMaker
{
    /// <summary>
    /// Height at stature 1. The slots of a skeleton use it multiplied by the stature.
    /// </summary>
    private const float Height = 1.8f;

    public string OwnFolder => "cast";

    public IEnumerable<string> Sources => ["../characters/forms", "../characters/moves", "../characters/people", "../characters/gear"];

    public void Make(PackageDraft package)
    {
        var bundles = new CastBundles(package, "players");
        bundles.AddClips(HumanMoves.Folder, HumanRig.Rig, HumanMoves.All);
        AddGender(bundles, "female", PlayerLooks.Women, stature: 1);
        AddGender(bundles, "male", PlayerLooks.Men, stature: Figure.MansStature);
        // Replaces the materials that the bundles chose for the mesh.
        AddPart(bundles, "sword", form => Weapons.InHand(form, Weapons.Sword)).SharedMaterial = bundles.Materials.Weapon;
        AddFan(bundles);
        AddPart(bundles, "mecha_shoulder", Mecha.Shoulders);
        AddPart(bundles, "mecha_heart", Mecha.Heart);
        AddPart(bundles, "mecha_leg", Mecha.Legs);
    }

    private static void AddFan(CastBundles bundles)
    {
        var fan = bundles.AddItem("fan", Weapons.Fan);
        fan.SharedMaterial = bundles.Materials.Weapon;

        var whirl = new AnimationClip("whirl");
        // The curves address the child object that holds the mesh, because AddItemClip puts the
        // animator on its parent. The fan makes two full turns in 0.5 seconds.
        whirl.SetCurve(fan.Owner.Name, "localEulerAngles.x", Curve.Through((0, 0), (0.5f, 720)));
        // The fan grows evenly to 1.8 times its size at half time and shrinks back, so the clip
        // ends as it began.
        foreach (char axis in "xyz")
            whirl.SetCurve(fan.Owner.Name, $"localScale.{axis}", Curve.Through((0, 1), (0.25f, 1.8f), (0.5f, 1)));
        bundles.AddItemClip(fan, whirl);
    }

    private static void AddGender(CastBundles bundles, string gender, FigureLook[] looks, float stature)
    {
        var skeleton = bundles.Template(ResourceConst.ResourceCharacterBone, gender + "_characterbase");
        // The bones must exist before the next steps. AddSlots looks for them by name and would
        // otherwise create empty objects in their place.
        HumanRig.Rig.AddTo(skeleton.Transform, new(stature));
        Figure.AddSwing(skeleton.Transform);
        skeleton.AddComponent<Animator>();
        ModelComponents.AddSlots(skeleton, Height * stature);
        ModelComponents.AddBuild(skeleton);

        for (int i = 0; i < looks.Length; i++)
        {
            // Numbers start at 1, so the first look gives female_body1, and its coarse version
            // female_body1_low. Looks from HeadCount onwards get a body and hair but no head.
            AddParts(bundles, looks[i], kind => $"{gender}_{kind}{i + 1}", hasHead: i < PlayerLooks.HeadCount);
            AddParts(bundles, looks[i] with { IsCoarse = true }, kind => $"{gender}_{kind}{i + 1}_low", hasHead: i < PlayerLooks.HeadCount);
        }
    }

    private static void AddParts(CastBundles bundles, FigureLook look, Func<string, string> nameOf, bool hasHead)
    {
        AddPart(bundles, nameOf("body"), form => new Tailor(form, look).Add(), look.IsCoarse);
        AddPart(bundles, nameOf("hair"), form => new Hairdo(form, look).Add(), look.IsCoarse);
        if (hasHead)
            bundles.AddPart(Face.MeshOf(look with { Hair = PlayerLooks.Eyebrows }, nameOf("head")));
    }

    private static SkinnedRenderer AddPart(CastBundles bundles, string name, Action<Form> shape, bool isCoarse = false)
    {
        // Each part gets a new form, so that its mesh contains nothing of the others.
        var form = new Form(HumanRig.Rig, isCoarse);
        shape(form);
        return bundles.AddPart(form.ToMesh(name));
    }
}
