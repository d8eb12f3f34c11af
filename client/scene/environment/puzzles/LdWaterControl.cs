using Engine.Physics;

namespace Client.Scene;

/// <summary>A fire basket of the puzzle with the water level. An object named "fire" lights it, one named "water" extinguishes it.</summary>
public sealed class LdWaterControl : Component
{
    /// <summary>Whether the water is one level higher while this fire burns. If false, it is one level lower.</summary>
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
