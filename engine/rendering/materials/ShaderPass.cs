namespace Engine.Rendering;

/// <summary>
/// One way in which a shader draws: "main" draws into the picture, "shadow" into shadow maps, and render features use others by name.
/// </summary>
internal sealed class ShaderPass(string name)
{
    public string Name { get; } = name;

    public DrawState State = DrawState.Opaque;

    /// <summary>Parts of the drawing state that the material sets by a number property.</summary>
    public List<(string Part, PropertyId Property)> Chosen { get; } = [];

    /// <summary>The two properties by which the material sets its blend mode, or null when the pass sets it.</summary>
    public (PropertyId Source, PropertyId Target)? BlendFactors { get; set; }

    /// <summary>True when the material sets the blend mode, by one property or by two.</summary>
    public bool IsBlendChosen => BlendFactors != null || Chosen.Exists(static choice => choice.Part == "blend");

    public Dictionary<uint, ShaderProgram?> Programs { get; } = [];
}
