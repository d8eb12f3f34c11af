/*
 * Starts an animation by name on a CutsceneActor when a clip is entered, with a mouth animation
 * beside it if wanted. The actor comes from the clip's own reference, or else from the track's
 * binding. On leaving, only the mouth is reset; the body's animation is not touched.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Plays clips by name on the <see cref="CutsceneActor"/> that it is bound to.</summary>
public sealed class ZkAnimationTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is ZkAnimationPlayableAsset;

    /// <summary>
    /// A track nested in another animation track uses the binding of its parent.
    /// </summary>
    public CutsceneActor? GetBinding(TimelineDirector? director) => TriggeredPlayable.Bound<CutsceneActor>(director?.GetBinding(Parent as ZkAnimationTrack ?? this));
}

public sealed class ZkAnimationPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    /// <summary>Another actor than the track's.</summary>
    [Authored] public SceneReference m_CutsceneActor = new();
    [Authored] public int m_Layer;
    [Authored] public string m_AnimName = "stand", m_MouthAnimName = "say";
    [Authored] public double m_Duration = 1;
    [Authored] public float m_CrossFadeTime = 300, m_Speed = 1;
    [Authored] public bool m_Restart = true, m_PlayMouthAnim;

    /// <summary>
    /// Setting this also renames the asset, which writing m_AnimName does not.
    /// </summary>
    public string animName
    {
        get => m_AnimName;
        set => (m_AnimName, Name) = (value, "ZkAnimationPlayableAsset of " + value);
    }

    /// <summary>
    /// A duration of 0 or less falls back to the default.
    /// </summary>
    public override double Duration => m_Duration > 0 ? m_Duration : DefaultDuration;

    public override ClipCapabilities Capabilities => ClipCapabilities.Blending | ClipCapabilities.SpeedMultiplier | ClipCapabilities.Extrapolation;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(new ZkAnimationPlayable(this));
}

public sealed class ZkAnimationPlayable(ZkAnimationPlayableAsset asset) : TriggeredPlayable
{
    private CutsceneActor? m_CutsceneActor;

    protected override void Enter(object? playerData)
    {
        // A reference that resolves wins over the track even if its object has no CutsceneActor;
        // then nothing is played.
        m_CutsceneActor = Bound<CutsceneActor>(asset.m_CutsceneActor.Resolve<EngineObject>(Node.Graph) ?? playerData);
        m_CutsceneActor?.PlayAnimation(asset.m_AnimName, asset.m_CrossFadeTime, asset.m_Speed, asset.m_Restart, asset.m_Layer);
        // An empty clip is what Leave sends to reset the mouth, so an empty name is not sent here.
        if (asset.m_MouthAnimName.Length > 0)
            MoveMouth(asset.m_MouthAnimName);
    }

    protected override void Leave() => MoveMouth("");

    private void MoveMouth(string clip)
    {
        // OrNull covers an actor that was destroyed during the clip.
        if (asset.m_PlayMouthAnim)
            m_CutsceneActor.OrNull()?.PlayExtraLayerAnimation(EExtraLayerType.EExtraLayer_Mouth, clip, replay: false, crossFadeTime: 0);
    }
}
