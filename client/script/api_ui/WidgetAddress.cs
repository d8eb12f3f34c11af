using Engine.Animation;
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>
/// How scripts name a widget: by its panel, or a part of a panel, and by its own id. There is one property for each kind of widget; it is null when
/// the panel, the part or the widget doesn't exist.
/// </summary>
[ScriptParts]
public readonly partial struct WidgetAddress
{
    private readonly PanelAddress m_Panel;

    public WidgetAddress(int pid, int compid) => (m_Panel, Id) = (new PanelAddress(pid), compid);

    public WidgetAddress(int pid, int subpid, int compid) => (m_Panel, Id) = (new PanelAddress(pid, subpid), compid);

    public LuaBehaviour? Panel => m_Panel.Behaviour;

    /// <summary>The number of the panel or part.</summary>
    public int PanelIndex => m_Panel.Index;

    public int Id { get; }

    public SceneObject? Object => Panel?.GetGameObjectById(Id);

    public RectTransform? Rect => Panel?.GetRectTransformById(Id);

    public Label? Text => Panel?.GetTextById(Id);

    public Button? Button => Panel?.GetButtonById(Id);

    public InputField? Input => Panel?.GetInputFieldById(Id);

    public ButtonScaleForClick? ButtonScale => Panel?.GetYuloButtonScale(Id);

    public TweenAnimation? Tween => Panel?.GetDOTweenAnimationById(Id);

    public TweenPath? TweenPath => Panel?.GetDOTweenPathById(Id);
}
