using Engine.Physics;

namespace Client.Scene;

/// <summary>A brazier of the water-level puzzle. What is named "fire" lights it, what is named "water" puts it out.</summary>
public sealed class LdWaterControl : Component
{
    /// <summary>While it burns the water stands one level higher; otherwise one lower.</summary>
    [Authored] public bool IsUp = true;
    [Authored] public bool IsOpen;
    [Authored] public SceneObject? fire;
    [Authored] public SceneObject? water;

    [Callable]
    public void SetOpen(bool open)
    {
        IsOpen = open;
        fire.OrNull()?.SetActive(open);
        water.OrNull()?.CallMethod(nameof(WaterLevelControl.CountHeight));
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Name is "fire" or "water")
            SetOpen(open: other.Name == "fire");
    }
}
