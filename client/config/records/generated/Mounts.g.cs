// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgMountConfig : WireRecord
{
    public int default_mount_id;
    public readonly List<CfgMountShowItem> show_mounts = [];
    public readonly List<CfgMountSkill> skill = [];
    public string born_anim = "";
    public float multi_distance;
    public int default_mount_stage;
    public string idle_anim = "";
    public float idle_cross_fade_time;
    public string stand_anim = "";
    public float stand_cross_fade_time;
    public string fly_anim = "";
    public float fly_cross_fade_time;
    public float force_follow_dis;
    public int appear_fx_id;
    public int disappear_fx_id;
    public int dragon_skill_unlock_notice;
    public int dragon_skill_jie_notice;
    public readonly List<int> task_free_mount = [];
    public int free_receive_countdown;
    public CfgMountWeiYang? dragon_weiyang;
    public CfgMountEggPostion? egg_postion;
    public readonly List<CfgMountShowItem> show_tanks = [];
    public int task_free_mount_time = 1800;
    public CfgMountCatMouse? cat_mouse;
    public readonly List<CfgMountAdvance> advance = [];
    public CfgMountHurtKickScene? hurt_kick_scene;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: default_mount_id = reader.Int32(); break;
                case 2: show_mounts.Add(reader.Record(new CfgMountShowItem())); break;
                case 3: skill.Add(reader.Record(new CfgMountSkill())); break;
                case 4: born_anim = reader.String(); break;
                case 5: multi_distance = reader.Float(); break;
                case 6: default_mount_stage = reader.Int32(); break;
                case 7: idle_anim = reader.String(); break;
                case 8: idle_cross_fade_time = reader.Float(); break;
                case 9: stand_anim = reader.String(); break;
                case 10: stand_cross_fade_time = reader.Float(); break;
                case 11: fly_anim = reader.String(); break;
                case 12: fly_cross_fade_time = reader.Float(); break;
                case 13: force_follow_dis = reader.Float(); break;
                case 14: appear_fx_id = reader.Int32(); break;
                case 15: disappear_fx_id = reader.Int32(); break;
                case 16: dragon_skill_unlock_notice = reader.Int32(); break;
                case 17: dragon_skill_jie_notice = reader.Int32(); break;
                case 18: reader.Int32s(task_free_mount); break;
                case 19: free_receive_countdown = reader.Int32(); break;
                case 20: dragon_weiyang = reader.Record(dragon_weiyang ?? new CfgMountWeiYang()); break;
                case 21: egg_postion = reader.Record(egg_postion ?? new CfgMountEggPostion()); break;
                case 22: show_tanks.Add(reader.Record(new CfgMountShowItem())); break;
                case 23: task_free_mount_time = reader.Int32(); break;
                case 24: cat_mouse = reader.Record(cat_mouse ?? new CfgMountCatMouse()); break;
                case 25: advance.Add(reader.Record(new CfgMountAdvance())); break;
                case 26: hurt_kick_scene = reader.Record(hurt_kick_scene ?? new CfgMountHurtKickScene()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, default_mount_id);
        writer.Records(2, show_mounts);
        writer.Records(3, skill);
        writer.String(4, born_anim);
        writer.Float(5, multi_distance);
        writer.Int32(6, default_mount_stage);
        writer.String(7, idle_anim);
        writer.Float(8, idle_cross_fade_time);
        writer.String(9, stand_anim);
        writer.Float(10, stand_cross_fade_time);
        writer.String(11, fly_anim);
        writer.Float(12, fly_cross_fade_time);
        writer.Float(13, force_follow_dis);
        writer.Int32(14, appear_fx_id);
        writer.Int32(15, disappear_fx_id);
        writer.Int32(16, dragon_skill_unlock_notice);
        writer.Int32(17, dragon_skill_jie_notice);
        writer.Int32s(18, task_free_mount);
        writer.Int32(19, free_receive_countdown);
        writer.Record(20, dragon_weiyang);
        writer.Record(21, egg_postion);
        writer.Records(22, show_tanks);
        writer.Int32(23, task_free_mount_time, 1800);
        writer.Record(24, cat_mouse);
        writer.Records(25, advance);
        writer.Record(26, hurt_kick_scene);
        writer.Unknown(this);
    }
}

public partial class CfgMountHurtKickScene : WireRecord
{
    public int hurt_percent;
    public int duration;
    public readonly List<ESceneType> scene_type = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hurt_percent = reader.Int32(); break;
                case 2: duration = reader.Int32(); break;
                case 3: reader.Enums(scene_type); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, hurt_percent);
        writer.Int32(2, duration);
        writer.Enums(3, scene_type);
        writer.Unknown(this);
    }
}

public partial class CfgMountCatMouse : WireRecord
{
    public int cat_mount_id;
    public int mouse_mount_id;
    public int check_time = 30;
    public int trigger_cd = 600;
    public int trigger_range = 10;
    public int trigger_count = 5;
    public int trigger_rate = 2000;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cat_mount_id = reader.Int32(); break;
                case 2: mouse_mount_id = reader.Int32(); break;
                case 3: check_time = reader.Int32(); break;
                case 4: trigger_cd = reader.Int32(); break;
                case 5: trigger_range = reader.Int32(); break;
                case 6: trigger_count = reader.Int32(); break;
                case 7: trigger_rate = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cat_mount_id);
        writer.Int32(2, mouse_mount_id);
        writer.Int32(3, check_time, 30);
        writer.Int32(4, trigger_cd, 600);
        writer.Int32(5, trigger_range, 10);
        writer.Int32(6, trigger_count, 5);
        writer.Int32(7, trigger_rate, 2000);
        writer.Unknown(this);
    }
}

public partial class CfgMountShowItem : WireRecord
{
    public int mount_id;
    public bool is_lock_show = true;
    public string show_open_server_day = "";
    public int show_need_level;
    public int show_need_mount;
    public bool is_hide;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mount_id = reader.Int32(); break;
                case 2: is_lock_show = reader.Bool(); break;
                case 3: show_open_server_day = reader.String(); break;
                case 4: show_need_level = reader.Int32(); break;
                case 5: show_need_mount = reader.Int32(); break;
                case 6: is_hide = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mount_id);
        writer.Bool(2, is_lock_show, true);
        writer.String(3, show_open_server_day);
        writer.Int32(4, show_need_level);
        writer.Int32(5, show_need_mount);
        writer.Bool(6, is_hide);
        writer.Unknown(this);
    }
}

public partial class CfgMountSkill : WireRecord
{
    public int skill_id;
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, unlock_level);
        writer.Unknown(this);
    }
}

public partial class CfgMountWeiYang : WireRecord
{
    public int max_baoshidu;
    public readonly List<CfgMountWeiYangItem> weiyang_item = [];
    public int level_property_table_id;
    public int auto_desc_interval;
    public int auto_desc_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: max_baoshidu = reader.Int32(); break;
                case 2: weiyang_item.Add(reader.Record(new CfgMountWeiYangItem())); break;
                case 3: level_property_table_id = reader.Int32(); break;
                case 4: auto_desc_interval = reader.Int32(); break;
                case 5: auto_desc_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, max_baoshidu);
        writer.Records(2, weiyang_item);
        writer.Int32(3, level_property_table_id);
        writer.Int32(4, auto_desc_interval);
        writer.Int32(5, auto_desc_value);
        writer.Unknown(this);
    }
}

public partial class CfgMountWeiYangItem : WireRecord
{
    public int item_id;
    public int baoshidu;
    public int attribute_table_id;
    public int attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: baoshidu = reader.Int32(); break;
                case 3: attribute_table_id = reader.Int32(); break;
                case 4: attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, baoshidu);
        writer.Int32(3, attribute_table_id);
        writer.Int32(4, attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgMountEggPostion : WireRecord
{
    public float ahead_dis;
    public float destory_dis;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ahead_dis = reader.Float(); break;
                case 2: destory_dis = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, ahead_dis);
        writer.Float(2, destory_dis);
        writer.Unknown(this);
    }
}

public partial class CfgMountAdvance : WireRecord
{
    public readonly List<int> mount_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(mount_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, mount_id);
        writer.Unknown(this);
    }
}

public partial class CfgMountSheet : WireRecord
{
    public int id;
    public CfgMountBaseClientInfo? client_info;
    public float move_speed;
    public string unlock_cost = "";
    public int show_item_id;
    public int mount_type;
    public int unlock_notice_id;
    public bool is_multi;
    public CfgMountSeatInfo? seat_info;
    public float fly_speed;
    public float fly_skill_speed;
    public float fly_gliding_speed;
    public readonly List<CfgMountStage> stage = [];
    public readonly List<CfgMountClientInfo> client_info_list = [];
    public CfgMountDragonSkill? dragon_skill;
    public string conversion = "";
    public bool is_free = true;
    public CfgMountPet? pet;
    public int init_star;
    public string timelimit_unlock_cost = "";
    public CfgMountHatch? hatch;
    public int timelimit_unlock_notice;
    public bool is_tank;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: client_info = reader.Record(client_info ?? new CfgMountBaseClientInfo()); break;
                case 3: move_speed = reader.Float(); break;
                case 4: unlock_cost = reader.String(); break;
                case 6: show_item_id = reader.Int32(); break;
                case 7: mount_type = reader.Int32(); break;
                case 8: unlock_notice_id = reader.Int32(); break;
                case 9: is_multi = reader.Bool(); break;
                case 10: seat_info = reader.Record(seat_info ?? new CfgMountSeatInfo()); break;
                case 11: fly_speed = reader.Float(); break;
                case 12: fly_skill_speed = reader.Float(); break;
                case 13: fly_gliding_speed = reader.Float(); break;
                case 14: stage.Add(reader.Record(new CfgMountStage())); break;
                case 15: client_info_list.Add(reader.Record(new CfgMountClientInfo())); break;
                case 16: dragon_skill = reader.Record(dragon_skill ?? new CfgMountDragonSkill()); break;
                case 17: conversion = reader.String(); break;
                case 18: is_free = reader.Bool(); break;
                case 19: pet = reader.Record(pet ?? new CfgMountPet()); break;
                case 20: init_star = reader.Int32(); break;
                case 21: timelimit_unlock_cost = reader.String(); break;
                case 22: hatch = reader.Record(hatch ?? new CfgMountHatch()); break;
                case 23: timelimit_unlock_notice = reader.Int32(); break;
                case 24: is_tank = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, client_info);
        writer.Float(3, move_speed);
        writer.String(4, unlock_cost);
        writer.Int32(6, show_item_id);
        writer.Int32(7, mount_type);
        writer.Int32(8, unlock_notice_id);
        writer.Bool(9, is_multi);
        writer.Record(10, seat_info);
        writer.Float(11, fly_speed);
        writer.Float(12, fly_skill_speed);
        writer.Float(13, fly_gliding_speed);
        writer.Records(14, stage);
        writer.Records(15, client_info_list);
        writer.Record(16, dragon_skill);
        writer.String(17, conversion);
        writer.Bool(18, is_free, true);
        writer.Record(19, pet);
        writer.Int32(20, init_star);
        writer.String(21, timelimit_unlock_cost);
        writer.Record(22, hatch);
        writer.Int32(23, timelimit_unlock_notice);
        writer.Bool(24, is_tank);
        writer.Unknown(this);
    }
}

public partial class CfgMountHatch : WireRecord
{
    public int poke_item_id;
    public int spend;
    public int jiasu_sec;
    public int jiasu_cd;
    public int hatch_over_afx;
    public int need_task_id;
    public int hatch_quick_afx;
    public int hatch_start_afx;
    public int accept_task_id;
    public int egg_creature_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: poke_item_id = reader.Int32(); break;
                case 2: spend = reader.Int32(); break;
                case 3: jiasu_sec = reader.Int32(); break;
                case 4: jiasu_cd = reader.Int32(); break;
                case 6: hatch_over_afx = reader.Int32(); break;
                case 7: need_task_id = reader.Int32(); break;
                case 8: hatch_quick_afx = reader.Int32(); break;
                case 9: hatch_start_afx = reader.Int32(); break;
                case 10: accept_task_id = reader.Int32(); break;
                case 11: egg_creature_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, poke_item_id);
        writer.Int32(2, spend);
        writer.Int32(3, jiasu_sec);
        writer.Int32(4, jiasu_cd);
        writer.Int32(6, hatch_over_afx);
        writer.Int32(7, need_task_id);
        writer.Int32(8, hatch_quick_afx);
        writer.Int32(9, hatch_start_afx);
        writer.Int32(10, accept_task_id);
        writer.Int32(11, egg_creature_id);
        writer.Unknown(this);
    }
}

public partial class CfgMountPet : WireRecord
{
    public int pet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_id);
        writer.Unknown(this);
    }
}

public partial class CfgMountStage : WireRecord
{
    public int stage_lv;
    public int unlock_pet_star;
    public int client_id;
    public EMountMoveType move_type = (EMountMoveType)1; // EMountMove_Walk
    public CfgMountStageTimeLine? line;
    public string head_icon = "";
    public int shishang_value;
    public int waiguan_value = 1;
    public string lock_text = "";
    public string image = "";
    public string desc_stage = "";
    public CfgMountStageShow? die;
    public CfgMountStageShow? born;
    public readonly List<CfgMountStar> star = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage_lv = reader.Int32(); break;
                case 2: unlock_pet_star = reader.Int32(); break;
                case 3: client_id = reader.Int32(); break;
                case 4: move_type = (EMountMoveType)reader.Int32(); break;
                case 5: line = reader.Record(line ?? new CfgMountStageTimeLine()); break;
                case 6: head_icon = reader.String(); break;
                case 7: shishang_value = reader.Int32(); break;
                case 8: waiguan_value = reader.Int32(); break;
                case 9: lock_text = reader.String(); break;
                case 10: image = reader.String(); break;
                case 11: desc_stage = reader.String(); break;
                case 12: die = reader.Record(die ?? new CfgMountStageShow()); break;
                case 13: born = reader.Record(born ?? new CfgMountStageShow()); break;
                case 14: star.Add(reader.Record(new CfgMountStar())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage_lv);
        writer.Int32(2, unlock_pet_star);
        writer.Int32(3, client_id);
        writer.Int32(4, (int)move_type, 1);
        writer.Record(5, line);
        writer.String(6, head_icon);
        writer.Int32(7, shishang_value);
        writer.Int32(8, waiguan_value, 1);
        writer.String(9, lock_text);
        writer.String(10, image);
        writer.String(11, desc_stage);
        writer.Record(12, die);
        writer.Record(13, born);
        writer.Records(14, star);
        writer.Unknown(this);
    }
}

public partial class CfgMountStageShow : WireRecord
{
    public float move_time = 1f;
    public int afx;
    public float afx_time;
    public string move_pos = "";
    public string move_rot = "";
    public int fsm_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: move_time = reader.Float(); break;
                case 2: afx = reader.Int32(); break;
                case 3: afx_time = reader.Float(); break;
                case 4: move_pos = reader.String(); break;
                case 5: move_rot = reader.String(); break;
                case 6: fsm_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, move_time, 1f);
        writer.Int32(2, afx);
        writer.Float(3, afx_time);
        writer.String(4, move_pos);
        writer.String(5, move_rot);
        writer.Int32(6, fsm_id);
        writer.Unknown(this);
    }
}

public partial class CfgMountStageTimeLine : WireRecord
{
    public float change_show_time;
    public int change_show_ani1;
    public int change_show_ani2;
    public float change_show_eff_delay;
    public string change_show_eff = "";
    public float change_show_btn_delay;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 7: change_show_time = reader.Float(); break;
                case 8: change_show_ani1 = reader.Int32(); break;
                case 9: change_show_ani2 = reader.Int32(); break;
                case 10: change_show_eff_delay = reader.Float(); break;
                case 11: change_show_eff = reader.String(); break;
                case 12: change_show_btn_delay = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(7, change_show_time);
        writer.Int32(8, change_show_ani1);
        writer.Int32(9, change_show_ani2);
        writer.Float(10, change_show_eff_delay);
        writer.String(11, change_show_eff);
        writer.Float(12, change_show_btn_delay);
        writer.Unknown(this);
    }
}

public partial class CfgMountBaseClientInfo : WireRecord
{
    public string show_name = "";
    public string head_icon = "";
    public string des_content = "";
    public string class_bg = "";
    public EItemColorType item_class;
    public int show_item_id;
    public float stand_distance;
    public float move_distance;
    public float move_time;
    public string pos_offset = "";
    private Vector3? m_PosOffset;
    public Vector3 PosOffset => m_PosOffset ??= CfgUtils.Str2Vec3(pos_offset);
    public float circle_move_time;
    public float rotation_speed;
    public float scene_scale = 0.7f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_name = reader.String(); break;
                case 3: head_icon = reader.String(); break;
                case 4: des_content = reader.String(); break;
                case 5: class_bg = reader.String(); break;
                case 6: item_class = (EItemColorType)reader.Int32(); break;
                case 7: show_item_id = reader.Int32(); break;
                case 8: stand_distance = reader.Float(); break;
                case 9: move_distance = reader.Float(); break;
                case 10: move_time = reader.Float(); break;
                case 11: pos_offset = reader.String(); break;
                case 12: circle_move_time = reader.Float(); break;
                case 13: rotation_speed = reader.Float(); break;
                case 14: scene_scale = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_name);
        writer.String(3, head_icon);
        writer.String(4, des_content);
        writer.String(5, class_bg);
        writer.Int32(6, (int)item_class);
        writer.Int32(7, show_item_id);
        writer.Float(8, stand_distance);
        writer.Float(9, move_distance);
        writer.Float(10, move_time);
        writer.String(11, pos_offset);
        writer.Float(12, circle_move_time);
        writer.Float(13, rotation_speed);
        writer.Float(14, scene_scale, 0.7f);
        writer.Unknown(this);
    }
}

public partial class CfgMountClientInfo : WireRecord
{
    public string show_name = "";
    public string prefab_name = "";
    public string head_icon = "";
    public string des_content = "";
    public int fsm_id;
    public string mount_stickbone = "";
    public string creature_stickbone = "";
    public int ride_type;
    public int avatar_id;
    public int anim_speed_id;
    public int attach_fx_id;
    public int hide_afx_id;
    public int show_afx_id;
    public CfgControlInfo? control_info;
    public int zone_effect_id;
    public float head_height;
    public float fabao_head_height;
    public int ui_scene_id;
    public string class_bg = "";
    public int ui_simplefsm_id;
    public int attach_ui_fx_id;
    public EItemColorType item_class;
    public string ui_scene_effect = "";
    public int show_score;
    public int show_item_id;
    public float scale = 1f;
    public int wardrobe_camera_id;
    public string multi_sprite = "";
    public int fly_state;
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public float camera_povit_offset = 1.77f;
    public string follow_stickbone_name = "";
    public bool follow_mount;
    public string ui_scene_user_ani = "";
    public float fly_pet_height;
    public float avatar_scale;
    public CfgAvatarControlInfo? avatar_info;
    public bool show_wing = true;
    public float qibao_head_height;
    public string animator_name = "";
    public CfgControlInfo? player_control;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_name = reader.String(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: head_icon = reader.String(); break;
                case 4: des_content = reader.String(); break;
                case 5: fsm_id = reader.Int32(); break;
                case 6: mount_stickbone = reader.String(); break;
                case 7: creature_stickbone = reader.String(); break;
                case 8: ride_type = reader.Int32(); break;
                case 9: avatar_id = reader.Int32(); break;
                case 10: anim_speed_id = reader.Int32(); break;
                case 11: attach_fx_id = reader.Int32(); break;
                case 12: hide_afx_id = reader.Int32(); break;
                case 13: show_afx_id = reader.Int32(); break;
                case 14: control_info = reader.Record(control_info ?? new CfgControlInfo()); break;
                case 15: zone_effect_id = reader.Int32(); break;
                case 16: head_height = reader.Float(); break;
                case 17: fabao_head_height = reader.Float(); break;
                case 18: ui_scene_id = reader.Int32(); break;
                case 19: class_bg = reader.String(); break;
                case 20: ui_simplefsm_id = reader.Int32(); break;
                case 22: attach_ui_fx_id = reader.Int32(); break;
                case 23: item_class = (EItemColorType)reader.Int32(); break;
                case 24: ui_scene_effect = reader.String(); break;
                case 25: show_score = reader.Int32(); break;
                case 26: show_item_id = reader.Int32(); break;
                case 27: scale = reader.Float(); break;
                case 28: wardrobe_camera_id = reader.Int32(); break;
                case 29: multi_sprite = reader.String(); break;
                case 30: fly_state = reader.Int32(); break;
                case 31: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 32: camera_povit_offset = reader.Float(); break;
                case 33: follow_stickbone_name = reader.String(); break;
                case 34: follow_mount = reader.Bool(); break;
                case 35: ui_scene_user_ani = reader.String(); break;
                case 36: fly_pet_height = reader.Float(); break;
                case 37: avatar_scale = reader.Float(); break;
                case 38: avatar_info = reader.Record(avatar_info ?? new CfgAvatarControlInfo()); break;
                case 39: show_wing = reader.Bool(); break;
                case 40: qibao_head_height = reader.Float(); break;
                case 41: animator_name = reader.String(); break;
                case 42: player_control = reader.Record(player_control ?? new CfgControlInfo()); break;
                case 101: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_name);
        writer.String(2, prefab_name);
        writer.String(3, head_icon);
        writer.String(4, des_content);
        writer.Int32(5, fsm_id);
        writer.String(6, mount_stickbone);
        writer.String(7, creature_stickbone);
        writer.Int32(8, ride_type);
        writer.Int32(9, avatar_id);
        writer.Int32(10, anim_speed_id);
        writer.Int32(11, attach_fx_id);
        writer.Int32(12, hide_afx_id);
        writer.Int32(13, show_afx_id);
        writer.Record(14, control_info);
        writer.Int32(15, zone_effect_id);
        writer.Float(16, head_height);
        writer.Float(17, fabao_head_height);
        writer.Int32(18, ui_scene_id);
        writer.String(19, class_bg);
        writer.Int32(20, ui_simplefsm_id);
        writer.Int32(22, attach_ui_fx_id);
        writer.Int32(23, (int)item_class);
        writer.String(24, ui_scene_effect);
        writer.Int32(25, show_score);
        writer.Int32(26, show_item_id);
        writer.Float(27, scale, 1f);
        writer.Int32(28, wardrobe_camera_id);
        writer.String(29, multi_sprite);
        writer.Int32(30, fly_state);
        writer.Records(31, animation_info);
        writer.Float(32, camera_povit_offset, 1.77f);
        writer.String(33, follow_stickbone_name);
        writer.Bool(34, follow_mount);
        writer.String(35, ui_scene_user_ani);
        writer.Float(36, fly_pet_height);
        writer.Float(37, avatar_scale);
        writer.Record(38, avatar_info);
        writer.Bool(39, show_wing, true);
        writer.Float(40, qibao_head_height);
        writer.String(41, animator_name);
        writer.Record(42, player_control);
        writer.Int32(101, id);
        writer.Unknown(this);
    }
}

public partial class CfgMountStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;
    public int replace_mount_id;
    public readonly List<int> show_mount_star = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: upgrade_consume = reader.String(); break;
                case 4: upgrade_notice_id = reader.Int32(); break;
                case 5: show_id = reader.Int32(); break;
                case 6: attr_id = reader.Int32(); break;
                case 7: use_attr_table_id = reader.Int32(); break;
                case 8: use_attr_id = reader.Int32(); break;
                case 9: replace_mount_id = reader.Int32(); break;
                case 10: reader.Int32s(show_mount_star); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.String(3, upgrade_consume);
        writer.Int32(4, upgrade_notice_id);
        writer.Int32(5, show_id);
        writer.Int32(6, attr_id);
        writer.Int32(7, use_attr_table_id);
        writer.Int32(8, use_attr_id);
        writer.Int32(9, replace_mount_id);
        writer.Int32s(10, show_mount_star);
        writer.Unknown(this);
    }
}

public partial class CfgMountSeatInfo : WireRecord
{
    public int ui_index;
    public int unlock_item;
    public readonly List<CfgMountSeat> seat = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ui_index = reader.Int32(); break;
                case 2: unlock_item = reader.Int32(); break;
                case 3: seat.Add(reader.Record(new CfgMountSeat())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, ui_index);
        writer.Int32(2, unlock_item);
        writer.Records(3, seat);
        writer.Unknown(this);
    }
}

public partial class CfgMountSeat : WireRecord
{
    public int seat_id;
    public bool default_unlock;
    public int unlock_num;
    public string stick_bone = "";
    public EGenderType gender;
    public readonly List<CfgMountSeatShowInfo> show_info = [];
    public CfgControlInfo? player_control;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: seat_id = reader.Int32(); break;
                case 2: default_unlock = reader.Bool(); break;
                case 3: unlock_num = reader.Int32(); break;
                case 4: stick_bone = reader.String(); break;
                case 5: gender = (EGenderType)reader.Int32(); break;
                case 6: show_info.Add(reader.Record(new CfgMountSeatShowInfo())); break;
                case 7: player_control = reader.Record(player_control ?? new CfgControlInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, seat_id);
        writer.Bool(2, default_unlock);
        writer.Int32(3, unlock_num);
        writer.String(4, stick_bone);
        writer.Int32(5, (int)gender);
        writer.Records(6, show_info);
        writer.Record(7, player_control);
        writer.Unknown(this);
    }
}

public partial class CfgMountSeatShowInfo : WireRecord
{
    public int ride_role_num;
    public string stick_bone = "";
    public CfgControlInfo? player_control;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ride_role_num = reader.Int32(); break;
                case 2: stick_bone = reader.String(); break;
                case 3: player_control = reader.Record(player_control ?? new CfgControlInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, ride_role_num);
        writer.String(2, stick_bone);
        writer.Record(3, player_control);
        writer.Unknown(this);
    }
}

public partial class CfgMountDragonSkill : WireRecord
{
    public bool has_skill;
    public int unlock_skill_lv;
    public readonly List<CfgMountDragonSkillOcc> occ = [];
    public readonly List<CfgMountDragonSkillJie> jie = [];
    public readonly List<CfgMountDragonSkillLevel> level = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: has_skill = reader.Bool(); break;
                case 2: unlock_skill_lv = reader.Int32(); break;
                case 3: occ.Add(reader.Record(new CfgMountDragonSkillOcc())); break;
                case 4: jie.Add(reader.Record(new CfgMountDragonSkillJie())); break;
                case 5: level.Add(reader.Record(new CfgMountDragonSkillLevel())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, has_skill);
        writer.Int32(2, unlock_skill_lv);
        writer.Records(3, occ);
        writer.Records(4, jie);
        writer.Records(5, level);
        writer.Unknown(this);
    }
}

public partial class CfgMountDragonSkillJie : WireRecord
{
    public int level;
    public int cond_pet_star;
    public int cond_xingxia_star;
    public long power;
    public readonly List<CfgMountDragonSkillOccDesc> occ_desc = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: cond_pet_star = reader.Int32(); break;
                case 3: cond_xingxia_star = reader.Int32(); break;
                case 4: power = reader.Int64(); break;
                case 5: occ_desc.Add(reader.Record(new CfgMountDragonSkillOccDesc())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, cond_pet_star);
        writer.Int32(3, cond_xingxia_star);
        writer.Int64(4, power);
        writer.Records(5, occ_desc);
        writer.Unknown(this);
    }
}

public partial class CfgMountDragonSkillOcc : WireRecord
{
    public int occ;
    public int skill_id;
    public string desc_tag = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                case 3: desc_tag = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Int32(2, skill_id);
        writer.String(3, desc_tag);
        writer.Unknown(this);
    }
}

public partial class CfgMountDragonSkillOccDesc : WireRecord
{
    public int occ;
    public string desc_long = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: desc_long = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, desc_long);
        writer.Unknown(this);
    }
}

public partial class CfgMountDragonSkillLevel : WireRecord
{
    public int level;
    public long power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int64(2, power);
        writer.Unknown(this);
    }
}

public enum EMountType
{
    EMount_Normal = 0,
    EMount_ShenShou = 1,
}

public enum EMountMoveType
{
    EMountMove_None = 0,
    EMountMove_Walk = 1,
    EMountMove_Fly = 2,
    EMountMove_WalkAndFly = 3,
    EMountMove_Follow = 4,
}
