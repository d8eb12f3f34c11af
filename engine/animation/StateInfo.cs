namespace Engine.Animation;

/// <summary>How far an animator has played a state.</summary>
/// <param name="Time">In lengths of the clip; goes on past 1, also when the clip does not loop.</param>
/// <param name="Length">Seconds at the state's own speed; 0 without a clip.</param>
public readonly record struct StateInfo(string Name, int Hash, double Time, float Length, bool Loops)
{
    public float NormalizedTime => (float)Time;

    public bool IsName(string name) => Hash != 0 && Hash == Animator.HashOf(name);
}
