using Portal;

namespace Client.Core;

/// <summary>Initialises the game's portals, whose manager is not listed in <see cref="ManagerOrder"/>.</summary>
public sealed class LogicMgr : BaseSingle<LogicMgr>
{
    public override void OnInit()
    {
        PortalManager.GetInstance().OnInit();
        isInited = true;
    }
}
