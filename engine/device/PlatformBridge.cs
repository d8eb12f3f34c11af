namespace Engine.Device;

/// <summary>
/// The connection to the platform on which the game runs. The game calls the platform's classes and methods by name; the platform sends texts to
/// scene objects by name. The platform decides which classes exist.
/// </summary>
public static class PlatformBridge
{
    private static readonly Dictionary<string, PlatformClass> s_classes = [];

    /// <summary>The platform's main object. The platform sets it at start-up.</summary>
    public static PlatformObject? Activity { get; set; }

    /// <summary>Makes a class available under a name. The game can then call its public members.</summary>
    public static void Offer(string className, Type type) => s_classes[className] = new PlatformClass(className, type);

    public static PlatformObject Create(string className, params object?[] arguments) => new(Find(className).Create(arguments));

    public static void CallStatic(string className, string method, params object?[] arguments) => Find(className).Call(null, method, arguments);

    public static T CallStatic<T>(string className, string method, params object?[] arguments) =>
        PlatformClass.As<T>(Find(className).Call(null, method, arguments), method);

    public static T ReadStatic<T>(string className, string field) => PlatformClass.As<T>(Find(className).ReadStatic(field), field);

    /// <summary>
    /// Calls a method of the scene object with this name, on the main thread at the start of the next frame. Can be called on any thread.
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
