using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Draws the marks on the points of a radar chart. It is a separate graphic because the marks have their own texture; the chart creates it.
/// </summary>
public sealed class YuloRadar_Point : MaskableGraphic
{
    [Authored] private YuloRadar? m_Radar;

    public override Texture? MainTexture => m_Radar.OrNull()?.m_PointSprite.OrNull()?.Texture ?? Texture2D.White;

    public void InitRadar(YuloRadar radar)
    {
        (m_Radar, RaycastTarget) = (radar, false);
        SetAllDirty();
    }

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        if (!m_Radar.IsAlive() || !m_Radar.m_PointSprite.IsAlive())
            return;
        var (uv, half) = (m_Radar.m_PointSprite.OuterUv, m_Radar.m_PointSize / 2);
        for (int i = 0; i < m_Radar.PointCount; i++)
        {
            var place = m_Radar.PositionOf(i);
            buffer.AddQuad(place - half, place + half, Color32.White, new Vector2(uv.X, uv.Y), new Vector2(uv.Z, uv.W));
        }
    }
}
