/*
 * Turns script calls into stored requests: each Show method writes what is wanted into the
 * manager's shared fields and then calls CreateModel, which takes no arguments, so the values have
 * to be stored first. Ask, AskFigure and AskAdornments write the groups of fields that several
 * requests have in common. A field that a request does not write keeps the value of an earlier
 * one. Some requests first compare themselves with the stored one through IsAskedFor and skip the
 * work when the model is already there. The remaining methods change, colour or clear a model that
 * was requested before.
 */
using PBProto;
using static Client.UI.SolenUISceneManager.ModleEntityType;

namespace Client.UI;

// The calls by which scripts request a model.
public sealed partial class SolenUISceneManager
{
    public void Show3DModel(int entityEnum, int entityId, int attachFxId, bool isForce, int occupation, bool show_weapon, int gender, int camp)
    {
        var kind = (ModleEntityType)entityEnum;
        // Has to run before Ask overwrites the fields it compares. Occupation, show_weapon, gender
        // and camp are not compared, so a call that differs only in these needs isForce to have an
        // effect.
        bool isThere = IsAskedFor(kind, entityId, attachFxId, WholeStage);
        if (isThere && !isForce)
            return;
        // A forced repeat for a god weapon that is also in m_WeaponId only refreshes the stored
        // fields. With GodWeapon 7 already on the stage and m_WeaponId 7, a forced second call
        // stores its values but skips CreateModel.
        bool isBuilt = isThere && kind == GodWeapon && entityId == m_WeaponId;
        Ask(kind, entityId, attachFxId, WholeStage);
        (m_occupation, m_ShowWeapon, m_Gender, m_Camp) = (occupation, show_weapon, gender, camp);
        if (!isBuilt)
            CreateModel();
    }

    public void Show3DModelByIndex(int index, int entityEnum, int entityId, int attachFxId, bool isForce, int occupation, bool show_weapon)
    {
        // The slot is compared as well, so the same entity at another index is a new request.
        // Gender and camp are not parameters here and keep their stored values.
        if (!isForce && IsAskedFor((ModleEntityType)entityEnum, entityId, attachFxId, index))
            return;
        Ask((ModleEntityType)entityEnum, entityId, attachFxId, index);
        (m_occupation, m_ShowWeapon) = (occupation, show_weapon);
        CreateModel();
    }

    public void Show3DPetModel(int entityId, int skinIndex, int attachFxId) => Show3DPetModelByIndex(WholeStage, entityId, skinIndex, attachFxId);

    public void Show3DPetModelByIndex(int index, int entityId, int skinIndex, int attachFxId)
    {
        // There is no check for a repeat, so the pet is requested anew even when id and skin are
        // the same.
        Ask(Pet, entityId, attachFxId, index);
        m_PetSkinIndex = skinIndex;
        CreateModel();
    }

    public void ShowShenBingModel(int id, int attachFxId, int spec, bool isForce, int occupation)
    {
        // m_SpecID still holds the previous value here, so the same weapon with another spec
        // counts as new and needs no isForce.
        bool isThere = spec == m_SpecID && IsAskedFor(GodWeapon, id, attachFxId, WholeStage);
        if (isThere && !isForce)
            return;
        bool isBuilt = isThere && id == m_WeaponId;
        Ask(GodWeapon, id, attachFxId, WholeStage);
        (m_occupation, m_SpecID) = (occupation, spec);
        if (!isBuilt)
            CreateModel();
    }

    /// <summary>
    /// The id goes into m_CurCreatureID, while m_CurEntityId and m_CurAttachFxId keep the values of
    /// the earlier request.
    /// </summary>
    public void ShowCreatureModel(int index, int sheetID, int modleEntityType)
    {
        (m_OffIndex, m_CurCreatureID, m_CurEntityEnum) = (index, sheetID, (ModleEntityType)modleEntityType);
        CreateModel();
    }

    public void ShowMountModel(int sheetId, int stage_lv, int attachFxId, bool ignore_pos)
    {
        // Passing m_OffIndex back keeps the slot that an earlier request chose.
        Ask(Mount, sheetId, attachFxId, m_OffIndex);
        (m_MountClientInfo, m_IgnoreInstanceSetPos) = (MountConfigManager.GetInstance().GetMountClientInfoByMountId(sheetId, stage_lv), ignore_pos);
        CreateModel();
    }

    public void ShowLockMountModel(int sheetId, int client_id, int attachFxId)
    {
        Ask(Mount, sheetId, attachFxId, m_OffIndex);
        // Looks the mount up by client_id instead of stage_lv; m_IgnoreInstanceSetPos stays as it
        // was.
        m_MountClientInfo = MountConfigManager.GetInstance().GetMountClientInfoByClientID(sheetId, client_id);
        CreateModel();
    }

    public void ShowFashionModel(int weaponId, List<int>? dressIds, int occupation, bool canRotate, string? anim)
    {
        (m_CurEntityEnum, m_WeaponId, m_occupation, m_CanRotate, m_AnimStr) = (Fashion, weaponId, occupation, canRotate, anim ?? "");
        // The list is copied, so the caller may change its own afterwards; null becomes an empty
        // list.
        m_DressIds = [.. dressIds ?? []];
        m_Gender = m_Camp = 0;
        // A colour kept for an earlier request would otherwise be applied to this model.
        ForgetColor();
        CreateModel();
    }

    public void ShowGodWeaponModel(int weaponId, float showtime, string? effect, bool statue, int scene_camer_id)
    {
        (m_CurEntityEnum, m_CurEntityId) = (statue ? GodWeaponShow : GodWeaponChange, weaponId);
        (m_GodWeaponShowTime, m_Effect, m_EffectStatue, m_Scene_camer_id) = (showtime, effect ?? "", statue, scene_camer_id);
        CreateModel();
    }

    public void ShowMultipModel(int weaponId, int style, List<int>? dressIds, int weaponType, int index, int wing_id, int qibaoId, List<int>? partDressIdList)
    {
        AskFigure(Multiple, weaponId, style, dressIds, weaponType);
        AskAdornments(wing_id, qibaoId, partDressIdList);
        m_OffIndex = index;
        CreateModel();
    }

    public void ShowMarryModel(int marryType, int weaponId, int style, List<int>? dressIds, int weaponType, int npcId, int wing_id, int gender, int camp,
        int qibaoId, List<int>? partDressIdList)
    {
        // Has to come before the gender and camp of this request are stored, because AskFigure
        // resets both to 0.
        AskFigure(Marry, weaponId, style, dressIds, weaponType);
        AskAdornments(wing_id, qibaoId, partDressIdList);
        (m_MarryType, m_MarryNpcId, m_Gender, m_Camp) = (marryType, npcId, gender, camp);
        CreateModel();
    }

    public void ShowPlayerModel(int weaponId, int spec_id, int style, List<int>? dressIds, int weaponType, bool canRotate, int gender, int camp, int occu,
        int wing_id, int qibaoId, List<int>? partDressIdList)
    {
        AskFigure(Player, weaponId, style, dressIds, weaponType);
        AskAdornments(wing_id, qibaoId, partDressIdList);
        (m_SpecID, m_CanRotate, m_Gender, m_Camp, m_occupation) = (spec_id, canRotate, gender, camp, occu);
        ForgetColor();
        CreateModel();
    }

    public void ShowPlayerWithWingModel(int weaponId, int style, List<int>? dressIds, int weaponType, int wingId, bool canRotate, int occu)
    {
        // The wing is stored below as the entity id, not in m_WingID, which keeps its earlier
        // value.
        AskFigure(PlayerWithWing, weaponId, style, dressIds, weaponType);
        (m_CurEntityId, m_CanRotate, m_occupation) = (wingId, canRotate, occu);
        CreateModel();
    }

    public void ShowPlayerMechaModel(int occu, int gender, int camp, int style, List<int>? fashion_list, int weapon_id, int mecha_afx_id,
        int wing_id, bool canRotate)
    {
        // This request brings no weapon type, so the stored one is passed back unchanged.
        AskFigure(PlayerMecha, weapon_id, style, fashion_list, m_WeaponType);
        (m_occupation, m_Gender, m_Camp, m_WeaponSoul, m_WingID, m_CanRotate) = (occu, gender, camp, mecha_afx_id, wing_id, canRotate);
        ForgetColor();
        CreateModel();
    }

    /// <summary>
    /// Only stores the id; the model on the stage is not touched. The stored id also decides
    /// whether a forced repeat for a god weapon may skip CreateModel.
    /// </summary>
    public void ChangeWeapon(int weapon_id) => m_WeaponId = weapon_id;

    public void ChangeFashionElement(int fashion_id, string? anim)
    {
        // Stored first because ChangeInstanceElement plays it. It stays stored, so a later direct
        // call of that method plays it again; null or an empty name plays nothing.
        m_AnimStr = anim ?? "";
        ChangeInstanceElement(fashion_id);
    }

    public void ChangeInstanceElement(int fashion_id)
    {
        // Only models requested as Player or Fashion can change a single element; for other kinds,
        // without a stage or without a character in the chosen slot, the call is ignored.
        if (m_CurEntityEnum is not (Player or Fashion) || Stage is not { } stage || Chosen(stage) is not CharacterInstance model)
            return;
        List<string>? missing = null;
        var fashion = new PBFashionShowData { id = fashion_id };
        PlayerInstanceUtils.ChangeInstanceElementRes(model, m_occupation, m_Gender, m_Camp, fashion, ref missing, user_high: true, StageLayer);
        if (m_AnimStr.Length > 0)
            model.PlayAnimation(m_AnimStr);
    }

    public void ClearActorInstance()
    {
        // With the old id left in place, a forced request for the same god weapon could be taken
        // for one that is already built.
        m_WeaponId = 0;
        Stage?.DestroyEntityObj();
    }

    /// <summary>
    /// Clears only a marriage stage; when no such stage is active, nothing happens.
    /// </summary>
    public void ClearModel() => Active<UIMarrySceneBg>()?.DestroyEntityObj();

    /// <summary>Colours a part of the model. While the stage is loading, the colour is kept and applied afterwards.</summary>
    public void SetInstanceElementMatColor(EActorElementType elementType, Color color)
        => StageToColor(elementType, color)?.SetElementMatColor(elementType, color);

    /// <summary>As above, for one part of the element. A colour that was kept is applied to the whole element.</summary>
    public void SetInstanceElementMatColor(EActorElementType elementType, int part, Color color)
        => StageToColor(elementType, color)?.SetElementMatColorByPart(elementType, part, color);

    private UISceneBg? StageToColor(EActorElementType elementType, Color color)
    {
        // Null while the current stage is loading or not shown. Then the colour is kept and the
        // callers' null checks end the call; otherwise an older kept colour is dropped, so that it
        // cannot replace the new one later.
        var stage = GetActiveUIScene();
        (m_ChangeColorElementType, m_ChangeElementColor) = stage == null ? (elementType, color) : (NoElement, Color.White);
        return stage?.GetComponent<UISceneBg>();
    }

    private ActorInstance? Chosen(UISceneBase stage) => ModelIn(stage, m_OffIndex);

    /// <summary>
    /// A negative slot means the stage's single model; slot 2, for example, reads the model at
    /// index 2.
    /// </summary>
    private static ActorInstance? ModelIn(UISceneBase stage, int slot) => slot < 0 ? stage.GetEntityInstance() : stage.GetEntityInstanceByIndex(slot);

    /// <summary>
    /// All four values have to match and the model has to be present. While the stage is still
    /// loading, LacksModel returns false, so a repeat counts as asked for and does not start a
    /// second creation.
    /// </summary>
    private bool IsAskedFor(ModleEntityType kind, int id, int attachFxId, int slot)
        => (m_CurEntityEnum, m_CurEntityId, m_CurAttachFxId, m_OffIndex) == (kind, id, attachFxId, slot) && !LacksModel(slot);

    /// <summary>The scripts may have cleared the stage since the model was created; then the same request has to create it again.</summary>
    private bool LacksModel(int slot) => Find(m_CurBgName)?.Obj?.GetComponent<UISceneBase>() is { } stage && ModelIn(stage, slot) == null;

    private void Ask(ModleEntityType kind, int id, int attachFxId, int slot)
    {
        (m_CurEntityEnum, m_CurEntityId, m_CurAttachFxId, m_OffIndex) = (kind, id, attachFxId, slot);
        ForgetColor();
    }

    /// <summary>
    /// Stores a request for a player's model. Gender, camp and specialisation are reset; requests that have them set them afterwards.
    /// </summary>
    private void AskFigure(ModleEntityType kind, int weaponId, int style, List<int>? dressIds, int weaponType)
    {
        (m_CurEntityEnum, m_OffWeaponId, m_OffStyle, m_DressIds, m_WeaponType) = (kind, weaponId, style, [.. dressIds ?? []], weaponType);
        m_Gender = m_Camp = m_SpecID = 0;
    }

    /// <summary>
    /// Both lists of a figure are copied, here and in AskFigure, so a stored request does not
    /// change along with the caller's lists.
    /// </summary>
    private void AskAdornments(int wingId, int qibaoId, List<int>? partDressIds)
        => (m_WingID, m_QiBaoID, m_PartDressIdList) = (wingId, qibaoId, [.. partDressIds ?? []]);
}
