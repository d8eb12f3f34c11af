// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgGameLangResConfig : WireRecord
{
    public readonly List<CfgGameLangResInfo> audio_res = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: audio_res.Add(reader.Record(new CfgGameLangResInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, audio_res);
        writer.Unknown(this);
    }
}

public partial class CfgGameLangResInfo : WireRecord
{
    public string key = "";
    public bool flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.Bool(2, flag);
        writer.Unknown(this);
    }
}

public partial class CfgNotificationConfig : WireRecord
{
    public readonly List<CfgNotificationInfo> notifications = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: notifications.Add(reader.Record(new CfgNotificationInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, notifications);
        writer.Unknown(this);
    }
}

public partial class CfgNotificationInfo : WireRecord
{
    public int id;
    public int type;
    public int delay = 5;
    public int timeout = 86400;
    public int hour;
    public int minute;
    public string title = "";
    public string message = "";
    public string dayweek = "All";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: type = reader.Int32(); break;
                case 3: delay = reader.Int32(); break;
                case 4: timeout = reader.Int32(); break;
                case 5: hour = reader.Int32(); break;
                case 6: minute = reader.Int32(); break;
                case 7: title = reader.String(); break;
                case 8: message = reader.String(); break;
                case 9: dayweek = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, type);
        writer.Int32(3, delay, 5);
        writer.Int32(4, timeout, 86400);
        writer.Int32(5, hour);
        writer.Int32(6, minute);
        writer.String(7, title);
        writer.String(8, message);
        writer.String(9, dayweek, "All");
        writer.Unknown(this);
    }
}

public partial class CfgPreloadConfig : WireRecord
{
    public readonly List<string> sta_ui_res = [];
    public readonly List<int> sta_creature_id = [];
    public readonly List<string> sta_fx_res = [];
    public readonly List<CfgPreloadRes> ui_res = [];
    public readonly List<CfgPreloadRes> creature_res = [];
    public readonly List<CfgPreloadRes> fx_res = [];
    public readonly List<CfgTaskPreloadRes> task_preload = [];
    public readonly List<CfgPreloadAni> ani_preload = [];
    public readonly List<CfgPreloadRes> cache_npc_res = [];
    public bool cache_actor_bone;
    public bool cache_bone_res;
    public readonly List<CfgGatherPreloadRes> gather_preload = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sta_ui_res.Add(reader.String()); break;
                case 2: reader.Int32s(sta_creature_id); break;
                case 3: sta_fx_res.Add(reader.String()); break;
                case 4: ui_res.Add(reader.Record(new CfgPreloadRes())); break;
                case 5: creature_res.Add(reader.Record(new CfgPreloadRes())); break;
                case 6: fx_res.Add(reader.Record(new CfgPreloadRes())); break;
                case 7: task_preload.Add(reader.Record(new CfgTaskPreloadRes())); break;
                case 8: ani_preload.Add(reader.Record(new CfgPreloadAni())); break;
                case 9: cache_npc_res.Add(reader.Record(new CfgPreloadRes())); break;
                case 10: cache_actor_bone = reader.Bool(); break;
                case 11: cache_bone_res = reader.Bool(); break;
                case 12: gather_preload.Add(reader.Record(new CfgGatherPreloadRes())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, sta_ui_res);
        writer.Int32s(2, sta_creature_id);
        writer.Strings(3, sta_fx_res);
        writer.Records(4, ui_res);
        writer.Records(5, creature_res);
        writer.Records(6, fx_res);
        writer.Records(7, task_preload);
        writer.Records(8, ani_preload);
        writer.Records(9, cache_npc_res);
        writer.Bool(10, cache_actor_bone);
        writer.Bool(11, cache_bone_res);
        writer.Records(12, gather_preload);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadRes : WireRecord
{
    public string key = "";
    public int min_lv;
    public int max_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: min_lv = reader.Int32(); break;
                case 3: max_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.Int32(2, min_lv);
        writer.Int32(3, max_lv);
        writer.Unknown(this);
    }
}

public partial class CfgTaskPreloadRes : WireRecord
{
    public int task_id;
    public readonly List<CfgTaskStatusPreloadRes> status = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: task_id = reader.Int32(); break;
                case 2: status.Add(reader.Record(new CfgTaskStatusPreloadRes())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, task_id);
        writer.Records(2, status);
        writer.Unknown(this);
    }
}

public partial class CfgTaskStatusPreloadRes : WireRecord
{
    public int task_status;
    public readonly List<string> fx_res = [];
    public readonly List<int> cinema_id = [];
    public readonly List<CfgPreloadFxRes> occu_fx = [];
    public readonly List<int> creature_id = [];
    public readonly List<int> unload_npc_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: task_status = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                case 3: reader.Int32s(cinema_id); break;
                case 4: occu_fx.Add(reader.Record(new CfgPreloadFxRes())); break;
                case 5: reader.Int32s(creature_id); break;
                case 6: reader.Int32s(unload_npc_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, task_status);
        writer.Strings(2, fx_res);
        writer.Int32s(3, cinema_id);
        writer.Records(4, occu_fx);
        writer.Int32s(5, creature_id);
        writer.Int32s(6, unload_npc_id);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadFxRes : WireRecord
{
    public int occ;
    public readonly List<string> fx_res = [];
    public readonly List<CfgPreloadWeaponFx> weapon_fx = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                case 3: weapon_fx.Add(reader.Record(new CfgPreloadWeaponFx())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Strings(2, fx_res);
        writer.Records(3, weapon_fx);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadWeaponFx : WireRecord
{
    public int weapon_occu;
    public readonly List<string> fx_res = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_occu = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weapon_occu);
        writer.Strings(2, fx_res);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadAni : WireRecord
{
    public int occ;
    public readonly List<CfgPreloadWeaponAni> weapon_anis = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: weapon_anis.Add(reader.Record(new CfgPreloadWeaponAni())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Records(2, weapon_anis);
        writer.Unknown(this);
    }
}

public partial class CfgPreloadWeaponAni : WireRecord
{
    public int weapon_occu;
    public readonly List<string> anis = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_occu = reader.Int32(); break;
                case 2: anis.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weapon_occu);
        writer.Strings(2, anis);
        writer.Unknown(this);
    }
}

public partial class CfgGatherPreloadRes : WireRecord
{
    public int gather_id;
    public readonly List<string> fx_res = [];
    public readonly List<CfgGatherPreloadAni> anis = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gather_id = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                case 3: anis.Add(reader.Record(new CfgGatherPreloadAni())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gather_id);
        writer.Strings(2, fx_res);
        writer.Records(3, anis);
        writer.Unknown(this);
    }
}

public partial class CfgGatherPreloadAni : WireRecord
{
    public int creature_id;
    public readonly List<string> ani_res = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_id = reader.Int32(); break;
                case 2: ani_res.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creature_id);
        writer.Strings(2, ani_res);
        writer.Unknown(this);
    }
}
