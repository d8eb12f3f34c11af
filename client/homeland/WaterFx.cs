namespace Client.Homeland;

/// <summary>Marks the crops before the local player that can be watered.</summary>
[Pending("homeland")]
public sealed partial class WaterFx
{
    public void Create(int length, int width, int height, string rightFx, string wrongFx) { }
    public void Update() { }
    public void Destroy() { }
}
