using System.Numerics;

namespace Engine.Animation;

/// <summary>A piece of cloth made of strips of bones side by side, such as a skirt or a cape. Switched on and off by the component's own switch.</summary>
[UpdateOrder(50)]
public sealed class Cloth : Component
{
    /// <summary>The upper ends of the strips, in their order. Empty: the children of the object.</summary>
    [Authored] public List<Transform> Strips = [];

    /// <summary>The last strip is tied to the first one.</summary>
    [Authored] public bool IsRing;

    /// <summary>What the cloth stays out of.</summary>
    [Authored] public List<StrandCollider> Colliders = [];

    [Authored] public float Stiffness = 0.03f;
    [Authored] public float Damping = 0.1f;
    [Authored] public float Inertia = 0.8f;
    [Authored] public Vector3 Gravity = new(0, -6, 0);
    [Authored] public float Radius = 0.02f;

    private Strands? _strands;

    protected internal override void OnEnabled() => _strands?.Settle();

    private Strands Make()
    {
        var strands = new Strands();
        if (Strips.Count == 0)
            for (int i = 0; i < Transform.ChildCount; i++)
                Strips.Add(Transform.GetChild(i));
        foreach (var strip in Strips)
            strands.Add(strip);
        strands.TieSideBySide(IsRing);
        strands.Settle();
        return strands;
    }

    protected internal override void OnDisabled() => _strands?.Release();

    protected internal override void OnLateUpdate()
    {
        // Made only now: who adds the component by code names the strips after that.
        _strands ??= Make();
        if (!_strands.IsEmpty)
            _strands.Swing(Time.Delta, new StrandSettings(Stiffness, Damping, Inertia, Gravity, Radius), Colliders);
    }
}
