using System.Numerics;

namespace Client.UI;

/// <summary>Loads the count-down panel as a child and connects it to its script.</summary>
public sealed class CountDownPanelToAdd : Component
{
    private bool m_HasFailed;

    protected override void OnStarted() => Load();

    protected override void OnEnabled()
    {
        if (m_HasFailed)
            Load();
    }

    private void Load() => UIResManager.GetInstance().LoadUIPanel("UICountDownPanel", OnLoaded, isPanel: false);

    private void OnLoaded(string name, SceneObject? panel)
    {
        m_HasFailed = !panel.IsAlive();
        if (!panel.IsAlive())
            return;
        if (!this.IsAlive())
        {
            panel.Destroy();
            return;
        }

        // If this object was copied from one whose panel was already loaded, the copy contains that panel. It is replaced.
        Transform.Find(name)?.Owner.Destroy();
        panel.Transform.SetParent(Transform, keepWorldPlace: false);
        (panel.Transform.LocalScale, panel.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
        panel.SetActive(true);
        panel.AddComponent<LuaBehaviour>();
    }
}
