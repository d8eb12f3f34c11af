// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgItemSheet : WireRecord
{
    public int id;
    public CfgItemBasics? item_basics;
    public CfgItemClient? item_client;
    public CfgItemFunction? item_func;
    public CfgItemEventList? event_list;
    public CfgItemBangPaiExchange? bangpai_exchange;
    public CfgGemExtend? gem_extend;
    public CfgWardrobe? wardrobe;
    public CfgXuanjing? xuanjing;
    public CfgRandomBoxBase? random_box;
    public CfgOptionBoxBase? option_box;
    public CfgCardExtend? card;
    public CfgFixedBoxBase? fixed_box;
    public CfgUnbind? unbind;
    public CfgItemSummonBoss? summon_boss;
    public CfgIntegralConfig? resolve_integral;
    public CfgEquipBasics? equip_basics;
    public CfgEquipClient? equip_client;
    public CfgEquipBaseProperty? equip_base_props;
    public CfgPetBasics? pet_basics;
    public CfgPetSkillBook? pet_book;
    public CfgCompanionItem? companion;
    public bool auto_destroy;
    public string destroy_hh24miss = "";
    public int destroy_second;
    public bool gain_refresh_time;
    public bool new_zero_day_destroy;
    public CfgHomeland? homeland;
    public readonly List<int> skill = [];
    public CfgMountItem? mount;
    public CfgWeaponBasics? weapon;
    public CfgFishing? fishing;
    public CfgBadge? badge;
    public bool can_sort;
    public int world_lottery_score;
    public int drop_notice;
    public CfgCoreBasics? core_basics;
    public CfgItemTankPart? tank_part;
    public CfgVoucher? voucher;
    public CfgEquipWuxun? equip_wuxun;
    public CfgShuXingGemExtend? shuxing_gem_extend;
    public CfgEquipWuHun? equip_wuhun;
    public CfgQiBaoBasics? qibao_basics;
    public CfgPetEquipBasics? pet_equip;
    public CfgEquipPiFeng? equip_pifeng;
    public CfgMechaBasics? mecha_basics;
    public CfgMechaChip? mecha_chip;
    public CfgWordBasics? word_basics;
    public CfgMechaWing? mecha_wing;
    public CfgUniverseEquipBasics? universe_equip_basics;
    public CfgUniverseWuhunEquip? universe_wuhun_equip;
    public CfgUniverseWordBasics? universe_word_basics;
    public CfgMartialMiJiBasics? miji_basics;
    public CfgJhwdEquipBasics? jhwd_equip_basics;
    public string game_id_key = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: item_basics = reader.Record(item_basics ?? new CfgItemBasics()); break;
                case 3: item_client = reader.Record(item_client ?? new CfgItemClient()); break;
                case 4: item_func = reader.Record(item_func ?? new CfgItemFunction()); break;
                case 5: event_list = reader.Record(event_list ?? new CfgItemEventList()); break;
                case 6: bangpai_exchange = reader.Record(bangpai_exchange ?? new CfgItemBangPaiExchange()); break;
                case 8: gem_extend = reader.Record(gem_extend ?? new CfgGemExtend()); break;
                case 9: wardrobe = reader.Record(wardrobe ?? new CfgWardrobe()); break;
                case 10: xuanjing = reader.Record(xuanjing ?? new CfgXuanjing()); break;
                case 12: random_box = reader.Record(random_box ?? new CfgRandomBoxBase()); break;
                case 13: option_box = reader.Record(option_box ?? new CfgOptionBoxBase()); break;
                case 15: card = reader.Record(card ?? new CfgCardExtend()); break;
                case 21: fixed_box = reader.Record(fixed_box ?? new CfgFixedBoxBase()); break;
                case 22: unbind = reader.Record(unbind ?? new CfgUnbind()); break;
                case 24: summon_boss = reader.Record(summon_boss ?? new CfgItemSummonBoss()); break;
                case 29: resolve_integral = reader.Record(resolve_integral ?? new CfgIntegralConfig()); break;
                case 50: equip_basics = reader.Record(equip_basics ?? new CfgEquipBasics()); break;
                case 51: equip_client = reader.Record(equip_client ?? new CfgEquipClient()); break;
                case 52: equip_base_props = reader.Record(equip_base_props ?? new CfgEquipBaseProperty()); break;
                case 53: pet_basics = reader.Record(pet_basics ?? new CfgPetBasics()); break;
                case 54: pet_book = reader.Record(pet_book ?? new CfgPetSkillBook()); break;
                case 55: companion = reader.Record(companion ?? new CfgCompanionItem()); break;
                case 57: auto_destroy = reader.Bool(); break;
                case 58: destroy_hh24miss = reader.String(); break;
                case 59: destroy_second = reader.Int32(); break;
                case 60: gain_refresh_time = reader.Bool(); break;
                case 61: new_zero_day_destroy = reader.Bool(); break;
                case 62: homeland = reader.Record(homeland ?? new CfgHomeland()); break;
                case 64: reader.Int32s(skill); break;
                case 65: mount = reader.Record(mount ?? new CfgMountItem()); break;
                case 66: weapon = reader.Record(weapon ?? new CfgWeaponBasics()); break;
                case 67: fishing = reader.Record(fishing ?? new CfgFishing()); break;
                case 68: badge = reader.Record(badge ?? new CfgBadge()); break;
                case 69: can_sort = reader.Bool(); break;
                case 70: world_lottery_score = reader.Int32(); break;
                case 71: drop_notice = reader.Int32(); break;
                case 72: core_basics = reader.Record(core_basics ?? new CfgCoreBasics()); break;
                case 73: tank_part = reader.Record(tank_part ?? new CfgItemTankPart()); break;
                case 74: voucher = reader.Record(voucher ?? new CfgVoucher()); break;
                case 75: equip_wuxun = reader.Record(equip_wuxun ?? new CfgEquipWuxun()); break;
                case 76: shuxing_gem_extend = reader.Record(shuxing_gem_extend ?? new CfgShuXingGemExtend()); break;
                case 77: equip_wuhun = reader.Record(equip_wuhun ?? new CfgEquipWuHun()); break;
                case 78: qibao_basics = reader.Record(qibao_basics ?? new CfgQiBaoBasics()); break;
                case 79: pet_equip = reader.Record(pet_equip ?? new CfgPetEquipBasics()); break;
                case 80: equip_pifeng = reader.Record(equip_pifeng ?? new CfgEquipPiFeng()); break;
                case 81: mecha_basics = reader.Record(mecha_basics ?? new CfgMechaBasics()); break;
                case 82: mecha_chip = reader.Record(mecha_chip ?? new CfgMechaChip()); break;
                case 83: word_basics = reader.Record(word_basics ?? new CfgWordBasics()); break;
                case 84: mecha_wing = reader.Record(mecha_wing ?? new CfgMechaWing()); break;
                case 85: universe_equip_basics = reader.Record(universe_equip_basics ?? new CfgUniverseEquipBasics()); break;
                case 86: universe_wuhun_equip = reader.Record(universe_wuhun_equip ?? new CfgUniverseWuhunEquip()); break;
                case 87: universe_word_basics = reader.Record(universe_word_basics ?? new CfgUniverseWordBasics()); break;
                case 88: miji_basics = reader.Record(miji_basics ?? new CfgMartialMiJiBasics()); break;
                case 100: jhwd_equip_basics = reader.Record(jhwd_equip_basics ?? new CfgJhwdEquipBasics()); break;
                case 1000: game_id_key = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, item_basics);
        writer.Record(3, item_client);
        writer.Record(4, item_func);
        writer.Record(5, event_list);
        writer.Record(6, bangpai_exchange);
        writer.Record(8, gem_extend);
        writer.Record(9, wardrobe);
        writer.Record(10, xuanjing);
        writer.Record(12, random_box);
        writer.Record(13, option_box);
        writer.Record(15, card);
        writer.Record(21, fixed_box);
        writer.Record(22, unbind);
        writer.Record(24, summon_boss);
        writer.Record(29, resolve_integral);
        writer.Record(50, equip_basics);
        writer.Record(51, equip_client);
        writer.Record(52, equip_base_props);
        writer.Record(53, pet_basics);
        writer.Record(54, pet_book);
        writer.Record(55, companion);
        writer.Bool(57, auto_destroy);
        writer.String(58, destroy_hh24miss);
        writer.Int32(59, destroy_second);
        writer.Bool(60, gain_refresh_time);
        writer.Bool(61, new_zero_day_destroy);
        writer.Record(62, homeland);
        writer.Int32s(64, skill);
        writer.Record(65, mount);
        writer.Record(66, weapon);
        writer.Record(67, fishing);
        writer.Record(68, badge);
        writer.Bool(69, can_sort);
        writer.Int32(70, world_lottery_score);
        writer.Int32(71, drop_notice);
        writer.Record(72, core_basics);
        writer.Record(73, tank_part);
        writer.Record(74, voucher);
        writer.Record(75, equip_wuxun);
        writer.Record(76, shuxing_gem_extend);
        writer.Record(77, equip_wuhun);
        writer.Record(78, qibao_basics);
        writer.Record(79, pet_equip);
        writer.Record(80, equip_pifeng);
        writer.Record(81, mecha_basics);
        writer.Record(82, mecha_chip);
        writer.Record(83, word_basics);
        writer.Record(84, mecha_wing);
        writer.Record(85, universe_equip_basics);
        writer.Record(86, universe_wuhun_equip);
        writer.Record(87, universe_word_basics);
        writer.Record(88, miji_basics);
        writer.Record(100, jhwd_equip_basics);
        writer.String(1000, game_id_key);
        writer.Unknown(this);
    }
}

public partial class CfgItemBasics : WireRecord
{
    public EItemFamilyType item_family;
    public EItemChildType item_type = (EItemChildType)10000; // EItemChild_ItemNoType
    public int stack_count;
    public bool can_sale;
    public bool consumable;
    public bool useable;
    public bool auto_use_flag;
    public bool bind_type;
    public int use_level_limit = 1;
    public int cd_id;
    public int cd_value;
    public EItemColorType item_class;
    public string sell_award = "";
    public int element_type;
    public int star;
    public int origin_place;
    public uint limit_time;
    public int weight;
    public bool often_flag;
    public bool is_valuable;
    public int level;
    public bool shortcut_flag;
    public int sort_weight;
    public bool box_preview;
    public bool package_effect = true;
    public bool send_chat = true;
    public bool pickup_infight;
    public bool batch_use = true;
    public bool can_downgrade;
    public bool can_resolve;
    public int sale_lv = 1;
    public bool package_msg;
    public int durability;
    public int occupation_mask;
    public bool rarity;
    public bool item_gift;
    public bool fly_effect;
    public string resolve_result = "";
    public int use_level_limit_max = 9999;
    public bool can_retrieve;
    public bool check_retrieve;
    public string dynamic_sale_trigger = "";
    public int can_use_day;
    public string cdk_link_trigger = "";
    public string use_trigger = "";
    public int record_id;
    public int universe_id;
    public bool ban_auto_resolve;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_family = (EItemFamilyType)reader.Int32(); break;
                case 2: item_type = (EItemChildType)reader.Int32(); break;
                case 3: stack_count = reader.Int32(); break;
                case 4: can_sale = reader.Bool(); break;
                case 5: consumable = reader.Bool(); break;
                case 6: useable = reader.Bool(); break;
                case 7: auto_use_flag = reader.Bool(); break;
                case 8: bind_type = reader.Bool(); break;
                case 9: use_level_limit = reader.Int32(); break;
                case 10: cd_id = reader.Int32(); break;
                case 11: cd_value = reader.Int32(); break;
                case 12: item_class = (EItemColorType)reader.Int32(); break;
                case 13: sell_award = reader.String(); break;
                case 14: element_type = reader.Int32(); break;
                case 15: star = reader.Int32(); break;
                case 16: origin_place = reader.Int32(); break;
                case 17: limit_time = reader.UInt32(); break;
                case 18: weight = reader.Int32(); break;
                case 19: often_flag = reader.Bool(); break;
                case 20: is_valuable = reader.Bool(); break;
                case 21: level = reader.Int32(); break;
                case 22: shortcut_flag = reader.Bool(); break;
                case 23: sort_weight = reader.Int32(); break;
                case 25: box_preview = reader.Bool(); break;
                case 26: package_effect = reader.Bool(); break;
                case 27: send_chat = reader.Bool(); break;
                case 28: pickup_infight = reader.Bool(); break;
                case 29: batch_use = reader.Bool(); break;
                case 30: can_downgrade = reader.Bool(); break;
                case 31: can_resolve = reader.Bool(); break;
                case 32: sale_lv = reader.Int32(); break;
                case 34: package_msg = reader.Bool(); break;
                case 35: durability = reader.Int32(); break;
                case 36: occupation_mask = reader.Int32(); break;
                case 37: rarity = reader.Bool(); break;
                case 38: item_gift = reader.Bool(); break;
                case 39: fly_effect = reader.Bool(); break;
                case 40: resolve_result = reader.String(); break;
                case 41: use_level_limit_max = reader.Int32(); break;
                case 42: can_retrieve = reader.Bool(); break;
                case 43: check_retrieve = reader.Bool(); break;
                case 44: dynamic_sale_trigger = reader.String(); break;
                case 45: can_use_day = reader.Int32(); break;
                case 46: cdk_link_trigger = reader.String(); break;
                case 47: use_trigger = reader.String(); break;
                case 48: record_id = reader.Int32(); break;
                case 49: universe_id = reader.Int32(); break;
                case 50: ban_auto_resolve = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)item_family);
        writer.Int32(2, (int)item_type, 10000);
        writer.Int32(3, stack_count);
        writer.Bool(4, can_sale);
        writer.Bool(5, consumable);
        writer.Bool(6, useable);
        writer.Bool(7, auto_use_flag);
        writer.Bool(8, bind_type);
        writer.Int32(9, use_level_limit, 1);
        writer.Int32(10, cd_id);
        writer.Int32(11, cd_value);
        writer.Int32(12, (int)item_class);
        writer.String(13, sell_award);
        writer.Int32(14, element_type);
        writer.Int32(15, star);
        writer.Int32(16, origin_place);
        writer.UInt32(17, limit_time);
        writer.Int32(18, weight);
        writer.Bool(19, often_flag);
        writer.Bool(20, is_valuable);
        writer.Int32(21, level);
        writer.Bool(22, shortcut_flag);
        writer.Int32(23, sort_weight);
        writer.Bool(25, box_preview);
        writer.Bool(26, package_effect, true);
        writer.Bool(27, send_chat, true);
        writer.Bool(28, pickup_infight);
        writer.Bool(29, batch_use, true);
        writer.Bool(30, can_downgrade);
        writer.Bool(31, can_resolve);
        writer.Int32(32, sale_lv, 1);
        writer.Bool(34, package_msg);
        writer.Int32(35, durability);
        writer.Int32(36, occupation_mask);
        writer.Bool(37, rarity);
        writer.Bool(38, item_gift);
        writer.Bool(39, fly_effect);
        writer.String(40, resolve_result);
        writer.Int32(41, use_level_limit_max, 9999);
        writer.Bool(42, can_retrieve);
        writer.Bool(43, check_retrieve);
        writer.String(44, dynamic_sale_trigger);
        writer.Int32(45, can_use_day);
        writer.String(46, cdk_link_trigger);
        writer.String(47, use_trigger);
        writer.Int32(48, record_id);
        writer.Int32(49, universe_id);
        writer.Bool(50, ban_auto_resolve);
        writer.Unknown(this);
    }
}

public partial class CfgItemClient : WireRecord
{
    public string show_name = "";
    public string description = "";
    public string icon = "";
    public string atlas = "";
    public string item_mesh = "";
    public string item_tex = "";
    public int drop_mesh_id;
    public string drop_fx = "940000046";
    public string drop_audio = "960000095";
    public string item_anim = "";
    public string effect = "";
    public string spec_effect = "";
    public string oper_effect_key = "";
    public string client_type = "";
    public string show_type = "";
    public string bg_desc = "";
    public string gain_way_desc = "";
    public string get_desc = "";
    public string tips_button = "";
    public string tips_button1 = "";
    public CfgItemClient.EItemClientType item_client_type;
    public int pick_sound_id = 960000097;
    public int use_msg_code;
    public int max_use_count;
    public bool show_change_attr;
    public CfgItemClient.EItemClientAvatarType avatar_type;
    public int avatar_param;
    public bool hide_drop_head;
    public int preview_property_id;
    public readonly List<CfgItemIcon2> icon2 = [];
    public int normal_preview_property_id;
    public string first_name = "";
    public bool auto_use;
    public bool show_power;
    public CfgAvatarTip? avatar_tip;
    public int chat_frame_id;
    public int score;
    public string special_desc_1 = "";
    public string special_desc_2 = "";
    public readonly List<CfgItmeLevelMatchConfig> level_match_cfg = [];
    public CfgItemIconText? icon_text;
    public readonly List<CfgPreviewAward> preview_award = [];
    public bool show_have_num;
    public readonly List<CfgDropItemAnim> drop_anim = [];
    public string special_bg_icon = "";
    public string special_bg_circle_icon = "";
    public string pet_sprite = "";
    public int xingxing;
    public string show_tag = "";
    public int jinhua;
    public int auto_use_time;
    public string center_tag_sprite = "";
    public string jinhua_icon = "";
    public string jinhua_icon_circle = "";
    public string left_down_content = "";
    public bool hud_mid_push;
    public string use_confirm = "";
    public string center_tag_text = "";

    public enum EItemClientType
    {
        EItemClient_None = 0,
        EItemClient_MountItem = 1,
        EItemClient_SkillRuneItem = 2,
        EItemClient_PetItem = 3,
        EItemClient_BuffItem = 7,
    }

    public enum EItemClientAvatarType
    {
        EItemClientAvatar_None = 0,
        EItemClientAvatar_Fashion = 1,
        EItemClientAvatar_Pet = 2,
        EItemClientAvatar_Mount = 3,
        EItemClientAvatar_Title = 4,
    }

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_name = reader.String(); break;
                case 2: description = reader.String(); break;
                case 3: icon = reader.String(); break;
                case 4: atlas = reader.String(); break;
                case 5: item_mesh = reader.String(); break;
                case 6: item_tex = reader.String(); break;
                case 7: drop_mesh_id = reader.Int32(); break;
                case 8: drop_fx = reader.String(); break;
                case 9: drop_audio = reader.String(); break;
                case 10: item_anim = reader.String(); break;
                case 11: effect = reader.String(); break;
                case 12: spec_effect = reader.String(); break;
                case 13: oper_effect_key = reader.String(); break;
                case 15: client_type = reader.String(); break;
                case 16: show_type = reader.String(); break;
                case 17: bg_desc = reader.String(); break;
                case 18: gain_way_desc = reader.String(); break;
                case 19: get_desc = reader.String(); break;
                case 20: tips_button = reader.String(); break;
                case 21: tips_button1 = reader.String(); break;
                case 22: item_client_type = (CfgItemClient.EItemClientType)reader.Int32(); break;
                case 23: pick_sound_id = reader.Int32(); break;
                case 24: use_msg_code = reader.Int32(); break;
                case 25: max_use_count = reader.Int32(); break;
                case 26: show_change_attr = reader.Bool(); break;
                case 27: avatar_type = (CfgItemClient.EItemClientAvatarType)reader.Int32(); break;
                case 28: avatar_param = reader.Int32(); break;
                case 29: hide_drop_head = reader.Bool(); break;
                case 30: preview_property_id = reader.Int32(); break;
                case 31: icon2.Add(reader.Record(new CfgItemIcon2())); break;
                case 32: normal_preview_property_id = reader.Int32(); break;
                case 33: first_name = reader.String(); break;
                case 34: auto_use = reader.Bool(); break;
                case 35: show_power = reader.Bool(); break;
                case 36: avatar_tip = reader.Record(avatar_tip ?? new CfgAvatarTip()); break;
                case 37: chat_frame_id = reader.Int32(); break;
                case 38: score = reader.Int32(); break;
                case 39: special_desc_1 = reader.String(); break;
                case 40: special_desc_2 = reader.String(); break;
                case 41: level_match_cfg.Add(reader.Record(new CfgItmeLevelMatchConfig())); break;
                case 42: icon_text = reader.Record(icon_text ?? new CfgItemIconText()); break;
                case 43: preview_award.Add(reader.Record(new CfgPreviewAward())); break;
                case 44: show_have_num = reader.Bool(); break;
                case 45: drop_anim.Add(reader.Record(new CfgDropItemAnim())); break;
                case 46: special_bg_icon = reader.String(); break;
                case 47: special_bg_circle_icon = reader.String(); break;
                case 48: pet_sprite = reader.String(); break;
                case 49: xingxing = reader.Int32(); break;
                case 50: show_tag = reader.String(); break;
                case 52: jinhua = reader.Int32(); break;
                case 53: auto_use_time = reader.Int32(); break;
                case 54: center_tag_sprite = reader.String(); break;
                case 55: jinhua_icon = reader.String(); break;
                case 56: jinhua_icon_circle = reader.String(); break;
                case 57: left_down_content = reader.String(); break;
                case 58: hud_mid_push = reader.Bool(); break;
                case 59: use_confirm = reader.String(); break;
                case 60: center_tag_text = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_name);
        writer.String(2, description);
        writer.String(3, icon);
        writer.String(4, atlas);
        writer.String(5, item_mesh);
        writer.String(6, item_tex);
        writer.Int32(7, drop_mesh_id);
        writer.String(8, drop_fx, "940000046");
        writer.String(9, drop_audio, "960000095");
        writer.String(10, item_anim);
        writer.String(11, effect);
        writer.String(12, spec_effect);
        writer.String(13, oper_effect_key);
        writer.String(15, client_type);
        writer.String(16, show_type);
        writer.String(17, bg_desc);
        writer.String(18, gain_way_desc);
        writer.String(19, get_desc);
        writer.String(20, tips_button);
        writer.String(21, tips_button1);
        writer.Int32(22, (int)item_client_type);
        writer.Int32(23, pick_sound_id, 960000097);
        writer.Int32(24, use_msg_code);
        writer.Int32(25, max_use_count);
        writer.Bool(26, show_change_attr);
        writer.Int32(27, (int)avatar_type);
        writer.Int32(28, avatar_param);
        writer.Bool(29, hide_drop_head);
        writer.Int32(30, preview_property_id);
        writer.Records(31, icon2);
        writer.Int32(32, normal_preview_property_id);
        writer.String(33, first_name);
        writer.Bool(34, auto_use);
        writer.Bool(35, show_power);
        writer.Record(36, avatar_tip);
        writer.Int32(37, chat_frame_id);
        writer.Int32(38, score);
        writer.String(39, special_desc_1);
        writer.String(40, special_desc_2);
        writer.Records(41, level_match_cfg);
        writer.Record(42, icon_text);
        writer.Records(43, preview_award);
        writer.Bool(44, show_have_num);
        writer.Records(45, drop_anim);
        writer.String(46, special_bg_icon);
        writer.String(47, special_bg_circle_icon);
        writer.String(48, pet_sprite);
        writer.Int32(49, xingxing);
        writer.String(50, show_tag);
        writer.Int32(52, jinhua);
        writer.Int32(53, auto_use_time);
        writer.String(54, center_tag_sprite);
        writer.String(55, jinhua_icon);
        writer.String(56, jinhua_icon_circle);
        writer.String(57, left_down_content);
        writer.Bool(58, hud_mid_push);
        writer.String(59, use_confirm);
        writer.String(60, center_tag_text);
        writer.Unknown(this);
    }
}

public partial class CfgItemIcon2 : WireRecord
{
    public string icon = "";
    public AlignmentType alignment_type;
    public float width;
    public float height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: icon = reader.String(); break;
                case 2: alignment_type = (AlignmentType)reader.Int32(); break;
                case 3: width = reader.Float(); break;
                case 4: height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, icon);
        writer.Int32(2, (int)alignment_type);
        writer.Float(3, width);
        writer.Float(4, height);
        writer.Unknown(this);
    }
}

public partial class CfgItemIconText : WireRecord
{
    public string text = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: text = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, text);
        writer.Unknown(this);
    }
}

public partial class CfgAvatarTip : WireRecord
{
    public string show_type = "";
    public int waiguan_type;
    public int id;
    public int avatar_id;
    public int occu_avatar_id;
    public readonly List<CfgMountAvatar> mount_avatar_id_list = [];
    public bool advance_show;
    public string assemble_avatar_param = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_type = reader.String(); break;
                case 2: waiguan_type = reader.Int32(); break;
                case 3: id = reader.Int32(); break;
                case 4: avatar_id = reader.Int32(); break;
                case 5: occu_avatar_id = reader.Int32(); break;
                case 6: mount_avatar_id_list.Add(reader.Record(new CfgMountAvatar())); break;
                case 7: advance_show = reader.Bool(); break;
                case 8: assemble_avatar_param = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_type);
        writer.Int32(2, waiguan_type);
        writer.Int32(3, id);
        writer.Int32(4, avatar_id);
        writer.Int32(5, occu_avatar_id);
        writer.Records(6, mount_avatar_id_list);
        writer.Bool(7, advance_show);
        writer.String(8, assemble_avatar_param);
        writer.Unknown(this);
    }
}

public partial class CfgMountAvatar : WireRecord
{
    public EMountMoveType move_type = (EMountMoveType)1; // EMountMove_Walk
    public int avatar_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: move_type = (EMountMoveType)reader.Int32(); break;
                case 2: avatar_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)move_type, 1);
        writer.Int32(2, avatar_id);
        writer.Unknown(this);
    }
}

public partial class CfgItmeLevelMatchConfig : WireRecord
{
    public int min_lv;
    public int max_lv;
    public string name = "";
    public string icon = "";
    public string description = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_lv = reader.Int32(); break;
                case 2: max_lv = reader.Int32(); break;
                case 3: name = reader.String(); break;
                case 4: icon = reader.String(); break;
                case 5: description = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_lv);
        writer.Int32(2, max_lv);
        writer.String(3, name);
        writer.String(4, icon);
        writer.String(5, description);
        writer.Unknown(this);
    }
}

public partial class CfgPreviewAward : WireRecord
{
    public string preview_award = "";
    public int min_lv;
    public int max_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: preview_award = reader.String(); break;
                case 2: min_lv = reader.Int32(); break;
                case 3: max_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, preview_award);
        writer.Int32(2, min_lv);
        writer.Int32(3, max_lv);
        writer.Unknown(this);
    }
}

public partial class CfgDropItemAnim : WireRecord
{
    public string move_anim = "";
    public string stop_anim = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: move_anim = reader.String(); break;
                case 2: stop_anim = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, move_anim);
        writer.String(2, stop_anim);
        writer.Unknown(this);
    }
}

public partial class CfgItemFunction : WireRecord
{
    public int use_zone;
    public float using_sec;
    public string using_show = "";
    public int success_audio;
    public int faile_audio;
    public uint cost_item;
    public int cost_count;
    public int show_award_tips;
    public int shop_id;
    public int goods_id;
    public string open_cost = "";
    public int task_id;

    public enum EAwardTipsShowType
    {
        EAwardTipsShow_UnShow = 1,
        EAwardTipsShow_Normal = 2,
        EAwardTipsShow_Special = 3,
        EAwardTipsShow_Box = 4,
    }

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: use_zone = reader.Int32(); break;
                case 2: using_sec = reader.Float(); break;
                case 3: using_show = reader.String(); break;
                case 4: success_audio = reader.Int32(); break;
                case 5: faile_audio = reader.Int32(); break;
                case 6: cost_item = reader.UInt32(); break;
                case 7: cost_count = reader.Int32(); break;
                case 8: show_award_tips = reader.Int32(); break;
                case 9: shop_id = reader.Int32(); break;
                case 10: goods_id = reader.Int32(); break;
                case 11: open_cost = reader.String(); break;
                case 12: task_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, use_zone);
        writer.Float(2, using_sec);
        writer.String(3, using_show);
        writer.Int32(4, success_audio);
        writer.Int32(5, faile_audio);
        writer.UInt32(6, cost_item);
        writer.Int32(7, cost_count);
        writer.Int32(8, show_award_tips);
        writer.Int32(9, shop_id);
        writer.Int32(10, goods_id);
        writer.String(11, open_cost);
        writer.Int32(12, task_id);
        writer.Unknown(this);
    }
}

public partial class CfgItemEventList : WireRecord
{
    public readonly List<CfgItemEventInfo> event_info = [];
    public bool random_event;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_info.Add(reader.Record(new CfgItemEventInfo())); break;
                case 2: random_event = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, event_info);
        writer.Bool(2, random_event);
        writer.Unknown(this);
    }
}

public partial class CfgItemEventInfo : WireRecord
{
    public EPlayerEventType event_type;
    public int event_param1;
    public int event_param2;
    public string event_param_str = "";
    public int weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_type = (EPlayerEventType)reader.Int32(); break;
                case 2: event_param1 = reader.Int32(); break;
                case 3: event_param2 = reader.Int32(); break;
                case 4: event_param_str = reader.String(); break;
                case 5: weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)event_type);
        writer.Int32(2, event_param1);
        writer.Int32(3, event_param2);
        writer.String(4, event_param_str);
        writer.Int32(5, weight);
        writer.Unknown(this);
    }
}

public partial class CfgUnbind : WireRecord
{
    public bool unbind_btn;
    public bool can_unbind;
    public int btn_msg_code;
    public string unbind_consume = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unbind_btn = reader.Bool(); break;
                case 2: can_unbind = reader.Bool(); break;
                case 3: btn_msg_code = reader.Int32(); break;
                case 4: unbind_consume = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, unbind_btn);
        writer.Bool(2, can_unbind);
        writer.Int32(3, btn_msg_code);
        writer.String(4, unbind_consume);
        writer.Unknown(this);
    }
}

public partial class CfgItemBangPaiExchange : WireRecord
{
    public bool can_exchange;
    public int score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: can_exchange = reader.Bool(); break;
                case 2: score = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, can_exchange);
        writer.Int32(2, score);
        writer.Unknown(this);
    }
}

public partial class CfgIntegralConfig : WireRecord
{
    public int min_num = 1;
    public int max_num = 999;
    public long integral;
    public int min_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_num = reader.Int32(); break;
                case 2: max_num = reader.Int32(); break;
                case 3: integral = reader.Int64(); break;
                case 4: min_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_num, 1);
        writer.Int32(2, max_num, 999);
        writer.Int64(3, integral);
        writer.Int32(4, min_level);
        writer.Unknown(this);
    }
}

public partial class CfgFixedBoxBase : WireRecord
{
    public string open_consume = "";
    public readonly List<CfgAwardAdapter> drop = [];
    public bool is_show = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_consume = reader.String(); break;
                case 2: drop.Add(reader.Record(new CfgAwardAdapter())); break;
                case 3: is_show = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, open_consume);
        writer.Records(2, drop);
        writer.Bool(3, is_show, true);
        writer.Unknown(this);
    }
}

public partial class CfgAwardAdapter : WireRecord
{
    public string award = "";
    public int min_lv;
    public int max_lv = 9999;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: award = reader.String(); break;
                case 2: min_lv = reader.Int32(); break;
                case 3: max_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, award);
        writer.Int32(2, min_lv);
        writer.Int32(3, max_lv, 9999);
        writer.Unknown(this);
    }
}

public partial class CfgRandomBoxBase : WireRecord
{
    public string open_consume = "";
    public CfgDropBeiList? drop;
    public bool is_random;
    public string client_drop = "";
    public CfgLimitRandomBoxDrop? limit_drop;
    public bool is_show = true;
    public bool auto_open;
    public readonly List<CfgRandomBoxBaseClientDrop> client_drop_level = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_consume = reader.String(); break;
                case 2: drop = reader.Record(drop ?? new CfgDropBeiList()); break;
                case 3: is_random = reader.Bool(); break;
                case 4: client_drop = reader.String(); break;
                case 5: limit_drop = reader.Record(limit_drop ?? new CfgLimitRandomBoxDrop()); break;
                case 6: is_show = reader.Bool(); break;
                case 7: auto_open = reader.Bool(); break;
                case 8: client_drop_level.Add(reader.Record(new CfgRandomBoxBaseClientDrop())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, open_consume);
        writer.Record(2, drop);
        writer.Bool(3, is_random);
        writer.String(4, client_drop);
        writer.Record(5, limit_drop);
        writer.Bool(6, is_show, true);
        writer.Bool(7, auto_open);
        writer.Records(8, client_drop_level);
        writer.Unknown(this);
    }
}

public partial class CfgRandomBoxBaseClientDrop : WireRecord
{
    public string award = "";
    public int min_lv;
    public int max_lv;
    public int min_sever_day;
    public int max_sever_day;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: award = reader.String(); break;
                case 2: min_lv = reader.Int32(); break;
                case 3: max_lv = reader.Int32(); break;
                case 4: min_sever_day = reader.Int32(); break;
                case 5: max_sever_day = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, award);
        writer.Int32(2, min_lv);
        writer.Int32(3, max_lv);
        writer.Int32(4, min_sever_day);
        writer.Int32(5, max_sever_day);
        writer.Unknown(this);
    }
}

public partial class CfgLimitRandomBoxDrop : WireRecord
{
    public int drop_time;
    public CfgDropBeiList? drop_before;
    public CfgDropBeiList? drop_after;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drop_time = reader.Int32(); break;
                case 2: drop_before = reader.Record(drop_before ?? new CfgDropBeiList()); break;
                case 3: drop_after = reader.Record(drop_after ?? new CfgDropBeiList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, drop_time);
        writer.Record(2, drop_before);
        writer.Record(3, drop_after);
        writer.Unknown(this);
    }
}

public partial class CfgOptionBoxBase : WireRecord
{
    public readonly List<CfgBoxOption> option = [];
    public string open_consume = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: option.Add(reader.Record(new CfgBoxOption())); break;
                case 2: open_consume = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, option);
        writer.String(2, open_consume);
        writer.Unknown(this);
    }
}

public partial class CfgBoxOption : WireRecord
{
    public int index;
    public string drop = "";
    public int min_upgrow_lv = -1;
    public int max_upgrow_lv = 9999;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: drop = reader.String(); break;
                case 10: min_upgrow_lv = reader.Int32(); break;
                case 11: max_upgrow_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(2, drop);
        writer.Int32(10, min_upgrow_lv, -1);
        writer.Int32(11, max_upgrow_lv, 9999);
        writer.Unknown(this);
    }
}

public partial class CfgItemSummonBoss : WireRecord
{
    public int boss_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: boss_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, boss_id);
        writer.Unknown(this);
    }
}

public partial class CfgCardExtend : WireRecord
{
    public int card_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: card_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, card_id);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionItem : WireRecord
{
    public int card_id;
    public bool isShiny;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: card_id = reader.Int32(); break;
                case 2: isShiny = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, card_id);
        writer.Bool(2, isShiny);
        writer.Unknown(this);
    }
}

public partial class CfgVoucher : WireRecord
{
    public int price;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: price = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, price);
        writer.Unknown(this);
    }
}

public partial class CfgWardrobe : WireRecord
{
    public string deveour_drop = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: deveour_drop = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, deveour_drop);
        writer.Unknown(this);
    }
}

public partial class CfgMountItem : WireRecord
{
    public int hatch_time_reduce;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hatch_time_reduce = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, hatch_time_reduce);
        writer.Unknown(this);
    }
}

public partial class CfgPetBasics : WireRecord
{
    public int pet_id;
    public int weight;
    public EPetElementType element;
    public int portrait_item;
    public long portrait_num = 1;
    public int client_sort_weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_id = reader.Int32(); break;
                case 8: weight = reader.Int32(); break;
                case 9: element = (EPetElementType)reader.Int32(); break;
                case 10: portrait_item = reader.Int32(); break;
                case 11: portrait_num = reader.Int64(); break;
                case 12: client_sort_weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_id);
        writer.Int32(8, weight);
        writer.Int32(9, (int)element);
        writer.Int32(10, portrait_item);
        writer.Int64(11, portrait_num, 1);
        writer.Int32(12, client_sort_weight);
        writer.Unknown(this);
    }
}

public partial class CfgPetSkillBook : WireRecord
{
    public int open_slot_ratio;
    public int fixed_open_group;
    public int rand_open_table;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_slot_ratio = reader.Int32(); break;
                case 2: fixed_open_group = reader.Int32(); break;
                case 3: rand_open_table = reader.Int32(); break;
                case 4: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, open_slot_ratio);
        writer.Int32(2, fixed_open_group);
        writer.Int32(3, rand_open_table);
        writer.Int32(4, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgItemTankPart : WireRecord
{
    public int tank_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: tank_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, tank_id);
        writer.Unknown(this);
    }
}

public partial class CfgBadge : WireRecord
{
    public EBadgeType badge_type;
    public int summon_count;
    public string present_item = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: badge_type = (EBadgeType)reader.Int32(); break;
                case 2: summon_count = reader.Int32(); break;
                case 3: present_item = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)badge_type);
        writer.Int32(2, summon_count);
        writer.String(3, present_item);
        writer.Unknown(this);
    }
}

public partial class CfgQiBaoBasics : WireRecord
{
    public int qibao_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: qibao_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, qibao_id);
        writer.Unknown(this);
    }
}

public partial class CfgHomeland : WireRecord
{
    public int block_type;
    public int object_sheet_id;
    public int attack;
    public readonly List<EHomelandObjectType> can_attack_object = [];
    public readonly List<EBlockType> can_attack_block = [];
    public int sound_id;
    public int homeland_level;
    public string put_icon = "";
    public int water_length;
    public int water_width;
    public int water_height;
    public string can_water_fx = "";
    public string can_not_water_fx = "";
    public string put_fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: block_type = reader.Int32(); break;
                case 2: object_sheet_id = reader.Int32(); break;
                case 3: attack = reader.Int32(); break;
                case 4: reader.Enums(can_attack_object); break;
                case 5: reader.Enums(can_attack_block); break;
                case 6: sound_id = reader.Int32(); break;
                case 7: homeland_level = reader.Int32(); break;
                case 8: put_icon = reader.String(); break;
                case 9: water_length = reader.Int32(); break;
                case 10: water_width = reader.Int32(); break;
                case 11: water_height = reader.Int32(); break;
                case 12: can_water_fx = reader.String(); break;
                case 13: can_not_water_fx = reader.String(); break;
                case 14: put_fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, block_type);
        writer.Int32(2, object_sheet_id);
        writer.Int32(3, attack);
        writer.Enums(4, can_attack_object);
        writer.Enums(5, can_attack_block);
        writer.Int32(6, sound_id);
        writer.Int32(7, homeland_level);
        writer.String(8, put_icon);
        writer.Int32(9, water_length);
        writer.Int32(10, water_width);
        writer.Int32(11, water_height);
        writer.String(12, can_water_fx);
        writer.String(13, can_not_water_fx);
        writer.String(14, put_fx);
        writer.Unknown(this);
    }
}

public partial class CfgFishing : WireRecord
{
    public int quality_type;
    public string unlock_desc = "";
    public string fish_catch_icon = "";
    public int catch_progress = 100;
    public int shenbing_id;
    public readonly List<CfgFishCatchAction> fish_action = [];
    public readonly List<CfgFishCatchZone> fish_zone = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: quality_type = reader.Int32(); break;
                case 2: unlock_desc = reader.String(); break;
                case 3: fish_catch_icon = reader.String(); break;
                case 4: catch_progress = reader.Int32(); break;
                case 5: shenbing_id = reader.Int32(); break;
                case 6: fish_action.Add(reader.Record(new CfgFishCatchAction())); break;
                case 7: fish_zone.Add(reader.Record(new CfgFishCatchZone())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, quality_type);
        writer.String(2, unlock_desc);
        writer.String(3, fish_catch_icon);
        writer.Int32(4, catch_progress, 100);
        writer.Int32(5, shenbing_id);
        writer.Records(6, fish_action);
        writer.Records(7, fish_zone);
        writer.Unknown(this);
    }
}

public partial class CfgFishCatchAction : WireRecord
{
    public int weight;
    public int move_dir;
    public float move_speed;
    public float duration;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weight = reader.Int32(); break;
                case 2: move_dir = reader.Int32(); break;
                case 3: move_speed = reader.Float(); break;
                case 4: duration = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weight);
        writer.Int32(2, move_dir);
        writer.Float(3, move_speed);
        writer.Float(4, duration);
        writer.Unknown(this);
    }
}

public partial class CfgFishCatchZone : WireRecord
{
    public int zone_id;
    public int weight;
    public float zone_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zone_id = reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                case 3: zone_type = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, zone_id);
        writer.Int32(2, weight);
        writer.Float(3, zone_type);
        writer.Unknown(this);
    }
}

public enum AlignmentType
{
    AlignmentType_LeftMiddle = 0,
    AlignmentType_RightMiddle = 1,
    AlignmentType_CenterTop = 2,
    AlignmentType_CenterBottom = 3,
    AlignmentType_Center = 4,
    AlignmentType_LeftTop = 5,
    AlignmentType_LeftBottom = 6,
    AlignmentType_RightTop = 7,
    AlignmentType_RightBottom = 8,
}
