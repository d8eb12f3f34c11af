/*
 * Wears one ornament on its owner and switches the effect that matching spouses share.
 * ChangePartDress sets the id, releases or rebuilds the model and then settles the couple effect,
 * which hangs on the owner and not on the ornament, and so has its own id and flag. BuildPartDress
 * creates the model, places it and leaves the rotation to LoadedCallback; Attach places the
 * present model again. Update must be called from outside, or the couple effect does not follow
 * the distance between the spouses.
 */
using System.Numerics;

namespace Client.Actor;

/// <summary>An ornament on one bone of a player, such as a tail. Spouses who wear matching ones share an effect while they are near.</summary>
public sealed partial class PartDressModule(CharacterEntity owner, int partTypeIndex) : ModelModule(owner)
{
    public readonly int m_PartDressTypeIndex = partTypeIndex;

    private int m_PartDressID;
    private CfgPartDressSheet? m_CfgPartDressSheet;
    /// <summary>
    /// The couple effect that the present ornament can show, 0 for none; m_IsAttachCoupleFx tells
    /// whether this module has it switched on.
    /// </summary>
    private int m_CoupleFxId;
    private bool m_IsAttachCoupleFx;

    public bool m_AnimationPause { get; private set; }

    public int partDressId => m_PartDressID;

    public CharacterInstance? PartDressInstance => m_Instance;

    public void ChangePartDress(int id)
    {
        if (id == m_PartDressID)
            return;

        // The field takes the new id before the rebuild, because BuildPartDress looks its row up
        // by it.
        int oldID = m_PartDressID;
        m_PartDressID = id;
        if (id == 0)
            ReleasePartDress(oldID);
        else
            Rebuild();

        int coupleFxId = id == 0 ? 0 : Row<CfgPartDressSheet>(id)?.couple_fx_id ?? 0;
        if (coupleFxId == m_CoupleFxId)
            return;
        // Must come before the field changes, because ShowCoupleFx removes the effect by that
        // field; the other way round the old effect would stay on the owner.
        ShowCoupleFx(show: false);
        m_CoupleFxId = coupleFxId;
        Update();
    }

    public bool BuildPartDress()
    {
        var sheet = Row<CfgPartDressSheet>(m_PartDressID);
        if (DressedActor is not { } body || sheet?.client_info == null || m_OwnerEntity.m_PBEntityData?.role_main_data is not { } role)
            return false;
        m_CfgPartDressSheet = sheet;

        List<string>? missing = null;
        int gender = (int)role.gender_type;
        // An own look and a player NPC are exempt from the owner's fake flag.
        bool isFake = !IsOwnLook && m_OwnerEntity.m_IsUseFake && m_OwnerEntity.entityType != EEntityType.PlayerNPC;
        // Runs before m_Instance is overwritten. Each build creates a new model here and takes no
        // parked one.
        GiveBack();
        m_Instance = CreateInstance(ref sheet, priority, isFake, EMiniCheckResType.EMiniCheckRes_Replace, ref missing, gender, IsOwnLook,
            DressLayer, OwnerFxType);
        if (m_Instance is not { } model || sheet?.client_info is not { } info)
            return false;

        PresentDress(model, $"partdress_{sheet.part_type}_{m_PartDressID}");
        CheckNeedMiniResUpdate(missing);
        body.AttachActorInstance(model, info.partdress_bone, GetCfgPartDressGenderOffsetByGender(m_CfgPartDressSheet, gender));
        // The owner may have died before this model was built, so its state is asked for here. For
        // a living owner the same call starts the simple animations.
        PauseAnimation(m_OwnerEntity.IsDead());
        model.AddLoadedCallback(LoadedCallback);
        return true;
    }

    public void ReleasePartDress(int releaseID) => Release(releaseID, EntityManager.GetInstance().fabaoCacheSwtich);

    public void LoadedCallback(bool success)
    {
        if (!success || m_Instance is not { } model || m_CfgPartDressSheet?.client_info is not { } info)
            return;
        model.SetLocalRotation(RotationOf(info));
    }

    /// <summary>Puts the ornament on the owner's present body.</summary>
    public void Attach()
    {
        if (m_PartDressID == 0 || m_Instance is not { } model || m_CfgPartDressSheet?.client_info is not { } info || DressedActor is not { } body)
            return;
        // Without role data or a fashion view the ornament sits right on the bone.
        var offset = m_OwnerEntity.m_PBEntityData is { role_main_data: { } role, fashion_view: not null }
            ? GetCfgPartDressGenderOffsetByGender(m_CfgPartDressSheet, (int)role.gender_type)
            : Vector3.Zero;
        model.Unattach();
        body.AttachActorInstance(model, info.partdress_bone, offset);
        LoadedCallback(success: true);
    }

    /// <summary>Looks whether the spouse has come or gone. Not meant for every frame.</summary>
    public void Update() => ShowCoupleFx(NeedAttachCoupleFx());

    /// <summary>
    /// The spouse must wear an ornament with the same effect in the same slot and stand nearer than
    /// the row's distance: with 5, a distance of 4.9 counts and 5 does not. A missing row makes the
    /// limit null, and the comparison is then false.
    /// </summary>
    public bool NeedAttachCoupleFx()
        => m_CoupleFxId != 0
        && AppearanceModels.SpouseOf(m_OwnerEntity) is { } spouse
        && spouse.GetPartDressModule(m_PartDressTypeIndex)?.m_CoupleFxId == m_CoupleFxId
        && Vector3.Distance(m_OwnerEntity.position, spouse.position) < Row<CfgPartDressSheet>(m_PartDressID)?.couple_fx_distance;

    public void PauseAnimation(bool pause)
    {
        // Remembered even while there is no model; the next build sets it anew from whether the
        // owner is dead.
        m_AnimationPause = pause;
        if (m_Instance is not { } model)
            return;
        if (pause)
            model.ClearSimpleAniFsm();
        else if (m_CfgPartDressSheet?.client_info is { } info)
            model.InitSimpleAniFsm(info.simple_fsm);
        model.PauseAnimation(pause);
    }

    public void OnDeath() => PauseAnimation(pause: true);

    public void OnRevive() => PauseAnimation(pause: false);

    public void ChangeShowState(bool show) => m_Instance?.ChangeShowState(isFake: !show);

    public void Clear()
    {
        ReleasePartDress(0);
        (m_PartDressID, m_CoupleFxId, m_CfgPartDressSheet) = (0, 0, null);
        m_AnimationPause = m_IsAttachCoupleFx = false;
    }

    protected override void Rebuild()
    {
        ReleasePartDress(0);
        BuildPartDress();
    }

    private void ShowCoupleFx(bool show)
    {
        if (show == m_IsAttachCoupleFx)
            return;
        // Changed before the search below, so that this module does not count itself. With two
        // slots showing effect 7, the first to leave keeps it on the owner and the second removes
        // it.
        m_IsAttachCoupleFx = show;
        if (show)
            m_OwnerEntity.AddAttachFx(m_CoupleFxId, AppearanceModels.CoupleFxTypeOf(m_OwnerEntity));
        else if (m_OwnerEntity.partDressModules?.Any(SharesCoupleFx) != true)
            m_OwnerEntity.RemoveAttachFxByID(m_CoupleFxId);
    }

    private bool SharesCoupleFx(PartDressModule? other) => other is { m_IsAttachCoupleFx: true } && other.m_CoupleFxId == m_CoupleFxId;
}
