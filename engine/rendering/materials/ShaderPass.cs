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

    /// <summary>
    /// True when the pass adds its light to what is behind it, or the material may choose so. Such light fades out in fog. All other colours mix with
    /// that of the fog.
    /// </summary>
    public bool MayAddLight
        => State.Blend is not (BlendMode.Off or BlendMode.Alpha) || BlendFactors != null || Chosen.Exists(static choice => choice.Part == "blend");

    public Dictionary<uint, ShaderProgram?> Programs { get; } = [];
}
