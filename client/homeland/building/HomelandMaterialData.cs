using Engine.Rendering;

namespace Client.Homeland;

/// <summary>Stands in the homeland's scene and holds the materials of the grid overlay.</summary>
public sealed class HomelandMaterialData : Component
{
    public static HomelandMaterialData? Instance;

    [Authored] public Material? LineMat;
    [Authored] public Material? CanBuildMat;
    [Authored] public Material? CanNotBuildMat;

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }
}
