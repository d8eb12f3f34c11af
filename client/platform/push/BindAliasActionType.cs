namespace Client.Platform;

/// <summary>What the push service calls its two operations on an alias.</summary>
public static class BindAliasActionType
{
    public const string kGtResponseBindType = "bindAlias";
    public const string kGtResponseUnBindType = "unbindAlias";
}
