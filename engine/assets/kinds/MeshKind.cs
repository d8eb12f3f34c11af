/*
 * Stores a mesh as its vertex arrays, the indices of its parts, its bones and its blend shapes.
 * Nothing in the data names these sections, so Write and Read must keep the same order. Reading
 * sets the vertices first and checks the blend shapes against their number at the end.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.Assets;

internal sealed class MeshKind : AssetKind<Mesh>
{
    public override string Name => "mesh";

    protected override void Write(Mesh asset, AssetWriter to)
    {
        to.WriteArray(asset.Vertices);
        to.WriteArray(asset.Normals);
        to.WriteArray(asset.Tangents);
        to.WriteArray(asset.Colors);
        to.WriteArray(asset.Uv);
        to.WriteArray(asset.Uv2);
        to.WriteArray(asset.BoneWeights);
        to.Write(asset.SubMeshes.Count);
        // Each part is written as its own index array, without its FirstIndex. Read adds the parts
        // in turn, so their order is kept but not where they lay in Triangles.
        foreach (var part in asset.SubMeshes)
            to.WriteArray(asset.Triangles.Slice(part.FirstIndex, part.IndexCount));

        to.Write(asset.BoneNames.Length);
        foreach (string bone in asset.BoneNames)
            to.WriteName(bone);
        to.WriteArray<Matrix4x4>(asset.BindPoses);
        to.Write(asset.BlendShapes.Count);
        foreach (var shape in asset.BlendShapes)
        {
            to.WriteName(shape.Name);
            to.WriteArray<Vector3>(shape.Moves);
            to.WriteArray<Vector3>(shape.NormalMoves);
        }
    }

    protected override Mesh Read(AssetReader from)
    {
        var mesh = new Mesh();
        mesh.SetVertices(from.ReadArray<Vector3>());
        mesh.SetNormals(from.ReadArray<Vector3>());
        mesh.SetTangents(from.ReadArray<Vector4>());
        mesh.SetColors(from.ReadArray<Color32>());
        mesh.SetUv(from.ReadArray<Vector2>());
        mesh.SetUv2(from.ReadArray<Vector2>());
        mesh.SetBoneWeights(from.ReadArray<BoneWeight>());
        for (int left = from.ReadCount(); left > 0; left--)
            mesh.AddSubMesh(from.ReadArray<int>());

        mesh.BoneNames = new string[from.ReadCount()];
        for (int i = 0; i < mesh.BoneNames.Length; i++)
            mesh.BoneNames[i] = from.ReadName();
        mesh.BindPoses = from.ReadArray<Matrix4x4>();
        for (int left = from.ReadCount(3); left > 0; left--)
        {
            // The arguments are evaluated from left to right, which matches the order in Write. An
            // empty array of normal moves becomes null, meaning that the shape has none.
            var shape = new BlendShape(from.ReadName(), from.ReadArray<Vector3>(), from.ReadArray<Vector3>() is { Length: > 0 } normals ? normals : null);
            // A shape moves vertices by index, so a mesh of 100 vertices needs 100 moves, and
            // either 100 normal moves or none.
            if (shape.Moves.Length != mesh.VertexCount || shape.NormalMoves is { } moves && moves.Length != mesh.VertexCount)
                throw new BrokenDataException($"the blend shape \"{shape.Name}\" doesn't fit the mesh");
            mesh.BlendShapes.Add(shape);
        }
        return mesh;
    }
}
