using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>A script value that the host keeps until the state is closed, such as the name of a field or the metatable of a class.</summary>
public readonly record struct KeptValue(int Reference);

/// <summary>
/// Direct access to the stack of the calling script, for host methods that build or read large tables quickly. A host method gets it as a parameter,
/// for which the script passes nothing. Every pushed value must be stored in a table, popped, or counted as a result. Call <see cref="EnsureRoom"/>
/// before handling nested tables.
/// </summary>
public readonly unsafe ref struct ScriptStack
{
    private readonly nint _state;

    internal ScriptStack(nint state) => _state = state;

    public void EnsureRoom() => ScriptValues.MakeRoom(_state);

    public void PushTable(int items, int fields) => lua_createtable(_state, items, fields);

    public void PushNumber(double value) => lua_pushnumber(_state, value);

    public void PushBoolean(bool value) => lua_pushboolean(_state, value ? 1 : 0);

    public void PushLong(long value) => ScriptValues.PushLong(_state, value);

    public void PushText(ReadOnlySpan<byte> utf8) => ScriptValues.PushBytes(_state, utf8);

    public void Push(KeptValue value) => lua_rawgeti(_state, RegistryIndex, value.Reference);

    /// <summary>Pops a key and its value (on top) and stores them in the table below.</summary>
    public void SetField() => lua_rawset(_state, -3);

    /// <summary>Pops the value on top and stores it in the table below. Items are numbered from 1.</summary>
    public void SetItem(int item) => lua_rawseti(_state, -2, item);

    /// <summary>Sets the metatable of the table on top.</summary>
    public void SetClass(KeptValue metatable)
    {
        Push(metatable);
        lua_setmetatable(_state, -2);
    }

    /// <summary>Pushes a field of the table on top.</summary>
    public ScriptKind GetField(KeptValue key)
    {
        Push(key);
        lua_rawget(_state, -2);
        return Kind;
    }

    /// <summary>Pushes the key and then that field of the table on top. After a change, <see cref="SetField"/> can store it again.</summary>
    public ScriptKind OpenField(KeptValue key)
    {
        Push(key);
        lua_pushvalue(_state, -1);
        lua_rawget(_state, -3);
        return Kind;
    }

    public ScriptKind GetItem(int item)
    {
        lua_rawgeti(_state, -1, item);
        return Kind;
    }

    public ScriptKind Kind => lua_type(_state, -1);

    /// <summary>The number of items in the table on top.</summary>
    public int Length => (int)lua_objlen(_state, -1);

    /// <summary>Reads the value on top. Throws if it has another type.</summary>
    public T? Read<T>() => ScriptValues.Read<T>(_state, -1);

    /// <summary>The bytes of the string on top. They are valid until it is popped.</summary>
    public ReadOnlySpan<byte> ReadSpan() => ScriptValues.ReadSpan(_state, -1);

    public void Pop() => LuaApi.Pop(_state);
}

/// <summary>A table that a script passes to a host method, which reads its fields one by one.</summary>
public readonly ref struct ScriptTable
{
    private readonly nint _state;
    private readonly int _index;

    internal ScriptTable(nint state, int index)
    {
        if (lua_type(state, index) != ScriptKind.Table)
            throw ScriptValues.Wrong(state, index, "table");
        _state = state;
        _index = index;
    }

    /// <summary>Pushes the table onto the stack.</summary>
    public ScriptStack Push()
    {
        lua_pushvalue(_state, _index);
        return new ScriptStack(_state);
    }
}
