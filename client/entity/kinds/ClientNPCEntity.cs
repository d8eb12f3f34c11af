namespace Client.Entity;

/// <summary>The body of a creature that only this client knows.</summary>
[Pending("entity/kinds")]
public sealed partial class ClientNPCEntity : NPCEntity;
