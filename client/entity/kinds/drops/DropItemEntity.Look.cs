/*
 * Gives a dropped item its model, its hop and its icon effect. CreateDrop stores the place and
 * either waits for the turn of its group or goes on at once to make the model. When that has
 * loaded or proves missing, CreateFinish marks the item as shown and requests effect and icon, and
 * a fresh drop starts its hop, which DropFlyFinish ends. The item's sheet and configuration must
 * be set before CreateDrop, and ClearLook cancels the wait and gives the icon back.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Entity;

// The model, its hop, and the effect that shows the item's icon.
public sealed partial class DropItemEntity
{
    /// <summary>A hop whose squared length is below this has no direction.</summary>
    private const float LeastHopSquared = 0.01f;

    private CharacterEntity? m_EntityDropper;
    private bool m_IsPlayDrop;
    /// <summary>
    /// Kept so that ClearLook can stop a drop still waiting for its group; null when it appeared
    /// without a delay.
    /// </summary>
    private Engine.Timer? m_GroupDelay;
    private FxInstance? m_FxInstance;
    private Texture? m_Texture;

    /// <summary>The icon that it holds a reference to; empty for none.</summary>
    private string m_IconPath = "";

    /// <summary>The items of one drop appear in groups, one group after the other.</summary>
    /// <param name="isPlayDrop">It was dropped just now, and hops.</param>
    public void CreateDrop(Vector3 popPosition, CharacterEntity? npcEntity, int index, bool isPlayDrop)
    {
        (m_DropPos, m_EntityDropper, m_IsPlayDrop) = (popPosition, npcEntity, isPlayDrop);
        // Without a configuration no model is made and m_IsShown stays false, which also keeps the
        // item from being picked.
        if (m_CfgItemEntityConfig is not { } config)
            return;

        // With 3 items per group and a time of 0.2, indexes 0 to 2 wait 0, 3 to 5 wait 0.2, and 6
        // waits 0.4. The test for 0 avoids a division by zero.
        if (isPlayDrop)
            m_GroupDelay = Timers.After(config.drop_each_num == 0 ? 0 : config.drop_each_time * (index / config.drop_each_num), DelayCreateDrop);
        else
            DelayCreateDrop();
    }

    public override void SetPosition(Vector3 pos)
    {
        base.SetPosition(pos);
        // A move track shifts the entity through SetPosition, so the model has to be moved along;
        // before there is a model, only the position changes.
        m_EntityDisplay.ActorInstance?.trans.Position = m_Pos;
    }

    /// <summary>In the homeland a place lies on the blocks.</summary>
    internal static Vector3 OnBlocks(Vector3 place)
        => ChunkManager.instance.has_chunk ? place.WithY(ChunkManager.instance.GetHeight((int)place.X, (int)place.Z, place.Y)) : place;

    internal static void PlayLandingSound(string? soundID)
    {
        // Null, empty or non-numeric text fails the parse, and 0 or less counts as no sound.
        if (int.TryParse(soundID, out int id) && id > 0)
            SoundManager.GetInstance().PlaySound(id);
    }

    private void DelayCreateDrop()
    {
        CallLuaMethodManager.AddEntityHeadInfo(m_EntityID);
        if (m_CfgItemSheet?.item_client is { } client)
            CreateInstance(client);
    }

    private void CreateInstance(CfgItemClient client)
    {
        var mesh = DropMeshCfgs.GetInstance().GetDropMeshInfo(client.drop_mesh_id);
        var model = ActorManager.GetInstance().GetItemInstance(mesh?.mesh ?? "");
        m_EntityDisplay.BindInstance(model);
        ClaimModel(model, layerMask, $"{m_EntityID}");
        model.trans.SetWorldPlace(m_DropPos, Rotations.Look(new Vector3(GameRandom.Value, 0, GameRandom.Value)));
        if (mesh != null)
        {
            model.SetLogicScale(mesh.mesh_scale);
            model.SetRootHeight(mesh.mesh_height);
        }

        List<string>? missing = null;
        // No load is awaited for an empty or missing mesh; the callback runs at once, so the item
        // still becomes pickable.
        if (string.IsNullOrEmpty(mesh?.mesh)
            || !MiniClientManager.GetInstance().CheckResExistByName(mesh.mesh, (int)EBundleType.EBundle_ItemPrefab, ref missing, checkDep: true))
            LoadedCallback(success: false);
        else
            model.AddLoadedCallback(LoadedCallback);
    }

    /// <summary>Also called for an item whose model is missing, which can be picked all the same.</summary>
    private void LoadedCallback(bool success)
    {
        CreateFinish();
        if (m_IsPlayDrop)
            PlayDropPerformance();
    }

    private void CreateFinish()
    {
        // Set before the early return, so an item without a valid effect can be picked too. That
        // return also skips the icon, and m_IconPath stays empty.
        m_IsShown = true;
        if (m_CfgItemSheet?.item_client is not { } client || !int.TryParse(client.drop_fx, out int fxID) || fxID <= 0)
            return;

        // Copied now because both callbacks run later; reading life inside them would compare it
        // with itself.
        int thisLife = life;
        AddAttachFx(fxID);
        DropFxLoadedCallback(fxID, effect => ChangeMaterialTexture(thisLife, effect, texture: null));

        // The path is stored as the request goes out, so ClearLook can give the reference back
        // even if the icon has not arrived.
        UIResManager.GetInstance().LoadTexture(m_IconPath = $"icon/{client.icon}", (_, icon) => ChangeMaterialTexture(thisLife, effect: null, icon), isIcon: true);
    }

    /// <summary>Effect and icon arrive in either order, and perhaps after the drop has gone.</summary>
    private void ChangeMaterialTexture(int askedInLife, FxInstance? effect, Texture? texture)
    {
        if (life != askedInLife)
            return;

        (m_FxInstance, m_Texture) = (effect ?? m_FxInstance, texture ?? m_Texture);
        // If the effect comes first, it is only stored; the icon's call then finds both and sets
        // the texture. The other order works the same way.
        if (m_Texture.IsAlive())
            m_FxInstance.OrNull()?.Owner.GetComponentInChildren<FxDynamicTexture>()?.ChangeTexture(m_Texture);
    }

    private void PlayDropPerformance()
    {
        if (m_CfgItemEntityConfig is not { } config || m_EntityDisplay.ActorInstance is not { } model)
            return;

        Vector3 way = (m_DropPos - m_Pos).WithY(0);
        // A way of (0.05, 0, 0.05) has the squared length 0.005, below 0.01, so the model keeps
        // the identity rotation instead of looking along a near-zero vector.
        model.trans.LocalRotation = way.LengthSquared() < LeastHopSquared ? Quaternion.Identity : Rotations.Look(way);
        // Only a dropper that is present and not flying brings the landing to the computed height;
        // otherwise it stays at the height of m_Pos.
        Vector3 landing = m_EntityDropper is { isFlying: false } ? m_Pos.WithY(Zk_Utils.ComputePosHeight(m_Pos, ref CharacterEntity.s_Ray)) : m_Pos;
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrackType.EMoveTrack_DropItem, this, targetEntity: null, m_Pos, landing, DropFlyFinish,
            config.drop_gravity, config.drop_height_min, config.drop_height_max);
    }

    private void DropFlyFinish()
    {
        var client = m_CfgItemSheet?.item_client;
        // One entry is chosen at random; if it has no clip name, nothing plays.
        if (client?.drop_anim is { Count: > 0 } clips && clips[GameRandom.Range(0, clips.Count)].move_anim is { Length: > 0 } clip)
            m_EntityDisplay.ActorInstance?.PlayAnimation(clip);
        PlayLandingSound(client?.drop_audio);
        m_DropPos = OnBlocks(m_DropPos);
    }

    private void ClearLook()
    {
        // Otherwise the timer could still create a model for an item that has been cleared.
        m_GroupDelay?.Cancel();
        // The path is emptied below, so a second call does not release the same reference twice.
        if (m_IconPath.Length > 0)
            UIResManager.GetInstance().RemoveRawImageResRef(m_IconPath);
        m_EntityDropper = null;
        m_GroupDelay = null;
        m_FxInstance = null;
        m_Texture = null;
        m_IconPath = "";
        m_IsPlayDrop = false;
    }
}
