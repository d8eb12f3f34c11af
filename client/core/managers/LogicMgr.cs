using Portal;

namespace Client.Core;

/// <summary>Initialises what the game's logic needs and the start-up does not name by itself.</summary>
public sealed class LogicMgr : BaseSingle<LogicMgr>
{
    public override void OnInit()
    {
        PortalManager.GetInstance().OnInit();
        isInited = true;
    }
}
