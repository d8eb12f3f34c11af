/*
 * Stores a material as its shader, render queue, keywords and property values. Reading follows the
 * same order and puts the values into the sheet of a new material. Shaders, keywords and
 * properties are stored by name, the shader also as a reference.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.Assets;

internal sealed class MaterialKind : AssetKind<Material>
{
    public override string Name => "material";

    protected override bool NeedsMainThread => true;

    internal override EngineObject Copy(EngineObject original) => ((Material)original).Copy();

    protected override void Write(Material asset, AssetWriter to)
    {
        to.WriteName(asset.Shader?.Name ?? "");
        to.WriteShader(asset.Shader);
        // -1 marks a material without a queue of its own.
        to.Write(asset.HasOwnQueue ? asset.RenderQueue : -1);
        to.Write(asset.Keywords.Count);
        foreach (string keyword in asset.Keywords)
            to.WriteName(keyword);

        to.Write(asset.Sheet.Count);
        for (int i = 0; i < asset.Sheet.Count; i++)
        {
            ref readonly var value = ref asset.Sheet.Values[i];
            to.WriteName(new PropertyId(asset.Sheet.Ids[i]).Name);
            to.Write((byte)value.Kind);
            // Matrices and vector arrays keep their numbers in Reference; other kinds have a
            // single vector, written as an array of one. So Read can read an array whatever the
            // kind is.
            to.WriteArray<Vector4>(value.Reference as Vector4[] ?? [value.Numbers]);
            if (value.Kind == PropertyKind.Texture)
                to.WriteReference((Texture?)value.Reference);
        }
    }

    protected override Material Read(AssetReader from)
    {
        string shaderName = from.ReadName();
        // The name is the fallback for a reference that yields nothing. If both fail, the material
        // is still made, without a shader.
        var shader = from.ReadReference<Shader>() ?? Shader.Find(shaderName);
        if (shader == null && shaderName.Length > 0)
            Log.Error($"A material lacks its shader: there is no \"{shaderName}\"");

        var material = new Material(shader) { RenderQueue = from.ReadInt() };
        for (int left = from.ReadCount(); left > 0; left--)
            material.SetKeyword(from.ReadName(), true);
        for (int left = from.ReadCount(); left > 0; left--)
        {
            PropertyId id = from.ReadName();
            var kind = (PropertyKind)from.ReadByte();
            Vector4[] numbers = from.ReadArray<Vector4>();
            // Only textures have a further reference in the data. This must agree with the
            // condition in Write, or all that follows is read from the wrong place.
            object? reference = kind switch
            {
                PropertyKind.Texture => from.ReadReference<Texture>(),
                PropertyKind.Matrix or PropertyKind.VectorArray => numbers,
                _ => null,
            };
            // The first vector serves as the plain value; an empty array gives a zero vector.
            material.Sheet.Set(id, kind, numbers.FirstOrDefault(), reference);
        }
        return material;
    }
}
