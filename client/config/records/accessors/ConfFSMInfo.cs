namespace Solen.Common.Config;

public partial class ConfFSMInfo
{
    private Dictionary<int, ConfFSMStateInfo>? m_StateInfoMap;

    /// <summary>The states by their type, built on the first read and then kept; of two states of one type the later wins.</summary>
    public Dictionary<int, ConfFSMStateInfo> stateInfoMap
    {
        get
        {
            if (m_StateInfoMap is null)
            {
                m_StateInfoMap = [];
                foreach (ConfFSMStateInfo? state in stateList)
                {
                    if (state is not null)
                        m_StateInfoMap[state.stateType] = state;
                }
            }

            return m_StateInfoMap;
        }
    }
}
