using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

/// <summary>
/// The magic treasure that hovers beside a character. It plays a performance when the character has stood still for a while or when the
/// scripts ask for it.
/// </summary>
public sealed class QiBaoModule(CharacterEntity owner) : FollowerModule(owner)
{
    private int m_QBSkinId;
    private int m_WingId;
    private CfgQiBaoSkinSheet? m_SkinSheet;
    private string m_StickBone = "";
    private string m_AnchorBone = "";
    private float m_Scale = 1;

    /// <summary>A clip was started in this frame, so it is too early to ask whether it has ended.</summary>
    private bool m_FirstFrame;

    /// <summary>The born performance is running.</summary>
    private bool m_deblock;

    /// <summary>Seconds that are left of the born performance.</summary>
    private float m_BornTime;

    public int qibaoSkinId => m_QBSkinId;

    public CharacterInstance? QibaoInstance => m_Instance;

    private bool IsHidden => !m_OwnerEntity.IsWardrobeEntity()
        && (m_OwnerEntity.m_IsUseFake || !(m_OwnerEntity.IsUserOrDouble ? EntityManager.GetInstance().showUserQiBao : EntityManager.GetInstance().showQiBao));

    /// <param name="sheet">A micro client may exchange it for its default skin.</param>
    public static CharacterInstance? CreateInstance(ref CfgQiBaoSkinSheet? sheet, EActorPriorityType priorityType, bool useFake,
        EMiniCheckResType miniCheckResType, ref List<string>? miniResList)
    {
        if (sheet is not { } skin)
            return null;
        var resInfo = AppearanceModels.Describe(skin.prefab_name, skin.animator_name, skin.animation_info, closeCastShadows: false);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckFabaoRes(miniCheckResType.Replaces(), ref sheet, resInfo, ref miniResList);
        return AppearanceModels.Create(resInfo, CullingMode.CullCompletely, useFake, priorityType, (sheet ?? skin).scale);
    }

    /// <param name="wingId">The treasure keeps clear of these wings.</param>
    public void ChangeQiBao(int id, int wingId)
    {
        if (id == m_QBSkinId && wingId == m_WingId)
            return;

        int oldID = m_QBSkinId;
        (m_QBSkinId, m_WingId) = (id, wingId);
        if (id == 0)
            ReleaseQiBao(oldID);
        else
            Rebuild();
    }

    public bool BuildQiBao()
    {
        m_SkinSheet = LingqiManager.GetInstance().GetCfgQiBaoSkinClient(m_QBSkinId);
        if (OwnerActor == null || m_SkinSheet is not { } skin)
            return false;
        (m_StickBone, m_AnchorBone, m_Scale, m_Offset) = (skin.stick_bone_name, skin.anchors, skin.scale, CfgUtils.Str2Vec3(skin.local_offset));
        (m_StandDistance, m_MoveDistance, m_MoveTime) = (skin.stand_distance, skin.move_distance, skin.move_time);
        (m_CircleMoveTime, m_RotationSpeed) = (skin.circle_move_time, skin.rotation_speed);

        List<string>? missing = null;
        GiveBack();
        m_Instance = CreateInstance(ref m_SkinSheet, priority, IsHidden, EMiniCheckResType.EMiniCheckRes_Replace, ref missing);
        if (m_Instance is not { } model)
            return false;
        Present(model, $"qibao_{m_OwnerEntity.m_EntityID}");
        Accompany(model);
        CheckNeedMiniResUpdate(missing);
        AppearanceModels.AttachEffect(model, (m_SkinSheet ?? skin).afx_id, OwnerFxType, m_OwnerEntity.layerMask);
        return true;
    }

    public void ReleaseQiBao(int releaseID)
    {
        Release(releaseID, EntityManager.GetInstance().qibaoCacheSwtich);
        StopFollowing();
    }

    public void OnUpdate(float deltaTime)
    {
        if (m_QBSkinId == 0 || m_OwnerEntity.m_IsUseFake || m_Instance is not { } model || m_SkinSheet is not { } skin)
            return;
        UpdatePosition(model, skin, deltaTime);
        UpdateRotation(model, deltaTime);
        UpdateFollow(model, deltaTime);
        if (m_IsPlayingIdle)
            UpdateIdle(model, skin);
        if (m_deblock)
            UpdateBorn(model, skin, deltaTime);
    }

    /// <param name="time">Seconds for which the born clip is repeated.</param>
    public void PlayQiBaoAction(float time)
    {
        if (m_Instance != null)
            (m_IsPlayingIdle, m_CircleTimer, m_deblock, m_BornTime) = (false, 0, true, time);
    }

    public void ChangeShowState(bool show) => m_Instance?.ChangeShowState(isFake: !show || m_OwnerEntity.m_IsUseFake);

    public void Clear()
    {
        ReleaseQiBao(0);
        (m_QBSkinId, m_WingId, m_SkinSheet) = (0, 0, null);
        m_FirstFrame = m_deblock = false;
    }

    protected override void Rebuild()
    {
        ReleaseQiBao(0);
        BuildQiBao();
    }

    private void UpdatePosition(CharacterInstance model, CfgQiBaoSkinSheet skin, float deltaTime)
    {
        // The performance goes on while the owner walks, and no other begins meanwhile.
        if (m_deblock)
            m_CircleTimer = 0;
        else if (IsOwnerResting)
            m_CircleTimer += deltaTime;
        else
            Stand(model, skin);
        if (m_IsPlayingIdle)
            return;

        m_LastOwnerPosition = m_OwnerEntity.position;
        if (IsIdleDue)
        {
            model.PlayAnimation(skin.idle_anim);
            m_IsPlayingIdle = m_FirstFrame = true;
        }
        else if (m_OwnerEntity.GetBoneByName(m_StickBone) is { } bone)
        {
            HeadFor(model, HoverPoint(model, bone));
        }
    }

    private Vector3 HoverPoint(CharacterInstance model, Transform bone)
    {
        var place = bone.TransformPoint(m_Offset);
        if (m_OwnerEntity.isRiding)
            place.Y += m_OwnerEntity.GetQiBaoHeight();
        if (model.GetBoneByNameEx(m_AnchorBone) is { } anchor)
            place.Y -= anchor.LocalPosition.Y * m_Scale;
        return place - m_OwnerEntity.forward.Normalized() * MathF.Max(WingModule.GetWingThickness(m_WingId), 0);
    }

    private void UpdateIdle(CharacterInstance model, CfgQiBaoSkinSheet skin)
    {
        if (!m_FirstFrame && !model.IsAnimationPlaying(skin.idle_anim, loopTimes: 1))
            Stand(model, skin);
        m_FirstFrame = false;
    }

    private void UpdateBorn(CharacterInstance model, CfgQiBaoSkinSheet skin, float deltaTime)
    {
        if (m_BornTime <= 0)
        {
            m_deblock = false;
            Stand(model, skin);
            return;
        }
        m_BornTime -= deltaTime;
        if (!model.IsAnimationPlaying(skin.born_anim))
            model.PlayAnimation(skin.born_anim, restart: true);
    }

    private void Stand(CharacterInstance model, CfgQiBaoSkinSheet skin)
    {
        (m_IsPlayingIdle, m_CircleTimer) = (false, 0);
        model.PlayAnimation(skin.stand_anim);
    }
}
