using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>A script value that the host keeps for the whole life of the state: a field's name or a table's class.</summary>
public readonly record struct KeptValue(int Reference);

/// <summary>
/// The bare stack of the script that calls, for host operations that build or read large tables and have no time for the
/// general conversions. A host operation takes it as a parameter, to which the script passes nothing. What is pushed must be
/// set into a table, taken off, or counted as a result. Before going into nested tables, ask for room.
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

    /// <summary>Takes the key and the value above it and sets them in the table below.</summary>
    public void SetField() => lua_rawset(_state, -3);

    /// <summary>Takes the value on top and sets it in the table below. Items count from 1.</summary>
    public void SetItem(int item) => lua_rawseti(_state, -2, item);

    /// <summary>Gives the table on top its class.</summary>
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

    /// <summary>Pushes the key and then that field of the table on top, ready to be set again.</summary>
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

    /// <summary>The number of items of the table on top.</summary>
    public int Length => (int)lua_objlen(_state, -1);

    /// <summary>Reads the value on top; throws when it is of another kind.</summary>
    public T? Read<T>() => ScriptValues.Read<T>(_state, -1);

    /// <summary>The bytes of the string on top, valid until it is taken off.</summary>
    public ReadOnlySpan<byte> ReadSpan() => ScriptValues.ReadSpan(_state, -1);

    public void Pop() => LuaApi.Pop(_state);
}

/// <summary>A table that a script passes to a host operation, to be read field by field.</summary>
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

    /// <summary>Puts the table on top of the stack.</summary>
    public ScriptStack Push()
    {
        lua_pushvalue(_state, _index);
        return new ScriptStack(_state);
    }
}
