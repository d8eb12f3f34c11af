/*
 * Turns source values into the data of a record, guided by the reflected type of each field.
 * AddFields groups the items by key, finds the field and calls Read, which tries the simple types
 * first and leaves the rest to ReadList and ReadRecord. Those two call back into Read or
 * AddFields, so nesting can go to any depth. References, inner assets and bound calls go to the
 * ISourceReferences given to the constructor, while the static readers need no such context and
 * also serve other asset readers. Values that don't fit throw a mistake at their place in the
 * source.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Converts authored values to the data of a field. Values that don't fit the field's type are reported when the content is built.</summary>
internal sealed class FieldText(ISourceReferences references)
{
    /// <summary>Adds values to a record. Each is stored in the authored field with the same name.</summary>
    public void AddFields(DataRecord record, Type type, IEnumerable<SourceItem> items)
    {
        // Items with the same key are read together, because they may be the blocks of one list.
        foreach (var group in items.GroupBy(item => item.Key))
        {
            var first = group.First();
            var field = FindField(type, first.Key) ?? throw first.Mistake($"{type.Name} has no authored field \"{first.Key}\"; {NamesOf(type)}");
            record.Add(AuthoredClass.NameOf(field), Read(field.FieldType, [.. group]));
        }
    }

    /// <summary>The names in authored files can leave out the prefix of private fields, and upper and lower case don't matter.</summary>
    private static FieldInfo? FindField(Type type, string name)
    {
        var rules = AuthoredClass.Of(type);
        // The exact lookup goes first. Otherwise the prefix is dropped and case ignored, so
        // `speed` finds m_Speed.
        return rules.FindField(name) ?? rules.Fields.FirstOrDefault(f => Plain(AuthoredClass.NameOf(f)).Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    private static string NamesOf(Type type)
    {
        // The message shows the names as an author can write them: m_Speed is listed as speed.
        var names = AuthoredClass.Of(type).Fields.Select(field => Plain(AuthoredClass.NameOf(field))).Select(name => char.ToLowerInvariant(name[0]) + name[1..]);
        return string.Join(", ", names) is { Length: > 0 } all ? $"there are {all}" : "it has none";
    }

    private static string Plain(string field) => field.StartsWith("m_", StringComparison.Ordinal) ? field[2..] : field.TrimStart('_');

    private DataValue Read(Type type, SourceItem[] items)
    {
        // Several blocks with the same name are the items of a list.
        if (ItemType(type) is { } itemType && items[0].Value.Block != null)
            return DataValue.Of(Array.ConvertAll(items, item => ReadRecord(itemType, item.Value, item.Words)));
        // Only blocks for a list field may repeat a key. The mistake points at the second item,
        // since the first is fine on its own.
        if (items.Length > 1)
            throw items[1].Mistake($"\"{items[1].Key}\" stands here twice");
        // Words between the key and the block choose a derived class, and for an asset also its
        // name. Without words the field's own type decides.
        return items[0].Value.Block != null && items[0].Words.Length > 0 ? ReadRecord(type, items[0].Value, items[0].Words) : Read(type, items[0].Value);
    }

    private static Type? ItemType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return type.GetGenericArguments()[0];
        // A type that is filled in place is written as a list of bound calls, so it counts as a
        // list of BoundCall.
        return typeof(IFilledInPlace).IsAssignableFrom(type) ? typeof(BoundCall) : null;
    }

    public DataValue Read(Type type, SourceValue value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Quotes make "none" an ordinary text. A value type can't be empty, so there the word goes
        // on to the reader of that type.
        if (value is { Text: "none", IsQuoted: false } && !type.IsValueType)
            return default;
        if (type == typeof(string))
            return DataValue.Of(value.Take("a text"));
        if (type == typeof(bool))
            return DataValue.Of(ReadTruth(value));
        if (type.IsEnum)
            return ReadEnum(type, value);
        if (type.IsPrimitive)
            return ReadNumber(type, value);
        if (type == typeof(CallArgument))
            return DataValue.Of(ReadArgument(value));
        if (type == typeof(Curve))
            return DataValue.Of(CurveText.Read(value));
        if (type == typeof(Color) || type == typeof(Color32))
            return DataValue.Of(ReadColor(value));
        // This has to come before FloatCount, which would find four floats in a quaternion and ask
        // for x, y, z and w instead of three angles.
        if (type == typeof(Quaternion))
            return DataValue.Of(ReadRotation(value));
        if (FloatCount(type) is > 0 and var count)
            return DataValue.Of(ReadNumbers(value, count));
        // A block isn't a reference. It goes on to ReadRecord, which makes an inner asset or a
        // nested record of it.
        if (value.Block == null && (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface))
            return references.Find(type, value.Take("a reference"), value);
        if (ItemType(type) is { } itemType)
            return ReadList(itemType, value);
        return ReadRecord(type, value, []);
    }

    private DataValue ReadList(Type itemType, SourceValue value)
        => DataValue.Of([.. (value.List ?? throw value.Mistake($"{value} stands where a list is needed")).Select(item => Read(itemType, item))]);

    private DataValue ReadRecord(Type type, SourceValue value, string[] words)
    {
        var made = type;
        // Classes can share a short name, so the first one that fits the field's type is taken.
        if (words.Length > 0)
            made = ContentClasses.FindByShortName(words[0]).FirstOrDefault(type.IsAssignableFrom) ?? throw value.Mistake($"there is no {type.Name} of the class \"{words[0]}\"");
        if (typeof(Asset).IsAssignableFrom(made))
            return ReadInnerAsset(made, value, words.ElementAtOrDefault(1) ?? made.Name);
        // The attribute isn't inherited, so a derived class must carry it itself.
        if (!made.IsDefined(typeof(AuthoredAttribute), inherit: false))
            throw value.Mistake($"a {made.Name} can't be written in a source");
        // The class is recorded only if the words chose another one than the field's type.
        var record = new DataRecord { ClassName = made == type ? "" : made.FullName! };
        AddFields(record, made, value.TakeBlock());
        // Complete gets the record after its fields are filled, because it works from what they
        // say about the target.
        return DataValue.Of(made == typeof(BoundCall) ? references.Complete(record, value) : record);
    }

    // An asset that is written where it is used becomes a separate asset in the same bundle.
    private DataValue ReadInnerAsset(Type type, SourceValue value, string name)
    {
        var record = new DataRecord { ClassName = type.FullName! };
        AddFields(record, type, value.TakeBlock());
        return DataValue.Of(references.AddInner(name, record));
    }

    private static DataValue ReadEnum(Type type, SourceValue value)
    {
        // A list such as [Left, Right] becomes "Left, Right", the form in which Enum.TryParse
        // combines several flags.
        string names = value.List == null ? value.Take("a name") : string.Join(", ", value.List.Select(one => one.Take("a name")));
        if (!Enum.TryParse(type, names, ignoreCase: true, out object? found))
            throw value.Mistake($"\"{names}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        // Converting back gives the declared spelling, so `left` is stored as Left.
        return DataValue.Of(found.ToString());
    }

    /// <summary>
    /// Layers 0 and 3 give the mask 1 | 8 = 9, and an empty list gives 0. Other whole types accept
    /// 3.0 but not 2.5.
    /// </summary>
    private static DataValue ReadNumber(Type type, SourceValue value)
    {
        // A list of layer names, for fields that contain a layer mask.
        if (type == typeof(int) && value.List is { } layers)
            return DataValue.Of((long)layers.Aggregate(0, (mask, layer) => mask | 1 << ReadLayer(layer)));
        double number = value.TakeNumber();
        if (type == typeof(float) || type == typeof(double))
            return DataValue.Of(number);
        return number == Math.Floor(number) ? DataValue.Of((long)number) : throw value.Mistake($"{value} is no whole number");
    }

    public static bool ReadTruth(SourceValue value) => value switch
    {
        { Text: "true" } => true,
        { Text: "false" } => false,
        _ => throw value.Mistake($"{value} is neither true nor false"),
    };

    /// <summary>Reads a layer, given by its name or number.</summary>
    public static int ReadLayer(SourceValue value)
    {
        string name = value.Take("a layer");
        int layer = int.TryParse(name, out int number) ? number : Layers.Find(name);
        // Shifts of an int use only the lowest five bits of the count, so a layer 32 would set the
        // bit of layer 0 in a mask.
        return layer is >= 0 and < 32 ? layer : throw value.Mistake($"there is no layer \"{name}\"");
    }

    /// <summary>Reads the argument of a call: true, false, a number or a text.</summary>
    public static CallArgument ReadArgument(SourceValue value)
    {
        string text = value.Take("an argument");
        // Quotes keep "5" or "true" a text.
        if (value.IsQuoted)
            return text;
        if (text is "true" or "false")
            return text == "true";
        // Whole numbers are tried before floats, so 3 stays an int and 3.5 becomes a float. What
        // is neither stays a text.
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int whole))
            return whole;
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : text;
    }

    /// <summary>Reads a colour: #rrggbb, #rrggbbaa, or three or four numbers from 0 to 1.</summary>
    public static float[] ReadColor(SourceValue value)
    {
        // Three numbers get an alpha of 1; any other list must have exactly four.
        if (value.List != null)
            return value.List.Count == 3 ? [.. ReadNumbers(value, 3), 1] : ReadNumbers(value, 4);
        string text = value.Take("a colour");
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint bits))
            throw value.Mistake($"{value} is no colour");
        // Adds an opaque alpha, so that both forms have the same layout: #ffcc33 becomes ffcc33ff.
        if (text.Length == 7)
            bits = bits << 8 | 255;
        // Each byte is scaled to the range from 0 to 1: ffcc33ff gives 1, 0.8, 0.2 and 1.
        return [(bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f];
    }

    /// <summary>Reads a rotation as angles in degrees around x, y and z.</summary>
    public static float[] ReadRotation(SourceValue value)
    {
        var turn = Rotations.FromEuler(new Vector3(ReadNumbers(value, 3)));
        return [turn.X, turn.Y, turn.Z, turn.W];
    }

    /// <summary>Reads a list of numbers, or a single number that is used for all.</summary>
    public static float[] ReadNumbers(SourceValue value, int count)
    {
        // A single 2 with a count of 3 gives 2, 2, 2.
        if (value.List == null)
            return [.. Enumerable.Repeat((float)value.TakeNumber(), count)];
        if (value.List.Count != count)
            throw value.Mistake($"{count} numbers are needed, not {value.List.Count}");
        return [.. value.List.Select(one => (float)one.TakeNumber())];
    }

    /// <summary>Returns how many floats a vector or similar type contains, or 0 for other types.</summary>
    private static int FloatCount(Type type)
    {
        if (type == typeof(float))
            return 1;
        // Other primitives must stop here, because the field inside an int is itself an int and
        // the recursion wouldn't end. Authored structs are written as blocks with named fields,
        // not as lists.
        if (!type.IsValueType || type.IsPrimitive || type.IsEnum || type.IsDefined(typeof(AuthoredAttribute), inherit: false))
            return 0;
        int count = 0;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // One field that isn't made of floats rules out the whole type. Nested structs add up:
            // two Vector3 fields give 6, written as one flat list.
            if (FloatCount(field.FieldType) is not (> 0 and var part))
                return 0;
            count += part;
        }
        return count;
    }
}
