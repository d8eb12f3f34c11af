/*
 * Changes the look of the bound actor: its dress, its blob shadow or its expression. The dress
 * clip acts only on entry, the shadow clip puts back what it found, and the expression clip ends
 * with expression 0.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Puts the local player's figure into another dress, for the rest of the cutscene.</summary>
public sealed class ActorChangeFashionPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public int m_DressID;

    protected override TimelineBehaviour CreatePlayable() => new ActorChangeFashionPlayable(m_DressID);
}

public sealed class ActorChangeFashionPlayable(int dressID) : TriggeredPlayable
{
    /// <summary>
    /// Needs a CutscenePlayer on the bound object; without one nothing happens.
    /// </summary>
    protected override void Enter(object? playerData) => Bound<CutscenePlayer>(playerData)?.ChangeFashion(dressID);
}

/// <summary>Switches the actor's blob shadow while it lasts.</summary>
public sealed class ActorShadowPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public bool m_EnableShadow;

    protected override TimelineBehaviour CreatePlayable() => new ActorShadowPlayable(m_EnableShadow);
}

public sealed class ActorShadowPlayable(bool enableShadow) : ActorPlayable
{
    /// <summary>
    /// The setting before the clip. Apply reads both right-hand values before it assigns: with the
    /// shadow on and enableShadow false, entry stores true and writes false, and leaving writes the
    /// stored true back.
    /// </summary>
    private bool m_HadShadow = true;

    protected override void Apply(CutsceneActor actor, bool active)
        => (m_HadShadow, actor.m_EnableShadow) = (actor.m_EnableShadow, active ? enableShadow : m_HadShadow);
}

/// <summary>Gives the actor's face an expression while it lasts.</summary>
public sealed class ZkFaceExpressionPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public int m_ExpressionID;

    protected override TimelineBehaviour CreatePlayable() => new ZkFaceExpressionPlayable(m_ExpressionID);
}

public sealed class ZkFaceExpressionPlayable(int expressionID) : ActorPlayable
{
    /// <summary>
    /// Leaving sends 0, whichever expression the face had before the clip.
    /// </summary>
    protected override void Apply(CutsceneActor actor, bool active) => actor.FaceExpression(active ? expressionID : 0);
}
