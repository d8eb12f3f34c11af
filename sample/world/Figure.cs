/*
 * Models a clothed person as a skinned mesh and sets up the objects that carry it. MakeMesh lets
 * Body, Head, Arm and Leg add their shapes to one MeshBuilder, in the space of the person with the
 * feet at height 0, and then adds the bone names and bind poses. Make builds the matching tree of
 * bones for a finished mesh. BoneNames and s_skeleton are parallel tables that both sides share:
 * the index of a bone is its number in the weights, the bind poses and the array of transforms.
 * Weight, Color and Place of the builder stay set until they are changed, so the order of
 * statements within a part matters.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>How one person of the crowd is dressed.</summary>
public sealed record Dress(Color Robe, Color Sash, Color Under, Color Hair, bool LongHair, bool Hat);

/// <summary>A person of about three thousand triangles with a skeleton, made by code.</summary>
public static class Figure
{
    /// <summary>
    /// The order must match s_skeleton entry by entry, and a parent must come before its children,
    /// because Make looks up the parent among the bones it has already created.
    /// </summary>
    public static readonly string[] BoneNames =
        ["Hips", "Spine", "Chest", "Head", "ArmL", "ForearmL", "ArmR", "ForearmR", "ThighL", "ShinL", "ThighR", "ShinR", "SkirtL", "SkirtR"];

    /// <summary>
    /// Each place is relative to the parent bone. Only the root has an empty parent name.
    /// </summary>
    private static readonly (string Parent, Vector3 Place)[] s_skeleton =
    [
        ("", new(0, 0.95f, 0)), ("Hips", new(0, 0.14f, 0)), ("Spine", new(0, 0.2f, 0)), ("Chest", new(0, 0.29f, 0)),
        ("Chest", new(-0.2f, 0.17f, 0)), ("ArmL", new(0, -0.29f, 0)), ("Chest", new(0.2f, 0.17f, 0)), ("ArmR", new(0, -0.29f, 0)),
        ("Hips", new(-0.1f, -0.04f, 0)), ("ThighL", new(0, -0.44f, 0)), ("Hips", new(0.1f, -0.04f, 0)), ("ThighR", new(0, -0.44f, 0)),
        ("Hips", new(-0.1f, -0.05f, 0)), ("Hips", new(0.1f, -0.05f, 0))
    ];

    /// <summary>The object of the person; the skeleton is below it.</summary>
    public static SceneObject Make(Mesh mesh, Material material, Transform parent, int layer = 0)
    {
        var person = new SceneObject("Person", parent);
        var bones = new Transform[BoneNames.Length];
        for (int i = 0; i < bones.Length; i++)
        {
            var above = i == 0 ? person.Transform : bones[Array.IndexOf(BoneNames, s_skeleton[i].Parent)];
            bones[i] = new SceneObject(BoneNames[i], above).Transform;
            bones[i].LocalPosition = s_skeleton[i].Place;
        }

        var skin = new SceneObject("Skin", person.Transform).AddComponent<SkinnedRenderer>();
        skin.Mesh = mesh;
        skin.SharedMaterial = material;
        skin.BindBones(bones[0]);
        skin.LocalBounds = new Bounds(new Vector3(0, 0, 0), new Vector3(0.8f, 1.1f, 0.8f));
        // Runs last, so that the bones and the skin are already in the tree and get the layer too.
        person.SetLayerOfTree(layer);
        return person;
    }

    public static Mesh MakeMesh(Dress dress)
    {
        var builder = new MeshBuilder();
        var skin = (Color32)new Color(0.93f, 0.74f, 0.62f);
        Body(builder, dress);
        Head(builder, dress, skin);
        Arm(builder, dress, skin, -1);
        Arm(builder, dress, skin, 1);
        Leg(builder, dress, -1);
        Leg(builder, dress, 1);

        var mesh = builder.Build("Person");
        mesh.BoneNames = BoneNames;
        mesh.BindPoses = new Matrix4x4[BoneNames.Length];
        // A bind pose undoes the rest position of its bone. A translation is enough, because Make
        // gives the bones a position but no rotation.
        for (int i = 0; i < BoneNames.Length; i++)
            mesh.BindPoses[i] = Matrix4x4.CreateTranslation(-PlaceOf(i));
        return mesh;
    }

    /// <summary>
    /// Adds up the offsets to the root, which gives the rest position in the space of the person.
    /// For ArmL the heights are 0.95 + 0.14 + 0.2 + 0.17 = 1.46, at x -0.2.
    /// </summary>
    private static Vector3 PlaceOf(int bone)
    {
        var (parent, place) = s_skeleton[bone];
        return parent == "" ? place : place + PlaceOf(Array.IndexOf(BoneNames, parent));
    }

    /// <summary>
    /// An unknown name gives -1, which would turn into 255 as a byte in a weight, so the names must
    /// match BoneNames exactly.
    /// </summary>
    private static int Bone(string name) => Array.IndexOf(BoneNames, name);

    private static void Body(MeshBuilder builder, Dress dress)
    {
        // The skirt of the robe hangs from two bones of its own; each side follows one leg.
        int left = Bone("SkirtL"), right = Bone("SkirtR"), hips = Bone("Hips");
        Color32 robe = (Color32)dress.Robe, hem = (Color32)dress.Sash;
        // Pairs of radius and height, from the hem up to the waist.
        Span<Vector2> skirt = [new(0.36f, 0.16f), new(0.355f, 0.2f), new(0.345f, 0.26f), new(0.32f, 0.42f), new(0.275f, 0.6f), new(0.225f, 0.78f), new(0.185f, 0.93f), new(0.155f, 1.05f)];
        const int Around = 20;
        int first = 0;
        for (int ring = 0; ring < skirt.Length; ring++)
            for (int i = 0; i <= Around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                // The pull of the skirt bones is 0 at the waist (height 1.02) and full below about
                // 0.43. The share of the right bone grows from 0 at the left side to 1 at the
                // right side.
                float hang = Math.Clamp((1.02f - skirt[ring].Y) * 1.7f, 0, 1), toRight = 0.5f + sin * 0.5f;
                // The hips get what is left of 255, so rounding can't spoil the sum. At height 0.6
                // on the far right, hang is 0.714, which gives 0 for the left bone, 182 for the
                // right one and 73 for the hips.
                byte a = (byte)(255 * hang * (1 - toRight)), b = (byte)(255 * hang * toRight);
                builder.Weight = new BoneWeight((byte)left, (byte)right, (byte)hips, 0, a, b, (byte)(255 - a - b), 0);
                builder.Color = ring < 2 ? hem : robe;
                // Seven folds run around the skirt. They change the radius by up to 4.5 percent at
                // the hem and vanish at the waist.
                float fold = 1 + MathF.Sin(i * MathF.Tau / Around * 7) * 0.045f * hang;
                int corner = builder.Add(new Vector3(sin * skirt[ring].X * fold, skirt[ring].Y, cos * skirt[ring].X * fold * 0.82f), new Vector3(sin, 0.18f, cos), new Vector2(i / (float)Around, 0.5f));
                if (ring == 0 && i == 0)
                    first = corner;
            }
        for (int ring = 0; ring < skirt.Length - 1; ring++)
            for (int i = 0; i < Around; i++)
            {
                // Moving up one ring adds 21 to the index: the first quad joins first, first + 1,
                // first + 22 and first + 21.
                int a = first + ring * (Around + 1) + i;
                builder.Quad(a, a + 1, a + Around + 2, a + Around + 1);
            }

        // Starts at 1.02, below the skirt's upper edge at 1.05, so the two overlap at the waist.
        // The weights pass from the hips over the spine to the chest, which lets the body bend
        // gradually.
        Span<Vector2> chest = [new(0.162f, 1.02f), new(0.165f, 1.06f), new(0.16f, 1.1f), new(0.17f, 1.18f), new(0.188f, 1.3f), new(0.185f, 1.4f), new(0.14f, 1.47f), new(0.075f, 1.5f), new(0.055f, 1.54f)];
        int spine = Bone("Spine"), chestBone = Bone("Chest");
        builder.Lathe(18, chest, 0.72f,
            ring => ring < 2 ? BoneWeight.Whole(hips) : ring < 4 ? BoneWeight.Between(spine, chestBone, (ring - 2) * 0.4f) : BoneWeight.Whole(chestBone),
            ring => ring < 3 ? (Color32)dress.Sash : ring < 7 ? robe : (Color32)dress.Under);
        builder.Weight = BoneWeight.Whole(chestBone);
        builder.Color = (Color32)dress.Under;
        builder.Box(new Vector3(0, 1.34f, 0.128f), new Vector3(0.045f, 0.2f, 0.02f));
    }

    private static void Head(MeshBuilder builder, Dress dress, Color32 skin)
    {
        builder.Weight = BoneWeight.Whole(Bone("Head"));
        builder.Color = skin;
        // The lowest ring of the neck ends up at 1.52, just inside the collar, which reaches 1.54.
        builder.Place = Matrix4x4.CreateTranslation(0, 1.66f, 0);
        builder.Lathe(16, [new(0.045f, -0.14f), new(0.05f, -0.11f), new(0.075f, -0.09f), new(0.098f, -0.04f), new(0.106f, 0.02f), new(0.1f, 0.07f), new(0.075f, 0.11f), new(0, 0.13f)], 1.05f);
        builder.Color = new Color32(40, 28, 30);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            builder.Box(new Vector3(side * 0.038f, 0, 0.106f), new Vector3(0.024f, 0.012f, 0.008f));
            builder.Box(new Vector3(side * 0.038f, 0.028f, 0.104f), new Vector3(0.032f, 0.006f, 0.008f));
        }

        builder.Color = (Color32)dress.Hair;
        // The rotation stands first, so the cap of hair tilts around its own origin and is moved
        // to the head afterwards. The other order would swing it around the feet.
        builder.Place = Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(-24, 0, 0)) * Matrix4x4.CreateTranslation(0, 1.685f, -0.014f);
        builder.Lathe(16, [new(0.112f, -0.06f), new(0.122f, 0), new(0.118f, 0.05f), new(0.09f, 0.1f), new(0.04f, 0.128f), new(0, 0.135f)], 1.05f);
        builder.Place = Matrix4x4.CreateTranslation(0, 1.83f, -0.03f);
        builder.Lathe(10, [new(0.02f, -0.03f), new(0.045f, 0), new(0.048f, 0.03f), new(0.03f, 0.06f), new(0, 0.07f)]);
        if (dress.LongHair)
        {
            // The long hair hangs down to 1.14 but is still weighted to the head alone, so it
            // turns stiffly with it.
            builder.Place = Matrix4x4.CreateTranslation(0, 1.66f, -0.075f);
            builder.Lathe(12, [new(0, -0.52f), new(0.05f, -0.44f), new(0.085f, -0.25f), new(0.1f, -0.08f), new(0.09f, 0.05f), new(0, 0.08f)], 0.5f);
        }

        if (dress.Hat)
        {
            builder.Color = new Color32(206, 172, 110);
            builder.Place = Matrix4x4.CreateTranslation(0, 1.75f, 0);
            builder.Lathe(20, [new(0.29f, -0.005f), new(0.3f, 0), new(0.16f, 0.08f), new(0.05f, 0.15f), new(0, 0.17f)]);
            // This profile runs from the tip outwards, against the direction of the one above, and
            // forms the inside of the hat for a view from below.
            builder.Lathe(20, [new(0, 0.15f), new(0.16f, 0.07f), new(0.29f, -0.005f)]);
        }
        builder.Place = Matrix4x4.Identity;
    }

    private static void Arm(MeshBuilder builder, Dress dress, Color32 skin, int side)
    {
        int upper = Bone(side < 0 ? "ArmL" : "ArmR"), lower = Bone(side < 0 ? "ForearmL" : "ForearmR");
        var shoulder = PlaceOf(upper);
        builder.Place = Matrix4x4.CreateTranslation(shoulder);
        // Heights count from the shoulder, and the elbow is at -0.29. The rings at -0.31 and -0.24
        // on either side of it share their weight between both bones, so the sleeve bends there
        // without a hard crease.
        Span<Vector2> sleeve = [new(0.04f, -0.52f), new(0.115f, -0.53f), new(0.112f, -0.5f), new(0.098f, -0.42f), new(0.075f, -0.31f), new(0.066f, -0.24f), new(0.068f, -0.12f), new(0.075f, 0), new(0.05f, 0.055f), new(0, 0.07f)];
        builder.Lathe(12, sleeve, 1,
            ring => ring < 4 ? BoneWeight.Whole(lower) : ring < 6 ? BoneWeight.Between(lower, upper, (ring - 3) * 0.35f) : BoneWeight.Whole(upper),
            ring => ring < 3 ? (Color32)dress.Sash : (Color32)dress.Robe);
        builder.Weight = BoneWeight.Whole(lower);
        builder.Color = skin;
        // The hand begins at -0.45, inside the sleeve that ends at -0.53, so no gap shows at the
        // wrist.
        builder.Lathe(8, [new(0, -0.64f), new(0.03f, -0.62f), new(0.036f, -0.57f), new(0.028f, -0.52f), new(0.028f, -0.45f)], 0.7f);
        builder.Place = Matrix4x4.Identity;
    }

    private static void Leg(MeshBuilder builder, Dress dress, int side)
    {
        int upper = Bone(side < 0 ? "ThighL" : "ThighR"), lower = Bone(side < 0 ? "ShinL" : "ShinR");
        var hip = PlaceOf(upper);
        builder.Place = Matrix4x4.CreateTranslation(hip);
        // The knee is at -0.44, and only the ring next to it, at -0.4, is shared by both bones.
        builder.Lathe(10, [new(0.045f, -0.86f), new(0.055f, -0.7f), new(0.065f, -0.5f), new(0.075f, -0.4f), new(0.085f, -0.15f), new(0.09f, 0.02f)], 1,
            ring => ring < 3 ? BoneWeight.Whole(lower) : ring == 3 ? BoneWeight.Between(lower, upper, 0.6f) : BoneWeight.Whole(upper),
            _ => (Color32)dress.Under);
        builder.Weight = BoneWeight.Whole(lower);
        builder.Color = new Color32(52, 40, 38);
        // The hip is at 0.91, so the sole lies at 0.91 - 0.87 - 0.04 = 0, on the ground. The shoe
        // reaches further towards +z, the side of the face.
        builder.Box(new Vector3(0, -0.87f, 0.05f), new Vector3(0.095f, 0.08f, 0.25f));
        builder.Place = Matrix4x4.Identity;
    }
}
