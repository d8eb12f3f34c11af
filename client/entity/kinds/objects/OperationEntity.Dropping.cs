/*
 * Plays an object's drop as two tracks, one after the other. NoteDrop takes the final place and
 * the dropper from the record, and PlayDropPerformance starts the flight between them. The
 * flight's callback, DropFlyFinish, starts the slide, whose callback, DropFinish, ends the
 * animation and plays the landing sound. ForgetDrop clears the state that these steps share.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// An object that another entity drops flies a part of the way to its place, and slides the rest.
public sealed partial class OperationEntity
{
    private CfgItemEntityConfig? m_CfgItemEntityConfig;
    private CfgGatherDropItemAnim? m_CurCfgDropItemAnim;
    private Vector3 m_DropPos;

    /// <summary>Where the flight ends and the slide begins.</summary>
    private Vector3 m_FlyDropPos;
    private int mDropFromeEntityID;
    private Vector3 mDropFromeEntityPos;

    /// <summary>
    /// A zero position means that NoteDrop did not find the dropper; such an object counts as not
    /// dropped and plays no flight.
    /// </summary>
    private bool WasDropped => mDropFromeEntityID != 0 && mDropFromeEntityPos != Vector3.Zero && m_CfgItemEntityConfig != null;

    /// <summary>Moves the model at once. Most objects skip that step of the update, and the flight of one that is dropped would begin a frame late.</summary>
    public override void SetPosition(Vector3 pos)
    {
        base.SetPosition(pos);
        if (mInited && (!m_ReallyEntity || WasDropped))
            ActionMoveTo();
    }

    public void PlayDropPerformance()
    {
        if (!WasDropped || m_CfgItemEntityConfig is not { } config || m_EntityDisplay.ActorInstance is not { } model)
            return;

        Vector3 way = (m_DropPos - mDropFromeEntityPos).WithY(0);
        if (way != Vector3.Zero)
            model.trans.LocalRotation = Rotations.Look(way);
        // The flight covers a share of the level way and ends at the final place's height. From
        // (0, 2, 0) to (10, 0, 0) with a ratio of 0.6 it ends at (6, 0, 0).
        m_FlyDropPos = (mDropFromeEntityPos + way * Math.Clamp(config.drop_fly_ratio, 0, 1)).WithY(m_DropPos.Y);
        // Stays off through flight and slide; DropFinish turns it on again.
        model.DisableControllerBound();
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrackType.EMoveTrack_DropItem, this, targetEntity: null, mDropFromeEntityPos, m_FlyDropPos,
            DropFlyFinish, config.drop_gravity, config.drop_height_min, config.drop_height_max);
    }

    public void DropFlyFinish()
    {
        if (m_CfgItemEntityConfig is not { drop_move_time: var seconds })
            return;

        // Kept in a field because DropFinish takes the stop clip from the same entry.
        m_CurCfgDropItemAnim = GatherData?.drop_anim is { Count: > 0 } clips ? clips[GameRandom.Range(0, clips.Count)] : null;
        if (m_CurCfgDropItemAnim is { move_anim.Length: > 0 } chosen)
            m_EntityDisplay.ActorInstance?.PlayAnimation(chosen.move_anim);
        // Must come before the distance is measured, since the slide ends at the adjusted place.
        m_DropPos = DropItemEntity.OnBlocks(m_DropPos);

        float distance = Zk_Utils.fastApproxDeltaDistance(m_DropPos.X - m_FlyDropPos.X, m_DropPos.Z - m_FlyDropPos.Z);
        // From rest, an acceleration of 2s/t² covers the distance s in the time t: 3 units in 0.5
        // seconds give 24. Zero seconds would divide by zero, so they pass 0.
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrackType.EMoveTrack_DropItemMove, this, targetEntity: null, m_FlyDropPos, m_DropPos, DropFinish,
            pickSpeed: seconds == 0 ? 0 : 2 * distance / (seconds * seconds));
    }

    public void DropFinish()
    {
        if (m_EntityDisplay.ActorInstance is { } model)
        {
            if (m_CurCfgDropItemAnim is { stop_anim.Length: > 0 } chosen)
                model.PlayAnimation(chosen.stop_anim);
            else
                model.StopAnimation();
            model.EnableControllerBound();
        }

        DropItemEntity.PlayLandingSound(GatherData?.drop_audio);
    }

    private void NoteDrop(PBEntityData record)
    {
        m_CfgItemEntityConfig = PropsManager.GetInstance().itemEntityConfig;
        (m_DropPos, mDropFromeEntityID) = (record.pos.ToVector3(), record.drop_src_entity_id);
        // Read once, so the flight starts from here even if the dropper moves on or leaves.
        mDropFromeEntityPos = EntityManager.GetInstance().GetEntity(mDropFromeEntityID)?.position ?? Vector3.Zero;
    }

    private void ForgetDrop()
    {
        (m_CfgItemEntityConfig, m_CurCfgDropItemAnim, mDropFromeEntityID) = (null, null, 0);
        m_DropPos = m_FlyDropPos = mDropFromeEntityPos = Vector3.Zero;
    }
}
