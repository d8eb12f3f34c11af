using System.Numerics;

namespace Client.Scene;

/// <summary>The blob shadow of something that is no entity. Drawn in each frame in which its owner updates it.</summary>
[Pending("scene/environment")]
public sealed partial class SimpleShadow
{
    public void Init(Transform transform, float factor, bool checkGroundHeight) { }

    public void OnUpdate(Quaternion rotation) { }

    public void Dispose() { }
}
