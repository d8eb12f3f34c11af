using System.Numerics;

namespace Engine.Physics;

/// <summary>A collider with a centre and a radius.</summary>
public abstract class RoundCollider : Collider
{
    [Authored] private Vector3 _centre;
    [Authored] private float _radius = 0.5f;

    public Vector3 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            MarkChanged();
        }
    }

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkChanged();
        }
    }
}
