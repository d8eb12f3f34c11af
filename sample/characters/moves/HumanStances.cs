using System.Numerics;
using Engine;
using static Sample.Characters.HumanRig;
using Channel = Sample.Characters.Stance.Channel;

namespace Sample.Characters;

/// <summary>
/// Methods to pose people by their arms, legs and upper body (all angles in degrees), and the poses with which many movements begin and end.
/// </summary>
public static class HumanStances
{
    public const int Left = -1, Right = 1;

    /// <summary>How many metres a swimmer's position is below the surface.</summary>
    private const float SwimDepth = 1;

    /// <summary>How many degrees a leg can swing back before it touches a long robe.</summary>
    private const float RobeStandsOff = 8;

    /// <summary>A relaxed pose with the weight on one leg.</summary>
    /// <param name="breath">The phase of the breath, from -1 to 1.</param>
    public static Stance Ease(float breath = 0) => new Stance()
        .Turn(Pelvis, 0, 5, 2.5f).Lean(-1 + breath * 1.3f, -3, -1).Nod(1 - breath * 1.2f, 2, 3)
        .Arm(Left, 3, 21 + breath * 1.5f, 20 + breath * 2, inwards: 10).Arm(Right, -2, 22 + breath * 1.5f, 16 + breath * 2, inwards: -12, wrist: 42)
        .Leg(Left, 9, 13, spread: 6, toes: 14).Leg(Right, -1, 1, spread: -0.5f, toes: 6).Grounded();

    /// <summary>Ready to fight, with the weapon in front.</summary>
    public static Stance Guard(float breath = 0) => new Stance()
        .Turn(Hips, 0, -24).Lean(8 + breath * 1.5f, 6).Nod(-6, 18).Shape("resolve", 1)
        .Arm(Right, 32 + breath * 2, 24, 46, inwards: -14, wrist: 36).Arm(Left, -14, 40 + breath * 2, 74, inwards: 24)
        .Leg(Right, 32 + breath * 2, 36 + breath * 4, spread: 10).Leg(Left, -2 + breath * 2, 24 + breath * 4, spread: 12, toes: 24).Grounded();

    public static Stance Crouch(float depth) => new Stance()
        .Lean(30 * depth).Nod(-14 * depth).Arms(-20 * depth, 20 + 14 * depth, 24).Legs(62 * depth, 104 * depth, spread: 7).Grounded();

    /// <summary>Falling backwards.</summary>
    public static Stance Thrown() => new Stance()
        .Turn(Hips, -58).Move(Hips, 0, -0.2f, -0.1f).Lean(14).Nod(16).Shape("blink", 1)
        .Arms(56, 44, 24).Leg(Left, 34, 56, point: 30).Leg(Right, 12, 30, point: 30);

    /// <summary>Lying flat on the back.</summary>
    public static Stance Lying() => new Stance()
        .Turn(Hips, -86).Move(Hips, 0, 0.15f - HipY, -0.2f).Nod(10, 26).Shape("blink", 1)
        .Arm(Left, -6, 58, 14).Arm(Right, -6, 36, 6, wrist: 80).Leg(Left, 14, 34, spread: 8).Leg(Right, -6, 4, spread: 7);

    /// <summary>Floating on the back at the surface of the water.</summary>
    /// <param name="swell">The phase of the waves, from -1 to 1.</param>
    public static Stance Floating(float swell = 0)
        => Lying().Move(Hips, 0, SwimDepth - 0.04f - HipY + swell * 0.025f, -0.2f).Nod(6, 8).Arm(Left, -6, 70, 14).Arm(Right, -6, 62, 10);

    /// <summary>A long step forwards with one leg bent.</summary>
    public static Stance Lunge(int side) => new Stance().Shape("resolve", 1).Leg(side, 56, 58, spread: 8).Leg(-side, -28, 14, spread: 9, toes: 18);

    /// <param name="ahead">How far the arm is raised to the front.</param>
    /// <param name="spread">How far the arm is raised to the side.</param>
    /// <param name="inwards">Turns the bent forearm towards the body.</param>
    /// <param name="wrist">At 0 a weapon is at a right angle to the forearm, at 90 it points in the same direction.</param>
    /// <param name="sweep">Swings the raised arm in front of the body.</param>
    public static Stance Arm(this Stance pose, int side, float ahead, float spread, float elbow, float inwards = 0, float wrist = 0, float sweep = 0) => pose
        .Turn(Bone(side, "UpperArm"), -ahead, -sweep * side, spread * side).Turn(Bone(side, "Forearm"), -elbow, -inwards * side)
        .Turn(Bone(side, "Hand"), wrist);

    public static Stance Arms(this Stance pose, float ahead, float spread, float elbow, float inwards = 0)
        => pose.Arm(Left, ahead, spread, elbow, inwards).Arm(Right, ahead, spread, elbow, inwards, wrist: 40);

    /// <param name="point">How far the foot points down. At 0 the sole is horizontal.</param>
    /// <param name="toes">Turns the leg outwards.</param>
    public static Stance Leg(this Stance pose, int side, float ahead, float knee, float spread = 2, float toes = 4, float point = 0) => pose
        .Turn(Bone(side, "Thigh"), -ahead, toes * side, spread * side).Turn(Bone(side, "Calf"), knee)
        .Turn(Bone(side, "Foot"), ahead - knee + point, 0, -spread * side);

    public static Stance Legs(this Stance pose, float ahead, float knee, float spread = 2, float toes = 4, float point = 0)
        => pose.Leg(Left, ahead, knee, spread, toes, point).Leg(Right, ahead, knee, spread, toes, point);

    public static Stance Lean(this Stance pose, float forwards, float twist = 0, float sideways = 0)
        => pose.Turn(Spine, forwards / 2, twist / 2, sideways / 2).Turn(Chest, forwards / 2, twist / 2, sideways / 2);

    public static Stance Nod(this Stance pose, float down, float turn = 0, float tilt = 0) => pose.Turn(Head, down, turn, tilt);

    /// <summary>Raises or lowers the hips so that the lower foot stands on the ground, or this many metres above it.</summary>
    public static Stance Grounded(this Stance pose, float above = 0, float ahead = 0)
        => pose.Move(Hips, 0, AnkleY - Math.Min(AnkleHeight(pose, Left), AnkleHeight(pose, Right)) + above, ahead);

    /// <summary>Swings the back of a long robe behind the leg that is furthest back. Poses without legs leave the robe to other animations.</summary>
    public static Stance Draped(this Stance pose)
        => pose.Values.ContainsKey((Bone(Left, "Thigh"), Channel.Turn)) ? pose.Turn(Train, Math.Max(SwingOf(pose, Left), SwingOf(pose, Right))) : pose;

    private static float SwingOf(Stance pose, int side)
    {
        var sole = PlaceIn(pose, Pelvis, Bone(side, "Foot"), new Vector3(0, -AnkleY, 0.04f));
        float back = float.RadiansToDegrees(MathF.Atan2(-sole.Z, -sole.Y));
        return Math.Max(back - RobeStandsOff, Math.Min(back, 0));
    }

    private static float AnkleHeight(Stance pose, int side) => PlaceIn(pose, Characters.Rig.Root, Bone(side, "Foot"), Vector3.Zero).Y;

    /// <summary>Returns the position of a point on a bone, relative to another bone further up.</summary>
    private static Vector3 PlaceIn(Stance pose, string top, string end, Vector3 place)
    {
        for (var bone = HumanRig.Rig[end]; bone.Name != top; bone = bone.Parent!)
            place = bone.LocalPlace + Vector3.Transform(place, Rotations.FromEuler(pose.Get(bone.Name, Channel.Turn)));
        return place;
    }
}
