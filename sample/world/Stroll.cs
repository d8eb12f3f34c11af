using System.Numerics;
using Engine;
using Engine.Animation;

namespace Sample.World;

/// <summary>Lets a person of the sample walk along the way, or stand and talk.</summary>
public sealed class Stroll : Component
{
    /// <summary>Metres that a figure walks in a second when its clip runs at its own speed.</summary>
    private const float WalkingSpeed = 1.3f;

    private Animator _animator = null!;

    /// <summary>Metres a second along the way; 0 stands still.</summary>
    public float Speed { get; set; }

    /// <summary>Where on the way it is, from 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Metres beside the middle of the way.</summary>
    public float Beside { get; set; }

    /// <summary>Shifts its movements against those of the others, by a part of the clip.</summary>
    public float Offset { get; set; }

    protected override void OnStarted()
    {
        _animator = GetComponent<Animator>()!;
        _animator.CullingMode = CullingMode.CullPose;
        _animator.Play(Speed != 0 ? "Walk" : Offset < 0.4f ? "Talk" : "Stand", 0, Offset);
    }

    protected override void OnUpdate()
    {
        if (Speed == 0)
            return;
        _animator.Speed = MathF.Abs(Speed) / WalkingSpeed;
        Part += Speed * Time.Delta / 150;
        if (Part is > 0.98f or < 0.02f)
            Speed = -Speed;
        var here = Ground.AlongPath(Part);
        var ahead = Ground.AlongPath(Part + MathF.Sign(Speed) * 0.01f) - here;
        var side = new Vector2(ahead.Y, -ahead.X) / MathF.Max(ahead.Length(), 1e-4f) * Beside;
        Transform.Position = Ground.PlaceAt(here.X + side.X, here.Y + side.Y);
        Transform.Rotation = Rotations.Look(new Vector3(ahead.X, 0, ahead.Y));
    }
}
