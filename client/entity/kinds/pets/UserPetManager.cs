namespace Client.Entity;

/// <summary>Knows the local player's pets, their settings, and whether they may act by themselves.</summary>
public sealed class UserPetManager : Singleton<UserPetManager>
{
    public int m_UserPetEntityID;
    public int m_UserMountPetEntityID;

    /// <summary>False during a cutscene.</summary>
    public bool m_AIState = true;

    private CfgPetConfig? m_PetConfig;

    public CfgPetConfig? petConfig => m_PetConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgPetConfig>("pet_config");

    public float fight_change_cd => petConfig?.fight_change_cd ?? 0;

    public float respawn_cd => petConfig?.respawn_second ?? 0;

    public int def_ui_scene_id => petConfig?.default_ui_scene_id ?? 0;

    public bool aiState => m_AIState;

    public void SetAIState(bool state) => m_AIState = state;

    public override void Clear() => m_UserPetEntityID = m_UserMountPetEntityID = 0;

    public override void ClearConfig() => m_PetConfig = null;
}
