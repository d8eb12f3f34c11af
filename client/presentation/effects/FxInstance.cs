namespace Client.Presentation;

/// <summary>One playing effect.</summary>
[Pending("presentation/effects")]
public partial class FxInstance : Component
{
    public static bool s_enable_fx_visable;

    public Transform rootTrans => Transform;

    /// <summary>There once the effect has been loaded.</summary>
    public FxSetting? mFxSetting => null;

    public void Play() { }

    public void AddLoadedCallback(Action<FxInstance> callback) { }
}
