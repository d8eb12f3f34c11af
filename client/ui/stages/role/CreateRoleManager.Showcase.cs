using System.Numerics;
using Engine.Assets;
using PBProto;

namespace Client.UI;

// Creates the complete player model that other stages show.
public sealed partial class CreateRoleManager
{
    /// <summary>Degrees of turn for each unit of a drag.</summary>
    public const float ROLE_ROTATION_SPEED = 0.6f;

    private const int None = -1;

    private int m_WeaponId = None;
    private int m_Style = None;
    private int m_RoleLife;
    private SceneObject? mCameraEffectObj;

    /// <summary>
    /// Null also when the stage that held the model has given it back to the pool: the pool may have handed it to somebody else by now.
    /// </summary>
    private CharacterInstance? m_RoleInstance
    {
        get => field.IsAlive() && field.life == m_RoleLife ? field : null;
        set => (field, m_RoleLife) = (value, value?.life ?? 0);
    }

    /// <summary>
    /// Creates a player's model. When no fashion description is given, and weapon and style are those of the
    /// current model, the current model is returned.
    /// </summary>
    /// <param name="auto_remove_old">Whether the current model is removed. When false, the caller has to do that.</param>
    /// <param name="miniResList">Files that a micro client must still download are added to this list.</param>
    /// <param name="layer">The layer of the model; null for that of the player's models.</param>
    public CharacterInstance? CreateRoleInstance(int weaponId, int style, int gender, int camp, int spec_id, int wing_id, List<int>? partDressIdList,
        PBRoleFashionShow? pbRoleFashionShow, bool isRotate, bool auto_remove_old, ref List<string>? miniResList, int? layer = null)
    {
        if (m_RoleInstance != null && weaponId == m_WeaponId && style == m_Style && pbRoleFashionShow == null)
            return m_RoleInstance;

        Clear();
        if (auto_remove_old)
            ClearOldInstance();
        m_RoleInstance = null;
        if (PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(style) == null)
            return null;

        (m_WeaponId, m_Style) = (weaponId, style);
        var fashions = PlayerInstanceUtils.FashionsOrDefault(pbRoleFashionShow);
        var wishes = RoleModels.WishesFor(animation: null, spec_id);
        (wishes.in_ui, wishes.layer) = (true, layer ?? wishes.layer);
        if (PlayerInstanceUtils.CreateInstance(weaponId, style, gender, camp, fashions, wishes, ref miniResList) is not { } model)
            return null;

        m_RoleInstance = model;

        // Only in the create-role scene does the shadow map follow this model; in other scenes it belongs to the player.
        if (m_CreateRoleNode.IsAlive())
            VarpZkUserShadow.SetTarget(model.trans);
        foreach (int id in partDressIdList ?? [])
            ModelAdornments.AddPartDress(model, id, gender, wishes.layer, ref miniResList);
        AddWing(model, wing_id, gender, wishes.layer, ref miniResList);
        if (isRotate)
            MakeTurnable(model);
        model.ChangeLayer(wishes.layer);
        return model;
    }

    /// <summary>Attaches the wings. <see cref="WingInstanceManager"/> then plays their appearing and disappearing.</summary>
    private static void AddWing(CharacterInstance model, int id, int gender, int layer, ref List<string>? miniResList)
    {
        var row = id == 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWingSheet>(id);
        List<int> effects = [];
        var wing = WingModule.CreateInstance(ref row, EActorPriorityType.EActorPriority_UserOwn, EMiniCheckResType.EMiniCheckRes_NoReplace, ref miniResList,
            effects, layer, EFxType.EFx_UserChibang);
        if (wing == null || row?.client_info is not { } client)
            return;
        AppearanceModels.Present(wing, $"wing_{id}", layer);
        if (!client.disable_apper)
            WingInstanceManager.GetInstance().InitAnim(wing, row, effects);
        ModelAdornments.HangWing(model, wing, client, gender);
    }

    public void ClearOldInstance()
    {
        WingInstanceManager.GetInstance().Clear();
        ActorManager.GetInstance().RemoveActorInstance(m_RoleInstance);
        m_RoleInstance = null;
    }

    public void RotationRole(Vector2 dir) => m_RoleInstance?.trans.LocalRotation *= Rotations.FromEuler(0, -ROLE_ROTATION_SPEED * dir.X, 0);

    public void SetRoleActive(bool active) => m_RoleInstance?.Owner.SetActive(active);

    public void ShowAnim(int anim_id)
    {
        if (anim_id > 0)
            m_RoleInstance?.InitSimpleAniFsm(anim_id);
    }

    public void ClearSimpleAniFsm() => m_RoleInstance?.ClearSimpleAniFsm();

    public void LoadCameraEffect(Transform? parent, string camera_name)
    {
        DestroyCameraEffect();
        mCameraEffectObj = BuiltIn.Load<SceneObject>($"Camera/{camera_name}")?.Copy(parent);
    }

    public void CreateRoleAnimationEnd(float delay)
    {
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_AnimationEnd, isImmediately: true);
        DestroyCameraEffect();
    }

    // Kept for callers; there is nothing to do.
    public void LoadedCallBack(bool success) { }

    public void ResetAnim() { }

    private static void MakeTurnable(CharacterInstance model)
    {
        ShowModels.MakeTurnable(model);
        model.SetControllerBound(new Vector3(0, 1.2f, 0), radius: 1.4f, height: 2.4f, skinWidth: 0);
    }

    private void DestroyCameraEffect()
    {
        mCameraEffectObj.OrNull()?.Destroy();
        mCameraEffectObj = null;
    }
}
