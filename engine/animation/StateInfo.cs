namespace Engine.Animation;

/// <summary>How far an animator has played a state.</summary>
/// <param name="Time">The current time as a multiple of the length. It can be greater than 1, even when the clip doesn't loop.</param>
/// <param name="Length">The length in seconds at the state's own speed; 0 when there is no clip.</param>
public readonly record struct StateInfo(string Name, int Hash, double Time, float Length, bool Loops)
{
    public float NormalizedTime => (float)Time;

    public bool IsName(string name) => Hash != 0 && Hash == Animator.HashOf(name);
}
