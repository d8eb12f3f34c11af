namespace Client.Entity;

/// <summary>A thing whose model has a volume, and that tells the scripts when the local player walks into it and out of it.</summary>
public abstract class TriggerEntity : CharacterEntity
{
    protected override bool hidesModelWithEffects => true;

    public override void Clear()
    {
        if (m_EntityDisplay.ActorInstance is { } model)
        {
            model.onTriggerEnter -= OnTriggerEnter;
            model.onTriggerExit -= OnTriggerExit;
        }

        base.Clear();
    }

    protected virtual void OnTriggerEnter() => CallLuaMethodManager.OnEntityTriggerEnter(m_EntityID);

    protected void ListenToTrigger(ActorInstance model)
    {
        model.onTriggerEnter += OnTriggerEnter;
        model.onTriggerExit += OnTriggerExit;
    }

    private void OnTriggerExit() => CallLuaMethodManager.OnEntityTriggerExit(m_EntityID);
}
