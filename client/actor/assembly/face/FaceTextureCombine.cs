using Engine.Rendering;

namespace Client.Actor;

/// <summary>Paints brows, eyes and the like into the textures of a face's second material. Sits on the face's mesh.</summary>
public sealed class FaceTextureCombine : Component
{
    private const int PaintedSlot = 1;

    // The formats of the configuration that keep more than a byte for each colour.
    private const int HalfFloatFormat = 2, FloatFormat = 11;

    [Authored] public SkinnedRenderer? m_SkinRenderer;
    [Authored] public Material? mMat;

    private readonly Dictionary<int, RenderTexture?> mTextures = [];

    /// <summary>Does nothing for a kind of texture or a part that the configuration doesn't know.</summary>
    public void SetTexture(Texture? new_texture, int textureType, int part_type)
    {
        if (!new_texture.IsAlive())
            return;
        if (!mTextures.TryGetValue(textureType, out var composed))
            mTextures[textureType] = composed = CreateTexture(textureType);

        // A head that was parked has lost its own materials, so they are given the texture again.
        if (composed != null)
            Show(composed, textureType);
        ChangeTexture(composed, new_texture, part_type);
    }

    public RenderTexture? CreateTexture(int textureType)
    {
        int size = FaceTextureConst.s_FaceTextureSize;
        var format = FaceTextureConst.s_RTFormat is HalfFloatFormat or FloatFormat ? RenderFormat.Hdr : RenderFormat.Rgba32;
        var texture = new RenderTexture(size, size, format: format);
        return Show(texture, textureType) ? texture : null;
    }

    public void ChangeTexture(Texture? srcTexture, Texture? newTexture, int part_type)
    {
        if (srcTexture is not RenderTexture composed || !newTexture.IsAlive() || !FaceTextureConst.s_FacePartOffset.TryGetValue(part_type, out var rect))
            return;
        FaceTextureConst.s_BlitMat.SetVector("_DrawRect", rect);
        Drawing.Copy(newTexture, composed, FaceTextureConst.s_BlitMat);
    }

    protected override void OnCreated() => m_SkinRenderer = m_SkinRenderer.OrNull() ?? GetComponent<SkinnedRenderer>();

    protected override void OnDestroyed()
    {
        foreach (var texture in mTextures.Values)
            texture?.Destroy();
    }

    private bool Show(RenderTexture texture, int textureType)
    {
        if (!FaceTextureConst.sTextureTypes.TryGetValue(textureType, out string? property) || m_SkinRenderer?.GetOwnMaterial(PaintedSlot) is not { } material)
            return false;
        material.SetTexture(property, texture);
        return true;
    }
}
