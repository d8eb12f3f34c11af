// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class OrderFirstUnlockConfig : WireRecord
{
    public int index;
    public string npc_name = "";
    public string required_items = "";
    public string reward = "";
    public bool is_precious;
    public int refresh_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: npc_name = reader.String(); break;
                case 3: required_items = reader.String(); break;
                case 4: reward = reader.String(); break;
                case 5: is_precious = reader.Bool(); break;
                case 6: refresh_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(2, npc_name);
        writer.String(3, required_items);
        writer.String(4, reward);
        writer.Bool(5, is_precious);
        writer.Int32(6, refresh_time);
        writer.Unknown(this);
    }
}

public partial class JianghuOrderConfig : WireRecord
{
    public int daily_special_order_count;
    public int daily_total_order_count;
    public int refresh_cd;
    public int refresh_required_level;
    public readonly List<OrderFirstUnlockConfig> first_unlock_list = [];
    public int order_complete_refresh_time;
    public readonly List<OrderSlotUnlockConfig> slot_unlock_list = [];
    public int daily_help_count;
    public int help_cd;
    public int can_help_count;
    public int help_add_qingyi;
    public int order_open_level;
    public int order_help_level;
    public int help_special_add_qingyi;
    public int help_award_multiple;
    public readonly List<string> special_npc_name = [];
    public readonly List<string> normal_npc_name = [];
    public readonly List<string> help_success = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: daily_special_order_count = reader.Int32(); break;
                case 2: daily_total_order_count = reader.Int32(); break;
                case 3: refresh_cd = reader.Int32(); break;
                case 4: refresh_required_level = reader.Int32(); break;
                case 5: first_unlock_list.Add(reader.Record(new OrderFirstUnlockConfig())); break;
                case 6: order_complete_refresh_time = reader.Int32(); break;
                case 7: slot_unlock_list.Add(reader.Record(new OrderSlotUnlockConfig())); break;
                case 8: daily_help_count = reader.Int32(); break;
                case 9: help_cd = reader.Int32(); break;
                case 10: can_help_count = reader.Int32(); break;
                case 11: help_add_qingyi = reader.Int32(); break;
                case 12: order_open_level = reader.Int32(); break;
                case 13: order_help_level = reader.Int32(); break;
                case 14: help_special_add_qingyi = reader.Int32(); break;
                case 15: help_award_multiple = reader.Int32(); break;
                case 16: special_npc_name.Add(reader.String()); break;
                case 17: normal_npc_name.Add(reader.String()); break;
                case 18: help_success.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, daily_special_order_count);
        writer.Int32(2, daily_total_order_count);
        writer.Int32(3, refresh_cd);
        writer.Int32(4, refresh_required_level);
        writer.Records(5, first_unlock_list);
        writer.Int32(6, order_complete_refresh_time);
        writer.Records(7, slot_unlock_list);
        writer.Int32(8, daily_help_count);
        writer.Int32(9, help_cd);
        writer.Int32(10, can_help_count);
        writer.Int32(11, help_add_qingyi);
        writer.Int32(12, order_open_level);
        writer.Int32(13, order_help_level);
        writer.Int32(14, help_special_add_qingyi);
        writer.Int32(15, help_award_multiple);
        writer.Strings(16, special_npc_name);
        writer.Strings(17, normal_npc_name);
        writer.Strings(18, help_success);
        writer.Unknown(this);
    }
}

public partial class OrderSlotUnlockConfig : WireRecord
{
    public int slot_id;
    public int submit_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: submit_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, submit_count);
        writer.Unknown(this);
    }
}

public partial class OrderRequirementConfig : WireRecord
{
    public int min_level;
    public int max_level;
    public string required_items = "";
    public int requirement_id;
    public int weight;
    public readonly List<int> need_unlock_building_item_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_level = reader.Int32(); break;
                case 2: max_level = reader.Int32(); break;
                case 3: required_items = reader.String(); break;
                case 4: requirement_id = reader.Int32(); break;
                case 5: weight = reader.Int32(); break;
                case 6: reader.Int32s(need_unlock_building_item_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_level);
        writer.Int32(2, max_level);
        writer.String(3, required_items);
        writer.Int32(4, requirement_id);
        writer.Int32(5, weight);
        writer.Int32s(6, need_unlock_building_item_id);
        writer.Unknown(this);
    }
}

public partial class OrderRewardConfig : WireRecord
{
    public int min_level;
    public int max_level;
    public string reward = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_level = reader.Int32(); break;
                case 2: max_level = reader.Int32(); break;
                case 3: reward = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_level);
        writer.Int32(2, max_level);
        writer.String(3, reward);
        writer.Unknown(this);
    }
}

public partial class OrderConfig : WireRecord
{
    public int order_id;
    public readonly List<OrderRequirementConfig> requirement = [];
    public readonly List<OrderRewardConfig> reward = [];
    public int weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: order_id = reader.Int32(); break;
                case 3: requirement.Add(reader.Record(new OrderRequirementConfig())); break;
                case 4: reward.Add(reader.Record(new OrderRewardConfig())); break;
                case 5: weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, order_id);
        writer.Records(3, requirement);
        writer.Records(4, reward);
        writer.Int32(5, weight);
        writer.Unknown(this);
    }
}

public partial class DragonCatDispatchConfig : WireRecord
{
    public int unlock_level;
    public int first_pool_id;
    public readonly List<int> dispatch_pool_ids = [];
    public DragonCatDispatchNPCConfig? dispatch_npc;
    public readonly List<DragonCatDispatchUnlockConfig> unlock_config = [];
    public readonly List<DragonCatDispatchSlotConfig> slot_config = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_level = reader.Int32(); break;
                case 2: first_pool_id = reader.Int32(); break;
                case 3: reader.Int32s(dispatch_pool_ids); break;
                case 4: dispatch_npc = reader.Record(dispatch_npc ?? new DragonCatDispatchNPCConfig()); break;
                case 5: unlock_config.Add(reader.Record(new DragonCatDispatchUnlockConfig())); break;
                case 6: slot_config.Add(reader.Record(new DragonCatDispatchSlotConfig())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_level);
        writer.Int32(2, first_pool_id);
        writer.Int32s(3, dispatch_pool_ids);
        writer.Record(4, dispatch_npc);
        writer.Records(5, unlock_config);
        writer.Records(6, slot_config);
        writer.Unknown(this);
    }
}

public partial class DragonCatDispatchSlotConfig : WireRecord
{
    public int slot_id;
    public readonly List<int> dispatch_slot_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: reader.Int32s(dispatch_slot_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32s(2, dispatch_slot_ids);
        writer.Unknown(this);
    }
}

public partial class DragonCatDispatchUnlockConfig : WireRecord
{
    public int stage;
    public int slot_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage = reader.Int32(); break;
                case 2: slot_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage);
        writer.Int32(2, slot_count);
        writer.Unknown(this);
    }
}

public partial class DragonCatDispatchNPCConfig : WireRecord
{
    public int stay_home_creature_id;
    public int leave_home_creature_id;
    public int dispatch_afx_id;
    public int switch_second;
    public int position_x;
    public int position_y;
    public int position_z;
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stay_home_creature_id = reader.Int32(); break;
                case 2: leave_home_creature_id = reader.Int32(); break;
                case 3: dispatch_afx_id = reader.Int32(); break;
                case 4: switch_second = reader.Int32(); break;
                case 5: position_x = reader.Int32(); break;
                case 6: position_y = reader.Int32(); break;
                case 7: position_z = reader.Int32(); break;
                case 8: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stay_home_creature_id);
        writer.Int32(2, leave_home_creature_id);
        writer.Int32(3, dispatch_afx_id);
        writer.Int32(4, switch_second);
        writer.Int32(5, position_x);
        writer.Int32(6, position_y);
        writer.Int32(7, position_z);
        writer.Float(8, angle);
        writer.Unknown(this);
    }
}

public partial class CfgHomeLandExchangeConfig : WireRecord
{
    public readonly List<CfgHLBuildingExchangeList> building_exchange_config = [];
    public readonly List<CfgHLFashionThemeInfo> fashion_suit_exchange_config = [];
    public readonly List<CfgHLFashionExchangeItem> suit_exchange_config = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_exchange_config.Add(reader.Record(new CfgHLBuildingExchangeList())); break;
                case 101: fashion_suit_exchange_config.Add(reader.Record(new CfgHLFashionThemeInfo())); break;
                case 102: suit_exchange_config.Add(reader.Record(new CfgHLFashionExchangeItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, building_exchange_config);
        writer.Records(101, fashion_suit_exchange_config);
        writer.Records(102, suit_exchange_config);
        writer.Unknown(this);
    }
}

public partial class CfgHLBuildingExchangeList : WireRecord
{
    public string building_theme_name = "";
    public readonly List<CfgHLBuildingExchangeItem> exchange_item_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_theme_name = reader.String(); break;
                case 2: exchange_item_list.Add(reader.Record(new CfgHLBuildingExchangeItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, building_theme_name);
        writer.Records(2, exchange_item_list);
        writer.Unknown(this);
    }
}

public partial class CfgHLBuildingExchangeItem : WireRecord
{
    public int building_item_id;
    public string exchange_consume = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_item_id = reader.Int32(); break;
                case 2: exchange_consume = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, building_item_id);
        writer.String(2, exchange_consume);
        writer.Unknown(this);
    }
}

public partial class CfgHLFashionThemeInfo : WireRecord
{
    public int theme_index;
    public string theme_name = "";
    public readonly List<CfgHLExchangeSuitInfo> suit_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: theme_index = reader.Int32(); break;
                case 2: theme_name = reader.String(); break;
                case 3: suit_info.Add(reader.Record(new CfgHLExchangeSuitInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, theme_index);
        writer.String(2, theme_name);
        writer.Records(3, suit_info);
        writer.Unknown(this);
    }
}

public partial class CfgHLFashionExchangeSuitSlot : WireRecord
{
    public int slot_index;
    public int exchange_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_index = reader.Int32(); break;
                case 2: exchange_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_index);
        writer.Int32(2, exchange_index);
        writer.Unknown(this);
    }
}

public partial class CfgHLExchangeSuitInfo : WireRecord
{
    public int suit_index;
    public bool is_raw_suit;
    public readonly List<CfgHLFashionExchangeSuitSlot> exchange_slot = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_index = reader.Int32(); break;
                case 2: is_raw_suit = reader.Bool(); break;
                case 3: exchange_slot.Add(reader.Record(new CfgHLFashionExchangeSuitSlot())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, suit_index);
        writer.Bool(2, is_raw_suit);
        writer.Records(3, exchange_slot);
        writer.Unknown(this);
    }
}

public partial class CfgHLFashionExchangeItem : WireRecord
{
    public int exchange_index;
    public int fashion_id;
    public EWardrobeType Wardrobe_type;
    public string exchange_consume = "";
    public string fashion_exchange_reward = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: exchange_index = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                case 3: Wardrobe_type = (EWardrobeType)reader.Int32(); break;
                case 4: exchange_consume = reader.String(); break;
                case 5: fashion_exchange_reward = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, exchange_index);
        writer.Int32(2, fashion_id);
        writer.Int32(3, (int)Wardrobe_type);
        writer.String(4, exchange_consume);
        writer.String(5, fashion_exchange_reward);
        writer.Unknown(this);
    }
}

public partial class LikeAnnounceConfig : WireRecord
{
    public int like_count;
    public int announce_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: like_count = reader.Int32(); break;
                case 2: announce_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, like_count);
        writer.Int32(2, announce_id);
        writer.Unknown(this);
    }
}

public partial class LikeConfig : WireRecord
{
    public int daily_give_limit;
    public int per_home_per_day;
    public int home_recv_limit;
    public int max_like_record = 200;
    public readonly List<LikeAnnounceConfig> announces = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: daily_give_limit = reader.Int32(); break;
                case 2: per_home_per_day = reader.Int32(); break;
                case 3: home_recv_limit = reader.Int32(); break;
                case 4: max_like_record = reader.Int32(); break;
                case 5: announces.Add(reader.Record(new LikeAnnounceConfig())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, daily_give_limit);
        writer.Int32(2, per_home_per_day);
        writer.Int32(3, home_recv_limit);
        writer.Int32(4, max_like_record, 200);
        writer.Records(5, announces);
        writer.Unknown(this);
    }
}

public partial class StealTierConfig : WireRecord
{
    public int steal_index;
    public int permyriad;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: steal_index = reader.Int32(); break;
                case 2: permyriad = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, steal_index);
        writer.Int32(2, permyriad);
        writer.Unknown(this);
    }
}

public partial class StealConfig : WireRecord
{
    public int unlock_level;
    public int max_steal_times;
    public readonly List<StealTierConfig> steal_tier_list = [];
    public int max_steal_record = 200;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_level = reader.Int32(); break;
                case 2: max_steal_times = reader.Int32(); break;
                case 3: steal_tier_list.Add(reader.Record(new StealTierConfig())); break;
                case 4: max_steal_record = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_level);
        writer.Int32(2, max_steal_times);
        writer.Records(3, steal_tier_list);
        writer.Int32(4, max_steal_record, 200);
        writer.Unknown(this);
    }
}

public partial class GuardDogConfig : WireRecord
{
    public readonly List<DogTypeConfig> dogs = [];
    public int penalty_item_id;
    public int penalty_count;
    public readonly List<DogFoodConfig> foods = [];
    public int food_warn_seconds;
    public int max_guard_record = 200;
    public int guard_penalty_mail_id;
    public int guard_dog_btn_show_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dogs.Add(reader.Record(new DogTypeConfig())); break;
                case 2: penalty_item_id = reader.Int32(); break;
                case 3: penalty_count = reader.Int32(); break;
                case 4: foods.Add(reader.Record(new DogFoodConfig())); break;
                case 5: food_warn_seconds = reader.Int32(); break;
                case 6: max_guard_record = reader.Int32(); break;
                case 7: guard_penalty_mail_id = reader.Int32(); break;
                case 8: guard_dog_btn_show_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, dogs);
        writer.Int32(2, penalty_item_id);
        writer.Int32(3, penalty_count);
        writer.Records(4, foods);
        writer.Int32(5, food_warn_seconds);
        writer.Int32(6, max_guard_record, 200);
        writer.Int32(7, guard_penalty_mail_id);
        writer.Int32(8, guard_dog_btn_show_level);
        writer.Unknown(this);
    }
}

public partial class DogTypeConfig : WireRecord
{
    public int dog_item_id;
    public int creature_id;
    public int catch_rate_permyriad;
    public bool free_on_unlock;
    public string desc_str_id = "";
    public int show_creature_id;
    public int penalty_item_id;
    public int penalty_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dog_item_id = reader.Int32(); break;
                case 2: creature_id = reader.Int32(); break;
                case 3: catch_rate_permyriad = reader.Int32(); break;
                case 4: free_on_unlock = reader.Bool(); break;
                case 5: desc_str_id = reader.String(); break;
                case 6: show_creature_id = reader.Int32(); break;
                case 7: penalty_item_id = reader.Int32(); break;
                case 8: penalty_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, dog_item_id);
        writer.Int32(2, creature_id);
        writer.Int32(3, catch_rate_permyriad);
        writer.Bool(4, free_on_unlock);
        writer.String(5, desc_str_id);
        writer.Int32(6, show_creature_id);
        writer.Int32(7, penalty_item_id);
        writer.Int32(8, penalty_count);
        writer.Unknown(this);
    }
}

public partial class DogFoodConfig : WireRecord
{
    public int food_item_id;
    public int guard_seconds;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: food_item_id = reader.Int32(); break;
                case 2: guard_seconds = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, food_item_id);
        writer.Int32(2, guard_seconds);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandRankBaseConfig : WireRecord
{
    public int rank_id;
    public int kuafu_rank_id;
    public readonly List<CfgHomelandRankWeekAward> week_cfg = [];
    public int end_week;
    public int week_end_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: rank_id = reader.Int32(); break;
                case 2: kuafu_rank_id = reader.Int32(); break;
                case 3: week_cfg.Add(reader.Record(new CfgHomelandRankWeekAward())); break;
                case 4: end_week = reader.Int32(); break;
                case 5: week_end_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, rank_id);
        writer.Int32(2, kuafu_rank_id);
        writer.Records(3, week_cfg);
        writer.Int32(4, end_week);
        writer.Int32(5, week_end_time);
        writer.Unknown(this);
    }
}

public partial class CfgHomelandRankWeekAward : WireRecord
{
    public int min_rank;
    public int max_rank;
    public string award = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_rank = reader.Int32(); break;
                case 2: max_rank = reader.Int32(); break;
                case 3: award = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_rank);
        writer.Int32(2, max_rank);
        writer.String(3, award);
        writer.Unknown(this);
    }
}
