using System.Numerics;

namespace Engine.Rendering;

/// <summary>A property that a shader declares and materials set.</summary>
public sealed record ShaderProperty(PropertyId Id, PropertyKind Kind, Vector4 Default, string DefaultTexture, float Min, float Max)
{
    public string Name => Id.Name;
}
