namespace Engine.Scripting;

/// <summary>Raises the scripts' frame events and moves their routines on, as long as its state is open.</summary>
public sealed class ScriptFrames : Component
{
    public ScriptState? State { get; set; }

    protected internal override void OnUpdate()
    {
        if (State is { IsClosed: false })
            State.Update(Time.Now);
    }

    protected internal override void OnLateUpdate()
    {
        if (State is { IsClosed: false })
            State.LateUpdate();
    }

    protected internal override void OnFixedUpdate()
    {
        if (State is { IsClosed: false })
            State.FixedUpdate();
    }
}
