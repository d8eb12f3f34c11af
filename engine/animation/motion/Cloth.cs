using System.Numerics;

namespace Engine.Animation;

/// <summary>A piece of cloth, such as a skirt or a cape, made of chains of bones side by side. It moves while the component is enabled.</summary>
[UpdateOrder(50)]
public sealed class Cloth : Component
{
    /// <summary>The top bones of the chains, from one side to the other. When empty, the children of the object are used.</summary>
    [Authored] public List<Transform> Strips = [];

    /// <summary>True when the last chain is connected to the first, as in a skirt.</summary>
    [Authored] public bool IsRing;

    /// <summary>The parts of the body that the cloth can't enter.</summary>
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
        // Created on first use, because code that adds the component sets the chains only afterwards.
        _strands ??= Make();
        if (!_strands.IsEmpty)
            _strands.Swing(Time.Delta, new StrandSettings(Stiffness, Damping, Inertia, Gravity, Radius), Colliders);
    }
}
