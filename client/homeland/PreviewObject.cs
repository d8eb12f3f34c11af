namespace Client.Homeland;

/// <summary>Shows where a carried block or object would be put.</summary>
[Pending("homeland")]
public sealed partial class PreviewObject
{
    public void Create(int length, int width, int height, int sheetId, int blockType) { }
    public void Update(float deltaTime) { }
    public void Destroy() { }
}
