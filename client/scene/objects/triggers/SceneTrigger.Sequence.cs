using Engine.Animation;

namespace Client.Scene;

// The trigger type Animator. It plays states of an animator one after the other while an object is inside the trigger.
public sealed partial class SceneTrigger
{
    private const float LastEntryFadeSeconds = 0.2f;

    [Authored]
    public sealed class AnimatorPlayInfo
    {
        public string m_AnimName = "";

        /// <summary>How often a looping clip is played. If less than 1, it never ends.</summary>
        public int m_loopTimes;

        /// <summary>The duration of the transition to this state, in milliseconds.</summary>
        public float m_CrossFadeTime;
    }

    [Authored] public Animator? m_Animator;
    [Authored] public List<AnimatorPlayInfo> m_AnimatorNameList = [];
    [Authored] public bool m_AnimatorLoop = true;

    /// <summary>The state that is played when the object has left the trigger.</summary>
    [Authored] public string m_InitParam = "";

    /// <summary>The state that is played instead of the sequence when the trigger has been entered <see cref="m_TriggerMax"/> times.</summary>
    [Authored] public string m_MaxAniName = "";

    private int m_CurPlayIndex;
    private AnimatorPlayInfo? m_CurAnimatorPlayInfo;

    protected override void OnUpdate()
    {
        if (!m_IsTrigger || m_TriggerType != ETriggerType.Animator || IsLastEntry || m_AnimatorNameList.Count == 0)
            return;
        if (m_Animator.OrNull() is not { Enabled: true } animator || IsAnimatorPlaying(animator))
            return;

        int next = m_CurPlayIndex + 1;
        if (next < m_AnimatorNameList.Count || m_AnimatorLoop)
            PlayStep(next % m_AnimatorNameList.Count);
        else
            animator.Enabled = false;
    }

    private void StartSequence()
    {
        if (!m_Animator.IsAlive())
            return;
        if (IsLastEntry && m_MaxAniName.Length > 0)
            PlayAnimation(m_MaxAniName, LastEntryFadeSeconds);
        else if (m_AnimatorNameList.Count > 0)
            PlayStep(0);
        else
            return;

        // This makes the new state visible in the same frame.
        m_Animator.Evaluate();
    }

    private void PlayStep(int index)
    {
        m_CurPlayIndex = index;
        m_CurAnimatorPlayInfo = m_AnimatorNameList[index];
        PlayAnimation(m_CurAnimatorPlayInfo.m_AnimName, m_CurAnimatorPlayInfo.m_CrossFadeTime / 1000);
    }

    private void PlayAnimation(string name, float fadeSeconds)
    {
        if (!m_Animator.IsAlive() || !HasAnimation(name))
            return;
        if (fadeSeconds > 0)
        {
            m_Animator.CrossFadeSeconds(name, fadeSeconds);
            return;
        }
        m_Animator.Enabled = true;
        m_Animator.Play(name);
    }

    private bool HasAnimation(string name) => name.Length > 0 && m_Animator.IsAlive() && m_Animator.HasState(name);

    private bool IsAnimatorPlaying(Animator animator)
    {
        if (!animator.IsActiveAndEnabled || m_CurAnimatorPlayInfo is not { m_AnimName.Length: > 0 } step)
            return false;
        if (animator.IsInTransition(0))
            return true;
        var state = animator.GetState(0);
        if (!HasAnimation(step.m_AnimName) || state.Length <= 0)
            return false;
        return state.Loops ? step.m_loopTimes < 1 || state.Time < step.m_loopTimes : state.Time < 1;
    }
}
