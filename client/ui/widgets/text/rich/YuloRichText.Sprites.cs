/*
 * Places the sprites of the text and animates them. While the label's mesh is filled, CalcQuadTag
 * looks up the corner of each character that reserves space for a sprite, stores it with the image
 * in m_spriteInfoList, and has DrawSprite build the second mesh from that list. Between layouts,
 * DrawSpriteAnimation changes only the images in the list and redraws from the stored corners.
 * Nothing is drawn until UpdateSpriteAsset has found a graphic and its asset.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.UI;

namespace Client.UI;

/// <summary>The sprites inside the text. They are drawn as a second mesh by the <see cref="SpriteGraphic"/> below the label.</summary>
public partial class YuloRichText
{
    /// <summary>How far a sprite reaches below the base line, relative to the font size.</summary>
    private const float s_Off = 0.1945f;

    private readonly List<InlineSpriteInfo> m_spriteInfoList = [];
    private SpriteAsset? m_spriteAsset;
    private SpriteGraphic? m_spriteGraphic;
    private VertexBuffer? m_spriteMesh;
    private bool m_IsDynamicSprite;

    private struct InlineSpriteInfo
    {
        /// <summary>The lower left corner of the character that reserves the sprite's space.</summary>
        public Vector2 textpos;
        public SpriteTagInfo tag;
        public Sprite? shown;
        public DynamicSpriteInfo? dynamicSpriteInfo;
        public float animationSpeed;
        public float tempAnimationTime;
        public int animation_index;
    }

    public void UpdateSpriteAsset()
    {
        if (!m_spriteGraphic.IsAlive())
            m_spriteGraphic = Owner.GetComponentInChildren<SpriteGraphic>(includeInactive: true);
        if (m_spriteGraphic != null)
            m_spriteAsset = m_spriteGraphic.m_spriteAsset;
    }

    private void CalcQuadTag(VertexBuffer stream)
    {
        if (!m_spriteAsset.IsAlive())
            return;

        m_spriteInfoList.Clear();
        m_IsDynamicSprite = false;
        var limit = GetComponent<LimitVisibleCharacters>();
        foreach (var tag in m_spriteTagInfoList)
        {
            // The lower left corner is the last of a character's four vertices, so character 5 has
            // it at vertex 23.
            int lowerLeft = tag.index * QuadCorners + 3;
            // The tags are in text order, so after the first one that is cut off or not yet
            // visible, the rest can be skipped.
            if (lowerLeft >= stream.Count || limit?.Shows(tag.index) == false)
                break;

            var quad = new InlineSpriteInfo { textpos = stream[lowerLeft].Position.XY(), tag = tag, shown = m_spriteAsset.GetSprite(tag.name) };
            if (m_spriteAsset.GetDynamicSpriteInfo(tag.name) is { FrameCount: > 0 } frames)
            {
                m_IsDynamicSprite = true;
                quad.dynamicSpriteInfo = frames;
                quad.animationSpeed = frames.m_AnimationSpeed > 0 ? frames.m_AnimationSpeed : m_spriteAsset.m_AnimationSpeed;
                quad.shown = frames.m_SpriteList[0];
            }
            m_spriteInfoList.Add(quad);
        }
        DrawSprite();
    }

    private void DrawSprite()
    {
        if (!m_spriteAsset.IsAlive() || !m_spriteGraphic.IsAlive())
            return;

        m_spriteMesh ??= new VertexBuffer();
        m_spriteMesh.Clear();
        var tint = (Color32)Color.White.WithAlpha(Color.A);
        foreach (var quad in m_spriteInfoList)
        {
            // Centring moves half of the height beyond the font size below the line: a rate of 1.5
            // adds 0.25 to the drop, 0.4445 in all.
            float drop = s_Off + (m_SpriteCenterAlignment ? (quad.tag.rate - 1) * 0.5f : 0);
            var corner = quad.textpos - new Vector2(0, ShownFontSize * drop);
            var uv = m_spriteAsset.UvOf(quad.shown);
            m_spriteMesh.AddQuad(corner, corner + quad.tag.size, tint, uv.Min, uv.Max);
        }
        // An empty list must get here too, because showing an empty mesh is what removes the
        // sprites in OnDisabled.
        m_spriteGraphic.Show(m_spriteMesh);
    }

    private void DrawSpriteAnimation()
    {
        bool hasChanged = false;
        // The entries are structs, so they are changed by reference; the list must not grow or
        // shrink during the loop.
        foreach (ref var quad in CollectionsMarshal.AsSpan(m_spriteInfoList))
        {
            // The speed is in frames per second: at 10, the sum reaches 1 after 0.1 seconds.
            if (quad.dynamicSpriteInfo is not { } frames || (quad.tempAnimationTime += Time.Delta * quad.animationSpeed) < 1)
                continue;
            quad.tempAnimationTime = 0;
            quad.animation_index = (quad.animation_index + 1) % frames.FrameCount;
            quad.shown = frames.m_SpriteList[quad.animation_index];
            hasChanged = true;
        }
        if (hasChanged)
            DrawSprite();
    }
}
