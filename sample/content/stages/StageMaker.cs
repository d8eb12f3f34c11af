using Engine;
using Engine.Rendering;
using Tools.Builder;

namespace Sample.Content.Stages;

/// <summary>Creates the meshes for the stage on which panels show their models, and for the screen behind a speaker.</summary>
public sealed class StageMaker : IContentMaker
{
    private const int Sides = 96;

    public void Make(PackageDraft package)
    {
        var plinth = new MeshBuilder();
        plinth.Lathe(Sides, [new(1.12f, -0.25f), new(1.12f, -0.13f), new(1.02f, -0.11f), new(1.02f, -0.02f), new(1, 0), new(0.97f, 0), new(0.91f, 0),
            new(0.91f, 0), new(0.88f, 0), new(0.88f, 0), new(0, 0)], colors: ring => ring is 7 or 8 ? new Color32(150, 150, 150) : Color32.White);

        var bundle = package.Bundle("prefab/mat/stage_forms.bundle");
        bundle.Add(plinth.Build("plinth"));
        bundle.Add(MeshShapes.Quad);
    }
}
