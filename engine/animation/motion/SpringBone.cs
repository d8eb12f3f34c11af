using System.Numerics;

namespace Engine.Animation;

/// <summary>
/// Makes the bones below its object swing when the body moves, like hair, tails or tassels. They swing while the component is enabled.
/// </summary>
[UpdateOrder(50)]
public sealed class SpringBone : Component
{
    /// <summary>A number by which game code selects which bones may swing.</summary>
    [Authored] public int Group;

    /// <summary>How strongly the bones return to the animated pose, from 0 to 1.</summary>
    [Authored] public float Stiffness = 0.08f;

    /// <summary>How much speed the bones lose in each step, from 0 to 1.</summary>
    [Authored] public float Damping = 0.12f;

    /// <summary>How much the bones lag behind when the body moves, from 0 to 1.</summary>
    [Authored] public float Inertia = 0.6f;
    [Authored] public Vector3 Gravity = new(0, -2, 0);
    [Authored] public float Radius = 0.02f;
    [Authored] public List<StrandCollider> Colliders = [];

    private Strands? _strands;

    protected internal override void OnEnabled()
    {
        if (_strands == null)
        {
            _strands = new Strands();
            _strands.Add(Transform);
        }
        _strands.Settle();
    }

    protected internal override void OnDisabled() => _strands?.Release();

    protected internal override void OnLateUpdate()
        => _strands!.Swing(Time.Delta, new StrandSettings(Stiffness, Damping, Inertia, Gravity, Radius), Colliders);
}
