using Engine.Animation;

namespace Client.Scene;

// Loads models and animations in advance. Models are created and hidden, so that their parts stay in the caches. Animations are only loaded.
public sealed partial class PreloadResManager
{
    /// <summary>The models by the ids of their creatures. The first are kept until the player leaves the world, the second until the program ends.</summary>
    private readonly Dictionary<int, ActorInstance> m_PreloadActorList = [];
    private readonly Dictionary<int, ActorInstance> m_LoginActorList = [];

    /// <summary>The models for the creation of a role, by occupation.</summary>
    private readonly Dictionary<int, ActorInstance> m_PreloadCreateRoleList = [];

    private int m_UserOcc = -1;
    private int m_UserWeaponOccu = -1;
    private string m_UserAnimator = "";
    private List<string> m_UserPreloadAni = [];

    /// <summary>Loads a model for the creation of a role. It consists of parts, like that of a player.</summary>
    public void PreLoadCreateInfo(int occu, int gender, int weapon_id, List<int>? fashions, int anim_id, string? sta_anim, int afx_id)
    {
        if (!m_PreloadCreateRoleList.ContainsKey(occu))
        {
            var look = new PlayerInstanceOtherData();
            if (!string.IsNullOrEmpty(sta_anim))
                look.pre_anis = [sta_anim];
            Hold(m_PreloadCreateRoleList, occu, PlayerInstanceUtils.CreateInstance(weapon_id, occu, gender, fashions, look));
        }
        PreloadShowcaseEffects(afx_id, anim_id);
    }

    /// <summary>Loads a model for the creation of a role that is a single template.</summary>
    public void PreLoadCreateInfo(int occu, string templateName, int anim_id, string? sta_anim, int afx_id)
    {
        if (!m_PreloadCreateRoleList.ContainsKey(occu))
        {
            var parts = new SimpleCharacterResInfo(templateName);
            if (!string.IsNullOrEmpty(sta_anim))
                parts.actorAnimationList = [sta_anim];
            Hold(m_PreloadCreateRoleList, occu,
                ActorManager.GetInstance().GetSimpleCharacterInstance(
                    parts, CullingMode.AlwaysAnimate, isFake: false, EActorPriorityType.EActorPriority_Story));
        }
        PreloadShowcaseEffects(afx_id, anim_id);
    }

    public void ClearPreLoadCreateInfo() => ReleaseAll(m_PreloadCreateRoleList);

    /// <summary>Releases the models that are kept for the whole run.</summary>
    public void OnQuit() => ReleaseAll(m_LoginActorList);

    /// <summary>Loads the animations for the player's weapon and keeps them. Those of the last weapon are no longer kept.</summary>
    public void PreLoadAniByWeapon(int occ, int weapon_occu, string animator)
    {
        if (Config is not { ani_preload: { Count: > 0 } occupations } || (occ == m_UserOcc && weapon_occu == m_UserWeaponOccu))
            return;
        ClearUserAni();
        var weapon = occupations.Find(entry => entry.occ == occ)?.weapon_anis.Find(entry => entry.weapon_occu == weapon_occu);

        // Animations that haven't been downloaded are left out. FindAll creates a new list, so the one in the configuration doesn't change.
        m_UserPreloadAni = (weapon?.anis ?? m_UserPreloadAni).FindAll(name => EntityResCheckManager.CheckActorAnimRes(animator, name));
        if (m_UserPreloadAni.Count == 0)
            return;
        (m_UserOcc, m_UserWeaponOccu, m_UserAnimator) = (occ, weapon_occu, animator);
        foreach (string name in m_UserPreloadAni)
            PreloadAnimation(animator, name, EActorResPreloadType.EActorResPreload_Always);
    }

    /// <summary>Loads the animations and effects of those states of a simple animation state machine that have effects.</summary>
    public void PreloadSimpleAniFsmRes(int creature_id, int anim_id)
    {
        if (creature_id == 0)
            return;
        string folder = AnimationFolderOf(creature_id);
        foreach (var state in StatesWithEffects(anim_id))
        {
            PreloadAnimation(folder, state.ani_name);
            PreloadEffectRows(state.effect_list, EFxResPreloadType.EFxResPreload_Default);
        }
    }

    /// <summary>Loads the effects and animations that are shown while the player gathers something.</summary>
    public void OnGatherPreloadRes(int gatherId, string userAnimator)
    {
        if (gatherId <= 0 || Config?.gather_preload.Find(entry => entry.gather_id == gatherId) is not { } gather)
            return;
        PreloadFxResList(gather.fx_res);
        foreach (var actor in gather.anis)
        {
            string folder = actor.creature_id == 0 ? userAnimator : AnimationFolderOf(actor.creature_id);
            foreach (string name in actor.ani_res)
                PreloadAnimation(folder, name);
        }
    }

    private void PreloadCreatureList(List<int> creatures)
    {
        foreach (int id in creatures)
            PreloadCreature(id, autoRemove: true);
    }

    private void UnloadCreatureList(List<int> creatures)
    {
        foreach (int id in creatures)
            if (m_PreloadActorList.Remove(id, out var model))
                ActorManager.GetInstance().RemoveActorInstance(model);
    }

    private void PreloadCreature(int id, bool autoRemove)
    {
        if (id < 1 || m_PreloadActorList.ContainsKey(id) || m_LoginActorList.ContainsKey(id) || Row<CfgCreatureSheet>(id) is not { } creature)
            return;
        List<string>? missing = null;
        var model = NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_Character,
            EMiniCheckResType.EMiniCheckRes_NoReplace, ref missing, pre_anis: null, closeCastShadows: true);
        if (missing is { Count: > 0 })
            MiniClientManager.GetInstance().RaiseResPriority(missing);
        Hold(autoRemove ? m_PreloadActorList : m_LoginActorList, id, model);
    }

    private void PreloadShowcaseEffects(int afx_id, int anim_id)
    {
        PreloadAfx(afx_id, EFxResPreloadType.EFxResPreload_Default);
        PreloadSimpleAniFsmFx(anim_id);
    }

    private void ClearUserAni()
    {
        foreach (string name in m_UserPreloadAni)
            ActorAnimResManager.GetInstance().RemovePreloadRes($"{m_UserAnimator}/{name}");
        (m_UserOcc, m_UserWeaponOccu) = (-1, -1);
    }

    private static void Hold(Dictionary<int, ActorInstance> held, int key, ActorInstance? model)
    {
        if (!model.IsAlive())
            return;
        model.Name = $"preload_creature_{key}";
        model.Owner.SetActive(false);
        held[key] = model;
    }

    private static void ReleaseAll(Dictionary<int, ActorInstance> held)
    {
        foreach (var model in held.Values)
            ActorManager.GetInstance().RemoveActorInstance(model);
        held.Clear();
    }

    private static string AnimationFolderOf(int creatureId)
    {
        if (Row<CfgCreatureSheet>(creatureId)?.client_info is not { } look || Row<CfgCreatureArtSheet>(look.art_id) is not { } art)
            return "";
        return string.IsNullOrEmpty(art.animator_name) ? art.prefab_name : art.animator_name;
    }

    private static void PreloadAnimation(string? folder, string? name, EActorResPreloadType kind = EActorResPreloadType.EActorResPreload_Normal)
    {
        if (!string.IsNullOrEmpty(folder) && !string.IsNullOrEmpty(name))
            ActorAnimResManager.GetInstance().PreloadRes($"{folder}/{name}", EActorType.EActor_User, kind, EAssetType.EAsset_Actor);
    }
}
