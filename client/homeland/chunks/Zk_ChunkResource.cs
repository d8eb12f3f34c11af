namespace Client.Homeland;

/// <summary>Stands in a scene with a block world: runs its hook every frame, and holds the corner piece of the placement preview.</summary>
public sealed class Zk_ChunkResource : Component
{
    public static Action? s_ChunkUpdate;
    public static Zk_ChunkResource? sInst;

    [Authored] public Transform? m_PreviewTran;

    public static Transform? GetPreviewTrans() => sInst.OrNull()?.m_PreviewTran.OrNull();

    protected override void OnCreated() => sInst = this;

    protected override void OnUpdate() => s_ChunkUpdate?.Invoke();

    protected override void OnDestroyed()
    {
        if (sInst == this)
            sInst = null;
    }
}
