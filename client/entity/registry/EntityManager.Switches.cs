namespace Client.Entity;

// What the player's settings and the device's grade switch on and off for all entities.
public sealed partial class EntityManager
{
    /// <summary>Above this shadow level the engine draws all shadows, and no character has a blob of its own.</summary>
    public const int EngineShadowLevel = 10;

    public bool m_ShowPet = true;
    public bool m_DisableFashion;
    public bool m_ShowUserPet = true;
    public bool m_ShowUserHeadDress = true;
    public bool m_DisableUserFashion;
    public int m_RuntimeShadow = 1;
    public bool m_MountCacheSwitch;
    public bool m_FabaoCacheSwitch;
    public bool m_FollowMountCacheSwitch;
    public bool m_QiBaoCacheSwitch;
    public bool m_ShowQiBao = true;
    public bool m_ShowUserQiBao = true;

    /// <summary>A cutscene has taken the shadows; whoever comes into view meanwhile has none either.</summary>
    public bool AreShadowsAway { get; private set; }

    public bool canShowPet
    {
        get => m_ShowPet;
        set
        {
            if (Change(ref m_ShowPet, value))
                ChangePetShow(owner_user: false);
        }
    }

    public bool canShowUserPet
    {
        get => m_ShowUserPet;
        set
        {
            if (Change(ref m_ShowUserPet, value))
                ChangePetShow(owner_user: true);
        }
    }

    public bool disableFashion
    {
        get => m_DisableFashion;
        set
        {
            if (Change(ref m_DisableFashion, value))
                ChangeFashionShow();
        }
    }

    public bool disable_userFashion
    {
        get => m_DisableUserFashion;
        set
        {
            if (Change(ref m_DisableUserFashion, value))
                userEntity?.ChangeFashionDisable();
        }
    }

    public bool showUserHeadDress
    {
        get => m_ShowUserHeadDress;
        set
        {
            if (Change(ref m_ShowUserHeadDress, value))
                userEntity?.ChangeHeadDressState(value);
        }
    }

    public bool showQiBao
    {
        get => m_ShowQiBao;
        set
        {
            if (Change(ref m_ShowQiBao, value))
                ChangeQiBaoShow();
        }
    }

    public bool showUserQiBao
    {
        get => m_ShowUserQiBao;
        set
        {
            if (Change(ref m_ShowUserQiBao, value))
                userEntity?.ChangeQiBaoShowState(value);
        }
    }

    /// <summary>Up to 0 all characters have a blob shadow; from 1 on the local player has a shadow map.</summary>
    public int showRuntimeShadow
    {
        get => m_RuntimeShadow;
        set
        {
            m_RuntimeShadow = value;
            VarpZkUserShadow.Enable = value > 0;
            VarpZkUserShadow.Open(value > 0);
            userEntity?.InitShadowModule();
        }
    }

    public bool mountCacheSwtich { get => m_MountCacheSwitch; set => m_MountCacheSwitch = value; }

    public bool fabaoCacheSwtich { get => m_FabaoCacheSwitch; set => m_FabaoCacheSwitch = value; }

    public bool followMountCacheSwtich { get => m_FollowMountCacheSwitch; set => m_FollowMountCacheSwitch = value; }

    public bool qibaoCacheSwtich { get => m_QiBaoCacheSwitch; set => m_QiBaoCacheSwitch = value; }

    public void ChangeFashionShow() => ForOtherPlayers(static player => player.ChangeFashionDisable());

    public void ChangeQiBaoShow() => ForOtherPlayers(player => player.ChangeQiBaoShowState(m_ShowQiBao));

    /// <summary>Takes the shadows of all characters away, as for a cutscene, or gives them back.</summary>
    public void ChangeAllShadowShowState(bool active, bool containUser)
    {
        AreShadowsAway = !active;
        var mountPet = userPetMountEntity;
        for (int i = containUser ? 0 : 1; i < allEntity.Count; i++)
        {
            if (allEntity[i] is not CharacterEntity character)
                continue;

            // These two cast real shadows, which only go together with the model. With a low setting they have blobs instead, on any device.
            if (i == 0 || character == mountPet)
            {
                character.SetHidden(EHideReason.Cutscene, !active);
                if (SolenAdapterSetting.hard_ware_level > 0 && character.m_ShadowModule == null)
                    continue;
            }

            if (!character.MayBeShown)
                continue;

            if (active)
                character.RecoverShadowModule();
            else
                character.DisposeShadowModule();
        }
    }

    /// <summary>Takes the local player and its mount pet out of a photograph, or puts them back.</summary>
    public void ChangeUserShadowShowState(bool active) => HideUser(EHideReason.Photo, !active);

    /// <summary>Hides a local player that is made anew during a cutscene: it would stand beside its own figure.</summary>
    internal void KeepUserOutOfCutscene()
    {
        if (AreShadowsAway)
            HideUser(EHideReason.Cutscene, hidden: true);
    }

    /// <summary>Whether grass and water bend around the characters that they usually bend around.</summary>
    public void ChangeAllInteractionPosState(bool active)
    {
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is not CharacterEntity { m_EntityDisplay.ActorInstance: { } model } character)
                continue;
            if (!character.IsUser() && !character.IsClientFollowNpc() && !(character.IsNpc() && character.enableInteractPos))
                continue;

            if (active)
                InteractionPosition.Register(model.trans, force_register: character.IsUser());
            else
                InteractionPosition.UnRegister(model.trans);
        }
    }

    private void HideUser(EHideReason reason, bool hidden)
    {
        userEntity?.SetHidden(reason, hidden);
        (userPetMountEntity as PetEntity)?.SetHidden(reason, hidden);
    }

    private void ForOtherPlayers(Action<PlayerEntity> action)
    {
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is PlayerEntity player && player.IsPlayer())
                action(player);
        }
    }

    private static bool Change<T>(ref T setting, T value) where T : IEquatable<T>
    {
        bool differs = !setting.Equals(value);
        setting = value;
        return differs;
    }
}
