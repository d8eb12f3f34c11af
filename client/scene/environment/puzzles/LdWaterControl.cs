using Engine.Physics;

namespace Client.Scene;

/// <summary>A brazier of the water-level puzzle. An object named "fire" lights it, one named "water" puts it out.</summary>
public sealed class LdWaterControl : Component
{
    /// <summary>While the brazier burns, the water stands one level higher, or, if this is false, one level lower.</summary>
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
