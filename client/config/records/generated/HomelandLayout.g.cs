// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgHomelandConfig : WireRecord
{
    public string name = "";
    public readonly List<HomelandAreaConfig> area_config = [];
    public readonly List<string> blocked_positions = [];
    public readonly List<InitialBuilding> init_building = [];
    public readonly List<BuildingModelConfig> building_config = [];
    public readonly List<WarehouseFurnitureConfig> warehouse_furniture_config = [];
    public int scene_id;
    public readonly List<LevelConfig> level_config = [];
    public readonly List<DebrisClearConfig> debris_clear_config = [];
    public int max_building_num;
    public int max_warehouse_num;
    public CfgHomelandGridConfig? grid;
    public CfgHomelandCameraConfig? camera;
    public HomelandRenameConfig? rename_config;
    public readonly List<PlantConfig> plant_config = [];
    public readonly List<BreedingConfig> breeding_config = [];
    public readonly List<WorkshopConfig> workshop_config = [];
    public JianghuOrderConfig? jianghu_order_config;
    public readonly List<OrderConfig> special_order_config = [];
    public readonly List<OrderConfig> normal_order_config = [];
    public DragonCatDispatchConfig? dragon_cat_dispatch_config;
    public int max_visitor_record_num = 200;
    public int name_leng;
    public CfgHomeLandExchangeConfig? homeland_exchange_config;
    public int build_btn_unlock_level;
    public int onekey_harvest_unlock_level;
    public int guild_rank_request_cd = 5;
    public int scene_max_num;
    public int first_plant_time;
    public int first_breedingtime;
    public int today_plant_exp_limit;
    public CfgHomelandSpeedUpConfig? speed_up;
    public CfgHomelandSpeedItemPouchConfig? speed_item_pouch;
    public GuardDogConfig? guard_dog_config;
    public StealConfig? steal_config;
    public LikeConfig? like_config;
    public CfgHomelandRankBaseConfig? rank_config;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: area_config.Add(reader.Record(new HomelandAreaConfig())); break;
                case 3: blocked_positions.Add(reader.String()); break;
                case 4: init_building.Add(reader.Record(new InitialBuilding())); break;
                case 5: building_config.Add(reader.Record(new BuildingModelConfig())); break;
                case 6: warehouse_furniture_config.Add(reader.Record(new WarehouseFurnitureConfig())); break;
                case 7: scene_id = reader.Int32(); break;
                case 8: level_config.Add(reader.Record(new LevelConfig())); break;
                case 9: debris_clear_config.Add(reader.Record(new DebrisClearConfig())); break;
                case 10: max_building_num = reader.Int32(); break;
                case 11: max_warehouse_num = reader.Int32(); break;
                case 12: grid = reader.Record(grid ?? new CfgHomelandGridConfig()); break;
                case 13: camera = reader.Record(camera ?? new CfgHomelandCameraConfig()); break;
                case 14: rename_config = reader.Record(rename_config ?? new HomelandRenameConfig()); break;
                case 15: plant_config.Add(reader.Record(new PlantConfig())); break;
                case 16: breeding_config.Add(reader.Record(new BreedingConfig())); break;
                case 17: workshop_config.Add(reader.Record(new WorkshopConfig())); break;
                case 20: jianghu_order_config = reader.Record(jianghu_order_config ?? new JianghuOrderConfig()); break;
                case 21: special_order_config.Add(reader.Record(new OrderConfig())); break;
                case 22: normal_order_config.Add(reader.Record(new OrderConfig())); break;
                case 23: dragon_cat_dispatch_config = reader.Record(dragon_cat_dispatch_config ?? new DragonCatDispatchConfig()); break;
                case 24: max_visitor_record_num = reader.Int32(); break;
                case 25: name_leng = reader.Int32(); break;
                case 26: homeland_exchange_config = reader.Record(homeland_exchange_config ?? new CfgHomeLandExchangeConfig()); break;
                case 27: build_btn_unlock_level = reader.Int32(); break;
                case 28: onekey_harvest_unlock_level = reader.Int32(); break;
                case 29: guild_rank_request_cd = reader.Int32(); break;
                case 30: scene_max_num = reader.Int32(); break;
                case 32: first_plant_time = reader.Int32(); break;
                case 33: first_breedingtime = reader.Int32(); break;
                case 34: today_plant_exp_limit = reader.Int32(); break;
                case 35: speed_up = reader.Record(speed_up ?? new CfgHomelandSpeedUpConfig()); break;
                case 36: speed_item_pouch = reader.Record(speed_item_pouch ?? new CfgHomelandSpeedItemPouchConfig()); break;
                case 37: guard_dog_config = reader.Record(guard_dog_config ?? new GuardDogConfig()); break;
                case 38: steal_config = reader.Record(steal_config ?? new StealConfig()); break;
                case 39: like_config = reader.Record(like_config ?? new LikeConfig()); break;
                case 40: rank_config = reader.Record(rank_config ?? new CfgHomelandRankBaseConfig()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Records(2, area_config);
        writer.Strings(3, blocked_positions);
        writer.Records(4, init_building);
        writer.Records(5, building_config);
        writer.Records(6, warehouse_furniture_config);
        writer.Int32(7, scene_id);
        writer.Records(8, level_config);
        writer.Records(9, debris_clear_config);
        writer.Int32(10, max_building_num);
        writer.Int32(11, max_warehouse_num);
        writer.Record(12, grid);
        writer.Record(13, camera);
        writer.Record(14, rename_config);
        writer.Records(15, plant_config);
        writer.Records(16, breeding_config);
        writer.Records(17, workshop_config);
        writer.Record(20, jianghu_order_config);
        writer.Records(21, special_order_config);
        writer.Records(22, normal_order_config);
        writer.Record(23, dragon_cat_dispatch_config);
        writer.Int32(24, max_visitor_record_num, 200);
        writer.Int32(25, name_leng);
        writer.Record(26, homeland_exchange_config);
        writer.Int32(27, build_btn_unlock_level);
        writer.Int32(28, onekey_harvest_unlock_level);
        writer.Int32(29, guild_rank_request_cd, 5);
        writer.Int32(30, scene_max_num);
        writer.Int32(32, first_plant_time);
        writer.Int32(33, first_breedingtime);
        writer.Int32(34, today_plant_exp_limit);
        writer.Record(35, speed_up);
        writer.Record(36, speed_item_pouch);
        writer.Record(37, guard_dog_config);
        writer.Record(38, steal_config);
        writer.Record(39, like_config);
        writer.Record(40, rank_config);
        writer.Unknown(this);
    }
}

public partial class HomelandAreaConfig : WireRecord
{
    public int area_id;
    public string area_name = "";
    public int unlock_level;
    public string unlock_cost = "";
    public float start_x;
    public float start_z;
    public float length;
    public float width;
    public readonly List<DebrisConfig> debris_list = [];
    public string node_name = "";
    public AreaUnlockNpcConfig? unlock_npc;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                case 2: area_name = reader.String(); break;
                case 3: unlock_level = reader.Int32(); break;
                case 4: unlock_cost = reader.String(); break;
                case 5: start_x = reader.Float(); break;
                case 6: start_z = reader.Float(); break;
                case 7: length = reader.Float(); break;
                case 8: width = reader.Float(); break;
                case 9: debris_list.Add(reader.Record(new DebrisConfig())); break;
                case 10: node_name = reader.String(); break;
                case 11: unlock_npc = reader.Record(unlock_npc ?? new AreaUnlockNpcConfig()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.String(2, area_name);
        writer.Int32(3, unlock_level);
        writer.String(4, unlock_cost);
        writer.Float(5, start_x);
        writer.Float(6, start_z);
        writer.Float(7, length);
        writer.Float(8, width);
        writer.Records(9, debris_list);
        writer.String(10, node_name);
        writer.Record(11, unlock_npc);
        writer.Unknown(this);
    }
}

public partial class DebrisConfig : WireRecord
{
    public string position = "";
    public int creature_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: position = reader.String(); break;
                case 2: creature_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, position);
        writer.Int32(2, creature_id);
        writer.Unknown(this);
    }
}

public partial class AreaUnlockNpcConfig : WireRecord
{
    public int creature_id;
    public string position = "";
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_id = reader.Int32(); break;
                case 2: position = reader.String(); break;
                case 3: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creature_id);
        writer.String(2, position);
        writer.Float(3, angle);
        writer.Unknown(this);
    }
}

public partial class LevelConfig : WireRecord
{
    public int level;
    public int next_level_exp;
    public readonly List<LevelUpgradeReward> upgrade_reward = [];
    public readonly List<LevelUnlockFeature> unlock_feature = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: next_level_exp = reader.Int32(); break;
                case 3: upgrade_reward.Add(reader.Record(new LevelUpgradeReward())); break;
                case 4: unlock_feature.Add(reader.Record(new LevelUnlockFeature())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, next_level_exp);
        writer.Records(3, upgrade_reward);
        writer.Records(4, unlock_feature);
        writer.Unknown(this);
    }
}

public partial class LevelUpgradeReward : WireRecord
{
    public int item_id;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class LevelUnlockFeature : WireRecord
{
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Unknown(this);
    }
}

public partial class DebrisClearConfig : WireRecord
{
    public int creature_id;
    public string clear_cost = "";
    public int debris_item_id;
    public string clear_award = "";
    public int clear_audio_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_id = reader.Int32(); break;
                case 2: clear_cost = reader.String(); break;
                case 3: debris_item_id = reader.Int32(); break;
                case 4: clear_award = reader.String(); break;
                case 5: clear_audio_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creature_id);
        writer.String(2, clear_cost);
        writer.Int32(3, debris_item_id);
        writer.String(4, clear_award);
        writer.Int32(5, clear_audio_id);
        writer.Unknown(this);
    }
}

public partial class InitialBuilding : WireRecord
{
    public string position = "";
    public float angle;
    public int item_id;
    public bool unlock;
    public int init_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: position = reader.String(); break;
                case 2: angle = reader.Float(); break;
                case 3: item_id = reader.Int32(); break;
                case 4: unlock = reader.Bool(); break;
                case 5: init_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, position);
        writer.Float(2, angle);
        writer.Int32(3, item_id);
        writer.Bool(4, unlock);
        writer.Int32(5, init_index);
        writer.Unknown(this);
    }
}

public partial class BuildingUnlockConfig : WireRecord
{
    public int min_num;
    public int max_num;
    public string unlock_cost = "";
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_num = reader.Int32(); break;
                case 2: max_num = reader.Int32(); break;
                case 3: unlock_cost = reader.String(); break;
                case 4: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_num);
        writer.Int32(2, max_num);
        writer.String(3, unlock_cost);
        writer.Int32(4, unlock_level);
        writer.Unknown(this);
    }
}

public partial class WarehouseFurnitureConfig : WireRecord
{
    public int type_id;
    public string type_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type_id = reader.Int32(); break;
                case 2: type_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type_id);
        writer.String(2, type_name);
        writer.Unknown(this);
    }
}

public partial class BuildingModelConfig : WireRecord
{
    public int item_id;
    public bool can_move;
    public float length;
    public float width;
    public readonly List<BuildingUnlockConfig> building_unlock = [];
    public int creature_id;
    public EBuildingType building_type;
    public readonly List<int> type_id = [];
    public int total_limit;
    public bool show_in_inventory_without_obtain;
    public int lock_creature_id;
    public string unlock_fx_name = "";
    public float unlock_delay = 1f;
    public int work_afx_id = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: can_move = reader.Bool(); break;
                case 3: length = reader.Float(); break;
                case 4: width = reader.Float(); break;
                case 5: building_unlock.Add(reader.Record(new BuildingUnlockConfig())); break;
                case 6: creature_id = reader.Int32(); break;
                case 7: building_type = (EBuildingType)reader.Int32(); break;
                case 8: reader.Int32s(type_id); break;
                case 9: total_limit = reader.Int32(); break;
                case 10: show_in_inventory_without_obtain = reader.Bool(); break;
                case 11: lock_creature_id = reader.Int32(); break;
                case 12: unlock_fx_name = reader.String(); break;
                case 13: unlock_delay = reader.Float(); break;
                case 14: work_afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Bool(2, can_move);
        writer.Float(3, length);
        writer.Float(4, width);
        writer.Records(5, building_unlock);
        writer.Int32(6, creature_id);
        writer.Int32(7, (int)building_type);
        writer.Int32s(8, type_id);
        writer.Int32(9, total_limit);
        writer.Bool(10, show_in_inventory_without_obtain);
        writer.Int32(11, lock_creature_id);
        writer.String(12, unlock_fx_name);
        writer.Float(13, unlock_delay, 1f);
        writer.Int32(14, work_afx_id, 1);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandGridConfig : WireRecord
{
    public float grid_size;
    public int grid_count_x;
    public int grid_count_z;
    public float start_pos_x;
    public float start_pos_y;
    public float start_pos_z;
    public float line_width = 0.03f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: grid_size = reader.Float(); break;
                case 2: grid_count_x = reader.Int32(); break;
                case 3: grid_count_z = reader.Int32(); break;
                case 4: start_pos_x = reader.Float(); break;
                case 5: start_pos_y = reader.Float(); break;
                case 6: start_pos_z = reader.Float(); break;
                case 7: line_width = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, grid_size);
        writer.Int32(2, grid_count_x);
        writer.Int32(3, grid_count_z);
        writer.Float(4, start_pos_x);
        writer.Float(5, start_pos_y);
        writer.Float(6, start_pos_z);
        writer.Float(7, line_width, 0.03f);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandCameraConfig : WireRecord
{
    public float edge_move_speed = 1f;
    public int screen_edge_rate = 1000;
    public float pivot_limit_min_x;
    public float pivot_limit_max_x;
    public float pivot_limit_min_z;
    public float pivot_limit_max_z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: edge_move_speed = reader.Float(); break;
                case 2: screen_edge_rate = reader.Int32(); break;
                case 3: pivot_limit_min_x = reader.Float(); break;
                case 4: pivot_limit_max_x = reader.Float(); break;
                case 5: pivot_limit_min_z = reader.Float(); break;
                case 6: pivot_limit_max_z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, edge_move_speed, 1f);
        writer.Int32(2, screen_edge_rate, 1000);
        writer.Float(3, pivot_limit_min_x);
        writer.Float(4, pivot_limit_max_x);
        writer.Float(5, pivot_limit_min_z);
        writer.Float(6, pivot_limit_max_z);
        writer.Unknown(this);
    }
}

public partial class HomelandRenameConfig : WireRecord
{
    public string rename_cost = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: rename_cost = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, rename_cost);
        writer.Unknown(this);
    }
}

public partial class PlantStageConfig : WireRecord
{
    public EPlantStageType stage;
    public int duration;
    public int creature_id;
    public string display_name = "";
    public string effect = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage = (EPlantStageType)reader.Int32(); break;
                case 2: duration = reader.Int32(); break;
                case 3: creature_id = reader.Int32(); break;
                case 4: display_name = reader.String(); break;
                case 5: effect = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)stage);
        writer.Int32(2, duration);
        writer.Int32(3, creature_id);
        writer.String(4, display_name);
        writer.String(5, effect);
        writer.Unknown(this);
    }
}

public partial class HomelandSpeedUpItem : WireRecord
{
    public int item_id;
    public int num = 1;
    public int add_time;
    public int free_speed_up_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: num = reader.Int32(); break;
                case 3: add_time = reader.Int32(); break;
                case 4: free_speed_up_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, num, 1);
        writer.Int32(3, add_time);
        writer.Int32(4, free_speed_up_count);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandSpeedUpConfig : WireRecord
{
    public HomelandSpeedUpItem? plant_speed_up;
    public HomelandSpeedUpItem? breed_speed_up;
    public HomelandSpeedUpItem? workshop_speed_up;
    public HomelandSpeedUpItem? order_speed_up;
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: plant_speed_up = reader.Record(plant_speed_up ?? new HomelandSpeedUpItem()); break;
                case 2: breed_speed_up = reader.Record(breed_speed_up ?? new HomelandSpeedUpItem()); break;
                case 3: workshop_speed_up = reader.Record(workshop_speed_up ?? new HomelandSpeedUpItem()); break;
                case 4: order_speed_up = reader.Record(order_speed_up ?? new HomelandSpeedUpItem()); break;
                case 5: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, plant_speed_up);
        writer.Record(2, breed_speed_up);
        writer.Record(3, workshop_speed_up);
        writer.Record(4, order_speed_up);
        writer.Int32(5, unlock_level);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandSpeedItemPouchConfig : WireRecord
{
    public int produce_interval;
    public int produce_item_id;
    public int produce_num;
    public int max_produce_time;
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: produce_interval = reader.Int32(); break;
                case 2: produce_item_id = reader.Int32(); break;
                case 3: produce_num = reader.Int32(); break;
                case 4: max_produce_time = reader.Int32(); break;
                case 5: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, produce_interval);
        writer.Int32(2, produce_item_id);
        writer.Int32(3, produce_num);
        writer.Int32(4, max_produce_time);
        writer.Int32(5, unlock_level);
        writer.Unknown(this);
    }
}

public partial class PlantConfig : WireRecord
{
    public int plant_item_id;
    public string harvest_reward = "";
    public int unlock_need_level;
    public readonly List<PlantStageConfig> stage_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: plant_item_id = reader.Int32(); break;
                case 2: harvest_reward = reader.String(); break;
                case 3: unlock_need_level = reader.Int32(); break;
                case 4: stage_list.Add(reader.Record(new PlantStageConfig())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, plant_item_id);
        writer.String(2, harvest_reward);
        writer.Int32(3, unlock_need_level);
        writer.Records(4, stage_list);
        writer.Unknown(this);
    }
}

public partial class AnimalPurchaseConfig : WireRecord
{
    public int index;
    public string purchase_cost = "";
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: purchase_cost = reader.String(); break;
                case 3: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(2, purchase_cost);
        writer.Int32(3, unlock_level);
        writer.Unknown(this);
    }
}

public partial class BreedingConfig : WireRecord
{
    public int item_id;
    public int animal_creature_id;
    public readonly List<AnimalPurchaseConfig> purchase_list = [];
    public int produce_time;
    public string feed_cost = "";
    public string produce_item = "";
    public int max_animal_num;
    public int show_animal_item_id;
    public int buy_audio_id;
    public int feed_audio_id;
    public int harvest_audio_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: item_id = reader.Int32(); break;
                case 3: animal_creature_id = reader.Int32(); break;
                case 4: purchase_list.Add(reader.Record(new AnimalPurchaseConfig())); break;
                case 5: produce_time = reader.Int32(); break;
                case 6: feed_cost = reader.String(); break;
                case 7: produce_item = reader.String(); break;
                case 8: max_animal_num = reader.Int32(); break;
                case 9: show_animal_item_id = reader.Int32(); break;
                case 10: buy_audio_id = reader.Int32(); break;
                case 11: feed_audio_id = reader.Int32(); break;
                case 12: harvest_audio_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(2, item_id);
        writer.Int32(3, animal_creature_id);
        writer.Records(4, purchase_list);
        writer.Int32(5, produce_time);
        writer.String(6, feed_cost);
        writer.String(7, produce_item);
        writer.Int32(8, max_animal_num);
        writer.Int32(9, show_animal_item_id);
        writer.Int32(10, buy_audio_id);
        writer.Int32(11, feed_audio_id);
        writer.Int32(12, harvest_audio_id);
        writer.Unknown(this);
    }
}

public partial class WorkshopConfig : WireRecord
{
    public int item_id;
    public readonly List<int> default_position = [];
    public readonly List<ProcessingSlotUnlockConfig> slot_unlock_list = [];
    public readonly List<WorkshopProcessConfig> process_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: reader.Int32s(default_position); break;
                case 3: slot_unlock_list.Add(reader.Record(new ProcessingSlotUnlockConfig())); break;
                case 4: process_list.Add(reader.Record(new WorkshopProcessConfig())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32s(2, default_position);
        writer.Records(3, slot_unlock_list);
        writer.Records(4, process_list);
        writer.Unknown(this);
    }
}

public partial class ProcessingSlotUnlockConfig : WireRecord
{
    public int slot_id;
    public int unlock_time;
    public string unlock_cost = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: unlock_time = reader.Int32(); break;
                case 3: unlock_cost = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, unlock_time);
        writer.String(3, unlock_cost);
        writer.Unknown(this);
    }
}

public partial class WorkshopProcessConfig : WireRecord
{
    public int process_id;
    public string product = "";
    public string consume_items = "";
    public int process_time;
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: process_id = reader.Int32(); break;
                case 2: product = reader.String(); break;
                case 3: consume_items = reader.String(); break;
                case 4: process_time = reader.Int32(); break;
                case 5: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, process_id);
        writer.String(2, product);
        writer.String(3, consume_items);
        writer.Int32(4, process_time);
        writer.Int32(5, unlock_level);
        writer.Unknown(this);
    }
}
