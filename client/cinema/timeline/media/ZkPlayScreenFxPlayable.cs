/*
 * Passes the effect's name to a static handler, with true when the clip is entered and false when
 * it is left. A clip without a name sends nothing.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Has the scripts play an effect over the whole screen while it lasts, pauses included.</summary>
public sealed class ZkPlayScreenFxPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public string m_FxName = "";

    protected override ZkGlobalPlayable CreatePlayable() => new ZkPlayScreenFxPlayable(m_FxName);
}

public sealed class ZkPlayScreenFxPlayable(string fxName) : ZkGlobalPlayable
{
    public static Action<string, bool>? s_OnPlayScreenFxHandler;

    protected override void Enter(object? playerData)
    {
        if (fxName.Length > 0)
            s_OnPlayScreenFxHandler?.Invoke(fxName, true);
    }

    protected override void Leave()
    {
        // The end is sent only while the director is playing; a clip that is left in another state
        // sends no false.
        if (fxName.Length > 0 && m_PlayableDirector.State == PlayState.Playing)
            s_OnPlayScreenFxHandler?.Invoke(fxName, false);
    }
}
