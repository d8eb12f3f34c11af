using PBProto;

namespace Client.Entity;

// Weapons, fashions, and the materials that take the place of a character's own.
public sealed partial class EntityManager
{
    public void GodWeaponSwitch(int entityID, int weaponID)
    {
        if (GetEntity<PlayerEntity>(entityID) is not { } player || player.IsTransformNpc() || (player.IsUser() && player.GodWeaponId == weaponID))
            return;
        player.ChangeWeapon(weaponID, replayAni: true);
        if (player is not UserEntity user)
            return;
        user.UserWeaponChange();
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillPuGong);
    }

    public void OnSceneFashionDataChange(int entityID, PBRoleFashionShow? fashion_show)
    {
        if (GetEntity<PlayerEntity>(entityID) is not { m_PBEntityData: { } record } player)
            return;
        record.fashion_view = fashion_show;
        player.ChangeFashion(fashion_show);
    }

    public PBRoleFashionShow? GetUserFashionData() => userEntity?.m_PBEntityData?.fashion_view;

    public List<PBFashionColor>? GetUserEntityFashionColors(int fashionId) => GetUserFashionData()?.show_data.Find(worn => worn.id == fashionId)?.color;

    /// <summary>Answers through <see cref="CharacterEntity.LoadMaterialResCompleted"/>, after a download if the material needs one.</summary>
    public void LoadMaterialRes(CharacterEntity? entity, string? matName)
    {
        if (entity == null || string.IsNullOrEmpty(matName) || !CheckMaterialResExist(entity, matName))
            return;
        int life = entity.life;
        MatResManager.GetInstance().LoadRes("", matName, (name, material) => entity.life == life && entity.LoadMaterialResCompleted(name, material),
            EAssetType.EAsset_Mat);
    }

    /// <summary>False when a micro client has to fetch it first; that is begun here.</summary>
    public bool CheckMaterialResExist(CharacterEntity entity, string matName)
    {
        var mini = MiniClientManager.GetInstance();
        if (!mini.m_IsMiniClient)
            return true;
        List<string>? missing = null;
        if (mini.CheckResExistByPath(ResourceProcessor.GetInstance().GetResPath(matName, EBundleType.EBundle_Mat), ref missing, checkDep: true))
            return true;

        mini.RaiseResPriority(missing ?? []);
        mini.RegisterResUpdateDel(missing, OnMiniMatResUpdateComplete, [entity.m_EntityID, matName]);
        return false;
    }

    public void OnMiniMatResUpdateComplete(bool isSuccess, object?[]? args)
    {
        if (args is not [int entityID, string matName, ..] || GetEntity<CharacterEntity>(entityID) is not { } entity
            || entity.m_CurLogicChangeMatName != matName)
            return;
        if (isSuccess)
            LoadMaterialRes(entity, matName);
        else
            entity.LoadMaterialResCompleted(matName, mat: null);
    }
}
