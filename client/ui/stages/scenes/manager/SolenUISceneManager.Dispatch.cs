/*
 * Turns the request held in the fields below into a model on the active stage. A caller clears the
 * old request, fills the fields and calls CreateModel, which empties the place and lets BuilderOf
 * choose a builder for m_CurEntityEnum. When no stage is active the fields simply stay, and
 * ShowCurrent calls CreateModel once the stage is revealed. Builders finish through Put or Settle,
 * which keep a model only if the stage really holds it. DoUpdate runs the delay after which a
 * hidden model appears.
 */
using System.Numerics;
using static Client.UI.SolenUISceneManager.ModleEntityType;

namespace Client.UI;

// Keeps the last request for a model and creates the model from it. The request is kept so that the model can also be created when the stage finishes
// loading only later.
public sealed partial class SolenUISceneManager
{
    /// <summary>
    /// The numbers are written out and have gaps, such as 2 and 4, so a new kind must not shift the
    /// others. A kind without an arm in BuilderOf, such as Sole or Wardrobe, empties its place and
    /// builds nothing.
    /// </summary>
    public enum ModleEntityType
    {
        Invalid = -1,
        User = 0,
        NPC = 1,
        Pet = 3,
        Wing = 5,
        Sole = 6,
        Mount = 7,
        SubSole = 10,
        Huoyuedu = 11,
        Fashion = 12,
        UnrealPet = 13,
        UnrealMount = 14,
        GodWeapon = 15,
        Jianpo = 16,
        GodWeaponShow = 17,
        GodWeaponChange = 18,
        Multiple = 19,
        Marry = 20,
        Player = 21,
        Escort = 22,
        PlayerWithWing = 23,
        Wardrobe = 24,
        QiBao = 25,
        UserMecha = 27,
        PlayerMecha = 28,
        Unknown = 29,
    }

    /// <summary>
    /// Marks an id that was not given, for fields where 0 is not used as the empty value.
    /// </summary>
    private const int None = -1;
    /// <summary>
    /// Pass exactly this value for a model without a slot. CreateModel treats any negative index as
    /// the whole stage, but Put compares with -1, so -2 would be looked up as a slot.
    /// </summary>
    private const int WholeStage = -1;
    /// <summary>
    /// The enum's count member is no real element, so it can stand for "no colour kept".
    /// </summary>
    private const EActorElementType NoElement = EActorElementType.EActorElement_Count;

    private ModleEntityType m_CurEntityEnum = Invalid;
    private int m_CurEntityId, m_CurCreatureID, m_CurAttachFxId;
    private int m_OffIndex = WholeStage;
    private string m_AnimStr = ShowModels.Stand;
    private EActorElementType m_ChangeColorElementType = NoElement;
    private Color m_ChangeElementColor = Color.White;

    // For players' models.
    private int m_WeaponId = None, m_OffWeaponId = None, m_OffStyle = None, m_WeaponType = None;
    private int m_occupation, m_Gender, m_Camp, m_SpecID, m_WingID, m_QiBaoID, m_WeaponSoul, m_MarryType, m_MarryNpcId;
    private List<int> m_DressIds = [], m_PartDressIdList = [];
    private bool m_CanRotate;
    private bool m_ShowWeapon = true;

    // For the player's model that appears together with a new weapon.
    private float m_GodWeaponShowTime, showTime;
    private string m_Effect = "";
    /// <summary>
    /// Chooses between the weapon's own clip and the occupation's default, and is passed on to
    /// InstanceAnim when the timer ends.
    /// </summary>
    private bool m_EffectStatue = true;
    /// <summary>
    /// A camera row for the next weapon presentation only; 0 means the row named by the weapon. The
    /// builder sets it back to 0 after use.
    /// </summary>
    private int m_Scene_camer_id;

    // For mounts and pets.
    private CfgMountClientInfo? m_MountClientInfo;
    private bool m_IgnoreInstanceSetPos;
    private int m_PetSkinIndex = 1;

    private static int StageLayer => LayerUtils.UISceneLayer;

    /// <summary>
    /// Must run before a new request is filled in, since it would wipe it. Some fields keep their
    /// values, among them m_AnimStr, m_Gender, m_Camp, m_DressIds, m_MountClientInfo and
    /// m_PetSkinIndex, so a request that depends on them has to set them itself.
    /// </summary>
    public void ClearBaseData()
    {
        (m_CurEntityEnum, m_OffIndex) = (Invalid, WholeStage);
        m_CurEntityId = m_CurCreatureID = m_CurAttachFxId = m_SpecID = m_occupation = m_WingID = m_QiBaoID = m_WeaponSoul = 0;
        m_WeaponId = m_OffWeaponId = m_OffStyle = m_WeaponType = None;
        m_GodWeaponShowTime = 0;
        showTime = 0;
        m_Effect = "";
        m_EffectStatue = true;
        m_CanRotate = false;
        m_PartDressIdList = [];
        ForgetColor();
    }

    public override void DoUpdate(float deltaTime)
    {
        if (showTime <= 0)
            return;
        // Clamping makes the timer land on exactly 0, so the equality test below is reliable. With
        // 0.05 left and a deltaTime of 0.08 the result is 0, the model is shown, and the next
        // update returns at the top, so this happens once.
        showTime = Math.Max(0, showTime - deltaTime);
        if (showTime == 0)
            Single?.InstanceAnim(m_EffectStatue, m_AnimStr);
    }

    public void CreateModel()
    {
        if (GetActiveUIScene() is not { } go)
            return;
        // Undoes the shift that the wing and treasure builders give the stage.
        go.Transform.LocalPosition = Vector3.Zero;

        // The timer belongs to the model that is removed now.
        showTime = 0;
        if (m_CurEntityEnum == Marry)
            CreateMarryShowEntityAndAttach(go);
        // Marry has its own stage component and has cleared and filled it by now. Invalid leaves
        // the models on the stage untouched.
        if (m_CurEntityEnum is Invalid or Marry || go.GetComponent<UISceneBase>() is not { } stage)
            return;

        // With a slot index only that slot is emptied, so models in the other slots stay.
        if (m_OffIndex < 0)
            stage.DestroyEntityObj();
        else
            stage.DestroyEntityObjByIndex(m_OffIndex);
        BuilderOf(m_CurEntityEnum)?.Invoke(stage);
    }

    private Action<UISceneBase>? BuilderOf(ModleEntityType kind) => kind switch
    {
        NPC or Escort => CreateNpcEntityAndAttach,
        Huoyuedu => CreateHuoyueduEntityAndAttach,
        Jianpo => CreateJianpoEntityAndAttach,
        Pet or UnrealPet => CreatePetEntityAndAttach,
        Mount or UnrealMount => CreateMountEntityAndAttach,
        Wing => CreateWingEntityAndAttach,
        QiBao => CreateQiBaoEntity,
        GodWeapon => CreateGodWeaponEntityAndAttach,
        User => CreateUserEntityAndAttach,
        UserMecha => CreateUserEntityMechaAndAttach,
        Fashion => CreateFashionAddAttach,
        GodWeaponShow or GodWeaponChange => CreateGodWeaponShowEntityAndAttach,
        Multiple => CreateMultipleShowEntityAndAttach,
        Player => CreatePlayerShowEntityAndAttach,
        PlayerWithWing => CreatePlayerEntityAndAttachWithWing,
        PlayerMecha => CreatePlayerShowEntityMechaAndAttach,
        _ => null,
    };

    /// <summary>Puts a new model on the stage and returns its place there, or null when the stage has none for it.</summary>
    private static HeldModel? Put(UISceneBase stage, ActorInstance model, int slot)
    {
        if (slot == WholeStage)
            stage.AttachParentNode(model);
        else
            stage.AttachParentNodeByIndex(model, slot);
        // The stage is asked again for the place because attaching reports no result here; Settle
        // compares what the place holds with the model.
        return Settle(model, slot == WholeStage ? stage.Whole : stage.Slot(slot));
    }

    /// <summary>Finishes a model's placing. A model for which the stage had no place returns to the pool.</summary>
    private static HeldModel? Settle(ActorInstance model, HeldModel? place)
    {
        // A missing place gives null, which also differs from the model, so one test covers both
        // "no place" and "place holds another model". Without the removal the model would stay
        // alive with no owner.
        if (place?.Model != model)
        {
            ActorManager.GetInstance().RemoveActorInstance(model);
            return null;
        }
        ShowModels.SetLayer(model, StageLayer);
        // Must follow the attaching, since local values are relative to the new parent.
        model.trans.ResetLocal();
        return place;
    }

    private void ForgetColor() => (m_ChangeColorElementType, m_ChangeElementColor) = (NoElement, Color.White);
}
