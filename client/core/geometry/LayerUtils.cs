/*
 * Translates layer names into numbers and combines numbers into bit masks. The properties pass
 * their name and a static field to Find, which asks Layers only while that field is negative. The
 * names must match those that LayerNames.Define registers, and a number once found is kept even if
 * layers are defined anew. BitOf and MaskOf take such numbers and need no lookup themselves.
 */
namespace Client.Core;

/// <summary>The numbers of the layers that content knows by name, looked up on first use.</summary>
public static partial class LayerUtils
{
    /// <summary>
    /// In these fields -1 means not found yet. Zero could not serve as the mark, because it is the
    /// number of the layer "Default".
    /// </summary>
    private static int mDefaultLayer = -1;
    private static int s_DefaultIgnoreCamLayer = -1;
    private static int mNpcLayer = -1;
    private static int mOperationNpcLayer = -1;
    private static int mTeleportLayer = -1;
    private static int mOutLineLayer = -1;
    private static int mPlayerLayer = -1;
    private static int mUserLayer = -1;
    private static int mUILayer = -1;
    private static int mMonsterLayer = -1;
    private static int mWatersLayer = -1;
    private static int mAirWallLayer = -1;
    private static int mPointToObjectLayer = -1;
    private static int mFlyLayer = -1;
    private static int mTerrainLayer = -1;
    private static int mBuildingLayer = -1;
    private static int mSmallObjectLayer = -1;
    private static int mObjectLayer = -1;
    private static int mSkyBoxLayer = -1;
    private static int mAvatarLayer = -1;
    private static int mExtraLayer = -1;
    private static int mRef_PointToObjectLayer = -1;
    private static int mDialogLayer = -1;
    private static int mCinemaLayer = -1;

    public static int DefaultLayer => Find("Default", ref mDefaultLayer);
    public static int DefaultIgnoreCamLayer => Find("Default_IgnoreCam", ref s_DefaultIgnoreCamLayer);
    public static int NpcLayer => Find("NPC", ref mNpcLayer);
    public static int OperationNpcLayer => Find("OperationNpc", ref mOperationNpcLayer);
    public static int TeleportLayer => Find("Teleport", ref mTeleportLayer);
    /// <summary>
    /// Has no field of its own, so each access asks Layers again.
    /// </summary>
    public static int UISceneLayer => Layers.Find("UIScene");
    public static int OutLineLayer => Find("OutLine", ref mOutLineLayer);
    /// <summary>
    /// The property's name differs from the layer's: this is "SPC", number 28 in LayerNames, while
    /// "User" next to it is 29.
    /// </summary>
    public static int PlayerLayer => Find("SPC", ref mPlayerLayer);
    public static int UserLayer => Find("User", ref mUserLayer);
    public static int UILayer => Find("UI", ref mUILayer);
    public static int MonsterLayer => Find("Monster", ref mMonsterLayer);
    public static int WatersLayer => Find("Water", ref mWatersLayer);
    public static int AirWallLayer => Find("AirWall", ref mAirWallLayer);
    public static int PointToObjectLayer => Find("PointToObject", ref mPointToObjectLayer);
    public static int FlyLayer => Find("Fly", ref mFlyLayer);
    public static int TerrainLayer => Find("Terrain", ref mTerrainLayer);
    public static int BuildingLayer => Find("Building", ref mBuildingLayer);
    public static int SmallObjectLayer => Find("SmallObject", ref mSmallObjectLayer);
    public static int ObjectLayer => Find("Object", ref mObjectLayer);
    public static int SkyBoxLayer => Find("Skybox", ref mSkyBoxLayer);
    public static int AvatarLayer => Find("Avatar", ref mAvatarLayer);
    public static int ExtraLayer => Find("Extra", ref mExtraLayer);
    public static int Ref_PointToObjectLayer => Find("PointToObject_Refl", ref mRef_PointToObjectLayer);
    public static int DialogLayer => Find("Dialog", ref mDialogLayer);
    public static int CinemaLayer => Find("Cinema", ref mCinemaLayer);

    // A layer that was not found is looked up again the next time, because it may be defined by then.
    private static int Find(string name, ref int cache) => cache >= 0 ? cache : cache = Layers.Find(name);

    /// <summary>The bit of a layer in a mask; an unknown layer sets bit 31.</summary>
    public static int BitOf(int layer) => 1 << (layer & 31);

    /// <summary>
    /// Joins the bits of the given layers: "Water" (4) and "Fly" (15) give 16 | 32768 = 32784. No
    /// layers give 0, and a repeated layer changes nothing. A layer that was not found, passed as
    /// -1, sets bit 31 and makes the mask negative, but leaves the bits of the others intact.
    /// </summary>
    public static int MaskOf(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= BitOf(layer);
        return mask;
    }
}
