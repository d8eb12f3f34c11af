namespace Client.Entity;

/// <summary>A building of the homeland.</summary>
public sealed class BuildingNpcEntity : PlacedNpcEntity
{
    private Action<bool>? m_LoadedCallback;

    protected override int WantedStateID => ClientEntityManager.GetInstance().GetClientEntityByEntityID(m_EntityID)?.m_InitStateID ?? 0;

    /// <summary>Does nothing: it keeps no configuration.</summary>
    public static void ClearConfig() { }

    public float GetYOffset() => 0;

    /// <summary>Told when the model has loaded, or has failed to.</summary>
    public void SetCallback(Action<bool>? callback) => m_LoadedCallback = callback;

    public override void Clear()
    {
        m_LoadedCallback = null;
        base.Clear();
    }

    protected override void Arrive(bool success)
    {
        base.Arrive(success);
        m_LoadedCallback?.Invoke(success);
    }
}
