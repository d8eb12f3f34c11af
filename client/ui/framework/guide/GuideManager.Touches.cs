namespace Client.UI;

/// <summary>Waits for the player's touch. The element's listener has a separate delegate for each kind of touch.</summary>
public sealed partial class GuideManager
{
    private const int Click = 1, DoubleClick = 2, Drag = 3, LongPress = 4;

    private int touch_click;

    /// <summary>How many clicks the step needs (0 means one), and how many there were so far.</summary>
    private int click_num, click_num_ex;

    /// <summary>The path of a second element that can be dragged instead of the first one.</summary>
    private string m_AlterTarget = "";

    /// <summary>Reports the step as if the player had done it.</summary>
    public void CancelTargetObjByOther()
    {
        if (canvasObj.IsAlive())
            CallLuaMethodManager.OnClickGuide(touch_click);
    }

    public void HideTargetObjByOther()
    {
        if (canvasObj.IsAlive())
            CallLuaMethodManager.OnHideGuide();
    }

    public void CancelClickTarget(SceneObject go)
    {
        if (++click_num_ex < click_num)
            CallLuaMethodManager.OnClickGuide(Click);
        else
            Finish(go, Click);
    }

    public void CancelDoubleClickTarget(SceneObject go) => Finish(go, DoubleClick);

    public void CancelDragTarget(SceneObject go) => Finish(go, Drag);

    public void CancelPressTarget(SceneObject go) => Finish(go, LongPress);

    /// <summary>The scripts are told last, because they may begin the next step at once.</summary>
    private void Finish(SceneObject touched, int touchType)
    {
        Unhook(touched, touchType);
        LetGo();
        CallLuaMethodManager.OnClickGuide(touchType);
    }

    // Destroys the invisible copy of the element, which would take the touches of the next step.
    private void LetGo()
    {
        maskTans = null;
        gs.OrNull()?.Destroy();
        gs = null;
    }

    /// <summary>An element without a listener is only highlighted.</summary>
    private void Hook(SceneObject element, int touchType)
    {
        touch_click = touchType;
        if (element.GetComponent<EventTriggerListener>() is not { } listener)
            return;
        switch (touchType)
        {
            case Click: listener.onGuideClick ??= CancelClickTarget; break;
            case DoubleClick: listener.onGuideDoubleClick ??= CancelDoubleClickTarget; break;
            case LongPress: listener.onGuidePressClick ??= CancelPressTarget; break;
            case Drag:
                listener.onGuideDragClick ??= CancelDragTarget;
                var other = FindObj(m_AlterTarget);
                Unhook(other, Drag);
                other.Listener()?.onGuideDragClick += CancelDragTarget;
                break;
        }
    }

    private void Unhook(SceneObject? element, int touchType)
    {
        if (element?.GetComponent<EventTriggerListener>() is not { } listener)
            return;
        switch (touchType)
        {
            case Click: listener.onGuideClick -= CancelClickTarget; break;
            case DoubleClick: listener.onGuideDoubleClick -= CancelDoubleClickTarget; break;
            case Drag: listener.onGuideDragClick -= CancelDragTarget; break;
            case LongPress: listener.onGuidePressClick -= CancelPressTarget; break;
        }
    }
}
