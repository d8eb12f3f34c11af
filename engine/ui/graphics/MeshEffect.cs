namespace Engine.UI;

/// <summary>Base of mesh effects: has the mesh built anew when the effect comes or goes.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    private Graphic? _graphic;

    /// <summary>The graphic whose mesh this effect rewrites.</summary>
    public Graphic? Graphic => _graphic.IsAlive() ? _graphic : _graphic = GetComponent<Graphic>();

    public abstract void ModifyMesh(VertexBuffer buffer);

    protected internal override void OnEnabled() => Graphic?.SetVerticesDirty();

    protected internal override void OnDisabled() => Graphic?.SetVerticesDirty();
}
