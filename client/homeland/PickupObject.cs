namespace Client.Homeland;

/// <summary>The block or homeland object that a player carries.</summary>
[Pending("homeland")]
public sealed partial class PickupObject
{
    public bool mIsBlock;

    public SceneObject? gameObject => null;

    public void CreateBlock(int blockType) => mIsBlock = true;

    public void CreateObject(int sheetId) => mIsBlock = false;

    public void Destroy() { }
}
