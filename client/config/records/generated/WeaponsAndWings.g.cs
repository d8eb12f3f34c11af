// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgShenbingConfig : WireRecord
{
    public CfgOccuShenbingOrder? occu_order;
    public readonly List<int> ban_change_scene = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu_order = reader.Record(occu_order ?? new CfgOccuShenbingOrder()); break;
                case 2: reader.Int32s(ban_change_scene); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, occu_order);
        writer.Int32s(2, ban_change_scene);
        writer.Unknown(this);
    }
}

public partial class CfgOccuShenbingOrder : WireRecord
{
    public readonly List<CfgShenbingOrder> order = [];
    public int default_id;
    public int create_default_id;
    public string occu_icon = "";
    public string occu_name = "";
    public string name_icon = "";
    public bool occu_state = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: order.Add(reader.Record(new CfgShenbingOrder())); break;
                case 3: default_id = reader.Int32(); break;
                case 4: create_default_id = reader.Int32(); break;
                case 5: occu_icon = reader.String(); break;
                case 6: occu_name = reader.String(); break;
                case 7: name_icon = reader.String(); break;
                case 8: occu_state = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(2, order);
        writer.Int32(3, default_id);
        writer.Int32(4, create_default_id);
        writer.String(5, occu_icon);
        writer.String(6, occu_name);
        writer.String(7, name_icon);
        writer.Bool(8, occu_state, true);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingOrder : WireRecord
{
    public int shenbing_id;
    public string part = "";
    public int dungeon_id;
    public string chapter = "";
    public bool is_lock_show = true;
    public bool is_hide;
    public string show_open_server_day = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shenbing_id = reader.Int32(); break;
                case 2: part = reader.String(); break;
                case 3: dungeon_id = reader.Int32(); break;
                case 4: chapter = reader.String(); break;
                case 5: is_lock_show = reader.Bool(); break;
                case 6: is_hide = reader.Bool(); break;
                case 7: show_open_server_day = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shenbing_id);
        writer.String(2, part);
        writer.Int32(3, dungeon_id);
        writer.String(4, chapter);
        writer.Bool(5, is_lock_show, true);
        writer.Bool(6, is_hide);
        writer.String(7, show_open_server_day);
        writer.Unknown(this);
    }
}

public partial class CfgShenbing : WireRecord
{
    public int id;
    public readonly List<CfgShenbingProp> prop = [];
    public string active_consume = "";
    public CfgShenbingClient? client;
    public int unlock_notice_id;
    public int timelimit_unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public int shishang_value;
    public int waiguan_weight = 1;
    public string des_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: prop.Add(reader.Record(new CfgShenbingProp())); break;
                case 3: active_consume = reader.String(); break;
                case 4: client = reader.Record(client ?? new CfgShenbingClient()); break;
                case 5: unlock_notice_id = reader.Int32(); break;
                case 6: timelimit_unlock_notice_id = reader.Int32(); break;
                case 7: timelimit_unlock_cost.Add(reader.String()); break;
                case 8: shishang_value = reader.Int32(); break;
                case 9: waiguan_weight = reader.Int32(); break;
                case 999: des_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, prop);
        writer.String(3, active_consume);
        writer.Record(4, client);
        writer.Int32(5, unlock_notice_id);
        writer.Int32(6, timelimit_unlock_notice_id);
        writer.Strings(7, timelimit_unlock_cost);
        writer.Int32(8, shishang_value);
        writer.Int32(9, waiguan_weight, 1);
        writer.String(999, des_name);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingClient : WireRecord
{
    public string name = "";
    public string icon = "";
    public string condition = "";
    public string bg_des = "";
    public int weaponId;
    public int battle_score;
    public string name_icon = "";
    public int ui_scene_id;
    public string class_icon = "";
    public EItemColorType item_class;
    public int show_item_id;
    public readonly List<CfgShenbingSpec> spec = [];
    public int link_weapon_soul;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: icon = reader.String(); break;
                case 3: condition = reader.String(); break;
                case 4: bg_des = reader.String(); break;
                case 5: weaponId = reader.Int32(); break;
                case 6: battle_score = reader.Int32(); break;
                case 7: name_icon = reader.String(); break;
                case 8: ui_scene_id = reader.Int32(); break;
                case 9: class_icon = reader.String(); break;
                case 10: item_class = (EItemColorType)reader.Int32(); break;
                case 11: show_item_id = reader.Int32(); break;
                case 12: spec.Add(reader.Record(new CfgShenbingSpec())); break;
                case 13: link_weapon_soul = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, icon);
        writer.String(3, condition);
        writer.String(4, bg_des);
        writer.Int32(5, weaponId);
        writer.Int32(6, battle_score);
        writer.String(7, name_icon);
        writer.Int32(8, ui_scene_id);
        writer.String(9, class_icon);
        writer.Int32(10, (int)item_class);
        writer.Int32(11, show_item_id);
        writer.Records(12, spec);
        writer.Int32(13, link_weapon_soul);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingSpec : WireRecord
{
    public int occu;
    public int gender;
    public int camp = -1;
    public int spec_id;
    public readonly List<int> fx_list = [];
    public readonly List<string> prefab = [];
    public readonly List<CfgUIAnimation> ui_anim = [];
    public int fsm_id;
    public int simple_fsm_id;
    public int wardrobe_camera_id;
    public int avatar_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: gender = reader.Int32(); break;
                case 3: camp = reader.Int32(); break;
                case 4: spec_id = reader.Int32(); break;
                case 5: reader.Int32s(fx_list); break;
                case 6: prefab.Add(reader.String()); break;
                case 7: ui_anim.Add(reader.Record(new CfgUIAnimation())); break;
                case 8: fsm_id = reader.Int32(); break;
                case 9: simple_fsm_id = reader.Int32(); break;
                case 12: wardrobe_camera_id = reader.Int32(); break;
                case 15: avatar_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Int32(2, gender);
        writer.Int32(3, camp, -1);
        writer.Int32(4, spec_id);
        writer.Int32s(5, fx_list);
        writer.Strings(6, prefab);
        writer.Records(7, ui_anim);
        writer.Int32(8, fsm_id);
        writer.Int32(9, simple_fsm_id);
        writer.Int32(12, wardrobe_camera_id);
        writer.Int32(15, avatar_id);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingProp : WireRecord
{
    public int lv;
    public string consume = "";
    public int attribute_table_id;
    public int upgrade_notice_id;
    public int show_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;
    public int replace_shenbing_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: lv = reader.Int32(); break;
                case 2: consume = reader.String(); break;
                case 3: attribute_table_id = reader.Int32(); break;
                case 4: upgrade_notice_id = reader.Int32(); break;
                case 5: show_id = reader.Int32(); break;
                case 6: attr_id = reader.Int32(); break;
                case 7: use_attr_table_id = reader.Int32(); break;
                case 8: use_attr_id = reader.Int32(); break;
                case 9: replace_shenbing_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, lv);
        writer.String(2, consume);
        writer.Int32(3, attribute_table_id);
        writer.Int32(4, upgrade_notice_id);
        writer.Int32(5, show_id);
        writer.Int32(6, attr_id);
        writer.Int32(7, use_attr_table_id);
        writer.Int32(8, use_attr_id);
        writer.Int32(9, replace_shenbing_id);
        writer.Unknown(this);
    }
}

public partial class CfgUIAnimation : WireRecord
{
    public string anim = "";
    public int animTime;
    public int fxID;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: anim = reader.String(); break;
                case 2: animTime = reader.Int32(); break;
                case 3: fxID = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, anim);
        writer.Int32(2, animTime);
        writer.Int32(3, fxID);
        writer.Unknown(this);
    }
}

public partial class CfgWingConfig : WireRecord
{
    public readonly List<CfgWingWardrobe> wardrobe = [];
    public string stand_anim = "";
    public string born_anim = "";
    public readonly List<CfgWingAdvance> advance = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wardrobe.Add(reader.Record(new CfgWingWardrobe())); break;
                case 2: stand_anim = reader.String(); break;
                case 3: born_anim = reader.String(); break;
                case 4: advance.Add(reader.Record(new CfgWingAdvance())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, wardrobe);
        writer.String(2, stand_anim);
        writer.String(3, born_anim);
        writer.Records(4, advance);
        writer.Unknown(this);
    }
}

public partial class CfgWingWardrobe : WireRecord
{
    public int wing_id;
    public bool is_lock_show;
    public bool has_item_show;
    public string show_open_server_day = "";
    public int show_need_level;
    public int show_need_wing;
    public bool is_hide;
    public string trigger = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wing_id = reader.Int32(); break;
                case 2: is_lock_show = reader.Bool(); break;
                case 3: has_item_show = reader.Bool(); break;
                case 4: show_open_server_day = reader.String(); break;
                case 5: show_need_level = reader.Int32(); break;
                case 6: show_need_wing = reader.Int32(); break;
                case 7: is_hide = reader.Bool(); break;
                case 8: trigger = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, wing_id);
        writer.Bool(2, is_lock_show);
        writer.Bool(3, has_item_show);
        writer.String(4, show_open_server_day);
        writer.Int32(5, show_need_level);
        writer.Int32(6, show_need_wing);
        writer.Bool(7, is_hide);
        writer.String(8, trigger);
        writer.Unknown(this);
    }
}

public partial class CfgWingAdvance : WireRecord
{
    public readonly List<int> wing_id = [];
    public readonly List<string> jie_name = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(wing_id); break;
                case 2: jie_name.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, wing_id);
        writer.Strings(2, jie_name);
        writer.Unknown(this);
    }
}

public partial class CfgWingSheet : WireRecord
{
    public int id;
    public CfgWingBaseInfo? base_info;
    public CfgWingClientInfo? client_info;
    public CfgWingAttr? attr;
    public readonly List<CfgWingStar> star = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: base_info = reader.Record(base_info ?? new CfgWingBaseInfo()); break;
                case 3: client_info = reader.Record(client_info ?? new CfgWingClientInfo()); break;
                case 4: attr = reader.Record(attr ?? new CfgWingAttr()); break;
                case 5: star.Add(reader.Record(new CfgWingStar())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, base_info);
        writer.Record(3, client_info);
        writer.Record(4, attr);
        writer.Records(5, star);
        writer.Unknown(this);
    }
}

public partial class CfgWingBaseInfo : WireRecord
{
    public string unlock_consume = "";
    public int unlock_notice_id;
    public int timelimit_unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public int before_unlock_id;
    public int unlock_skill_id;
    public bool other_unlock;
    public bool is_star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_consume = reader.String(); break;
                case 2: unlock_notice_id = reader.Int32(); break;
                case 3: timelimit_unlock_notice_id = reader.Int32(); break;
                case 4: timelimit_unlock_cost.Add(reader.String()); break;
                case 5: before_unlock_id = reader.Int32(); break;
                case 6: unlock_skill_id = reader.Int32(); break;
                case 7: other_unlock = reader.Bool(); break;
                case 8: is_star = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, unlock_consume);
        writer.Int32(2, unlock_notice_id);
        writer.Int32(3, timelimit_unlock_notice_id);
        writer.Strings(4, timelimit_unlock_cost);
        writer.Int32(5, before_unlock_id);
        writer.Int32(6, unlock_skill_id);
        writer.Bool(7, other_unlock);
        writer.Bool(8, is_star);
        writer.Unknown(this);
    }
}

public partial class CfgWingClientInfo : WireRecord
{
    public string prefab_name = "";
    public float min_hide_time = 12f;
    public float min_show_time = 4f;
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public string wing_stickbone = "";
    public string wing_anchors = "";
    public string name = "";
    public int avatar_id;
    public string icon = "";
    public string source = "";
    public float appear_anim_time = 1f;
    public float disappear_anim_time = 1f;
    public string stick_offset = "";
    private Vector3? m_StickOffset;
    public Vector3 StickOffset => m_StickOffset ??= CfgUtils.Str2Vec3(stick_offset);
    public int ui_scene_id;
    public readonly List<int> effects = [];
    public readonly List<int> ui_effects = [];
    public string class_bg = "";
    public string animator_name = "";
    public EItemColorType item_class;
    public int show_score;
    public int show_item_id;
    public bool disable_apper = true;
    public int ride_type = -1;
    public int disable_type; // for scripts alone
    public float max_hide_time = 14f;
    public float max_show_time = 6f;
    public float scale = 1f;
    public int wardrobe_camera_id;
    public int wing_fsm_id;
    public CfgAvatarControlInfo? avatar_control;
    public string preview_icon = "";
    public readonly List<CfgWingOccOffset> occ_offset = [];
    public string get_show_fx = "";
    public readonly List<CfgWingOccPrefab> occ_prefab = [];
    public bool is_rare;
    public string rare_desc = "";
    public readonly List<CfgWingOccuFsm> occu_fsm = [];
    public readonly List<CfgWingGenderPrefab> gender_prefab = [];
    public readonly List<CfgWingGenderOffset> gender_offset = [];
    public int culling_mode = 2;
    public float thickness;
    public int mecha_fsm_id;
    public readonly List<CfgWingOccMechaFsm> mecha_fsm = [];
    public bool display_panel = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prefab_name = reader.String(); break;
                case 2: min_hide_time = reader.Float(); break;
                case 3: min_show_time = reader.Float(); break;
                case 4: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 5: wing_stickbone = reader.String(); break;
                case 6: wing_anchors = reader.String(); break;
                case 7: name = reader.String(); break;
                case 8: avatar_id = reader.Int32(); break;
                case 9: icon = reader.String(); break;
                case 10: source = reader.String(); break;
                case 11: appear_anim_time = reader.Float(); break;
                case 12: disappear_anim_time = reader.Float(); break;
                case 13: stick_offset = reader.String(); break;
                case 14: ui_scene_id = reader.Int32(); break;
                case 15: reader.Int32s(effects); break;
                case 16: reader.Int32s(ui_effects); break;
                case 17: class_bg = reader.String(); break;
                case 18: animator_name = reader.String(); break;
                case 21: item_class = (EItemColorType)reader.Int32(); break;
                case 22: show_score = reader.Int32(); break;
                case 23: show_item_id = reader.Int32(); break;
                case 24: disable_apper = reader.Bool(); break;
                case 25: ride_type = reader.Int32(); break;
                case 26: disable_type = reader.Int32(); break;
                case 27: max_hide_time = reader.Float(); break;
                case 28: max_show_time = reader.Float(); break;
                case 29: scale = reader.Float(); break;
                case 30: wardrobe_camera_id = reader.Int32(); break;
                case 31: wing_fsm_id = reader.Int32(); break;
                case 32: avatar_control = reader.Record(avatar_control ?? new CfgAvatarControlInfo()); break;
                case 33: preview_icon = reader.String(); break;
                case 34: occ_offset.Add(reader.Record(new CfgWingOccOffset())); break;
                case 35: get_show_fx = reader.String(); break;
                case 36: occ_prefab.Add(reader.Record(new CfgWingOccPrefab())); break;
                case 37: is_rare = reader.Bool(); break;
                case 38: rare_desc = reader.String(); break;
                case 39: occu_fsm.Add(reader.Record(new CfgWingOccuFsm())); break;
                case 40: gender_prefab.Add(reader.Record(new CfgWingGenderPrefab())); break;
                case 41: gender_offset.Add(reader.Record(new CfgWingGenderOffset())); break;
                case 42: culling_mode = reader.Int32(); break;
                case 43: thickness = reader.Float(); break;
                case 44: mecha_fsm_id = reader.Int32(); break;
                case 45: mecha_fsm.Add(reader.Record(new CfgWingOccMechaFsm())); break;
                case 46: display_panel = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, prefab_name);
        writer.Float(2, min_hide_time, 12f);
        writer.Float(3, min_show_time, 4f);
        writer.Records(4, animation_info);
        writer.String(5, wing_stickbone);
        writer.String(6, wing_anchors);
        writer.String(7, name);
        writer.Int32(8, avatar_id);
        writer.String(9, icon);
        writer.String(10, source);
        writer.Float(11, appear_anim_time, 1f);
        writer.Float(12, disappear_anim_time, 1f);
        writer.String(13, stick_offset);
        writer.Int32(14, ui_scene_id);
        writer.Int32s(15, effects);
        writer.Int32s(16, ui_effects);
        writer.String(17, class_bg);
        writer.String(18, animator_name);
        writer.Int32(21, (int)item_class);
        writer.Int32(22, show_score);
        writer.Int32(23, show_item_id);
        writer.Bool(24, disable_apper, true);
        writer.Int32(25, ride_type, -1);
        writer.Int32(26, disable_type);
        writer.Float(27, max_hide_time, 14f);
        writer.Float(28, max_show_time, 6f);
        writer.Float(29, scale, 1f);
        writer.Int32(30, wardrobe_camera_id);
        writer.Int32(31, wing_fsm_id);
        writer.Record(32, avatar_control);
        writer.String(33, preview_icon);
        writer.Records(34, occ_offset);
        writer.String(35, get_show_fx);
        writer.Records(36, occ_prefab);
        writer.Bool(37, is_rare);
        writer.String(38, rare_desc);
        writer.Records(39, occu_fsm);
        writer.Records(40, gender_prefab);
        writer.Records(41, gender_offset);
        writer.Int32(42, culling_mode, 2);
        writer.Float(43, thickness);
        writer.Int32(44, mecha_fsm_id);
        writer.Records(45, mecha_fsm);
        writer.Bool(46, display_panel, true);
        writer.Unknown(this);
    }
}

public partial class CfgWingOccMechaFsm : WireRecord
{
    public int occ;
    public int fsm_enter_mecha_state;
    public int mecha_fsm_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: fsm_enter_mecha_state = reader.Int32(); break;
                case 3: mecha_fsm_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Int32(2, fsm_enter_mecha_state);
        writer.Int32(3, mecha_fsm_id);
        writer.Unknown(this);
    }
}

public partial class CfgWingOccOffset : WireRecord
{
    public int occ;
    public string offset = "";
    private Vector3? m_Offset;
    public Vector3 Offset => m_Offset ??= CfgUtils.Str2Vec3(offset);

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, offset);
        writer.Unknown(this);
    }
}

public partial class CfgWingOccPrefab : WireRecord
{
    public int occ;
    public string prefab_name = "";
    public float scale = 1f;
    public readonly List<int> effects = [];
    public readonly List<int> ui_effects = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: scale = reader.Float(); break;
                case 4: reader.Int32s(effects); break;
                case 5: reader.Int32s(ui_effects); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, prefab_name);
        writer.Float(3, scale, 1f);
        writer.Int32s(4, effects);
        writer.Int32s(5, ui_effects);
        writer.Unknown(this);
    }
}

public partial class CfgWingAttr : WireRecord
{
    public int attr_table_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr_table_id = reader.Int32(); break;
                case 2: attr_id = reader.Int32(); break;
                case 3: use_attr_table_id = reader.Int32(); break;
                case 4: use_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, attr_table_id);
        writer.Int32(2, attr_id);
        writer.Int32(3, use_attr_table_id);
        writer.Int32(4, use_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgWingOccuFsm : WireRecord
{
    public int occu;
    public int wardrobe_afx_id;
    public int avatar_fsm_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: wardrobe_afx_id = reader.Int32(); break;
                case 3: avatar_fsm_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Int32(2, wardrobe_afx_id);
        writer.Int32(3, avatar_fsm_id);
        writer.Unknown(this);
    }
}

public partial class CfgWingGenderOffset : WireRecord
{
    public int gender;
    public string offset = "";
    private Vector3? m_Offset;
    public Vector3 Offset => m_Offset ??= CfgUtils.Str2Vec3(offset);

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gender = reader.Int32(); break;
                case 2: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gender);
        writer.String(2, offset);
        writer.Unknown(this);
    }
}

public partial class CfgWingGenderPrefab : WireRecord
{
    public int gender;
    public string prefab_name = "";
    public float scale = 1f;
    public readonly List<int> effects = [];
    public readonly List<int> ui_effects = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gender = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: scale = reader.Float(); break;
                case 4: reader.Int32s(effects); break;
                case 5: reader.Int32s(ui_effects); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gender);
        writer.String(2, prefab_name);
        writer.Float(3, scale, 1f);
        writer.Int32s(4, effects);
        writer.Int32s(5, ui_effects);
        writer.Unknown(this);
    }
}

public partial class CfgWingStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;
    public int replace_wing_id;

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
                case 9: replace_wing_id = reader.Int32(); break;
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
        writer.Int32(9, replace_wing_id);
        writer.Unknown(this);
    }
}
