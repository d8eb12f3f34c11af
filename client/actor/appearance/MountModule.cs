/*
 * Holds the riding state of a character in public fields and answers questions about the mount
 * with fixed, neutral values. No method here writes the fields: SetRiding and the attach calls
 * have empty bodies, so m_IsRide, m_MountID and m_MountInstance keep what other code assigns.
 */
using System.Numerics;

namespace Client.Actor;

/// <summary>The mount that a character rides.</summary>
[Pending("actor/appearance")]
public partial class MountModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public bool m_IsRide;
    public bool m_TrafficMount;
    public bool m_RideHideWing;
    public int m_RideType;
    public CharacterInstance? m_MountInstance;

    public bool realRiding => false;

    public float flyPetHeight => 0;

    public void SetRiding(int mountId, int stageLv, bool silence, int seatId, int rideRoleCount, bool trafficMount) { }

    public Vector3 GetHeadPosition() => Vector3.Zero;

    /// <summary>
    /// The same offset whatever mount is set.
    /// </summary>
    public float GetMountCameraPovotOffset() => 1.77f;

    /// <summary>
    /// A rate of 1 leaves the clip at its normal speed, whichever animation is asked for.
    /// </summary>
    public float GetCurPlayAniSpeedRate(string animation) => 1;

    public float GetMagicWeaponHeight() => 0;

    public float GetQiBaoHeight() => 0;

    public CfgControlInfo? GetPlayerControlInfo(string stickBone) => null;

    public void MultiAttach(int entityID, string stickBone) { }

    public void MultiUnAttach(int entityID) { }

    public void OnUpdateMountRideNum(int rideRoleCount) { }

    public void RelayAnim() { }
    public int m_MountID;
    public EMountMoveType moveType => default;
    public float fly_speed => 0;
    public float fly_skill_speed => 0;
    public float fly_gliding_speed => 0;
}
