using Client.Config;

namespace Solen.Common.Config;

public partial class ConfEffect
{
    private bool m_IsShowParamSplit;
    private string[]? m_DynamicShowParam;

    /// <summary>The parts of the show parameter, split on the first read and then kept; null when it is empty.</summary>
    public string[]? dynamicShowParam
    {
        get
        {
            if (!m_IsShowParamSplit)
            {
                m_IsShowParamSplit = true;
                m_DynamicShowParam = CfgUtils.ParseStrParams(fx_show_param);
            }

            return m_DynamicShowParam;
        }
    }
}
