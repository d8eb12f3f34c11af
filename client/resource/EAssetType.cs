namespace Client.Resource;

/// <summary>What a request is for. The number is also its priority: smaller ones are loaded earlier.</summary>
public enum EAssetType
{
    /// <summary>The lighting of a scene.</summary>
    EAsset_Default = 0,
    EAsset_LoadingTexture = 1,
    EAsset_Icon = 2,
    EAsset_Cinema = 3,
    EAsset_PostProcess = 4,
    EAsset_UI = 5,
    EAsset_User = 6,
    EAsset_UserOwn = 7,
    EAsset_Npc = 8,
    EAsset_Boss = 9,
    EAsset_Player = 10,
    EAsset_Actor = 11,
    EAsset_SceneDynamic = 12,
    EAsset_Audio = 13,
    EAsset_Particle = 14,
    EAsset_UITexture = 15,
    EAsset_Texture = 16,
    EAsset_TextAsset = 17,
    EAsset_Atlas = 18,
    EAsset_Mat = 19,
    EAsset_Prefab = 20,
    EAsset_Manifest = 21,
    EAsset_Shader = 22,
    EAsset_Scene = 23,
    EAsset_CubeWorld = 24,
    EAsset_Animation = 25,
    EAsset_Video = 26,
    EAsset_All = 27,
}
