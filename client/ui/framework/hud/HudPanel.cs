namespace Client.UI;

/// <summary>Base of the parts of the main window: access to the local player, and methods that do nothing unless they are overridden.</summary>
public abstract class HudPanel : UIPanelBase, IHudPanelStateChange
{
    protected static UserEntity? User => EntityManager.GetInstance().userEntity;

    public virtual void ChangeHudState(string activeName, bool show) { }

    protected override void OnClose() { }

    protected override void OnRemove() { }

    protected override void OnRegisterUIEvent() { }

    /// <summary>Registers a handler that is called while the part is shown.</summary>
    protected void On(int eventID, ClientEventManager.EventDelegate handler) => RegisterUIEvent(EUIEventType.UIEvent_Show, eventID, handler);

    protected void On(int eventID, Action handler) => On(eventID, _ => handler());

    /// <summary>Registers a handler that is also called while the part is hidden.</summary>
    protected void OnAlways(int eventID, ClientEventManager.EventDelegate handler) => RegisterUIEvent(EUIEventType.UIEvent_Always, eventID, handler);
}
