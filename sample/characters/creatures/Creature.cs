using System.Numerics;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>A model that is loaded as one piece: its name, its bones and the meshes on them.</summary>
/// <param name="Height">Metres up to its top, where the name plate begins.</param>
public sealed record Creature(string Name, Rig Rig, float Height, params Mesh[] Meshes)
{
    /// <summary>How much larger it is than it was formed.</summary>
    public Vector3 Stature { get; init; } = Vector3.One;

    /// <summary>A simpler form of the first mesh, on the same bones, to show from a distance on.</summary>
    public Mesh? Far { get; init; }

    public static Creature Of(string name, Rig rig, float height, Action<Form> shape)
    {
        var form = new Form(rig);
        shape(form);
        return new Creature(name, rig, height, form.ToMesh("body"));
    }
}
