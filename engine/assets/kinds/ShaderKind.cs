using Engine.Rendering;

namespace Engine.Assets;

internal sealed class ShaderKind : AssetKind<Shader>
{
    public override string Name => "shader";

    // A new shader is added to the list of all shaders.
    protected override bool NeedsMainThread => true;

    protected override void Write(Shader asset, AssetWriter to) => to.Write(asset.Text);

    protected override Shader Read(AssetReader from) => Shader.Add(from.ReadText());
}
