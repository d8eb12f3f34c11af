namespace Client.Combat;

/// <summary>Plays a clip on the camera's root or on the camera itself. Without a duration the clip is left to run.</summary>
public sealed class SpecialCameraAnimation : BaseSpecialEffect
{
    public float delay, duration;
    public string ani_name = "";
    public int play_node;

    private bool isRoot => play_node == 0;

    public override bool PlaySpecialEffect() => Start(delay, duration, () => CameraControl.instance?.PlayAnimationClip(ani_name, isRoot),
        duration == 0 ? null : () => CameraControl.instance?.StopAnimationClip(isRoot));

    protected override bool Parse(SpecialFields fields)
        => fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref ani_name) && fields.Read(ref play_node);
}
