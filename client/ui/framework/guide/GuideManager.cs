using System.Collections;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Runs the steps of the guide: finds the element that a script names, puts the guide panel's mask around it, and tells the scripts when the player
/// has touched it as the step asks.
/// </summary>
public sealed partial class GuideManager : ComponentSingleton<GuideManager>
{
    private const string CopyMark = "(Clone)";
    private const double SearchInterval = 0.1;

    /// <summary>True when the element has stopped moving, so that the ring may shrink to it.</summary>
    public bool isStartPlay;

    /// <summary>The element of this step, until the player has used it.</summary>
    private RectTransform? maskTans;

    /// <summary>The element of this step, until the step is ended.</summary>
    private SceneObject? canvasObj;
    private HighLightMask? mask;
    private Guide? cycGuide;

    /// <summary>The invisible copy of the element that takes the touches above the mask.</summary>
    private SceneObject? gs;
    private Routine? m_Search;

    /// <summary>
    /// Moves a point from an element's pivot to its middle. The pivot must be at a corner, at the middle of an edge or in the middle.
    /// </summary>
    public static Vector2 CountTargetCenter(RectTransform? target, Vector2 point)
        => target.IsAlive() && target.Pivot is { X: 0 or 0.5f or 1, Y: 0 or 0.5f or 1 } ? point + target.Rect.Center : point;

    /// <summary>Ends the last step, and starts a new one when its element exists.</summary>
    /// <param name="key_name">The element's path, beginning with its panel.</param>
    /// <param name="is_Mask">When true, the player can touch nothing else.</param>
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

    /// <summary>Ends the step without reporting it.</summary>
    public void CancelTargetObj()
    {
        StopRoutine(m_Search);
        Unhook(canvasObj.OrNull(), touch_click);
        if (touch_click == Drag)
            Unhook(FindObj(m_AlterTarget), Drag);
        canvasObj = null;
        LetGo();
    }

    /// <summary>Keeps the copy at the place of its element. It only takes touches while the element is shown.</summary>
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

    /// <summary>Finds an element. A panel's name may or may not end with the mark of a copy.</summary>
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

    /// <summary>0 if there is no such element, 1 if it is in the view, 2 if it is outside.</summary>
    public int CountGuideTargetIsInView(string? key_name) => FindObj(key_name) is not { } element ? 0 : HighLightMask.IsInView(element.Transform) ? 1 : 2;

    /// <summary>Whether the element exists and its opening animation has ended. Scripts call this repeatedly.</summary>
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
        // If the element was destroyed before the player used it, it is searched again, because its panel or list may create it again.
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

        // The other mask may still cover the element of an earlier step.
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

        // Only the graphics are kept in the copy. Other components would react together with the originals: a button would be pressed twice,
        // and a tab would replace the original in its group.
        var asleep = new SceneObject("asleep");
        asleep.SetActive(false);
        gs = element.Copy(asleep.Transform);
        foreach (var part in gs.GetComponentsInChildren<Component>(includeInactive: true))
            if (part is not (Engine.Transform or Graphic or Canvas or GraphicRaycaster or CanvasGroup or RectMask or StencilMask))
                part.DestroyNow();
        gs.Name = "guide_clone";
        gs.Transform.SetParent(parent, keepWorldPlace: false);
        asleep.Destroy();

        // With the authored anchors, an element that stretches with its parent would cover the whole screen.
        if (gs.Transform is RectTransform copy && maskTans != null)
            copy.Place(new Vector2(0.5f), maskTans.Pivot, Vector2.Zero, maskTans.Rect.Size);
        gs.Transform.Position = element.Transform.Position;
        gs.Transform.LocalScale = Vector3.One;
        gs.GetOrAddComponent<EventForward>().Target = element;
        gs.GetOrAddComponent<CanvasGroup>().Alpha = 0;
    }
}
