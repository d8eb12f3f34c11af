namespace Client.Combat;

/// <summary>The effects and sounds that one play of a set has started, kept by whoever wants to stop them.</summary>
public sealed class AnimationFxSetData
{
    public List<int>? fxIDList;
    public List<long>? audioIDList;
    public int skillId;
}
