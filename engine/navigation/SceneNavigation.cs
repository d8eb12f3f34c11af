namespace Engine.Navigation;

/// <summary>Contains the navigation mesh of a scene. The mesh is used while this component is enabled.</summary>
public sealed class SceneNavigation : Component
{
    [Authored] private NavMesh? _mesh;

    public NavMesh? Mesh
    {
        get => _mesh.OrNull();
        set
        {
            _mesh = value;
            if (IsActiveAndEnabled)
                Navigation.Use(Mesh);
        }
    }

    protected internal override void OnEnabled() => Navigation.Use(Mesh);

    protected internal override void OnDisabled()
    {
        // Another scene may already have set its own mesh. Compared by reference, because this mesh may have been destroyed together with its bundle.
        if (ReferenceEquals(Navigation.Mesh, _mesh))
            Navigation.Use(null);
    }
}
