/*
 * Paints the pictures of blocks and marks pixel by pixel, and turns the list in HomelandModels
 * into prefabs. Make runs the steps one after another on the same package. Blocks and marks both
 * go through Paint, which calls a function of x and y for each pixel; a block then becomes a
 * material, a mark a scaled box. Models with a wall size also get a collider from AddWalls.
 */
using System.Numerics;
using Client.Resource;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Sample.Content.Cast;
using Sample.Content.Effects;
using Sample.World;
using Tools.Builder;

namespace Sample.Content.Homeland;

/// <summary>Creates the materials for the homeland's blocks, the marks, and the models of everything that can be built there.</summary>
public sealed class HomelandMaker : IContentMaker
{
    /// <summary>
    /// Side of each picture in pixels. The steps of 4, 8 and 16 pixels in the patterns divide it,
    /// so those patterns continue from one block to the next.
    /// </summary>
    private const int Texels = 32;

    public void Make(PackageDraft package)
    {
        MakeBlocks(package);
        MakeMarks(package);
        package.Bundle("prefab/mat/homeland_forms.bundle").Add(UnitBox());
        var models = new CastBundles(package, "homeland");
        foreach (var (model, walls) in HomelandModels.All)
        {
            var built = models.AddCreature(model);
            AddWalls(built, walls);

            // The client decides which actors cast shadows, but a wallpaper isn't an actor. For its shadow, the whole land would be drawn with shadows.
            foreach (var renderer in built.GetComponentsInChildren<Renderer>(includeInactive: true))
                renderer.Shadows = ShadowCasting.Off;
        }
    }

    /// <summary>
    /// Keeps players out of a building. This is an "air wall": a normal collider would count as the ground of the building itself, which would then
    /// be placed on top of it.
    /// </summary>
    private static void AddWalls(SceneObject building, Vector3 size)
    {
        // Lanterns, scarecrows and wallpaper have size 0 and stay without walls.
        if (size == Vector3.Zero)
            return;

        // The centre is at half the height, so that the walls start at the ground: 2.6 high for
        // the cottage, centred at 1.3.
        var walls = new SceneObject("Walls", building.Transform) { Layer = Layers.Find("AirWall") }.AddComponent<BoxCollider>();
        (walls.Centre, walls.Size) = (Vector3.UnitY * size.Y / 2, size);
        var view = building.AddComponent<SeeThrough>();
        (view.EyeRoom, view.Cover) = (1.7f, new(0, size.Y * 0.9f, 0, size.Z * 0.7f)); // the roof
    }

    private static void MakeBlocks(PackageDraft package)
    {
        Color green = new(0.33f, 0.46f, 0.22f), earth = new(0.42f, 0.32f, 0.23f), mortar = new(0.75f, 0.72f, 0.66f);
        Block(package, "grass", (_, _) => green);
        // The edge of the grass is a sawtooth: x * 5 % 4 gives 0, 1, 2, 3 and repeats, so green
        // begins above row 22, 23, 24 or 25.
        Block(package, "grass_side", (x, y) => y > 22 + x * 5 % 4 ? green : earth);
        Block(package, "soil", (_, _) => earth);
        Block(package, "stone", (x, y) => Shade(new(0.5f, 0.5f, 0.49f), IsJoint(x, y, course: 16) ? 0.75f : 1));
        Block(package, "planks", (_, y) => Shade(new(0.64f, 0.49f, 0.3f), y % 8 == 0 ? 0.65f : 1));
        Block(package, "farmland", (x, _) => Shade(earth, x % 8 < 3 ? 0.5f : 0.75f));
        Block(package, "brick", (x, y) => IsJoint(x, y, course: 8) ? mortar : new(0.68f, 0.32f, 0.24f));
        Block(package, "trunk", (x, _) => Shade(earth, x % 5 == 0 ? 0.55f : 0.8f));
        Block(package, "leaves", (x, y) => Shade(new(0.25f, 0.47f, 0.24f), 1 + Noise.At(x / 2f, y / 2f, Texels / 2) * 0.3f));
    }

    /// <summary>
    /// Upright joints are 16 pixels apart and move by 8 in each course. With course 8, row 3 has
    /// them at x = 0 and 16, row 11 at x = 8 and 24. An even number of courses in the picture keeps
    /// this alternation across blocks.
    /// </summary>
    private static bool IsJoint(int x, int y, int course) => y % course == 0 || (x + y / course * 8) % 16 == 0;

    /// <summary>
    /// Alpha is set after the multiplication, so the light changes only the brightness and the
    /// colour stays opaque.
    /// </summary>
    private static Color Shade(Color color, float light) => (color * light).WithAlpha(1);

    private static void Block(PackageDraft package, string name, Func<int, int, Color> paint)
    {
        // Noise is laid over the finished pattern, so even blocks of a single colour get some
        // grain.
        var picture = Paint(name + "_picture", (x, y) => Shade(paint(x, y), 1 + Noise.Layers(x / 4f, y / 4f, 2, Texels / 4) * 0.18f));
        var bundle = package.Bundle(ResourceConst.ResourceCubeMat + name + ResourceConst.BundleExtensions);
        bundle.Add(new Material("World/Lit") { Name = name, MainTexture = picture });
        bundle.Add(picture);
    }

    private static void MakeMarks(PackageDraft package)
    {
        Color yes = new(0.3f, 1, 0.45f), no = new(1, 0.25f, 0.2f), wanted = new(0.4f, 0.85f, 1);
        // A cell is slightly larger than a block, so that the faces of the mark don't lie in the
        // same plane as those of the block.
        Vector3 tile = new(0.9f, 0.06f, 0.9f), cell = new(1.02f);
        Mark(package, "fx_cell_yes", yes, Frame(), tile, height: 1);
        Mark(package, "fx_cell_no", no, Frame(), tile, height: 1);
        Mark(package, "fx_guide_wrong", no, Frame(), cell, height: 0.5f);
        Mark(package, "fx_guide_lantern", wanted, Frame(), new(1, 2, 1), height: 1);
        Mark(package, "fx_crack_light", Color.Black, Cracks(reach: 10), cell, height: 0);
        Mark(package, "fx_crack_deep", Color.Black, Cracks(reach: 24), cell, height: 0);
    }

    /// <summary>A box with the same picture on each side.</summary>
    private static void Mark(PackageDraft package, string name, Color color, Texture2D picture, Vector3 size, float height)
    {
        var fx = new FxDraft(package, name, seconds: 3);
        var material = fx.Paint("mark", fx.Keep(picture), color, BlendMode.Alpha);
        fx.Form(fx.Keep(UnitBox()), material, Vector3.UnitY * height).Transform.LocalScale = size;
    }

    private static Mesh UnitBox()
    {
        var box = new MeshBuilder();
        box.Box(Vector3.Zero, Vector3.One);
        return box.Build("box");
    }

    /// <summary>
    /// The border is two pixels wide: x = 1 or 30 is nearly opaque, while 2 to 29 is faint unless y
    /// is at an edge.
    /// </summary>
    private static Texture2D Frame() => Paint("frame", (x, y) => Color.White.WithAlpha(Math.Min(x, y) < 2 || Math.Max(x, y) >= Texels - 2 ? 0.95f : 0.25f));

    private static Texture2D Cracks(float reach) => Paint("cracks", (x, y) =>
    {
        var from = new Vector2(x - Texels / 2, y - Texels / 2);
        // The sine is 0 every 72 degrees, which gives five rays, bent by the noise. A full turn
        // adds 5 pi, so the absolute value has no seam where the angle jumps. Multiplying by the
        // distance keeps the rays about equally thin instead of widening outwards. A reach of 24
        // includes the corners, about 22.6 from the middle.
        float fromRay = MathF.Abs(MathF.Sin(MathF.Atan2(from.Y, from.X) * 2.5f + Noise.At(x / 4f, y / 4f))) * from.Length();
        return Color.White.WithAlpha(fromRay < 2 && from.Length() < reach ? 0.9f : 0);
    });

    private static Texture2D Paint(string name, Func<int, int, Color> paint)
    {
        var picture = new Texture2D(Texels, Texels, levels: true, name: name);
        // Pixels are listed row by row: index 33 is x = 1, y = 1.
        picture.SetPixels([.. Enumerable.Range(0, Texels * Texels).Select(i => (Color32)paint(i % Texels, i / Texels))]);
        return picture;
    }
}
