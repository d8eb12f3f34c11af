namespace Client.Script;

/// <summary>The action that a message triggers. A new object is created for each message.</summary>
public class ControllerCommand
{
    public virtual void Execute(Message message) { }
}
