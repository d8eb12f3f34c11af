/*
 * Runs the staged part of a battle text: an optional icon, then the pieces one by one, then the
 * clip of the whole item. InitShowTextList fills the pieces and starts the first stage, and
 * AdvancePieces has to be called repeatedly to move on, as it counts down the time. The first
 * m_PieceCount entries of the cache are in use; the rest wait for a longer text.
 */
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The icon, and the pieces of text that appear one by one. The pieces are copies of the item's "Text", and are kept for its next use.
/// </summary>
public sealed partial class UIHeadDynamicInfo
{
    /// <summary>
    /// The order is Icon, Pieces, Whole, and either of the first two can be left out. Whole is also
    /// the state after clearing.
    /// </summary>
    private enum EPhase
    {
        Whole,
        Icon,
        Pieces,
    }

    private readonly List<TextLook> m_CacheSingleShowTextList = [];
    private SceneObject? m_SpriteObj;
    private YuloSprite? m_Sprite;
    private Label? m_PropertyText;

    /// <summary>How many of the pieces are in use, counted from the first.</summary>
    private int m_PieceCount;
    private EPhase m_Phase;
    private int m_CurPlayAniIndex;
    /// <summary>
    /// Seconds left until the next piece may start.
    /// </summary>
    private float m_CurPlayAniTime;
    private ShowTextAnimController? m_CurPieceController;

    private void InitShowTextList(HeadBarInfo rule)
    {
        m_PropertyText?.Owner.SetActive(false);
        // Has to run before InitIcon, since it sets the phase back to Whole and would undo the
        // Icon phase.
        ClearActiveSingleShowText();
        InitIcon(rule);
        foreach (string text in showTextList ?? [])
            if (GetSingleShowText() is { } piece)
            {
                piece.Transform.LocalScale = Vector3.One;
                piece.Text = text;
            }
        // With an icon clip, AdvancePieces starts the pieces later, when the interval is over.
        if (m_Phase != EPhase.Icon)
            StartPlaySingleTextList(rule);
    }

    private void InitIcon(HeadBarInfo rule)
    {
        m_SpriteObj?.SetActive(rule.m_SpriteName != "");
        if (m_SpriteObj == null || rule.m_SpriteName == "")
            return;
        m_SpriteObj.Transform.LocalScale = Vector3.One;
        m_Sprite?.Transform.LocalScale = Vector3.One;
        m_Sprite?.SetSprite(rule.m_SpriteName);
        m_Sprite?.image?.RectTransform.AnchoredPosition = new Vector2(rule.m_IconOffsetX, rule.m_IconOffsetY);
        m_Sprite?.image?.RectTransform.SizeDelta = new Vector2(rule.m_IconWidth, rule.m_IconHeight);
        // An icon without a clip is still shown, but it doesn't hold back the pieces.
        if (rule.m_SingleIconAnimClipName == "")
            return;
        ShowTextAnimController.PlayOn(m_SpriteObj, rule.m_SingleIconAnimClipName);
        m_Phase = EPhase.Icon;
        m_CurPlayAniTime = rule.m_PlaySingleTextAnimInterval;
    }

    private Label? GetSingleShowText()
    {
        if (m_PropertyText == null || m_MidGameObj == null)
            return null;
        // Copies are made only when the cache runs out: after a text of three pieces, one of five
        // reuses three and adds two.
        if (m_PieceCount == m_CacheSingleShowTextList.Count)
        {
            var copy = m_PropertyText.Owner.Copy(m_MidGameObj.Transform);
            copy.Transform.LocalPosition = Vector3.Zero;
            copy.GetComponent<YuloGradient>()?.Enabled = false;
            m_CacheSingleShowTextList.Add(new TextLook(copy.GetComponent<Label>()!));
        }
        return m_CacheSingleShowTextList[m_PieceCount++].Label;
    }

    private void StartPlaySingleTextList(HeadBarInfo rule)
    {
        // Without pieces or without a clip for them there is nothing to stage, so all appear at
        // once and the whole item's clip starts.
        if (m_PieceCount > 0 && rule.m_SingleAnimClipName != "")
        {
            m_Phase = EPhase.Pieces;
            PlaySingleShowTextAnim(rule, 0);
            return;
        }
        for (int i = 0; i < m_PieceCount; i++)
            m_CacheSingleShowTextList[i].Label.Owner.SetActive(true);
        m_Phase = EPhase.Whole;
        InitFloatTextAnimController(rule);
    }

    private void PlaySingleShowTextAnim(HeadBarInfo rule, int index)
    {
        var piece = m_CacheSingleShowTextList[index].Label.Owner;
        piece.SetActive(true);
        m_CurPieceController = ShowTextAnimController.PlayOn(piece, rule.m_SingleAnimClipName);
        m_CurPlayAniIndex = index;
        m_CurPlayAniTime = rule.m_PlaySingleTextAnimInterval;
    }

    /// <summary>
    /// Shows one piece after the other at fixed intervals, and then waits for the clip of the last one. False when all of that has ended.
    /// </summary>
    private bool AdvancePieces(HeadBarInfo rule)
    {
        if (m_Phase == EPhase.Whole)
            return false;
        // With an interval of 0.1, the next piece starts in the first call that brings the time
        // below 0. The timer then restarts in full, so a long frame shows one piece, not several.
        m_CurPlayAniTime -= Time.Delta;
        if (m_Phase == EPhase.Icon)
        {
            if (m_CurPlayAniTime < 0)
                StartPlaySingleTextList(rule);
        }
        else if (m_CurPlayAniIndex < m_PieceCount - 1)
        {
            if (m_CurPlayAniTime < 0)
                PlaySingleShowTextAnim(rule, m_CurPlayAniIndex + 1);
        }
        else if (m_CurPieceController?.IsAnimEnd() != false)
        {
            m_Phase = EPhase.Whole;
            InitFloatTextAnimController(rule);
        }
        // Also true in the call that enters Whole; false comes only with the next one.
        return true;
    }

    private void ClearActiveSingleShowText()
    {
        // Goes backwards so that the count is right after each step and ends at 0. The objects
        // stay in the cache, emptied and hidden.
        for (; m_PieceCount > 0; m_PieceCount--)
        {
            var piece = m_CacheSingleShowTextList[m_PieceCount - 1].Label;
            piece.Text = "";
            piece.Owner.SetActive(false);
            piece.GetComponent<ShowTextAnimController>()?.Clear();
        }
        m_Phase = EPhase.Whole;
    }
}
