namespace Client.Entity;

/// <summary>A thing whose model has a volume, and that tells the scripts when the local player walks into it and out of it. Hidden, it is silent.</summary>
public abstract class TriggerEntity : CharacterEntity
{
    private bool m_IsUserInside;

    /// <summary>The scripts know that the player is inside.</summary>
    private bool m_HasToldEntry;

    protected override bool HidesModelWithEffects => true;

    public override void OnShowEntityObj()
    {
        base.OnShowEntityObj();
        TellVisit();
    }

    public override void OnHideEntityObj()
    {
        base.OnHideEntityObj();
        TellVisit();
    }

    protected override void OnShowStateChanged()
    {
        base.OnShowStateChanged();

        // The volume sleeps with the model and hears of no leave. When it wakes, the player comes in anew.
        m_IsUserInside &= ShowsModel;
        TellVisit();
    }

    public override void Clear()
    {
        if (m_EntityDisplay.ActorInstance is { } model)
        {
            model.onTriggerEnter -= OnTriggerEnter;
            model.onTriggerExit -= OnTriggerExit;
        }

        m_IsUserInside = m_HasToldEntry = false;
        base.Clear();
    }

    protected virtual void OnUserEntered() => CallLuaMethodManager.OnEntityTriggerEnter(m_EntityID);

    protected void ListenToTrigger(ActorInstance model)
    {
        model.onTriggerEnter += OnTriggerEnter;
        model.onTriggerExit += OnTriggerExit;
    }

    private void OnTriggerEnter()
    {
        m_IsUserInside = true;
        TellVisit();
    }

    private void OnTriggerExit()
    {
        m_IsUserInside = false;
        TellVisit();
    }

    private void TellVisit()
    {
        bool isThere = m_IsUserInside && MayBeShown;
        if (isThere == m_HasToldEntry)
            return;

        m_HasToldEntry = isThere;
        if (isThere)
            OnUserEntered();
        else
            CallLuaMethodManager.OnEntityTriggerExit(m_EntityID);
    }
}
