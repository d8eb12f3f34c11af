namespace Client.Entity;

/// <summary>
/// The marks that go before the local player in the homeland: where the block or object in its hands would be put, and where water would stand.
/// </summary>
public sealed class PutPreviewModule
{
    private WaterFx? mWaterFx;

    public PreviewObject? mPreviewObject { get; private set; }

    public void ShowPreview(int length, int width, int height, int sheetId, int blockType)
    {
        DestroyPreview();
        mPreviewObject = new PreviewObject();
        mPreviewObject.Create(length, width, height, sheetId, blockType);
    }

    public void DestroyPreview()
    {
        mPreviewObject?.Destory();
        mPreviewObject = null;
    }

    public void ShowWaterFx(int length, int width, int height, string rightFx, string wrongFx)
    {
        ClearWaterFx();
        mWaterFx = new WaterFx();
        mWaterFx.Create(length, width, height, rightFx, wrongFx);
    }

    public void ClearWaterFx()
    {
        mWaterFx?.Destroy();
        mWaterFx = null;
    }

    public void Update()
    {
        mPreviewObject?.Update();
        mWaterFx?.Update();
    }

    public void Clear()
    {
        DestroyPreview();
        ClearWaterFx();
    }
}
