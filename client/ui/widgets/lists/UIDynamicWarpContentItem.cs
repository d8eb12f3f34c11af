namespace Client.UI;

/// <summary>An item of a list whose entries differ in size.</summary>
public sealed class UIDynamicWarpContentItem : RecyclingListItem;
