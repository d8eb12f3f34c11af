using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Animation;

/// <summary>
/// Chains of bones that swing when the body moves, such as hair, tails and ribbons. Chains side by side can be connected to form a piece of cloth.
/// The movement uses Verlet integration. Each bone is pulled towards its animated position, keeps its length and stays outside the colliders.
/// </summary>
internal sealed class Strands
{
    // All steps have the same length, so that the movement doesn't depend on the frame rate.
    private const float Step = 1 / 60f;
    private const int MostSteps = 4;

    private struct Joint
    {
        /// <summary>The bone; null for the free end after the last bone.</summary>
        public Transform? Bone;
        public int Parent;
        public float Length;

        /// <summary>The animated position in this frame, the current swinging position and the one of the last step.</summary>
        public Vector3 Posed, Place, PlaceBefore;
        public Vector3 LocalPlace;

        /// <summary>The local rotation without swinging, and the rotation that was set last.</summary>
        public Quaternion Rest, Written;
    }

    private readonly List<Joint> _joints = [];
    private readonly List<(int A, int B, float Length)> _links = [];
    private float _time;

    public bool IsEmpty => _joints.Count == 0;

    /// <summary>Adds a fixed bone and all bones below it.</summary>
    public void Add(Transform root) => Add(root, -1);

    private void Add(Transform bone, int parent)
    {
        int index = _joints.Count;
        _joints.Add(new Joint { Bone = bone, Parent = parent, Rest = bone.LocalRotation, Written = bone.LocalRotation, LocalPlace = bone.LocalPosition });
        for (int i = 0; i < bone.ChildCount; i++)
            Add(bone.GetChild(i), index);
        if (bone.ChildCount == 0 && parent >= 0)
            _joints.Add(new Joint { Parent = index, LocalPlace = bone.LocalPosition });
    }

    /// <summary>Connects each chain to the next one, bone by bone.</summary>
    public void TieSideBySide(bool isRing)
    {
        Pose();
        var tops = Enumerable.Range(0, _joints.Count).Where(i => _joints[i].Parent < 0).ToList();
        for (int i = 0; i + 1 < tops.Count + (isRing && tops.Count > 2 ? 1 : 0); i++)
        {
            int a = tops[i], b = tops[(i + 1) % tops.Count];
            int lengthA = EndOf(tops, a) - a, lengthB = EndOf(tops, b) - b;
            for (int down = 1; down < Math.Min(lengthA, lengthB); down++)
                _links.Add((a + down, b + down, Vector3.Distance(_joints[a + down].Posed, _joints[b + down].Posed)));
        }
    }

    private int EndOf(List<int> tops, int top) => tops.Find(other => other > top) is > 0 and var next ? next : _joints.Count;

    /// <summary>Stops all movement: every bone is set to its animated position.</summary>
    public void Settle()
    {
        Pose();
        foreach (ref var joint in CollectionsMarshal.AsSpan(_joints))
            joint.Place = joint.PlaceBefore = joint.Posed;
    }

    /// <summary>Restores the rotations without swinging.</summary>
    public void Release()
    {
        foreach (var joint in _joints)
            if (joint.Bone.IsAlive() && joint.Bone.LocalRotation == joint.Written)
                joint.Bone.LocalRotation = joint.Rest;
    }

    public void Swing(float delta, in StrandSettings settings, List<StrandCollider> colliders)
    {
        var joints = CollectionsMarshal.AsSpan(_joints);
        var topBefore = joints[0].Posed;
        Pose();
        Follow(joints, joints[0].Posed - topBefore, settings.Inertia);

        foreach (var collider in colliders)
            collider.Follow();
        _time = Math.Min(_time + delta, MostSteps * Step);
        for (; _time >= Step; _time -= Step)
            TakeStep(joints, settings, colliders);
        Turn(joints);
    }

    // If no animation has changed a bone since the last frame, it still has the rotation that was set here. This is removed first.
    private void Pose()
    {
        foreach (ref var joint in CollectionsMarshal.AsSpan(_joints))
            if (joint.Bone is { } bone && bone.LocalRotation == joint.Written)
                bone.LocalRotation = joint.Rest;
            else if (joint.Bone is { } posed)
                joint.Rest = posed.LocalRotation;

        var joints = CollectionsMarshal.AsSpan(_joints);
        for (int i = 0; i < joints.Length; i++)
        {
            ref var joint = ref joints[i];
            joint.Posed = joint.Bone?.Position ?? joints[joint.Parent].Bone!.TransformPoint(joint.LocalPlace);
            joint.Length = joint.Parent < 0 ? 0 : Vector3.Distance(joint.Posed, joints[joint.Parent].Posed);
        }
    }

    /// <summary>
    /// Moves the chains along with the body, except for the part that their inertia holds back. After a sudden jump they move along completely.
    /// </summary>
    private static void Follow(Span<Joint> joints, Vector3 move, float inertia)
    {
        const float Leap = 1.5f;
        var shift = move.LengthSquared() > Leap * Leap ? move : move * (1 - inertia);
        foreach (ref var joint in joints)
        {
            joint.Place += shift;
            joint.PlaceBefore += shift;
        }
    }

    private void TakeStep(Span<Joint> joints, in StrandSettings settings, List<StrandCollider> colliders)
    {
        var fall = settings.Gravity * (Step * Step);
        for (int i = 0; i < joints.Length; i++)
        {
            ref var joint = ref joints[i];
            var way = (joint.Place - joint.PlaceBefore) * (1 - settings.Damping);
            joint.PlaceBefore = joint.Place;
            if (joint.Parent < 0)
            {
                joint.Place = joint.Posed;
                continue;
            }

            // The animated position relative to the parent, applied to the parent's current swinging position.
            var parent = joints[joint.Parent];
            var wanted = joint.Posed + parent.Place - parent.Posed;
            joint.Place += way + fall;
            joint.Place += (wanted - joint.Place) * settings.Stiffness;
            foreach (var collider in colliders)
                joint.Place = collider.PushOut(joint.Place, settings.Radius);
            joint.Place = parent.Place + WithLength(joint.Place - parent.Place, joint.Length);
        }
        foreach (var (a, b, length) in _links)
        {
            var between = joints[b].Place - joints[a].Place;
            var change = (between - WithLength(between, length)) / 2;
            joints[a].Place += change;
            joints[b].Place -= change;
        }
    }

    private static Vector3 WithLength(Vector3 v, float length)
    {
        float now = v.Length();
        return now > 1e-6f ? v * (length / now) : v;
    }

    // Goes from the top down. Each bone is turned so that its first child lies in the direction to which it has swung.
    private static void Turn(Span<Joint> joints)
    {
        for (int i = 1; i < joints.Length; i++)
        {
            ref var joint = ref joints[i];
            if (joint.Parent < 0 || joint.Parent != i - 1)
                continue;
            ref var parent = ref joints[joint.Parent];
            var bone = parent.Bone!;
            var from = bone.TransformPoint(joint.LocalPlace) - bone.Position;
            bone.Rotation = Between(from, joint.Place - bone.Position) * bone.Rotation;
        }
        foreach (ref var joint in joints)
            if (joint.Bone is { } bone)
                joint.Written = bone.LocalRotation;
    }

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        var (a, b) = (from.Normalized(), to.Normalized());
        float dot = Vector3.Dot(a, b);
        if (dot < -0.9999f || a == Vector3.Zero || b == Vector3.Zero)
            return Quaternion.Identity;
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(a, b), 1 + dot));
    }
}

/// <summary>The properties of the movement. Except gravity and radius, all are from 0 to 1.</summary>
internal readonly record struct StrandSettings(float Stiffness, float Damping, float Inertia, Vector3 Gravity, float Radius);
