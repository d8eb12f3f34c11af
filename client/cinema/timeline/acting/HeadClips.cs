/*
 * Tells a static handler to show a bubble or an emoji over an actor when the clip is entered, and
 * to hide it when the clip is left. The base class finds the actor and calls Apply with true, then
 * with false; Apply passes that flag on with the clip's settings. The drawing is up to the
 * handler.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Shows a speech bubble over the actor while it lasts.</summary>
public sealed class BubblePlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public int m_BubbleID;
    [Authored] public Vector3 m_Offset = new(0, 0.5f, 0);
    [Authored] public float m_FactorRate;

    protected override TimelineBehaviour CreatePlayable() => new BubblePlayable(this);
}

public sealed class BubblePlayable(BubblePlayableAsset asset) : ActorPlayable
{
    /// <summary>
    /// Shared by all bubble clips; the last argument is true to show and false to hide.
    /// </summary>
    public static Action<CutsceneActor?, int, Vector3, float, bool>? s_OnPlayBubbleActionHandler;

    protected override void Apply(CutsceneActor actor, bool active)
    {
        // An id below 1 means no bubble, and neither call is sent.
        if (asset.m_BubbleID >= 1)
            s_OnPlayBubbleActionHandler?.Invoke(actor, asset.m_BubbleID, asset.m_Offset, asset.m_FactorRate, active);
    }
}

/// <summary>Shows an emoji over the actor while it lasts.</summary>
public sealed class EmojiPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public string m_EmojiName = "";
    [Authored] public Vector3 m_Offset;
    [Authored] public float m_FactorRate;

    protected override TimelineBehaviour CreatePlayable() => new EmojiPlayable(this);
}

public sealed class EmojiPlayable(EmojiPlayableAsset asset) : ActorPlayable
{
    public static Action<CutsceneActor?, string, Vector3, float, bool>? s_OnPlayEmojiActionHandler;

    protected override void Apply(CutsceneActor actor, bool active)
    {
        // The same test guards both calls, so a clip without a name sends neither.
        if (asset.m_EmojiName.Length > 0)
            s_OnPlayEmojiActionHandler?.Invoke(actor, asset.m_EmojiName, asset.m_Offset, asset.m_FactorRate, active);
    }
}
