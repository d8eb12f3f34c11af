using System.Numerics;

namespace Client.Scene;

/// <summary>A simple round shadow for an object that isn't an entity. It is drawn in each frame in which its owner calls <see cref="OnUpdate"/>.</summary>
public sealed class SimpleShadow
{
    private const float HoverHeight = 0.02f;
    private const float DefaultSize = 0.8f;

    /// <summary>The corners of a square in world space, with one corner in the direction of each axis.</summary>
    public readonly Vector3[] m_QuadPoint = new Vector3[4];
    public bool m_Enable = true;

    /// <summary>Half the square's diagonal.</summary>
    private float m_Size = DefaultSize;
    private bool m_CheckGroundHeight;
    private Vector3? m_OldPos;
    private Ray m_Ray = new(Vector3.Zero, -Vector3.UnitY);

    public Transform? transform { get; private set; }

    public Vector3 normal { get; set; }

    public void Init(Transform transform, float factor, bool checkGroundHeight)
    {
        (this.transform, m_CheckGroundHeight, m_OldPos) = (transform, checkGroundHeight, null);
        SetScale(factor);
    }

    public void SetScale(float factor)
    {
        if (transform.OrNull()?.Parent is not { LocalScale.X: var scale })
            return;
        m_Size = scale > 0 ? factor / scale : factor;
        m_OldPos = null;
    }

    public void SetActive(bool active) => m_Enable = active;

    public void OnUpdate()
    {
        if (m_Enable)
            UpdateGeometry();
    }

    public void Dispose() => transform = null;

    private void UpdateGeometry()
    {
        if (!transform.IsAlive())
            return;
        if (!ShadowModule.CanShowShadow(transform.Owner.Layer))
        {
            m_OldPos = null;
            Array.Clear(m_QuadPoint);
            return;
        }

        Vector3 centre = transform.Position;
        if (m_CheckGroundHeight)
            centre.Y = Zk_Utils.ComputePosHeight(centre, ref m_Ray);
        if (m_OldPos is not { } old || !Zk_Utils.Vector3Equal(centre, old))
            UpdateQuad(centre);
        SimpleShadowMgr.instance.AddShadow(this);
    }

    private void UpdateQuad(Vector3 centre)
    {
        m_OldPos = centre;
        centre.Y += HoverHeight;
        m_QuadPoint[0] = centre - Vector3.UnitX * m_Size;
        m_QuadPoint[1] = centre + Vector3.UnitZ * m_Size;
        m_QuadPoint[2] = centre + Vector3.UnitX * m_Size;
        m_QuadPoint[3] = centre - Vector3.UnitZ * m_Size;
    }
}
