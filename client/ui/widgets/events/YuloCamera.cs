using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes the interface's cameras available to everyone. It is placed on the root object of all panels.</summary>
public sealed class YuloCamera : Component
{
    public static YuloCamera? instance;
    public static Camera? uiCamera;
    public static Camera? uiShareCamera;

    [Authored] public Camera? mUICamera;

    /// <summary>Renders the pictures that players share.</summary>
    [Authored] public Camera? mUIShareCamera;

    [Authored] public Canvas? m_MainCanvas;
    [Authored] public float m_OverlayCamScale = 0.0032963f;

    /// <summary>The size of one interface unit in the world.</summary>
    public static Vector3 rootCanvasScale
    {
        get
        {
            if (!instance.IsAlive() || !instance.m_MainCanvas.IsAlive())
                return Vector3.One;
            return instance.m_MainCanvas.Mode == CanvasMode.Camera ? instance.m_MainCanvas.Transform.LocalScale : new Vector3(instance.m_OverlayCamScale);
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        uiCamera = mUICamera;
        uiShareCamera = mUIShareCamera;
        if (!m_MainCanvas.IsAlive())
            m_MainCanvas = GetComponent<Canvas>();
    }
}
