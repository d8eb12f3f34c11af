namespace Client.Resource;

/// <summary>How a web request ended. Negative values are failures.</summary>
public enum Zk_Request_Result
{
    Failed_Standby = -4,
    Failed_Standby_None = -3,
    Failed_Timeout = -2,
    Failed_None = -1,
    Succeed = 0,
    Succeed_Retry = 1,
    Succeed_Standby = 2,
}
