namespace Client.Script;

/// <summary>A piece of work that a message starts. Each message gets a new one.</summary>
public class ControllerCommand
{
    public virtual void Execute(Message message) { }
}
