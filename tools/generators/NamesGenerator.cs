using System.Globalization;
using System.Reflection;
using System.Text;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Net;
using Client.Script;
using Client.UI;
using Engine.Window;
using Solen.Common.ClientEvent;

namespace Tools.Generators;

/// <summary>Writes a table for the sample's scripts that contains the client's numbers by their names: message ids, events and enumerations.</summary>
public static class NamesGenerator
{
    private const string Target = "sample/scripts/Tables/Names.lua";

    /// <summary>The enumerations of the message ids end like this. Their names are unique, so that scripts find all of them in one table.</summary>
    private const string MessageIds = "_MOD_MSGID";

    /// <summary>Enumerations of the schema files that scripts use.</summary>
    private static readonly string[] s_schemaEnums =
    [
        "EEntityStateType", "EViewPropType", "EFlyStateType", "EQingGongStateType", "EReviveType", "ECreatureType", "ERelationType", "EBuffEffectType",
        "EGenderType",
    ];

    /// <summary>Enumerations, or classes with constants, from other source files. The project includes these files.</summary>
    private static readonly Type[] s_types =
    [
        typeof(ClientEventID), typeof(PanelCoreManager.UIControlType), typeof(EGameStateType), typeof(EEntityType), typeof(EEntityLogicType), typeof(EBuffType),
        typeof(EAllowMoveType), typeof(ECallLuaMethodType), typeof(MsgCodeDefine), typeof(KeyCode),
    ];

    public static void Run(string root)
    {
        var enums = Schema.Shared.Enums;
        var text = new StringBuilder("-- Written by the names generator: the numbers of the client by their names. Do not edit.\nlocal names = {\n");
        Write(text, "MessageIds", enums.Where(one => one.Name.EndsWith(MessageIds, StringComparison.Ordinal)).SelectMany(one => one.Numbers));
        foreach (string name in s_schemaEnums)
            Write(text, name, enums.Single(one => one.Name == name).Numbers);
        foreach (Type type in s_types)
            Write(text, type.Name, type.GetFields(BindingFlags.Public | BindingFlags.Static)
                .Select(field => KeyValuePair.Create(field.Name, Convert.ToInt32(field.GetRawConstantValue(), CultureInfo.InvariantCulture))));
        text.Append("}\n\n-- A wrong name is an error, not nil.\n");
        text.Append("local strict = { __index = function(_, name) error(\"the client has no name \" .. tostring(name), 2) end }\n");
        text.Append("for _, group in pairs(names) do setmetatable(group, strict) end\nreturn setmetatable(names, strict)\n");

        string file = Path.Combine(root, Target);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text.ToString());
    }

    private static void Write(StringBuilder text, string group, IEnumerable<KeyValuePair<string, int>> names)
    {
        text.Append($"  {group} = {{\n");
        foreach (var (name, number) in names)
            text.Append($"    {name} = {number},\n");
        text.Append("  },\n");
    }
}
