using System.Numerics;
using Engine.Animation;

namespace Client.UI;

/// <summary>
/// Keeps a name plate over its entity, or a bubble at its place. It faces the camera, keeps its size, and is hidden when it is far away.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class HeadInfoUpdater : Component
{
    /// <summary>
    /// When a plate is further off the camera's axis than this, in degrees, its scale depends on its depth and not on its distance.
    /// </summary>
    private const float DepthAngle = 5;

    public static bool s_ShowHeadInfo = true;

    /// <summary>Metres from the head up to the plate.</summary>
    public static float nameHeight = 0.2f;

    private Vector3 m_BubblePos;
    private Vector3 m_LastHeadPos;
    private Vector3 m_CurCamPos;
    private Quaternion m_CurCamRotation;

    /// <summary>Set to false to have it placed in the next frame, even if nothing has moved.</summary>
    private bool m_IsPlaced;
    private bool m_SceneBubble;
    private TweenComponent? m_EffectAni;

    /// <summary>The frame in which a hidden plate is checked again.</summary>
    private double m_NextCalcFrame;

    public int m_EntityId { get; private set; }

    public bool m_bShow { get; private set; } = true;

    public void Init(int entityId)
    {
        m_EntityId = entityId;
        m_IsPlaced = false;
        m_NextCalcFrame = 0;
    }

    public void InitClient(int entityId) => Init(entityId);

    public void InitSceneBubble(float pos_x, float pos_y, float pos_z, string? content)
    {
        m_BubblePos = new Vector3(pos_x, pos_y, pos_z);
        m_SceneBubble = true;
        m_IsPlaced = false;
        this.HiddenPart("dialog_effect");
        this.Part<YuloRichText>("layout_name/bubble/bubble/text")?.Text = content ?? "";
    }

    public void ShowHead(bool show)
    {
        m_bShow = show;
        if (show)
        {
            m_IsPlaced = false;
            m_EffectAni?.Restart();
        }
        else
        {
            Transform.LocalScale = Vector3.Zero;
            WaitWithNextTest();
        }
    }

    protected override void OnCreated() => m_EffectAni = this.Part<TweenComponent>("layout_name/head/effect_obj");

    protected override void OnLateUpdate()
    {
        if (!s_ShowHeadInfo || !m_bShow && Time.Frame < m_NextCalcFrame)
            return;
        if (!m_bShow)
            WaitWithNextTest();
        if (m_EntityId != 0 && EntityManager.GetInstance().GetEntity(m_EntityId) is { } entity)
            UpdatePlate(entity);
        else if (m_SceneBubble)
            UpdateBubble();
    }

    private void WaitWithNextTest() => m_NextCalcFrame = Time.Frame + SettingMgr.GetInstance().head_hide_flush_interval;

    private void UpdatePlate(BaseEntity entity)
    {
        var scene = GameSceneManager.GetInstance();
        if (EntityManager.GetInstance().userEntity is { } user)
            ShowIf(Vector3.Distance(user.position, entity.position) < (entity.IsPlayer() ? scene.hide_head_distance_player2 : scene.hide_head_distance2));
        if (!m_bShow || HeadCanvas.WorldCamera?.Transform is not { } camera)
            return;

        if (entity.IsUser() && Transform.Parent is { } root && root.GetChild(root.ChildCount - 1) != Transform)
            Transform.SetAsLastSibling();

        var head = entity.GetHeadPosition() + Vector3.UnitY * nameHeight;
        if (!HasMoved(head, camera))
            return;
        var toHead = head - camera.Position;
        float depth = Vectors.Angle(camera.Forward, toHead) > DepthAngle ? Vector3.Dot(camera.Forward, toHead) : toHead.Length();
        Place(head, HeadCanvas.ScaleAt(depth), camera);
    }

    private void UpdateBubble()
    {
        if (HeadCanvas.WorldCamera?.Transform is not { } camera)
            return;
        float distance = Vector3.Distance(camera.Position, m_BubblePos);
        ShowIf(distance < GameSceneManager.GetInstance().hide_bubble_distance);
        if (m_bShow && HasMoved(m_BubblePos, camera))
            Place(m_BubblePos, new Vector3(MathF.Max(distance * HeadInfoManager.GetInstance().headIconFactor, 0)), camera);
    }

    private void ShowIf(bool isNear)
    {
        if (isNear != m_bShow)
            ShowHead(isNear);
    }

    private bool HasMoved(Vector3 point, Transform camera)
        => !m_IsPlaced || !Zk_Utils.IsEqualEx(camera.Position, m_CurCamPos) || !camera.Rotation.IsCloseTo(m_CurCamRotation)
        || !Zk_Utils.IsEqualEx(point, m_LastHeadPos);

    private void Place(Vector3 point, Vector3 scale, Transform camera)
    {
        (m_IsPlaced, m_LastHeadPos, m_CurCamPos, m_CurCamRotation) = (true, point, camera.Position, camera.Rotation);
        Transform.LocalScale = scale;
        Transform.SetWorldPlace(point, camera.Rotation);
    }
}
