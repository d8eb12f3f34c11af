// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgCreatureArtSheet : WireRecord
{
    public int id;
    public EEditorCreatureArt art_type;
    public string des_title = "";
    public string prefab_name = "";
    public float scale;
    public int mat_type;
    public string animator_name = "";
    public string controller_name = "";
    public int layer = -1;
    public int fsm_id;
    public int xp_fsm_id;
    public int swim_fsm_id;
    public int avatar_id;
    public string head_icon = "";
    public int attach_fx_id;
    public int born_fx_id;
    public int death_fx_id;
    public int death_replace_fx_id;
    public int hit_fx_id;
    public int zone_effect_id;
    public float effect_scale = 1f;
    public int be_hit_audio_type = 1;
    public int collider_audio_id;
    public int audioSetMode;
    public int ride_height;
    public int anim_speed_id;
    public CfgIconInfo? icon_info;
    public CfgControlInfo? control_info;
    public string des_content = "";
    public int difficulty_degree;
    public string element = "";
    public float speed_limit;
    public int figure_type;
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public int dialog_camera_id;
    public bool shield_shadow;
    public float shadow_factor = 0.8f;
    public readonly List<CfgCreatureArtColorInfo> color_info = [];
    public string dialog_init_ani_name = "";
    public string dialog_default_ani_name = "stand";
    public int wing_id;
    public int culling_mode = 2;
    public readonly List<CfgAniUIHeadBonePos> ani_ui_head_pos = [];
    public bool shield_rotate;
    public float rotation_time = 0.2f;
    public CfgNavMeshObsInfo? obs_info;
    public CfgAvatarControlInfo? avatar_control;
    public float root_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: art_type = (EEditorCreatureArt)reader.Int32(); break;
                case 3: des_title = reader.String(); break;
                case 4: prefab_name = reader.String(); break;
                case 5: scale = reader.Float(); break;
                case 6: mat_type = reader.Int32(); break;
                case 7: animator_name = reader.String(); break;
                case 8: controller_name = reader.String(); break;
                case 9: layer = reader.Int32(); break;
                case 10: fsm_id = reader.Int32(); break;
                case 11: xp_fsm_id = reader.Int32(); break;
                case 12: swim_fsm_id = reader.Int32(); break;
                case 13: avatar_id = reader.Int32(); break;
                case 14: head_icon = reader.String(); break;
                case 15: attach_fx_id = reader.Int32(); break;
                case 16: born_fx_id = reader.Int32(); break;
                case 17: death_fx_id = reader.Int32(); break;
                case 18: death_replace_fx_id = reader.Int32(); break;
                case 19: hit_fx_id = reader.Int32(); break;
                case 20: zone_effect_id = reader.Int32(); break;
                case 21: effect_scale = reader.Float(); break;
                case 22: be_hit_audio_type = reader.Int32(); break;
                case 23: collider_audio_id = reader.Int32(); break;
                case 24: audioSetMode = reader.Int32(); break;
                case 25: ride_height = reader.Int32(); break;
                case 26: anim_speed_id = reader.Int32(); break;
                case 27: icon_info = reader.Record(icon_info ?? new CfgIconInfo()); break;
                case 28: control_info = reader.Record(control_info ?? new CfgControlInfo()); break;
                case 29: des_content = reader.String(); break;
                case 30: difficulty_degree = reader.Int32(); break;
                case 31: element = reader.String(); break;
                case 32: speed_limit = reader.Float(); break;
                case 33: figure_type = reader.Int32(); break;
                case 34: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 35: dialog_camera_id = reader.Int32(); break;
                case 36: shield_shadow = reader.Bool(); break;
                case 37: shadow_factor = reader.Float(); break;
                case 38: color_info.Add(reader.Record(new CfgCreatureArtColorInfo())); break;
                case 39: dialog_init_ani_name = reader.String(); break;
                case 40: dialog_default_ani_name = reader.String(); break;
                case 41: wing_id = reader.Int32(); break;
                case 42: culling_mode = reader.Int32(); break;
                case 43: ani_ui_head_pos.Add(reader.Record(new CfgAniUIHeadBonePos())); break;
                case 44: shield_rotate = reader.Bool(); break;
                case 45: rotation_time = reader.Float(); break;
                case 46: obs_info = reader.Record(obs_info ?? new CfgNavMeshObsInfo()); break;
                case 47: avatar_control = reader.Record(avatar_control ?? new CfgAvatarControlInfo()); break;
                case 48: root_height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, (int)art_type);
        writer.String(3, des_title);
        writer.String(4, prefab_name);
        writer.Float(5, scale);
        writer.Int32(6, mat_type);
        writer.String(7, animator_name);
        writer.String(8, controller_name);
        writer.Int32(9, layer, -1);
        writer.Int32(10, fsm_id);
        writer.Int32(11, xp_fsm_id);
        writer.Int32(12, swim_fsm_id);
        writer.Int32(13, avatar_id);
        writer.String(14, head_icon);
        writer.Int32(15, attach_fx_id);
        writer.Int32(16, born_fx_id);
        writer.Int32(17, death_fx_id);
        writer.Int32(18, death_replace_fx_id);
        writer.Int32(19, hit_fx_id);
        writer.Int32(20, zone_effect_id);
        writer.Float(21, effect_scale, 1f);
        writer.Int32(22, be_hit_audio_type, 1);
        writer.Int32(23, collider_audio_id);
        writer.Int32(24, audioSetMode);
        writer.Int32(25, ride_height);
        writer.Int32(26, anim_speed_id);
        writer.Record(27, icon_info);
        writer.Record(28, control_info);
        writer.String(29, des_content);
        writer.Int32(30, difficulty_degree);
        writer.String(31, element);
        writer.Float(32, speed_limit);
        writer.Int32(33, figure_type);
        writer.Records(34, animation_info);
        writer.Int32(35, dialog_camera_id);
        writer.Bool(36, shield_shadow);
        writer.Float(37, shadow_factor, 0.8f);
        writer.Records(38, color_info);
        writer.String(39, dialog_init_ani_name);
        writer.String(40, dialog_default_ani_name, "stand");
        writer.Int32(41, wing_id);
        writer.Int32(42, culling_mode, 2);
        writer.Records(43, ani_ui_head_pos);
        writer.Bool(44, shield_rotate);
        writer.Float(45, rotation_time, 0.2f);
        writer.Record(46, obs_info);
        writer.Record(47, avatar_control);
        writer.Float(48, root_height);
        writer.Unknown(this);
    }
}

public partial class CfgAniUIHeadBonePos : WireRecord
{
    public string ani_name = "";
    public float x;
    public float y;
    public float z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani_name = reader.String(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ani_name);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureArtColorInfo : WireRecord
{
    public string property_name = "";
    public int color_r;
    public int color_g;
    public int color_b;
    public int color_a;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_name = reader.String(); break;
                case 2: color_r = reader.Int32(); break;
                case 3: color_g = reader.Int32(); break;
                case 4: color_b = reader.Int32(); break;
                case 5: color_a = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, property_name);
        writer.Int32(2, color_r);
        writer.Int32(3, color_g);
        writer.Int32(4, color_b);
        writer.Int32(5, color_a);
        writer.Unknown(this);
    }
}

public partial class CfgAvatarControlInfo : WireRecord
{
    public float height = 2f;
    public float radius;
    public string center = "";
    private Vector3? m_Center;
    public Vector3 Center => m_Center ??= CfgUtils.Str2Vec3(center);
    public float fly_height;
    public float head_height;
    public float pitch;
    public float yaw;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: height = reader.Float(); break;
                case 2: radius = reader.Float(); break;
                case 3: center = reader.String(); break;
                case 4: fly_height = reader.Float(); break;
                case 5: head_height = reader.Float(); break;
                case 6: pitch = reader.Float(); break;
                case 7: yaw = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, height, 2f);
        writer.Float(2, radius);
        writer.String(3, center);
        writer.Float(4, fly_height);
        writer.Float(5, head_height);
        writer.Float(6, pitch);
        writer.Float(7, yaw);
        writer.Unknown(this);
    }
}

public partial class CfgControlInfo : WireRecord
{
    public int type;
    public float height = 2f;
    public string center = "[0,1,0]";
    private Vector3? m_center_pos;
    public Vector3 center_pos => m_center_pos ??= CfgUtils.Str2Vec3(center);
    private Vector3? m_Center;
    public Vector3 Center => m_Center ??= CfgUtils.Str2Vec3(center);
    public string size = "";
    private Vector3? m_Size;
    public Vector3 Size => m_Size ??= CfgUtils.Str2Vec3(size);
    public float radius = 0.5f;
    public bool trigger;
    public float fly_height;
    public float pitch;
    public float yaw;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: height = reader.Float(); break;
                case 3: center = reader.String(); break;
                case 4: size = reader.String(); break;
                case 5: radius = reader.Float(); break;
                case 6: trigger = reader.Bool(); break;
                case 7: fly_height = reader.Float(); break;
                case 8: pitch = reader.Float(); break;
                case 9: yaw = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.Float(2, height, 2f);
        writer.String(3, center, "[0,1,0]");
        writer.String(4, size);
        writer.Float(5, radius, 0.5f);
        writer.Bool(6, trigger);
        writer.Float(7, fly_height);
        writer.Float(8, pitch);
        writer.Float(9, yaw);
        writer.Unknown(this);
    }
}

public partial class CfgNavMeshObsInfo : WireRecord
{
    public bool use;
    public bool box;
    public string center = "[0,1,0]";
    public string size = "";
    public float radius = 0.5f;
    public float height = 2f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: use = reader.Bool(); break;
                case 2: box = reader.Bool(); break;
                case 3: center = reader.String(); break;
                case 4: size = reader.String(); break;
                case 5: radius = reader.Float(); break;
                case 6: height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, use);
        writer.Bool(2, box);
        writer.String(3, center, "[0,1,0]");
        writer.String(4, size);
        writer.Float(5, radius, 0.5f);
        writer.Float(6, height, 2f);
        writer.Unknown(this);
    }
}

public partial class CfgIconInfo : WireRecord
{
    public int default_icon_id;
    public int red_icon_id;
    public int blue_icon_id;
    public bool minimap_no_show;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: default_icon_id = reader.Int32(); break;
                case 2: red_icon_id = reader.Int32(); break;
                case 3: blue_icon_id = reader.Int32(); break;
                case 4: minimap_no_show = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, default_icon_id);
        writer.Int32(2, red_icon_id);
        writer.Int32(3, blue_icon_id);
        writer.Bool(4, minimap_no_show);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadAnimationInfo : WireRecord
{
    public string name = "";
    public int loop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: loop = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, loop);
        writer.Unknown(this);
    }
}

public partial class CfgModelSheet : WireRecord
{
    public int id;
    public string mesh = "";
    public string mesh_mid = "";
    public readonly List<CfgModelMatSheet> mat_infos = [];
    public int enable_dynamic_bone;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: mesh = reader.String(); break;
                case 3: mesh_mid = reader.String(); break;
                case 4: mat_infos.Add(reader.Record(new CfgModelMatSheet())); break;
                case 5: enable_dynamic_bone = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, mesh);
        writer.String(3, mesh_mid);
        writer.Records(4, mat_infos);
        writer.Int32(5, enable_dynamic_bone);
        writer.Unknown(this);
    }
}

public partial class CfgModelMatSheet : WireRecord
{
    public int type;
    public string mat_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: mat_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.String(2, mat_name);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerNpcFsmConfig : WireRecord
{
    public readonly List<CfgPlayerNpcFsmInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new CfgPlayerNpcFsmInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerNpcFsmInfo : WireRecord
{
    public int occu;
    public int fsm_type;
    public int fsm_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: fsm_type = reader.Int32(); break;
                case 3: fsm_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Int32(2, fsm_type);
        writer.Int32(3, fsm_id);
        writer.Unknown(this);
    }
}

public enum EEditorCreatureArt
{
    Monster = 0,
    Npc = 1,
    Pet = 2,
    Elite = 3,
    Boss = 4,
    WorldBoss = 5,
    Others = 6,
}
