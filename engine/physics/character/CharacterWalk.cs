using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// One movement of a character: out of anything that it overlaps, up by the height of a step, sideways along the walls, and down to the ground.
/// </summary>
internal struct CharacterWalk
{
    // The distance that is left at each contact. Without it, rounding errors could make the next movement start inside a surface.
    private const float Gap = 0.001f;
    private const int MostSlides = 4;

    private static readonly Obstacles s_around = new();

    private readonly CharacterController _character;
    private readonly float _half, _radius, _steepest;
    private CollisionFlags _flags;
    private bool _landedOnWall, _landedTooHigh;
    private float _highestStep;

    public Vector3 Centre;

    /// <param name="radius">The radius including the skin.</param>
    public CharacterWalk(CharacterController character, Vector3 centre, float half, float radius)
    {
        _character = character;
        (_half, _radius) = (half, radius);
        _steepest = MathF.Cos(Angles.ToRadians(character.SlopeLimit)) - 1e-4f;
        Centre = centre;
    }

    public CollisionFlags Go(Vector3 motion)
    {
        float lift = motion.Y < 0 && (motion.X != 0 || motion.Z != 0) ? _character.StepHeight : 0;
        Vector3 reach = Vector3.Abs(motion) + new Vector3(_radius + 4 * Gap) + new Vector3(0, _half + lift, 0);
        s_around.Collect(_character, new Box(Centre - reach, Centre + reach));

        StepOut();
        Vector3 start = Centre;
        _highestStep = start.Y - _half - _radius + lift + 4 * Gap;
        Attempt(motion, lift);

        // A low step may be climbed, but not a steep slope, nor an edge that is only reached by the capsule's round bottom.
        bool climbedWrongly = _landedTooHigh || _landedOnWall && Centre.Y > start.Y + Gap;
        if (lift > 0 && (climbedWrongly || (_flags & CollisionFlags.Sides) != 0))
            TryWithoutLift(start, motion, climbedWrongly);
        return _flags;
    }

    // The obstacle may only be above the character's head, so the movement is tried again without lifting. The better result is used.
    private void TryWithoutLift(Vector3 start, Vector3 motion, bool mustStayLow)
    {
        var (liftedTo, liftedFlags) = (Centre, _flags);
        Centre = start;
        Attempt(motion, 0);
        Vector3 ahead = new Vector3(motion.X, 0, motion.Z).Normalized();
        if (!mustStayLow && Vector3.Dot(liftedTo - Centre, ahead) > Gap * 0.1f)
            (Centre, _flags) = (liftedTo, liftedFlags);
    }

    private void StepOut()
    {
        for (int i = 0; i < MostSlides; i++)
        {
            Vector3 way = s_around.WayOut(Centre, _half, _radius);
            float depth = way.Length();
            if (depth < Gap)
                return;
            Centre += way * ((depth + Gap) / depth);
        }
    }

    private void Attempt(Vector3 motion, float lift)
    {
        _flags = CollisionFlags.None;
        _landedOnWall = _landedTooHigh = false;

        if (motion.Y > 0)
        {
            if (Advance(Vector3.UnitY, motion.Y, out _, out _))
                _flags |= CollisionFlags.Above;
        }
        else if (lift > 0)
        {
            float before = Centre.Y;
            Advance(Vector3.UnitY, lift, out _, out _);
            lift = Centre.Y - before;
        }

        GoSideways(new Vector3(motion.X, 0, motion.Z));

        if (motion.Y < 0)
            GoDown(lift - motion.Y);
    }

    private void GoSideways(Vector3 motion)
    {
        Vector3 firstWall = default;
        for (int i = 0; i < MostSlides; i++)
        {
            float length = motion.Length();
            if (length < 1e-5f)
                return;
            if (!Advance(motion / length, length, out Obstacles.Contact contact, out float left))
                return;

            motion *= left / length;
            bool onSlope = contact.FaceNormal.Y >= _steepest && Vector3.Dot(contact.FaceNormal, contact.Normal) > 0.999f;
            if (onSlope)
            {
                motion -= contact.Normal * Vector3.Dot(motion, contact.Normal);
                continue;
            }

            _flags |= CollisionFlags.Sides;
            Vector3 wall = new Vector3(contact.Normal.X, 0, contact.Normal.Z).Normalized();
            if (wall == Vector3.Zero)
                return;
            motion -= wall * Vector3.Dot(motion, wall);

            // The character is in a corner between two walls and can't move on.
            if (firstWall != default && Vector3.Dot(motion, firstWall) < 0)
                return;
            firstWall = wall;
        }
    }

    private void GoDown(float length)
    {
        Vector3 motion = new(0, -length, 0);
        for (int i = 0; i < MostSlides; i++)
        {
            float way = motion.Length();
            if (way < 1e-5f || !Advance(motion / way, way, out Obstacles.Contact contact, out float left))
                return;

            if (contact.FaceNormal.Y >= _steepest || contact.Normal.Y >= _steepest)
            {
                _flags |= CollisionFlags.Below;
                bool onEdge = Vector3.Dot(contact.FaceNormal, contact.Normal) < 0.99f;
                _landedTooHigh = onEdge && Centre.Y - _half - contact.Normal.Y * _radius > _highestStep;
                return;
            }

            _flags |= CollisionFlags.Sides;
            _landedOnWall = true;
            motion *= left / way;
            motion -= contact.Normal * Vector3.Dot(motion, contact.Normal);
        }
    }

    /// <summary>Moves up to the first contact. Returns true when there was one; the rest of the distance is then in the last parameter.</summary>
    private bool Advance(Vector3 direction, float length, out Obstacles.Contact contact, out float left)
    {
        left = 0;
        if (!s_around.Sweep(Centre, direction, length + Gap, _half, _radius, out contact))
        {
            Centre += direction * length;
            return false;
        }

        float towards = MathF.Max(-Vector3.Dot(direction, contact.Normal), 0.05f);
        float way = Math.Clamp(contact.Distance - Gap / towards, 0, length);
        Centre += direction * way;
        left = length - way;
        return true;
    }
}
