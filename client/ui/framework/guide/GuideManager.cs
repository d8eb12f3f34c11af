using System.Collections;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The tutorial's hand: finds the element that a script names, lays the guide panel's mask around it, and tells the scripts when
/// the player has done with it what the step asks for.
/// </summary>
public sealed partial class GuideManager : ComponentSingleton<GuideManager>
{
    private const string CopyMark = "(Clone)";
    private const double SearchInterval = 0.1;

    /// <summary>The element has come to rest, so the ring may close in on it.</summary>
    public bool isStartPlay;

    /// <summary>The step's element, until the player has used it.</summary>
    private RectTransform? maskTans;

    /// <summary>The step's element, until the guide is closed.</summary>
    private SceneObject? canvasObj;
    private HighLightMask? mask;
    private Guide? cycGuide;

    /// <summary>The invisible copy of the element that takes the touches above the mask.</summary>
    private SceneObject? gs;
    private Routine? m_Search;

    /// <summary>Moves a point from an element's pivot to its middle. Only pivots at corners, edges and the middle are understood.</summary>
    public static Vector2 CountTargetCenter(RectTransform? target, Vector2 point)
        => target.IsAlive() && target.Pivot is { X: 0 or 0.5f or 1, Y: 0 or 0.5f or 1 } ? point + target.Rect.Center : point;

    /// <summary>Ends the former step, and starts a new one as soon as its element is there.</summary>
    /// <param name="key_name">The element's path, beginning with its panel.</param>
    /// <param name="is_Mask">True lets the player touch nothing else.</param>
    /// <param name="forceLayer">The sorting order of the guide, or 0 for its own.</param>
    public void ShowTarget(string key_name, bool is_Mask, bool checkIsClone, int touch_type, int clicknum, string? alter_guide_target, int forceLayer)
    {
        CancelTargetObj();
        if (checkIsClone && key_name.IndexOf('/') is >= 0 and var slash)
            key_name = key_name.Insert(slash, CopyMark);
        click_num = clicknum;
        click_num_ex = 0;
        m_Search = StartRoutine(FindUIKey(key_name, is_Mask, touch_type, alter_guide_target ?? "", forceLayer));
    }

    /// <summary>Closes the step without reporting it.</summary>
    public void CancelTargetObj()
    {
        StopRoutine(m_Search);
        Unhook(canvasObj.OrNull(), touch_click);
        if (touch_click == Drag)
            Unhook(FindObj(m_AlterTarget), Drag);
        canvasObj = null;
        LetGo();
    }

    /// <summary>The copy takes touches where its element is, and only while that is shown.</summary>
    public override void OnUpdate(float deltaTime)
    {
        if (!gs.IsAlive())
            return;
        var element = canvasObj.OrNull() is { IsActive: true } shown ? shown : null;
        gs.GetComponent<CanvasGroup>()?.BlocksRaycasts = element != null;
        if (element == null)
            return;
        gs.Transform.Position = element.Transform.Position;
        if (gs.Transform is RectTransform copy && element.Transform is RectTransform rect)
            copy.SizeDelta = rect.Rect.Size;
    }

    /// <summary>Panels are found with and without the mark of a copy after their name.</summary>
    public SceneObject? FindObj(string? name)
    {
        if (string.IsNullOrEmpty(name) || PanelCoreManager.GetInstance().GetUICanvas(GetPanelLayer(name)) is not { } canvas)
            return null;
        string[] steps = name.Split('/', 2);
        var panel = canvas.Find(steps[0]) ?? canvas.Find(steps[0].Replace(CopyMark, ""));
        return (steps is [_, var below] ? panel?.Find(below) : panel)?.Owner;
    }

    public int GetPanelLayer(string? name)
        => string.IsNullOrEmpty(name) ? 0 : PanelCoreManager.GetInstance().GetPanelInfo(name.Split('/')[0].Replace(CopyMark, "")).cfgUIPanelInfo?.layer ?? 0;

    public bool CheckGuidePath(string? name) => FindObj(name) != null;

    /// <summary>The element's middle in the mask's units: x, y and 0.</summary>
    public float[]? GetGuideTargetPosition()
    {
        if (!mask.IsAlive() || !maskTans.IsAlive() || !YuloCamera.uiCamera.IsAlive())
            return null;
        mask.UpdateView();
        var middle = mask.MiddleOf(maskTans);
        return [middle.X, middle.Y, 0];
    }

    public float[]? GetGuideTargetSize() => maskTans.IsAlive() ? [maskTans.Rect.Width, maskTans.Rect.Height] : null;

    public void PlayBgCyc() => cycGuide.OrNull()?.PlayCyc();

    /// <summary>0 without such an element, 1 when it lies in the view, 2 outside.</summary>
    public int CountGuideTargetIsInView(string? key_name) => FindObj(key_name) is not { } element ? 0 : HighLightMask.IsInView(element.Transform) ? 1 : 2;

    /// <summary>Whether the element is there and has finished coming in. Scripts ask until it has.</summary>
    public bool CheckAniState(string? name)
    {
        if (FindObj(name) is not { } element)
            return false;
        if (element.GetComponent<GuideAniNode>() is not { } node || node.GetAniStatus() > 0)
            return true;
        node.StartCheck();
        return false;
    }

    private IEnumerator FindUIKey(string key_name, bool is_Mask, int touch_type, string alter_guide_target, int forceLayer)
    {
        do
        {
            SceneObject? element;
            while ((element = FindObj(key_name)) == null || PanelCoreManager.GetInstance().IsComing(PanelConst.Panel_Guide))
                yield return new WaitForSeconds(SearchInterval);
            PointAt(element, is_Mask, touch_type, alter_guide_target, forceLayer);
            while (maskTans.IsAlive())
                yield return null;
        }
        // The element was destroyed before the player used it, with its panel or with an item of a list. It is searched again, for it may come back.
        while (maskTans != null);
    }

    private void PointAt(SceneObject element, bool is_Mask, int touch_type, string alter_guide_target, int forceLayer)
    {
        canvasObj = element;
        maskTans = null;
        isStartPlay = false;
        m_AlterTarget = alter_guide_target;
        if (FindObj(PanelConst.Panel_Guide)?.GetComponent<UIGuidePanel>() is not { } panel)
            return;
        panel.SetSortingOrder(forceLayer);
        (mask, var other) = is_Mask ? (panel.m_ForceMask, panel.m_NoForceMask) : (panel.m_NoForceMask, panel.m_ForceMask);

        // The other mask may still lie over the element of an earlier step.
        other?.targetRectTransform = null;
        if (mask == null)
            return;

        maskTans = element.Transform as RectTransform;
        mask.targetRectTransform = maskTans;
        mask.isMove = false;
        if (is_Mask)
        {
            CopyAboveMask(element, mask.Transform.Parent);
            cycGuide = panel.m_Guide;
            cycGuide?.target = maskTans;
        }
        Hook(element, touch_type);
    }

    private void CopyAboveMask(SceneObject element, Transform? parent)
    {
        gs.OrNull()?.Destroy();

        // It is only to be touched. Whatever else woke in it would act beside the element: press twice, or take its place in a group of tabs.
        var asleep = new SceneObject("asleep");
        asleep.SetActive(false);
        gs = element.Copy(asleep.Transform);
        foreach (var part in gs.GetComponentsInChildren<Component>(includeInactive: true))
            if (part is not (Engine.Transform or Graphic or Canvas or GraphicRaycaster or CanvasGroup or RectMask or StencilMask))
                part.DestroyNow();
        gs.Name = "guide_clone";
        gs.Transform.SetParent(parent, keepWorldPlace: false);
        asleep.Destroy();

        // An element that stretches with its parent would otherwise take the touches of the whole screen.
        if (gs.Transform is RectTransform copy && maskTans != null)
            copy.Place(new Vector2(0.5f), maskTans.Pivot, Vector2.Zero, maskTans.Rect.Size);
        gs.Transform.Position = element.Transform.Position;
        gs.Transform.LocalScale = Vector3.One;
        gs.GetOrAddComponent<EventForward>().Target = element;
        gs.GetOrAddComponent<CanvasGroup>().Alpha = 0;
    }
}
