namespace Engine;

/// <summary>The parts of a frame, in their order.</summary>
public enum FramePhase
{
    Input,
    MainThreadQueue,

    /// <summary>Once for each fixed step: components, then bodies and triggers.</summary>
    FixedUpdate,
    FixedPhysics,
    TweensAndTimers,
    Update,
    Routines,

    /// <summary>Clips and timelines pose everything.</summary>
    Animation,
    LateUpdate,
    CanvasRebuild,
    Draw,
    EndOfFrame,
    Destroy,
}
