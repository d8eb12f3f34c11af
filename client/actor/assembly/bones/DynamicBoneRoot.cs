/*
 * Gathers the spring bones below its object and switches them together on request, while the
 * animator follows the component's own state: off at once when it is disabled, on again one frame
 * after it is enabled.
 */
using System.Collections;
using Engine.Animation;

namespace Client.Actor;

/// <summary>Switches the swinging bones of one part of a model, and the part's own animator.</summary>
public sealed class DynamicBoneRoot : Component
{
    [Authored] public Animator? m_Animator;

    private List<SpringBone>? m_Bones;

    /// <summary>
    /// The list is gathered once, so bones added later are missed, and SetBoneActive has to skip
    /// those destroyed since.
    /// </summary>
    public void InitBones() => m_Bones ??= Owner.GetComponentsInChildren<SpringBone>(includeInactive: true);

    public void SetBoneActive(bool active)
    {
        InitBones();
        foreach (var bone in m_Bones!)
            bone.OrNull()?.Enabled = active;
    }

    protected override void OnStarted()
    {
        m_Animator = m_Animator.OrNull() ?? GetComponent<Animator>();
        InitBones();
    }

    protected override void OnEnabled() => StartRoutine(AnimateFromNextFrame());

    protected override void OnDisabled() => m_Animator.OrNull()?.Enabled = false;

    private IEnumerator AnimateFromNextFrame()
    {
        yield return null;
        m_Animator.OrNull()?.Enabled = true;
    }
}
