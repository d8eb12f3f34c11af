namespace Client.UI;

/// <summary>What the parts of the main window share: the way to the local player, and hooks that do nothing until overridden.</summary>
public abstract class HudPanel : UIPanelBase, IHudPanelStateChange
{
    protected static UserEntity? User => EntityManager.GetInstance().userEntity;

    public virtual void ChangeHudState(string activeName, bool show) { }

    protected override void OnClose() { }

    protected override void OnRemove() { }

    protected override void OnRegisterUIEvent() { }

    /// <summary>Listens while the part is shown.</summary>
    protected void On(int eventID, ClientEventManager.EventDelegate handler) => RegisterUIEvent(EUIEventType.UIEvent_Show, eventID, handler);

    protected void On(int eventID, Action handler) => On(eventID, _ => handler());

    /// <summary>Listens while the part is hidden, too.</summary>
    protected void OnAlways(int eventID, ClientEventManager.EventDelegate handler) => RegisterUIEvent(EUIEventType.UIEvent_Always, eventID, handler);
}
