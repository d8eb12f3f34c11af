namespace Engine.Rendering;

/// <summary>One way in which a shader draws: "main" into the picture, "shadow" into shadow maps, others by name for render features.</summary>
internal sealed class ShaderPass(string name)
{
    public string Name { get; } = name;

    public DrawState State = DrawState.Opaque;

    /// <summary>Parts of the state that the material chooses by a number.</summary>
    public List<(string Part, PropertyId Property)> Chosen { get; } = [];

    /// <summary>The two properties by which the material chooses the blend, if it does.</summary>
    public (PropertyId Source, PropertyId Target)? BlendFactors { get; set; }

    public Dictionary<uint, ShaderProgram?> Programs { get; } = [];
}
