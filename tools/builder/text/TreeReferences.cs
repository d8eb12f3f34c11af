/*
 * Turns reference texts into object or component indexes of the tree, or into assets of the
 * bundle. Find separates path and class name, FindObject walks the path, and Fits picks the
 * component. Complete then checks a finished call record and points its target at a component that
 * has the method. Results are list positions, so the objects and components must already be in the
 * tree.
 */
using System.Reflection;
using Engine;
using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>
/// Finds the references of components. "/Door/Handle" starts at the template's root object or among the objects of the scene. "./Handle" and
/// "../Window" start at the component's own object. "#ClassName" after that selects a component. Without it, fields that accept anything get the
/// object. All other references are assets.
/// </summary>
internal sealed class TreeReferences(TreeData tree, int owner, TextBundle bundle, bool isScene) : ISourceReferences
{
    public DataValue Find(Type type, string reference, SourceValue at)
    {
        if (reference.Length == 0 || reference[0] is not ('/' or '.'))
            return DataValue.Of(bundle.FindAsset(type, reference, at));

        // "./Handle#Light" has its mark at 8, which gives the path "./Handle" and the class name
        // "Light".
        int mark = reference.IndexOf('#');
        int found = FindObject(mark < 0 ? reference : reference[..mark], at);
        string className = mark < 0 ? "" : reference[(mark + 1)..];
        // A SceneObject field ignores the class name. An EngineObject field gets the object only
        // if the class name is empty or "SceneObject".
        if (type == typeof(SceneObject) || type == typeof(EngineObject) && className is "" or nameof(SceneObject))
            return DataValue.OfObject(found);

        int component = tree.Objects[found].Components.FindIndex(c => Fits(c, type, className));
        return component >= 0 ? DataValue.OfComponent(found, component) : throw at.Mistake($"{reference} has no component {(className.Length > 0 ? className : type.Name)}");
    }

    /// <summary>
    /// A component whose class can't be found never fits. The class name is compared without its
    /// namespace.
    /// </summary>
    private static bool Fits(ComponentData component, Type type, string className)
        => ContentClasses.Find(component.ClassName) is { } found && type.IsAssignableFrom(found) && (className.Length == 0 || found.Name == className);

    private int FindObject(string path, SourceValue at)
    {
        // In a scene, -1 matches the parent of top-level objects, so "/Door" searches among them.
        // In a template, "/Door" is a child of object 0.
        int place = path[0] == '.' ? owner : isScene ? -1 : 0;
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            int from = place;
            place = step switch
            {
                "." => from,
                ".." => tree.Objects[from].Parent,
                _ => tree.Objects.FindIndex(o => o.Parent == from && o.Name == step),
            };
            // This also catches ".." on an object without a parent.
            if (place < 0)
                throw at.Mistake($"there is no object \"{path}\" here");
        }
        // Reached with -1 if a scene path has no steps, such as "/".
        return place >= 0 ? place : throw at.Mistake("a scene has no object of its own");
    }

    public AssetAddress AddInner(string name, DataRecord asset) => bundle.AddInner(isScene ? "" : tree.Objects[0].Name, name, asset);

    /// <summary>
    /// Changes the given record in place and returns the same one.
    /// </summary>
    public DataRecord Complete(DataRecord boundCall, SourceValue at)
    {
        string method = boundCall.Fields.Find(f => f.Name == nameof(BoundCall.Method)).Value is { Kind: DataKind.Text } name ? name.AsText : throw at.Mistake("a call needs its method");
        int targetAt = boundCall.Fields.FindIndex(f => f.Name == nameof(BoundCall.Target));
        if (targetAt < 0 || boundCall.Fields[targetAt].Value is not { Kind: DataKind.Component } target)
            throw at.Mistake("a call needs its target");

        // Without a class name, the target is the first component that has the method.
        var components = tree.Objects[target.ObjectIndex].Components;
        // If component 0 is the target but only component 2 has the method, the result is 2.
        int component = HasMethod(components[target.ComponentIndex], method) ? target.ComponentIndex : components.FindIndex(c => HasMethod(c, method));
        if (component < 0)
            throw at.Mistake($"{tree.Objects[target.ObjectIndex].Name} has no component with a callable method \"{method}\"");
        boundCall.Fields[targetAt] = (nameof(BoundCall.Target), DataValue.OfComponent(target.ObjectIndex, component));
        return boundCall;
    }

    /// <summary>
    /// Methods that aren't public count too, but only instance methods marked with
    /// CallableAttribute. An unknown class gives false.
    /// </summary>
    private static bool HasMethod(ComponentData component, string method)
        => ContentClasses.Find(component.ClassName)?.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(m => m.Name == method && m.IsDefined(typeof(CallableAttribute), inherit: true)) == true;
}
