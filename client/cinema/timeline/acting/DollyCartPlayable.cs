/*
 * Places the actor on a path in each frame from the time alone, so that a jump in the timeline
 * needs no frames in between. The path is looked up once, in OnCreated. ProcessFrame replaces the
 * enter-once logic of the base class, so Enter and Leave do not run here.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Moves the actor along a path: once over the clip's length, or round and round.</summary>
public sealed class DollyCartPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public SceneReference m_Path = new();
    [Authored] public bool m_Loop;

    /// <summary>Rounds a second, when it loops.</summary>
    [Authored] public float m_Speed = 0.1f;

    protected override TimelineBehaviour CreatePlayable() => new DollyCartPlayable(this);
}

public sealed class DollyCartPlayable(DollyCartPlayableAsset asset) : TriggeredPlayable
{
    private SmoothPath? m_Path;

    protected override void OnCreated() => m_Path = Bound<SmoothPath>(asset.m_Path.Resolve<EngineObject>(Node.Graph));

    protected override void ProcessFrame(in TimelineFrame frame, object? playerData)
    {
        if (!m_Path.IsAlive() || ObjectOf(playerData) is not { } cart)
            return;
        // With a loop at speed 0.1, 25 seconds make 2.5 rounds; without one, Progress goes from 0
        // to 1 whatever the speed.
        float position = m_Path.Normalize(asset.m_Loop ? (float)Node.Time * asset.m_Speed : Progress, PathUnit.Normalized);
        cart.Transform.SetWorldPlace(m_Path.PositionAt(position, PathUnit.Normalized), m_Path.RotationAt(position, PathUnit.Normalized));
    }
}
