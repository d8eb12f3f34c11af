namespace Client.Combat;

/// <summary>The timing and height of a knock-up.</summary>
[Pending("combat")]
public sealed partial class StateCommand
{
    public bool m_JifeiState;
    public float mJiFeiUpTime;
    public float GetJiFeiHeight() => 0;
    public float GetJiFeiHeight(float curTime) => 0;
}
