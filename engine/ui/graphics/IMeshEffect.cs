namespace Engine.UI;

/// <summary>A component that changes the mesh of the graphic on its object each time it is built.</summary>
public interface IMeshEffect
{
    void ModifyMesh(VertexBuffer buffer);
}
