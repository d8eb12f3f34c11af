using Engine.Rendering;
using Tools.Builder;

namespace Sample.Content.Surroundings;

/// <summary>The forms and pictures that shadows, clouds and rain are drawn with.</summary>
public sealed class EnvironmentMaker : IContentMaker
{
    public void Make(PackageDraft package)
    {
        var forms = package.Bundle("prefab/mat/environment_forms.bundle");
        Mesh blob = MeshShapes.Plane(1.6f, 1.6f);
        blob.Name = "blob";
        forms.Add(blob);
    }
}
