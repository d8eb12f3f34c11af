using Engine.UI;

namespace Client.UI;

/// <summary>An animated sprite of a sprite asset.</summary>
[Authored]
public sealed class DynamicSpriteInfo
{
    /// <summary>The name that markups use.</summary>
    [Authored] public string m_Key = "";
    [Authored] public List<Sprite?> m_SpriteList = [];

    /// <summary>Frames a second; 0 for the speed of the asset.</summary>
    [Authored] public float m_AnimationSpeed;

    public int FrameCount => m_SpriteList.Count;
}
