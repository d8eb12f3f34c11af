using Engine.Rendering;

namespace Client.UI;

/// <summary>A special material that a stage or a portrait puts on its model, and the reference that it holds in the material cache.</summary>
/// <param name="apply">Called when a new material has been loaded.</param>
public sealed class SwappedMaterial(HeldModel wearer, Action apply)
{
    private string m_CurLogicChangeMatName = "";
    private string m_CurChangeMatName = "";
    private Material? m_CurChangeMaterial;

    public void Change(string? matName)
    {
        if (wearer.Model == null || string.IsNullOrEmpty(matName) || matName == m_CurLogicChangeMatName)
            return;

        m_CurLogicChangeMatName = matName;
        MatResManager.GetInstance().LoadRes("", matName, LoadMaterialResCompleted, EAssetType.EAsset_Mat);
    }

    /// <summary>Returns whether the material is kept.</summary>
    public bool LoadMaterialResCompleted(string matName, Material? mat)
    {
        if (wearer.Model == null || string.IsNullOrEmpty(matName) || matName != m_CurLogicChangeMatName || matName == m_CurChangeMatName)
            return false;
        if (mat == null)
        {
            // The model keeps its material, and this name can be requested again.
            m_CurLogicChangeMatName = m_CurChangeMatName;
            return false;
        }
        LetGo();
        (m_CurChangeMatName, m_CurChangeMaterial) = (matName, mat);
        apply();
        return true;
    }

    public void PutOn()
    {
        if (m_CurChangeMaterial != null)
            wearer.Model?.ChangeMaterial(m_CurChangeMaterial);
    }

    public void Clear(bool destroy)
    {
        m_CurLogicChangeMatName = "";
        if (m_CurChangeMaterial != null)
            wearer.Model?.ClearChangeMaterial(destroy);
        LetGo();
    }

    private void LetGo()
    {
        if (m_CurChangeMaterial != null)
            MatResManager.GetInstance().RemoveMatResRef(m_CurChangeMatName, m_CurChangeMaterial);
        (m_CurChangeMatName, m_CurChangeMaterial) = ("", null);
    }
}
