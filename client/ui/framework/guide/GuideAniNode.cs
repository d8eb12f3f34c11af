using Engine.Animation;

namespace Client.UI;

/// <summary>Tells the guide when the opening animation of its element has ended.</summary>
public sealed class GuideAniNode : Component
{
    [Authored] public ClipPlayer? m_Animation;
    [Authored] public TweenComponent? m_TweenAnimation;
    [Authored] public int m_GuideId;

    /// <summary>The frame of the clip at which the animation counts as ended.</summary>
    [Authored] public int m_FrameRate;

    private bool check_flag;
    private int ani_end;

    /// <summary>1 when the animation has ended, otherwise 0.</summary>
    public int GetAniStatus() => ani_end;

    public void StartCheck() => check_flag = true;

    protected override void OnDisabled() => ani_end = 0;

    protected override void OnUpdate()
    {
        if (!check_flag)
            return;
        if (m_Animation?.DefaultClip is { } clip && m_Animation[clip.Name] is { } state && FrameOf(state) >= m_FrameRate)
            End("check_flag + ");
        if (m_TweenAnimation?.Tween is { IsComplete: true })
            End("check_flag1");
    }

    // The frame that the clip shows. A clip that has ended stays at its last frame.
    private static int FrameOf(ClipState state)
    {
        float frames = state.Clip.Length * state.Clip.FrameRate;
        float frame = MathF.Floor(frames * state.NormalizedTime);
        return (int)(state.Clip.Loops ? frame % frames : frame);
    }

    private void End(string logLine)
    {
        ani_end = 1;
        check_flag = false;
        Log.Info(logLine);
    }
}
