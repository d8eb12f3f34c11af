using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

public sealed unsafe partial class ScriptState
{
    private readonly int _objects;
    private readonly Dictionary<object, int> _slotOfObject = new(ReferenceEqualityComparer.Instance);
    private readonly List<HostSlot> _slots = [];
    private readonly Stack<int> _freeSlots = [];
    private readonly ConcurrentQueue<int> _forgottenFunctions = new();

    /// <summary>Pushes the script value that stands for a host object. It is the same value as long as any script holds it.</summary>
    internal void PushHostObject(nint state, object value)
    {
        lua_rawgeti(state, RegistryIndex, _objects);
        if (_slotOfObject.TryGetValue(value, out int slot))
        {
            lua_rawgeti(state, -1, slot + 1);
            if (lua_type(state, -1) == ScriptKind.HostObject)
            {
                lua_replace(state, -2);
                return;
            }
            Pop(state);
            // The old script value was collected, but its finalizer may run only during the next lines. Because of this 0 it won't free the slot.
            CollectionsMarshal.AsSpan(_slots)[slot].Content = 0;
        }
        else
        {
            slot = TakeSlot(value);
        }
        nint content = lua_newuserdata(state, sizeof(int));
        *(int*)content = slot;
        // The address identifies the script value that currently belongs to the slot.
        CollectionsMarshal.AsSpan(_slots)[slot].Content = content;
        lua_rawgeti(state, RegistryIndex, ObjectClassOf(value.GetType()));
        lua_setmetatable(state, -2);
        lua_pushvalue(state, -1);
        lua_rawseti(state, -3, slot + 1);
        lua_replace(state, -2);
    }

    internal object? FindHostObject(nint state, int index)
    {
        if (lua_type(state, index) != ScriptKind.HostObject || lua_objlen(state, index) != sizeof(int))
            return null;
        nint content = lua_touserdata(state, index);
        int slot = *(int*)content;
        return (uint)slot < (uint)_slots.Count && _slots[slot].Content == content ? _slots[slot].Value : null;
    }

    /// <summary>Pops the function on top of the stack and keeps it.</summary>
    internal ScriptFunction TakeFunction(nint state) => new(this, luaL_ref(state, RegistryIndex));

    internal void ReleaseNow(int function) => luaL_unref(ScriptThread.Running, RegistryIndex, function);

    /// <summary>Called on the garbage collector's thread, which must not use the script state.</summary>
    internal void ReleaseLater(int function) => _forgottenFunctions.Enqueue(function);

    private void ReleaseForgottenFunctions()
    {
        while (_forgottenFunctions.TryDequeue(out int function))
            ReleaseNow(function);
    }

    private int TakeSlot(object value)
    {
        if (!_freeSlots.TryPop(out int slot))
        {
            slot = _slots.Count;
            _slots.Add(default);
        }
        _slots[slot] = new HostSlot { Value = value };
        _slotOfObject[value] = slot;
        return slot;
    }

    /// <summary>The finalizer for host objects in scripts.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int ReleaseHostObject(nint state)
    {
        if (s_open is { } open && lua_type(state, 1) == ScriptKind.HostObject)
            open.FreeSlot(lua_touserdata(state, 1));
        return 0;
    }

    private void FreeSlot(nint content)
    {
        int slot = *(int*)content;
        if ((uint)slot >= (uint)_slots.Count || _slots[slot].Content != content)
            return;
        _slotOfObject.Remove(_slots[slot].Value!);
        _slots[slot] = default;
        _freeSlots.Push(slot);
    }

    private struct HostSlot
    {
        public object? Value;
        public nint Content;
    }
}
