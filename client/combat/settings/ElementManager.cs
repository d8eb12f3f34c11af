/*
 * Looks up elements by id in a dictionary that is built from element_config on the first request
 * and kept until ClearConfig.
 */
namespace Client.Combat;

/// <summary>Knows the elements, and which counters which.</summary>
public sealed class ElementManager : Singleton<ElementManager>
{
    private Dictionary<int, CfgElement>? m_CfgElementList;

    public Dictionary<int, CfgElement> GetCfgElementList()
    {
        if (m_CfgElementList != null)
            return m_CfgElementList;

        // A missing document leaves an empty dictionary, which is kept too. Of two elements with
        // one id the later wins.
        m_CfgElementList = [];
        foreach (var element in XmlCfgManager.GetInstance().GetXmlConfigByName<CfgElementConfig>("element_config")?.element_config ?? [])
            m_CfgElementList[element.id] = element;
        return m_CfgElementList;
    }

    public CfgElement? GetCfgElement(int element_type) => GetCfgElementList().GetValueOrDefault(element_type);

    public override void ClearConfig() => m_CfgElementList = null;
}
