namespace Engine.Scripting;

/// <summary>Runs the frame events and routines of scripts in each frame, until the script state is closed.</summary>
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
