using static Engine.Scripting.LuaApi;

namespace Engine.Scripting;

/// <summary>
/// A script function that the host can keep and call: <c>function.Call().With(1).Run()</c>. Calling it does nothing after <see cref="Release"/> or
/// when the script state is closed. If it isn't released, that happens when the garbage collector frees it.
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
