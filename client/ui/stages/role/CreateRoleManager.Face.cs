/*
 * Builds the close-up model and, where shadows are allowed, a second copy that only casts its
 * shadow. CreateChuangjueFaceModel makes both and remembers occupation and gender, which later
 * changes of clothes and the headdress rely on, so it has to come first. A change of clothes goes
 * to both copies, or the shadow would no longer match. EnterCreateFaceState and
 * LeaveCreateFaceState switch the scene's objects, camera and shadow target, but neither creates
 * nor clears a model; ClearCreateFaceInstance gives the models back to the pool.
 */
using Engine.Rendering;
using PBProto;

namespace Client.UI;

// The close-up of the create-role scene: one large model whose clothes, colours and face the player changes.
public sealed partial class CreateRoleManager
{
    private CharacterInstance? m_CreateFaceInstance;

    /// <summary>A second copy of the model on the default layer. It only casts a shadow, because models on the user layer cast none.</summary>
    private CharacterInstance? m_CreateFaceShadowInstance;
    private CharacterInstance? m_HeaddressInstance;
    /// <summary>
    /// Occupation and gender of the current model. ChangeElement reads both, and the headdress
    /// takes its fit and offset from the occupation.
    /// </summary>
    private int m_CreateFaceSelOccu;
    private int m_CreateFaceSelGender;

    public CharacterInstance? FaceInstance => m_CreateFaceInstance.OrNull();

    public void EnterCreateFaceState()
    {
        CameraControl.instance?.SetCreateRoleCameraActive(false);
        SetCreateFaceSceneNodeActive(true);
        // The user's shadow follows the close-up object from here on; LeaveCreateFaceState points
        // it back at the target of the create-role node.
        if (m_SelectRoleObj.IsAlive())
            VarpZkUserShadow.SetTarget(m_SelectRoleObj.Transform);
        OnEnterCreateFace();
    }

    /// <summary>The create-role camera stays off here; the scripts switch it back on themselves.</summary>
    public void LeaveCreateFaceState()
    {
        SetCreateFaceSceneNodeActive(false);
        if (m_CreateRoleNode.IsAlive())
            VarpZkUserShadow.SetTarget(m_CreateRoleNode.m_ShadowTarget);
        OnEnterCreateRole();
    }

    public void CreateChuangjueFaceModel(int occu, int gender, int[]? fashions, int weapon_id, int spec_id, int fsm_id, string? anim, bool canRotate, int afx_id)
    {
        // Clearing sets the occupation back to 0, so the new one may be stored only after it.
        ClearCreateFaceInstance();
        (m_CreateFaceSelOccu, m_CreateFaceSelGender) = (occu, gender);
        // A given clip wins. Without one, a state machine supplies its own start clip: an empty
        // anim with fsm_id 5 gives start_ani of row 5, or null if that row is missing. The model
        // can then be created with the clip it will begin with.
        string? firstClip = string.IsNullOrEmpty(anim) && fsm_id > 0 ? SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSimpleAniFsm>(fsm_id)?.start_ani : anim;
        if (Build(LayerUtils.UserLayer) is not { } model)
            return;

        SetSelectRoleRotateEnabled(canRotate);
        m_CreateFaceInstance = model;
        model.AddLoadedCallback(_ => StartFaceModel(model, fsm_id, anim, afx_id));
        // From here on only the shadow is at stake: if it is turned off or can't be built, the
        // visible model stays and works alone.
        if (ActorAssemble.s_CloseCastShadows || Build(LayerUtils.DefaultLayer) is not { } shadow)
            return;

        m_CreateFaceShadowInstance = shadow;
        shadow.PlayAnimation(anim);
        // The renderers come with the parts, so they can be set to cast only shadows once loading
        // is done.
        shadow.AddLoadedCallback(_ => UpdateCreateFaceShadowInstanceRenderer());

        CharacterInstance? Build(int layer)
        {
            // Each copy gets its own wishes, because the layer written into them differs.
            var wishes = RoleModels.WishesFor(firstClip, spec_id);
            wishes.layer = layer;
            if (PlayerInstanceUtils.CreateInstance(weapon_id, occu, gender, [.. fashions ?? []], wishes) is not { } built)
                return null;
            built.occ = occu;
            built.ChangeLayer(layer);
            // Both copies hang on the same object, which keeps the shadow in line with the visible
            // model.
            m_SelectRoleObj.OrNull()?.AttachObj(built.trans);
            return built;
        }
    }

    public void ChangeChuangjueFaceInstanceElement(int fashion_id, string? anim)
    {
        if (FaceInstance is not { } model)
            return;

        ChangeElement(model, fashion_id);
        PlayIfNamed(model, anim);
        if (m_CreateFaceShadowInstance.OrNull() is not { } shadow)
            return;

        ChangeElement(shadow, fashion_id);
        // The new part brings renderers that would be drawn normally, so they must be set to
        // shadow only after loading. A model's own loaded callback replaces the earlier one, which
        // is why this step has to repeat the renderer update that was registered at creation.
        shadow.AddLoadedCallback(_ =>
        {
            PlayIfNamed(shadow, anim);
            UpdateCreateFaceShadowInstanceRenderer();
        });
    }

    public void UpdateCreateFaceShadowInstanceRenderer()
    {
        if (ActorAssemble.s_CloseCastShadows || !m_CreateFaceShadowInstance.IsAlive())
            return;
        foreach (var renderer in m_CreateFaceShadowInstance.Owner.GetComponentsInChildren<Renderer>())
            renderer.Shadows = ShadowCasting.Only;
    }

    /// <summary>
    /// A shadow shows no colour, so the second copy is left out.
    /// </summary>
    public void SetChuangjueFaceElementMatColor(EActorElementType elementType, Color color) => FaceInstance?.SetElementMatColor(elementType, color);

    public void SetPartBoneScale(int partIndex, float scale) => FaceInstance?.SetPartBoneScale(partIndex, scale);

    public void PlayCreateFaceInstanceAfx(int afx_id) => RoleModels.AddEffect(FaceInstance, afx_id);

    public void SetSelectRoleRotateEnabled(bool enabled) => m_SelectRoleObj.OrNull()?.SetRotateEnabled(enabled);

    /// <summary>
    /// Moves the camera of the close-up smoothly. A limit of 0 leaves the limit as it is; with a speed of 0 the camera uses its own speed.
    /// </summary>
    public void ChangeCreateFaceCamera2Target(float distance, float minDis, float maxDis, float pivotHeightOffset, float minPivotHeightOffset,
        float distanceSpeed, float pivotSpeed)
    {
        if (!m_CreateRoleNode.IsAlive())
            return;
        // Both cameras get the same values. One that is missing or has no CameraRotate is skipped.
        foreach (var camera in (ReadOnlySpan<Camera?>)[m_CreateRoleNode.m_CreateFaceCamera, m_CreateRoleNode.m_CreateFaceRoleCamera])
        {
            var orbit = camera.OrNull()?.GetComponent<CameraRotate>();
            orbit?.SetViewDistanceLimit(minDis, maxDis);
            orbit?.Smooth2Target(distance, pivotHeightOffset, minPivotHeightOffset, distanceSpeed, pivotSpeed);
        }
    }

    /// <summary>Creates a headdress and attaches it to a model. It replaces the headdress created before.</summary>
    public CharacterInstance? CreateHeadDressInstace(int headdress, CharacterInstance roleInstance)
    {
        ClearHeaddressInstance();
        var row = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgHeaddressSheet>(headdress);
        List<string>? missing = null;
        // The field is set before the checks below. If the row has no client_info, the caller gets
        // null, but the model is still held and goes back to the pool with the next
        // ClearHeaddressInstance.
        m_HeaddressInstance = HeadDressModule.CreateInstance(ref row, EActorPriorityType.EActorPriority_UserOwn, use_fake: false,
            EMiniCheckResType.EMiniCheckRes_NoReplace, ref missing, m_CreateFaceSelOccu, isUserShadow: true);
        if (m_HeaddressInstance is not { } model || row?.client_info is not { } client)
            return null;

        // The headdress and its effect take the layer of the wearer, so that a camera which draws
        // the wearer's layer draws them too.
        int layer = roleInstance.Owner.Layer;
        AppearanceModels.Present(model, $"headdress_{headdress}", layer);
        ModelAdornments.HangHeaddress(roleInstance, model, client, HeaddressConfigManager.GetInstance().GetDefaultHeadDressOffsetByOcc(m_CreateFaceSelOccu));
        AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(client.afx_id, model, EFxType.EFx_User, layer: layer);
        return model;
    }

    public void ClearHeaddressInstance() => RoleModels.Return(ref m_HeaddressInstance);

    public void ClearCreateFaceInstance()
    {
        // The headdress goes first, because it hangs on a model and could otherwise return to the
        // pool along with its wearer while the field still refers to it.
        ClearHeaddressInstance();
        RoleModels.Return(ref m_CreateFaceInstance);
        RoleModels.Return(ref m_CreateFaceShadowInstance);
        m_CreateFaceSelOccu = 0;
    }

    /// <summary>
    /// Runs once the parts are there. With fsm_id 3 and the clip "wave", the state machine is set
    /// up first and then plays "wave"; with fsm_id 3 and no clip, it is left to itself; with fsm_id
    /// 0, "wave" is played directly on the model.
    /// </summary>
    private static void StartFaceModel(CharacterInstance model, int fsm_id, string? anim, int afx_id)
    {
        if (fsm_id > 0)
        {
            model.InitSimpleAniFsm(fsm_id);
            PlayIfNamed(model, anim);
        }
        else if (!string.IsNullOrEmpty(anim))
            model.PlayAnimation(anim);

        if (afx_id > 0)
            RoleModels.AddEffect(model, afx_id);
    }

    private static void PlayIfNamed(CharacterInstance model, string? anim)
    {
        if (!string.IsNullOrEmpty(anim))
            model.PlaySimpleAni(anim);
    }

    private void ChangeElement(CharacterInstance model, int fashion_id)
    {
        // The call needs a list for missing parts, but nothing here reads it; parts that come
        // later are dealt with by the loaded callback.
        List<string>? missing = null;
        var fashion = new PBFashionShowData { id = fashion_id };
        PlayerInstanceUtils.ChangeInstanceElementRes(model, m_CreateFaceSelOccu, m_CreateFaceSelGender, camp: 0, fashion, ref missing, user_high: true, layer: -1);
    }
}
