namespace Client.Presentation;

/// <summary>
/// The parameters of <see cref="CameraSmoothFollow"/>, from the built-in resource "dataHolder". In the fixed mode, the camera stores its view here.
/// </summary>
public sealed class DataHolder() : Asset("")
{
    [Authored] public float m_Speed = 7;
    [Authored] public float m_Scroll_MouseSpeed = 4;
    [Authored] public float m_Scroll_MouseYMax = 75;
    [Authored] public float m_Scroll_MouseYMin = -75;
    [Authored] public float m_Scroll_BottomSpeed = 1;
    [Authored] public float m_Scroll_BottomDistance = 1;
    [Authored] public float m_Scale_DistanceMin = 1.1f;
    [Authored] public float m_Scale_MouseScrollSpeed = 1;
    [Authored] public float m_Scale_DistanceMax = 15;
    [Authored] public float m_Desired_distance = 10;
    [Authored] public float m_Desired_angle_x = 10;
    [Authored] public float m_Desired_angle_y = 10;
    [Authored] public float m_RecoverGroundDistanceSpeed = 10;
    [Authored] public string m_Viewport = "Free";
}
