using System.Numerics;
using Engine;

namespace Sample.World;

/// <summary>Lets a person of the sample walk along the way, or stand and breathe.</summary>
public sealed class Stroll : Component
{
    private readonly Transform?[] _bones = new Transform?[Figure.BoneNames.Length];

    /// <summary>Metres a second along the way; 0 stands still.</summary>
    public float Speed { get; set; }

    /// <summary>Where on the way it is, from 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Metres beside the middle of the way.</summary>
    public float Beside { get; set; }

    /// <summary>Shifts its movements against those of the others.</summary>
    public float Offset { get; set; }

    protected override void OnStarted()
    {
        for (int i = 0; i < _bones.Length; i++)
            _bones[i] = Transform.FindDescendant(Figure.BoneNames[i]);
    }

    protected override void OnUpdate()
    {
        float time = (float)Time.Now + Offset;
        if (Speed != 0)
            Walk(time * 5.2f);
        else
            Stand(time);
    }

    private void Walk(float step)
    {
        Part += Speed * Time.Delta / 150;
        if (Part is > 0.98f or < 0.02f)
            Speed = -Speed;
        var here = Ground.AlongPath(Part);
        var ahead = Ground.AlongPath(Part + MathF.Sign(Speed) * 0.01f) - here;
        var side = new Vector2(ahead.Y, -ahead.X) / MathF.Max(ahead.Length(), 1e-4f) * Beside;
        Transform.Position = Ground.PlaceAt(here.X + side.X, here.Y + side.Y);
        Transform.Rotation = Rotations.Look(new Vector3(ahead.X, 0, ahead.Y));

        // Positive angles swing a hanging limb backwards.
        float swing = MathF.Sin(step);
        Turn(0, 0, swing * 4, 0);
        Turn(1, 3, -swing * 5, 0);
        Turn(4, swing * 24, 0, -7);
        Turn(5, -22 + swing * 8, 0, 0);
        Turn(6, -swing * 24, 0, 7);
        Turn(7, -22 - swing * 8, 0, 0);
        Leg(8, 12, -swing, -MathF.Cos(step));
        Leg(10, 13, swing, MathF.Cos(step));
    }

    // Knees bend on the way forward.
    private void Leg(int bone, int skirt, float swing, float forward)
    {
        Turn(bone, swing * 17, 0, 0);
        Turn(bone + 1, MathF.Max(-forward, 0) * 26 + 3, 0, 0);
        Turn(skirt, swing * 14, 0, 0);
    }

    private void Stand(float time)
    {
        float breath = MathF.Sin(time * 1.6f), look = MathF.Sin(time * 0.37f);
        Turn(1, breath * 1.2f, 0, look * 2);
        Turn(3, breath, look * 22, 0);
        Turn(4, -6 + breath * 2, 0, -9);
        Turn(5, -30 + look * 14, 0, 0);
        Turn(6, -4 - breath * 2, 0, 9);
        Turn(7, -24 - look * 20, 0, 0);
    }

    private void Turn(int bone, float x, float y, float z)
    {
        if (_bones[bone] is { } transform)
            transform.LocalRotation = Rotations.FromEuler(x, y, z);
    }
}
