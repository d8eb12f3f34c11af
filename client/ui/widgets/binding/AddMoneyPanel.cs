using Engine.Scripting;
using Engine.UI;

namespace Client.UI;

/// <summary>Loads the money bar as a child, sorted above the panel's canvas, and calls the script when it is loaded.</summary>
public sealed class AddMoneyPanel : Component
{
    private const string BarName = "MoneyBarItem";

    [Authored] public int m_Depth;
    [Authored] public string mResName = BarName;

    private ScriptFunction? mFunc;
    private SceneObject? mGo;
    private int m_OwnOrder;
    private bool m_HasFailed;

    public void RegisterFunc(ScriptFunction? func)
    {
        mFunc = func;
        if (mGo.IsAlive())
            mFunc?.Call().Run();
    }

    protected override void OnStarted() => Load();

    protected override void OnEnabled()
    {
        if (m_HasFailed)
            Load();
    }

    protected override void OnParentChanged() => Sort();

    private void Load() => UIResManager.GetInstance().LoadUIPanel(mResName, OnLoaded, isPanel: false);

    private void OnLoaded(string name, SceneObject? bar)
    {
        m_HasFailed = !bar.IsAlive();
        if (!bar.IsAlive())
            return;
        if (!this.IsAlive())
        {
            bar.Destroy();
            return;
        }

        // If this object was copied from one whose bar was already loaded, the copy contains that bar. It is replaced.
        Transform.Find(BarName)?.Owner.Destroy();
        (mGo, m_OwnOrder) = (bar, bar.GetComponent<Canvas>()?.SortingOrder ?? 0);
        bar.Transform.SetParent(Transform, keepWorldPlace: false);
        bar.Transform.ResetLocal();
        bar.Name = BarName;
        bar.SetActive(true);
        Sort();
        mFunc?.Call().Run();
    }

    private void Sort()
    {
        if (Owner.GetComponentInParent<Canvas>() is { } host)
            mGo.OrNull()?.GetComponent<Canvas>()?.SortingOrder = m_OwnOrder + host.SortingOrder + m_Depth;
    }
}
