/*
 * Puts the shared meshes into one bundle and the pictures into another. The tree is generated once
 * and then split by NatureForms.PartOf.
 */
using System.Numerics;
using Engine;
using Tools.Builder;
using Sample.World;

namespace Sample.Content.Nature;

/// <summary>Creates the ground, plants and rocks that all scenes share.</summary>
public sealed class NatureMaker : IContentMaker
{
    public IEnumerable<string> Sources => ["../world"];

    public void Make(PackageDraft package)
    {
        var forms = package.Bundle("prefab/mat/nature_forms.bundle");
        forms.Add(NatureForms.Ground("meadow", 160, 16, 1));
        var tree = Trees.Broad(1, 5.6f, 150);
        forms.Add(NatureForms.PartOf(tree, 0, "trunk", Vector3.Zero));
        // The vertices are moved down by 3.6 to put the origin inside the crown, so it must be
        // placed 3.6 above the trunk's origin.
        forms.Add(NatureForms.PartOf(tree, 1, "crown", new Vector3(0, 3.6f, 0)));
        forms.Add(Named(Trees.Boulder(3), "rock"));

        var pictures = package.Bundle("prefab/mat/nature_pictures.bundle");
        pictures.Add(Named(Textures.Grass(), "grass"));
        pictures.Add(Named(Textures.Bark(), "bark"));
        pictures.Add(Named(Textures.Leaves(new Color(0.14f, 0.27f, 0.13f), new Color(0.44f, 0.59f, 0.27f)), "leaves"));
        pictures.Add(Named(Textures.Rock(), "stone"));
    }

    /// <summary>
    /// Renames the asset itself and returns it with its own type, so that it can be passed straight
    /// to Add.
    /// </summary>
    private static T Named<T>(T asset, string name) where T : Asset
    {
        asset.Name = name;
        return asset;
    }
}
