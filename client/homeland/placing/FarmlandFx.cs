using System.Numerics;

namespace Client.Homeland;

/// <summary>The mark on one cell of a future field. Owned by the placement preview.</summary>
public sealed class FarmlandFx
{
    private FxInstance? mFxInstance;

    public void PlayFx(string fxName, float x, float y, float z) => HomelandFx.Keep(ref mFxInstance, fxName, new Vector3(x, y, z));

    public void ClearFx() => HomelandFx.Release(ref mFxInstance);
}
