namespace Client.Script;

/// <summary>A component that messages can be sent to.</summary>
public abstract class View : Base
{
    public virtual void OnMessage(Message message) { }
}
