// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgLipSync : WireRecord
{
    public float sample_interval = 0.1f;
    public int bleed_speed = 500;
    public readonly List<CfgLipSyncTrigger> trigger = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sample_interval = reader.Float(); break;
                case 2: bleed_speed = reader.Int32(); break;
                case 3: trigger.Add(reader.Record(new CfgLipSyncTrigger())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, sample_interval, 0.1f);
        writer.Int32(2, bleed_speed, 500);
        writer.Records(3, trigger);
        writer.Unknown(this);
    }
}

public partial class CfgLipSyncTrigger : WireRecord
{
    public float trigger_value;
    public int blend_index;
    public int blend_min;
    public int blend_max;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: trigger_value = reader.Float(); break;
                case 2: blend_index = reader.Int32(); break;
                case 3: blend_min = reader.Int32(); break;
                case 4: blend_max = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, trigger_value);
        writer.Int32(2, blend_index);
        writer.Int32(3, blend_min);
        writer.Int32(4, blend_max);
        writer.Unknown(this);
    }
}

public partial class CfgNpcLookAt : WireRecord
{
    public int left;
    public int right;
    public int up;
    public int down;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: left = reader.Int32(); break;
                case 2: right = reader.Int32(); break;
                case 3: up = reader.Int32(); break;
                case 4: down = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, left);
        writer.Int32(2, right);
        writer.Int32(3, up);
        writer.Int32(4, down);
        writer.Unknown(this);
    }
}

public partial class CfgCircleSetting : WireRecord
{
    public int figure_type;
    public int friend_circle_id;
    public int enemy_circle_id;
    public float radius_min;
    public float radius_max;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: figure_type = reader.Int32(); break;
                case 2: friend_circle_id = reader.Int32(); break;
                case 3: enemy_circle_id = reader.Int32(); break;
                case 4: radius_min = reader.Float(); break;
                case 5: radius_max = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, figure_type);
        writer.Int32(2, friend_circle_id);
        writer.Int32(3, enemy_circle_id);
        writer.Float(4, radius_min);
        writer.Float(5, radius_max);
        writer.Unknown(this);
    }
}

public partial class CfgClientSkillDisplayTemplate : WireRecord
{
    public int id;
    public readonly List<CfgClientSkillDisplayActor> actor = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: actor.Add(reader.Record(new CfgClientSkillDisplayActor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, actor);
        writer.Unknown(this);
    }
}

public partial class CfgClientSkillDisplayActor : WireRecord
{
    public int npc_id;
    public string pos = "";
    private Vector3? m_Pos;
    public Vector3 Pos => m_Pos ??= CfgUtils.Str2Vec3(pos);
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_id = reader.Int32(); break;
                case 2: pos = reader.String(); break;
                case 3: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, npc_id);
        writer.String(2, pos);
        writer.Float(3, angle);
        writer.Unknown(this);
    }
}

public partial class CfgHeadInfoSetting : WireRecord
{
    public float default_height;
    public int hide_flush_interval;
    public int auto_create_bone1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: default_height = reader.Float(); break;
                case 2: hide_flush_interval = reader.Int32(); break;
                case 3: auto_create_bone1 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, default_height);
        writer.Int32(2, hide_flush_interval);
        writer.Int32(3, auto_create_bone1);
        writer.Unknown(this);
    }
}

public partial class CfgOptSetting : WireRecord
{
    public float show_dis;
    public float delta_dis;
    public int max_buff_afx_cnt;
    public float flush_interval;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_dis = reader.Float(); break;
                case 2: delta_dis = reader.Float(); break;
                case 3: max_buff_afx_cnt = reader.Int32(); break;
                case 4: flush_interval = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, show_dis);
        writer.Float(2, delta_dis);
        writer.Int32(3, max_buff_afx_cnt);
        writer.Float(4, flush_interval);
        writer.Unknown(this);
    }
}

public partial class CfgLoginPanelPreLoad : WireRecord
{
    public readonly List<string> particle_res_list = [];
    public bool wait_login_ui_fx;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: particle_res_list.Add(reader.String()); break;
                case 2: wait_login_ui_fx = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, particle_res_list);
        writer.Bool(2, wait_login_ui_fx);
        writer.Unknown(this);
    }
}

public partial class CfgOccuPuGong : WireRecord
{
    public int occu;
    public readonly List<CfgSpecAttackSprite> spec = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: spec.Add(reader.Record(new CfgSpecAttackSprite())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Records(2, spec);
        writer.Unknown(this);
    }
}

public partial class CfgSpecAttackSprite : WireRecord
{
    public int spec_id;
    public string attack_a = "";
    public string attack_b = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: spec_id = reader.Int32(); break;
                case 2: attack_a = reader.String(); break;
                case 3: attack_b = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, spec_id);
        writer.String(2, attack_a);
        writer.String(3, attack_b);
        writer.Unknown(this);
    }
}

public partial class CfgNavmeshSetting : WireRecord
{
    public float force_exit_time;
    public float first_point_offset;
    public float point_offset;
    public float recalc_distance;
    public bool new_block;
    public float sample_dis;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: force_exit_time = reader.Float(); break;
                case 2: first_point_offset = reader.Float(); break;
                case 3: point_offset = reader.Float(); break;
                case 4: recalc_distance = reader.Float(); break;
                case 5: new_block = reader.Bool(); break;
                case 6: sample_dis = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, force_exit_time);
        writer.Float(2, first_point_offset);
        writer.Float(3, point_offset);
        writer.Float(4, recalc_distance);
        writer.Bool(5, new_block);
        writer.Float(6, sample_dis);
        writer.Unknown(this);
    }
}

public partial class CfgClientFixedSetting : WireRecord
{
    public int animator_culling_mode;
    public int tou_stickbone;
    public int headname_stickbone;
    public int headinfo_stickbone;
    public int drop_stickbone;
    public int drop_stickbone1;
    public int fabao_stickbone;
    public int roll_fx_stickbone;
    public float circle_fx_size = 1f;
    public float rect_fx_length = 1f;
    public float rect_fx_width = 1f;
    public int follow_mount_stickbone;
    public int pivot_stickbone;
    public int play_expression_ease = 1;
    public float play_expression_duration = 1f;
    public float paomadeng_speed = 200f;
    public float paomadeng_stay_time = 2f;
    public readonly List<CfgHeadInfoOffset> head_info_offset = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: animator_culling_mode = reader.Int32(); break;
                case 2: tou_stickbone = reader.Int32(); break;
                case 3: headname_stickbone = reader.Int32(); break;
                case 4: headinfo_stickbone = reader.Int32(); break;
                case 5: drop_stickbone = reader.Int32(); break;
                case 6: drop_stickbone1 = reader.Int32(); break;
                case 7: fabao_stickbone = reader.Int32(); break;
                case 8: roll_fx_stickbone = reader.Int32(); break;
                case 9: circle_fx_size = reader.Float(); break;
                case 10: rect_fx_length = reader.Float(); break;
                case 11: rect_fx_width = reader.Float(); break;
                case 12: follow_mount_stickbone = reader.Int32(); break;
                case 13: pivot_stickbone = reader.Int32(); break;
                case 14: play_expression_ease = reader.Int32(); break;
                case 15: play_expression_duration = reader.Float(); break;
                case 16: paomadeng_speed = reader.Float(); break;
                case 17: paomadeng_stay_time = reader.Float(); break;
                case 18: head_info_offset.Add(reader.Record(new CfgHeadInfoOffset())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, animator_culling_mode);
        writer.Int32(2, tou_stickbone);
        writer.Int32(3, headname_stickbone);
        writer.Int32(4, headinfo_stickbone);
        writer.Int32(5, drop_stickbone);
        writer.Int32(6, drop_stickbone1);
        writer.Int32(7, fabao_stickbone);
        writer.Int32(8, roll_fx_stickbone);
        writer.Float(9, circle_fx_size, 1f);
        writer.Float(10, rect_fx_length, 1f);
        writer.Float(11, rect_fx_width, 1f);
        writer.Int32(12, follow_mount_stickbone);
        writer.Int32(13, pivot_stickbone);
        writer.Int32(14, play_expression_ease, 1);
        writer.Float(15, play_expression_duration, 1f);
        writer.Float(16, paomadeng_speed, 200f);
        writer.Float(17, paomadeng_stay_time, 2f);
        writer.Records(18, head_info_offset);
        writer.Unknown(this);
    }
}

public partial class CfgHeadInfoOffset : WireRecord
{
    public int show_type;
    public float headinfo_offset_range_h = 0.5f;
    public float headinfo_offset_range_v = 0.5f;
    public float user_headinfo_offset_range_h;
    public float user_headinfo_offset_range_v;
    public float scene_offset_h = 0.5f;
    public float scene_offset_v = 0.5f;
    public float user_scene_offset_h;
    public float user_scene_offset_v;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_type = reader.Int32(); break;
                case 18: headinfo_offset_range_h = reader.Float(); break;
                case 19: headinfo_offset_range_v = reader.Float(); break;
                case 20: user_headinfo_offset_range_h = reader.Float(); break;
                case 21: user_headinfo_offset_range_v = reader.Float(); break;
                case 22: scene_offset_h = reader.Float(); break;
                case 23: scene_offset_v = reader.Float(); break;
                case 24: user_scene_offset_h = reader.Float(); break;
                case 25: user_scene_offset_v = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, show_type);
        writer.Float(18, headinfo_offset_range_h, 0.5f);
        writer.Float(19, headinfo_offset_range_v, 0.5f);
        writer.Float(20, user_headinfo_offset_range_h);
        writer.Float(21, user_headinfo_offset_range_v);
        writer.Float(22, scene_offset_h, 0.5f);
        writer.Float(23, scene_offset_v, 0.5f);
        writer.Float(24, user_scene_offset_h);
        writer.Float(25, user_scene_offset_v);
        writer.Unknown(this);
    }
}

public partial class CfgPowerSaving : WireRecord
{
    public float threshold;
    public int check_internal;
    public int enter_fps;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: threshold = reader.Float(); break;
                case 2: check_internal = reader.Int32(); break;
                case 3: enter_fps = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, threshold);
        writer.Int32(2, check_internal);
        writer.Int32(3, enter_fps);
        writer.Unknown(this);
    }
}

public partial class CfgBackgroundUpdateApp : WireRecord
{
    public int retry_times;
    public int read_stream_size;
    public int extra_size;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: retry_times = reader.Int32(); break;
                case 2: read_stream_size = reader.Int32(); break;
                case 3: extra_size = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, retry_times);
        writer.Int32(2, read_stream_size);
        writer.Int32(3, extra_size);
        writer.Unknown(this);
    }
}

public partial class CfgCustomerString : WireRecord
{
    public string format_str1 = "";
    public string format_str2 = "";
    public string h5_url = "";
    public string h5_url1 = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: format_str1 = reader.String(); break;
                case 2: format_str2 = reader.String(); break;
                case 3: h5_url = reader.String(); break;
                case 4: h5_url1 = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, format_str1);
        writer.String(2, format_str2);
        writer.String(3, h5_url);
        writer.String(4, h5_url1);
        writer.Unknown(this);
    }
}

public partial class CfgAIFindPathSetting : WireRecord
{
    public bool enable_shield_stop;
    public bool enable_push_stop;
    public readonly List<int> push_scene_limit = [];
    public readonly List<int> shield_ai_code = [];
    public readonly List<int> no_push_ai_codes = [];
    public readonly List<int> shield_nav_code = [];
    public readonly List<int> push_nav_codes = [];
    public bool report_path_error;
    public int report_jump_error;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enable_shield_stop = reader.Bool(); break;
                case 2: enable_push_stop = reader.Bool(); break;
                case 3: reader.Int32s(push_scene_limit); break;
                case 4: reader.Int32s(shield_ai_code); break;
                case 5: reader.Int32s(no_push_ai_codes); break;
                case 6: reader.Int32s(shield_nav_code); break;
                case 7: reader.Int32s(push_nav_codes); break;
                case 8: report_path_error = reader.Bool(); break;
                case 9: report_jump_error = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, enable_shield_stop);
        writer.Bool(2, enable_push_stop);
        writer.Int32s(3, push_scene_limit);
        writer.Int32s(4, shield_ai_code);
        writer.Int32s(5, no_push_ai_codes);
        writer.Int32s(6, shield_nav_code);
        writer.Int32s(7, push_nav_codes);
        writer.Bool(8, report_path_error);
        writer.Int32(9, report_jump_error);
        writer.Unknown(this);
    }
}

public partial class CfgFightCameraSetting : WireRecord
{
    public float angleX;
    public int enter_fight_ease;
    public float enter_fight_lerp_time;
    public int leave_fight_ease;
    public float leave_fight_lerp_time;
    public float fix_delta_angle;
    public float fix_lerp_time;
    public int fix_lerp_ease;
    public readonly List<CfgFightCameraFixAngle> fix_angle = [];
    public float cd1;
    public float cd2;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: angleX = reader.Float(); break;
                case 3: enter_fight_ease = reader.Int32(); break;
                case 4: enter_fight_lerp_time = reader.Float(); break;
                case 5: leave_fight_ease = reader.Int32(); break;
                case 6: leave_fight_lerp_time = reader.Float(); break;
                case 8: fix_delta_angle = reader.Float(); break;
                case 9: fix_lerp_time = reader.Float(); break;
                case 10: fix_lerp_ease = reader.Int32(); break;
                case 11: fix_angle.Add(reader.Record(new CfgFightCameraFixAngle())); break;
                case 12: cd1 = reader.Float(); break;
                case 13: cd2 = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(2, angleX);
        writer.Int32(3, enter_fight_ease);
        writer.Float(4, enter_fight_lerp_time);
        writer.Int32(5, leave_fight_ease);
        writer.Float(6, leave_fight_lerp_time);
        writer.Float(8, fix_delta_angle);
        writer.Float(9, fix_lerp_time);
        writer.Int32(10, fix_lerp_ease);
        writer.Records(11, fix_angle);
        writer.Float(12, cd1);
        writer.Float(13, cd2);
        writer.Unknown(this);
    }
}

public partial class CfgFightCameraFixAngle : WireRecord
{
    public float min_distance;
    public float max_distance;
    public float min_angle;
    public float max_angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_distance = reader.Float(); break;
                case 2: max_distance = reader.Float(); break;
                case 3: min_angle = reader.Float(); break;
                case 4: max_angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, min_distance);
        writer.Float(2, max_distance);
        writer.Float(3, min_angle);
        writer.Float(4, max_angle);
        writer.Unknown(this);
    }
}

public partial class CfgModifyCameraPriority : WireRecord
{
    public int priority_type;
    public int priority_val;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: priority_type = reader.Int32(); break;
                case 2: priority_val = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, priority_type);
        writer.Int32(2, priority_val);
        writer.Unknown(this);
    }
}

public partial class CfgAudioSetting : WireRecord
{
    public bool enable_audio_mixer;
    public float min_mixer_volume = -80f;
    public float max_mixer_volume;
    public float snapshot_timeToReach;
    public int spc_group_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enable_audio_mixer = reader.Bool(); break;
                case 2: min_mixer_volume = reader.Float(); break;
                case 3: max_mixer_volume = reader.Float(); break;
                case 4: snapshot_timeToReach = reader.Float(); break;
                case 5: spc_group_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, enable_audio_mixer);
        writer.Float(2, min_mixer_volume, -80f);
        writer.Float(3, max_mixer_volume);
        writer.Float(4, snapshot_timeToReach);
        writer.Int32(5, spc_group_index);
        writer.Unknown(this);
    }
}

public partial class CfgDialogCameraDefault : WireRecord
{
    public float dynamic_min_scale;
    public float dynamic_max_scale;
    public float dynamic_min_height;
    public float dynamic_max_height;
    public float center_delta_radius;
    public float center_delta_height;
    public float shoot_height;
    public float shoot_height_ratio_max;
    public float shoot_height_ratio_min;
    public float camera_fov = 40f;
    public float camera_size = 0.67f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dynamic_min_scale = reader.Float(); break;
                case 2: dynamic_max_scale = reader.Float(); break;
                case 3: dynamic_min_height = reader.Float(); break;
                case 4: dynamic_max_height = reader.Float(); break;
                case 5: center_delta_radius = reader.Float(); break;
                case 6: center_delta_height = reader.Float(); break;
                case 7: shoot_height = reader.Float(); break;
                case 8: shoot_height_ratio_max = reader.Float(); break;
                case 9: shoot_height_ratio_min = reader.Float(); break;
                case 10: camera_fov = reader.Float(); break;
                case 11: camera_size = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, dynamic_min_scale);
        writer.Float(2, dynamic_max_scale);
        writer.Float(3, dynamic_min_height);
        writer.Float(4, dynamic_max_height);
        writer.Float(5, center_delta_radius);
        writer.Float(6, center_delta_height);
        writer.Float(7, shoot_height);
        writer.Float(8, shoot_height_ratio_max);
        writer.Float(9, shoot_height_ratio_min);
        writer.Float(10, camera_fov, 40f);
        writer.Float(11, camera_size, 0.67f);
        writer.Unknown(this);
    }
}

public partial class CfgDropConfig : WireRecord
{
    public readonly List<CfgDropMeshInfo> drop_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drop_info.Add(reader.Record(new CfgDropMeshInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, drop_info);
        writer.Unknown(this);
    }
}

public partial class CfgDropMeshInfo : WireRecord
{
    public int id;
    public string mesh = "";
    public float mesh_scale = 1f;
    public float mesh_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: mesh = reader.String(); break;
                case 3: mesh_scale = reader.Float(); break;
                case 4: mesh_height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, mesh);
        writer.Float(3, mesh_scale, 1f);
        writer.Float(4, mesh_height);
        writer.Unknown(this);
    }
}
