// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgJumpSetting : WireRecord
{
    public int fall_last_afx;
    public int fall_end_afx;
    public float g_accelerated;
    public float fall_threshold;
    public int jump_start_afx;
    public int jump_end_afx;
    public float jump_height;
    public int fall_damage_height;
    public readonly List<CfgJumpDamageAfx> jump_damage_afx = [];
    public int fall_last_fight_afx;
    public int fall_end_fight_afx;
    public int jump_start_fight_afx;
    public int jump_end_fight_afx;
    public int jump_last_afx;
    public int jump_last_fight_afx;
    public float jump_speed_rate;
    public float jump_height2;
    public int jump2_start_afx;
    public int jump2_end_afx;
    public int jump2_start_fight_afx;
    public int jump2_end_fight_afx;
    public int fall2_last_fight_afx;
    public int fall2_last_afx;
    public float g_accelerated_down;
    public int tank_fall_end_afx;
    public int tank_jump_start_afx;
    public int tank_jump_end_afx;
    public int tank_fall_last_afx;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fall_last_afx = reader.Int32(); break;
                case 2: fall_end_afx = reader.Int32(); break;
                case 3: g_accelerated = reader.Float(); break;
                case 4: fall_threshold = reader.Float(); break;
                case 5: jump_start_afx = reader.Int32(); break;
                case 6: jump_end_afx = reader.Int32(); break;
                case 7: jump_height = reader.Float(); break;
                case 8: fall_damage_height = reader.Int32(); break;
                case 9: jump_damage_afx.Add(reader.Record(new CfgJumpDamageAfx())); break;
                case 10: fall_last_fight_afx = reader.Int32(); break;
                case 11: fall_end_fight_afx = reader.Int32(); break;
                case 12: jump_start_fight_afx = reader.Int32(); break;
                case 13: jump_end_fight_afx = reader.Int32(); break;
                case 14: jump_last_afx = reader.Int32(); break;
                case 15: jump_last_fight_afx = reader.Int32(); break;
                case 16: jump_speed_rate = reader.Float(); break;
                case 18: jump_height2 = reader.Float(); break;
                case 19: jump2_start_afx = reader.Int32(); break;
                case 20: jump2_end_afx = reader.Int32(); break;
                case 21: jump2_start_fight_afx = reader.Int32(); break;
                case 22: jump2_end_fight_afx = reader.Int32(); break;
                case 23: fall2_last_fight_afx = reader.Int32(); break;
                case 24: fall2_last_afx = reader.Int32(); break;
                case 25: g_accelerated_down = reader.Float(); break;
                case 26: tank_fall_end_afx = reader.Int32(); break;
                case 27: tank_jump_start_afx = reader.Int32(); break;
                case 28: tank_jump_end_afx = reader.Int32(); break;
                case 29: tank_fall_last_afx = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fall_last_afx);
        writer.Int32(2, fall_end_afx);
        writer.Float(3, g_accelerated);
        writer.Float(4, fall_threshold);
        writer.Int32(5, jump_start_afx);
        writer.Int32(6, jump_end_afx);
        writer.Float(7, jump_height);
        writer.Int32(8, fall_damage_height);
        writer.Records(9, jump_damage_afx);
        writer.Int32(10, fall_last_fight_afx);
        writer.Int32(11, fall_end_fight_afx);
        writer.Int32(12, jump_start_fight_afx);
        writer.Int32(13, jump_end_fight_afx);
        writer.Int32(14, jump_last_afx);
        writer.Int32(15, jump_last_fight_afx);
        writer.Float(16, jump_speed_rate);
        writer.Float(18, jump_height2);
        writer.Int32(19, jump2_start_afx);
        writer.Int32(20, jump2_end_afx);
        writer.Int32(21, jump2_start_fight_afx);
        writer.Int32(22, jump2_end_fight_afx);
        writer.Int32(23, fall2_last_fight_afx);
        writer.Int32(24, fall2_last_afx);
        writer.Float(25, g_accelerated_down);
        writer.Int32(26, tank_fall_end_afx);
        writer.Int32(27, tank_jump_start_afx);
        writer.Int32(28, tank_jump_end_afx);
        writer.Int32(29, tank_fall_last_afx);
        writer.Unknown(this);
    }
}

public partial class CfgJumpDamageAfx : WireRecord
{
    public float height_min;
    public float height_max;
    public int occu;
    public int afx;
    public int fight_afx;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: height_min = reader.Float(); break;
                case 2: height_max = reader.Float(); break;
                case 3: occu = reader.Int32(); break;
                case 4: afx = reader.Int32(); break;
                case 5: fight_afx = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, height_min);
        writer.Float(2, height_max);
        writer.Int32(3, occu);
        writer.Int32(4, afx);
        writer.Int32(5, fight_afx);
        writer.Unknown(this);
    }
}

public partial class CfgOccuInfo : WireRecord
{
    public int occ;
    public float pivot_offset = 1.77f;
    public float pivot_offset_min = 1.77f;
    public float pivot_offset_max = 1.77f;
    public float pivot_dis_min = 5f;
    public float pivot_dis_max = 10f;
    public float swim_in_water_height = 1f;
    public float swim_out_water_height = 1f;
    public int swim_sta_afx;
    public readonly List<CfgSwimInfo> swim_info = [];
    public CfgQingGongSetting? qinggong_setting;
    public float pivot_offset_mid = 1.77f;
    public float pivot_dis_mid1 = 5f;
    public float pivot_dis_mid2 = 10f;
    public readonly List<CfgQingGongSettingGender> qinggong_gender_setting = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: pivot_offset = reader.Float(); break;
                case 3: pivot_offset_min = reader.Float(); break;
                case 4: pivot_offset_max = reader.Float(); break;
                case 5: pivot_dis_min = reader.Float(); break;
                case 6: pivot_dis_max = reader.Float(); break;
                case 7: swim_in_water_height = reader.Float(); break;
                case 8: swim_out_water_height = reader.Float(); break;
                case 9: swim_sta_afx = reader.Int32(); break;
                case 10: swim_info.Add(reader.Record(new CfgSwimInfo())); break;
                case 11: qinggong_setting = reader.Record(qinggong_setting ?? new CfgQingGongSetting()); break;
                case 12: pivot_offset_mid = reader.Float(); break;
                case 13: pivot_dis_mid1 = reader.Float(); break;
                case 14: pivot_dis_mid2 = reader.Float(); break;
                case 15: qinggong_gender_setting.Add(reader.Record(new CfgQingGongSettingGender())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Float(2, pivot_offset, 1.77f);
        writer.Float(3, pivot_offset_min, 1.77f);
        writer.Float(4, pivot_offset_max, 1.77f);
        writer.Float(5, pivot_dis_min, 5f);
        writer.Float(6, pivot_dis_max, 10f);
        writer.Float(7, swim_in_water_height, 1f);
        writer.Float(8, swim_out_water_height, 1f);
        writer.Int32(9, swim_sta_afx);
        writer.Records(10, swim_info);
        writer.Record(11, qinggong_setting);
        writer.Float(12, pivot_offset_mid, 1.77f);
        writer.Float(13, pivot_dis_mid1, 5f);
        writer.Float(14, pivot_dis_mid2, 10f);
        writer.Records(15, qinggong_gender_setting);
        writer.Unknown(this);
    }
}

public partial class CfgSwimInfo : WireRecord
{
    public float water_height;
    public string water_ground_tag = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: water_height = reader.Float(); break;
                case 2: water_ground_tag = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, water_height);
        writer.String(2, water_ground_tag);
        writer.Unknown(this);
    }
}

public partial class CfgQingGongSettingGender : WireRecord
{
    public int gender;
    public CfgQingGongSetting? qinggong_setting;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gender = reader.Int32(); break;
                case 2: qinggong_setting = reader.Record(qinggong_setting ?? new CfgQingGongSetting()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gender);
        writer.Record(2, qinggong_setting);
        writer.Unknown(this);
    }
}

public partial class CfgQingGongSetting : WireRecord
{
    public readonly List<CfgQingGongStage> stage = [];
    public CfgQingGongGliding? gliding;
    public CfgQingGongFall? fall;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage.Add(reader.Record(new CfgQingGongStage())); break;
                case 2: gliding = reader.Record(gliding ?? new CfgQingGongGliding()); break;
                case 3: fall = reader.Record(fall ?? new CfgQingGongFall()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, stage);
        writer.Record(2, gliding);
        writer.Record(3, fall);
        writer.Unknown(this);
    }
}

public partial class CfgQingGongStage : WireRecord
{
    public int stage;
    public int start_afx;
    public int end_afx;
    public float horizontal_speed_rate;
    public float duration;
    public float vertical_dis;
    public int vertical_ease;
    public float lock_stage_time;
    public bool lock_dir;
    public float horizontal_dis;
    public int horizontal_ease;
    public readonly List<int> remove_afx = [];
    public int fall_start_afx;
    public int fall_end_afx;
    public float fall_speed;
    public float fall_accelerated;
    public float fall_horizontal_speed_rate;
    public float handle_fall_horizontal_speed_rate;
    public bool auto_fall_horizontal_move;
    public float fall_max_speed = 100f;
    public float rotate_time = 0.6f;
    public string camera_name = "";
    public string trigger = "";
    public int special_effect_id;
    public float auto_use_delay = 0.5f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage = reader.Int32(); break;
                case 2: start_afx = reader.Int32(); break;
                case 3: end_afx = reader.Int32(); break;
                case 4: horizontal_speed_rate = reader.Float(); break;
                case 5: duration = reader.Float(); break;
                case 6: vertical_dis = reader.Float(); break;
                case 7: vertical_ease = reader.Int32(); break;
                case 8: lock_stage_time = reader.Float(); break;
                case 9: lock_dir = reader.Bool(); break;
                case 10: horizontal_dis = reader.Float(); break;
                case 11: horizontal_ease = reader.Int32(); break;
                case 12: reader.Int32s(remove_afx); break;
                case 13: fall_start_afx = reader.Int32(); break;
                case 14: fall_end_afx = reader.Int32(); break;
                case 15: fall_speed = reader.Float(); break;
                case 16: fall_accelerated = reader.Float(); break;
                case 17: fall_horizontal_speed_rate = reader.Float(); break;
                case 18: handle_fall_horizontal_speed_rate = reader.Float(); break;
                case 19: auto_fall_horizontal_move = reader.Bool(); break;
                case 20: fall_max_speed = reader.Float(); break;
                case 21: rotate_time = reader.Float(); break;
                case 22: camera_name = reader.String(); break;
                case 23: trigger = reader.String(); break;
                case 24: special_effect_id = reader.Int32(); break;
                case 25: auto_use_delay = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage);
        writer.Int32(2, start_afx);
        writer.Int32(3, end_afx);
        writer.Float(4, horizontal_speed_rate);
        writer.Float(5, duration);
        writer.Float(6, vertical_dis);
        writer.Int32(7, vertical_ease);
        writer.Float(8, lock_stage_time);
        writer.Bool(9, lock_dir);
        writer.Float(10, horizontal_dis);
        writer.Int32(11, horizontal_ease);
        writer.Int32s(12, remove_afx);
        writer.Int32(13, fall_start_afx);
        writer.Int32(14, fall_end_afx);
        writer.Float(15, fall_speed);
        writer.Float(16, fall_accelerated);
        writer.Float(17, fall_horizontal_speed_rate);
        writer.Float(18, handle_fall_horizontal_speed_rate);
        writer.Bool(19, auto_fall_horizontal_move);
        writer.Float(20, fall_max_speed, 100f);
        writer.Float(21, rotate_time, 0.6f);
        writer.String(22, camera_name);
        writer.String(23, trigger);
        writer.Int32(24, special_effect_id);
        writer.Float(25, auto_use_delay, 0.5f);
        writer.Unknown(this);
    }
}

public partial class CfgQingGongGliding : WireRecord
{
    public float horizontal_speed_rate;
    public float handle_horizontal_speed_rate;
    public float duration;
    public float fall_accelerated;
    public int afx;
    public readonly List<int> remove_afx = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: horizontal_speed_rate = reader.Float(); break;
                case 2: handle_horizontal_speed_rate = reader.Float(); break;
                case 3: duration = reader.Float(); break;
                case 4: fall_accelerated = reader.Float(); break;
                case 5: afx = reader.Int32(); break;
                case 6: reader.Int32s(remove_afx); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, horizontal_speed_rate);
        writer.Float(2, handle_horizontal_speed_rate);
        writer.Float(3, duration);
        writer.Float(4, fall_accelerated);
        writer.Int32(5, afx);
        writer.Int32s(6, remove_afx);
        writer.Unknown(this);
    }
}

public partial class CfgQingGongFall : WireRecord
{
    public float break_speed;
    public int break_start_afx;
    public int break_end_afx;
    public readonly List<int> remove_afx = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: break_speed = reader.Float(); break;
                case 2: break_start_afx = reader.Int32(); break;
                case 3: break_end_afx = reader.Int32(); break;
                case 4: reader.Int32s(remove_afx); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, break_speed);
        writer.Int32(2, break_start_afx);
        writer.Int32(3, break_end_afx);
        writer.Int32s(4, remove_afx);
        writer.Unknown(this);
    }
}

public partial class CfgPhysics : WireRecord
{
    public int slide_threshold = 70;
    public int user_slope_limit = 45;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slide_threshold = reader.Int32(); break;
                case 2: user_slope_limit = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slide_threshold, 70);
        writer.Int32(2, user_slope_limit, 45);
        writer.Unknown(this);
    }
}

public partial class CfgFlyConfig : WireRecord
{
    public float drop_move_speed;
    public float drop_speed;
    public float drop_range;
    public float drop_velocity;
    public float force_exit_drop_time;
    public float fly_skill_duration;
    public int drop_state_type;
    public int fly_skill_afx_id;
    public int drop_up_state_type;
    public float drop_min_height;
    public float head_height;
    public int cd_id;
    public float cd_time;
    public float rotation_time;
    public float enter_gliding_time;
    public float gliding_duration;
    public int gliding_afx_id;
    public int fly_audio;
    public int drop_audio;
    public int fly_skill_mount_afx_id;
    public int up_state;
    public float up_swing_time;
    public float fly_dungeon_dir_rate;
    public float up_init_speed;
    public float up_accelerate_speed_1;
    public float up_accelerate_speed_2;
    public float up_accelerate_speed_3;
    public float up_duration_1;
    public float up_duration_2;
    public float up_duration_3;
    public float battle_drop_height;
    public float fly_sky_path_distance;
    public float fly_path_distance_delta;
    public float fly_skill_motion_blur;
    public float fly_gliding_motion_blur;
    public float down_ground_time;
    public float down_ground_height;
    public float auto_fly_skill_distance;
    public float fly_up_speed;
    public float fly_skill_delay_time;
    public string fly_skill_effect_name = "";
    public int swim_special_fsm;
    public CfgFlyHudConfig? fly_icon_cfg;
    public CfgFlyHudConfig? swim_icon_cfg;
    public int gliding_mount_afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drop_move_speed = reader.Float(); break;
                case 2: drop_speed = reader.Float(); break;
                case 3: drop_range = reader.Float(); break;
                case 4: drop_velocity = reader.Float(); break;
                case 5: force_exit_drop_time = reader.Float(); break;
                case 6: fly_skill_duration = reader.Float(); break;
                case 7: drop_state_type = reader.Int32(); break;
                case 8: fly_skill_afx_id = reader.Int32(); break;
                case 9: drop_up_state_type = reader.Int32(); break;
                case 10: drop_min_height = reader.Float(); break;
                case 11: head_height = reader.Float(); break;
                case 12: cd_id = reader.Int32(); break;
                case 13: cd_time = reader.Float(); break;
                case 14: rotation_time = reader.Float(); break;
                case 15: enter_gliding_time = reader.Float(); break;
                case 16: gliding_duration = reader.Float(); break;
                case 17: gliding_afx_id = reader.Int32(); break;
                case 18: fly_audio = reader.Int32(); break;
                case 19: drop_audio = reader.Int32(); break;
                case 20: fly_skill_mount_afx_id = reader.Int32(); break;
                case 21: up_state = reader.Int32(); break;
                case 22: up_swing_time = reader.Float(); break;
                case 23: fly_dungeon_dir_rate = reader.Float(); break;
                case 24: up_init_speed = reader.Float(); break;
                case 25: up_accelerate_speed_1 = reader.Float(); break;
                case 26: up_accelerate_speed_2 = reader.Float(); break;
                case 27: up_accelerate_speed_3 = reader.Float(); break;
                case 28: up_duration_1 = reader.Float(); break;
                case 29: up_duration_2 = reader.Float(); break;
                case 30: up_duration_3 = reader.Float(); break;
                case 31: battle_drop_height = reader.Float(); break;
                case 32: fly_sky_path_distance = reader.Float(); break;
                case 33: fly_path_distance_delta = reader.Float(); break;
                case 34: fly_skill_motion_blur = reader.Float(); break;
                case 35: fly_gliding_motion_blur = reader.Float(); break;
                case 36: down_ground_time = reader.Float(); break;
                case 37: down_ground_height = reader.Float(); break;
                case 38: auto_fly_skill_distance = reader.Float(); break;
                case 39: fly_up_speed = reader.Float(); break;
                case 40: fly_skill_delay_time = reader.Float(); break;
                case 41: fly_skill_effect_name = reader.String(); break;
                case 42: swim_special_fsm = reader.Int32(); break;
                case 43: fly_icon_cfg = reader.Record(fly_icon_cfg ?? new CfgFlyHudConfig()); break;
                case 44: swim_icon_cfg = reader.Record(swim_icon_cfg ?? new CfgFlyHudConfig()); break;
                case 45: gliding_mount_afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, drop_move_speed);
        writer.Float(2, drop_speed);
        writer.Float(3, drop_range);
        writer.Float(4, drop_velocity);
        writer.Float(5, force_exit_drop_time);
        writer.Float(6, fly_skill_duration);
        writer.Int32(7, drop_state_type);
        writer.Int32(8, fly_skill_afx_id);
        writer.Int32(9, drop_up_state_type);
        writer.Float(10, drop_min_height);
        writer.Float(11, head_height);
        writer.Int32(12, cd_id);
        writer.Float(13, cd_time);
        writer.Float(14, rotation_time);
        writer.Float(15, enter_gliding_time);
        writer.Float(16, gliding_duration);
        writer.Int32(17, gliding_afx_id);
        writer.Int32(18, fly_audio);
        writer.Int32(19, drop_audio);
        writer.Int32(20, fly_skill_mount_afx_id);
        writer.Int32(21, up_state);
        writer.Float(22, up_swing_time);
        writer.Float(23, fly_dungeon_dir_rate);
        writer.Float(24, up_init_speed);
        writer.Float(25, up_accelerate_speed_1);
        writer.Float(26, up_accelerate_speed_2);
        writer.Float(27, up_accelerate_speed_3);
        writer.Float(28, up_duration_1);
        writer.Float(29, up_duration_2);
        writer.Float(30, up_duration_3);
        writer.Float(31, battle_drop_height);
        writer.Float(32, fly_sky_path_distance);
        writer.Float(33, fly_path_distance_delta);
        writer.Float(34, fly_skill_motion_blur);
        writer.Float(35, fly_gliding_motion_blur);
        writer.Float(36, down_ground_time);
        writer.Float(37, down_ground_height);
        writer.Float(38, auto_fly_skill_distance);
        writer.Float(39, fly_up_speed);
        writer.Float(40, fly_skill_delay_time);
        writer.String(41, fly_skill_effect_name);
        writer.Int32(42, swim_special_fsm);
        writer.Record(43, fly_icon_cfg);
        writer.Record(44, swim_icon_cfg);
        writer.Int32(45, gliding_mount_afx_id);
        writer.Unknown(this);
    }
}

public partial class CfgFlyHudConfig : WireRecord
{
    public string up_icon = "";
    public string down_icon = "";
    public string joycon_icon = "";
    public string fly_effect = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: up_icon = reader.String(); break;
                case 2: down_icon = reader.String(); break;
                case 3: joycon_icon = reader.String(); break;
                case 4: fly_effect = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, up_icon);
        writer.String(2, down_icon);
        writer.String(3, joycon_icon);
        writer.String(4, fly_effect);
        writer.Unknown(this);
    }
}
