using Engine.Animation;
using Engine.Window;

namespace Client.Actor;

/// <summary>Lets an artist try two states of a model with the keys 1 and 2.</summary>
public sealed class AnimatorTransform : Component
{
    [Authored] public Animator? m_Animator;
    [Authored] public string m_AniName1 = "";
    [Authored] public string m_AniName2 = "";

    /// <summary>As a part of the length of the state that has played until then.</summary>
    [Authored] public float m_CrossFadeTime = 0.2f;

    protected override void OnCreated() => m_Animator = m_Animator.OrNull() ?? GetComponent<Animator>();

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Digit1))
            Play(m_AniName1);
        else if (Input.WentDown(Key.Digit2))
            Play(m_AniName2);
    }

    private void Play(string state)
    {
        if (!m_Animator.IsAlive() || state.Length == 0)
            return;
        m_Animator.CrossFade(state, m_CrossFadeTime);
        if (m_Animator.LayerCount <= 1)
            return;
        m_Animator.SetLayerWeight(1, 1);
        m_Animator.Play(state, layer: 1);
    }
}
