/*
 * Numbers the kinds of bundles from 0 upwards without gaps, with -1 outside that range for no
 * valid kind.
 */
namespace Client.Resource;

/// <summary>The kinds of bundles. Each kind has a folder of its own.</summary>
public enum EBundleType
{
    EBundle_Invalid = -1,
    EBundle_UIPrefab = 0,
    EBundle_UIIcon = 1,
    EBundle_UIAtlas = 2,
    EBundle_UIScenePanel = 3,
    EBundle_Fx = 4,
    EBundle_Audio = 5,
    EBundle_CharacterBone = 6,
    EBundle_CharacterMesh = 7,
    EBundle_CharacterAnim = 8,
    EBundle_CharacterPrefab = 9,
    EBundle_ActorController = 10,
    EBundle_ItemPrefab = 11,
    EBundle_Scene = 12,
    EBundle_PostProcess = 13,
    EBundle_AllShader = 14,
    EBundle_Cinema = 15,
    EBundle_Video = 16,
    EBundle_Mat = 17,
    EBundle_Font = 18,
    EBundle_CamerState = 19,
    EBundle_AllAnimation = 20,
    EBundle_Prefab = 21,
    EBundle_CubeMat = 22,
    EBundle_FaceTexture = 23,
    EBundle_LightAssets = 24,
    /// <summary>
    /// Equals the number of real kinds, 0 to 24, so it isn't a kind itself. A kind added at the end
    /// takes 25 and moves this to 26.
    /// </summary>
    EBundle_Count = 25,
}
