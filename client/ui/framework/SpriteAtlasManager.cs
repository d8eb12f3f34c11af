using Engine.UI;

namespace Client.UI;

/// <summary>Loads the sprite atlases of the interface and keeps them.</summary>
public sealed class SpriteAtlasManager : ComponentSingleton<SpriteAtlasManager>
{
    /// <summary>Called with the atlas, or with null, and with true if the atlas has just been loaded.</summary>
    public delegate void AtlasCallback(SpriteAtlas? atlas, bool isNew);

    private readonly Dictionary<string, SpriteAtlas> m_SpriteAtlasDic = [];

    /// <summary>The callbacks that wait for an atlas. There is an entry only while it is being loaded.</summary>
    private readonly Dictionary<string, List<AtlasCallback?>> m_CallBacks = [];

    public Dictionary<string, SpriteAtlas> GetSpriteAtlasDic() => m_SpriteAtlasDic;

    /// <summary>Calls back with the atlas of a sprite. The name ends in that of the atlas, a "-" and that of the sprite.</summary>
    public void LoadSpriteAtlas(string? atlasTexName, AtlasCallback? callback)
    {
        if (atlasTexName?.Split('-') is not [.., { Length: > 0 } atlasName, _])
            return;
        if (m_SpriteAtlasDic.TryGetValue(atlasName, out var atlas))
            callback?.Invoke(atlas, false);
        else if (m_CallBacks.TryGetValue(atlasName, out var waiting))
            waiting.Add(callback);
        else
        {
            m_CallBacks[atlasName] = [callback];
            UIResManager.GetInstance().LoadSpriteAtlas(atlasName, AtlasLoadedCallBack);
        }
    }

    public void RemoveSpriteAtlas(string atlasName)
    {
        if (!m_SpriteAtlasDic.Remove(atlasName, out var atlas))
            return;
        if (atlas.IsAlive())
            atlas.Destroy();
        UIResManager.GetInstance().DestroyPrefab(atlasName);
    }

    /// <summary>Forgets the atlases without destroying them, because images may still use them.</summary>
    public override void Clear()
    {
        m_SpriteAtlasDic.Clear();
        m_CallBacks.Clear();
    }

    private void AtlasLoadedCallBack(string atlasName, SpriteAtlas? atlas)
    {
        if (atlas != null)
            m_SpriteAtlasDic[atlasName] = atlas;
        m_CallBacks.Remove(atlasName, out var waiting);
        foreach (var callback in waiting ?? [])
            callback?.Invoke(atlas, true);
    }
}
