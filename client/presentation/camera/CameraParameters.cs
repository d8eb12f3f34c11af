namespace Client.Presentation;

/// <summary>The parameters of the main camera and its named states. Angles are in degrees, speeds per second.</summary>
public sealed class CameraParameters() : Asset("")
{
    // Turning and zooming by the player. The names of the two sensitivities refer to the direction of the drag: x changes the yaw, y the pitch.
    [Authored] public float sensitivity_angle_x = 2;
    [Authored] public float sensitivity_angle_y = 2.6f;
    [Authored] public float sensitivity_distance = 0.05f;
    [Authored] public int limit_x_min = -90;
    [Authored] public int limit_x_max = 80;

    // Tweens between states.
    [Authored] public int ease_smooth = Ease.InOutQuad;
    [Authored] public float angle_speed = 90;
    [Authored] public float distance_speed = 4;
    [Authored] public float field_speed = 50;
    [Authored] public float smooth_time_max = 1;

    // The speed of the automatic follow. The curve's input is the remaining angle divided by the angle ratio; its result is multiplied by the speed ratio.
    [Authored] public Curve ease_curve = Curve.EaseInOut();
    [Authored] public float ease_curve_x_angle_ratio = 90;
    [Authored] public float ease_curve_x_speed_ratio = 90;
    [Authored] public float ease_curve_y_angle_ratio = 90;
    [Authored] public float ease_curve_y_speed_ratio = 90;
    [Authored] public float camera_follow_speed_trans_time = 0.1f;

    // The angles to which the automatic follow turns.
    [Authored] public Curve slope_ease_curve = Curve.EaseInOut();
    [Authored] public float slope_ease_curve_angle_ratio = 90;
    [Authored] public float slope_ease_curve_offset_ratio = 10;
    [Authored] public float camera_follow_fly_angle_offset = 10;
    [Authored] public float camera_follow_angle_x_max_offset = 1;
    [Authored] public float camera_follow_angle_x_min_offset = -1;
    [Authored] public float camera_follow_angle_y_max = 45;
    [Authored] public float camera_follow_angle_y_min = 15;

    // Turns to the direction of an area, and turns on a carousel.
    [Authored] public float camera_follow_speed = 45;
    [Authored] public float camera_follow_angle = 45;
    [Authored] public float camera_follow_stop_angel = 30;
    [Authored] public float muma_follow_delta = 90;

    // Obstacles.
    [Authored] public int collider_layer;
    [Authored] public float collider_radius = 0.3f;
    [Authored] public float special_collider_radius = 0.2f;
    [Authored] public float distance_recover_speed = 6;
    [Authored] public float collision_stairway_add_angle = 3;
    [Authored] public float collision_stairway_recover_time = 5;

    // The delay with which the camera follows the pivot.
    [Authored] public float targetpos_lerp_max = 5;
    [Authored] public float targetpos_lerp_speed = 4;

    // NPCs become transparent when they hide the player.
    [Authored] public int npc_layer;
    [Authored] public float check_npc_offset = 2;
    [Authored] public float change_npc_dis = 1.6f;
    [Authored] public float hide_npc_dis = 1.2f;
    [Authored] public float reset_npc_dis = 3;
    [Authored] public float reset_npc_a_speed = 0.5f;

    // The player's model becomes transparent when the camera is close to it or looks up steeply.
    [Authored] public float change_alpha_dis = 0.6f;
    [Authored] public float hide_alpha_dis = 0.3f;
    [Authored] public float change_alpha_angle = -50;
    [Authored] public float hide_alpha_angle = -70;

    // The view in a kart. The speed is in km/h.
    [Authored] public Curve? kart_lerp_curve = new();
    [Authored] public string kart_start_state = "Normal_Tank";
    [Authored] public string kart_max_speed_state = "Race_Tank";
    [Authored] public float kart_follow_bias = 2;
    [Authored] public float kart_max_speed = 90;

    // The client doesn't use these, but content may contain them.
    [Authored] public float camera_follow_angle_x_max = 45;
    [Authored] public float camera_follow_angle_x_min = 15;
    [Authored] public float collision_forward_dis = 0.3f;
    [Authored] public float collision_up_dis = 0.4f;

    [Authored] public List<CameraStateInfo> m_CameraStateInfoList = [];

    public CameraStateInfo? GetState(string? stateName)
    {
        foreach (var state in m_CameraStateInfoList)
            if (state.m_Name == stateName)
                return state;
        return null;
    }
}
