/*
 * Hands the clip's settings to an ActorLookAtTarget component on the actor, which is added if need
 * be, and gives it the target. The playable itself turns nothing. Leave only takes the target
 * away; the component stays on the actor, and a later clip uses it again.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Turns the actor's head towards a target while it lasts.</summary>
public sealed class ActorLookAtTargetPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public string m_BoneName = "Bip001 Head";
    [Authored] public SceneReference m_Target = new();
    [Authored] public int m_MaxAngleL = 30, m_MaxAngleR = 30;
    [Authored] public float m_SmoothRotation = 100, m_CheckDistance = 5, m_MaxAngleUp = 30, m_MaxAngleDown = 30, m_TargetPosY;
    [Authored] public bool m_EnableAngleUpDown;

    protected override TimelineBehaviour CreatePlayable() => new ActorLookAtTargetPlayable(this);
}

public sealed class ActorLookAtTargetPlayable(ActorLookAtTargetPlayableAsset asset) : TriggeredPlayable
{
    private ActorLookAtTarget? m_LookAt;

    protected override void Enter(object? playerData)
    {
        // Without both an actor and a target, the component is neither added nor changed.
        if (ObjectOf(playerData) is not { } actor || ObjectOf(asset.m_Target.Resolve<EngineObject>(Node.Graph)) is not { } target)
            return;
        var look = m_LookAt = actor.GetOrAddComponent<ActorLookAtTarget>();
        look.Enabled = true;
        // An empty name makes the whole actor turn.
        look.m_Bone = asset.m_BoneName.Length == 0 ? actor.Transform : actor.Transform.FindDescendant(asset.m_BoneName);
        (look.m_MaxAngleL, look.m_MaxAngleR) = (asset.m_MaxAngleL, asset.m_MaxAngleR);
        (look.m_CheckDistance, look.m_SmoothRotation) = (asset.m_CheckDistance, asset.m_SmoothRotation);
        (look.m_EnableAngleUpDown, look.m_AngleLimitUp, look.m_AngleLimitDown) = (asset.m_EnableAngleUpDown, asset.m_MaxAngleUp, asset.m_MaxAngleDown);
        // A figure that shows the real player brings its own value if that is above 0; otherwise
        // the clip's m_TargetPosY counts.
        look.m_TargetPosY = target.GetComponent<CutscenePlayer>() is { ShowsRealPlayer: true, pivot_offset_min: > 0 } player
            ? player.pivot_offset_min
            : asset.m_TargetPosY;
        look.SetTarget(target.Transform);
        // OrNull makes a destroyed control count as none, so that it is looked up again; a living
        // one is kept and the search is saved.
        look.m_BrevanControl = look.m_BrevanControl.OrNull() ?? actor.GetComponentInChildren<BrevanControl>(includeInactive: true);
    }

    protected override void Leave() => m_LookAt.OrNull()?.SetTarget(null);
}
