/*
 * Shows one placed object in two steps. Create sets up an empty root at the right place and asks
 * for the model, and OnLoaded hangs a copy of the model under that root once it arrives. Destroy
 * gives back the resource and removes the root, after which a late model finds no living root and
 * is dropped.
 */
using System.Numerics;

namespace Client.Homeland;

/// <summary>A placed object that is shown as a plain model, without an entity. Owned by <see cref="ChunkManager"/>.</summary>
public sealed class HomelandObject
{
    /// <summary>
    /// Shared by all these objects; made at the first need, and again if it has been destroyed.
    /// </summary>
    private static SceneObject? mParant;

    public int mEntityId;
    public int mSheetId;
    private SceneObject? m_Root;
    /// <summary>
    /// Kept because Destroy must give back the resource under the same key that Create used.
    /// </summary>
    private string m_ModelKey = "";

    public int GetEntityId() => mEntityId;

    /// <param name="angle">Radians from +x towards +z.</param>
    public void Create(int entityId, int sheetId, float x, float y, float z, float angle)
    {
        (mEntityId, mSheetId) = (entityId, sheetId);
        var sheets = SheetCfgManager.GetInstance();
        // Without both sheet entries only the ids are set. No root exists then, and Destroy has
        // nothing to do.
        if (sheets.GetSheetConfigByID<CfgCreatureSheet>(sheetId)?.client_info is not { } client
            || sheets.GetSheetConfigByID<CfgCreatureArtSheet>(client.art_id) is not { } art)
            return;

        mParant = mParant.OrNull() ?? ChunkManager.NewLastingRoot("HomelandObject");
        (m_Root, m_ModelKey) = (new SceneObject($"{entityId}", mParant.Transform), art.prefab_name);
        m_Root.Transform.SetWorldPlace(new Vector3(x, y, z), Rotations.Look(Zk_Utils.RadianToVector3(angle)));
        ActorPrefabResManager.GetInstance().LoadRes(m_ModelKey, m_Root, EActorType.EActor_Character, EAssetType.EAsset_Prefab, OnLoaded);
    }

    public void Destroy()
    {
        if (!m_Root.IsAlive())
            return;

        // The reference is held in the name of the root, so it is given back while the root still
        // exists.
        ActorPrefabResManager.GetInstance().RemoveActorResRef(m_ModelKey, m_Root);
        m_Root.Destroy();
        m_Root = null;
    }

    private void OnLoaded(string key, EActorResType resType)
    {
        if (!m_Root.IsAlive() || ActorPrefabResManager.GetInstance().GetActorRes(key, isClone: true) is not SceneObject model)
            return;

        model.Transform.SetParent(m_Root.Transform, keepWorldPlace: false);
        model.Transform.ResetLocal();
        model.SetActive(true);
    }
}
