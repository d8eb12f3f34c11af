/*
 * Builds the models of the account's characters and puts each on the stand with its number.
 * InitSceneInfo has to find the stands before CreateSelectRole does anything. Between OnEnterState
 * and OnExitState, a change of the role list rebuilds the whole row. Stands and models lie in two
 * parallel arrays with a common index; StandOf and ModelOf read them and give null for a bad index
 * or an object that is gone. Once a model has loaded, OnLoaded starts its animation and tells the
 * scripts.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>
/// Shows the characters of the account side by side on their stands. Stands are numbered from 1; index 0 of the arrays is not used.
/// </summary>
public sealed class SelectRoleManager : BaseSingle<SelectRoleManager>
{
    public const int MAX_SELECT_ROLE = 10;

    private readonly SelectRoleObj?[] m_ParentObjList = new SelectRoleObj?[MAX_SELECT_ROLE + 1];
    private readonly CharacterInstance?[] m_CharacterInstanceList = new CharacterInstance?[MAX_SELECT_ROLE + 1];
    private CreateRoleNode? m_CreateRoleNode;
    /// <summary>
    /// Set by InitSceneInfo and reset by OnExitState. While it is false, a role list that arrives
    /// creates no models.
    /// </summary>
    private bool m_InitScene;

    public override void OnInit() => isInited = true;

    public void OnEnterState() => ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_AccountRoleListChanged, OnAccountRoleListChanged);

    public void OnExitState()
    {
        ClientEventManager.GetInstance().UnRegisterEvent(ClientEventID.CE_AccountRoleListChanged, OnAccountRoleListChanged);
        ClearAllCreateRoleInstance();
        m_InitScene = false;
    }

    public void OnAccountRoleListChanged(ClientEvent eve) => CreateSelectRole();

    /// <summary>Finds the stands in the current scene. Returns false when the scene has none.</summary>
    public bool InitSceneInfo()
    {
        if (CreateRoleNode.FindSceneRoot() is not { } root)
            return false;

        // A node found earlier is kept while it is alive; after a scene change the search runs
        // again.
        m_CreateRoleNode = m_CreateRoleNode.OrNull() ?? root.GetComponentInChildren<CreateRoleNode>(includeInactive: true);
        m_CreateRoleNode?.SwitchToSelectState();
        // Searching below m_SeletRoleListRoot keeps stands elsewhere in the scene, such as that of
        // the close-up, from being numbered. Without that object, the search covers everything
        // below the root.
        NumberStands([.. (m_CreateRoleNode?.m_SeletRoleListRoot.OrNull() ?? root).GetComponentsInChildren<SelectRoleObj>(includeInactive: true)]);
        if (m_CreateRoleNode != null)
            VarpZkUserShadow.SetTarget(m_CreateRoleNode.m_ShadowTarget);
        return m_InitScene = true;
    }

    public void CreateSelectRole()
    {
        if (!m_InitScene || LoginManager.GetInstance().roleInfoList?.acc_role is not { } roles)
            return;
        ClearAllCreateRoleInstance();
        // Roles count from 0 and stands from 1. With 12 roles, indexes 11 and 12 fail IsSlot and
        // get no model.
        for (int i = 0; i < roles.Count; i++)
            CreateCharacterByLoginPB(i + 1, roles[i]);
    }

    public CharacterInstance? CreateCharacterByLoginPB(int index, PBAccRole4Login? roleInfo)
    {
        if (!IsSlot(index) || roleInfo == null)
            return null;

        // The slot is emptied first, so it stays null if the creation below fails.
        RoleModels.Return(ref m_CharacterInstanceList[index]);
        var tables = PlayerConfigManager.GetInstance();
        var pose = tables.GetSelectPlayerAniInfo(tables.GetSelectPlayerInfo(index), roleInfo.style, roleInfo.gender_id, roleInfo.role_camp);
        var fashions = PlayerInstanceUtils.FashionsOrDefault(roleInfo.fashion_view);
        // Without a pose the animation is null, which loads all clips, and OnLoaded later gets 0
        // as its state machine id.
        var wishes = RoleModels.WishesFor(pose?.animation);
        wishes.in_ui = true;
        List<string>? missing = null;
        var model = PlayerInstanceUtils.CreateInstance(roleInfo.shenbing_id, roleInfo.style, roleInfo.gender_id, roleInfo.role_camp, fashions, wishes, ref missing);
        if (model == null)
            return null;

        model.Owner.Name = $"SelectRole_{index}";
        model.occ = roleInfo.style;
        m_CharacterInstanceList[index] = model;
        StandOf(index)?.AttachObj(model.trans);
        // Registered after the model is in its slot and on its stand, so scripts called from
        // OnLoaded can already reach it by index.
        model.AddLoadedCallback(_ => OnLoaded(index, model, roleInfo, pose?.simple_fsm_id ?? 0));
        foreach (int id in roleInfo.partdress_id)
            ModelAdornments.AddPartDress(model, id, roleInfo.gender_id, LayerUtils.UserLayer, ref missing);
        ModelAdornments.AddWing(model, roleInfo.wing_id, roleInfo.gender_id, modelGender: 0, isUsers: true, fades: false, ref missing);
        return model;
    }

    public void ClearAllCreateRoleInstance()
    {
        for (int index = 0; index <= MAX_SELECT_ROLE; index++)
            RoleModels.Return(ref m_CharacterInstanceList[index]);
    }

    public void PlaySimpleFsm(int index, int simpleFsmId) => ModelOf(index)?.InitSimpleAniFsm(simpleFsmId);

    /// <summary>
    /// The position is in world coordinates, but r is still the stand's local turn about the
    /// vertical axis.
    /// </summary>
    public void ChangePos(int index, float x, float y, float z, float r) => StandOf(index)?.MoveTo(local: false, new Vector3(x, y, z), r);

    public void ChangeLocalPos(int index, float x, float y, float z, float r) => StandOf(index)?.MoveTo(local: true, new Vector3(x, y, z), r);

    public void ChangeBoxCollider(int index, float sizeX, float sizeY, float sizeZ, float centerX, float centerY, float centerZ)
        => StandOf(index)?.SetColliderSize(sizeX, sizeY, sizeZ, centerX, centerY, centerZ);

    /// <summary>
    /// An empty slot or a bad index counts as not complete.
    /// </summary>
    public bool CheckInstanceIsComplete(int index) => ModelOf(index)?.IsLoadActorResComplete() == true;

    /// <summary>The position of a model in the coordinates of the main canvas, as x, y and 0.</summary>
    public float[]? GetInstacePosition(int index)
    {
        if (ModelOf(index) is not { } model || (Camera.Main ?? CameraControl.instance?.mainCamera.OrNull()) is not { } camera
            || PanelCoreManager.uiMainCavas.OrNull() is not { } canvas)
            return null;
        // Goes from world to screen, then from screen to the canvas's own coordinates.
        var screen = camera.WorldToScreen(model.trans.Position);
        ((RectTransform)canvas.Transform).TryGetLocalPoint(new Vector2(screen.X, screen.Y), canvas.WorldCamera, out var place);
        return [place.X, place.Y, 0];
    }

    private static void OnLoaded(int index, CharacterInstance model, PBAccRole4Login role, int fsm_id)
    {
        model.InitSimpleAniFsm(fsm_id);
        if (role.fashion_view is { } view)
            model.SetFigureData(view.figure_data);
        // Two zeros are ruled out: a role without a weapon soul, and a soul without an effect for
        // this style and camp.
        if (role.weapon_soul != 0 && WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(role.style, role.weapon_soul, role.role_camp, specId: 0) is not 0 and var soul)
            RoleModels.AddEffect(model, soul, playAudio: false);
        CallLuaMethodManager.InitSelectRole(index);
    }

    private void NumberStands(SelectRoleObj[] stands)
    {
        for (int index = 1; index <= MAX_SELECT_ROLE; index++)
        {
            // With three stands, indexes 1 to 3 are filled and 4 to 10 become null, which drops
            // stands of an earlier scene. Stands after the tenth are left out.
            var stand = m_ParentObjList[index] = stands.ElementAtOrDefault(index - 1);
            stand?.m_Index = index;
            stand?.GetComponent<Collider>()?.IsTrigger = true;
        }
    }

    /// <summary>
    /// The cast turns a negative index into a huge number, so one comparison checks both ends: -1
    /// becomes 4294967295 and fails. Index 0 passes, which is why clearing starts there.
    /// </summary>
    private static bool IsSlot(int index) => (uint)index <= MAX_SELECT_ROLE;

    private CharacterInstance? ModelOf(int index) => IsSlot(index) ? m_CharacterInstanceList[index].OrNull() : null;

    private SelectRoleObj? StandOf(int index) => IsSlot(index) ? m_ParentObjList[index].OrNull() : null;
}
