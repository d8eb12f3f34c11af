using Engine.Animation;
using Engine.Physics;

namespace Client.Scene;

/// <summary>A door, lever or chest. It shows the state that the server gives to its entity.</summary>
public sealed class SceneInteractObj : Component
{
    [Authored] public Animator? m_Animator;

    /// <summary>The names of the animator's states, one for each state of the entity.</summary>
    [Authored] public List<string> m_AnimatorNameList = [];
    [Authored] public float m_AnimatorSpeed = 1;

    /// <summary>How many seconds a change of the state takes. Meanwhile the collider is switched off, so that players don't get stuck.</summary>
    [Authored] public float m_CrossFadeTime;
    [Authored] public Collider? m_Collider;

    private Engine.Timer? m_ColliderRestore;

    protected override void OnCreated()
    {
        m_Animator ??= GetComponent<Animator>();
        m_Collider ??= Owner.GetComponentInChildren<Collider>();
    }

    public void PlayStateAnim(int stateIndex)
    {
        if (!m_Animator.IsAlive() || m_AnimatorNameList.ElementAtOrDefault(stateIndex) is not { Length: > 0 } state)
            return;
        m_Animator.Speed = m_AnimatorSpeed;
        if (m_CrossFadeTime <= 0)
        {
            m_Animator.Play(state);
            return;
        }

        m_Animator.CrossFadeSeconds(state, m_CrossFadeTime);
        m_Collider.OrNull()?.Enabled = false;

        // A routine can't be used here. It would end when the object is hidden, and the collider would stay switched off.
        m_ColliderRestore?.Cancel();
        m_ColliderRestore = Timers.After(m_CrossFadeTime, () => m_Collider.OrNull()?.Enabled = true);
    }
}
