namespace Client.Entity;

/// <summary>The body of a creature that only this client knows.</summary>
public sealed class ClientNPCEntity : PlacedNpcEntity
{
    protected override int WantedStateID => m_ClientEntity?.m_InitStateID ?? 0;

    private ClientEntity? m_ClientEntity => ClientEntityManager.GetInstance().GetClientEntityByEntityID(m_EntityID);

    protected override void Arrive(bool success)
    {
        base.Arrive(success);
        m_ClientEntity?.LoadedCallback?.Invoke(success, this);
    }
}
