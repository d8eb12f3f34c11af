/*
 * Builds the model for an NPC's close-up and finds the camera shot that fits it.
 * InitNpcDialogCamera has CreateNpcInstance release the old model, then make, scale and place the
 * new one, and compute the shot from that place. Whatever needs the loaded model waits for
 * OnNpcLoaded: the entrance clip, the effects, the resting of look-at components, and held
 * requests for face and lips. UpdateEntrance later passes from the entrance clip to the default
 * one. If another model stands in at first, the same instance changes its resources when the wait
 * ends, and OnNpcLoaded runs again.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Cinema;

// The close-up of an NPC.
public sealed partial class DialogManager
{
    // Components that turn the copy's head. They are off during the close-up, and on again before the model goes back to the pool.
    private readonly List<Component> m_RestingLookAts = [];
    private int m_CurNpcId;
    private bool m_EnableController;
    private bool m_IsPlayingBorn, m_FirstFrame;
    private string m_DefaultAnimName = StandClip;

    /// <summary>The wait for the NPC's own model, in whose place another one speaks.</summary>
    private long m_SpeakerWait = MiniResWait.None;

    /// <summary>With a zero place and zero angles the copy stands on the real NPC, or on the player and turned around.</summary>
    public void InitNpcDialogCamera(Camera? camera, int npcId, Vector3 pos, Vector3 rot, bool enableController)
    {
        // The same NPC before the same camera keeps its model; a new place or new angles are then
        // ignored.
        if (actorInstance != null && m_CurNpcId == npcId && m_CurCamera == camera)
        {
            if (m_EnableController != enableController)
                SetController(npcId, enableController);
            return;
        }
        var shot = CreateNpcInstance(npcId, pos, rot, enableController);
        // Without a model or a camera row the shot falls back to zero place and angles with the
        // default size.
        SetCamera(camera, shot ?? new DialogShot(Vector3.Zero, Vector3.Zero, DialogShot.GetDefaultOrthoGraphicSize()));
        SetLightActive(true);
    }

    public void SetController(int npcId, bool enableController)
    {
        if (actorInstance is not { } model || CreatureRow(npcId) is not { } creature)
            return;
        // Keeps what was asked for, even if the art has no usable control_info and the bound is
        // disabled below.
        m_EnableController = enableController;
        if (enableController && NPCEntity.ArtRowOf(creature)?.control_info is { type: >= 0 } control)
            model.SetControllerBound(control.Center, creature.radius, control.height, skinWidth: 0);
        else
            model.DisableControllerBound();
    }

    private static CfgCreatureSheet? CreatureRow(int npcId) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npcId);

    private DialogShot? CreateNpcInstance(int npcId, Vector3 pos, Vector3 rot, bool enableController)
    {
        Release();
        if (CreatureRow(npcId) is not { } creature || NPCEntity.ArtRowOf(creature) is not { } art)
            return null;
        // Set before the load callback is added, because a held expression is played with this
        // key.
        m_FaceExpressionKey = art.prefab_name;
        var original = EntityManager.GetInstance().GetEntityBySheetID(npcId) as NPCEntity;
        List<string>? missing = null;
        if (BuildNpcModel(creature, art, original, ref missing) is not { } model)
            return null;

        (m_ActorInstance, m_CurNpcId) = (model, npcId);
        // Reads the current model, so m_ActorInstance has to be set by now.
        SetController(npcId, enableController);
        model.Owner.SetLayerOfTree(LayerUtils.DialogLayer);
        model.Name = $"dialog_npc_{npcId}";
        model.SetScale(art.scale);
        model.SetRootHeight(art.root_height);
        // Scale and place must be final before the shot is taken, as it is laid around both.
        PlaceNpc(model.trans, pos, rot, original);
        DialogLight.GetInstance().SetLightParent(model.trans);
        model.AddLoadedCallback(succeeded => OnNpcLoaded(model, creature, art, succeeded));
        MiniResWait.Begin(ref m_SpeakerWait, missing, (isSuccess, _) =>
        {
            if (!isSuccess || model is not CharacterInstance speaker)
                return;
            // The instance stays the same and only its resources change, so the load callback is
            // added anew for them.
            speaker.ChangeActorRes(NPCEntity.Describe(art, FirstClip(art)));
            speaker.AddLoadedCallback(succeeded => OnNpcLoaded(speaker, creature, art, succeeded));
        });
        return ShotOf(art, model)?.Around(model.trans.Position, model.trans.Rotation, model.trans.LocalScale);
    }

    private static ActorInstance? BuildNpcModel(CfgCreatureSheet creature, CfgCreatureArtSheet art, NPCEntity? original, ref List<string>? missing)
    {
        // A player-like NPC is cloned from the one in the scene, and missing stays null.
        if (original is PlayerNPCEntity playerLike)
            return playerLike.clonePlayerNpc(creature, use_fake: false);

        return NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_Story, EMiniCheckResType.EMiniCheckRes_Replace,
            ref missing, FirstClip(art), closeCastShadows: true);
    }

    /// <summary>
    /// The entrance clip if the art names one, otherwise the default clip.
    /// </summary>
    private static List<string> FirstClip(CfgCreatureArtSheet art)
        => [art.dialog_init_ani_name.Length > 0 ? art.dialog_init_ani_name : art.dialog_default_ani_name];

    private static DialogShot? ShotOf(CfgCreatureArtSheet art, ActorInstance model)
    {
        // Camera id 0 means that the shot is computed from the body's measures and the actor's
        // scale. Any other id must have a row; if not, the error is logged and the caller's
        // fallback is used.
        if (art.dialog_camera_id == 0)
        {
            var form = art.avatar_control ?? new CfgAvatarControlInfo();
            return DialogShot.CalculateDefaultDialogCamera(SettingMgr.GetInstance().dialog_camera, form.height, form.fly_height, form.radius,
                model.GetActorScale());
        }
        var shot = DialogShot.OfRow(art.dialog_camera_id);
        if (shot == null)
            Log.Error($"ERROR When Get Dialog Camera:{art.dialog_camera_id} for Art:{art.id}");
        return shot;
    }

    private static void PlaceNpc(Transform model, Vector3 pos, Vector3 rot, NPCEntity? original)
    {
        // One value other than zero is enough to take both as given: place (0, 0, 0) with angles
        // (0, 90, 0) puts the model at its parent's origin, turned by 90 degrees.
        if (!pos.IsCloseTo(Vector3.Zero) || !rot.IsCloseTo(Vector3.Zero))
            (model.LocalPosition, model.LocalEulerAngles) = (pos, rot);
        else if (original != null)
            model.SetWorldPlace(original.position, original.rotation);
        else if (User is { } user)
            model.SetWorldPlace(user.position, Rotations.FromEuler(0, 180, 0) * user.rotation);
    }

    private void OnNpcLoaded(ActorInstance model, CfgCreatureSheet creature, CfgCreatureArtSheet art, bool succeeded)
    {
        // The callback of a model that has been replaced meanwhile must not touch the state of the
        // present one.
        if (!succeeded || model != m_ActorInstance)
            return;
        if (art.dialog_init_ani_name.Length > 0)
        {
            model.PlayAnimation(art.dialog_init_ani_name);
            (m_DefaultAnimName, m_IsPlayingBorn, m_FirstFrame) = (art.dialog_default_ani_name, true, true);
        }
        // The creature's own set goes before that of the art: 0 and 12 give 12, 5 and 12 give 5.
        int effectSet = creature.client_info is { attach_fx_id: > 0 } client ? client.attach_fx_id : art.attach_fx_id;
        if (effectSet > 0)
            Attach(effectSet, model);

        Rest<ActorLookAtUser>(model);
        Rest<ActorLookAtTarget>(model);
        OnModelLoaded(succeeded);
    }

    private void Rest<T>(ActorInstance model) where T : Component
    {
        foreach (var lookAt in model.Owner.GetComponentsInChildren<T>(includeInactive: true))
        {
            // Only those that were on are noted, so one that was off before isn't turned on later.
            // A second run on the same model finds them off and notes none twice.
            if (lookAt.Enabled)
                m_RestingLookAts.Add(lookAt);
            lookAt.Enabled = false;
        }
    }

    private void UpdateEntrance()
    {
        if (!m_IsPlayingBorn || actorInstance is not { } model)
            return;
        // The first update after the entrance clip was started only clears the flag; the end is
        // looked for from the next one on.
        if (m_FirstFrame)
        {
            m_FirstFrame = false;
        }
        else if (model is not CharacterInstance character || character.IsAnimationPlayEnd())
        {
            model.PlayAnimation(m_DefaultAnimName);
            m_IsPlayingBorn = false;
        }
    }
}
