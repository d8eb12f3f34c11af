namespace Solen.MsgHandle;

/// <summary>Receives the messages of one field of the game. Each is made once at game initialisation and stays registered.</summary>
public abstract class MsgHandlerBase
{
    public abstract void RegisterMsgHandler();

    /// <summary>The handler is called on the main thread. A message that could not be read does not reach it.</summary>
    protected static void Register<T>(int id, Action<T> handler) where T : WireRecord, new()
        => NetManager.GetInstance().Register<T>(id, (_, message) =>
        {
            if (message != null)
                handler(message);
        });

    protected static bool SendToServer<T>(int id, T message) where T : WireRecord
    {
        NetManager.GetInstance().Send(id, message);
        return true;
    }
}
