using PBProto;

namespace Client.Core;

/// <summary>What the client itself wants to remember for a player, such as cutscenes seen. The server stores it unread.</summary>
public sealed class ClientDataManager : SingletonBase<ClientDataManager>
{
    private PBFrontData m_Data = new();

    public void InitializeServerData(PBFrontData? data)
    {
        if (data != null)
            m_Data = data;
    }

    public void SendClientData()
        => NetManager.GetInstance().Send((int)CORE_MOD_MSGID.MSGID_CORE_FRONT_DATA_REPORT, new PBMsgFrontDataReport { front_data = m_Data });

    public bool IsCinemaPlayed(int cinema_id) => m_Data.cinema_data?.cinema_id.Contains(cinema_id) == true;

    public void SetCinemaData(int cinema_id)
    {
        if (m_Data.cinema_data is not { } cinema)
            return;
        cinema.cinema_id.Add(cinema_id);
        SendClientData();
    }
}
