namespace Engine.UI;

/// <summary>Base of mesh effects. Enabling or disabling an effect rebuilds the graphic's mesh.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    private Graphic? _graphic;

    /// <summary>The graphic whose mesh this effect changes.</summary>
    public Graphic? Graphic => _graphic.IsAlive() ? _graphic : _graphic = GetComponent<Graphic>();

    public abstract void ModifyMesh(VertexBuffer buffer);

    protected internal override void OnEnabled() => Graphic?.SetVerticesDirty();

    protected internal override void OnDisabled() => Graphic?.SetVerticesDirty();
}
