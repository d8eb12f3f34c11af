// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPetConfig : WireRecord
{
    public int default_pet_id;
    public float max_follow_dis;
    public float min_follow_dis;
    public float follow_offset;
    public float force_follow_dis;
    public float patrol_radius;
    public float patrol_interal_min;
    public float patrol_interal_max;
    public float fight_change_cd;
    public int default_ui_scene_id;
    public float use_skill_interval;
    public CfgPetBase? @base;
    public readonly List<CfgPetRecommend> recommend = [];
    public CfgPetNewbie? newbie;
    public float far_distance = 1.9f;
    public float near_distance = 1f;
    public float dragon_skill_range = 14f;
    public float skill_range;
    public readonly List<CfgPetUpgradeNotice> upgrade_notice = [];
    public readonly List<CfgPetUpgradeStarNotice> upgrade_star_notice = [];
    public int catch_common_item;
    public int activity_id;
    public readonly List<CfgPetCatchScene> pet_catch_scene = [];
    public CfgPetCatchSoloScene? pet_catch_solo_scene;
    public CfgPetCatchQTE? pet_catch_qte;
    public string catch_fail_award = "";
    public float fight_follow_dis;
    public int min_lucky_value;
    public int max_lucky_value;
    public readonly List<CfgPetAtkPropertyType> atk_property = [];
    public int respawn_second = 90;
    public EPetRarityType min_fight_rarity;
    public string super_pet_consume = "";
    public string super_pet_drop = "";
    public CfgPetRarityLink? pet_rarity_link;
    public float pet_juexing_scale;
    public int pet_juexing_scale_buff;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: default_pet_id = reader.Int32(); break;
                case 2: max_follow_dis = reader.Float(); break;
                case 3: min_follow_dis = reader.Float(); break;
                case 4: follow_offset = reader.Float(); break;
                case 5: force_follow_dis = reader.Float(); break;
                case 6: patrol_radius = reader.Float(); break;
                case 7: patrol_interal_min = reader.Float(); break;
                case 8: patrol_interal_max = reader.Float(); break;
                case 9: fight_change_cd = reader.Float(); break;
                case 10: default_ui_scene_id = reader.Int32(); break;
                case 11: use_skill_interval = reader.Float(); break;
                case 12: @base = reader.Record(@base ?? new CfgPetBase()); break;
                case 13: recommend.Add(reader.Record(new CfgPetRecommend())); break;
                case 14: newbie = reader.Record(newbie ?? new CfgPetNewbie()); break;
                case 16: far_distance = reader.Float(); break;
                case 17: near_distance = reader.Float(); break;
                case 18: dragon_skill_range = reader.Float(); break;
                case 19: skill_range = reader.Float(); break;
                case 20: upgrade_notice.Add(reader.Record(new CfgPetUpgradeNotice())); break;
                case 21: upgrade_star_notice.Add(reader.Record(new CfgPetUpgradeStarNotice())); break;
                case 31: catch_common_item = reader.Int32(); break;
                case 32: activity_id = reader.Int32(); break;
                case 34: pet_catch_scene.Add(reader.Record(new CfgPetCatchScene())); break;
                case 35: pet_catch_solo_scene = reader.Record(pet_catch_solo_scene ?? new CfgPetCatchSoloScene()); break;
                case 36: pet_catch_qte = reader.Record(pet_catch_qte ?? new CfgPetCatchQTE()); break;
                case 37: catch_fail_award = reader.String(); break;
                case 38: fight_follow_dis = reader.Float(); break;
                case 39: min_lucky_value = reader.Int32(); break;
                case 40: max_lucky_value = reader.Int32(); break;
                case 41: atk_property.Add(reader.Record(new CfgPetAtkPropertyType())); break;
                case 42: respawn_second = reader.Int32(); break;
                case 43: min_fight_rarity = (EPetRarityType)reader.Int32(); break;
                case 45: super_pet_consume = reader.String(); break;
                case 46: super_pet_drop = reader.String(); break;
                case 47: pet_rarity_link = reader.Record(pet_rarity_link ?? new CfgPetRarityLink()); break;
                case 48: pet_juexing_scale = reader.Float(); break;
                case 49: pet_juexing_scale_buff = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, default_pet_id);
        writer.Float(2, max_follow_dis);
        writer.Float(3, min_follow_dis);
        writer.Float(4, follow_offset);
        writer.Float(5, force_follow_dis);
        writer.Float(6, patrol_radius);
        writer.Float(7, patrol_interal_min);
        writer.Float(8, patrol_interal_max);
        writer.Float(9, fight_change_cd);
        writer.Int32(10, default_ui_scene_id);
        writer.Float(11, use_skill_interval);
        writer.Record(12, @base);
        writer.Records(13, recommend);
        writer.Record(14, newbie);
        writer.Float(16, far_distance, 1.9f);
        writer.Float(17, near_distance, 1f);
        writer.Float(18, dragon_skill_range, 14f);
        writer.Float(19, skill_range);
        writer.Records(20, upgrade_notice);
        writer.Records(21, upgrade_star_notice);
        writer.Int32(31, catch_common_item);
        writer.Int32(32, activity_id);
        writer.Records(34, pet_catch_scene);
        writer.Record(35, pet_catch_solo_scene);
        writer.Record(36, pet_catch_qte);
        writer.String(37, catch_fail_award);
        writer.Float(38, fight_follow_dis);
        writer.Int32(39, min_lucky_value);
        writer.Int32(40, max_lucky_value);
        writer.Records(41, atk_property);
        writer.Int32(42, respawn_second, 90);
        writer.Int32(43, (int)min_fight_rarity);
        writer.String(45, super_pet_consume);
        writer.String(46, super_pet_drop);
        writer.Record(47, pet_rarity_link);
        writer.Float(48, pet_juexing_scale);
        writer.Int32(49, pet_juexing_scale_buff);
        writer.Unknown(this);
    }
}

public partial class CfgPetBase : WireRecord
{
    public int max_level;
    public int dragon_stage_level = 1;
    public int pet_role_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: max_level = reader.Int32(); break;
                case 3: dragon_stage_level = reader.Int32(); break;
                case 4: pet_role_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(2, max_level);
        writer.Int32(3, dragon_stage_level, 1);
        writer.Int32(4, pet_role_level);
        writer.Unknown(this);
    }
}

public partial class CfgPetAtkPropertyType : WireRecord
{
    public EPetAtkType atk_type;
    public readonly List<EPropertyType> not_show = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: atk_type = (EPetAtkType)reader.Int32(); break;
                case 2: reader.Enums(not_show); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)atk_type);
        writer.Enums(2, not_show);
        writer.Unknown(this);
    }
}

public partial class CfgPetRecommend : WireRecord
{
    public int occ;
    public readonly List<CfgPetRecommendOcc> recommend = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: recommend.Add(reader.Record(new CfgPetRecommendOcc())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Records(2, recommend);
        writer.Unknown(this);
    }
}

public partial class CfgPetRecommendOcc : WireRecord
{
    public int index;
    public readonly List<int> mount_item = [];
    public readonly List<int> pet_item = [];
    public string name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: reader.Int32s(mount_item); break;
                case 3: reader.Int32s(pet_item); break;
                case 4: name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32s(2, mount_item);
        writer.Int32s(3, pet_item);
        writer.String(4, name);
        writer.Unknown(this);
    }
}

public partial class CfgPetUpgradeNotice : WireRecord
{
    public int pet_level;
    public int notice_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_level = reader.Int32(); break;
                case 2: notice_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_level);
        writer.Int32(2, notice_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetUpgradeStarNotice : WireRecord
{
    public int pet_star;
    public int notice_id;
    public int notice_id1;
    public int notice_id2;
    public EPetRarityType min_rarity_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_star = reader.Int32(); break;
                case 2: notice_id = reader.Int32(); break;
                case 3: notice_id1 = reader.Int32(); break;
                case 4: notice_id2 = reader.Int32(); break;
                case 5: min_rarity_type = (EPetRarityType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_star);
        writer.Int32(2, notice_id);
        writer.Int32(3, notice_id1);
        writer.Int32(4, notice_id2);
        writer.Int32(5, (int)min_rarity_type);
        writer.Unknown(this);
    }
}

public partial class CfgPetRarityLink : WireRecord
{
    public CfgRarityLink? raritylink_pet;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: raritylink_pet = reader.Record(raritylink_pet ?? new CfgRarityLink()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, raritylink_pet);
        writer.Unknown(this);
    }
}

public partial class CfgRarityLink : WireRecord
{
    public int min_star;
    public int init_star;
    public string unlink_cost_item = "";
    public EPetRarityType min_link_rarity;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_star = reader.Int32(); break;
                case 2: init_star = reader.Int32(); break;
                case 3: unlink_cost_item = reader.String(); break;
                case 4: min_link_rarity = (EPetRarityType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_star);
        writer.Int32(2, init_star);
        writer.String(3, unlink_cost_item);
        writer.Int32(4, (int)min_link_rarity);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchScene : WireRecord
{
    public int scene_id;
    public readonly List<CfgPetCatch> pet_catch = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: pet_catch.Add(reader.Record(new CfgPetCatch())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Records(2, pet_catch);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchSoloScene : WireRecord
{
    public int scene_id;
    public readonly List<CfgPetRand> pet_rand = [];
    public int base_pool;
    public readonly List<CfgPetNewBiePool> newbie_pool = [];
    public readonly List<CfgPetLuckyPool> lucky_pool = [];
    public CfgPetCatchCamera? camera;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: pet_rand.Add(reader.Record(new CfgPetRand())); break;
                case 3: base_pool = reader.Int32(); break;
                case 4: newbie_pool.Add(reader.Record(new CfgPetNewBiePool())); break;
                case 5: lucky_pool.Add(reader.Record(new CfgPetLuckyPool())); break;
                case 6: camera = reader.Record(camera ?? new CfgPetCatchCamera()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Records(2, pet_rand);
        writer.Int32(3, base_pool);
        writer.Records(4, newbie_pool);
        writer.Records(5, lucky_pool);
        writer.Record(6, camera);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatch : WireRecord
{
    public int creator_id;
    public int dungeon_id;
    public readonly List<CfgPetRand> pet_rand = [];
    public string area_name = "";
    public string area_desc = "";
    public int base_pool;
    public readonly List<CfgPetNewBiePool> newbie_pool = [];
    public readonly List<CfgPetLuckyPool> lucky_pool = [];
    public CfgPetCatchCamera? camera;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creator_id = reader.Int32(); break;
                case 2: dungeon_id = reader.Int32(); break;
                case 3: pet_rand.Add(reader.Record(new CfgPetRand())); break;
                case 4: area_name = reader.String(); break;
                case 5: area_desc = reader.String(); break;
                case 6: base_pool = reader.Int32(); break;
                case 7: newbie_pool.Add(reader.Record(new CfgPetNewBiePool())); break;
                case 8: lucky_pool.Add(reader.Record(new CfgPetLuckyPool())); break;
                case 9: camera = reader.Record(camera ?? new CfgPetCatchCamera()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creator_id);
        writer.Int32(2, dungeon_id);
        writer.Records(3, pet_rand);
        writer.String(4, area_name);
        writer.String(5, area_desc);
        writer.Int32(6, base_pool);
        writer.Records(7, newbie_pool);
        writer.Records(8, lucky_pool);
        writer.Record(9, camera);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchCamera : WireRecord
{
    public string pet_catch_camera = "";
    public float pet_catch_origin_camera_pivot_offset_x;
    public float pet_catch_origin_camera_pivot_offset_y;
    public float pet_catch_origin_camera_pivot_offset_z;
    public float pet_catch_origin_camera_angle_x;
    public float pet_catch_origin_camera_angle_y;
    public float pet_catch_origin_camera_dis;
    public readonly List<CfgPetCatchCameraSuccess> pet_catch_camera_success = [];
    public readonly List<CfgPetCatchPosOffset> pet_catch_pos_offset = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_catch_camera = reader.String(); break;
                case 2: pet_catch_origin_camera_pivot_offset_x = reader.Float(); break;
                case 3: pet_catch_origin_camera_pivot_offset_y = reader.Float(); break;
                case 4: pet_catch_origin_camera_pivot_offset_z = reader.Float(); break;
                case 5: pet_catch_origin_camera_angle_x = reader.Float(); break;
                case 6: pet_catch_origin_camera_angle_y = reader.Float(); break;
                case 7: pet_catch_origin_camera_dis = reader.Float(); break;
                case 8: pet_catch_camera_success.Add(reader.Record(new CfgPetCatchCameraSuccess())); break;
                case 9: pet_catch_pos_offset.Add(reader.Record(new CfgPetCatchPosOffset())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, pet_catch_camera);
        writer.Float(2, pet_catch_origin_camera_pivot_offset_x);
        writer.Float(3, pet_catch_origin_camera_pivot_offset_y);
        writer.Float(4, pet_catch_origin_camera_pivot_offset_z);
        writer.Float(5, pet_catch_origin_camera_angle_x);
        writer.Float(6, pet_catch_origin_camera_angle_y);
        writer.Float(7, pet_catch_origin_camera_dis);
        writer.Records(8, pet_catch_camera_success);
        writer.Records(9, pet_catch_pos_offset);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchCameraSuccess : WireRecord
{
    public float pivot_offset_x;
    public float pivot_offset_y;
    public float pivot_offset_z;
    public float dis;
    public float angle_x;
    public float angle_y;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pivot_offset_x = reader.Float(); break;
                case 2: pivot_offset_y = reader.Float(); break;
                case 3: pivot_offset_z = reader.Float(); break;
                case 4: dis = reader.Float(); break;
                case 5: angle_x = reader.Float(); break;
                case 6: angle_y = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, pivot_offset_x);
        writer.Float(2, pivot_offset_y);
        writer.Float(3, pivot_offset_z);
        writer.Float(4, dis);
        writer.Float(5, angle_x);
        writer.Float(6, angle_y);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchPosOffset : WireRecord
{
    public float x;
    public float y;
    public float z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Unknown(this);
    }
}

public partial class CfgPetRand : WireRecord
{
    public int pet_item_id;
    public int weight;
    public int percent;
    public int qte_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_item_id = reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                case 3: percent = reader.Int32(); break;
                case 4: qte_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_item_id);
        writer.Int32(2, weight);
        writer.Int32(3, percent);
        writer.Int32(4, qte_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetNewBiePool : WireRecord
{
    public int min_catch_count;
    public int max_catch_count;
    public int pool_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_catch_count = reader.Int32(); break;
                case 2: max_catch_count = reader.Int32(); break;
                case 3: pool_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_catch_count);
        writer.Int32(2, max_catch_count);
        writer.Int32(3, pool_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetLuckyPool : WireRecord
{
    public int init_value;
    public int lucky_value;
    public int weight;
    public int pool_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: init_value = reader.Int32(); break;
                case 2: lucky_value = reader.Int32(); break;
                case 3: weight = reader.Int32(); break;
                case 4: pool_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, init_value);
        writer.Int32(2, lucky_value);
        writer.Int32(3, weight);
        writer.Int32(4, pool_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchQTE : WireRecord
{
    public int success_score;
    public readonly List<CfgPetCatchQTEInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: success_score = reader.Int32(); break;
                case 2: info.Add(reader.Record(new CfgPetCatchQTEInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, success_score);
        writer.Records(2, info);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchQTEInfo : WireRecord
{
    public int qte_id;
    public int music_id;
    public float during;
    public readonly List<CfgPetCatchQTEItem> item = [];
    public int user_afx;
    public int break_afx;
    public int miss_score;
    public int complete_score;
    public int prefect_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: qte_id = reader.Int32(); break;
                case 2: music_id = reader.Int32(); break;
                case 3: during = reader.Float(); break;
                case 4: item.Add(reader.Record(new CfgPetCatchQTEItem())); break;
                case 5: user_afx = reader.Int32(); break;
                case 6: break_afx = reader.Int32(); break;
                case 7: miss_score = reader.Int32(); break;
                case 8: complete_score = reader.Int32(); break;
                case 9: prefect_score = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, qte_id);
        writer.Int32(2, music_id);
        writer.Float(3, during);
        writer.Records(4, item);
        writer.Int32(5, user_afx);
        writer.Int32(6, break_afx);
        writer.Int32(7, miss_score);
        writer.Int32(8, complete_score);
        writer.Int32(9, prefect_score);
        writer.Unknown(this);
    }
}

public partial class CfgPetCatchQTEItem : WireRecord
{
    public float delay;
    public float speed = 1f;
    public string qte_icon = "";
    public float x;
    public float y;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Float(); break;
                case 2: speed = reader.Float(); break;
                case 3: qte_icon = reader.String(); break;
                case 4: x = reader.Float(); break;
                case 5: y = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, delay);
        writer.Float(2, speed, 1f);
        writer.String(3, qte_icon);
        writer.Float(4, x);
        writer.Float(5, y);
        writer.Unknown(this);
    }
}

public partial class CfgPetNewbie : WireRecord
{
    public int item_id;
    public int pet_id;
    public int drop_star;
    public int init_star;
    public readonly List<CfgPetNewbieStage> stage = [];
    public readonly List<CfgPetNewbieUI> ui_show = [];
    public int recognize_skin_index;
    public int recognize_fail_skin_index;
    public int wing_stage_level;
    public int wing_cinema_id;
    public int change_item_id;
    public int change_item_star;
    public int avatar_small_size;
    public int avatar_big_size;
    public int select_afx;
    public readonly List<CfgPetNewbieBubble> bubble = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: pet_id = reader.Int32(); break;
                case 3: drop_star = reader.Int32(); break;
                case 4: init_star = reader.Int32(); break;
                case 5: stage.Add(reader.Record(new CfgPetNewbieStage())); break;
                case 6: ui_show.Add(reader.Record(new CfgPetNewbieUI())); break;
                case 7: recognize_skin_index = reader.Int32(); break;
                case 8: recognize_fail_skin_index = reader.Int32(); break;
                case 9: wing_stage_level = reader.Int32(); break;
                case 10: wing_cinema_id = reader.Int32(); break;
                case 11: change_item_id = reader.Int32(); break;
                case 12: change_item_star = reader.Int32(); break;
                case 13: avatar_small_size = reader.Int32(); break;
                case 14: avatar_big_size = reader.Int32(); break;
                case 15: select_afx = reader.Int32(); break;
                case 16: bubble.Add(reader.Record(new CfgPetNewbieBubble())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, pet_id);
        writer.Int32(3, drop_star);
        writer.Int32(4, init_star);
        writer.Records(5, stage);
        writer.Records(6, ui_show);
        writer.Int32(7, recognize_skin_index);
        writer.Int32(8, recognize_fail_skin_index);
        writer.Int32(9, wing_stage_level);
        writer.Int32(10, wing_cinema_id);
        writer.Int32(11, change_item_id);
        writer.Int32(12, change_item_star);
        writer.Int32(13, avatar_small_size);
        writer.Int32(14, avatar_big_size);
        writer.Int32(15, select_afx);
        writer.Records(16, bubble);
        writer.Unknown(this);
    }
}

public partial class CfgPetNewbieStage : WireRecord
{
    public int stage_level;
    public readonly List<int> task = [];
    public int skin_index;
    public int pet_star;
    public string need_item = "";
    public string hud_desc = "";
    public bool handle;
    public int simple_fsm_id;
    public int touxian_level;
    public string text = "";
    public int avatar_id;
    public string animation = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage_level = reader.Int32(); break;
                case 2: reader.Int32s(task); break;
                case 3: skin_index = reader.Int32(); break;
                case 5: pet_star = reader.Int32(); break;
                case 6: need_item = reader.String(); break;
                case 7: hud_desc = reader.String(); break;
                case 8: handle = reader.Bool(); break;
                case 9: simple_fsm_id = reader.Int32(); break;
                case 10: touxian_level = reader.Int32(); break;
                case 11: text = reader.String(); break;
                case 12: avatar_id = reader.Int32(); break;
                case 13: animation = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage_level);
        writer.Int32s(2, task);
        writer.Int32(3, skin_index);
        writer.Int32(5, pet_star);
        writer.String(6, need_item);
        writer.String(7, hud_desc);
        writer.Bool(8, handle);
        writer.Int32(9, simple_fsm_id);
        writer.Int32(10, touxian_level);
        writer.String(11, text);
        writer.Int32(12, avatar_id);
        writer.String(13, animation);
        writer.Unknown(this);
    }
}

public partial class CfgPetNewbieUI : WireRecord
{
    public readonly List<int> stage = [];
    public string title = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(stage); break;
                case 2: title = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, stage);
        writer.String(2, title);
        writer.Unknown(this);
    }
}

public partial class CfgPetNewbieBubble : WireRecord
{
    public int task_id;
    public int status_type;
    public string text = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: task_id = reader.Int32(); break;
                case 2: status_type = reader.Int32(); break;
                case 3: text = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, task_id);
        writer.Int32(2, status_type);
        writer.String(3, text);
        writer.Unknown(this);
    }
}
