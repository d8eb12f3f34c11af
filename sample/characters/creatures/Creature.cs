using System.Numerics;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>A complete model: its name, its skeleton and its meshes.</summary>
/// <param name="Height">The model's height in metres. Its name is shown above it.</param>
public sealed record Creature(string Name, Rig Rig, float Height, params Mesh[] Meshes)
{
    /// <summary>The factor by which the model is enlarged.</summary>
    public Vector3 Stature { get; init; } = Vector3.One;

    /// <summary>A simpler version of the first mesh with the same bones. It is shown at a distance.</summary>
    public Mesh? Far { get; init; }

    public static Creature Of(string name, Rig rig, float height, Action<Form> shape)
    {
        var form = new Form(rig);
        shape(form);
        return new Creature(name, rig, height, form.ToMesh("body"));
    }
}
