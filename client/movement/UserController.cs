namespace Client.Movement;

/// <summary>Steers the local player, and owns the camera's pivot.</summary>
[Pending("movement")]
public sealed partial class UserController
{
    public void SetPivotPosY(float height) { }
}
