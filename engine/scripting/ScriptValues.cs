/*
 * Moves values across the script stack in both directions. On the way in, Push picks a branch by
 * static type and hands everything else to PushObject, which looks at the runtime type and calls
 * itself for nested lists and dictionaries. On the way out, Read demands a matching kind and
 * throws otherwise, while ReadResult first tries lenient conversions and then falls back to Read.
 * Each push leaves one value on top of the stack, and the readers take an index and leave that
 * value in place. Vectors, 64-bit integers, functions and host objects need the open ScriptState,
 * whose registry references and object lookups are used here.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// Converts values between host and scripts. Numbers, enumerations and booleans are plain script values, 64-bit integers have their own type, and
/// byte arrays are script strings. Arrays and lists are tables numbered from 1, vectors have x, y and z, and script functions are kept by reference.
/// Every other object is passed as a host object.
/// </summary>
internal static unsafe class ScriptValues
{
    /// <summary>
    /// In bytes. At three bytes per character, texts of up to 170 characters (510 bytes) are
    /// encoded on the stack, and 171 characters (513 bytes) already rent an array.
    /// </summary>
    private const int ShortText = 512;
    /// <summary>
    /// In UTF-8 bytes. It is also enough as a count of characters, because decoding never gives
    /// more characters than there were bytes.
    /// </summary>
    private const int LongestName = 64;
    /// <summary>
    /// With this many places in use or fewer, MakeRoom returns without asking the script side for
    /// more.
    /// </summary>
    private const int SureSlots = 11;
    /// <summary>
    /// Each level of nested tables keeps its parent on the stack, so this limit also ends the
    /// recursion for a list that contains itself.
    /// </summary>
    private const int DeepestStack = 250;

    /// <summary>
    /// The length must stay a power of two, because ReadText masks the address with length minus
    /// one. Texts whose addresses share a slot replace each other.
    /// </summary>
    private static readonly string?[] s_recentNames = new string?[512];

    /// <summary>
    /// Types without a branch here, such as short, string or arrays, go to PushObject. A new branch
    /// must push exactly one value, because callers such as PushItems store whatever is on top.
    /// </summary>
    public static void Push<T>(nint state, T value)
    {
        // The JIT compiler creates a version of this method for each value type and keeps only the branch for that type.
        if (typeof(T) == typeof(int))
            lua_pushnumber(state, (int)(object)value!);
        else if (typeof(T) == typeof(bool))
            lua_pushboolean(state, (bool)(object)value! ? 1 : 0);
        else if (typeof(T) == typeof(float))
            lua_pushnumber(state, (float)(object)value!);
        else if (typeof(T) == typeof(double))
            lua_pushnumber(state, (double)(object)value!);
        else if (typeof(T) == typeof(uint))
            lua_pushnumber(state, (uint)(object)value!);
        else if (typeof(T) == typeof(long))
            PushLong(state, (long)(object)value!);
        else if (typeof(T) == typeof(ulong))
            PushUnsignedLong(state, (ulong)(object)value!);
        else if (typeof(T) == typeof(Vector3))
            PushVector(state, (Vector3)(object)value!);
        else if (typeof(T).IsEnum)
            lua_pushnumber(state, EnumNumber(value));
        else
            PushObject(state, value);
    }

    public static void PushText(nint state, string? text)
    {
        if (text == null)
        {
            lua_pushnil(state);
            return;
        }
        // A UTF-16 character needs at most three UTF-8 bytes; a surrogate pair takes four for its
        // two characters. So the buffer is always big enough and no counting pass is needed.
        int most = text.Length * 3;
        byte[]? rented = null;
        Span<byte> bytes = most <= ShortText ? stackalloc byte[ShortText] : rented = ArrayPool<byte>.Shared.Rent(most);
        PushBytes(state, bytes[..Encoding.UTF8.GetBytes(text, bytes)]);
        // The array can go back now, because Lua has made its own copy of the bytes.
        if (rented != null)
            ArrayPool<byte>.Shared.Return(rented);
    }

    public static void PushBytes(nint state, ReadOnlySpan<byte> bytes)
    {
        // Pinning an empty span gives a null pointer. The address of this local stands in for it,
        // with length 0, so that Lua receives a real address and makes an empty string.
        byte none = 0;
        fixed (byte* start = bytes)
            lua_pushlstring(state, start == null ? &none : start, bytes.Length);
    }

    /// <summary>
    /// PushNewLong leaves a new 64-bit value on the stack and returns the address of its content,
    /// which is filled in afterwards. This keeps all 64 bits, where a script number is exact only
    /// up to 2^53.
    /// </summary>
    public static void PushLong(nint state, long value) => *(long*)PushNewLong(state, ScriptState.Open.LongType) = value;

    public static void PushUnsignedLong(nint state, ulong value) => *(ulong*)PushNewLong(state, ScriptState.Open.UnsignedLongType) = value;

    public static void PushVector(nint state, Vector3 value)
    {
        var script = ScriptState.Open;
        // Reserves room for three named fields and no numbered ones. IsVector relies on vectors
        // having no numbered items.
        lua_createtable(state, 0, 3);
        SetNumber(state, script.KeyX, value.X);
        SetNumber(state, script.KeyY, value.Y);
        SetNumber(state, script.KeyZ, value.Z);
        // Setting the metatable takes it off the stack again, so the finished vector is on top.
        lua_rawgeti(state, RegistryIndex, script.VectorType);
        lua_setmetatable(state, -2);
    }

    public static void PushObject(nint state, object? value)
    {
        // The order matters: arrays and List<int> are also IList, so their own cases must come
        // before the general one, which boxes each item.
        switch (value)
        {
            case null: lua_pushnil(state); break;
            case string text: PushText(state, text); break;
            case byte[] bytes: PushBytes(state, bytes); break;
            case ScriptFunction function: function.Push(state); break;
            case int number: lua_pushnumber(state, number); break;
            case bool on: lua_pushboolean(state, on ? 1 : 0); break;
            case float number: lua_pushnumber(state, number); break;
            case double number: lua_pushnumber(state, number); break;
            case long number: PushLong(state, number); break;
            case ulong number: PushUnsignedLong(state, number); break;
            case uint or short or ushort or byte or sbyte: lua_pushnumber(state, Convert.ToDouble(value, CultureInfo.InvariantCulture)); break;
            // This goes through a signed 64-bit integer, so an unsigned value above its range
            // throws an OverflowException.
            case Enum number: lua_pushnumber(state, Convert.ToInt64(number, CultureInfo.InvariantCulture)); break;
            case Vector3 vector: PushVector(state, vector); break;
            case int[] numbers: PushItems<int>(state, numbers); break;
            case float[] numbers: PushItems<float>(state, numbers); break;
            // The span looks straight into the list's storage. That works because nothing changes
            // the list while its numbers are pushed.
            case List<int> numbers: PushItems<int>(state, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(numbers)); break;
            case IList list: PushList(state, list); break;
            case Dictionary<string, object?> fields: PushFields(state, fields); break;
            default: ScriptState.Open.PushHostObject(state, value); break;
        }
    }

    /// <summary>
    /// Reads the result of a script function. Nothing or nil gives the default value. Numbers and strings are converted into each other if needed.
    /// </summary>
    public static T? ReadResult<T>(nint state, int index)
    {
        var kind = lua_type(state, index);
        if (kind == ScriptKind.Number && NumberKind<T>())
            return Number<T>(lua_tonumber(state, index));
        // The comparison also covers Missing, which is ordered below Nil. Without this step Read
        // would throw for a nil number.
        if (kind <= ScriptKind.Nil)
            return default;
        // Going through ReadAny formats a 64-bit integer from its own digits and not from a
        // rounded double. The number 3 becomes "3".
        if (typeof(T) == typeof(string) && kind is (ScriptKind.Number or ScriptKind.LongInteger))
            return (T)(object)Convert.ToString(ReadAny(state, index), CultureInfo.InvariantCulture)!;
        // Lua does the parsing: "12" gives 12, and text that isn't a number gives 0 without an
        // error.
        if (kind == ScriptKind.Text && NumberKind<T>())
            return Number<T>(lua_tonumber(state, index));
        // Parsed as an integer and not by way of a double, so long identifiers keep every digit.
        // "1.5" or a number out of range gives 0.
        if (kind == ScriptKind.Text && typeof(T) == typeof(long))
            return (T)(object)(long.TryParse(ReadText(state, index), CultureInfo.InvariantCulture, out long number) ? number : 0);
        return Read<T>(state, index);
    }

    /// <summary>Reads a value that must have the given type. Throws <see cref="ScriptArgumentException"/> for any other.</summary>
    public static T? Read<T>(nint state, int index)
    {
        // Nil is an error for numbers, booleans, enumerations and vectors, but gives null for
        // strings, arrays, functions and host objects. Callers that want a default for nil use
        // ReadResult.
        if (typeof(T) == typeof(int) || typeof(T) == typeof(float) || typeof(T) == typeof(double) || typeof(T) == typeof(uint))
            return Number<T>(ReadNumber(state, index));
        if (typeof(T) == typeof(bool))
            return (T)(object)ReadBool(state, index);
        if (typeof(T) == typeof(long))
            return (T)(object)ReadLong(state, index);
        // The bits are kept as they are, so a value above the signed range that PushUnsignedLong
        // wrote comes back unchanged.
        if (typeof(T) == typeof(ulong))
            return (T)(object)(ulong)ReadLong(state, index);
        if (typeof(T) == typeof(string))
            return (T?)(object?)ReadText(state, index);
        if (typeof(T) == typeof(Vector3))
            return (T)(object)ReadVector(state, index);
        // The fraction is dropped, and a number without a named member is accepted too.
        if (typeof(T).IsEnum)
            return (T)Enum.ToObject(typeof(T), (long)ReadNumber(state, index));
        if (typeof(T) == typeof(byte[]))
            return (T?)(object?)ReadBytes(state, index);
        if (typeof(T) == typeof(ScriptFunction))
            return (T?)(object?)ReadFunction(state, index);
        if (typeof(T) == typeof(object))
            return (T?)ReadAny(state, index);
        if (typeof(T) == typeof(int[]))
            return (T?)(object?)ReadArray<int>(state, index);
        if (typeof(T) == typeof(float[]))
            return (T?)(object?)ReadArray<float>(state, index);
        if (typeof(T) == typeof(string[]))
            return (T?)(object?)ReadArray<string>(state, index);
        if (typeof(T) == typeof(object[]))
            return (T?)(object?)ReadArray<object>(state, index);
        // Any type not listed above must be a host object. A script table isn't converted to a
        // List<int>, for example.
        return ReadHostObject<T>(state, index);
    }

    /// <summary>
    /// The kind is checked first because lua_tonumber would quietly accept the text "12" as 12.
    /// </summary>
    public static double ReadNumber(nint state, int index) =>
        lua_type(state, index) == ScriptKind.Number ? lua_tonumber(state, index) : throw Wrong(state, index, "number");

    /// <summary>
    /// lua_toboolean counts everything except nil and false as true, even 0, so other kinds are
    /// refused beforehand.
    /// </summary>
    public static bool ReadBool(nint state, int index) =>
        lua_type(state, index) == ScriptKind.Boolean ? lua_toboolean(state, index) != 0 : throw Wrong(state, index, "boolean");

    /// <summary>Scripts can't create native values of other types, so every native value holds a 64-bit integer.</summary>
    public static long ReadLong(nint state, int index) =>
        lua_type(state, index) == ScriptKind.LongInteger ? *(long*)lua_topointer(state, index) : (long)ReadNumber(state, index);

    public static string? ReadText(nint state, int index)
    {
        if (lua_type(state, index) == ScriptKind.Nil)
            return null;
        var bytes = ReadSpan(state, index);
        // Empty text must leave here, because the lookup below takes the address of the first
        // byte.
        if (bytes.Length is 0 or > LongestName)
            return Encoding.UTF8.GetString(bytes);

        // Scripts pass the same names again and again, and script strings never move in memory. So the address leads to the text read last time.
        ref string? recent = ref s_recentNames[(int)((nint)Unsafe.AsPointer(ref Unsafe.AsRef(in bytes[0])) >> 4) & (s_recentNames.Length - 1)];
        // The address is only a hint: after a garbage collection another string can lie there, so
        // the content is compared as well. A match returns the earlier string without decoding or
        // allocating.
        if (recent != null && Ascii.Equals(bytes, recent))
            return recent;
        Span<char> text = stackalloc char[LongestName];
        text = text[..Encoding.UTF8.GetChars(bytes, text)];
        // Names with non-ASCII characters always fail the quick comparison and arrive here. If the
        // decoded text equals the stored one, the stored string is still reused. Since recent is a
        // reference, the assignment updates the table.
        if (recent == null || !text.SequenceEqual(recent))
            recent = text.ToString();
        return recent;
    }

    public static byte[]? ReadBytes(nint state, int index) =>
        lua_type(state, index) == ScriptKind.Nil ? null : ReadSpan(state, index).ToArray();

    /// <summary>Returns the bytes of a script string without copying them. They are valid while the string is on the stack. Empty for nil.</summary>
    public static ReadOnlySpan<byte> ReadSpan(nint state, int index)
    {
        var kind = lua_type(state, index);
        if (kind == ScriptKind.Nil)
            return default;
        // lua_tolstring would change a number on the stack into a string in place, so only real
        // strings may reach it.
        if (kind != ScriptKind.Text)
            throw Wrong(state, index, "string");
        nint length;
        byte* start = lua_tolstring(state, index, &length);
        return new ReadOnlySpan<byte>(start, (int)length);
    }

    public static ScriptFunction? ReadFunction(nint state, int index)
    {
        var kind = lua_type(state, index);
        if (kind == ScriptKind.Nil)
            return null;
        if (kind != ScriptKind.Function)
            throw Wrong(state, index, "function");
        // TakeFunction gets no index, so it is given a copy on top of the stack.
        lua_pushvalue(state, index);
        return ScriptState.Open.TakeFunction(state);
    }

    public static Vector3 ReadVector(nint state, int index)
    {
        if (lua_type(state, index) != ScriptKind.Table)
            throw Wrong(state, index, "vector");
        var script = ScriptState.Open;
        // GetNumber pushes onto the stack, which would shift the meaning of a negative index. The
        // metatable isn't checked: any table with numeric x, y and z will do.
        index = Absolute(state, index);
        return new Vector3(GetNumber(state, index, script.KeyX), GetNumber(state, index, script.KeyY), GetNumber(state, index, script.KeyZ));
    }

    public static T?[]? ReadArray<T>(nint state, int index)
    {
        var kind = lua_type(state, index);
        if (kind == ScriptKind.Nil)
            return null;
        if (kind != ScriptKind.Table)
            throw Wrong(state, index, "table");
        index = Absolute(state, index);
        // Items may be tables themselves, and each level leaves its current item on the stack
        // while it reads the next one.
        MakeRoom(state);
        // Only the numbered part counts: a table with nothing but named fields gives an empty
        // array. With nil gaps, Lua may report a length that ends at a gap.
        var items = new T?[(int)lua_objlen(state, index)];
        for (int i = 0; i < items.Length; i++)
        {
            lua_rawgeti(state, index, i + 1);
            try
            {
                items[i] = Read<T>(state, -1);
            }
            catch (ScriptArgumentException wrong)
            {
                // Puts the item's position in front of the reason. Nested arrays add one such
                // prefix per level, and the outermost one sets the index to the table itself.
                throw new ScriptArgumentException(index, $"item {i + 1}: {wrong.Message}");
            }
            Pop(state);
        }
        return items;
    }

    public static T? ReadHostObject<T>(nint state, int index)
    {
        if (lua_type(state, index) == ScriptKind.Nil)
            return default;
        // An object of another class fails here as well as a value that is no host object.
        return ScriptState.Open.FindHostObject(state, index) is T found ? found : throw Wrong(state, index, typeof(T).Name);
    }

    /// <summary>
    /// Types can change on a round trip: an int comes back as a double and a ulong as a long. A
    /// table that isn't a vector becomes an object array, without its named fields.
    /// </summary>
    public static object? ReadAny(nint state, int index) => lua_type(state, index) switch
    {
        ScriptKind.Nil or ScriptKind.Missing => null,
        ScriptKind.Boolean => lua_toboolean(state, index) != 0,
        ScriptKind.Number => lua_tonumber(state, index),
        ScriptKind.Text => ReadText(state, index),
        ScriptKind.LongInteger => ReadLong(state, index),
        ScriptKind.Function => ReadFunction(state, index),
        ScriptKind.Table => IsVector(state, index) ? ReadVector(state, index) : ReadArray<object>(state, index),
        ScriptKind.HostObject => ScriptState.Open.FindHostObject(state, index),
        _ => throw Wrong(state, index, "value"),
    };

    /// <summary>
    /// Returns the exception and leaves throwing to the caller, so it fits into throw expressions.
    /// </summary>
    public static ScriptArgumentException Wrong(nint state, int index, string expected) =>
        new(index, $"{expected} expected, got {KindName(lua_type(state, index))}");

    private static string KindName(ScriptKind kind) => kind switch
    {
        ScriptKind.Missing => "no value",
        ScriptKind.Text => "string",
        ScriptKind.HostObject => "host object",
        ScriptKind.LongInteger => "64-bit integer",
        _ => kind.ToString().ToLowerInvariant(),
    };

    /// <summary>
    /// Must list the same types that Number can convert. Enumerations and 64-bit integers are left
    /// out because they are read in their own ways.
    /// </summary>
    private static bool NumberKind<T>() =>
        typeof(T) == typeof(int) || typeof(T) == typeof(float) || typeof(T) == typeof(double) || typeof(T) == typeof(uint);

    private static T Number<T>(double value)
    {
        // Converting by way of a 64-bit integer keeps all bits of colours above the range of a signed 32-bit integer.
        if (typeof(T) == typeof(int))
            return (T)(object)(int)(long)value;
        // A negative number wraps around: -1 becomes 4294967295.
        if (typeof(T) == typeof(uint))
            return (T)(object)(uint)(long)value;
        if (typeof(T) == typeof(float))
            return (T)(object)(float)value;
        return (T)(object)value;
    }

    /// <summary>
    /// Reads the enumeration's memory directly to avoid boxing. The size alone selects the type:
    /// one byte is read as unsigned, larger ones as signed.
    /// </summary>
    private static double EnumNumber<T>(T value) => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.As<T, byte>(ref value),
        2 => Unsafe.As<T, short>(ref value),
        8 => Unsafe.As<T, long>(ref value),
        _ => Unsafe.As<T, int>(ref value),
    };

    private static void* PushNewLong(nint state, int type)
    {
        lua_rawgeti(state, RegistryIndex, type);
        // The kept script function makes the value. The protected call turns a Lua error, such as
        // failed allocation, into a result code, so that it doesn't jump across host code.
        if (lua_pcall(state, 0, 1, 0) != Ok)
            throw new InsufficientMemoryException("the script state is out of memory");
        // The address belongs to the value on top of the stack, so it must be used while that
        // value is still there.
        return lua_topointer(state, -1);
    }

    /// <summary>
    /// Needs no MakeRoom, because the items are plain numbers and never nest.
    /// </summary>
    private static void PushItems<T>(nint state, ReadOnlySpan<T> items)
    {
        lua_createtable(state, items.Length, 0);
        for (int i = 0; i < items.Length; i++)
        {
            Push(state, items[i]);
            lua_rawseti(state, -2, i + 1);
        }
    }

    private static void PushList(nint state, IList items)
    {
        // Runs at every level, since PushObject can come back here with the parent tables still on
        // the stack.
        MakeRoom(state);
        lua_createtable(state, items.Count, 0);
        for (int i = 0; i < items.Count; i++)
        {
            PushObject(state, items[i]);
            lua_rawseti(state, -2, i + 1);
        }
    }

    private static void PushFields(nint state, Dictionary<string, object?> fields)
    {
        MakeRoom(state);
        lua_createtable(state, 0, fields.Count);
        foreach (var (name, value) in fields)
        {
            PushText(state, name);
            PushObject(state, value);
            // The table lies below the name and the value, and both are taken off. A null value is
            // stored as nil, so scripts see no such field.
            lua_rawset(state, -3);
        }
    }

    /// <summary>
    /// Expects the table on top of the stack and leaves it there.
    /// </summary>
    private static void SetNumber(nint state, int key, float value)
    {
        lua_rawgeti(state, RegistryIndex, key);
        lua_pushnumber(state, value);
        lua_rawset(state, -3);
    }

    /// <summary>
    /// The table index must be absolute, because the key is pushed before the table is used. A
    /// missing field is nil and makes ReadNumber throw.
    /// </summary>
    private static float GetNumber(nint state, int table, int key)
    {
        lua_rawgeti(state, RegistryIndex, key);
        lua_rawget(state, table);
        float value = (float)ReadNumber(state, -1);
        Pop(state);
        return value;
    }

    private static bool IsVector(nint state, int index)
    {
        index = Absolute(state, index);
        lua_rawgeti(state, RegistryIndex, ScriptState.Open.KeyX);
        lua_rawget(state, index);
        // Only x and the lack of numbered items decide. So { x = 1 } counts as a vector, and
        // ReadVector then throws for the missing y.
        bool found = lua_type(state, -1) == ScriptKind.Number && lua_objlen(state, index) == 0;
        Pop(state);
        return found;
    }

    /// <summary>
    /// Makes sure that the stack has room for nested tables, which need more places than a host function starts with. If the script's stack is full,
    /// LuaJIT raises an error. That must happen inside a script function, not in the host, so one is called. This also stops at tables that contain
    /// themselves.
    /// </summary>
    public static void MakeRoom(nint state)
    {
        int top = lua_gettop(state);
        if (top <= SureSlots)
            return;
        if (top > DeepestStack)
            throw new ScriptException("tables are nested too deep");
        lua_rawgeti(state, RegistryIndex, ScriptState.Open.Reserve);
        // Success leaves nothing on the stack. Failure leaves the error message, which is removed
        // before the host exception is thrown.
        if (lua_pcall(state, 0, 0, 0) == Ok)
            return;
        Pop(state);
        throw new ScriptException("stack overflow");
    }

    /// <summary>
    /// With five values on the stack, -1 becomes 5 and -2 becomes 4. It is only for real stack
    /// positions, not for pseudo-indices such as RegistryIndex.
    /// </summary>
    private static int Absolute(nint state, int index) => index > 0 ? index : lua_gettop(state) + index + 1;
}
