namespace Engine.Animation;

/// <summary>A component that <see cref="Replay"/> sets back.</summary>
internal interface IReplayed
{
    void ReplayFromStart();
}
