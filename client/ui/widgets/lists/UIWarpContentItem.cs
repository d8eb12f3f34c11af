using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>An item of a list with cells of equal size. It can be enlarged while selected, and alternate between several backgrounds.</summary>
public sealed class UIWarpContentItem : RecyclingListItem
{
    [Authored] public SceneObject? m_ChangeObj;
    [Authored] public Vector3 m_SelScale = Vector3.One;
    [Authored] public Image? m_TargetGraphic;
    [Authored] public List<Sprite?> m_BgSprites = [];

    public override void SetSelect(bool active)
    {
        base.SetSelect(active);
        m_ChangeObj.OrNull()?.Transform.LocalScale = active ? m_SelScale : Vector3.One;
    }

    protected override void OnPlaced()
    {
        GetComponent<UIWarpContentItemOffset>()?.UpdateOffset();
        if (m_TargetGraphic.IsAlive() && m_BgSprites.Count > 0)
            m_TargetGraphic.Sprite = m_BgSprites[Index % m_BgSprites.Count];
    }
}
