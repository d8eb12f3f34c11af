// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Client.Config;

public partial class ConfigGroups : WireRecord
{
    public readonly List<XmlConfigGroup> m_XmlConfigGroups = [];
    public readonly List<SheetConfigGroup> m_SheetConfigGroups = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_XmlConfigGroups.Add(reader.Record(new XmlConfigGroup())); break;
                case 2: m_SheetConfigGroups.Add(reader.Record(new SheetConfigGroup())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, m_XmlConfigGroups);
        writer.Records(2, m_SheetConfigGroups);
        writer.Unknown(this);
    }
}

public partial class XmlConfigGroup : WireRecord
{
    public string m_Group = "";
    public string m_Comments = "";
    public readonly List<XmlConfigData> m_XmlConfigs = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_Group = reader.String(); break;
                case 2: m_Comments = reader.String(); break;
                case 3: m_XmlConfigs.Add(reader.Record(new XmlConfigData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_Group);
        writer.String(2, m_Comments);
        writer.Records(3, m_XmlConfigs);
        writer.Unknown(this);
    }
}

public partial class XmlConfigData : WireRecord
{
    public string m_XmlType = "";
    public string m_Comments = "";
    public string m_Path = "";
    public string m_CodePath = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_XmlType = reader.String(); break;
                case 2: m_Comments = reader.String(); break;
                case 3: m_Path = reader.String(); break;
                case 4: m_CodePath = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_XmlType);
        writer.String(2, m_Comments);
        writer.String(3, m_Path);
        writer.String(4, m_CodePath);
        writer.Unknown(this);
    }
}

public partial class SheetConfigGroup : WireRecord
{
    public string m_Group = "";
    public string m_Comments = "";
    public readonly List<SheetConfigData> m_SheetConfigDatas = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_Group = reader.String(); break;
                case 2: m_Comments = reader.String(); break;
                case 3: m_SheetConfigDatas.Add(reader.Record(new SheetConfigData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_Group);
        writer.String(2, m_Comments);
        writer.Records(3, m_SheetConfigDatas);
        writer.Unknown(this);
    }
}

public partial class SheetConfigData : WireRecord
{
    public string m_SheetName = "";
    public string m_Comments = "";
    public readonly List<SheetConfig> m_SheetConfigs = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_SheetName = reader.String(); break;
                case 2: m_Comments = reader.String(); break;
                case 3: m_SheetConfigs.Add(reader.Record(new SheetConfig())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_SheetName);
        writer.String(2, m_Comments);
        writer.Records(3, m_SheetConfigs);
        writer.Unknown(this);
    }
}

public partial class SheetConfig : WireRecord
{
    public string m_SheetID = "";
    public bool m_IsMuliID;
    public int m_SheetTypeID;
    public string m_SheetType = "";
    public string m_Path = "";
    public string m_CodePath = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_SheetID = reader.String(); break;
                case 2: m_IsMuliID = reader.Bool(); break;
                case 3: m_SheetTypeID = reader.Int32(); break;
                case 4: m_SheetType = reader.String(); break;
                case 5: m_Path = reader.String(); break;
                case 6: m_CodePath = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_SheetID);
        writer.Bool(2, m_IsMuliID);
        writer.Int32(3, m_SheetTypeID);
        writer.String(4, m_SheetType);
        writer.String(5, m_Path);
        writer.String(6, m_CodePath);
        writer.Unknown(this);
    }
}
