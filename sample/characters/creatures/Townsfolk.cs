/*
 * Builds the models of the townspeople from a FigureLook and an optional method that adds
 * headgear, a beard or a weapon. Person turns these into a detailed body, a face and a coarse body
 * for the distance, all on HumanRig.Rig. The Add methods work in the coordinates of the unscaled
 * figure; size comes only from Stature, so a hat fits the child as well as the guard.
 */
using System.Numerics;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>The models of people who aren't players. They use the players' skeleton and animations.</summary>
public static class Townsfolk
{
    private const int Straw = 0xC8A25C, Snow = 0xD8D8DC, Ivory = 0xEADCB8;

    /// <summary>
    /// Each read builds all the meshes again, so a caller should keep the result. The ogre replaces
    /// the even Stature from Person with a broader one but keeps 1.9 upwards, so the Height
    /// calculated there still fits.
    /// </summary>
    public static IEnumerable<Creature> All =>
    [
        Person("elder", 0.96f, new() { IsMan = true, Outfit = Outfit.Gown, HairCut = HairCut.Buns, IsKeen = true, Hair = Snow, Coat = 0x7C6450,
            Sash = 0x485C48 }, AddBeard),
        Person("tea_seller", 1, new() { Outfit = Outfit.Gown, HairCut = HairCut.Loose, HasHat = true, Hair = 0x5C3A2C, Coat = 0xD09848,
            Sash = 0x4C8458 }, AddStrawHat),
        Person("guard", 1.1f, new() { IsMan = true, Outfit = Outfit.Armour, HairCut = HairCut.Buns, Iris = Iris.Slate, Coat = 0x34405C, Sash = 0x386C9C },
            AddHelmet),
        Person("child", 0.7f, new() { HairCut = HairCut.Buns, Hair = 0x302830, Coat = 0xD85848, Sash = 0xE0B048 }),
        Person("boy", 0.72f, new() { IsMan = true, Iris = Iris.Slate, Hair = 0x6C4430, Coat = 0x4C8C60, Sash = 0xE6DECE }),
        Person("peddler", 1.02f, new() { IsMan = true, HairCut = HairCut.Buns, HasHat = true, Complexion = 0xDCA880, Coat = 0x7C5C8C,
            Sash = 0xE0B048 }, AddStrawHat),
        Person("grandfather", 0.94f, new() { IsMan = true, Outfit = Outfit.Gown, HairCut = HairCut.Loose, Hair = Snow, Coat = 0x4C6488, Sash = 0x9C4438 },
            AddBeard),
        Person("companion", 1, new() { HairCut = HairCut.Loose, Iris = Iris.Slate, Hair = 0xB8B0CC, Coat = 0x7460B0, Sash = 0x383058 },
            form => Weapons.InHand(form, Weapons.Fan)),
        Person("bandit", 1.08f, new() { IsMan = true, IsKeen = true, Complexion = 0xD09C78, Hair = 0x702C24, Coat = 0x3C3844, Linen = 0x80746C,
            Sash = 0xA82C2C }, AddMask),
        Person("ogre", 1.9f, new()
        {
            IsMan = true, IsKeen = true, Outfit = Outfit.Armour, HairCut = HairCut.Loose, Iris = Iris.Fierce, Complexion = 0xB84840, Hair = 0xC8C4C8,
                Coat = 0x30283C, Sash = 0x54347C,
        }, AddHorns) with { Stature = new(2.5f, 1.9f, 2.3f) },
    ];

    /// <summary>
    /// The height follows from the stature, 1.82 * 0.7 = 1.274 for the child, while the meshes
    /// themselves aren't scaled here.
    /// </summary>
    private static Creature Person(string name, float stature, FigureLook look, Action<Form>? more = null)
    {
        // Passed to both calls of BodyOf, for the near and the far body, so more must be
        // repeatable and draw only on the form it gets. It starts with the head selected; without
        // more, nothing is added.
        void Equip(Form form) => more?.Invoke(form.On(HumanRig.Head));
        // The body has to exist before the far version, which takes over its BoneNames so that
        // both meshes use the same list of bones. It must also stay the first mesh below, because
        // Far stands in for that one.
        Mesh body = Figure.BodyOf(look, Equip);
        return new(name, HumanRig.Rig, 1.82f * stature, body, Face.MeshOf(look, "head"))
        {
            Stature = new(stature),
            Far = Figure.BodyOf(look with { IsCoarse = true }, Equip, "body far", body.BoneNames),
        };
    }

    /// <summary>
    /// The beard is always Snow, whatever the look says, so it suits people whose Hair is Snow too.
    /// </summary>
    private static void AddBeard(Form form)
    {
        form.Leaf(new(0, 1.315f, 0.14f), new(0, 1.22f, 0.19f), new(0, 1.02f, 0.15f), 0.058f, Vector3.UnitZ * 0.5f, Snow, root: 0.7f, sides: 6);
        foreach (int side in Form.Sides)
        {
            form.Leaf(new(0.004f * side, 1.36f, 0.182f), new(0.07f * side, 1.37f, 0.185f), new(0.085f * side, 1.24f, 0.16f), 0.016f, Vector3.UnitZ * 0.6f,
                Snow);
            form.Leaf(new(0.04f * side, 1.475f, 0.182f), new(0.13f * side, 1.51f, 0.17f), new(0.15f * side, 1.42f, 0.14f), 0.014f, Vector3.UnitZ * 0.6f, Snow);
        }
    }

    private static void AddStrawHat(Form form)
    {
        // Tilts the hat by about 11 degrees around a point inside the head: the brim rises in
        // front to about 1.64 and sinks at the back to about 1.48, which leaves the face visible.
        // Parts that should stay level belong above this line.
        form.Placing = Matrix4x4.CreateRotationX(-0.2f, new Vector3(0, 1.5f, 0));
        form.Lathe(24, [new(1.79f, 0, 0, Straw), new(1.71f, 0.16f, 0.16f, 0x4C8458), new(1.685f, 0.2f, 0.2f, Straw), new(1.56f, 0.42f, 0.42f)],
            pleats: 0.015f, lining: 0x94703C);
    }

    private static void AddHelmet(Form form)
    {
        // The profile is open at the bottom, so its inside can be seen and gets a lining. It is
        // slightly deeper than wide, like the rings of the mask.
        form.Lathe(12, [new(1.84f, 0, 0, 0x94A2B8), new(1.79f, 0.085f, 0.11f), new(1.7f, 0.19f, 0.2f), new(1.585f, 0.24f, 0.245f, 0xDCAE58),
            new(1.55f, 0.26f, 0.265f)], lining: 0x404858);
        form.Leaf(new(0, 1.82f, 0), new(0, 2.06f, -0.06f), new(0, 1.74f, -0.3f), 0.045f, Vector3.UnitX, 0xC83C34, root: 0.3f, steps: 6, sides: 5);
        Weapons.InHand(form, Weapons.Sword);
    }

    private static void AddMask(Form form)
    {
        // The growing Ahead moves the narrowing rings forwards: the front edge only goes from
        // 0.207 over 0.195 to 0.14, while the back edge comes forward from -0.183 to 0.06. The
        // cloth thus hangs in front of the face and ends in a point below the chin.
        form.Lathe(12, [new(1.385f, 0.19f, 0.195f, 0xA82C2C, 0.012f), new(1.31f, 0.15f, 0.16f, Ahead: 0.035f), new(1.2f, 0.02f, 0.04f, Ahead: 0.1f)]);
        Weapons.InHand(form, Weapons.Sword);
    }

    private static void AddHorns(Form form)
    {
        foreach (int side in Form.Sides)
        {
            form.Leaf(new(0.1f * side, 1.6f, 0.1f), new(0.26f * side, 1.7f, 0.16f), new(0.17f * side, 1.93f, 0.12f), 0.045f, Vector3.UnitZ, Ivory, root: 1.2f,
                steps: 5, sides: 6);
            // The second pair is small and starts at the height of the mouth, pointing upwards
            // from 1.325 to 1.385.
            form.Leaf(new(0.04f * side, 1.325f, 0.158f), new(0.055f * side, 1.34f, 0.19f), new(0.055f * side, 1.385f, 0.19f), 0.012f, Vector3.UnitZ, Ivory,
                root: 1, steps: 2);
        }
        Weapons.InHand(form, Weapons.Club);
    }
}
