namespace Engine.Navigation;

/// <summary>Brings the navigation mesh of a scene: in use while this is there.</summary>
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
        // Another scene may have brought its own already. The mesh itself may be gone by now, if its bundle went first.
        if (ReferenceEquals(Navigation.Mesh, _mesh))
            Navigation.Use(null);
    }
}
