using System.Reflection;

namespace Client.Scene;

/// <summary>Marks a method that the server can call on an object in <see cref="SceneParamFunction"/>. The method has a text as its only argument.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneFunctionAttribute : Attribute;

/// <summary>
/// The objects of a scene on which the server can call functions. Only methods marked with <see cref="SceneFunctionAttribute"/> can be called.
/// </summary>
public sealed class SceneParamFunction : SceneSingleton<SceneParamFunction>
{
    [Authored] public List<SceneObject> scene_node_list = [];

    public static SceneObject? GetSceneNodeByIndex(int index) => instance?.scene_node_list.ElementAtOrDefault(index).OrNull();

    public static SceneObject? GetSceneNodeByName(string? name)
        => string.IsNullOrEmpty(name) ? null : instance?.scene_node_list.Find(node => node.IsAlive() && node.Name == name);

    public void DoSceneParamFunction(string? receiverName, string? functionName, string? functionParam)
        => Call(GetSceneNodeByName(receiverName), functionName, functionParam ?? "");

    public void DoSceneParamFunction(int receiverId, string? functionName, string? functionParam)
        => Call(GetSceneNodeByIndex(receiverId), functionName, functionParam ?? "");

    private static void Call(SceneObject? receiver, string? functionName, string argument)
    {
        if (receiver == null || string.IsNullOrEmpty(functionName))
            return;
        List<Component> components = [];
        receiver.GetComponents(components);
        bool isKnown = false;
        foreach (var component in components)
            if (FindFunction(component, functionName) is { } function)
            {
                isKnown = true;
                function(argument);
            }
        if (!isKnown)
            Log.Warning($"The server called \"{functionName}\" on {receiver.Path}, which has no scene function of that name");
    }

    private static Action<string>? FindFunction(Component component, string name)
    {
        var method = component.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(string)]);
        return method != null && method.IsDefined(typeof(SceneFunctionAttribute)) ? method.CreateDelegate<Action<string>>(component) : null;
    }
}
