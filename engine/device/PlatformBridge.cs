namespace Engine.Device;

/// <summary>
/// Reaches what the platform around the game offers: classes and methods by name with plain values, and the platform's
/// later answers as text messages to a named object. Which classes there are is up to the platform's side.
/// </summary>
public static class PlatformBridge
{
    private static readonly Dictionary<string, PlatformClass> s_classes = [];

    /// <summary>What hosts the game on this platform; set by the platform's side when it starts.</summary>
    public static PlatformObject? Activity { get; set; }

    /// <summary>Offers a class under a name. Its own public members can then be called.</summary>
    public static void Offer(string className, Type type) => s_classes[className] = new PlatformClass(className, type);

    public static PlatformObject Create(string className, params object?[] arguments) => new(Find(className).Create(arguments));

    public static void CallStatic(string className, string method, params object?[] arguments) => Find(className).Call(null, method, arguments);

    public static T CallStatic<T>(string className, string method, params object?[] arguments) =>
        PlatformClass.As<T>(Find(className).Call(null, method, arguments), method);

    public static T ReadStatic<T>(string className, string field) => PlatformClass.As<T>(Find(className).ReadStatic(field), field);

    /// <summary>
    /// Hands a text to a callable method of a named object, on the main thread at the start of the next frame. Any thread.
    /// </summary>
    public static void Send(string objectName, string method, string text) => MainThread.Post(() => Deliver(objectName, method, text));

    private static void Deliver(string objectName, string method, string text)
    {
        if (SceneObject.Find(objectName) is not { } target)
            Log.Warning($"The platform's message {method} found no object {objectName}");
        else if (!target.CallMethod(method, text))
            Log.Warning($"{objectName} does not take the platform's message {method}");
    }

    private static PlatformClass Find(string name) =>
        s_classes.TryGetValue(name, out PlatformClass? found) ? found : throw new PlatformException($"The platform has no class {name}");
}
