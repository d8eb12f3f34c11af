using Engine;
using Sample.Builder;

namespace Sample.Content.Nature;

/// <summary>Makes the ground, plants and rocks that all scenes share.</summary>
public sealed class NatureMaker : IContentMaker
{
    public void Make(PackageDraft package)
    {
        var forms = package.Bundle("prefab/mat/nature_forms.bundle");
        forms.Add(NatureForms.Ground("meadow", 160, 16, 1));
        forms.Add(NatureForms.Ground("shore", 160, 11, 4));
        forms.Add(NatureForms.Sheet("sheet", 200));
        forms.Add(NatureForms.Planks());
        forms.Add(NatureForms.Trunk());
        forms.Add(NatureForms.Lump("crown", new(3.4f, 3, 3.4f), 0.09f, 14, 1));
        forms.Add(NatureForms.Lump("bush", new(1.4f, 1, 1.4f), 0.1f, 10, 2));
        forms.Add(NatureForms.Lump("rock", new(1.6f, 1.1f, 1.3f), 0.12f, 7, 3));

        var pictures = package.Bundle("prefab/mat/nature_pictures.bundle");
        pictures.Add(NaturePictures.Grain("grass", new(0.25f, 0.42f, 0.16f), new(0.52f, 0.66f, 0.28f), 8, 1, 1));
        pictures.Add(NaturePictures.Grain("sand", new(0.78f, 0.68f, 0.48f), new(0.93f, 0.86f, 0.68f), 16, 1, 2));
        pictures.Add(NaturePictures.Grain("bark", new(0.25f, 0.17f, 0.11f), new(0.5f, 0.37f, 0.25f), 16, 4, 3));
        pictures.Add(NaturePictures.Grain("leaves", new(0.16f, 0.34f, 0.12f), new(0.45f, 0.65f, 0.25f), 16, 1, 4));
        pictures.Add(NaturePictures.Grain("stone", new(0.38f, 0.38f, 0.4f), new(0.66f, 0.65f, 0.62f), 8, 1, 5));
    }
}
