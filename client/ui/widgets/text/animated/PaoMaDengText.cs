using System.Collections;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Scrolls a text that is too wide for its mask: it moves out to the left, comes back in from the right, pauses and starts again.</summary>
public sealed class PaoMaDengText : Component
{
    private const int LinearEase = 1;

    /// <summary>Speed in units per second.</summary>
    public static float s_MoveSpeed = 200;

    /// <summary>Seconds of pause before each round.</summary>
    public static float s_StayTime = 2;

    [Authored] public RectTransform? m_MaskRectTrans;
    [Authored] public Label? m_ShowText;

    /// <summary>Speed and pause of this text; with 0 or less, the common values are used.</summary>
    [Authored] public float m_MoveSpeed = -1;
    [Authored] public float m_StayTime = -1;

    private Vector2? m_StartPosition;
    private Tween? m_Tweener;
    private bool m_IsInited;
    private bool m_IsPlaying;

    public void SetText(string text)
    {
        FindParts();
        if (!m_ShowText.IsAlive() || m_ShowText.Text == text)
            return;
        m_ShowText.Text = text;
        ResetShow();
    }

    public void ResetShow()
    {
        Clear();
        ShowText();
    }

    public void ShowText()
    {
        FindParts();
        if (m_IsPlaying || !IsActiveAndEnabled || !m_ShowText.IsAlive() || m_ShowText.Text.Length == 0 || !m_MaskRectTrans.IsAlive())
            return;
        if (m_ShowText.PreferredWidth > m_MaskRectTrans.Rect.Width)
            StartRoutine(Scroll(m_ShowText, m_MaskRectTrans));
        else if (m_StartPosition is { } start)
            m_ShowText.RectTransform.AnchoredPosition = start;
    }

    /// <summary>Stops the movement. The text stays where it is.</summary>
    public void Clear()
    {
        m_IsPlaying = false;
        StopAllRoutines();
        m_Tweener?.Kill();
        m_Tweener = null;
    }

    protected override void OnStarted()
    {
        m_IsInited = true;
        ShowText();
    }

    protected override void OnEnabled()
    {
        if (m_IsInited)
            ShowText();
    }

    protected override void OnDisabled() => Clear();

    // Called on first use, because scripts also set texts that have never been shown.
    private void FindParts()
    {
        m_MaskRectTrans ??= Owner.GetComponentInChildren<RectTransform>(includeInactive: true);
        m_ShowText ??= Owner.GetComponentInChildren<Label>(includeInactive: true);
        m_StartPosition ??= m_ShowText?.RectTransform.AnchoredPosition;
    }

    private IEnumerator Scroll(Label label, RectTransform mask)
    {
        m_IsPlaying = true;
        float speed = m_MoveSpeed > 0 ? m_MoveSpeed : s_MoveSpeed;
        var rest = new WaitForSeconds(m_StayTime > 0 ? m_StayTime : s_StayTime);

        while (label.IsAlive() && mask.IsAlive())
        {
            // Measured for each round, because the window size may change.
            float width = label.PreferredWidth, maskWidth = mask.Rect.Width;
            float show = LeftEdgeOf(mask, label) - LeftEdgeOf(label, width);
            Place(show);
            yield return rest;
            yield return Move(show, show - width, speed);
            yield return Move(show + maskWidth, show, speed);
        }
        m_IsPlaying = false;
    }

    /// <summary>
    /// The left edge of the text relative to the label's pivot. If the label's size follows its text, it may not have been updated yet, so the text
    /// width is used.
    /// </summary>
    private static float LeftEdgeOf(Label label, float textWidth)
    {
        var rect = label.RectTransform;
        float side = (int)label.Alignment % 3 * 0.5f;
        return label.GetComponent<ContentSizeFitter>() != null ? -rect.Pivot.X * textWidth : rect.Rect.X + side * (rect.Rect.Width - textWidth);
    }

    /// <summary>The left edge of the mask in the coordinates in which the label moves.</summary>
    private static float LeftEdgeOf(RectTransform mask, Label label)
    {
        var edge = new Vector3(mask.Rect.X, 0, 0);
        return label.Transform.Parent is { } space && space != mask ? space.InverseTransformPoint(mask.TransformPoint(edge)).X : edge.X;
    }

    private WaitForSeconds Move(float from, float to, float speed)
    {
        float seconds = MathF.Abs(to - from) / speed;
        m_Tweener?.Kill();
        Place(from);
        m_Tweener = Tweens.Float(from, to, seconds, Place).Ease(LinearEase).For(this);
        return new WaitForSeconds(seconds);
    }

    private void Place(float x) => m_ShowText.OrNull()?.Transform.LocalPosition = m_ShowText!.Transform.LocalPosition.WithX(x);
}
