using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The minimap. It moves the map's picture so that the player is in the middle of the mask, as far as the edges of the picture allow. The pivots of
/// mask and picture are at the lower left.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class UIHudMapPanel : Component
{
    /// <summary>Units of the map for one metre along x and along z. Scripts set them for each scene.</summary>
    public static float s_MapScallingWidth = 1, s_MapScallingHeight = 1;

    /// <summary>The x and z coordinates in the world of the map's lower left corner.</summary>
    public static float s_MapOffsetWidth, s_MapOffsetHeight;

    [Authored] public RectTransform? m_MaskBgRectTrans;
    [Authored] public RectTransform? m_MapRectTrans;
    [Authored] public RectTransform? m_UserRectTrans;
    [Authored] public RectTransform? m_CameraTagRectTrans;

    private Vector2 m_MaskBgSizeDelta;

    /// <summary>The picture's size when it was last placed. Scripts zoom by changing its size or its scale.</summary>
    private Vector2 m_MapSize;

    /// <summary>The player's point on the picture; null until it has been shown.</summary>
    private Vector3? m_LastUserPoint;
    private float m_UserEulerAngleY;
    private float m_LastZoomAngleX;

    /// <summary>The point on the map's picture for a place in the world.</summary>
    public static Vector3 MapPointOf(Vector3 place)
        => new((place.X - s_MapOffsetWidth) * s_MapScallingWidth, (place.Z - s_MapOffsetHeight) * s_MapScallingHeight, 0);

    public void UpdatePosition(Vector3 curPos)
    {
        if (m_MapRectTrans is not { } map)
            return;
        var point = MapPointOf(curPos);
        var scale = map.LocalScale.XY();
        var size = map.SizeDelta * scale;
        if (m_LastUserPoint is { } last && Zk_Utils.IsEqualEx(point, last) && size.IsCloseTo(m_MapSize))
            return;
        (m_LastUserPoint, m_MapSize) = (point, size);

        m_UserRectTrans?.LocalPosition = point;
        m_CameraTagRectTrans?.LocalPosition = point;

        var centred = m_MaskBgSizeDelta / 2 - point.XY() * scale;
        var border = m_MaskBgSizeDelta - size;
        map.LocalPosition = new Vector3(Vector2.Max(Vector2.Min(centred, Vector2.Zero), border), 0);
    }

    public void UpdateAngle(float eulerAngleY) => Turn(m_UserRectTrans, ref m_UserEulerAngleY, eulerAngleY);

    public void UpdateCameraAngle(float zoomAngleX) => Turn(m_CameraTagRectTrans, ref m_LastZoomAngleX, zoomAngleX);

    protected override void OnCreated() => m_MaskBgSizeDelta = m_MaskBgRectTrans?.SizeDelta ?? default;

    protected override void OnLateUpdate()
    {
        if (m_MapRectTrans == null || m_UserRectTrans == null || EntityManager.GetInstance().userEntity is not { } user)
            return;
        UpdatePosition(user.position);
        UpdateAngle(Rotations.ToEuler(user.rotation).Y);
        if (CameraControl.instance?.mainCamera.OrNull() is { } camera)
            UpdateCameraAngle(camera.Transform.EulerAngles.Y);
    }

    private static void Turn(RectTransform? marker, ref float shownYaw, float yaw)
    {
        if (marker == null || yaw == shownYaw)
            return;
        shownYaw = yaw;
        marker.Rotation = Rotations.FromEuler(0, 0, -yaw);
    }
}
