/*
 * Checks an XML file by loading it and, if its file name has a known record type, comparing it
 * with the schema class of that type. Check compares the root's name, CheckRecord walks down
 * through nested records, and CheckValue tests each single value. The first mistake ends the check
 * as a SourceException with the file and line.
 */
using System.Xml;
using System.Xml.Linq;
using Client.Config;
using Client.Core;
using PBProto;
using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>Finds errors in the package's XML files that the client would ignore or refuse.</summary>
internal static class SettingsXml
{
    /// <summary>Files with a fixed structure. The files of the channel are passed to the scripts unchanged and can contain anything.</summary>
    private static readonly Dictionary<string, Type> s_records = new()
    {
        [$"{ApplicationSetting.s_PlatformSettingName}.xml"] = typeof(PbCfgPublishPlatformSetting),
        [ApplicationSetting.s_SvrlistFile] = typeof(PbCfgPublishSrvlistSetting),
        ["res_version.xml"] = typeof(ResVersion),
    };

    public static void Check(string file)
    {
        try
        {
            var root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
            if (!s_records.TryGetValue(Path.GetFileName(file), out var type))
                return;

            var schema = Schema.Shared.ClassOf(type);
            if (root.Name.LocalName != schema.XmlName)
                throw Mistake(file, root, $"{root.Name.LocalName} stands where {schema.XmlName} belongs");
            CheckRecord(file, root, schema);
        }
        catch (XmlException e)
        {
            throw new SourceException(file, e.LineNumber, e.Message);
        }
    }

    private static void CheckRecord(string file, XElement element, SchemaClass schema)
    {
        // LINQ to XML also lists xmlns declarations as attributes, and no member would match them.
        foreach (var attribute in element.Attributes().Where(attribute => !attribute.IsNamespaceDeclaration))
            CheckValue(file, attribute, schema, attribute.Name.LocalName, attribute.Value);
        foreach (var child in element.Elements())
            if (schema.FindXml(child.Name.LocalName) is { Class: { } record })
                CheckRecord(file, child, record);
            else
                CheckValue(file, child, schema, child.Name.LocalName, child.Value);
    }

    private static void CheckValue(string file, XObject at, SchemaClass schema, string name, string value)
    {
        // The pattern fails both for an unknown name and for a member that is a record, such as
        // one written as an attribute.
        if (schema.FindXml(name) is not { Class: null } member)
            throw Mistake(file, at, $"{schema.XmlName} has no value \"{name}\"");
        try
        {
            // The writer is thrown away; only the conversion of the text matters, because it
            // throws if the value doesn't fit.
            MemberText.Write(new WireWriter(), member, value);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw Mistake(file, at, $"\"{value}\" is no value of {name} ({member.TypeName})");
        }
    }

    private static SourceException Mistake(string file, IXmlLineInfo at, string what) => new(file, at.LineNumber, what);
}
