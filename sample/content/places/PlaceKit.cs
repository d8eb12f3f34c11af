/*
 * Makes the textures, materials and plant shapes that places are built from and puts them into one
 * bundle. The constructor of PlaceKit does most of this at once: its helpers all lead to Keep,
 * which names an asset and adds it to the bundle. Land materials are made later, when LandFor is
 * asked for one, and are remembered, so places that share a kit share them too. A Form joins a
 * near mesh, an optional far one and their materials, and Place.Show hands these to a renderer.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Sample.Content.Dusk;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>A mesh, and a simpler one that is shown at a distance.</summary>
internal sealed record Form(Mesh Near, Mesh? Far, float FarDistance, params Material[] Materials)
{
    /// <summary>The middle and radius of the ball that the leaves fill.</summary>
    public Vector4 Cover { get; init; }
}

/// <summary>The materials and plants that all places share. They are in one bundle.</summary>
internal sealed class PlaceKit
{
    /// <summary>
    /// Broad trees and conifers change to their far mesh at the same distance. Bushes have their
    /// own, 90.
    /// </summary>
    private const float TreeDetailDistance = 55;

    private readonly BundleWriter _bundle;
    /// <summary>
    /// The pattern for land materials. It holds the four textures but isn't added to the bundle
    /// itself; its copies from LandFor are.
    /// </summary>
    private readonly Material _land;
    /// <summary>
    /// The key is three flags, so there are at most eight land materials, however many pieces ask
    /// for one.
    /// </summary>
    private readonly Dictionary<(bool Rock, bool Earth, bool Sand), Material> _lands = [];

    public PlaceKit(BundleWriter bundle)
    {
        // This must come first, because Keep already needs the bundle on the next line.
        _bundle = bundle;
        // Textures that several materials need are held in locals, so that each is added once. The
        // rock, for example, serves the land, the stone and the boulders.
        Texture2D rock = Keep(Textures.Rock(), "rock"), plaster = Keep(Textures.Plaster(), "plaster");
        Texture2D earth = Keep(Textures.Earth(), "earth"), sand = Keep(Textures.Sand(), "sand");
        _land = new Material("World/Terrain");
        Texture2D grass = Keep(Textures.Grass(), "grass");
        _land.SetTexture("_GrassTex", grass);
        _land.SetTexture("_RockTex", rock);
        _land.SetTexture("_EarthTex", earth);
        _land.SetTexture("_SandTex", sand);

        Water = Keep(new Material("World/Water"), "water");
        Stone = Lit("stone", rock, new Color(1.05f, 1.04f, 1));
        Texture2D flagstones = Keep(Textures.Flagstones(), "flagstones");
        Paving = Flat("paving", flagstones, new Color(0.86f, 0.85f, 0.83f));
        Masonry = Lit("masonry", flagstones, new Color(0.72f, 0.68f, 0.6f));
        Planks = Lit("planks", Keep(Textures.Wood(), "wood"), new Color(1, 1.3f, 1.45f));
        Sand = Flat("sand", sand, new Color(1.12f, 1.05f, 0.95f));
        Soil = Flat("soil", earth, new Color(0.62f, 0.56f, 0.52f));
        Foliage = Lit("foliage", grass, new Color(1.5f, 1.3f, 1.6f));
        Ice = Flat("ice", Keep(Textures.Ice(), "ice"), Color.White);
        Ice.SetFloat("_Shine", 0.35f);
        Snow = Lit("snow", plaster, new Color(0.74f, 0.82f, 0.98f));
        Material lamp = Lit("lamp", null, Color.White), wall = Lit("wall", plaster, new Color(0.82f, 0.81f, 0.8f));
        lamp.SetColor("_GlowColor", new Color(1, 0.75f, 0.45f, 0.9f));
        Material lacquer = Lit("lacquer", null, Color.White);
        House = new HouseMaterials(Lit("tiles", Keep(Textures.RoofTiles(), "tiles"), Color.White), wall, lacquer, Stone, lamp);
        // Place.HangBoard works out the width of a board from the size of this picture, so the
        // material needs a main texture.
        TownBoard = Lit("town board", Keep(Lettering.Plaque("湖畔镇"), "town board"), Color.White);
        TrainingBoard = Lit("training board", Keep(Lettering.Plaque("练武场"), "training board"), Color.White);
        Material boulder = Lit("boulder", rock, Color.White);
        Material bark = Lit("bark", Keep(Textures.Bark(), "bark"), Color.White);
        Keep(MeshShapes.Box(Vector3.One), "block");
        Nothing = Keep(Speck(), "nothing");
        Material green = Leaves("green", new Color(0.14f, 0.27f, 0.13f), new Color(0.44f, 0.59f, 0.27f));
        Material needles = Leaves("needles", new Color(0.08f, 0.19f, 0.12f), new Color(0.26f, 0.42f, 0.24f), CullMode.Off);
        Oak = Broad("oak", 1, 10, bark, green);
        Birch = Broad("birch", 2, 9, bark, Leaves("fresh", new Color(0.24f, 0.35f, 0.13f), new Color(0.6f, 0.67f, 0.31f)));
        Cherry = Broad("cherry", 3, 7, bark, Leaves("blossom", new Color(0.78f, 0.45f, 0.55f), new Color(1, 0.86f, 0.9f)));
        Pine = new Form(Keep(Trees.Conifer(1, 13, 13), "pine"), Keep(Trees.Conifer(1, 13, 9), "pine far"), TreeDetailDistance, bark, needles) { Cover = new(0, 3.6f, 0, 3.1f) };
        // The copy keeps the meshes, the distance and the cover of the pine. The bark stays first,
        // as in the other trees.
        SnowyPine = Pine with { Materials = [bark, Leaves("snowy needles", new Color(0.3f, 0.42f, 0.42f), new Color(0.93f, 0.97f, 1), CullMode.Off)] };
        // Beyond 90 the speck replaces the bush, so Nothing must be made before this line.
        Bush = new Form(Keep(Trees.Bush(2, 1.9f, 22), "bush"), Nothing, 90, green) { Cover = new(0, 0.6f, 0, 0.9f) };
        Boulder = new Form(Keep(Trees.Boulder(2), "boulder"), null, 0, boulder);
        Blades = Plant("blades", Textures.Blades(new Color(0.24f, 0.36f, 0.16f), new Color(0.47f, 0.57f, 0.27f), flowers: true), CullMode.Off);
        Blades.MainTexture!.Wrap = TextureWrap.Clamp;
        Grass = Keep(new Material("World/Grass"), "grass blades");
        Mesh[] tufts = Trees.Tufts();
        Tufts = [Keep(tufts[0], "tuft"), Keep(tufts[1], "tuft mid"), Keep(tufts[2], "tuft low")];
    }

    public Material Water { get; }
    public Material Stone { get; }
    public Material Masonry { get; }
    public Material Paving { get; }
    public Material Planks { get; }
    public Material Ice { get; }
    public Material Snow { get; }
    public Material Sand { get; }
    public Material Soil { get; }

    /// <summary>The material for leaves that are so far away that only their colour matters.</summary>
    public Material Foliage { get; }
    public Material Blades { get; }
    public Material Grass { get; }

    /// <summary>Meshes for tufts of grass, from near to far.</summary>
    public Mesh[] Tufts { get; }
    /// <summary>
    /// Place.House finds roofs by comparing the material of each part with House.Roof. A roof with
    /// a copy of that material would get neither its collider nor its navigation mark.
    /// </summary>
    public HouseMaterials House { get; }

    /// <summary>Signs with the names of places.</summary>
    public Material TownBoard { get; }
    public Material TrainingBoard { get; }

    public Form Oak { get; }
    public Form Birch { get; }
    public Form Cherry { get; }
    public Form Pine { get; }
    public Form SnowyPine { get; }
    public Form Bush { get; }
    public Form Boulder { get; }

    /// <summary>An empty mesh for things that are too small to be visible at a distance.</summary>
    public Mesh Nothing { get; }

    /// <summary>Returns the material for a piece of land. It only uses the textures that appear on this piece.</summary>
    public Material LandFor(Mesh piece)
    {
        // One colour above a limit is enough to switch a texture on. If the highest values are red
        // 3, green 50 and blue 0, the key is (false, true, false) and only EARTH is set. Grass has
        // no flag, so a piece without any such colour has all three keywords off.
        Color32[] colors = piece.Colors.ToArray();
        var cover = (Rock: colors.Any(color => color.R > 4), Earth: colors.Any(color => color.G > 38), Sand: colors.Any(color => color.B > 4));
        if (_lands.TryGetValue(cover, out Material? known))
            return known;

        Material own = _land.Copy();
        own.SetKeyword("ROCK", cover.Rock);
        own.SetKeyword("EARTH", cover.Earth);
        own.SetKeyword("SAND", cover.Sand);
        // The name is formed before the entry is stored, so the first material is "land 0" and
        // each new one gets the next number.
        return _lands[cover] = Keep(own, $"land {_lands.Count}");
    }

    private static Mesh Speck()
    {
        // All three corners are the same vertex. The triangle has no area, so nothing is drawn,
        // yet the mesh has a vertex and a triangle.
        var builder = new MeshBuilder();
        int corner = builder.Add(default, Vector3.UnitY, default);
        builder.Triangle(corner, corner, corner);
        return builder.Build("");
    }

    private Form Broad(string name, int seed, float height, Material bark, Material leaves)
        => new(Keep(Trees.Broad(seed, height, 110), name), Keep(Trees.Broad(seed, height, 44, isFar: true), name + " far"), TreeDetailDistance, bark, leaves)
        {
            // The ball grows with the tree. For the oak, with height 10, its middle is at 6 and
            // its radius is 4, so it reaches from 2 up to 10.
            Cover = new Vector4(0, 0.6f, 0, 0.4f) * height
        };

    /// <summary>Creates a material for things that lie flat on the ground.</summary>
    private Material Flat(string name, Texture2D? picture, Color color)
    {
        Material material = Lit(name, picture, color);
        material.RenderQueue = Shader.PavingQueue;
        return material;
    }

    private Material Lit(string name, Texture2D? picture, Color color) => Keep(new Material("World/Lit") { MainTexture = picture, Color = color }, name);

    private Material Leaves(string name, Color dark, Color light, CullMode cull = CullMode.Back) => Plant(name, Textures.Leaves(dark, light), cull);

    private Material Plant(string name, Texture2D picture, CullMode cull)
    {
        var material = new Material("World/Plant") { MainTexture = Keep(picture, name) };
        material.SetFloat("_Cull", (float)cull);
        return Keep(material, name);
    }

    private T Keep<T>(T asset, string name) where T : Asset
    {
        // Names needn't be unique across kinds of assets: "sand" is both a texture and a material.
        // The asset is returned so that calls can be nested.
        asset.Name = name;
        _bundle.Add(asset);
        return asset;
    }
}
