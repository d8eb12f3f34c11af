using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// A script function that the host keeps. Whoever stores it calls it with <c>function.Call().With(1).Run()</c> and may
/// <see cref="Release"/> it; a released function, or one of a closed state, does nothing. A forgotten one is released by itself.
/// </summary>
public sealed class ScriptFunction
{
    private readonly ScriptState _owner;
    private int _reference;

    internal ScriptFunction(ScriptState owner, int reference)
    {
        _owner = owner;
        _reference = reference;
    }

    ~ScriptFunction()
    {
        if (_reference != 0)
            _owner.ReleaseLater(_reference);
    }

    public bool IsValid => _reference != 0 && !_owner.IsClosed;

    public ScriptCall Call() => IsValid ? _owner.Kept(_reference) : default;

    public void Release()
    {
        if (_reference != 0 && !_owner.IsClosed)
            _owner.ReleaseNow(_reference);
        _reference = 0;
        GC.SuppressFinalize(this);
    }

    internal void Push(nint state)
    {
        if (IsValid)
            lua_rawgeti(state, RegistryIndex, _reference);
        else
            lua_pushnil(state);
    }
}
