namespace Client.UI;

/// <summary>The stick on the screen.</summary>
[Pending("ui/framework/hud")]
public sealed partial class UIJoystickControlPanel : UIPanelBase
{
    public static CustomManager.MoveStartHandler? onMoveStartEvent;
    public static CustomManager.MoveHandler? onMoveEvent;
    public static CustomManager.MoveEndHandler? onMoveEndEvent;

    protected override void OnStart() { }
    protected override void OnRemove() { }
    protected override void OnShow() { }
    protected override void OnClose() { }
    protected override void OnRegisterUIEvent() { }
}
