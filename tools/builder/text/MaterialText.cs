using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Rendering;

namespace Tools.Builder.Text;

/// <summary>
/// Reads materials: `material gold { shader: World/Lit  _Color: #ffcc33  _MainTex: prefab/mat/metal#scratches }`. All properties of the shader can be
/// set, and also `queue` and `keywords`.
/// </summary>
internal sealed class MaterialText : AssetText
{
    public override string Word => "material";

    public override void Read(SourceItem item, TextBundle into)
    {
        var items = item.Value.TakeBlock();
        var shaderName = items.FirstOrDefault(i => i.Key == "shader")?.Value ?? throw item.Mistake("a material needs a shader");
        var shader = Shader.Find(shaderName.Take("a shader")) ?? throw shaderName.Mistake($"there is no shader {shaderName}");
        into.Compiler.AddNeeds(into, AssetAddresses.Find(shader)?.Bundle);
        var material = new Material(shader, item.TakeName());
        foreach (var part in items)
        {
            switch (part.Key)
            {
                case "shader":
                    break;
                case "queue":
                    material.RenderQueue = (int)part.Value.TakeNumber();
                    break;
                case "keywords":
                    foreach (var keyword in part.Value.List ?? [part.Value])
                        material.SetKeyword(keyword.Take("a keyword"), true);
                    break;
                default:
                    SetProperty(material, shader, part, into);
                    break;
            }
        }
        into.Writer.Add(material);
    }

    private static void SetProperty(Material material, Shader shader, SourceItem part, TextBundle into)
    {
        // Each texture property also has a property for the texture's scale and offset.
        if (part.Key.EndsWith("_ST", StringComparison.Ordinal))
        {
            material.SetVector(part.Key, new Vector4(FieldText.ReadNumbers(part.Value, 4)));
            return;
        }
        var property = shader.FindProperty(part.Key) ?? throw part.Mistake($"{shader.Name} has no property {part.Key}");
        switch (property.Kind)
        {
            case PropertyKind.Texture:
                material.SetTexture(part.Key, FindTexture(part.Value, into));
                break;
            case PropertyKind.Color:
                material.SetColor(part.Key, (Color)new Vector4(FieldText.ReadColor(part.Value)));
                break;
            case PropertyKind.Vector:
                material.SetVector(part.Key, new Vector4(FieldText.ReadNumbers(part.Value, 4)));
                break;
            default:
                material.SetFloat(part.Key, (float)part.Value.TakeNumber());
                break;
        }
    }

    // Returns a small placeholder with the address of the real texture. Only the address is written to the bundle.
    private static Texture2D FindTexture(SourceValue reference, TextBundle into)
    {
        var standIn = new Texture2D(1, 1);
        AssetAddresses.Set(standIn, into.FindAsset(typeof(Texture), reference.Take("a texture"), reference));
        return standIn;
    }
}
