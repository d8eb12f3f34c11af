// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgCompanionSheet : WireRecord
{
    public int id;
    public string name = "";
    public int type;
    public string head_icon = "";
    public string unlock_dialog = "";
    public float unlock_dialog_appear_time;
    public float unlock_dialog_disappear_time;
    public int creature_id;
    public float unlock_close_appear_time;
    public int unlock_audio_id;
    public readonly List<CfgCompanionBaseAttr> base_attr = [];
    public int attr_trans_id;
    public int normal_attack;
    public readonly List<int> card_list = [];
    public int unlock_fsm_id;
    public int homeland_creature_id;
    public readonly List<CfgCompanionTili> tili = [];
    public readonly List<CfgCompanionBreak> break_level = [];
    public string brief = "";
    public CfgCompanionDialog? dialog;
    public CfgCompanionGoodFellingTakeBackGift? companion_take_back_gift;
    public readonly List<int> like_gift_id = [];
    public CfgCompanionTakeBackGift? companion_drop_gift;
    public string companion_lihui = "";
    public CfgCompanionChat? companion_chat;
    public CfgCompanionTakeBackGift? companion_invite_drop_gift;
    public float trigger_idle_anim_min_time;
    public float trigger_idle_anim_max_time;
    public readonly List<CfgCompanionAnim> idle_anim = [];
    public readonly List<CfgCompanionAnim> click_anim = [];
    public string skill_ui_fx = "";
    public readonly List<int> fight_skill = [];
    public int homeland_skill;
    public readonly List<CfgCompanionProperty> property = [];
    public bool lock_can_select = true;
    public string lock_show_desc = "";
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: type = reader.Int32(); break;
                case 4: head_icon = reader.String(); break;
                case 5: unlock_dialog = reader.String(); break;
                case 6: unlock_dialog_appear_time = reader.Float(); break;
                case 7: unlock_dialog_disappear_time = reader.Float(); break;
                case 8: creature_id = reader.Int32(); break;
                case 9: unlock_close_appear_time = reader.Float(); break;
                case 10: unlock_audio_id = reader.Int32(); break;
                case 11: base_attr.Add(reader.Record(new CfgCompanionBaseAttr())); break;
                case 12: attr_trans_id = reader.Int32(); break;
                case 13: normal_attack = reader.Int32(); break;
                case 14: reader.Int32s(card_list); break;
                case 15: unlock_fsm_id = reader.Int32(); break;
                case 16: homeland_creature_id = reader.Int32(); break;
                case 17: tili.Add(reader.Record(new CfgCompanionTili())); break;
                case 18: break_level.Add(reader.Record(new CfgCompanionBreak())); break;
                case 19: brief = reader.String(); break;
                case 20: dialog = reader.Record(dialog ?? new CfgCompanionDialog()); break;
                case 21: companion_take_back_gift = reader.Record(companion_take_back_gift ?? new CfgCompanionGoodFellingTakeBackGift()); break;
                case 22: reader.Int32s(like_gift_id); break;
                case 23: companion_drop_gift = reader.Record(companion_drop_gift ?? new CfgCompanionTakeBackGift()); break;
                case 24: companion_lihui = reader.String(); break;
                case 25: companion_chat = reader.Record(companion_chat ?? new CfgCompanionChat()); break;
                case 26: companion_invite_drop_gift = reader.Record(companion_invite_drop_gift ?? new CfgCompanionTakeBackGift()); break;
                case 27: trigger_idle_anim_min_time = reader.Float(); break;
                case 28: trigger_idle_anim_max_time = reader.Float(); break;
                case 29: idle_anim.Add(reader.Record(new CfgCompanionAnim())); break;
                case 30: click_anim.Add(reader.Record(new CfgCompanionAnim())); break;
                case 32: skill_ui_fx = reader.String(); break;
                case 33: reader.Int32s(fight_skill); break;
                case 34: homeland_skill = reader.Int32(); break;
                case 36: property.Add(reader.Record(new CfgCompanionProperty())); break;
                case 37: lock_can_select = reader.Bool(); break;
                case 38: lock_show_desc = reader.String(); break;
                case 40: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, name);
        writer.Int32(3, type);
        writer.String(4, head_icon);
        writer.String(5, unlock_dialog);
        writer.Float(6, unlock_dialog_appear_time);
        writer.Float(7, unlock_dialog_disappear_time);
        writer.Int32(8, creature_id);
        writer.Float(9, unlock_close_appear_time);
        writer.Int32(10, unlock_audio_id);
        writer.Records(11, base_attr);
        writer.Int32(12, attr_trans_id);
        writer.Int32(13, normal_attack);
        writer.Int32s(14, card_list);
        writer.Int32(15, unlock_fsm_id);
        writer.Int32(16, homeland_creature_id);
        writer.Records(17, tili);
        writer.Records(18, break_level);
        writer.String(19, brief);
        writer.Record(20, dialog);
        writer.Record(21, companion_take_back_gift);
        writer.Int32s(22, like_gift_id);
        writer.Record(23, companion_drop_gift);
        writer.String(24, companion_lihui);
        writer.Record(25, companion_chat);
        writer.Record(26, companion_invite_drop_gift);
        writer.Float(27, trigger_idle_anim_min_time);
        writer.Float(28, trigger_idle_anim_max_time);
        writer.Records(29, idle_anim);
        writer.Records(30, click_anim);
        writer.String(32, skill_ui_fx);
        writer.Int32s(33, fight_skill);
        writer.Int32(34, homeland_skill);
        writer.Records(36, property);
        writer.Bool(37, lock_can_select, true);
        writer.String(38, lock_show_desc);
        writer.Int32(40, unlock_level);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionBreak : WireRecord
{
    public int level;
    public int max_companion_level;
    public string consume = "";
    public int card_star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: max_companion_level = reader.Int32(); break;
                case 3: consume = reader.String(); break;
                case 4: card_star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, max_companion_level);
        writer.String(3, consume);
        writer.Int32(4, card_star);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionBaseAttr : WireRecord
{
    public EPropertyType attr_type;
    public long property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)attr_type);
        writer.Int64(2, property_value);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionTili : WireRecord
{
    public int level;
    public long tili;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: tili = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int64(2, tili);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionDialog : WireRecord
{
    public readonly List<CfgCompanionDialogStart> start = [];
    public readonly List<CfgCompanionDialogEnd> last = [];
    public CfgCompanionDialogQuestion? question;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: start.Add(reader.Record(new CfgCompanionDialogStart())); break;
                case 2: last.Add(reader.Record(new CfgCompanionDialogEnd())); break;
                case 3: question = reader.Record(question ?? new CfgCompanionDialogQuestion()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, start);
        writer.Records(2, last);
        writer.Record(3, question);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionDialogStart : WireRecord
{
    public int addition_min;
    public int addition_max;
    public readonly List<int> dialog_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: addition_min = reader.Int32(); break;
                case 2: addition_max = reader.Int32(); break;
                case 3: reader.Int32s(dialog_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, addition_min);
        writer.Int32(2, addition_max);
        writer.Int32s(3, dialog_id);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionDialogEnd : WireRecord
{
    public int score_min;
    public int score_max;
    public readonly List<int> dialog_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: score_min = reader.Int32(); break;
                case 2: score_max = reader.Int32(); break;
                case 3: reader.Int32s(dialog_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, score_min);
        writer.Int32(2, score_max);
        writer.Int32s(3, dialog_id);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionDialogQuestion : WireRecord
{
    public readonly List<CfgCompanionQuestionGroup> group = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: group.Add(reader.Record(new CfgCompanionQuestionGroup())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, group);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionQuestionGroup : WireRecord
{
    public readonly List<CfgCompanionQuestionItem> item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item.Add(reader.Record(new CfgCompanionQuestionItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionQuestionItem : WireRecord
{
    public int dialog_id;
    public readonly List<int> random_next = [];
    public readonly List<int> select_class = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dialog_id = reader.Int32(); break;
                case 2: reader.Int32s(random_next); break;
                case 3: reader.Int32s(select_class); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, dialog_id);
        writer.Int32s(2, random_next);
        writer.Int32s(3, select_class);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionGoodFellingTakeBackGift : WireRecord
{
    public readonly List<CfgCompanionGoodFellingGiftItem> companion_gift_list = [];
    public CfgCompanionTask? companion_task;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: companion_gift_list.Add(reader.Record(new CfgCompanionGoodFellingGiftItem())); break;
                case 2: companion_task = reader.Record(companion_task ?? new CfgCompanionTask()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, companion_gift_list);
        writer.Record(2, companion_task);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionGoodFellingGiftItem : WireRecord
{
    public int good_felling_value;
    public string item = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: good_felling_value = reader.Int32(); break;
                case 2: item = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, good_felling_value);
        writer.String(2, item);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionTask : WireRecord
{
    public int good_felling_value;
    public string desc_text = "";
    public int task_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: good_felling_value = reader.Int32(); break;
                case 2: desc_text = reader.String(); break;
                case 3: task_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, good_felling_value);
        writer.String(2, desc_text);
        writer.Int32(3, task_id);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionTakeBackGift : WireRecord
{
    public readonly List<CfgCompanionTakeBackGiftItem> list = [];
    public int email_id;
    public int delay_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: list.Add(reader.Record(new CfgCompanionTakeBackGiftItem())); break;
                case 2: email_id = reader.Int32(); break;
                case 3: delay_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, list);
        writer.Int32(2, email_id);
        writer.Int32(3, delay_time);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionTakeBackGiftItem : WireRecord
{
    public int min;
    public int max;
    public string drop = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min = reader.Int32(); break;
                case 2: max = reader.Int32(); break;
                case 3: drop = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min);
        writer.Int32(2, max);
        writer.String(3, drop);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionChat : WireRecord
{
    public readonly List<CfgCompanionChatVoice> chat_voice = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: chat_voice.Add(reader.Record(new CfgCompanionChatVoice())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, chat_voice);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionChatVoice : WireRecord
{
    public int audio_id;
    public int good_feeling_value;
    public string text = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: audio_id = reader.Int32(); break;
                case 2: good_feeling_value = reader.Int32(); break;
                case 3: text = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, audio_id);
        writer.Int32(2, good_feeling_value);
        writer.String(3, text);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionAnim : WireRecord
{
    public int simple_fsm_id;
    public string dialog = "";
    public int audio_id;
    public float play_time = 3f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: simple_fsm_id = reader.Int32(); break;
                case 2: dialog = reader.String(); break;
                case 3: audio_id = reader.Int32(); break;
                case 4: play_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, simple_fsm_id);
        writer.String(2, dialog);
        writer.Int32(3, audio_id);
        writer.Float(4, play_time, 3f);
        writer.Unknown(this);
    }
}

public partial class CfgCompanionProperty : WireRecord
{
    public EPropertyType property_type;
    public long property_percent;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_percent = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type);
        writer.Int64(2, property_percent);
        writer.Unknown(this);
    }
}
