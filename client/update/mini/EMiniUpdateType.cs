namespace Client.Update;

/// <summary>When a micro client downloads its missing content.</summary>
public enum EMiniUpdateType
{
    EMiniUpdate_None = 0,

    /// <summary>At once, because the network is free of charge for the player.</summary>
    EMiniUpdate_OnlyWifi = 1,

    /// <summary>When the player asks for it.</summary>
    EMiniUpdate_ShowSelUI = 2,
}
