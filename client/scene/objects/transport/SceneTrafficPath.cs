using Engine.Animation;

namespace Client.Scene;

/// <summary>Marks the path of a traffic route in a scene.</summary>
public sealed class SceneTrafficPath : Component
{
    [Authored] public SmoothPath? m_TrafficPath;

    protected override void OnCreated() => m_TrafficPath ??= GetComponent<SmoothPath>();
}
