using Engine.UI;

namespace Client.UI;

/// <summary>An animated sprite of a sprite asset.</summary>
[Authored]
public sealed class DynamicSpriteInfo
{
    /// <summary>The name by which texts refer to it.</summary>
    [Authored] public string m_Key = "";
    [Authored] public List<Sprite?> m_SpriteList = [];

    /// <summary>Animation frames per second; 0 to use the speed of the asset.</summary>
    [Authored] public float m_AnimationSpeed;

    public int FrameCount => m_SpriteList.Count;
}
