/*
 * Builds the login scenery from code and puts it into bundles. Make first adds pictures and loose
 * meshes, then templates of houses and trees, which have their materials attached. Hill and Grass
 * both rely on WayAt for the line of the path and on Height for the ground, so a change to either
 * function moves path, slopes and tufts together. Positions on the ground are Vector2 values whose
 * Y is the z coordinate of the scene.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using Tools.Builder;
using Sample.World;

namespace Sample.Content.Dusk;

/// <summary>Creates the scenery behind the login screen: the temple gate, its hill, trees, and the distant landscape.</summary>
public sealed class DuskMaker : IContentMaker
{
    private const int Steps = 11;
    private const int Tufts = 260;
    private const float WaitingRadius = 2.1f;
    /// <summary>
    /// Centre of the circle without grass, as x and z.
    /// </summary>
    private static readonly Vector2 s_waitingRoom = new(2.3f, -8.3f);

    public IEnumerable<string> Sources => ["../world"];

    public void Make(PackageDraft package)
    {
        // This bundle stays in use further down, where the two pictures of blades are added to it.
        var far = package.Bundle("prefab/mat/dusk_pictures.bundle");
        far.Add(DuskPainter.Backdrop());
        far.Add(DuskPainter.Mist());
        far.Add(Named(Textures.Spot(), "glow"));
        far.Add(Named(Textures.Grass(), "meadow"));
        far.Add(Named(Textures.Earth(), "earth"));
        far.Add(Named(Textures.Rock(), "stone"));
        far.Add(Lettering.Plaque("山海门"));
        package.Bundle("prefab/ui/texture/title.bundle").Add(Lettering.Title("山海行"));

        var forms = package.Bundle("prefab/mat/dusk_forms.bundle");
        forms.Add(Screen());
        forms.Add(Hill());
        // The seeds also become part of the mesh names, grass5 and grass6, so two meshes with the
        // same seed would get the same name. The second has a quarter of the tufts, 65.
        forms.Add(Grass(Tufts, 5));
        forms.Add(Grass(Tufts / 4, 6));
        far.Add(Named(Textures.Blades(new Color(0.2f, 0.3f, 0.16f), new Color(0.42f, 0.5f, 0.28f), flowers: false), "blades", TextureWrap.Clamp));
        far.Add(Named(Textures.Blades(new Color(0.2f, 0.3f, 0.16f), new Color(0.42f, 0.5f, 0.28f), flowers: true), "flowers", TextureWrap.Clamp));

        // One set of materials serves the gate, the lanterns and the terrace.
        var materials = MakeMaterials();
        AddHouse(package, "temple_gate", Houses.TempleGate(Steps), materials);
        AddHouse(package, "lantern", Houses.Lantern(), materials);
        AddHouse(package, "lantern_post", Houses.LanternPost(), materials);
        AddStageTerrace(package, materials);
        AddTree(package, "blossom_tree", Trees.Broad(12, 9, 230), new Color(0.7f, 0.36f, 0.5f), new Color(1, 0.82f, 0.88f));
        AddTree(package, "fir", Trees.Conifer(1, 12, 15), new Color(0.06f, 0.14f, 0.12f), new Color(0.2f, 0.33f, 0.24f));
    }

    private static HouseMaterials MakeMaterials()
    {
        var lamp = new Material("World/Lit") { Name = "lamp" };
        lamp.SetColor("_GlowColor", new Color(1, 0.86f, 0.66f, 2.4f));
        return new HouseMaterials(
            new Material("World/Lit") { Name = "tiles", MainTexture = Named(Textures.RoofTiles(), "tiles") },
            new Material("World/Lit") { Name = "plaster", MainTexture = Named(Textures.Plaster(), "plaster") },
            new Material("World/Lit") { Name = "lacquer" },
            new Material("World/Lit") { Name = "stone", MainTexture = Named(Textures.Rock(), "stone"), Color = new Color(1.5f, 1.45f, 1.38f) },
            lamp);
    }

    private static void AddHouse(PackageDraft package, string name, Houses house, HouseMaterials materials)
    {
        var template = SceneObject.NewTemplate(name);
        house.Build("Form", template.Transform, Vector3.Zero, 0, materials);
        package.Bundle($"prefab/normal/{name}.bundle").Add(template);
    }

    // The terrace on which panels show their models. It uses the same layer as the models, so that they cast shadows on it.
    private static void AddStageTerrace(PackageDraft package, HouseMaterials materials)
    {
        var template = SceneObject.NewTemplate("stage_terrace");
        Houses.RoundTerrace(8.5f).Build("Form", template.Transform, new Vector3(0, 0, 2), 0, materials);
        // The right post is turned by 180 degrees. As the lantern is its child, the offset of 0.62
        // turns with it, and both lanterns hang on the inner side, at x = -3.08 and 3.08.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            SceneObject post = Houses.LanternPost().Build("Lantern post", template.Transform, new Vector3(side * 3.7f, 0, -2.8f), side < 0 ? 0 : 180, materials);
            Houses.Lantern().Build("Lantern", post.Transform, new Vector3(0.62f, 2.72f, 0), 0, materials);
        }
        // This comes after the posts and lanterns are attached, so that they get the layer too.
        template.SetLayerOfTree(Layers.Find("UI_Shadow"));
        package.Bundle("prefab/normal/stage_terrace.bundle").Add(template);
    }

    private static void AddTree(PackageDraft package, string name, Mesh mesh, Color dark, Color light)
    {
        var template = SceneObject.NewTemplate(name);
        var renderer = template.AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        var leaves = new Material("World/Plant") { Name = "leaves", MainTexture = Named(Textures.Leaves(dark, light, 3), "leaves") };
        leaves.SetFloat("_Sway", 0.1f);
        // The order must match the parts of the tree mesh: bark first, then leaves.
        renderer.SharedMaterials = [new Material("World/Lit") { Name = "bark", MainTexture = Named(Textures.Bark(), "bark") }, leaves];
        package.Bundle($"prefab/normal/{name}.bundle").Add(template);
    }

    /// <summary>An upright rectangle, one metre wide and high, with the origin at its lower edge.</summary>
    private static Mesh Screen()
    {
        var builder = new MeshBuilder();
        Vector3 front = -Vector3.UnitZ;
        // The corners go from lower left over the top to lower right as seen from the front, the
        // same turn as in Hill.
        builder.Quad(builder.Add(new(-0.5f, 0, 0), front, new(0, 0)), builder.Add(new(-0.5f, 1, 0), front, new(0, 1)),
            builder.Add(new(0.5f, 1, 0), front, new(1, 1)), builder.Add(new(0.5f, 0, 0), front, new(1, 0)));
        return builder.Build("screen");
    }

    /// <summary>The hill below the gate, with a path to the stairs and a steep edge on the left above the valley.</summary>
    private static Mesh Hill()
    {
        // Gives 65 by 49 corners, over x from -16 to 32 and z from -16 to 22.4.
        const int Across = 64, Deep = 48;
        var builder = new MeshBuilder();
        for (int z = 0; z <= Deep; z++)
            for (int x = 0; x <= Across; x++)
            {
                var place = new Vector2(-16 + x * 0.75f, -16 + z * 0.8f);
                // The slope is measured between points 0.4 to each side. Their distance of 0.8 is
                // the upward part, so ground that rises by 0.8 over this distance gets a normal
                // tilted by 45 degrees.
                var normal = Vector3.Normalize(new Vector3(Height(place - Vector2.UnitX * 0.4f) - Height(place + Vector2.UnitX * 0.4f), 0.8f,
                    Height(place - Vector2.UnitY * 0.4f) - Height(place + Vector2.UnitY * 0.4f)));
                // The limits are given from high to low, so that the value falls with the distance
                // from the path. Noise makes the edge uneven.
                float way = Noise.Step(2.6f, 1.2f, MathF.Abs(place.X - WayAt(place.Y)) + Noise.Layers(place.X, place.Y, 2));
                // The vertex colour carries weights instead of a visible colour: red grows with
                // steepness, green marks the path.
                builder.Color = (Color32)new Color(Noise.Step(0.86f, 0.6f, normal.Y + Noise.Layers(place.X * 0.4f, place.Y * 0.4f, 3) * 0.3f), way, 0, 1);
                int corner = builder.Add(new Vector3(place.X, Height(place), place.Y), normal, place / 4);
                // A row has Across + 1 corners, so the corner behind is 65 further on: the first
                // quad uses 0, 65, 66 and 1. The last column and row start no quad, as they have
                // no neighbours beyond them.
                if (x < Across && z < Deep)
                    builder.Quad(corner, corner + Across + 1, corner + Across + 2, corner + 1);
            }
        return builder.Build("hill");
    }

    /// <summary>Tufts of grass on both sides of the path, in denser and thinner areas. The place where the characters stand stays free.</summary>
    private static Mesh Grass(int count, int seed)
    {
        // The seed makes the mesh repeatable. An additional random call would change the tufts
        // that follow it.
        var random = new Random(seed);
        var builder = new MeshBuilder();
        var places = new List<Vector2>();
        // Draws places until enough are accepted, so the area must leave room for the wanted
        // number after the tests below.
        while (places.Count < count)
        {
            var place = new Vector2(-4.4f + random.NextSingle() * 16, -10 + random.NextSingle() * 14);
            // The free strip is between 1.9 and 2.9 wide on each side, drawn anew for each place,
            // so that the grass has no sharp border.
            bool isOnWay = MathF.Abs(place.X - WayAt(place.Y)) < 1.9f + random.NextSingle();
            // The seed shifts the noise, so that the two meshes are dense in different places.
            if (!isOnWay && Vector2.Distance(place, s_waitingRoom) > WaitingRadius && Noise.Layers(place.X / 3 + seed, place.Y / 3, 2) > -0.15f)
                places.Add(place);
        }

        // Near tufts come first, so that the pixels behind them needn't be drawn.
        foreach (var foot in places.OrderBy(place => place.Y))
        {
            // The angle stays within 0.8 radians of facing along z. The size is half the width of
            // a tuft, so tufts are 0.64 to 1.24 wide and 0.4 to 0.775 high.
            float angle = (random.NextSingle() - 0.5f) * 1.6f, size = 0.32f + random.NextSingle() * 0.3f;
            var side = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * size;
            // The foot is sunk by 0.05, so that it doesn't float where the ground falls away
            // beside it.
            Vector3 middle = new(foot.X, Height(foot) - 0.05f, foot.Y), up = new(0, size * 1.25f, 0);
            // Gives 170 to 255, which just fits into a byte.
            byte shade = (byte)(170 + random.Next(86));
            // The colour applies to corners added after it. That is why both lower corners come
            // first, with an alpha of 60, and the upper ones follow the next change.
            builder.Color = new Color32(shade, shade, shade, 60);
            int a = builder.Add(middle - side, Vector3.UnitY, new(0, 0)), d = builder.Add(middle + side, Vector3.UnitY, new(1, 0));
            builder.Color = new Color32(shade, shade, shade);
            int b = builder.Add(middle - side + up, Vector3.UnitY, new(0, 1)), c = builder.Add(middle + side + up, Vector3.UnitY, new(1, 1));
            builder.Quad(a, b, c, d);
        }
        return builder.Build($"grass{seed}");
    }

    /// <summary>
    /// The x of the middle of the path. It runs at a slant, from -1.6 at z = -16 to 0.8 at z = 4.
    /// </summary>
    private static float WayAt(float z) => -1.6f + (z + 16) * 0.12f;

    private static float Height(Vector2 place)
    {
        // Gentle bumps, with an added rise of 0.25 per unit to the right of x = 10.
        float height = Noise.Layers(place.X / 5, place.Y / 5, 3) * 0.8f + MathF.Max(place.X - 10, 0) * 0.25f;
        // Flattens the ground to 0 near the path and lets the bumps return between 1.6 and 4.5
        // from its middle.
        height = float.Lerp(0, height, Noise.Step(1.6f, 4.5f, MathF.Abs(place.X - WayAt(place.Y))));
        // How far the place lies to the left of the edge, which noise bends around x = -4.6.
        // Negative values are on the hill.
        float beyond = -4.6f + Noise.Layers(place.Y / 4, 3, 3) * 3 - place.X;
        // The drop is quadratic, so it starts softly and gets steep: 0.55 at a distance of 1 and
        // 8.8 at 4. It comes after the flattening, which therefore can't weaken it.
        return height - (beyond > 0 ? beyond * beyond * 0.55f : 0);
    }

    /// <summary>
    /// Changes the given texture itself and returns it, so that it can be used within an
    /// expression.
    /// </summary>
    private static Texture2D Named(Texture2D texture, string name, TextureWrap wrap = TextureWrap.Repeat)
    {
        texture.Name = name;
        texture.Wrap = wrap;
        return texture;
    }
}
