namespace Engine;

/// <summary>The phases of a frame, in this order.</summary>
public enum FramePhase
{
    Input,
    MainThreadQueue,

    /// <summary>Runs once for each fixed step, followed by <see cref="FixedPhysics"/>.</summary>
    FixedUpdate,
    FixedPhysics,
    TweensAndTimers,
    Update,
    Routines,

    /// <summary>Animation clips and timelines move objects.</summary>
    Animation,
    LateUpdate,
    CanvasRebuild,
    Draw,
    EndOfFrame,
    Destroy,
}
