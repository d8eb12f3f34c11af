// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPlayerTempleteConfig : WireRecord
{
    public readonly List<CfgPlayerTemplete> player_info = [];
    public CfgDefFashionInfos? def_fashions;
    public CfgPlayerBornInfo? born_info;
    public readonly List<CfgAniWeaponInfo> ani_info = [];
    public readonly List<string> hide_weapon_ani = [];
    public float shadow_factor = 0.8f;
    public int be_hit_audio_type;
    public readonly List<CfgAniUIHeadOffset> ani_head = [];
    public readonly List<string> disable_dbone_ani = [];
    public readonly List<CfgAniDynamicBoneInfo> dbone_ani_info = [];
    public readonly List<CfgAniDynamicBonePart> disable_dbone_part = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: player_info.Add(reader.Record(new CfgPlayerTemplete())); break;
                case 2: def_fashions = reader.Record(def_fashions ?? new CfgDefFashionInfos()); break;
                case 3: born_info = reader.Record(born_info ?? new CfgPlayerBornInfo()); break;
                case 4: ani_info.Add(reader.Record(new CfgAniWeaponInfo())); break;
                case 5: hide_weapon_ani.Add(reader.String()); break;
                case 6: shadow_factor = reader.Float(); break;
                case 7: be_hit_audio_type = reader.Int32(); break;
                case 8: ani_head.Add(reader.Record(new CfgAniUIHeadOffset())); break;
                case 9: disable_dbone_ani.Add(reader.String()); break;
                case 10: dbone_ani_info.Add(reader.Record(new CfgAniDynamicBoneInfo())); break;
                case 11: disable_dbone_part.Add(reader.Record(new CfgAniDynamicBonePart())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, player_info);
        writer.Record(2, def_fashions);
        writer.Record(3, born_info);
        writer.Records(4, ani_info);
        writer.Strings(5, hide_weapon_ani);
        writer.Float(6, shadow_factor, 0.8f);
        writer.Int32(7, be_hit_audio_type);
        writer.Records(8, ani_head);
        writer.Strings(9, disable_dbone_ani);
        writer.Records(10, dbone_ani_info);
        writer.Records(11, disable_dbone_part);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerTemplete : WireRecord
{
    public int style;
    public string occupation_icon = "";
    public readonly List<CfgPlayerGenderInfo> gender_info = [];
    public readonly List<CfgPreloadAnimationInfo> ani_info = [];
    public readonly List<int> preload_skill = [];
    public string name = "";
    public int default_weapon_occ;
    public readonly List<CfgDefFashionInfo> born_fashion = [];
    public readonly List<CfgFashionInfo> create_role_fashion = [];
    public readonly List<CfgFigureData> figure = [];
    public int default_gender;
    public readonly List<CfgPlayerSpecFsm> fsm = [];
    public bool is_open = true;
    public CfgPlayerGhostTrails? player_ghost_trails;
    public readonly List<CfgPlayerCreateTimeAdapter> create_time_adapter = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: style = reader.Int32(); break;
                case 2: occupation_icon = reader.String(); break;
                case 3: gender_info.Add(reader.Record(new CfgPlayerGenderInfo())); break;
                case 4: ani_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 5: reader.Int32s(preload_skill); break;
                case 6: name = reader.String(); break;
                case 7: default_weapon_occ = reader.Int32(); break;
                case 8: born_fashion.Add(reader.Record(new CfgDefFashionInfo())); break;
                case 9: create_role_fashion.Add(reader.Record(new CfgFashionInfo())); break;
                case 10: figure.Add(reader.Record(new CfgFigureData())); break;
                case 11: default_gender = reader.Int32(); break;
                case 12: fsm.Add(reader.Record(new CfgPlayerSpecFsm())); break;
                case 13: is_open = reader.Bool(); break;
                case 14: player_ghost_trails = reader.Record(player_ghost_trails ?? new CfgPlayerGhostTrails()); break;
                case 16: create_time_adapter.Add(reader.Record(new CfgPlayerCreateTimeAdapter())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, style);
        writer.String(2, occupation_icon);
        writer.Records(3, gender_info);
        writer.Records(4, ani_info);
        writer.Int32s(5, preload_skill);
        writer.String(6, name);
        writer.Int32(7, default_weapon_occ);
        writer.Records(8, born_fashion);
        writer.Records(9, create_role_fashion);
        writer.Records(10, figure);
        writer.Int32(11, default_gender);
        writer.Records(12, fsm);
        writer.Bool(13, is_open, true);
        writer.Record(14, player_ghost_trails);
        writer.Records(16, create_time_adapter);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerCreateTimeAdapter : WireRecord
{
    public int game_id;
    public string create_enable_time = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 16: game_id = reader.Int32(); break;
                case 17: create_enable_time = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(16, game_id);
        writer.String(17, create_enable_time);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerGhostTrails : WireRecord
{
    public string fx_Name = "";
    public int fx_StickMode;
    public int fx_StickBone;
    public string fx_StickOffestPos = "[0,0,0]";
    public string fx_StickOffsetRot = "[0,0,0]";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fx_Name = reader.String(); break;
                case 2: fx_StickMode = reader.Int32(); break;
                case 3: fx_StickBone = reader.Int32(); break;
                case 4: fx_StickOffestPos = reader.String(); break;
                case 5: fx_StickOffsetRot = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, fx_Name);
        writer.Int32(2, fx_StickMode);
        writer.Int32(3, fx_StickBone);
        writer.String(4, fx_StickOffestPos, "[0,0,0]");
        writer.String(5, fx_StickOffsetRot, "[0,0,0]");
        writer.Unknown(this);
    }
}

public partial class CfgFigureData : WireRecord
{
    public int part_index;
    public float min;
    public float max;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_index = reader.Int32(); break;
                case 2: min = reader.Float(); break;
                case 3: max = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part_index);
        writer.Float(2, min);
        writer.Float(3, max);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerControlInfo : WireRecord
{
    public float skinWidth = 0.01f;
    public float height = 2f;
    public string center = "[0,1,0]";
    private Vector3? m_Center;
    public Vector3 Center => m_Center ??= CfgUtils.Str2Vec3(center);
    public float radius = 0.3f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skinWidth = reader.Float(); break;
                case 2: height = reader.Float(); break;
                case 3: center = reader.String(); break;
                case 4: radius = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, skinWidth, 0.01f);
        writer.Float(2, height, 2f);
        writer.String(3, center, "[0,1,0]");
        writer.Float(4, radius, 0.3f);
        writer.Unknown(this);
    }
}

public partial class CfgAniWeaponInfo : WireRecord
{
    public int weapon_occu;
    public readonly List<string> animation = [];
    public readonly List<string> xp_animation = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_occu = reader.Int32(); break;
                case 2: animation.Add(reader.String()); break;
                case 3: xp_animation.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weapon_occu);
        writer.Strings(2, animation);
        writer.Strings(3, xp_animation);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerGenderInfo : WireRecord
{
    public int weapon_occu;
    public string bone = "";
    public string animator = "";
    public int audio_occu;
    public bool is_open = true;
    public int gender;
    public int face_id;
    public int dialog_camera_id;
    public int ride_dialog_camera_id;
    public int fly_dialog_camera_id;
    public int zone_effect_id;
    public int avatar_id;
    public int multi_avatar_id;
    public CfgPlayerControlInfo? control_info;
    public CfgAvatarControlInfo? avatar_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_occu = reader.Int32(); break;
                case 2: bone = reader.String(); break;
                case 3: animator = reader.String(); break;
                case 4: audio_occu = reader.Int32(); break;
                case 5: is_open = reader.Bool(); break;
                case 6: gender = reader.Int32(); break;
                case 7: face_id = reader.Int32(); break;
                case 8: dialog_camera_id = reader.Int32(); break;
                case 9: ride_dialog_camera_id = reader.Int32(); break;
                case 10: fly_dialog_camera_id = reader.Int32(); break;
                case 11: zone_effect_id = reader.Int32(); break;
                case 12: avatar_id = reader.Int32(); break;
                case 13: multi_avatar_id = reader.Int32(); break;
                case 14: control_info = reader.Record(control_info ?? new CfgPlayerControlInfo()); break;
                case 15: avatar_info = reader.Record(avatar_info ?? new CfgAvatarControlInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weapon_occu);
        writer.String(2, bone);
        writer.String(3, animator);
        writer.Int32(4, audio_occu);
        writer.Bool(5, is_open, true);
        writer.Int32(6, gender);
        writer.Int32(7, face_id);
        writer.Int32(8, dialog_camera_id);
        writer.Int32(9, ride_dialog_camera_id);
        writer.Int32(10, fly_dialog_camera_id);
        writer.Int32(11, zone_effect_id);
        writer.Int32(12, avatar_id);
        writer.Int32(13, multi_avatar_id);
        writer.Record(14, control_info);
        writer.Record(15, avatar_info);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerSpecFsm : WireRecord
{
    public int spec_id;
    public int fsm_id;
    public string ui_scene_default_anim = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: spec_id = reader.Int32(); break;
                case 2: fsm_id = reader.Int32(); break;
                case 3: ui_scene_default_anim = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, spec_id);
        writer.Int32(2, fsm_id);
        writer.String(3, ui_scene_default_anim);
        writer.Unknown(this);
    }
}

public partial class CfgFashionInfo : WireRecord
{
    public EFashionPosType pos = (EFashionPosType)12; // EFashionPos_Max
    public readonly List<int> id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = (EFashionPosType)reader.Int32(); break;
                case 2: reader.Int32s(id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pos, 12);
        writer.Int32s(2, id);
        writer.Unknown(this);
    }
}

public partial class CfgDefFashionInfos : WireRecord
{
    public readonly List<CfgDefFashionInfo> fashion = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion.Add(reader.Record(new CfgDefFashionInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, fashion);
        writer.Unknown(this);
    }
}

public partial class CfgDefFashionInfo : WireRecord
{
    public EFashionPosType pos = (EFashionPosType)12; // EFashionPos_Max
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = (EFashionPosType)reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pos, 12);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerBornInfo : WireRecord
{
    public int born_scene;
    public int born_point_id;
    public int delay_delete_level;
    public int newbie_dungeon;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: born_scene = reader.Int32(); break;
                case 2: born_point_id = reader.Int32(); break;
                case 4: delay_delete_level = reader.Int32(); break;
                case 5: newbie_dungeon = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, born_scene);
        writer.Int32(2, born_point_id);
        writer.Int32(4, delay_delete_level);
        writer.Int32(5, newbie_dungeon);
        writer.Unknown(this);
    }
}

public partial class CfgCreatePlayerConfig : WireRecord
{
    public readonly List<CfgSelectPlayerInfo> select_info = [];
    public readonly List<string> preload_fx = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: select_info.Add(reader.Record(new CfgSelectPlayerInfo())); break;
                case 2: preload_fx.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, select_info);
        writer.Strings(2, preload_fx);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponClientInfo : WireRecord
{
    public int occu;
    public string weapon_name = "";
    public string weapon_icon = "";
    public string weapon_des = "";
    public int weapon_star;
    public string weapon_video = "";
    public string occu_icon = "";
    public string weapon_icon1 = "";
    public string occu_info_img = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: weapon_name = reader.String(); break;
                case 3: weapon_icon = reader.String(); break;
                case 4: weapon_des = reader.String(); break;
                case 5: weapon_star = reader.Int32(); break;
                case 6: weapon_video = reader.String(); break;
                case 7: occu_icon = reader.String(); break;
                case 8: weapon_icon1 = reader.String(); break;
                case 9: occu_info_img = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.String(2, weapon_name);
        writer.String(3, weapon_icon);
        writer.String(4, weapon_des);
        writer.Int32(5, weapon_star);
        writer.String(6, weapon_video);
        writer.String(7, occu_icon);
        writer.String(8, weapon_icon1);
        writer.String(9, occu_info_img);
        writer.Unknown(this);
    }
}

public partial class CfgSelectPlayerInfo : WireRecord
{
    public int index;
    public string position = "";
    private Vector3? m_Position;
    public Vector3 Position => m_Position ??= CfgUtils.Str2Vec3(position);
    public string angles = "";
    private Vector3? m_Angles;
    public Vector3 Angles => m_Angles ??= CfgUtils.Str2Vec3(angles);
    public string scale = "";
    private Vector3? m_Scale;
    public Vector3 Scale => m_Scale ??= CfgUtils.Str2Vec3(scale);
    public CfgSelectPlayerAniInfo? ani_info;
    public readonly List<CfgSelectPlayerAniInfo> occu_ani_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 3: position = reader.String(); break;
                case 4: angles = reader.String(); break;
                case 5: scale = reader.String(); break;
                case 10: ani_info = reader.Record(ani_info ?? new CfgSelectPlayerAniInfo()); break;
                case 11: occu_ani_info.Add(reader.Record(new CfgSelectPlayerAniInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(3, position);
        writer.String(4, angles);
        writer.String(5, scale);
        writer.Record(10, ani_info);
        writer.Records(11, occu_ani_info);
        writer.Unknown(this);
    }
}

public partial class CfgSelectPlayerAniInfo : WireRecord
{
    public int occu_id;
    public int gender;
    public int camp;
    public string animation = "";
    public int simple_fsm_id;
    public int go_simple_fsm;
    public int back_simple_fsm;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu_id = reader.Int32(); break;
                case 2: gender = reader.Int32(); break;
                case 3: camp = reader.Int32(); break;
                case 11: animation = reader.String(); break;
                case 12: simple_fsm_id = reader.Int32(); break;
                case 13: go_simple_fsm = reader.Int32(); break;
                case 14: back_simple_fsm = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu_id);
        writer.Int32(2, gender);
        writer.Int32(3, camp);
        writer.String(11, animation);
        writer.Int32(12, simple_fsm_id);
        writer.Int32(13, go_simple_fsm);
        writer.Int32(14, back_simple_fsm);
        writer.Unknown(this);
    }
}

public partial class CfgAniUIHeadOffset : WireRecord
{
    public string ani_name = "";
    public float offset_y;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani_name = reader.String(); break;
                case 2: offset_y = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ani_name);
        writer.Float(2, offset_y);
        writer.Unknown(this);
    }
}

public partial class CfgAniDynamicBoneInfo : WireRecord
{
    public int occu;
    public readonly List<string> animation = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: animation.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Strings(2, animation);
        writer.Unknown(this);
    }
}

public partial class CfgAniDynamicBonePart : WireRecord
{
    public string part_name = "";
    public readonly List<string> animation = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_name = reader.String(); break;
                case 2: animation.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, part_name);
        writer.Strings(2, animation);
        writer.Unknown(this);
    }
}
