namespace Engine;

// Copies objects together with everything below them.
public sealed partial class SceneObject
{
    private bool _heldBack;

    /// <summary>
    /// Copies this object and everything below it. Only authored fields are copied; everything else is as in a new component. References to objects
    /// within the tree are changed to the copies. The copy is named "NAME(Clone)".
    /// </summary>
    /// <param name="keepWorldPlace">When true, the copy has the world position of the original; otherwise the same position relative to its new parent.</param>
    public SceneObject Copy(Transform? parent = null, bool keepWorldPlace = false)
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        var copy = CopyTree(null, asTemplate: parent is { Owner.IsTemplate: true });
        copy.Name = Name + "(Clone)";
        FillTree();
        ForgetCopies();

        if (keepWorldPlace)
            copy.Transform.SetWorldPlace(Transform.Position, Transform.Rotation);
        if (parent != null)
            copy.Transform.SetParent(parent, keepWorldPlace);
        copy._heldBack = false;
        copy.RefreshActive();
        return copy;
    }

    private SceneObject(SceneObject original, Transform? parent, bool asTemplate) : base(original.Name)
    {
        IsTemplate = asTemplate;
        _heldBack = parent == null;
        _activeSelf = original._activeSelf;
        _layer = original._layer;
        Tag = original.Tag;
        Transform = original.Transform.NewOfSameKind();
        Transform.Owner = this;
        Transform.CopyPlaceFrom(original.Transform);
        _components.Add(Transform);
        Transform.AttachFirst(parent);
    }

    private SceneObject CopyTree(Transform? parent, bool asTemplate)
    {
        var copy = new SceneObject(this, parent, asTemplate);
        CopyTarget = copy;
        Transform.CopyTarget = copy.Transform;
        for (int i = 1; i < _components.Count; i++)
        {
            var component = AuthoredClass.Of(_components[i].GetType()).Create();
            component.Owner = copy;
            copy._components.Add(component);
            _components[i].CopyTarget = component;
            if (!_components[i].Enabled)
                component.Enabled = false;
        }
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Owner.CopyTree(copy.Transform, asTemplate);
        return copy;
    }

    private void FillTree()
    {
        foreach (var component in _components)
            AuthoredClass.Of(component.GetType()).CopyFields(component, component.CopyTarget!);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Owner.FillTree();
    }

    private void ForgetCopies()
    {
        CopyTarget = null;
        foreach (var component in _components)
            component.CopyTarget = null;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Owner.ForgetCopies();
    }
}
