/*
 * Turns TreeData into live objects in two passes over the same indices. The first pass makes every
 * object with its components, the second fills the authored fields, which may point at objects or
 * components anywhere in the tree. Build is lazy: nothing happens until it is enumerated, and the
 * tree is complete only after the last step. A caller can pause between steps, as SceneRequest
 * does to spread the work over frames.
 */
namespace Engine.Assets;

/// <summary>
/// Creates an object tree from its data, step by step. All objects exist before the first field is set, so that fields can refer to any of them.
/// </summary>
internal sealed class TreeBuilder
{
    private readonly TreeData _tree;
    private readonly AssetLinks _links;
    /// <summary>
    /// Runs parallel to the objects of the tree, and each inner list to the components of its
    /// object. Stored references are such indices, so a component that couldn't be made leaves a
    /// null instead of shifting the later ones.
    /// </summary>
    private readonly List<(SceneObject Object, List<Component?> Components)> _made;

    /// <summary>Prepares the classes that the tree uses. This can be done in advance on any thread.</summary>
    public static void WarmUp(TreeData tree)
    {
        // The trial build sits behind a Lazy, so repeated calls don't build it again.
        TreeWarmUp.Run();
        foreach (var o in tree.Objects)
            foreach (var component in o.Components)
                if (ContentClasses.Find(component.ClassName) is { } type)
                    AuthoredClass.Of(type).WarmUp();
    }

    public TreeBuilder(TreeData tree, AssetLinks links)
    {
        _tree = tree;
        _links = links;
        _made = new(tree.Objects.Count);
        // The links get the list itself, not a copy, so they see the objects that Build adds
        // later.
        links.Tree = _made;
    }

    /// <summary>The root objects of the trees.</summary>
    public List<SceneObject> Roots { get; } = [];

    /// <summary>Each step creates one object or sets its fields.</summary>
    public IEnumerable<SceneObject> Build(bool asTemplate)
    {
        // Objects are made in stored order, because Make looks up the parent in the list of those
        // already made.
        foreach (var data in _tree.Objects)
            yield return Make(data, asTemplate);
        for (int i = 0; i < _made.Count; i++)
        {
            FillFields(i);
            yield return _made[i].Object;
        }
    }

    private SceneObject Make(ObjectData data, bool asTemplate)
    {
        var transform = NewTransform(data);
        // Only roots differ by purpose: a template or an object held back until it is released. A
        // child is attached to its parent's transform at once.
        var o = data.Parent >= 0 ? new SceneObject(data.Name, _made[data.Parent].Object.Transform, transform)
            : asTemplate ? SceneObject.NewTemplate(data.Name, transform)
            : SceneObject.NewHeldBack(data.Name, transform);
        if (data.Parent < 0)
            Roots.Add(o);

        o.Tag = data.Tag;
        o.Layer = data.Layer;
        o.SetActive(data.Active);
        if (data.IsPlaced)
        {
            transform.LocalPosition = data.Position;
            transform.LocalRotation = data.Rotation;
            transform.LocalScale = data.Scale;
        }

        // The transform takes index 0, as in the stored data, so the loop below starts at 1.
        var components = new List<Component?>(data.Components.Count) { transform };
        _made.Add((o, components));
        for (int i = 1; i < data.Components.Count; i++)
            components.Add(AddComponent(o, data.Components[i]));
        return o;
    }

    private Transform NewTransform(ObjectData data)
    {
        // Without components, or when the first one names no known transform class, the object
        // still gets a plain transform, since it can't be made without one.
        if (data.Components.Count == 0 || ContentClasses.Find(data.Components[0].ClassName) is not { } type || !typeof(Transform).IsAssignableFrom(type))
            return new Transform();
        return type == typeof(Transform) ? new Transform() : (Transform)Activator.CreateInstance(type)!;
    }

    /// <summary>
    /// A failure is logged and costs just this component: the null keeps its index, and the rest of
    /// the tree is still built.
    /// </summary>
    private Component? AddComponent(SceneObject o, ComponentData data)
    {
        try
        {
            // Transforms are refused here because the object already received its own in Make.
            if (ContentClasses.Find(data.ClassName) is not { } type || !typeof(Component).IsAssignableFrom(type) || typeof(Transform).IsAssignableFrom(type))
            {
                Log.Error($"{_links.Asset}: {o.Path} lacks a component, there is no component class \"{data.ClassName}\"");
                return null;
            }
            var component = o.AddComponent(type);
            component.Enabled = data.Enabled;
            return component;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{_links.Asset}: {o.Path} lacks its component {data.ClassName}");
            return null;
        }
    }

    private void FillFields(int index)
    {
        var (o, components) = _made[index];
        var data = _tree.Objects[index].Components;
        // The lists can differ in length: an object stored without components still has its
        // transform, giving 1 against 0.
        for (int i = 0; i < components.Count && i < data.Count; i++)
        {
            // A component without stored fields is skipped entirely, so its OnFilled isn't called
            // either.
            if (components[i] is not { } component || data[i].Fields.Fields.Count == 0)
                continue;
            _links.Place = $"{o.Path}: {component.GetType().Name}";
            AuthoredFields.Fill(component, data[i].Fields, _links);
            (component as IFilledFromData)?.OnFilled();
        }
    }
}
