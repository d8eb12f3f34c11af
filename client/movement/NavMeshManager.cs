/*
 * Reports every position as unblocked, whatever the area mask, and adding or removing an entity as
 * a dynamic block leaves that answer unchanged.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>Answers questions about the scene's navigation mesh.</summary>
[Pending("movement")]
public sealed partial class NavMeshManager : Singleton<NavMeshManager>
{
    public void AddDynamicBlock(CharacterEntity entity) { }

    public void DelDynamicBlock(CharacterEntity entity) { }

    public bool IsBlock(Vector3 pos, int areaMask) => false;
    public bool IsBlock(Vector3 pos) => false;
}
