using System.Numerics;

namespace Engine.Rendering;

/// <summary>A value that a shader asks of its material, as listed in the head of its text.</summary>
public sealed record ShaderProperty(PropertyId Id, PropertyKind Kind, Vector4 Default, string DefaultTexture, float Min, float Max)
{
    public string Name => Id.Name;
}
