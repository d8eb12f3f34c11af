namespace Client.Combat;

/// <summary>The kinds of special effects, by the names that the tables use.</summary>
public enum ESpecialEffectType
{
    shake_camera,
    msg_code,
    camera_effect,
    npc_option,
    close_ui,
    time_scale,
    hide_effect,
    hide_pet_magic,
    camera_param,
    camera_radial_blur,
    camera_animation,
    bubble,
    add_color,
    afx,
    Invalid,
}
