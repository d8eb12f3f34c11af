using System.Collections;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>A marquee: a text too wide for its mask leaves to the left, comes back from the right, rests, and goes again.</summary>
public sealed class PaoMaDengText : Component
{
    private const int LinearEase = 1;

    /// <summary>Units a second.</summary>
    public static float s_MoveSpeed = 200;

    /// <summary>Seconds of rest before each pass.</summary>
    public static float s_StayTime = 2;

    [Authored] public RectTransform? m_MaskRectTrans;
    [Authored] public Label? m_ShowText;

    /// <summary>Above 0 these count instead of the common ones.</summary>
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

    /// <summary>The text stays where it is.</summary>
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

    // On first use: scripts set the text of marquees that have never been shown.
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
            // Measured for each pass, since the window may get another shape.
            float width = label.PreferredWidth, maskWidth = mask.Rect.Width;
            float show = LeftEdgeOf(mask, label) - LeftEdgeOf(label, width);
            Place(show);
            yield return rest;
            yield return Move(show, show - width, speed);
            yield return Move(show + maskWidth, show, speed);
        }
        m_IsPlaying = false;
    }

    /// <summary>Where the text begins, from its label's pivot. A label that is sized to its text may not have its new size yet.</summary>
    private static float LeftEdgeOf(Label label, float textWidth)
    {
        var rect = label.RectTransform;
        float side = (int)label.Alignment % 3 * 0.5f;
        return label.GetComponent<ContentSizeFitter>() != null ? -rect.Pivot.X * textWidth : rect.Rect.X + side * (rect.Rect.Width - textWidth);
    }

    /// <summary>Where the mask begins, in the space in which the label moves.</summary>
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
