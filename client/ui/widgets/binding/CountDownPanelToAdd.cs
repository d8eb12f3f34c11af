using System.Numerics;

namespace Client.UI;

/// <summary>Loads the count-down panel into its object and ties it to its script.</summary>
public sealed class CountDownPanelToAdd : Component
{
    protected override void OnStarted() => UIResManager.GetInstance().LoadUIPanel("UICountDownPanel", OnLoaded, isPanel: false);

    private void OnLoaded(string name, SceneObject? panel)
    {
        if (!panel.IsAlive())
            return;
        if (!this.IsAlive())
        {
            panel.Destroy();
            return;
        }
        panel.Transform.SetParent(Transform, keepWorldPlace: false);
        (panel.Transform.LocalScale, panel.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
        panel.SetActive(true);
        panel.AddComponent<LuaBehaviour>();
    }
}
