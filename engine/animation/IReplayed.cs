namespace Engine.Animation;

/// <summary>A component that <see cref="Replay"/> can reset to its start.</summary>
internal interface IReplayed
{
    void ReplayFromStart();
}
