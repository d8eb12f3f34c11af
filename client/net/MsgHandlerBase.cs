namespace Solen.MsgHandle;

/// <summary>Receives the messages of one field of the game. Each is made once at game initialisation and stays registered.</summary>
public abstract class MsgHandlerBase
{
    public abstract void RegisterMsgHandler();

    protected static bool SendToServer<T>(int id, T message) where T : WireRecord
    {
        NetManager.GetInstance().Send(id, message);
        return true;
    }
}
