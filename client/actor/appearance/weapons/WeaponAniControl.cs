using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>
/// Plays a state on a weapon. At first one of its bones, such as a bow's string, is pinned to a bone of the one who holds it; then it
/// blends back to the weapon's own clip. Added by the weapon's view.
/// </summary>
[UpdateOrder(20)]
public sealed class WeaponAniControl : Component
{
    private Transform? m_UpdateBone;
    private Transform? m_WeaponBone;
    private Vector3 m_SrcWeaponBonePos;
    private Vector3 m_RecoverStartPos;

    // When the pinning ends and when the blend back began; 0 for not at all.
    private double m_FixedTime;
    private double m_StartRecoverTime;
    private float m_RecoverTime;

    /// <param name="speed">Shortens the pinning and the blend as well as the clip.</param>
    public void PlayAnimation(CfgWeaponAni? ani, CharacterInstance? characterInstance, float speed)
    {
        if (ani == null || string.IsNullOrEmpty(ani.ani) || ani.speed <= 0 || GetComponent<Animator>() is not { } animator)
            return;
        if (ani.weapon_bone.Length > 0 && Transform.Find(ani.weapon_bone) is var bone && bone != m_WeaponBone)
        {
            ResetPostion();
            (m_WeaponBone, m_SrcWeaponBonePos) = (bone, bone?.LocalPosition ?? default);
        }
        m_UpdateBone = ani.update_bone.Length > 0 ? characterInstance.OrNull()?.GetBoneByName(ani.update_bone) : null;

        if (speed <= 0)
            speed = 1;
        animator.Speed = speed * ani.speed;
        animator.Play(ani.ani);

        // A blend that is still under way would end the new pinning along with itself.
        m_StartRecoverTime = 0;
        m_FixedTime = Time.Now + ani.fixed_time * 0.001 / speed;
        m_RecoverTime = ani.recover_time * 0.001f / speed;
    }

    public void ResetPostion()
    {
        if (!m_WeaponBone.IsAlive())
            return;
        m_WeaponBone.LocalPosition = m_SrcWeaponBonePos;
        (m_FixedTime, m_StartRecoverTime, m_RecoverTime) = (0, 0, 0);
    }

    protected override void OnDisabled() => ResetPostion();

    protected override void OnLateUpdate()
    {
        if (!m_WeaponBone.IsAlive())
            return;
        if (m_FixedTime > 0 && m_FixedTime < Time.Now)
        {
            EndPinning(m_WeaponBone);
            return;
        }
        if (m_FixedTime > 0 && m_UpdateBone.IsAlive())
            m_WeaponBone.Position = m_UpdateBone.Position;
        if (m_StartRecoverTime > 0)
            BlendBack(m_WeaponBone);
    }

    private void EndPinning(Transform bone)
    {
        if (m_RecoverTime <= 0)
            ResetPostion();
        else
            (m_FixedTime, m_StartRecoverTime, m_RecoverStartPos) = (0, Time.Now, bone.LocalPosition);
    }

    private void BlendBack(Transform bone)
    {
        float passed = (float)(Time.Now - m_StartRecoverTime);
        if (passed >= m_RecoverTime)
            ResetPostion();
        else
            bone.LocalPosition = Vector3.Lerp(m_RecoverStartPos, bone.LocalPosition, passed / m_RecoverTime);
    }
}
