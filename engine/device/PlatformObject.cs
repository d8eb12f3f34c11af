namespace Engine.Device;

/// <summary>An object of the platform, whose methods are called by name.</summary>
public sealed class PlatformObject(object target)
{
    private readonly PlatformClass _class = PlatformClass.Of(target.GetType());

    internal object Target { get; } = target;

    public void Call(string method, params object?[] arguments) => _class.Call(Target, method, arguments);

    /// <summary>Calls a method that returns a bool, int, long, float, text or another platform object.</summary>
    public T Call<T>(string method, params object?[] arguments) => PlatformClass.As<T>(_class.Call(Target, method, arguments), method);
}
