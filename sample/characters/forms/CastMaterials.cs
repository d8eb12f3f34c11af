/*
 * Builds the four materials that character meshes are drawn with, and the dye masks they read. The
 * constructor fills both masks, then sets up the materials; For picks materials for a mesh, and
 * AddTo puts them and their textures into a bundle. Form stores UvOfDye in the vertices, which
 * links each mesh to the mask's layout.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>
/// The few materials that all models share. The models' colours are stored in their vertices. The dye mask has one pixel for each dye channel.
/// </summary>
public sealed class CastMaterials
{
    private const string ShaderName = "World/Character";
    private const float Rim = 0.35f;

    /// <summary>
    /// The index is Paint.Dye, so reordering these entries would change which dye a vertex gets.
    /// </summary>
    private static readonly Color32[] s_dyes = [new(0, 0, 0, 0), new(255, 0, 0, 0), new(0, 255, 0, 0), new(0, 0, 255, 0), new(0, 0, 0, 255)];

    private readonly Texture2D _dyeMask = new(s_dyes.Length, 1, name: "dyes") { Filter = TextureFilter.Point, Wrap = TextureWrap.Clamp };
    private readonly Texture2D _noDye = new(1, 1, name: "no dye");

    public CastMaterials()
    {
        _dyeMask.SetPixels(s_dyes);
        _noDye.SetPixels([s_dyes[0]]);
        Plain = Make("plain", _dyeMask);
        Weapon = Make("weapon", _dyeMask);
        Weapon.SetFloat("_IsWeapon", 1);
        Face = Make("face", _dyeMask);
        // Eye vertices hold positions in the eye picture, so their mask must read the same
        // everywhere.
        Eyes = Make("eyes", _noDye);
        foreach (var material in (Material[])[Face, Eyes])
            material.SetFloat("_IsFace", 1);
        Eyes.MainTexture = EyePicture.Make();
    }

    public Material Plain { get; }

    public Material Weapon { get; }

    public Material Face { get; }

    public Material Eyes { get; }

    /// <summary>
    /// Hits the pixel's centre: channel 2 gives 2.5 / 5 = 0.5.
    /// </summary>
    public static Vector2 UvOfDye(int channel) => new((channel + 0.5f) / s_dyes.Length, 0.5f);

    /// <summary>
    /// Follows the order in which Form fills sub-meshes: plain triangles, then painted eyes.
    /// </summary>
    public Material[] For(Mesh mesh) => mesh.SubMeshes.Count > 1 ? [mesh.BlendShapes.Count > 0 ? Face : Plain, Eyes] : [Plain];

    public void AddTo(BundleWriter bundle)
    {
        foreach (var asset in (Asset[])[Plain, Weapon, Face, Eyes, _dyeMask, _noDye, Eyes.MainTexture!])
            bundle.Add(asset);
    }

    private static Material Make(string name, Texture2D dyeMask)
    {
        var material = new Material(ShaderName) { Name = name };
        material.SetTexture("_DyeMask", dyeMask);
        material.SetFloat("_Rim", Rim);
        return material;
    }
}
