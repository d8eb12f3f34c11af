using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>
/// The place of the text: near its entity, with a random offset that keeps texts apart. The offset stays the same while the text follows the entity.
/// </summary>
public sealed partial class UIHeadDynamicInfo
{
    /// <summary>True if the text is in the world and has to turn to the camera.</summary>
    private bool mUpdateRotation;

    /// <summary>
    /// Random numbers from 0 to 1 that select the offsets within their ranges: one for the offset from the entity, one for that of the rule.
    /// </summary>
    private Vector2 m_Scatter, m_RuleScatter;

    private static Vector2 Draw() => new(Random.Shared.NextSingle(), Random.Shared.NextSingle());

    private static float Within(float range, float scatter) => range > 0 ? float.Lerp(-range, range, scatter) : 0;

    private void UpdatePosition(HeadBarInfo rule)
    {
        var entities = EntityManager.GetInstance();
        if (entities.GetEntity<CharacterEntity>(entityID) is not { } entity)
            return;
        var bone = entity.entityDisplay.GetBonePosition(SettingMgr.GetInstance().headinfo_stickbone, 0);
        bool isInWardrobe = entities.IsWardrobeEntity(m_SrcID);
        mUpdateRotation = use_scene_info && !isInWardrobe;
        if (mUpdateRotation)
        {
            UpdateScenePosition(bone);
            return;
        }
        if (use_scene_info)
            Transform.SetParent(UIHeadNamePanel.s_ui_Root, keepWorldPlace: false);
        var stageCamera = isInWardrobe ? SolenUISceneManager.GetInstance().GetWardrobeScene()?.uiCamera : null;
        UpdateScreenPosition(bone, stageCamera ?? Camera.Main, rule);
    }

    private void UpdateScenePosition(Vector3 bone)
    {
        var settings = SettingMgr.GetInstance();
        if (HeadCanvas.WorldCamera is { } camera)
        {
            bone += camera.Transform.Right.WithY(0) * Within(settings.GetHeadInfoOffsetRange(m_ShowType, m_IsUserHeadInfo, is_h: true), m_Scatter.X);
            bone.Y += Within(settings.GetHeadInfoOffsetRange(m_ShowType, m_IsUserHeadInfo, is_h: false), m_Scatter.Y);
        }
        Transform.Position = bone;
    }

    private void UpdateScreenPosition(Vector3 bone, Camera? seenBy, HeadBarInfo rule)
    {
        var settings = SettingMgr.GetInstance();
        if (seenBy != null && PanelCoreManager.uiMainCavas.OrNull()?.WorldCamera != null)
        {
            // If the entity is behind the camera, the text is moved away from the screen.
            bool isSeen = UIPointer.TryGetWorldPoint(bone, seenBy, Transform, out var place);
            place.X += Within(settings.GetHeadInfoOffsetRangeH(m_ShowType, m_IsUserHeadInfo), m_Scatter.X);
            place.Y += Within(settings.GetHeadInfoOffsetRangeV(m_ShowType, m_IsUserHeadInfo), m_Scatter.Y);
            Transform.Position = isSeen ? place.WithZ(0) : PanelCoreManager.m_TemPos;
        }
        var offset = new Vector2(float.Lerp(rule.m_UIXOffsetMin, rule.m_UIXOffsetMax, m_RuleScatter.X), float.Lerp(rule.m_UIYOffsetMin, rule.m_UIYOffsetMax, m_RuleScatter.Y));
        Transform.LocalPosition = new Vector3(Transform.LocalPosition.XY() + offset, 0);
        Transform.Rotation = Quaternion.Identity;
    }

    private void UpdateByCamera()
    {
        if (!mUpdateRotation || HeadCanvas.WorldCamera?.Transform is not { } camera)
            return;
        Transform.Rotation = camera.Rotation;
        Transform.LocalScale = HeadCanvas.ScaleAt(Vector3.Distance(camera.Position, Transform.Position));
    }
}
