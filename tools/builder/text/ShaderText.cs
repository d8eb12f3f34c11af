using System.Text;
using Engine.Assets;
using Engine.Rendering;

namespace Tools.Builder.Text;

/// <summary>Reads shaders: `shader Effects/Glow { file: glow.shader }`. The file must contain the same name.</summary>
internal sealed class ShaderText : AssetText
{
    public override string Word => "shader";

    // The shader is registered here, before any asset is read, because materials find their shader by its name and store where it is.
    public override AssetInfo Describe(SourceItem item, TextBundle into)
    {
        if (item.Value.TakeBlock() is not [{ Key: "file" } file])
            throw item.Mistake("a shader needs its file");
        var shader = Shader.Add(Encoding.UTF8.GetString(into.ReadFile(file.Value)));
        if (shader.Name != item.TakeName())
            throw item.Mistake($"the file calls the shader \"{shader.Name}\"");
        AssetAddresses.Set(shader, new AssetAddress(into.Writer.Name, shader.Name, Word));
        return base.Describe(item, into);
    }

    public override void Read(SourceItem item, TextBundle into) => into.Writer.Add(Shader.Find(item.TakeName())!);
}
