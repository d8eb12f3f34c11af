/*
 * Fills one bundle with four meshes, two from ready-made shapes and two that Turned spins around
 * the upright axis. Each outline lists radius and height from the bottom centre to the top centre;
 * starting and ending at radius 0 closes the form at both ends.
 */
using System.Numerics;
using Engine.Rendering;
using Tools.Builder;

namespace Sample.Content.Fair;

/// <summary>The plain forms from which the attractions of the fairground are put together.</summary>
public sealed class FairMaker : IContentMaker
{
    public void Make(PackageDraft package)
    {
        var forms = package.Bundle("prefab/mat/fair_forms.bundle");
        forms.Add(MeshShapes.Plane(400, 400, cellsX: 40, cellsZ: 40));
        forms.Add(MeshShapes.Sphere(14, 9, "ball"));
        forms.Add(Turned("barrel", [new(0, 0), new(0.3f, 0), new(0.38f, 0.25f), new(0.4f, 0.45f), new(0.38f, 0.65f), new(0.3f, 0.9f), new(0, 0.9f)]));
        forms.Add(Turned("disc", [new(0, 0), new(0.5f, 0), new(0.5f, 0.04f), new(0.48f, 0.05f), new(0, 0.05f)]));
    }

    private static Mesh Turned(string name, ReadOnlySpan<Vector2> outline)
    {
        var builder = new MeshBuilder();
        builder.Lathe(20, outline);
        return builder.Build(name);
    }
}
