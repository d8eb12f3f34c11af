/*
 * Switches a picture on when the clip is entered and off when it is left, and sets its colour from
 * Progress in each frame. The picture is looked up once, in OnCreated; if there is none, or it has
 * been destroyed, nothing happens.
 */
using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Shows a picture whose colour goes from one to another.</summary>
public sealed class ZkColorTransitionPlayableAsset(string name = "") : ZkGlobalPlayableAsset(name)
{
    [Authored] public SceneReference m_Target = new();
    /// <summary>
    /// The defaults fade a black picture away.
    /// </summary>
    [Authored] public Color m_From = Color.Black, m_To = Color.Clear;

    protected override ZkGlobalPlayable CreatePlayable() => new ZkColorTransitionPlayable(this);
}

public sealed class ZkColorTransitionPlayable(ZkColorTransitionPlayableAsset clipAsset) : ZkGlobalPlayable<ZkColorTransitionPlayableAsset>(clipAsset)
{
    private RawImage? m_Target;

    protected override void OnCreated() => m_Target = Bound<RawImage>(asset.m_Target.Resolve<EngineObject>(Node.Graph));

    protected override void Enter(object? playerData) => m_Target.OrNull()?.Owner.SetActive(true);

    protected override void PrepareFrame(in TimelineFrame frame) => m_Target.OrNull()?.Color = ColorTransition.Blend(asset.m_From, asset.m_To, Progress);

    protected override void Leave() => m_Target.OrNull()?.Owner.SetActive(false);
}
