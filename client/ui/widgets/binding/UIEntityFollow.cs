using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Keeps an element at an entity's head. An element in the 3D world faces the camera and keeps its size on the screen; an element of the screen
/// interface is placed where the head appears. The element is hidden when the entity is far away or hidden.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class UIEntityFollow : Component
{
    private BaseEntity? m_Entity;
    private int m_EntityLife;
    private Vector3 m_Offset;

    public bool m_bShow { get; private set; } = true;

    public void Init(int entityId, float offset_x, float offset_y, float offset_z)
    {
        m_Entity = EntityManager.GetInstance().GetEntity(entityId);
        m_EntityLife = m_Entity?.life ?? 0;
        m_Offset = new Vector3(offset_x, offset_y, offset_z);
    }

    /// <summary>When the element is shown again, the next frame sets its size.</summary>
    public void ShowBubble(bool show)
    {
        m_bShow = show;
        if (!show)
            Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (m_Entity == null)
            return;

        // Entities are pooled: the object may meanwhile stand for a different entity.
        if (m_Entity.life != m_EntityLife)
        {
            m_Entity = null;
            ShowBubble(show: false);
        }
        else if (Camera.Main is { } camera && PanelCoreManager.uiMainCavas.OrNull()?.WorldCamera != null)
        {
            Follow(m_Entity.GetHeadPosition() + m_Offset, camera);
        }
        else
        {
            Transform.LocalPosition = Vector3.Zero;
        }
    }

    private void Follow(Vector3 place, Camera camera)
    {
        float distance = Vector3.Distance(camera.Transform.Position, place);
        bool isNear = m_Entity is { IsVisible: true } && distance < SettingMgr.GetInstance().hide_bubble_distance;
        bool isOnScreen = Owner.GetComponentInParent<Canvas>() is { Mode: not CanvasMode.World };
        ShowBubble(isNear && (!isOnScreen || UIPointer.TryGetWorldPoint(place, camera, Transform, out place)));
        if (!m_bShow)
            return;
        Transform.LocalScale = isOnScreen ? Vector3.One : new Vector3(distance * HeadInfoManager.GetInstance().headIconFactor);
        Transform.SetWorldPlace(place, isOnScreen ? Quaternion.Identity : (CameraControl.instance?.mainCamera.OrNull() ?? camera).Transform.Rotation);
    }
}
