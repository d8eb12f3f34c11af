using System.Numerics;
using Engine;
using Engine.Animation;

namespace Sample.World;

/// <summary>Lets a person of the sample walk along the way, up and down.</summary>
public sealed class Stroll : Component
{
    private const float WayLength = 150;

    /// <summary>Metres a second; below 0 it comes back.</summary>
    public float Speed { get; set; } = 1.3f;

    /// <summary>Where on the way it is, from 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Metres beside the middle of the way.</summary>
    public float Beside { get; set; }

    protected override void OnStarted() => GetComponent<Animator>()?.Play("Walk", 0, Part * 17 % 1);

    protected override void OnUpdate()
    {
        Part += Speed * Time.Delta / WayLength;
        if (Part > 0.97f && Speed > 0 || Part < 0.1f && Speed < 0)
            Speed = -Speed;

        var here = Ground.AlongPath(Part);
        var ahead = Ground.AlongPath(Part + MathF.Sign(Speed) * 0.02f) - here;
        var side = new Vector2(ahead.Y, -ahead.X) / MathF.Max(ahead.Length(), 1e-4f) * Beside;
        Transform.Position = Ground.PlaceAt(here.X + side.X, here.Y + side.Y);
        Transform.Rotation = Rotations.Look(new Vector3(ahead.X, 0, ahead.Y));
    }
}
