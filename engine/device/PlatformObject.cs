namespace Engine.Device;

/// <summary>An object on the platform's side, called by method name.</summary>
public sealed class PlatformObject(object target)
{
    private readonly PlatformClass _class = PlatformClass.Of(target.GetType());

    internal object Target { get; } = target;

    public void Call(string method, params object?[] arguments) => _class.Call(Target, method, arguments);

    /// <summary>Calls for a result: bool, int, long, float, text or another object of the platform.</summary>
    public T Call<T>(string method, params object?[] arguments) => PlatformClass.As<T>(_class.Call(Target, method, arguments), method);
}
