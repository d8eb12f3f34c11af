namespace Client.Entity;

/// <summary>A building of the homeland.</summary>
[Pending("entity/kinds")]
public sealed partial class BuildingNpcEntity : NPCEntity;
