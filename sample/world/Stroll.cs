using System.Numerics;
using Engine;
using Engine.Animation;

namespace Sample.World;

/// <summary>Lets a person walk back and forth on the path.</summary>
public sealed class Stroll : Component
{
    private const float WayLength = 150;

    /// <summary>The speed in metres per second. It is negative on the way back.</summary>
    public float Speed { get; set; } = 1.3f;

    /// <summary>The position on the path, from 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>The distance from the middle of the path in metres.</summary>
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
