/*
 * Both getters first search their static list for a matching material; on a miss, NewMaterial
 * builds one, which is completed and added to the list. Callers receive the shared object itself,
 * so changing it alters every outline that uses it.
 */
using System.Numerics;
using Engine.Rendering;

namespace R5.UI;

/// <summary>
/// The materials of the outlines. Outlines that look the same share one, so that they can be drawn together. The materials are never freed.
/// </summary>
public partial class Outline
{
    private const float ColorTolerance = 0.01f;

    private static readonly List<MaterialInfo> matList = [];
    private static readonly List<SoftMaterialInfo> softMatList = [];

    private readonly record struct MaterialInfo(int width, Color color, bool ztest_alway, Material mat);

    private readonly record struct SoftMaterialInfo(int width, Color color, SoftEdges edges, Material mat);

    private static Shader? out_shader => Shader.Find(ShaderNameConsts.UI_OutlineEx);

    private static Shader? soft_shader => Shader.Find(ShaderNameConsts.UI_SoftClipOutline);

    /// <summary>Null while the shader is not loaded.</summary>
    public static Material? GetMaterial(int width, Color color, bool ztestAlways)
    {
        // Destroyed materials leave the list first, so the loop needs no test for them;
        // GetSoftMaterial tests during its search instead.
        matList.RemoveAll(static known => !known.mat.IsAlive());
        foreach (var known in matList)
            if (known.width == width && known.ztest_alway == ztestAlways && LookAlike(known.color, color))
                return known.mat;

        // A missing shader adds nothing to the list, so a later call tries again.
        if (NewMaterial(out_shader, width, color) is not { } material)
            return null;
        if (ztestAlways)
            material.SetFloat("_DepthTest", 0);
        matList.Add(new MaterialInfo(width, color, ztestAlways, material));
        return material;
    }

    public static Material? GetSoftMaterial(int width, Color color, SoftEdges edges)
    {
        foreach (var known in softMatList)
            if (known.width == width && known.edges == edges && LookAlike(known.color, color) && known.mat.IsAlive())
                return known.mat;

        if (NewMaterial(soft_shader, width, color) is not { } material)
            return null;
        // The edges are stored in the material, so only outlines with equal edges may share it.
        edges.ApplyTo(material);
        softMatList.Add(new SoftMaterialInfo(width, color, edges, material));
        return material;
    }

    private static Material? NewMaterial(Shader? shader, int width, Color color)
    {
        if (shader == null)
            return null;
        var material = new Material(shader, shader.Name);
        material.SetColor("_OutlineColor", color);
        material.SetFloat("_OutlineWidth", width);
        return material;
    }

    /// <summary>
    /// Compares all four channels, alpha included: 0.500 matches 0.508 but not 0.520. A caller may
    /// therefore get a colour slightly different from the one requested.
    /// </summary>
    private static bool LookAlike(Vector4 a, Vector4 b) => Vector4.LessThanOrEqualAll(Vector4.Abs(a - b), new Vector4(ColorTolerance));
}
