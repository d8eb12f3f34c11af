using System.Numerics;

namespace Engine.Animation;

/// <summary>Lets the bones below its object swing after it: hair, tails, tassels. Switched on and off by the component's own switch.</summary>
[UpdateOrder(50)]
public sealed class SpringBone : Component
{
    /// <summary>By which game code chooses the bones that may swing.</summary>
    [Authored] public int Group;

    /// <summary>How strongly the bones go back to their pose, from 0 to 1.</summary>
    [Authored] public float Stiffness = 0.08f;

    /// <summary>How much of its way a bone loses in each step, from 0 to 1.</summary>
    [Authored] public float Damping = 0.12f;

    /// <summary>How much the bones stay behind when the body moves, from 0 to 1.</summary>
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
