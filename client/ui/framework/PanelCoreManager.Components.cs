/*
 * Lets scripts work with widgets through plain numbers instead of object references.
 * GetPanelComponent looks a widget up on a child object, stores it in the panel's LuaBehaviour and
 * returns an id. The other methods take that id, mostly together with the kind of widget, and get
 * back to the widget through FindWidget or through the LuaBehaviour itself. The state is held by
 * the LuaBehaviour and the listeners on the objects, apart from a fixed table of finders. So a
 * widget has to be registered before its id can be used.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.UI;

/// <summary>Registers the widgets of panels for scripts, and finds them again. If something is missing, nothing happens.</summary>
public partial class PanelCoreManager
{
    /// <summary>
    /// Scripts pass these values as bare integers, which OnRegisterEvent casts back, so a changed
    /// number would silently attach their functions to another event. None and numbers outside the
    /// list match no case there and register nothing.
    /// </summary>
    public enum UIEventType
    {
        None = 0,
        ClickEvent = 1,
        DoubleClickEvent = 2,
        DownEvent = 3,
        EnterEvent = 4,
        ExitEvent = 5,
        UpEvent = 6,
        LongPressEvent = 7,
        BeginDragEvent = 8,
        DragEvent = 9,
        DropEvent = 10,
        EndDragEvent = 11,
        SelectEvent = 12,
        UpdateSelectEvent = 13,
        DeselectEvent = 14,
        CancelEvent = 15,
    }

    /// <summary>For each kind of widget, the method that finds it on a child object. Other kinds can't be registered.</summary>
    private static readonly Dictionary<UIControlType, Func<SceneObject, string?, EngineObject?>> s_WidgetFinders = new()
    {
        [UIControlType.UI_Image] = ObjectCommonUtils.GetChildComponent<Image>,
        [UIControlType.UI_Text] = ObjectCommonUtils.GetChildComponent<Label>,
        [UIControlType.UI_Button] = ObjectCommonUtils.GetChildComponent<Button>,
        [UIControlType.UI_RawImage] = ObjectCommonUtils.GetChildComponent<RawImage>,
        [UIControlType.UI_Toggle] = ObjectCommonUtils.GetChildComponent<Toggle>,
        [UIControlType.UI_Slider] = ObjectCommonUtils.GetChildComponent<Slider>,
        [UIControlType.UI_Scrollbar] = ObjectCommonUtils.GetChildComponent<Scrollbar>,
        [UIControlType.UI_Dropdown] = ObjectCommonUtils.GetChildComponent<Dropdown>,
        [UIControlType.UI_InputField] = ObjectCommonUtils.GetChildComponent<InputField>,
        [UIControlType.UI_ScrollView] = static (owner, child) => ObjectCommonUtils.GetTransChild(owner.Transform, child),
        [UIControlType.UI_GameObject] = static (owner, child) => ObjectCommonUtils.GetTransChild(owner.Transform, child)?.Owner,
        [UIControlType.UI_RectTransform] = ObjectCommonUtils.GetChildComponent<RectTransform>,
        [UIControlType.UI_WarpContent] = ObjectCommonUtils.GetChildComponent<UIWarpContent>,
        [UIControlType.UI_DynamicWarpContent] = ObjectCommonUtils.GetChildComponent<UIDynamicWarpContent>,
        [UIControlType.UI_Gradient] = ObjectCommonUtils.GetChildComponent<YuloGradient>,
        [UIControlType.UI_Outline] = ObjectCommonUtils.GetChildComponent<R5.UI.Outline>,
        [UIControlType.UI_RectFitter] = ObjectCommonUtils.GetChildComponent<YuloRectFitter>,
        [UIControlType.UI_EmojiController] = ObjectCommonUtils.GetChildComponent<UIEmojiController>,
        [UIControlType.UI_PaoMaDengText] = ObjectCommonUtils.GetChildComponent<PaoMaDengText>,
        [UIControlType.UI_RichText] = ObjectCommonUtils.GetChildComponent<YuloRichText>,
        [UIControlType.UI_TabGroup] = ObjectCommonUtils.GetChildComponent<YuloTabGroup>,
        [UIControlType.UI_Sprite] = ObjectCommonUtils.GetChildComponent<YuloSprite>,
        [UIControlType.UI_ProgressBar] = ObjectCommonUtils.GetChildComponent<YuloProgressbar>,
        [UIControlType.UI_NewSlider] = ObjectCommonUtils.GetChildComponent<YuloSlider>,
        [UIControlType.UI_DoubleDeckSlider] = ObjectCommonUtils.GetChildComponent<YuloDoubleDeckSlider>,
        [UIControlType.UI_AddMoneyBar] = ObjectCommonUtils.GetChildComponent<AddMoneyPanel>,
        [UIControlType.UI_Avatar] = ObjectCommonUtils.GetChildComponent<SolenUIAvatar>,
        [UIControlType.UI_Model] = ObjectCommonUtils.GetChildComponent<UIModel>,
        [UIControlType.UI_Video] = ObjectCommonUtils.GetChildComponent<UIVideoWidget>,
        [UIControlType.UI_CustomRawImage] = ObjectCommonUtils.GetChildComponent<CustomRawImageController>,
        [UIControlType.UI_DragItem] = ObjectCommonUtils.GetChildComponent<UIDragItem>,
        [UIControlType.UI_DragLineGroup] = ObjectCommonUtils.GetChildComponent<UIDragLineGroup>,
        [UIControlType.UI_Roker] = ObjectCommonUtils.GetChildComponent<UIRocker>,
        [UIControlType.UI_Radar] = ObjectCommonUtils.GetChildComponent<YuloRadar>,
        [UIControlType.UI_WebView] = ObjectCommonUtils.GetChildComponent<UIWebView>,
        [UIControlType.UI_RenderTextureAtlasIcon] = ObjectCommonUtils.GetChildComponent<UIRenderTextureAtlasIcon>,
        [UIControlType.UI_RawImageController] = ObjectCommonUtils.GetChildComponent<RawImageController>,
        [UIControlType.UI_ParticleController] = ObjectCommonUtils.GetChildComponent<UIFxController>,
        [UIControlType.UI_ButtonScale] = ObjectCommonUtils.GetChildComponent<ButtonScaleForClick>,
        [UIControlType.UI_LineRenderer] = ObjectCommonUtils.GetChildComponent<Engine.Rendering.LineRenderer>,
        [UIControlType.UI_RuleButton] = ObjectCommonUtils.GetChildComponent<RuleButton>,
    };

    /// <summary>Registers a widget on a child object, and returns the id that scripts use for it, or −1 if there is no such widget.</summary>
    /// <param name="subnode">The child's name or path; empty for the object itself.</param>
    public static int GetPanelComponent(LuaBehaviour? behaviour, SceneObject? obj, int gtype, string? subnode)
    {
        if (behaviour == null || !obj.IsAlive())
            return -1;
        // The cast doesn't check the number. A value without a name in the enum passes through
        // here and ends in −1, because the table of finders has no entry for it.
        var kind = (UIControlType)gtype;
        // Parts aren't in the table of finders. They get a component of their own, and the result
        // is the index from AddPart, not an id made by GetIDByIndex.
        if (kind == UIControlType.UI_ExControl)
            return AddPart(behaviour, ObjectCommonUtils.GetChild(obj, subnode, includeSelf: false));
        if (!s_WidgetFinders.TryGetValue(kind, out var find) || find(obj, subnode) is not { } widget)
            return -1;

        // Rich texts are registered as texts, because scripts use them in the same way.
        if (kind == UIControlType.UI_RichText)
            kind = UIControlType.UI_Text;
        // The id is made from the kind and the index within the LuaBehaviour, so both calls must
        // get the same kind. For example, a rich text is found with the finder for UI_RichText,
        // but is stored under UI_Text and gets an id of UI_Text. A negative index means that it
        // wasn't stored, and no id may be made from it.
        int index = behaviour.AddWidget(kind, widget);
        return index < 0 ? -1 : LuaBehaviour.GetIDByIndex((int)kind, index);
    }

    /// <summary>Returns the object of a registered widget.</summary>
    public static SceneObject? GetPanelComponentObj(LuaBehaviour? behaviour, int compid, int gtype) => FindWidget(behaviour, compid, gtype) switch
    {
        SceneObject obj => obj,
        Component widget => widget.Owner,
        _ => null,
    };

    public static void SetActive(LuaBehaviour? behaviour, int compid, int gtype, bool active) =>
        GetPanelComponentObj(behaviour, compid, gtype)?.SetActive(active);

    /// <summary>
    /// Reads the object's own switch, and gives false as well when no widget is found. So false
    /// alone doesn't prove that a widget exists and is hidden.
    /// </summary>
    public static bool ActiveSelf(LuaBehaviour? behaviour, int compid, int gtype) =>
        GetPanelComponentObj(behaviour, compid, gtype) is { ActiveSelf: true };

    /// <summary>Switches the widget itself on or off, not its object.</summary>
    public static void SetEnabled(LuaBehaviour? behaviour, int compid, int gtype, bool enabled)
    {
        // Rich texts are registered as texts.
        if ((UIControlType)gtype == UIControlType.UI_RichText)
            gtype = (int)UIControlType.UI_Text;
        // Scroll views are registered as transforms and UI_GameObject as a plain object. Neither
        // has a switch of its own to set here, so for these kinds the call has no effect, and
        // SetActive is the way to hide them.
        if ((UIControlType)gtype is not UIControlType.UI_WebView && FindWidget(behaviour, compid, gtype) is Component widget and not Transform)
            widget.Enabled = enabled;
    }

    /// <summary>Destroys an object below the given one, or the given one itself if the name is empty.</summary>
    public static void DestroyPanelChild(Transform? parent, string? subnode) => ObjectCommonUtils.GetTransChild(parent, subnode)?.Owner.Destroy();

    /// <summary>Sets a script function that is called when a toggle, a slider or a dropdown changes.</summary>
    public static void OnChangeValue(LuaBehaviour? behaviour, int compid, int comptype, ScriptFunction? luafunc)
    {
        // The kind selects the list of callbacks, so it must be the one under which the widget was
        // registered. Other kinds are ignored without a message.
        switch ((UIControlType)comptype)
        {
            case UIControlType.UI_Toggle: behaviour?.AddToggleChange(compid, luafunc); break;
            case UIControlType.UI_Slider: behaviour?.AddSliderChange(compid, luafunc); break;
            case UIControlType.UI_Dropdown: behaviour?.AddDropDownChange(compid, luafunc); break;
        }
    }

    public static void OnChangeRemove(LuaBehaviour? behaviour, int compid, int comptype)
    {
        // Only the id is passed on, not a function, so a caller can't name one particular function
        // to remove.
        switch ((UIControlType)comptype)
        {
            case UIControlType.UI_Toggle: behaviour?.RemoveToggleChange(compid); break;
            case UIControlType.UI_Slider: behaviour?.RemoveSliderChange(compid); break;
            case UIControlType.UI_Dropdown: behaviour?.RemoveDropDownChange(compid); break;
        }
    }

    /// <summary>
    /// Sets a script function that is called, without arguments, for an event of the pointer. Drop, selection and cancel can have only one function each, the
    /// other events any number.
    /// </summary>
    public static void OnRegisterEvent(LuaBehaviour? behaviour, int compid, int eventType, ScriptFunction? luafunc)
    {
        // The object is found by the id alone, without the kind. An unknown id ends the call
        // before a listener is requested for any object.
        if (behaviour?.GetGameObjectById(compid) is not { } obj)
            return;
        var listener = EventTriggerListener.Get(obj);
        // Each registration captures its own script function. If that is null, a handler is still
        // attached, but it does nothing when the event comes.
        void Call() => luafunc?.Call().Run();
        switch ((UIEventType)eventType)
        {
            case UIEventType.ClickEvent: listener.onClick.Add(Call); break;
            case UIEventType.DoubleClickEvent: listener.onDoubleClick.Add(Call); break;
            case UIEventType.DownEvent: listener.onDown.Add(Call); break;
            case UIEventType.EnterEvent: listener.onEnter.Add(Call); break;
            case UIEventType.ExitEvent: listener.onExit.Add(Call); break;
            case UIEventType.UpEvent: listener.onUp.Add(Call); break;
            case UIEventType.LongPressEvent: listener.onLongPress.Add(Call); break;
            // The drag events hand over an argument, which is dropped here because the script
            // function is called without any.
            case UIEventType.BeginDragEvent: listener.onBeginDrag.Add(_ => Call()); break;
            case UIEventType.DragEvent: listener.onDrag.Add(_ => Call()); break;
            case UIEventType.EndDragEvent: listener.onEndDrag.Add(_ => Call()); break;
            // From here on the handler is assigned, not added. Registering functions A and then B
            // for a drop leaves just B, while the same two calls for a click run both.
            case UIEventType.DropEvent: listener.onDrop = _ => Call(); break;
            case UIEventType.SelectEvent: listener.onSelect = _ => Call(); break;
            case UIEventType.UpdateSelectEvent: listener.onUpdateSelect = _ => Call(); break;
            case UIEventType.DeselectEvent: listener.onDeselect = _ => Call(); break;
            case UIEventType.CancelEvent: listener.onCancel = _ => Call(); break;
        }
    }

    /// <summary>Registers an object as a part of the panel and returns its index, or −1 if there is no object.</summary>
    public static int AddPart(LuaBehaviour behaviour, SceneObject? obj)
    {
        if (obj == null)
            return -1;
        // An object that already has the component keeps it, so registering the same object again
        // doesn't put a second one on it.
        var part = obj.GetOrAddComponent<ControlLuaBehaviour>();
        int index = behaviour.AddControlLuaBehaviour(part);
        // The part learns its index only after the panel has accepted it. With −1 it stays
        // uninitialised, and the caller gets the −1 as the sign of failure.
        if (index != -1)
            part.Init(index);
        return index;
    }

    /// <summary>
    /// Turns an id and a kind back into the registered widget, or null if there is no panel or no
    /// match. GetPanelComponentObj and SetEnabled build on it, so a null here makes their callers
    /// do nothing.
    /// </summary>
    private static EngineObject? FindWidget(LuaBehaviour? behaviour, int compid, int gtype)
    {
        var kind = (UIControlType)gtype;
        // Three kinds don't use the general lookup. Line renderers give null, so SetActive and
        // SetEnabled have no effect on them. Parts are kept apart from the widgets. Rich texts are
        // stored among the texts, so the id is looked up there, and the cast gives null if it
        // belongs to a plain text.
        return kind switch
        {
            UIControlType.UI_LineRenderer => null,
            UIControlType.UI_ExControl => behaviour?.GetControlLuaBehaviourByID(compid),
            UIControlType.UI_RichText => behaviour?.GetTextById(compid) as YuloRichText,
            _ => behaviour?.GetWidget<EngineObject>(kind, compid),
        };
    }
}
