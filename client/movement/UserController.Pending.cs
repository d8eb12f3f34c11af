/*
 * The raycast switch is shared by all controllers and starts on.
 */
namespace Client.Movement;

public sealed partial class UserController
{
    [Pending("movement")] public bool m_ForceMoveForwardSticking;

    [Pending("movement")] public static bool enableRaycast = true;
}
