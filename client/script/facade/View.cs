namespace Client.Script;

/// <summary>A component that can receive messages.</summary>
public abstract class View : Base
{
    public virtual void OnMessage(Message message) { }
}
