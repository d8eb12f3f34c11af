/*
 * Shows headdresses, part dresses and treasures, each as the main model or fixed to a player. The
 * methods that show a player with an ornament clear the stage, take the player through TakeWearer,
 * hang the ornament on a bone and only then call Finish. Headdresses share one place, while part
 * dresses have one place per type in m_PartDressInstanceList. A treasure can be requested before
 * the player has loaded: its ids wait in two fields until AttachWaitingTreasure uses them.
 */
using System.Numerics;
using PBProto;
using static Client.Actor.EActorPriorityType;
using static Client.UI.ShowModels;

namespace Client.UI;

// Headdresses, part dresses and treasures, alone and on a player.
public sealed partial class SolenUIAvatar
{
    /// <summary>The treasure that is attached when the main model has loaded, because it needs the model's bones.</summary>
    private int m_WaitAttachQiBaoId, m_WaitAttachQiBaoWingId;

    private static HeaddressConfigManager Headdresses => HeaddressConfigManager.GetInstance();

    /// <summary>
    /// Null until the user's main role data has arrived. The methods that show the user then do
    /// nothing and leave the present model alone.
    /// </summary>
    private static UserEntity? KnownUser => User is { pbRoleMainData: not null } user ? user : null;

    public void ShowHeaddressAvatar(int sheetID, int occ, Action? callback)
    {
        RemoveAll();
        // The occupation takes part in creating the model. If the row, its client record or the
        // model is missing, the stage stays empty and the callback is not registered.
        if (Row<CfgHeaddressSheet>(sheetID) is not { client_info: { } client } row || !TakeMain(CreateHeaddress(row, occ), sheetID))
            return;
        actorInstance?.InitSimpleAniFsm(client.simple_fsm);
        AddEffect(actorInstance, client.ui_afx_id);
        SetAvatarProperty(client.avatar_id);
        Finish(callback);
    }

    public void ShowHeaddressAvatarEx(int sheetID, int occ, Action? callback) => ShowHeaddressAvatar(sheetID, occ, callback);

    public void ShowUserHeaddressAvatar(int sheetID, Action? callback)
        => ShowHeaddressOnUser(sheetID, weaponId: 0, User?.m_PBEntityData?.fashion_view, callback);

    public void ShowPlayerHeaddressAvatarEx(int sheetID, int shenbing_id, int[]? fashion_id_list, Action? callback)
        => ShowHeaddressOnUser(sheetID, shenbing_id, PlayerInstanceUtils.FashionsOf(fashion_id_list), callback);

    public void ShowPlayerHeaddressAvatar(int sheetID, int shenbing_id, PBRoleFashionShow? fashion, EOccupationType occ, int gender, int camp, string? aniName,
        Action? callback)
    {
        // The order of the conditions is the order of the work: the player is taken first, since
        // the headdress is hung on it. The callback is registered only if all three steps succeed.
        if (TakeWearer(shenbing_id, occ, gender, camp, fashion, aniName) && Row<CfgHeaddressSheet>(sheetID) is { } row
            && HangHeaddress(row, sheetID, (int)occ, Headdresses.GetHeaddressOffset(row, fashion, (int)occ)))
            Finish(callback);
    }

    /// <summary>Removes everything else that the model wears.</summary>
    public void AddPlayerHeaddressAvatar(int sheetID, int hairID, int occ)
    {
        // This includes a mount, from which the player is taken down, and a treasure that is still
        // waiting.
        RemoveExtraInstance();
        // The offset depends on the hair. If the lookup finds none for this hairID, the default of
        // the occupation is used.
        if (actorInstance != null && Row<CfgHeaddressSheet>(sheetID) is { } row)
            HangHeaddress(row, sheetID, occ, Headdresses.GetHeaddressOffsetByHairID(row, hairID, occ, out var offset)
                ? offset : Headdresses.GetDefaultHeadDressOffsetByOcc(occ));
    }

    public void ShowPartDressAvatar(int sheetID, int gender, Action? callback)
    {
        RemoveAll();
        if (Row<CfgPartDressSheet>(sheetID) is not { client_info: { } client } row || !TakeMain(CreatePartDress(row, gender), sheetID))
            return;
        actorInstance?.InitSimpleAniFsm(client.simple_fsm);
        SetAvatarProperty(client.avatar_id);
        Finish(callback);
    }

    public void ShowUserPartDressAvatar(int sheetID, int gender, int camp, Action? callback)
        => ShowPartDressOnUser(sheetID, weaponId: 0, User?.m_PBEntityData?.fashion_view, gender, camp, callback);

    public void ShowPlayerPartDressAvatarEx(int sheetID, int shenbing_id, int[]? fashion_id_list, int gender, int camp, Action? callback)
        => ShowPartDressOnUser(sheetID, shenbing_id, PlayerInstanceUtils.FashionsOf(fashion_id_list), gender, camp, callback);

    public void ShowPlayerPartDressAvatar(int sheetID, int shenbing_id, PBRoleFashionShow? fashion, EOccupationType occ, string? aniName, int gender, int camp,
        Action? callback)
    {
        // The row is checked here for its part_type, and AddPlayerPartDressAvatar looks it up
        // again by sheetID.
        if (!TakeWearer(shenbing_id, occ, gender, camp, fashion, aniName) || Row<CfgPartDressSheet>(sheetID) is not { client_info: not null } row)
            return;
        AddPlayerPartDressAvatar((int)row.part_type, sheetID, gender);
        // Reached even if the part dress could not be created, so the player is then shown without
        // it and the callback still runs after loading.
        Finish(callback);
    }

    /// <summary>Replaces only the part dress of this type.</summary>
    public void AddPlayerPartDressAvatar(int partType, int sheetID, int gender)
    {
        // Places are made on first use and kept for later dresses of the same type. With types 1
        // and 2 worn, a new dress of type 1 touches only the first place.
        if (!m_PartDressInstanceList.TryGetValue(partType, out var place))
            m_PartDressInstanceList[partType] = place = new HeldModel();
        // Emptied before the lookup, so a sheetID without a row takes off the dress of this type.
        place.Release();
        if (actorInstance != null && Row<CfgPartDressSheet>(sheetID) is { client_info: { } client } row
            && Take(place, CreatePartDress(row, gender), sheetID))
            Hang(place, client.partdress_bone, PartDressModule.GetCfgPartDressGenderOffsetByGender(row, gender), client.euler, client.simple_fsm);
    }

    public void ShowQiBaoAvatar(int sheetID, Action? callback)
    {
        RemoveEntity();
        if (LingqiManager.GetInstance().GetCfgQiBaoSkinClient(sheetID) is not { } skin
            || !TakeMain(Treasure(skin, EActorPriority_Story), sheetID))
            return;
        AddEffect(actorInstance, skin.ui_afx_id);
        SetAvatarProperty(skin.avatar_id, skin.scale, skin.avatar_info, EAvatarShowType.QiBao, m_RenderTargetType);
        Finish(callback);
    }

    /// <summary>
    /// Requests a treasure for the current main model, replacing an earlier treasure or request. If
    /// the model is still loading, the ids stay stored and its load callback attaches the treasure.
    /// Without a main model the request is dropped, so the player has to be shown first.
    /// </summary>
    public void AddQiBaoAvatar(int sheetID, int wingId)
    {
        m_QiBaoInstance.Release();
        (m_WaitAttachQiBaoId, m_WaitAttachQiBaoWingId) = actorInstance == null ? (0, 0) : (sheetID, wingId);
        if (actorInstance?.IsLoadActorResComplete() == true)
            AttachWaitingTreasure();
    }

    /// <summary>
    /// Attaches at once, so it should be called only when the main model's bones are there.
    /// AddQiBaoAvatar takes care of that wait.
    /// </summary>
    public void OnPlayerAttachQiBao(int sheetID, int wingId)
    {
        if (actorInstance is not { } model || LingqiManager.GetInstance().GetCfgQiBaoSkinClient(sheetID) is not { } skin)
            return;
        var treasure = Treasure(skin, EActorPriority_Story);
        if (!Take(m_QiBaoInstance, treasure, sheetID))
            return;
        SetDefaultBound(treasure);
        HangTreasure(model, treasure, skin, wingId);
        AddEffect(treasure, skin.ui_afx_id);
        // Take has already set the layer, but before the load. It is set again for the loaded
        // model, as LoadedCallback does for the main one.
        treasure.AddLoadedCallback(_ => SetLayer(treasure, Layer));
    }

    private void AttachWaitingTreasure()
    {
        // The ids are copied and cleared before use, so that a request is served once. With 7 and
        // 3 waiting, the fields become 0 and OnPlayerAttachQiBao(7, 3) runs; the next call finds 0
        // and does nothing.
        var (treasure, wing) = (m_WaitAttachQiBaoId, m_WaitAttachQiBaoWingId);
        m_WaitAttachQiBaoId = m_WaitAttachQiBaoWingId = 0;
        if (treasure != 0)
            OnPlayerAttachQiBao(treasure, wing);
    }

    private void ShowHeaddressOnUser(int sheetID, int weaponId, PBRoleFashionShow? fashion, Action? callback)
    {
        if (KnownUser is { } user)
            ShowPlayerHeaddressAvatar(sheetID, weaponId, fashion, (EOccupationType)user.Occupation, user.Gender, user.Camp, user.GetCurStand(), callback);
    }

    /// <summary>
    /// Occupation and standing clip come from the user, but gender and camp from the caller, unlike
    /// the headdress variant, which takes all of them from the user.
    /// </summary>
    private void ShowPartDressOnUser(int sheetID, int weaponId, PBRoleFashionShow? fashion, int gender, int camp, Action? callback)
    {
        if (KnownUser is { } user)
            ShowPlayerPartDressAvatar(sheetID, weaponId, fashion, (EOccupationType)user.Occupation, user.GetCurStand(), gender, camp, callback);
    }

    /// <summary>
    /// Clears the stage and makes a player the main model, with default bounds and no
    /// specialisation. False means that no player could be created. A null fashion is passed on as
    /// a null list.
    /// </summary>
    private bool TakeWearer(int weaponId, EOccupationType occ, int gender, int camp, PBRoleFashionShow? fashion, string? clip)
    {
        RemoveAll();
        TakePlayer(weaponId, specId: 0, occ, gender, camp, fashion?.show_data)?.PlayAnimation(clip);
        SetActorInstance(control: true);
        return actorInstance != null;
    }

    private bool HangHeaddress(CfgHeaddressSheet row, int sheetID, int occ, Vector3 offset)
    {
        // Does not release an earlier headdress itself. Both callers have emptied the place by
        // then, through RemoveAll or RemoveExtraInstance.
        if (row.client_info is not { } client || !Take(m_HeadressInstance, CreateHeaddress(row, occ), sheetID))
            return false;
        Hang(m_HeadressInstance, client.headdress_bone, offset, client.euler, client.simple_fsm);
        AddEffect(m_HeadressInstance.Model, client.ui_afx_id);
        return true;
    }

    /// <summary>
    /// The place must hold a model, so call this only after Take has returned true for it. The main
    /// model must be there as well, or the ornament is not attached to anything.
    /// </summary>
    private void Hang(HeldModel place, string bone, Vector3 offset, string euler, int fsmId)
    {
        var ornament = place.Model!;
        ornament.InitSimpleAniFsm(fsmId);
        actorInstance?.AttachActorInstance(ornament, bone, offset);
        // The rotation is given as text and is applied when the ornament has loaded, after it has
        // been attached, since it is relative to the bone.
        place.WhenLoaded(_ => ornament.SetLocalRotation(Rotations.FromEuler(CfgUtils.Str2Vec3(euler))));
    }

    private static CharacterInstance? CreateHeaddress(CfgHeaddressSheet? row, int occ)
    {
        // CreateInstance wants this list by reference, but nothing here reads it. The row is also
        // passed by reference; it is this method's own parameter, so a replaced row does not reach
        // the caller.
        List<string>? missing = null;
        return HeadDressModule.CreateInstance(ref row, EActorPriority_Story, use_fake: false, NoReplace, ref missing, occ, isUserShadow: false);
    }

    /// <summary>
    /// Like CreateHeaddress, but the model depends on the gender, and the layer and effect type are
    /// given at creation.
    /// </summary>
    private CharacterInstance? CreatePartDress(CfgPartDressSheet? row, int gender)
    {
        List<string>? missing = null;
        return PartDressModule.CreateInstance(ref row, EActorPriority_Story, useFake: false, NoReplace, ref missing, gender, isUserShadow: false, Layer,
            EFxType.EFx_UI);
    }
}
