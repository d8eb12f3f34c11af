using System.Numerics;
using PBProto;

namespace Client.Movement;

// Taking off, keeping within the heights of the scene, and coming down again.
public sealed partial class MoveModule
{
    /// <summary>A drop ends this far above the ground.</summary>
    private const float DropEndHeight = 0.1f;

    /// <summary>Without the document every time, speed and height of flight is 0.</summary>
    private static readonly CfgFlyConfig s_NoFlight = new();

    /// <summary>The lowest height of flight here: the ground or the water.</summary>
    public float m_FlyGroundHeight;

    public Vector3 m_DropPoint;
    public bool m_FlyingUp;

    private float m_CurDropSpeed;
    private float m_DropTimer;
    private float m_FlyingUpTimer;
    private float m_CurFlyingUpSpeed;

    public float flyGroundHeight { set => m_FlyGroundHeight = value; }

    public float m_FlySpeed => m_OwnerEntity.m_MountModule?.fly_speed ?? 0;

    public float m_FlySkillSpeed => m_OwnerEntity.m_MountModule?.fly_skill_speed ?? 0;

    public float m_FlyGlidingSpeed => m_OwnerEntity.m_MountModule?.fly_gliding_speed ?? 0;

    private static CfgFlyConfig Flight => FlyManager.GetInstance().FlyConfig ?? s_NoFlight;

    public float CheckFlyingMoveHeight(float y)
    {
        var scene = GameSceneManager.GetInstance();
        y = y > scene.flyHeightMax ? scene.flyHeightMax : MathF.Max(y, scene.flyHeightMin);
        return MathF.Max(y, m_FlyGroundHeight);
    }

    /// <summary>Begins the climb to the flight plane above. A path brings its own climb.</summary>
    public void OnFlyingUp()
    {
        if (m_OwnerEntity.IsFindingPath())
            return;

        float climb = MathF.Max(Zk_Utils.GetRayCastPoint2Fly(m_OwnerEntity.m_Pos, ref CharacterEntity.s_Ray) - m_OwnerEntity.m_Pos.Y, 0);
        m_FlyingUp = true;
        m_FlyingUpTimer = 0;
        m_CurFlyingUpSpeed = Flight.up_duration_2 > 0 ? climb / Flight.up_duration_2 : 0;
    }

    /// <summary>Leaves flight. True when the owner now drops or stands on the ground.</summary>
    /// <param name="isMsg">A refusal is shown to the player.</param>
    public bool OnFlyingDrop(bool isMsg)
    {
        var owner = m_OwnerEntity;
        if (!owner.isFlying || owner.isDroping)
            return Refuse(MsgCodeDefine.Fly_Dropping, isMsg);
        if (owner.isRiding && owner.m_MountModule is { moveType: not EMountMoveType.EMountMove_WalkAndFly })
            return false;
        if (owner.m_IsDongzuoConterol)
            return Refuse(MsgCodeDefine.Fly_DropDown_Fobid, isMsg);

        m_DropPoint = owner.m_Pos.WithY(m_GroundHeight);
        if (!CanLandOn(m_DropPoint))
            return Refuse(MsgCodeDefine.Fly_Cannot_Drop, isMsg);

        if (owner.m_Pos.Y - m_GroundHeight <= FlyManager.GetInstance().DropMinHeight)
        {
            Land(resetsHangupOnPath: false);
            return true;
        }

        owner.SetFlyStatus(EFlyStateType.EFlyState_Drop, markServer: true);
        SoundManager.GetInstance().PlaySound(FlyManager.GetInstance().DropAudio);
        return true;
    }

    /// <summary>Brings a low flyer down to its target on the ground.</summary>
    public void CheckBattle2Ground()
    {
        if (!m_OwnerEntity.isFlyingNormal || Flight.battle_drop_height == 0)
            return;

        Vector3 position = m_OwnerEntity.m_Pos;
        float ground = Zk_Utils.ComputeFlyGroundHeight(position, ref CharacterEntity.s_Ray);
        if (position.Y - ground < Flight.battle_drop_height && CanLandOn(position.WithY(ground)))
            Land(resetsHangupOnPath: true);
    }

    /// <summary>The entity calls this after each change of its flight state.</summary>
    public void ResetFlyData()
    {
        var owner = m_OwnerEntity;
        m_CurDropSpeed = Flight.drop_speed / PerMille;
        m_FlyMoveTimer = m_FlyGlidingTimer = m_DropTimer = m_FlySkillTimer = 0;

        // A climb must not go on lifting one whom the server has refused, or who is on the way down.
        m_FlyingUp &= owner.isFlying && !owner.isDroping;

        if (!owner.isFlying)
        {
            if (!owner.IsWardrobeEntity())
                owner.SetPosition(owner.m_Pos);
            return;
        }

        // In flight nothing would advance or end a jump or a leap.
        ClearJump();
        ClearQingGong();
    }

    private void OnUpdateSpecialHeight(float deltaTime)
    {
        if (m_OwnerEntity.m_IsDongzuoConterol || !m_OwnerEntity.isFlying)
            return;

        OnUpdateFlyHeight();
        OnUpdateDropHeight(deltaTime);
        OnUpdateFlySkill(deltaTime);
        OnUpdateGliding(deltaTime);
        OnUpdateUpHeight(deltaTime);
    }

    private void OnUpdateFlyHeight()
    {
        var owner = m_OwnerEntity;
        if (!owner.IsDead() && owner.isFlyingNormal && owner.IsFindingPath() && owner.m_Pos.Y < m_FlyGroundHeight)
            owner.SetPositionY(m_FlyGroundHeight);
    }

    private void OnUpdateDropHeight(float deltaTime)
    {
        if (!m_OwnerEntity.isDroping)
            return;

        m_DropTimer += deltaTime;
        if (m_DropTimer < Flight.force_exit_drop_time)
        {
            m_CurDropSpeed += Flight.drop_velocity * deltaTime;

            // A long frame must not carry it so far under the ground that the ground is not found again.
            m_OwnerEntity.SetPositionY(MathF.Max(m_OwnerEntity.m_Pos.Y - m_CurDropSpeed * deltaTime, m_FlyGroundHeight));

            // The rim of a roof or a treetop holds the body, though the ground right below lies deeper.
            if (m_OwnerEntity.m_Pos.Y > MathF.Max(m_FlyGroundHeight, m_GroundHeight) + DropEndHeight)
                return;
        }

        // While it still flies: on foot the local player's model only follows downwards in small steps.
        m_OwnerEntity.ActionMoveTo();
        Land(resetsHangupOnPath: false);
    }

    private void OnUpdateUpHeight(float deltaTime)
    {
        if (!m_FlyingUp)
            return;

        var flight = Flight;
        m_FlyingUpTimer += deltaTime;
        if (m_FlyingUpTimer > flight.up_duration_1 + flight.up_duration_2 + flight.up_duration_3)
        {
            m_FlyingUp = false;
            m_FlyingUpTimer = 0;
            if (m_OwnerEntity.IsUser())
                m_OwnerEntity.ResetHangupPos(isforce: false);
            return;
        }

        float speed = m_FlyingUpTimer < flight.up_duration_1 ? flight.up_accelerate_speed_1
            : m_FlyingUpTimer < flight.up_duration_1 + flight.up_duration_2 ? m_CurFlyingUpSpeed
            : flight.up_accelerate_speed_3;
        m_OwnerEntity.SetPositionY(m_OwnerEntity.m_Pos.Y + speed * deltaTime);
        m_OwnerEntity.SendMoveReport(force: true);
    }

    private Vector3 FlightTarget(Vector3 wanted)
    {
        Vector3 target = wanted.WithY(CheckFlyingMoveHeight(wanted.Y));

        // Held in place by the floor of flight: nothing moves, so nothing else would measure that floor again.
        if (Zk_Utils.IsEqualEx(target, m_OwnerEntity.m_Pos))
            m_FlyGroundHeight = Zk_Utils.ComputeFlyGroundHeight(m_OwnerEntity.m_Pos, ref CharacterEntity.s_Ray);
        return target;
    }

    private void Land(bool resetsHangupOnPath)
    {
        if (m_OwnerEntity.IsUser())
        {
            m_OwnerEntity.ResetHangupPos(resetsHangupOnPath);
            m_OwnerEntity.SendMoveReport(force: true);
        }

        m_OwnerEntity.SetFlyStatus(EFlyStateType.EFlyState_Normal, markServer: true);
    }

    /// <summary>A world of blocks has no navigation mesh: there one lands on whatever block is below.</summary>
    private static bool CanLandOn(Vector3 ground) => ChunkManager.instance.has_chunk || !NavMeshManager.GetInstance().IsBlock(ground);

    private static bool Refuse(int code, bool isMsg)
    {
        if (isMsg)
            CallLuaMethodManager.ParseMsgCode(code);
        return false;
    }
}
