/*
 * Builds a player's headdress, hangs it on a bone of the body and swaps it when the id changes.
 * ChangeHeadDress settles the id and then either releases the model or calls Rebuild, which
 * releases and runs BuildHeadDress; that takes a parked model or creates one, presents it and
 * attaches it with an offset for the hair. Attach repeats only the placing, for a body or hair
 * that changed while the model stayed. The id says what is wanted, so it can be set while there is
 * no model.
 */
using System.Numerics;
using Engine.Animation;
using PBProto;

namespace Client.Actor;

/// <summary>A player's headdress. The occupation decides which model it has, and the hair where it sits.</summary>
public sealed class HeadDressModule(CharacterEntity owner) : ModelModule(owner)
{
    public int m_HeadDressID;
    private CfgHeaddressSheet? m_CfgHeadDressSheet;

    public int headDressId => m_HeadDressID;

    public CharacterInstance? HeadDressInstance => m_Instance;

    private PBEntityData? record => m_OwnerEntity.m_PBEntityData;

    /// <param name="sheet">A micro client may exchange it for its default headdress.</param>
    public static CharacterInstance? CreateInstance(ref CfgHeaddressSheet? sheet, EActorPriorityType priorityType, bool use_fake,
        EMiniCheckResType miniCheckResType, ref List<string>? miniResList, int occ, bool isUserShadow)
    {
        if (sheet?.client_info is not { prefab.Count: > 0 } info)
            return null;
        var resInfo = AppearanceModels.Describe(PrefabNameOf(info, occ), info.animator_name, info.animation_info, closeCastShadows: !isUserShadow);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckHeadDressRes(miniCheckResType.Replaces(), ref sheet, resInfo, ref miniResList, occ);
        // The check above may have exchanged the row, so the scale comes from the row as it stands
        // now, and from the first one only if the new one has no client info.
        return AppearanceModels.Create(resInfo, CullingMode.CullCompletely, use_fake, priorityType, (sheet?.client_info ?? info).scale);
    }

    /// <summary>Empty for an occupation that the headdress has no model for.</summary>
    public static string PrefabNameOf(CfgHeadDressClientInfo info, int occ) => info.prefab.Find(entry => entry.occ == occ)?.prefab_name ?? "";

    /// <param name="id">0 for the occupation's default, which may be none.</param>
    public void ChangeHeadDress(int id)
    {
        // Done before the comparison below, so that 0 is compared as the default: with default 12,
        // asking for 0 twice finds 12 already set the second time and returns.
        if (id == 0 && record?.role_main_data is { } role)
            id = HeaddressConfigManager.GetInstance().GetDefaultHeadDressIDByOcc((int)role.occup_type);
        if (id == m_HeadDressID)
            return;

        // The old id is kept for the release, since the field must already hold the new one when
        // BuildHeadDress reads it.
        int oldID = m_HeadDressID;
        m_HeadDressID = id;
        if (id == 0)
            ReleaseHeadDress(oldID);
        else
            Rebuild();
    }

    /// <summary>
    /// False when the body, the row or the role data is missing. The id stays set, so a later call
    /// can still build the model.
    /// </summary>
    public bool BuildHeadDress()
    {
        var sheet = Row<CfgHeaddressSheet>(m_HeadDressID);
        if (DressedActor is not { } body || sheet?.client_info == null || record?.role_main_data is not { } role)
            return false;
        m_CfgHeadDressSheet = sheet;

        List<string>? missing = null;
        // The user and its double go by the show setting alone; others are fakes when their owner
        // is, except in the wardrobe.
        bool isFake = m_OwnerEntity.IsUserOrDouble
            ? !EntityManager.GetInstance().showUserHeadDress
            : m_OwnerEntity.m_IsUseFake && !m_OwnerEntity.IsWardrobeEntity();
        // A parked model counts only if it was kept for this same id. The resource check runs only
        // for a created one, so the missing list stays null otherwise.
        m_Instance = TakeParked(m_CacheID == m_HeadDressID)
            ?? CreateInstance(ref sheet, priority, isFake, EMiniCheckResType.EMiniCheckRes_Replace, ref missing, (int)role.occup_type, m_OwnerEntity.IsUser());
        if (m_Instance is not { } model || sheet?.client_info is not { } info)
            return false;

        PresentDress(model, $"headdress_{m_HeadDressID}");
        CheckNeedMiniResUpdate(missing);
        body.AttachActorInstance(model, info.headdress_bone, OffsetOnHair());
        model.AddLoadedCallback(LoadedCallback);
        model.InitSimpleAniFsm(info.simple_fsm);
        AppearanceModels.AttachEffect(model, info.afx_id, OwnerFxType, DressLayer);
        return true;
    }

    public void ReleaseHeadDress(int releaseID) => Release(releaseID, EntityManager.GetInstance().fabaoCacheSwtich);

    public void LoadedCallback(bool success)
    {
        // A failed load leaves the rotation alone, and the instance may be gone by the time the
        // callback comes.
        if (success && m_CfgHeadDressSheet?.client_info is { } info)
            m_Instance?.SetLocalRotation(Rotations.FromEuler(info.Euler));
    }

    /// <summary>Puts the headdress on the owner's present body and hair.</summary>
    public void Attach()
    {
        if (m_HeadDressID == 0 || m_Instance is not { } model || m_CfgHeadDressSheet?.client_info is not { } info || DressedActor is not { } body)
            return;
        model.Unattach();
        body.AttachActorInstance(model, info.headdress_bone, OffsetOnHair());
        // The callback that was registered while building is not relied on here; the rotation is
        // applied by hand after the new attachment.
        LoadedCallback(success: true);
    }

    public void ChangeShowState(bool show) => m_Instance?.ChangeShowState(isFake: !show);

    public void Clear()
    {
        m_HeadDressID = 0;
        ReleaseHeadDress(0);
    }

    protected override void Rebuild()
    {
        ReleaseHeadDress(0);
        BuildHeadDress();
    }

    // Goes by the fashion that is really shown, because the settings may have switched the hair of the record off.
    private Vector3 OffsetOnHair() => record is { role_main_data: { } role, fashion_view: { } fashion }
        ? HeaddressConfigManager.GetInstance().GetHeaddressOffset(m_CfgHeadDressSheet, (m_OwnerEntity as PlayerEntity)?.playerFashionShow ?? fashion,
            (int)role.occup_type)
        : Vector3.Zero;
}
