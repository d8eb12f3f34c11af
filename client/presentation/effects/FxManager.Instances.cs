namespace Client.Presentation;

public sealed partial class FxManager
{
    public FxInstance? GetFxInstance(string fxName, EFxType fxType, int layer = 0) => null;

    public void AddCache(FxInstance? fxInstance, bool cache = true) { }

    /// <summary>The effect is kept for later and must not be unloaded.</summary>
    public bool IsPreload(string key) => false;
}
