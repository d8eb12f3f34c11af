namespace Client.Combat;

/// <summary>The effects and sounds that one set has started.</summary>
[Pending("combat")]
public sealed partial class AnimationFxSetData
{
    public int[]? fxIDList;
    public long[]? audioIDList;
    public int skillId;
}
