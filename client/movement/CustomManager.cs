namespace Client.Movement;

/// <summary>The sources of the player's input.</summary>
[Pending("movement")]
public sealed partial class CustomManager : BaseSingle<CustomManager>
{
    /// <summary>The touch source, once there is one.</summary>
    public JoystickInput? CustomJoystickInput => null;

    public override void OnInit() => isInited = true;
}
