namespace Client.Platform;

/// <summary>The ways to pay that the PC publisher's library knows.</summary>
public enum PChannelType
{
    lumoPChannel,
    googlePChannel,
    steamPChannel,
}
