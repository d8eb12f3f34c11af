// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Client.Config;

public partial class ResVersion : WireRecord
{
    public int Major = 1;
    public int Minor;
    public int Binary;
    public int Resource;
    public string Release = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: Major = reader.Int32(); break;
                case 2: Minor = reader.Int32(); break;
                case 3: Binary = reader.Int32(); break;
                case 4: Resource = reader.Int32(); break;
                case 5: Release = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, Major, 1);
        writer.Int32(2, Minor);
        writer.Int32(3, Binary);
        writer.Int32(4, Resource);
        writer.String(5, Release);
        writer.Unknown(this);
    }
}

public partial class HotCodeVersion : WireRecord
{
    public int Major = 1;
    public int Minor;
    public int Binary;
    public int Submit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: Major = reader.Int32(); break;
                case 2: Minor = reader.Int32(); break;
                case 3: Binary = reader.Int32(); break;
                case 4: Submit = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, Major, 1);
        writer.Int32(2, Minor);
        writer.Int32(3, Binary);
        writer.Int32(4, Submit);
        writer.Unknown(this);
    }
}

public partial class RootURLConfig : WireRecord
{
    public string RootURL = "";
    public bool ForbidUseLocal;
    public string Sign = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: RootURL = reader.String(); break;
                case 2: ForbidUseLocal = reader.Bool(); break;
                case 3: Sign = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, RootURL);
        writer.Bool(2, ForbidUseLocal);
        writer.String(3, Sign);
        writer.Unknown(this);
    }
}

public partial class PlatFormURLConfig : WireRecord
{
    public string PlatformURL = "";
    public string QianYiInfo = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: PlatformURL = reader.String(); break;
                case 2: QianYiInfo = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, PlatformURL);
        writer.String(2, QianYiInfo);
        writer.Unknown(this);
    }
}
