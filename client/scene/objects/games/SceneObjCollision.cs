using System.Numerics;
using Engine.Physics;

namespace Client.Scene;

/// <summary>An object that the player's kart knocks away. A fast hit throws it through the air, a slow one pushes it along the ground.</summary>
public sealed class SceneObjCollision : Component
{
    /// <summary>Returns whether the player can hit objects now, and the player's speed.</summary>
    public delegate bool HandleObjCollision(out float speed);

    public static HandleObjCollision? isTrggerCollision;

    /// <summary>From this speed on, a hit throws the object through the air.</summary>
    [Authored] public float m_FlySpeed = 15;

    // For an object that is thrown: factors for its speed (relative to that of the hit), its rotation and its upward speed (both relative to its speed);
    // its deceleration; its gravity; and the seconds until it disappears.
    [Authored] public float m_FlySpeedRate = 1.5f;
    [Authored] public float m_FlyAngleRate = 15;
    [Authored] public float m_YSpeedRate = 0.5f;
    [Authored] public float m_FlySpeedDec;
    [Authored] public float m_G = 9.8f;
    [Authored] public float m_HideTime = 2;

    // The same for an object that is pushed along the ground. If the time is 0, it doesn't disappear.
    [Authored] public float m_SpeedRate = 1;
    [Authored] public float m_AngleRate = 5;
    [Authored] public float m_SpeedDec = 30;
    [Authored] public float m_HideTimeEx = 2;

    [Authored] public float m_AngleDec = 2;

    /// <summary>The largest random change of the direction to each side, in degrees.</summary>
    [Authored] public float m_DirRandRange = 5;
    [Authored] public float m_TestSpeed = 15;

    private bool mIsFly;
    private bool mBeHit;
    private float mYSpeed;
    private float mHitSpeed;
    private float mRatateSpeed;

    /// <summary>The game time at which the movement ends at the latest; 0 if there is no such time.</summary>
    private double mEndTimer;

    private Vector3 mPos;
    private Vector3 mHitDir;
    private Vector3 mInitPos;
    private Quaternion m_InitRotation;
    private Vector3 mRotateAxis = Vector3.UnitY;

    private static int GroundMask => LayerUtils.MaskOf(LayerUtils.PointToObjectLayer, LayerUtils.Ref_PointToObjectLayer, LayerUtils.TerrainLayer,
        LayerUtils.BuildingLayer, LayerUtils.ObjectLayer, LayerUtils.SmallObjectLayer);

    /// <summary>Shows the object at its original position again.</summary>
    public void Reset()
    {
        Owner.SetActive(true);
        PutBack();
    }

    /// <summary>Simulates a hit, to try the settings out.</summary>
    public void Test(float speed)
    {
        Hit(speed, Vector3.Zero);
        if (!mIsFly)
            mEndTimer = 0;
    }

    protected override void OnEnabled() => (mInitPos, mPos, m_InitRotation) = (Transform.Position, Transform.Position, Transform.LocalRotation);

    protected override void OnDisabled() => PutBack();

    protected override void OnTriggerEnter(Collider other)
    {
        if (mBeHit || !Counts(other, out float speed))
            return;
        var stray = Rotations.About(Vector3.UnitY, GameRandom.Range(-m_DirRandRange, m_DirRandRange));
        Hit(speed, Vector3.Transform((Transform.Position - other.Transform.Position).Normalized(), stray).WithY(0));
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (mIsFly || !Counts(other, out float speed))
            return;
        mBeHit = true;
        mHitSpeed = speed * m_SpeedRate;
    }

    protected override void OnUpdate()
    {
        if (!mBeHit)
            return;
        bool hasLanded = Move(Time.Delta);
        Spin(Time.Delta);
        bool isLimited = mEndTimer > 0;
        if (!hasLanded && (mHitSpeed > 0 || mYSpeed > 0) && !(isLimited && mEndTimer < Time.Now))
            return;
        mBeHit = false;
        if (mIsFly || isLimited)
            Owner.SetActive(false);
    }

    private static bool Counts(Collider other, out float speed)
    {
        speed = 0;
        return other.Owner.Layer == LayerUtils.UserLayer && isTrggerCollision != null && isTrggerCollision(out speed);
    }

    private void Hit(float speed, Vector3 direction)
    {
        mBeHit = true;
        mIsFly = speed >= m_FlySpeed;
        mHitDir = direction;
        mPos = Transform.Position;
        mHitSpeed = speed * (mIsFly ? m_FlySpeedRate : m_SpeedRate);
        mYSpeed = mIsFly ? mHitSpeed * m_YSpeedRate : 0;
        mRatateSpeed = mHitSpeed * (mIsFly ? m_FlyAngleRate : m_AngleRate);
        mRotateAxis = mIsFly ? new Vector3(GameRandom.Range(0, 0.2f), GameRandom.Range(0, 0.2f), GameRandom.Range(0.5f, 1)) : Vector3.UnitY;
        float limit = mIsFly ? m_HideTime : m_HideTimeEx;
        mEndTimer = mIsFly || limit > 0 ? Time.Now + limit : 0;
    }

    /// <summary>Whether a thrown object has reached the ground.</summary>
    private bool Move(float seconds)
    {
        if (mHitSpeed > 0)
        {
            mPos += mHitDir * mHitSpeed * seconds;
            mHitSpeed -= seconds * (mIsFly ? m_FlySpeedDec : m_SpeedDec);
        }

        Ray ray = default;
        float ground = Zk_Utils.ComputeLayerPosHeight(mPos, ref ray, GroundMask);
        mPos.Y = mIsFly ? Math.Max(mPos.Y + mYSpeed * seconds, ground) : ground;
        if (mIsFly)
            mYSpeed -= seconds * m_G;
        Transform.Position = mPos;
        return mIsFly && mPos.Y <= ground;
    }

    private void Spin(float seconds)
    {
        if (mRatateSpeed <= 0)
            return;
        Transform.LocalRotation = Rotations.Unit(Transform.LocalRotation * Rotations.About(mRotateAxis.Normalized(), seconds * mRatateSpeed));
        mRatateSpeed -= seconds * m_AngleDec;
    }

    private void PutBack()
    {
        mBeHit = false;
        Transform.Position = mPos = mInitPos;
        Transform.LocalRotation = m_InitRotation;
    }
}
