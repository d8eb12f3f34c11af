using System.Numerics;
using Engine.Physics;
using PBProto;
using static PBProto.EQingGongStateType;

namespace Client.Movement;

// The way through the air, frame by frame, and the landing.
public sealed partial class QingGongModule
{
    /// <summary>Seconds before a leap can land: it begins on the ground.</summary>
    private const float LeastAirTime = 0.5f;

    /// <summary>A body rests a little above the ground, and other shapes rest higher than people.</summary>
    private const float LandingHeight = 0.1f;

    private static readonly List<Collider> s_Touched = [];

    /// <summary>Whether the leap was broken off. The character then falls by itself, also while a push or throw leads it on.</summary>
    internal bool IsBrokenOff => m_StateType == EQingGongState_ForceFall && Fall is { break_speed: > 0 };

    /// <summary>The height of this frame, given the present one and the ground's.</summary>
    public float UpdateQingGong(float srcHeight, float targetHeight, float deltaTime)
    {
        if (!qinggong || mOwnerEntity.isFlying || mOwnerEntity.entityType == EEntityType.Dialog_Player)
            return targetHeight;
        if (mOwnerEntity.mStateManager.stateCommand.m_JifeiState)
            return Fall is { break_speed: > 0 } fall ? MathF.Max(targetHeight, srcHeight - fall.break_speed * deltaTime) : targetHeight;

        UpdateAutoQingGong();
        UpdateQingGongState();
        if (m_QingGongStageCfg is not { } stage)
            return targetHeight;
        if (m_StateType == EQingGongState_Up)
            return Rise(stage);

        float height = srcHeight - FallSpeed(stage) * deltaTime;
        Drift(stage, deltaTime);
        return FindGround(out float ground, out _) ? MathF.Max(height, ground) : height;
    }

    public void CheckQingGongEnd()
    {
        if (!qinggong || (m_StateType != EQingGongState_ForceFall && Time.Now - m_QingGongStartTime < LeastAirTime))
            return;

        FindGround(out float ground, out bool isDeepWater);
        if (mOwnerEntity.m_Pos.Y - LandingHeight <= ground)
            OnQingGongEnd(isDeepWater);
    }

    private void UpdateQingGongState()
    {
        var next = NextState();
        if (m_StateType == EQingGongState_Up && PressesByItself(next) && UseQingGong())
            return;
        if (next == m_StateType)
            return;

        if (mOwnerEntity.IsUser())
            EntityMsgHandler.SendQingGongRequest(NoStage, next);
        EnterNewStageType(next);
    }

    private EQingGongStateType NextState() => m_StateType switch
    {
        EQingGongState_Gilding when TimeInState >= Gliding?.duration => EQingGongState_Fall,
        EQingGongState_Up when TimeInState >= m_QingGongStageCfg?.duration => StageRecord(m_Stage + 1) != null ? EQingGongState_Fall : EQingGongState_Gilding,
        _ => m_StateType,
    };

    private bool PressesByItself(EQingGongStateType next)
    {
        if (m_QingGongStageCfg is not { } stage || TimeInState < stage.lock_stage_time)
            return false;
        if (!m_AutoNext)
            return m_AutoQG && next != EQingGongState_Gilding && TimeInState >= stage.auto_use_delay;

        m_AutoNext = false;
        return true;
    }

    private float Rise(CfgQingGongStage stage)
    {
        float height = m_BeginPos.Y + Ease.Evaluate(stage.vertical_ease, TimeInState, stage.duration) * stage.vertical_dis;
        if (stage is { lock_dir: true, horizontal_dis: > 0 })
        {
            float ahead = Ease.Evaluate(stage.horizontal_ease, TimeInState, stage.duration) * stage.horizontal_dis;
            MoveAhead((m_BeginPos + Heading * ahead).WithY(height));
        }

        return height;
    }

    private Vector3 Heading => mOwnerEntity.forward.WithY(0).Normalized();

    private float FallSpeed(CfgQingGongStage stage) => m_StateType switch
    {
        EQingGongState_Fall => MathF.Min(stage.fall_speed + stage.fall_accelerated * TimeInState, stage.fall_max_speed),
        EQingGongState_ForceFall => Fall?.break_speed ?? 0,
        EQingGongState_Gilding => (Gliding?.fall_accelerated ?? 0) * TimeInState,
        _ => 0,
    };

    /// <summary>The local player sails on while the stick is let go.</summary>
    private void Drift(CfgQingGongStage stage, float deltaTime)
    {
        if (!mOwnerEntity.IsUser() || mOwnerEntity.IsJoystaickInput())
            return;

        float rate = m_StateType switch
        {
            EQingGongState_Fall when stage.auto_fall_horizontal_move => stage.fall_horizontal_speed_rate,
            EQingGongState_Gilding => Gliding?.horizontal_speed_rate ?? 0,
            _ => 0,
        };
        if (rate != 0)
            MoveAhead(mOwnerEntity.m_Pos + Heading * (mOwnerEntity.m_MoveModule.moveSpeed * rate * deltaTime));
    }

    /// <summary>Over houses and trees, but not through air walls: beyond the last there is no ground to land on.</summary>
    private void MoveAhead(Vector3 place)
    {
        Vector3 here = mOwnerEntity.m_Pos;
        bool isHeld = mOwnerEntity is UserEntity user && user.IsBeforeAirWall(Vector2.Distance(here.XZ(), place.XZ()));
        mOwnerEntity.SetPosition(isHeld ? here.WithY(place.Y) : place);
    }

    /// <summary>Where a leap comes down: the ground, the floor of shallow water or the swim line of deep water. Its own height above nothing.</summary>
    private bool FindGround(out float height, out bool isDeepWater)
    {
        isDeepWater = false;
        if (mOwnerEntity.m_GroundModule.KeepsHeight(out height))
            return true;

        // Without colliders nothing else would stop a long step down through a roof that the model has yet to reach.
        Vector3 place = MoveJumpModule.FollowsNavigationMesh ? mOwnerEntity.m_Pos : mOwnerEntity.m_MoveModule.m_Footing.Body;
        Transform? ground;
        height = mOwnerEntity.IsUser()
            ? Zk_Utils.ComputeUserPosHeight(place, ref CharacterEntity.s_Ray, Zk_Utils.QinGongComputeUserPosHeightMask, getTag: true,
                out _, out ground, out mOwnerEntity.m_GroundModule.ground_normal, GroundModule.GroundRayOffset)
            : mOwnerEntity.GetPlayerPositionHeight(containWater: true, getTag: true, out _, out ground);

        // A character that comes down in water is below its surface before it reaches the swim line.
        if (!GroundModule.IsWater(ground) && height > mOwnerEntity.m_Pos.Y + LandingHeight && FindGroundInTheOpen() is { } below)
            (height, ground) = (below.Point.Y + Zk_Utils.AboveGround, below.Transform);

        if (GroundModule.IsWater(ground))
            height = mOwnerEntity.m_GroundModule.HeightInWater(height, mOwnerEntity.GetPlayerPositionHeight(containWater: false, getTag: false, out _, out _), out isDeepWater);
        return ground != null;
    }

    /// <summary>
    /// The search for ground begins above the feet, so that a leap into a slope or wall ends on top of it. With nothing but air around the feet, what
    /// it finds up there are eaves or boughs, and the ground lies below. Null for one who has leapt into something.
    /// </summary>
    private CastHit? FindGroundInTheOpen()
    {
        const float Reach = 0.3f;
        int layers = Zk_Utils.QinGongComputeUserPosHeightMask;
        Vector3 ankles = mOwnerEntity.m_Pos + Vector3.UnitY * (Reach + LandingHeight);
        s_Touched.Clear();
        return Overlap.Box(ankles, new Vector3(Reach), Quaternion.Identity, s_Touched, layers, TriggerRule.Ignore) == 0
            && Cast.Ray(ankles, -Vector3.UnitY, out CastHit below, Zk_Utils.RayLength, layers, TriggerRule.Ignore) ? below : null;
    }

    private void OnQingGongEnd(bool water)
    {
        if (Fall is { } fall)
        {
            int afx = m_StateType == EQingGongState_ForceFall ? fall.break_end_afx : m_QingGongStageCfg?.fall_end_afx ?? 0;
            PlayAfx(water ? mOwnerEntity.swim_sta_afx : afx, ignore: true);
        }

        EndLeap();
        mOwnerEntity.m_MoveModule.StandIfUnseen();
        mOwnerEntity.ResetHangupPos(isforce: false);

        // Last, for the server must hear of this leap's end before the next one's start.
        ContinueAutoQingGong();
        if (!qinggong)
            mOwnerEntity.EnableRigidbody(enable: true);
    }
}
