using System.Runtime.InteropServices;

namespace Client.Combat;

// What lasts as long as the state: its effects, and timed changes of the clip's speed.
public abstract partial class AnimatorStateBase
{
    private const float SecondsPerMillisecond = 0.001f;

    private readonly List<int> mEffectList = [];
    private readonly List<AnimationSpeedSetInfo> m_AniSpeedSetList = [];

    /// <param name="stretch">Milliseconds by which earlier changes have drawn the clip out.</param>
    public void AddSpeedSet(ConfAnimationSpeedSet set, float stretch = 0)
    {
        double start = Time.Now + (set.delay + stretch) * SecondsPerMillisecond;
        m_AniSpeedSetList.Add(new AnimationSpeedSetInfo(m_Active: false, start, MathF.Max(set.speed, 0), start + set.duration * SecondsPerMillisecond));
    }

    private void AddSpeedSets(List<ConfAnimationSpeedSet>? sets)
    {
        float stretch = 0;
        foreach (var set in CollectionsMarshal.AsSpan(sets))
        {
            AddSpeedSet(set, stretch);
            stretch += (1 - MathF.Max(set.speed, 0)) * set.duration;
        }
    }

    private void UpdateSpeedSets()
    {
        for (int i = 0; i < m_AniSpeedSetList.Count; i++)
        {
            var set = m_AniSpeedSetList[i];
            if (!set.m_Active && Time.Now >= set.delay)
            {
                m_AniSpeedSetList[i] = set with { m_Active = true };
                m_Entity.SetAnimationSpeed(set.speed);
            }
            else if (set.m_Active && Time.Now > set.show_time)
            {
                m_AniSpeedSetList.RemoveAt(i--);
                m_Entity.SetAnimationSpeed(1);
            }
        }
    }

    /// <summary>A state that is cut off in slow motion must not hand its speed on.</summary>
    private void ClearSpeedSets()
    {
        if (m_AniSpeedSetList.Exists(static set => set.m_Active))
            m_Entity.SetAnimationSpeed(1);
        m_AniSpeedSetList.Clear();
    }

    /// <summary>Starts the lasting effects that could not start while the character was out of sight.</summary>
    public void ResumeEffects()
    {
        for (int i = 0; i < mEffectList.Count; i++)
        {
            int effectId = mStateInfo!.effext_list[i];
            if (AttachedFxManager.GetInstance().GetAttachedFx(mEffectList[i]) == null && Fight.Row<ConfEffect>(effectId) is { fx_RepeatMode: not 0 })
                mEffectList[i] = Attach(effectId);
        }
    }

    private void AttachEffects(ConfFSMStateInfo row)
    {
        foreach (int effectId in row.effext_list)
            mEffectList.Add(Attach(effectId));
    }

    private int Attach(int effectId) => AttachedFxManager.GetInstance().AddFxByEffectID4EntityByID(effectId, m_Entity.m_EntityID);

    private void RemoveEffects()
    {
        foreach (int runtimeId in mEffectList)
            AttachedFxManager.GetInstance().DestoryAttachedFx(runtimeId);
        mEffectList.Clear();
    }
}
