using System.Numerics;
using Engine.Physics;

namespace Client.Movement;

/// <summary>
/// Which ground belongs to a character in the air, and what stops its rise. The search for ground begins two metres above the feet, so that people get
/// up steps and slopes. For one who is up there by a jump, throw or knock-up that may be above a roof, which would count as the ground. So the search
/// takes its feet to be lower, and the head of one who jumps stays below roofs.
/// </summary>
internal sealed class Footing(CharacterEntity owner)
{
    private const float Head = GroundModule.GroundRayOffset + Zk_Utils.AboveGround;

    /// <summary>During a jump, too, a surface that is no more than this above the feet counts as ground.</summary>
    private const float Chest = 1;

    /// <summary>How much of the height comes from a throw or knock-up, or is left of that in the fall.</summary>
    private float m_ThrownBy;

    /// <summary>The height at which the feet would be without the throw.</summary>
    public float Feet => owner.m_Pos.Y - m_ThrownBy;

    /// <summary>Where the search for ground takes the owner to be.</summary>
    public Vector3 Place => owner.m_Pos.WithY(Moves.mMoveJumpModule.HasJumpedUp ? Math.Clamp(Moves.m_GroundHeight, Feet - Chest, Feet) : Feet);

    /// <summary>
    /// Where the body is, in the search for roofs and ground. The player's step may lead into a wall, whose top is neither. The model is
    /// stopped by the wall, so its place counts.
    /// </summary>
    public Vector3 Body => owner.IsUser() && owner.curInstance is { } model ? model.trans.Position.WithY(owner.m_Pos.Y) : owner.m_Pos;

    private MoveModule Moves => owner.m_MoveModule;

    /// <summary>Leaps stop only in scenes where colliders hold the player. Where the navigation mesh does, they pass through eaves.</summary>
    private bool StopsAtRoofs => Moves.isJumping || (Moves.isQingGong && !MoveJumpModule.FollowsNavigationMesh);

    /// <summary>The height of one whom a throw holds so far above the ground.</summary>
    public float Throw(float ground, float lift)
    {
        m_ThrownBy = lift;
        return ground + lift;
    }

    /// <summary>Where the feet end in this step.</summary>
    /// <param name="wanted">Where the jump, leap, fall or walk would have them.</param>
    /// <param name="held">Where a throw or knock-up holds them; on the ground without one.</param>
    public float Step(float wanted, float held)
    {
        float ground = Moves.m_GroundHeight;
        bool isThrown = held > ground && wanted == held;
        float height = isThrown || !StopsAtRoofs ? wanted : BelowRoof(wanted);

        // During the fall after a throw, the height above the ground still counts as thrown: the throw may have led through a roof. A leap
        // may go on over other ground, so there it doesn't.
        m_ThrownBy = isThrown || (m_ThrownBy > 0 && !Moves.isQingGong) ? MathF.Max(height - ground, 0) : 0;
        return height;
    }

    public void Forget() => m_ThrownBy = 0;

    private float BelowRoof(float wanted)
    {
        float feet = owner.m_Pos.Y;
        if (wanted <= feet)
            return wanted;

        Vector3 body = Body;
        int layers = Zk_Utils.ComputePosHeightMask;
        float head = wanted + Head;
        if (Cast.Ray(body.WithY(feet + Chest), Vector3.UnitY, out CastHit ceiling, head - feet - Chest, layers, TriggerRule.Ignore))
            head = ceiling.Point.Y;

        // Most roofs are solid from above only.
        float highestGround = MathF.Max(Place.Y + GroundModule.GroundRayOffset, feet + Chest);
        if (Cast.Ray(body.WithY(head), -Vector3.UnitY, out CastHit tiles, head - highestGround, layers, TriggerRule.Ignore))
            head = tiles.Point.Y;
        return MathF.Max(head - Head, feet);
    }
}
