namespace Client.Homeland;

/// <summary>A cell that the server has marked for repair. Nothing shows it.</summary>
public readonly record struct RepairBlock(int x, int y, int z);
