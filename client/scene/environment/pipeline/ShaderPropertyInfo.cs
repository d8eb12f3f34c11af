using System.Numerics;
using Engine.Rendering;

namespace Zk.ShaderUtils;

public enum EShaderPropertyType { Property, EnableKeyword, DisableKeyword }

/// <summary>A change to a material that is stored in content: a value that is set at once or gradually, or a keyword that is switched.</summary>
[Authored]
public sealed class ShaderPropertyInfo
{
    public EShaderPropertyType type;
    public string name = "";
    public Color color_value;
    public Vector4 vec_value;
    public float float_value;
    public int int_value;
    public Texture? tex_value;

    /// <summary>How many seconds the change takes. From 0 down, it is made at once.</summary>
    public float duration;

    /// <summary>Applies the changes if the material uses exactly this shader.</summary>
    /// <param name="tweens">The tweens that are started here are added to this list, so that the caller can stop them.</param>
    public static void Replace(Material? material, Shader? shader, List<ShaderPropertyInfo>? list, List<Tween>? tweens = null)
    {
        if (!material.IsAlive() || shader == null || material.Shader != shader || list == null)
            return;
        foreach (var change in list)
        {
            if (string.IsNullOrEmpty(change.name))
                continue;
            if (change.type != EShaderPropertyType.Property)
                material.SetKeyword(change.name, on: change.type == EShaderPropertyType.EnableKeyword);
            else if (shader.FindProperty(change.name) is { } property && change.Start(material, property) is { } blend)
                tweens?.Add(blend);
        }
    }

    private Tween? Start(Material material, ShaderProperty property)
    {
        if (duration > 0 && property.Kind != PropertyKind.Texture)
            return Tweens.Float(0, 1, duration, part => Approach(material, property, part));
        Approach(material, property, 1);
        return null;
    }

    // Moves the value towards its target. Each step begins with the result of the last one.
    private void Approach(Material material, ShaderProperty property, float part)
    {
        PropertyId id = property.Id;
        switch (property.Kind)
        {
            case PropertyKind.Color:
                material.SetColor(id, (Color)Vector4.Lerp(material.GetVector(id), color_value, part));
                break;
            case PropertyKind.Vector:
                material.SetVector(id, Vector4.Lerp(material.GetVector(id), vec_value, part));
                break;
            case PropertyKind.Float or PropertyKind.Range:
                material.SetFloat(id, float.Lerp(material.GetFloat(id), float_value, Math.Clamp(part, 0, 1)));
                break;
            case PropertyKind.Int:
                material.SetInt(id, int_value);
                break;
            case PropertyKind.Texture:
                material.SetTexture(id, tex_value);
                break;
        }
    }
}
